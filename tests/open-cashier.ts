import { expect, vi } from "vitest";
import { userEvent } from "vitest/browser";
import type { Trouble } from "../playground/web-api/troubles";
import type { Changes, Data } from "../playground/web-api/world";
import { Facade } from "../src/runtime/facade/facade";
import type { CashierPageName } from "../src/widgets/cashier/core/pages";
import { openForm } from "./open-form";

interface CashierOptions {
  playerId?: number;
  /** The page that the native client remembers. */
  page?: CashierPageName;
  /** In place of those of the build's own level. */
  tabs?: CashierPageName[];
  /** Further settings of the cashier. */
  params?: Record<string, unknown>;
  /** What differs on the site. */
  data?: Changes<Data>;
  /** Begins before the player is known. */
  trouble?: Trouble | Trouble[];
}

/** Opens the cashier on one of its pages, as a native client does that remembers it. */
export async function openCashier({ playerId = 1, page, tabs, params, data, trouble }: CashierOptions = {}) {
  for (const [name, value] of Object.entries({ ...(tabs && { cashierTabs: tabs }), ...params })) {
    Facade.instance().registerParam(`PokerWidgets--widget-cashier[${name}]`, value, 5);
  }
  const form = await openForm("cashier", { playerId: 0, data });
  const tell = globalThis.PokerInterface!.sendPokerCommand!;
  globalThis.PokerInterface = {
    sendPokerCommand: (command) => {
      tell(command);
      if (command === "poker://storage-get/?key=cashier-tab") {
        setTimeout(() => form.send("storage-item", { key: "cashier-tab", value: page }));
      }
    },
  };
  if (trouble) {
    await form.world.setTroubles(...[trouble].flat());
  }
  form.signIn(playerId);
  return {
    ...form,
    /** Players with several currencies say which one it is before they pay, and where another one is charged, that one, too. */
    async chooseEuros() {
      const find = () =>
        form.root.querySelector<HTMLElement>(".currencies-list .select-box.no-selected:not(.disabled)");
      await vi.waitFor(() =>
        expect(form.root.querySelector(".payment-form:not(.loading) .currencies-list")).toBeTruthy(),
      );
      for (let select = find(); select; select = find()) {
        await userEvent.selectOptions(select, "Euro");
        await vi.waitFor(() => expect(find()).not.toBe(select));
      }
    },
    /** The page is there and can be used. */
    whenOpen: (name: CashierPageName) =>
      vi.waitFor(() => expect(form.root.querySelector(`.pw-cashier-${name}:not(.spinner-showed)`)).toBeTruthy()),
  };
}
