import { expect, test, vi } from "vitest";
import { getModel, notify, openSession } from "../../tests/open-session";
import { Facade } from "../runtime/facade/facade";
import type { ScopeAccess } from "../runtime/registry-access";
import { load, request } from "./request";
import type { UserWebService } from "./services/user-web-service";

/** A widget's request that moves to another town, and what is told of it. */
async function openMove() {
  const session = await openSession();
  const owner = Facade.instance().getController(
    "PokerWidgets--POKER_WIDGET_CLIENT_CONTROLLER",
  ) as unknown as ScopeAccess;
  const users = Facade.instance().getParam("PokerWidgets--userWebService") as UserWebService;
  const results: unknown[] = [];
  for (const end of ["SUCCESS", "FAILED"]) {
    Facade.instance().addNotificationListener(`PokerWidgets--PW_CDN_SEND_FORM_${end}`, (result) =>
      results.push([end, result]),
    );
  }
  session.signIn(1);
  const move = () =>
    request(owner, {
      kind: "write",
      flag: [getModel("POKER_WIDGET_CLIENT_MODEL"), "balanceRequested"],
      call: () => users.changeUserDetails({ city: "Cork" }),
      parse: ({ data }) => [data].flat()[0]?.attributes?.city,
      success: "PW_CDN_SEND_FORM_SUCCESS",
      failed: "PW_CDN_SEND_FORM_FAILED",
    });
  return { ...session, owner, results, move };
}

test("a hurried player sends once and hears of it once", async () => {
  const { world, results, move } = await openMove();
  await Promise.all([move(), move()]);
  expect(results).toEqual([["SUCCESS", { success: true, data: "Cork" }]]);
  expect(await world.getRequests("users/me")).toHaveLength(1);
});

test("a refusal is told with its document, a lost answer with words for the player", async () => {
  const { world, results, move } = await openMove();
  await world.setTroubles({ kind: "error", errors: [{ status: 422, title: "No" }], times: 1 }, { kind: "broken" });
  await move();
  await move();
  expect(results).toEqual([
    ["FAILED", { success: true, data: { errors: [{ status: 422, title: "No" }] } }],
    ["FAILED", { success: false, data: "No answer from the server. Check your connection." }],
  ]);
  expect(await world.getRequests("users/me")).toHaveLength(2);
});

test("what a player has sent is finished with a renewed token, but never with the next player's", async () => {
  const { world, results, move, send, signIn } = await openMove();
  await world.setTroubles({ kind: "held" });
  const auth = await world.renewToken(1);
  let sent = move();
  await world.getRequests("users/me", 1);
  send("change-auth", { auth });
  await world.setTroubles();
  await world.release();
  await sent;
  expect(results).toEqual([["SUCCESS", { success: true, data: "Cork" }]]);

  await world.setTroubles({ kind: "held" });
  await world.renewToken(1);
  sent = move();
  await world.getRequests("users/me", 3);
  signIn(2);
  await world.release();
  await sent;
  expect(results).toHaveLength(1);
  expect(await world.getRequests("users/me")).toHaveLength(3);
  expect((await world.getData()).players[2]?.details.city).toBe("");
});

test("what was asked before a player did something is asked again", async () => {
  const { world, move } = await openMove();
  await world.setTroubles({ kind: "held", request: "GET users/me", times: 1 });
  notify("WA_GET_USER_DETAILS_REQUEST");
  await world.getRequests("GET users/me", 1);
  await move();
  await world.release();
  await vi.waitFor(() => expect(getModel("POKER_WIDGET_CLIENT_MODEL").getUserDetails()?.city).toBe("Cork"));
});

test("a question that nobody answers is asked again", async () => {
  const { world, signIn } = await openSession();
  signIn(1);
  await world.setTroubles({ kind: "held", request: "GET users/me", times: 1 });
  const soon = AbortSignal.timeout(200);
  vi.spyOn(AbortSignal, "timeout").mockReturnValueOnce(soon);
  notify("WA_GET_USER_DETAILS_REQUEST");
  await vi.waitFor(() => expect(getModel("POKER_WIDGET_CLIENT_MODEL").getUserDetails()?.id).toBe(1), 3000);
  expect(await world.getRequests("GET users/me")).toHaveLength(2);
});

test("an answer that is not as agreed fails without leaving the flag up", async () => {
  const { owner } = await openMove();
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
  expect(model.getLevelsRequested()).toBe(true);
  await expect(loading).rejects.toThrow("No answer from the server.");
  expect([model.getLevelsRequested(), log.mock.calls.length]).toEqual([false, 1]);
  log.mockRestore();
});

test("a change of session empties every widget before it fills any", async () => {
  const { signIn } = await openSession();
  const steps: unknown[] = [];
  const add = (scope: string, name: string) => {
    const execute = async (change: unknown) => {
      steps.push([scope, name, change]);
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
  await vi.waitFor(() => expect(steps).toHaveLength(8));
  expect(steps).toEqual(
    ["RESET_WIDGET", "INIT_WIDGET"].flatMap((name) => [
      ["a", name, change],
      ["b--0", name, change],
      ["a", `${name} done`],
      ["b--0", `${name} done`],
    ]),
  );
  signIn(1, "");
  await new Promise((resolve) => setTimeout(resolve, 30));
  expect(steps).toHaveLength(8);
});
