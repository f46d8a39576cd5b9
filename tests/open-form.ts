import { expect, vi } from "vitest";
import { userEvent } from "vitest/browser";
import type { Trouble } from "../playground/web-api/troubles";
import type { Changes, Data } from "../playground/web-api/world";
import { wait } from "../src/runtime/timing";
import { DOUBLE_TAP_TIME } from "../src/ui/controls/second-tap";
import { openSession } from "./open-session";

interface FormOptions {
  /** Nobody for a form that waits for its player. */
  playerId?: number;
  /** What the player's account says in place of the playground's own data. */
  details?: object;
  /** What else differs on the site. */
  data?: Changes<Data>;
  /** Begins with the first request. */
  trouble?: Trouble;
}

/** A press that comes sooner after another one, or after its answer, is the second half of a double tap. */
export const pause = () => wait(DOUBLE_TAP_TIME + 20);

/** Opens a widget's form and hands it to somebody who reads, types and presses. */
export async function openForm(widgetType: string, { playerId = 1, details, data = {}, trouble }: FormOptions = {}) {
  const session = await openSession("", widgetType, async (world) => {
    await world.change({ ...(details && { players: { [playerId]: { details } } }), ...data });
    if (trouble) {
      await world.setTroubles(trouble);
    }
  });
  const { root, sent, signIn } = session;
  const find = <E extends Element>(selector: string) => {
    const element = root.querySelector<E>(selector);
    expect(element, selector).toBeTruthy();
    return element!;
  };
  const form = {
    ...session,
    find,
    /** The control in the field with this class. */
    control: (field: string) => find<HTMLInputElement>(`.${field} :is(input, select)`),
    /** What is written where, as the player reads it. */
    texts: (selector: string) => [...root.querySelectorAll(selector)].map(({ textContent }) => textContent),
    isBusy: () => root.querySelector(".spinner-showed") !== null,
    whenReady: () => vi.waitFor(() => expect(form.isBusy()).toBe(false)),
    fill: (field: string, text: string) => userEvent.fill(form.control(field), text),
    /** As a player in a hurry does: twice, and whether or not the button can be pressed. */
    press: async (button: string) =>
      userEvent.dblClick(await vi.waitFor(() => find(`${button} .simple-button-content`)), { force: true }),
    /** What the native client has heard since the form was ready, apart from figures. */
    heard: () =>
      sent.slice(sent.indexOf("poker://on-rendered") + 1).filter((command) => !command.includes("analytics")),
  };
  if (playerId) {
    signIn(playerId);
    if (!trouble) {
      await form.whenReady();
    }
  }
  return form;
}
