import { expect, onTestFinished, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { openForm, pause } from "../../../../tests/open-form";
import { Facade } from "../../../runtime/facade/facade";
import type { Props } from "../../../runtime/names/host-messages";
import type { WidgetMount } from "../../../ui/screens/root-container";
import type { ApiDocument } from "../../../webapi/json-api";
import { CasinoWebService } from "../../../webapi/services/casino-web-service";

const FAMILY = "PokerWidgets--mini-games";
const TILE = ".pw-mini-game-list-item";

const answer = (...titles: string[]): ApiDocument => ({
  data: titles.map((title) => ({ type: "casino-game", id: title.toLowerCase(), attributes: { title } })),
});

interface Options {
  playerId?: number;
  settings?: Props;
  games?: ApiDocument;
}

/** Opens the widget for somebody who plays, and notes down what the game inside is told. */
async function openGames({ playerId = 1, settings = {}, games = answer("Dice", "Mines") }: Options = {}) {
  for (const [name, value] of Object.entries(settings)) {
    Facade.instance().registerParam(`${FAMILY}--${name}`, value);
  }
  const asking = vi.spyOn(CasinoWebService.prototype, "getCasinoGames").mockResolvedValue(games);
  onTestFinished(() => asking.mockRestore());
  const told: string[] = [];
  for (const [name, word] of [
    ["WIDGET_MOUNTED", "opened"],
    ["WIDGET_UPDATE_PROPS", "changed"],
    ["WIDGET_UNMOUNTED", "closed"],
  ] as const) {
    Facade.instance().addNotificationListener(name, ({ widgetType, widgetKey, widgetProps }: WidgetMount) => {
      if (widgetType === "casino-game") {
        const event = [word, widgetKey, word !== "closed" && widgetProps?.currency].filter(Boolean).join(" ");
        // Each drawing hands the props over: the same ones again are no news.
        if (event !== told.at(-1)) {
          told.push(event);
        }
      }
    });
  }
  const page = await openForm("mini-games", { playerId: 0 });
  page.signIn(playerId);
  return {
    ...page,
    asking,
    told,
    whenTold: (...expected: string[]) => vi.waitFor(() => expect(told).toEqual(expected)),
    tiles: () => page.texts(TILE),
    active: () => page.texts(`${TILE}.active`),
    tap: (index: number) => userEvent.dblClick(page.root.querySelectorAll(TILE)[index]!),
    tell: (name: string, data?: unknown) => Facade.instance().sendNotification(`${FAMILY}--0--${name}`, data),
  };
}

test("the first game starts by itself, another one with a tap, and each in the currency that is chosen", async () => {
  const page = await openGames();
  await page.whenTold("opened mini-game-dice EUR");
  expect([page.tiles(), page.active(), page.asking.mock.calls]).toEqual([
    ["Dice", "Mines"],
    ["Dice"],
    [[{ deviceType: "desktop", filter: '{"isMiniGame":1}', locale: "en" }]],
  ]);
  await page.tap(0);
  await page.tap(1);
  await page.whenTold("opened mini-game-dice EUR", "closed mini-game-dice", "opened mini-game-mines EUR");
  await userEvent.selectOptions(page.find("select"), "USD");
  page.tell("PW_MG_CHANGE_CURRENCY", "PLAY");
  await pause();
  expect([page.told.slice(3), page.active()]).toEqual([["changed mini-game-mines USD"], ["Mines"]]);
});
