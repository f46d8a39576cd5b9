/*
 * Replays conversations in which a client names tokens and players in differing order, and
 * compares the session's state after each message with what is written beside it. For each script
 * a new client object turns the words into notifications or controller calls, collects what the
 * session announces, and describes this and the model's state in words. Time moves only with
 * "later", as the clock is faked. The facade must not hold the client model when a script begins,
 * since its absence is what makes the first message open the session.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { BaseCmd } from "../../runtime/commands/base-cmd";
import { Facade } from "../../runtime/facade/facade";
import { PageHelper } from "../../runtime/helper/page-helper";
import { PokerWidgetClientController } from "./client-controller";
import { PokerWidgetClientModel } from "./client-model";
import { PokerWidgetCommonModel } from "./common-model";
import type { SessionState } from "./who-plays";

/**
 * The orders in which clients speak, and what comes of each message: who plays with which token, and
 * - "anew": everything that was answered is forgotten, and the widgets begin empty
 * - "asks": they keep what they show, and ask for what they miss
 * - "unsure": token and player may belong to different sessions, so that nothing is sent
 * - "waits": nor is anything asked for the player, since the token is surely another one's
 * - "covered": nor is anything asked at all, or pressed
 *
 * Without a native client's `PokerInterface` the address is a "link".
 */
const orders = {
  "the address, and the client after it; a renewed token, and another player": `
    address a 1  | 1 a anew
    token a      | 1 a
    token b      | 1 b asks unsure
    player 2     | 2 b anew
    token b      | 2 b
    token c      | 2 c anew
  `,
  "a token before its player, and both again": `
    token a      | 0 a asks unsure
    player 1     | 1 a anew
    token a      | 1 a
    player 1     | 1 a
  `,
  "a player before their token": `
    player 1     | 1 none anew unsure
    token a      | 1 a asks
  `,
  "a player, and much later their token": `
    player 1     | 1 none anew unsure
    later        | 1 none
    token a      | 1 a asks unsure
    later        | 1 a
  `,
  "a renewed token": `
    token a      | 0 a asks unsure
    player 1     | 1 a anew
    later        | 1 a
    token b      | 1 b asks unsure
    token b      | 1 b unsure
    later        | 1 b
    token c      | 1 c asks unsure
  `,
  "the next player, token first": `
    token a      | 0 a asks unsure
    player 1     | 1 a anew
    later        | 1 a
    token b      | 1 b asks unsure
    player 2     | 2 b anew
    later        | 2 b
    token c      | 2 c asks unsure
  `,
  "the next player, token last": `
    token a      | 0 a asks unsure
    player 1     | 1 a anew
    later        | 1 a
    player 2     | 2 a anew unsure waits
    token b      | 2 b anew
    later        | 2 b
    token c      | 2 c asks unsure
  `,
  "the next player at once, token last": `
    token a      | 0 a asks unsure
    player 1     | 1 a anew
    player 2     | 2 a anew unsure waits
    token b      | 2 b anew
  `,
  "the next player with the same token": `
    token a      | 0 a asks unsure
    player 1     | 1 a anew
    later        | 1 a
    player 2     | 2 a anew unsure waits
    later        | 2 a asks
    token b      | 2 b anew unsure
  `,
  "the next player long after their token, which is soon renewed": `
    token a      | 0 a asks unsure
    player 1     | 1 a anew
    later        | 1 a
    token b      | 1 b asks unsure
    later        | 1 b
    player 2     | 2 b anew unsure waits
    later        | 2 b asks
    token c      | 2 c asks unsure
  `,
  "the next player just after the token was renewed": `
    token a      | 0 a asks unsure
    player 1     | 1 a anew
    later        | 1 a
    token b      | 1 b asks unsure
    player 2     | 2 b anew
    token c      | 2 c anew
  `,
  "three players at once": `
    token a      | 0 a asks unsure
    player 1     | 1 a anew
    later        | 1 a
    player 2     | 2 a anew unsure waits
    player 3     | 3 a anew unsure waits
    token c      | 3 c anew
    token d      | 3 d asks unsure
    later        | 3 d
  `,
  "players who come one after the other, without tokens": `
    token a      | 0 a asks unsure
    player 1     | 1 a anew
    later        | 1 a
    player 2     | 2 a anew unsure waits
    later 600    | 2 a unsure waits
    player 3     | 3 a anew unsure waits
    later 600    | 3 a unsure waits
    later 600    | 3 a asks
  `,
  "a sign-out, token first": `
    token a      | 0 a asks unsure
    player 1     | 1 a anew
    later        | 1 a
    token none   | 1 none asks unsure
    player 0     | 0 none anew
    later        | 0 none
    token b      | 0 b asks unsure
    player 2     | 2 b anew
  `,
  "a sign-out, player first": `
    token a      | 0 a asks unsure
    player 1     | 1 a anew
    later        | 1 a
    player 0     | 0 a anew unsure
    token none   | 0 none anew
    later        | 0 none
    player 2     | 2 none anew unsure
    token b      | 2 b asks
  `,
  "a sign-out that leaves the token, and the next player": `
    token a      | 0 a asks unsure
    player 1     | 1 a anew
    later        | 1 a
    player 0     | 0 a anew unsure
    later        | 0 a
    player 2     | 2 a anew unsure
    token b      | 2 b anew
  `,
  "a guest in all words": `
    player 0     | 0 none
    token none   | 0 none
    player -1    | 0 none
  `,
  "the session of the address again, player first, and the next player": `
    address a 1  | 1 a anew
    player 1     | 1 a
    token a      | 1 a
    later        | 1 a
    player 2     | 2 a anew unsure waits
    token b      | 2 b anew
  `,
  "the token of the address, and later its player": `
    address a    | 0 a asks unsure
    later        | 0 a
    token a      | 0 a
    player 1     | 1 a anew
    token b      | 1 b asks unsure
  `,
  "an address with the token of another player": `
    address a 1  | 1 a anew
    later 5000   | 1 a
    token b      | 1 b anew
    player 1     | 1 b
  `,
  "an address with another player": `
    address a 1  | 1 a anew
    player 2     | 2 a anew unsure waits
    token b      | 2 b anew
  `,
  "an address with another player, whose token is in it": `
    address a 1  | 1 a anew
    token a      | 1 a
    player 2     | 2 a anew unsure waits
    token b      | 2 b anew
  `,
  "the first token after a long time renews that of the address": `
    address a 1  | 1 a anew
    later 12000  | 1 a
    token b      | 1 b asks unsure
  `,
  "an address with the token of another player, and later the player's own": `
    address a    | 0 a asks unsure
    player 1     | 1 a anew unsure
    later 3000   | 1 a
    token b      | 1 b anew
  `,
  "an address with an old token, and a guest who signs in": `
    address a    | 0 a asks unsure
    token b      | 0 b anew unsure
    player 1     | 1 b anew
  `,
  "a link that some client has opened": `
    link a 1     | 0 none
    message      | 1 a anew
    token a      | 1 a
    message      | 1 a
  `,
  "a link that the client contradicts": `
    link a 1     | 0 none
    player 2     | 2 none anew unsure
    message      | 2 none unsure
    token b      | 2 b asks
  `,
  "the page comes back to the same player": `
    token a      | 0 a asks unsure
    player 1     | 1 a anew
    later        | 1 a
    return       | 1 a unsure covered
    token a      | 1 a unsure covered
    player 1     | 1 a
  `,
  "the page comes back to another player, token first": `
    token a      | 0 a asks unsure
    player 1     | 1 a anew
    later        | 1 a
    return       | 1 a unsure covered
    token b      | 1 b asks unsure covered
    player 2     | 2 b anew
  `,
  "the page comes back to another player, token last": `
    token a      | 0 a asks unsure
    player 1     | 1 a anew
    later        | 1 a
    return       | 1 a unsure covered
    player 2     | 2 a anew unsure waits covered
    token b      | 2 b anew
  `,
  "the page comes back, and the client says nothing of it": `
    token a      | 0 a asks unsure
    player 1     | 1 a anew
    later        | 1 a
    return       | 1 a unsure covered
    later 600    | 1 a unsure covered
    later 600    | 1 a
  `,
  "a refused token is good again, or renewed": `
    token a      | 0 a asks unsure
    player 1     | 1 a anew
    later        | 1 a
    refused      | 1 a
    token a      | 1 a asks
    token a      | 1 a
    refused      | 1 a
    token b      | 1 b asks unsure
    token b      | 1 b unsure
  `,
};

