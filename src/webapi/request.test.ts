/*
 * Exercises load, which sends a widget's requests, through changes of player, token and web API.
 * The first tests use a simulated server that can hold, refuse or lose answers, and follow one
 * write from the request to the notifications about it. The later ones use openLoads, whose
 * requests stay open until the test answers them by number, so that answers can arrive in an order
 * of its choosing. The last test checks the order in which widgets are reset and filled.
 */
import { expect, test, vi } from "vitest";
import { getModel, notify, openSession } from "../../tests/open-session";
import { ApiError, SessionOverError } from "../runtime/errors";
import { Facade } from "../runtime/facade/facade";
import { BaseModel } from "../runtime/models/base-model";
import type { ScopeAccess } from "../runtime/registry-access";
import type { ApiDocument } from "./json-api";
import { isWriting, load, type RequestKey } from "./request";
import type { UserWebService } from "./services/user-web-service";

/** A widget's request that moves to another town, and what is told of it. */
async function openMove() {
  const session = await openSession();
  const owner = Facade.instance().getController(
    "PokerWidgets--POKER_WIDGET_CLIENT_CONTROLLER",
  ) as unknown as ScopeAccess;
  const users = Facade.instance().getParam("PokerWidgets--userWebService") as UserWebService;
  // Collects both outcomes in one list, so that a test sees their order and also notices a
  // notification too many.
  const results: unknown[] = [];
  for (const end of ["SUCCESS", "FAILED"]) {
    Facade.instance().addNotificationListener(`PokerWidgets--PW_CASHIER_CANCEL_TRANSACTION_${end}`, (result) =>
      results.push([end, result]),
    );
  }
  session.signIn(1);
  const move = (readAfter?: () => Promise<unknown>) =>
    load(owner, {
      readAfter,
      kind: "write",
      flag: [getModel("POKER_WIDGET_CLIENT_MODEL"), "balanceRequested"],
      key: "Cork",
      // The same city and the same key at each call, so two moves at once count as one and the
      // same write.
      call: () => users.changeUserDetails({ city: "Cork" }),
      // The data may be one resource or a list; flattening makes both a list.
      parse: ({ data }) => [data].flat()[0]?.attributes?.city,
      success: "PW_CASHIER_CANCEL_TRANSACTION_SUCCESS",
      failed: "PW_CASHIER_CANCEL_TRANSACTION_FAILED",
    }).catch(() => undefined);
  // A failed move resolves to undefined, which lets tests await it without a catch and judge it by
  // the results.
  return { ...session, owner, results, move };
}

test("a hurried player sends once and hears of it once", async () => {
  const { world, results, move } = await openMove();
  // The second call starts before the first has its answer.
  await Promise.all([move(), move()]);
  expect(results).toEqual([["SUCCESS", { success: true, data: "Cork" }]]);
  expect(await world.getRequests("users/me")).toHaveLength(1);
});

