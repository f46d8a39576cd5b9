import { expect, test, vi } from "vitest";
import { parseCommand } from "./commands";
import { NativeClient, type PickedFile } from "./native-client";

// An encoded ampersand does not end a field: in `title=Pay Bob%26confirmText=No?&confirmText=Yes`
// the title keeps everything up to the plain `&`, and `confirmText` is "Yes". A plain `&` with no
// known field after it, as in `Sit & Go`, stays in the text too. Text for the clipboard is not
// decoded, so its `%2F` survives.
test.each([
  ["poker://on-back", "on-back", {}],
  ["poker://props-changed/?nick=Ann Lee&level=3&note=", "props-changed", { nick: "Ann Lee", level: "3", note: "" }],
  ["poker://alert/Win 1%2F2 & more?//Tips/Info", "alert", { text: "Win 1/2 & more?", title: "Tips/Info" }],
  ["poker://alert///info", "alert", { text: "", title: "info" }],
  ["poker://copy-to-clipboard/https://a.b/?c=1&d=%2F", "copy-to-clipboard", { text: "https://a.b/?c=1&d=%2F" }],
  // What looks like a field inside a text belongs to the text.
  ["poker://on-promo-selected/?id=7&name=Sit & Go", "on-promo-selected", { id: "7", name: "Sit & Go" }],
  [
    "poker://on-casino-game-selected/?id=7&title=Wolves & Hold=Win%26isDemo=false&isDemo=true&currency=-1",
    "on-casino-game-selected",
    { id: "7", title: "Wolves & Hold=Win&isDemo=false", isDemo: "true", currency: "-1" },
  ],
  [
    'poker://storage-set/?key=k&value={"q":"a=1&b=2&key=3"}&protect=true',
    "storage-set",
    { key: "k", value: '{"q":"a=1&b=2&key=3"}', protect: "true" },
  ],
  [
    "poker://show-confirm/?id=1&title=Pay Bob%26confirmText=No?&confirmText=Yes",
    "show-confirm",
    { id: "1", title: "Pay Bob&confirmText=No?", confirmText: "Yes" },
  ],
])("reads %s", (address, type, fields) => {
  expect(parseCommand(address)).toEqual({ type, fields });
});

test("takes no other address for a command", () => {
  expect(parseCommand("https://on-back")).toBeUndefined();
});

/**
 * Builds a client for a logged-in player whose answers are fixed in advance. Both clipboard
 * methods reject, so whatever passes through the clipboard has to come from the client's own copy.
 */
function start({ yes = true, file }: { yes?: boolean; file?: PickedFile } = {}) {
  const send = vi.fn();
  const alert = vi.fn();
  const localeChanged = vi.fn();
  const spendTicket = vi.fn();
  const client = new NativeClient(
    send,
    {
      alert,
      localeChanged,
      spendTicket,
      renewToken: async () => "new token",
      confirm: async () => yes,
      pickFile: async () => file,
      clipboard: { readText: () => Promise.reject(new Error("denied")), writeText: () => Promise.reject() },
    },
    { locale: "en", auth: "token" },
  );
  return { client, send, alert, localeChanged, spendTicket };
}

/**
 * The size is the edge case of the table below: 3 passes `maxSize=3`, because the client refuses a
 * file only when it is larger, and fails `maxSize=2`.
 */
const photo: PickedFile = { name: "me.png", size: 3, read: async () => "data:image/png;base64,YWJj" };

test.each([
  [{ yes: true }, "show-confirm/?id=3&title=Leave?", "confirm", { id: "3", value: 1 }],
  [{ yes: false }, "show-confirm/?id=3&title=Leave?", "confirm", { id: "3", value: 0 }],
  [
    { file: photo },
    "select-file/?id=4&maxSize=3",
    "file-selected",
    { id: "4", image: await photo.read(), fileName: "me.png" },
  ],
  [{ file: photo }, "select-file/?id=4&maxSize=2", "file-selected", { id: "4", error: "Too large" }],
  [{}, "select-file/?id=4", "file-selected", { id: "4", error: "Nothing selected" }],
  [{}, "storage-get/?key=unknown", "storage-item", { key: "unknown", value: null }],
])("%o answers %s", async (person, command, type, data) => {
  const { client, send } = start(person);
  const answered = client.receive(`poker://${command}`);
  // `receive` has run up to its first `await` here, so this would fail if an answer were sent
  // while the page is still in its own call.
  expect(send).not.toHaveBeenCalled();
  await answered;
  // Comparing the whole list of calls also catches a second, unwanted message.
  expect(send.mock.calls).toEqual([[type, data]]);
});

test("keeps values and the clipboard's text, also when the system's clipboard refuses", async () => {
  const { client, send } = start();
  await client.receive("poker://storage-set/?key=k&value=v&protect=false");
  await client.receive("poker://storage-get/?key=k");
  await client.receive("poker://copy-to-clipboard/a link");
  await client.receive("poker://get-clipboard-text");
  expect(send.mock.calls).toEqual([
    ["storage-item", { key: "k", value: "v" }],
    ["clipboard-text", { text: "a link" }],
  ]);
});

test("tells every page the session as it is by then", async () => {
  const { client, send, localeChanged } = start();
  // An empty token is a value to tell, unlike an undefined one, so this sends `change-auth` at
  // once.
  client.update({ auth: "" });
  await client.receive("poker://change-locale-key/?currentLocale=es");
  expect(localeChanged).toHaveBeenCalledWith("es");
  // Drops that message, so that the list below holds just what `on-ready` causes: the locale the
  // page chose and the emptied token.
  send.mockClear();
  await client.receive("poker://on-ready");
  expect(send.mock.calls).toEqual([
    ["change-locale", { locale: "es" }],
    ["change-auth", { auth: "" }],
  ]);
});

test("spends tickets, and tells the cashier afterwards", async () => {
  const { client, send, spendTicket } = start();
  // The `%26id=8=` belongs to the name, so ticket 7 is spent, not 8.
  await client.receive("poker://use-ticket/?id=7&name=Sit & Go%26id=8=&status=65");
  await client.receive("poker://redeem-ticket/?id=9&name=");
  expect(spendTicket.mock.calls).toEqual([
    [7, false],
    [9, true],
  ]);
  expect(send.mock.calls).toEqual(Array(2).fill(["update-tickets", { widgetType: "cashier" }]));
});

test("gets a new token when a game has lost its session", async () => {
  const { client, send } = start();
  // The new token is sent through `update`, so the client's session holds it for later pages as
  // well.
  await client.receive("poker://session-refresh");
  expect(send.mock.calls).toEqual([["change-auth", { auth: "new token" }]]);
});

test("shows alerts and leaves the rest alone", async () => {
  const { client, send, alert } = start();
  // The address has the text first and the title last, while `alert` takes the title first.
  await client.receive("poker://alert/Paid%2Fout//Info");
  // The client has no case for `open-link`, so the command falls through without an answer.
  await client.receive("poker://open-link/?url=https://a.b/&target=_blank");
  expect(alert.mock.calls).toEqual([["Info", "Paid/out"]]);
  expect(send).not.toHaveBeenCalled();
});