/**
 * Taken before any session is opened, because opening one rewrites the query of the page's
 * address.
 */
const address = location.href;

// The description compares sessionKnownTime with performance.now(), so that clock has to move
// along with the timers when a script says "later".
beforeEach(() => void vi.useFakeTimers());
// Clock, address and PokerInterface belong to the whole page, so they are put back for whatever
// runs in it next.
afterEach(() => {
  vi.useRealTimers();
  history.replaceState(null, "", address);
  globalThis.PokerInterface = undefined;
});

test.each(Object.entries(orders))("%s", async (_order, text) => {
  const lines = text.trim().split(/\n/);
  // Runs of spaces are folded, so that the columns may be aligned freely: "token b      | 1 b asks
  // unsure" becomes the pair "token b" and "1 b asks unsure".
  const steps = lines.map((line) => line.split("|").map((part) => part.trim().replace(/\s+/g, " ")));
  const client = new Client();
  const seen: string[][] = [];
  // The steps run strictly one after the other, and the conversation is compared as a whole at the
  // end, so that a failure shows each step beside its expectation.
  for (const [said = ""] of steps) {
    seen.push([said, await client.say(said)]);
  }
  expect(seen).toEqual(steps);
});

/** A native client that opens the session alone, without a page around it. */
class Client {
  private session?: PokerWidgetClientController;
  private readonly heard = new Set<string>();
  /**
   * Made at once but registered only when the session is opened; that registration is what tells
   * an open session from one yet to come.
   */
  private readonly model = new PokerWidgetClientModel("PokerWidgets");