test("a refusal is told with its document, a lost answer with words for the player", async () => {
  const { world, results, move } = await openMove();
  // The first request is refused by the server, the second loses its answer on the way.
  await world.setTroubles({ kind: "error", errors: [{ status: 422, title: "No" }], times: 1 }, { kind: "broken" });
  await move();
  // Not awaited yet, because the event below has to fall into the time in which the write is open.
  const lost = move();
  // Whoever comes back meanwhile has not asked for it a second time.
  document.dispatchEvent(new Event("visibilitychange"));
  await lost;
  // The success field tells whether the server has answered, not whether it agreed: the refusal
  // carries true and its document, the lost answer false and a text.
  expect(results).toEqual([
    ["FAILED", { success: true, data: { errors: [{ status: 422, title: "No" }] } }],
    ["FAILED", { success: false, data: expect.stringMatching(/^The server's answer did not arrive, but/) }],
  ]);
  // One request for each of the two moves. A write whose answer is lost must not be sent again on
  // its own, since the server may already have carried it out.
  expect(await world.getRequests("users/me")).toHaveLength(2);
});

test("what a player has sent is finished with a renewed token, but never with the next player's", async () => {
  const { world, results, move, send, signIn } = await openMove();
  // Holds the request back, so that the token can change while it is under way.
  await world.setTroubles({ kind: "held" });
  const auth = await world.renewToken(1);
  let sent = move();
  // Waits until the request has reached the server; a new token before that would simply be used
  // for the first attempt.
  await world.getRequests("users/me", 1);
  send("change-auth", { auth });
  // Ends the holding before the release, so that the repeated request is not held as well.
  await world.setTroubles();
  await world.release();
  await sent;
  expect(results).toEqual([["SUCCESS", { success: true, data: "Cork" }]]);

  // The second half does the same, but the new token is followed by another player.
  await world.setTroubles({ kind: "held" });
  await world.renewToken(1);
  sent = move();
  // The first move took two requests, one before and one after the renewal; this is the third.
  await world.getRequests("users/me", 3);
  // The client tells one after the other.
  send("change-auth", { auth: "session-2" });
  await world.release();
  // Leaves time for a repetition that should not come; only then does the client name the next
  // player.
  await new Promise((resolve) => setTimeout(resolve, 60));
  signIn(2);
  await sent;
  // The one result is from the first half. No fourth request has gone out, and player 2 still has
  // no city.
  expect(results).toHaveLength(1);
  expect(await world.getRequests("users/me")).toHaveLength(3);
  expect((await world.getData()).players[2]?.details.city).toBe("");
});

// Here the first token is not renewed before the release, so the held write succeeds on the server
// although its sender may no longer be there.
test("what has been done is told to nobody as long as the next player may be there already", async () => {
  const { world, results, move, send, signIn } = await openMove();
  await world.setTroubles({ kind: "held" });
  const sent = move();
  await world.getRequests("users/me", 1);
  send("change-auth", { auth: "session-2" });
  await world.release();
  // The answer arrives in this pause, between the new token and the name of the player it belongs
  // to.
  await new Promise((resolve) => setTimeout(resolve, 60));
  signIn(2);
  await sent;
  // Player 1's city has changed, yet no listener was told of it, neither of a success nor of a
  // failure.
  expect([results, (await world.getData()).players[1]?.details.city]).toEqual([[], "Cork"]);
});

test("what moves money stays locked until it has been read, and without a session nobody asks for that", async () => {
  const { move, send, world } = await openMove();
  // The read after the write fails once for want of a session, and works from then on.
  const read = vi.fn().mockRejectedValueOnce(new ApiError("No session", 401)).mockResolvedValue(undefined);
  // The flag of the write serves as the lock: the balance counts as requested until the read has
  // succeeded.
  const isLocked = () => getModel("POKER_WIDGET_CLIENT_MODEL").getBalanceRequested();
  await move(read);
  // Long enough for a repetition by timer to show itself. The count of 1 below proves that none
  // was made without a session.
  await new Promise((resolve) => setTimeout(resolve, 3300));
  expect([read.mock.calls.length, isLocked()]).toEqual([1, true]);
  // The new token alone sets off the second read, and its success takes the lock away.
  send("change-auth", { auth: await world.renewToken(1) });
  await vi.waitFor(() => expect([read.mock.calls.length, isLocked()]).toEqual([2, false]));
});

test("what was asked before a player did something is asked again", async () => {
  const { world, move } = await openMove();
  // Holds only one reading request, so the write that follows and the repeated question get
  // through.
  await world.setTroubles({ kind: "held", request: "GET users/me", times: 1 });
  notify("WA_GET_USER_DETAILS_REQUEST");
  // The question has to be at the server before the write starts; otherwise it would not be an
  // older one.
  await world.getRequests("GET users/me", 1);
  await move();
  await world.release();
  // The city written by the move must show, whatever the held answer said.
  await vi.waitFor(() => expect(getModel("POKER_WIDGET_CLIENT_MODEL").getUserDetails()?.city).toBe("Cork"));
});

test("what was asked before a payment is never kept, whatever has been refused before", async () => {
  const { owner, move } = await openMove();
  // Takes one resolver for each time the question is put, so its length counts the attempts.
  const answers: Array<(document: ApiDocument) => void> = [];
  const question = load(owner, {
    kind: "read",
    flag: [getModel("POKER_WIDGET_CLIENT_MODEL"), "userDetailsRequested"],
    call: () => new Promise<ApiDocument>((resolve) => answers.push(resolve)),
    parse: ({ data }) => data,
  });
  // Two rounds: a write ends while the question is open, then the question is answered, first with
  // an error and then with old data. Neither may settle it.
  for (const answer of [{ errors: [{ status: 500 }] }, { data: { type: "balance", id: "old" } }]) {
    const { length } = answers;
    await vi.waitFor(() => expect(answers.length).toBeGreaterThan(0));
    await move();
    answers.at(-1)!(answer);
    // Growth of the list shows that the question was put again after the answer was thrown away.
    await vi.waitFor(() => expect(answers.length).toBeGreaterThan(length));
  }
  // No write has happened since this last attempt, so its answer is kept.
  answers.at(-1)!({ data: { type: "balance", id: "new" } });
  expect(await question).toMatchObject({ id: "new" });
});

test("a question that nobody answers is asked again", async () => {
  const { world, signIn } = await openSession();
  signIn(1);
  await world.setTroubles({ kind: "held", request: "GET users/me", times: 1 });
  // Kept before the spy takes its place, because the replacement calls it and would otherwise call
  // itself.
  const { setTimeout } = window;
  // Shortens only the delay of 30 seconds to 200 ms; other timers run as they were set.
  vi.spyOn(window, "setTimeout").mockImplementation(((run: () => void, delay = 0) =>
    setTimeout(run, delay === 30_000 ? 200 : delay)) as typeof setTimeout);
  notify("WA_GET_USER_DETAILS_REQUEST");
  await vi.waitFor(() => expect(getModel("POKER_WIDGET_CLIENT_MODEL").getUserDetails()?.id).toBe(1));
  // The first request is still held, so the details can only have come from the second.
  expect(await world.getRequests("GET users/me")).toHaveLength(2);
  vi.restoreAllMocks();
});

test("an answer that is not as agreed fails without leaving the flag up", async () => {
  const { owner } = await openMove();
  // Keeps the expected error out of the test's output and counts it.
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  const model = getModel("POKER_WIDGET_CLIENT_MODEL");
  const loading = load(owner, {
    kind: "shared",
    flag: [model, "levelsRequested"],
    call: async () => ({ data: [] }),
    parse: () => {
      throw new TypeError("attributes of undefined");
    },
    success: "PW_GET_LEVELS_SUCCESS",
  });
  // The flag goes up at once, before the answer is parsed.
  expect(model.getLevelsRequested()).toBe(true);
  // The caller gets a general message in place of the TypeError, which goes to the console
  // instead.
  await expect(loading).rejects.toThrow("No answer from the server.");
  expect([model.getLevelsRequested(), log.mock.calls.length]).toEqual([false, 1]);
  log.mockRestore();
});

/** Requests that are answered when the test says so, in the order in which they went out. */
async function openLoads() {
  const { owner, signIn } = await openMove();
  // Two kinds of flag: a list that holds the keys of open writes, and a plain boolean for
  // questions.
  const model = new BaseModel("M", { keys: [] as unknown[], asked: false }, {});
  // The place in this list is the number that answer and refuse take, counted from 0.
  const calls: ((document: ApiDocument) => void)[] = [];
  const stored: unknown[] = [];
  const common = {
    call: () => new Promise<ApiDocument>((resolve) => calls.push(resolve)),
    // Hands the meta of an answer on as the result, so a test can send any value through.
    parse: ({ meta }: ApiDocument) => meta,
    store: (value: unknown) => stored.push(value),
  };
  return {
    signIn,
    model,
    calls,
    stored,
    write: (key: RequestKey) => load(owner, { kind: "write", flag: [model, "keys"], key, ...common }),
    ask: (kind: "read" | "shared", anew = false) => load(owner, { kind, flag: [model, "asked"], anew, ...common }),
    answer: (call: number, meta: unknown) => calls[call]?.({ data: [], meta }),
    refuse: (call: number) => calls[call]?.({ errors: [{ title: "No" }] }),
  };
}

// Calls 0 and 1 are player 1's writes with the ids 1 and 2, call 2 is player 2's write with the id
// 1.
test("the same write goes out once, all others beside it, each for its own player", async () => {
  const { signIn, model, calls, write, answer } = await openLoads();
  const first = write({ id: 1 });
  const presses = [write({ id: 1 }), write({ id: 2 })];
  // The repeated { id: 1 } is another object with the same content, and it causes no call: keys
  // are compared by what they hold.
  expect([calls.length, model.getParam("keys")]).toEqual([2, [{ id: 1 }, { id: 2 }]]);
  // Player 1's writes are still open, but must not lock anything for player 2.
  signIn(2);
  expect([isWriting(model), model.getParam("keys")]).toEqual([false, []]);
  const next = write({ id: 1 });
  expect([calls.length, model.getParam("keys")]).toEqual([3, [{ id: 1 }]]);
  // Answers a write of player 1 while player 2 is there, so its promise ends with a
  // SessionOverError.
  answer(1, "for nobody");
  await expect(presses[1]).rejects.toThrow(SessionOverError);

  // Who comes back finds what they have sent.
  signIn(1);
  expect(model.getParam("keys")).toEqual([{ id: 1 }]);
  // Joins the write that is still open instead of sending a fourth.
  presses.push(write({ id: 1 }));
  answer(2, "too late");
  await expect(next).rejects.toThrow(SessionOverError);
  expect(isWriting(model)).toBe(true);
  answer(0, "done");
  // Only the first caller receives the result. Those who repeated the write are turned away with
  // this error, so that one write is not reported several times.
  const over = { status: "rejected", reason: new SessionOverError() };
  expect(await Promise.allSettled([first, ...presses])).toEqual([
    { status: "fulfilled", value: "done" },
    over,
    over,
    over,
  ]);
  expect([calls.length, isWriting(model), model.getParam("keys")]).toEqual([3, false, []]);
});

test("a guest does not wait for a player's question, nor a player for a guest's", async () => {
  const { signIn, model, calls, stored, ask, answer } = await openLoads();
  // Asked as player 1; this is call 0.
  const former = ask("read");
  signIn(0);
  expect(model.getParam("asked")).toBe(false);
  const guest = ask("read");
  answer(1, "for guests");
  // The former question was not refused but took the answer of the new one. That is right for
  // reads, which ask about whoever is there now.
  expect(await Promise.all([former, guest])).toEqual(["for guests", "for guests"]);
  // Comes after the change to a guest and must not be stored.
  answer(0, "for player 1");
  const waiting = ask("read");
  signIn(2);
  const player = ask("read");
  answer(3, "for player 2");
  expect(await Promise.all([waiting, player])).toEqual(["for player 2", "for player 2"]);
  // Four calls for four questions: those from before a change caused no extra request, and only
  // the answers to the current visitor were stored.
  expect([calls.length, stored]).toEqual([4, ["for guests", "for player 2"]]);
});

// With anew, a question goes out although the same one is still open.
test("an older answer that comes late counts only if the newer question has failed", async () => {
  const { model, stored, ask, answer, refuse } = await openLoads();
  const older = ask("shared");
  const newer = ask("shared", true);
  answer(1, "new");
  // The older question accepts the newer answer, which settles both.
  expect(await Promise.all([older, newer])).toEqual(["new", "new"]);
  answer(0, "old");
  // The second round is the other way round: call 2 is the older one, and call 3 fails.
  const late = ask("shared");
  const failing = ask("shared", true);
  refuse(3);
  await expect(failing).rejects.toThrow("No");
  // The flag has to stay up, since the older question is still open and can yet be answered.
  expect(model.getParam("asked")).toBe(true);
  answer(2, "late");
  expect([await late, stored, model.getParam("asked")]).toEqual(["late", ["new", "late"], false]);
});

test("what a former web API answers is dropped", async () => {
  const { model, calls, stored, write, ask, answer } = await openLoads();
  // Calls 0, 1 and 2 in this order.
  const [written, read, shared] = [write("Cork"), ask("read"), ask("shared")];
  getModel("POKER_WIDGET_CLIENT_MODEL").setWebApiEpoch(1);
  // The flags fall with the change of epoch, without waiting for the open answers.
  expect(model.getData()).toEqual({ keys: [], asked: false });
  const sharedAnew = ask("shared");
  // Answers the three requests that went to the former web API; none of these values may appear
  // below.
  calls.slice(0, 3).forEach((_, call) => answer(call, "evil"));
  await expect(written).rejects.toThrow(SessionOverError);
  // Call 3 is the new shared question, call 4 the read put again. The write is not among them,
  // because it was meant for the former web API and is given up.
  await vi.waitFor(() => expect(calls).toHaveLength(5));
  answer(3, "shared");
  answer(4, "read");
  // The older shared question is served by the newer one, without a request of its own.
  expect(await Promise.all([read, shared, sharedAnew])).toEqual(["read", "shared", "shared"]);
  expect(stored).toEqual(["shared", "read"]);
});

test("what arrives for a widget that is closed is dropped", async () => {
  const { model, stored, ask, write, answer } = await openLoads();
  // One question and one write with null as its key are open when the model is destroyed.
  const ends = [ask("read"), write(null)];
  model.destroy();
  answer(0, "read");
  answer(1, "written");
  // Unlike after a change of player, even the read is rejected, as there is no widget left to ask
  // again for.
  for (const end of ends) {
    await expect(end).rejects.toThrow(SessionOverError);
  }
  expect(stored).toEqual([]);
});

test("a change of session empties every widget before it fills any", async () => {
  const { signIn } = await openSession();
  // Notes the start and the end of each command, so that overlapping runs can be told from
  // successive ones.
  const steps: unknown[] = [];
  const add = (scope: string, name: string) => {
    const execute = async (change: unknown) => {
      steps.push([scope, name, change]);
      // Without this pause a command would end at once, and the order would not show whether
      // anybody waited for it.
      await new Promise((resolve) => setTimeout(resolve, 5));
      steps.push([scope, `${name} done`]);
    };
    Facade.instance().registerCommand(`PokerWidgets--${scope}--${name}`, { execute } as never);
  };
  for (const scope of ["a", "b--0"]) {
    add(scope, "RESET_WIDGET");
    add(scope, "INIT_WIDGET");
  }
  notify("POKER_WIDGET_CHANGE_PLAYER_ID", { playerId: 1 });
  const change = { authChanged: false, playerIdChanged: true };
  // Two scopes with two commands each, and two entries for each command.
  await vi.waitFor(() => expect(steps).toHaveLength(8));
  // Both resets start together and both end before the first INIT_WIDGET starts. Filling a widget
  // earlier could let it work with what another one still holds from the former player.
  expect(steps).toEqual(
    ["RESET_WIDGET", "INIT_WIDGET"].flatMap((name) => [
      ["a", name, change],
      ["b--0", name, change],
      ["a", `${name} done`],
      ["b--0", `${name} done`],
    ]),
  );
  signIn(1, "");
  // Six times as long as a command takes. Player 1 is there already, so being told of them again
  // must add no steps.
  await new Promise((resolve) => setTimeout(resolve, 30));
  expect(steps).toHaveLength(8);
});