  async say(said: string): Promise<string> {
    const [type, ...values] = said.split(" ");
    // Cleared before the session opens, not after, because opening it can announce something, too:
    // "address a 1" yields "anew".
    this.heard.clear();
    // The first message of a script opens the session. With "address" and "link" that is all,
    // whereas a script that begins with "token a" opens it without values and then goes on to send
    // the token below.
    if (!Facade.instance().hasModel(this.model.getType())) {
      this.open(type, type === "address" || type === "link" ? values : []);
    }
    if (type === "token") {
      notify("POKER_WIDGET_CHANGE_AUTH", { auth: values[0] === "none" ? "" : values[0] });
    } else if (type === "player") {
      // "player -1" is passed on as the number -1, which the session has to treat like 0: as a
      // guest.
      notify("POKER_WIDGET_CHANGE_PLAYER_ID", { playerId: Number(values[0]) });
    } else if (type === "message") {
      // Says nothing but that a client is there. For a link that is enough to move the session
      // from "0 none" to "1 a".
      this.session?.hearClient();
    } else if (type === "return") {
      // The same two calls as when a page is shown again. The promise is not awaited: it settles
      // through later steps of the script, or through time that stands still until then, and
      // waiting for it here would block them.
      this.session?.doubtSession();
      void this.session?.whenNamed();
    } else if (type === "refused") {
      notify("POKER_WIDGET_UNAUTHORIZED_ERROR");
    } else if (type === "later") {
      // Without a number, a little more than a second passes. One script waits 600 before player 3
      // and twice 600 after: at the second wait player 2 was named 1200 ago, yet the token is
      // still awaited, and only the third wait ends it. So the time counts from the latest player.
      // The asynchronous variant also lets promises settle between the timers.
      await vi.advanceTimersByTimeAsync(Number(values[0] ?? 1001));
    }
    return this.describe();
  }

  private open(type = "", [auth = "", playerId = "0"]: string[]): void {
    const facade = Facade.instance();
    history.replaceState(null, "", `?auth=${auth}&playerId=${playerId}`);
    const isLink = type === "link";
    // Set before the controller exists, because the presence of this interface decides whether the
    // address is believed at once.
    globalThis.PokerInterface = isLink ? undefined : { sendPokerCommand: () => undefined };
    // The address names token and player in either case, but what is registered for a link is a
    // guest, so "link a 1" first reads "0 none".
    const given = isLink ? { auth: "", playerId: 0 } : { auth, playerId: Number(playerId) };
    const params = { ...given, webApiUrl: "", channel: "", currencies: [] };
    for (const [name, value] of Object.entries(params)) {
      facade.registerParam(`PokerWidgets--${name}`, value);
    }
    facade.registerParam("helperModel", new PageHelper());
    facade.registerParam("watcher", { computedValues: () => 1, unwatch: () => undefined });
    facade.registerModel(this.model.getType(), this.model);
    const common = new PokerWidgetCommonModel("PokerWidgets");
    facade.registerModel(common.getType(), common);
    const { heard } = this;
    class ChangeState extends BaseCmd {
      override async execute({ prevState, currentState }: Record<string, SessionState | undefined>): Promise<void> {
        // The same player before and after means that the widgets keep what they show and ask for
        // what they miss; a change from 1 to 2 means that they begin empty.
        heard.add(prevState?.playerId === currentState?.playerId ? "asks" : "empties");
      }
    }
    facade.registerCommand("PokerWidgets--WIDGET_CHANGE_STATE", new ChangeState("WIDGET_CHANGE_STATE"));
    facade.addNotificationListener("PokerWidgets--POKER_WIDGET_PLAYER_ID_CHANGED", () => heard.add("forgets"));
    // Constructed after everything above, so that what the session looks up is there and what it
    // announces while opening is heard.
    this.session = new PokerWidgetClientController("PokerWidgets");
    facade.registerController(this.session.getType(), this.session);
  }

  private describe(): string {
    const { playerId, auth, sessionKnownTime, tokenAwaited, returning } = this.model.getData();
    const { heard } = this;
    // "empties" and "forgets" have to come together to read as "anew", and an "asks" beside them
    // is then dropped. One without the other keeps its own word, which no script expects, and so
    // fails the test. The parts stand in the order that the scripts use, and only false is
    // filtered out, since player 0 has to stay.
    return [
      playerId,
      auth || "none",
      ...(heard.has("empties") && heard.has("forgets") ? ["anew"] : heard),
      sessionKnownTime > performance.now() && "unsure",
      tokenAwaited && "waits",
      returning && "covered",
    ]
      .filter((word) => word !== false)
      .join(" ");
  }
}

const notify = (name: string, data?: unknown) => Facade.instance().sendNotification(`PokerWidgets--${name}`, data);
