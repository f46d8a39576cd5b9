/*
 * Runs the avatar widget in a browser against a simulated site and native client. `world` records
 * requests and can hold, break or fail them, `send` delivers what the native client says, and
 * `heard` lists the commands that the widget sent to it. Troubles are set before the action they
 * should hit, and a test then waits for requests or for `whenReady` before it looks at the page.
 * Pictures are drawn and read back as pixels, so that cutting and turning can be checked.
 */
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { openForm } from "../../../../tests/open-form";
import { notify } from "../../../../tests/open-session";
import { PermissionId } from "../../../launcher/session/permissions";
import { Facade } from "../../../runtime/facade/facade";

const CHANGE = "PUT users/me";
const LIST = "GET v2/users/me/avatars";
const UPLOAD = "POST v2/users/me/avatars";
const remove = (id: number) => `DELETE v2/users/me/avatars/${id}`;

/**
 * A plain pause, for checks that nothing more happens: `vi.waitFor` would be content with the
 * first good moment and miss a late second request.
 */
const settle = (time = 50) => new Promise((resolve) => setTimeout(resolve, time));

async function open(options?: Parameters<typeof openForm>[1]) {
  const form = await openForm("change-avatar", options);
  const { root, sent, send, find } = form;
  const all = (selector: string) => [...root.querySelectorAll<HTMLElement>(selector)];
  // Questions of one kind are numbered from 1, so the number of those sent so far is the id of the
  // latest: after two `show-confirm` commands it is 2.
  const lastId = (command: string) => sent.filter((address) => address.startsWith(command)).length;
  // `shown` cuts the five characters of `url("` and the two of `")` from the style, and an empty
  // style stays an empty text.
  return {
    ...form,
    all,
    /** The picture in an element; "" while there is none. */
    shown: (selector: string) => find<HTMLElement>(`${selector} .image`).style.backgroundImage.slice(5, -2),
    // One flag for each picture in page order, so `indexOf(true)` is the position of the first
    // selected one, or -1.
    selected: () => all(".avatars .button").map((button) => button.classList.contains("selected")),
    goTo: (page: string) => userEvent.click(find(`.tab-button.${page}`)),
    /** The native client answers the last question, or brings the picture that it was asked for last. */
    confirm: (id = lastId("poker://show-confirm")) => send("confirm", { id, value: 1 }),
    pick: (image: string, id = lastId("poker://select-file")) =>
      send("file-selected", { id: String(id), image, fileName: "me.png" }),
  };
}

/** Red above, blue below. */
function drawPhoto(width: number, height: number): string {
  const canvas = Object.assign(document.createElement("canvas"), { width, height });
  const context = canvas.getContext("2d")!;
  // With a height of 600 the red half covers rows 0 to 300 and the blue one 300 to 600, so a half
  // turn swaps them.
  for (const [index, color] of ["#f00", "#00f"].entries()) {
    context.fillStyle = color;
    context.fillRect(0, (index * height) / 2, width, height / 2);
  }
  return canvas.toDataURL();
}

/** The size of a picture, and the colours at its top and its bottom. */
async function readPhoto(address = ""): Promise<string> {
  const image = Object.assign(new Image(), { src: address });
  // Size and pixels are only there once the picture is decoded; a broken picture rejects here and
  // fails the test.
  await image.decode();
  const { naturalWidth: width, naturalHeight: height } = image;
  const context = Object.assign(document.createElement("canvas"), { width, height }).getContext("2d")!;
  context.drawImage(image, 0, 0);
  // Looks five pixels inside the top and bottom edges, clear of blending at the border, and at the
  // red channel alone: 0 counts as blue, anything else as red.
  const colors = [5, height - 5].map((y) => ([...context.getImageData(width / 2, y, 1, 1).data][0] ? "red" : "blue"));
  return `${width}x${height} ${colors.join(" ")}`;
}

test("a preset is chosen once, and stays in use although it is none of the player's own pictures", async () => {
  const { goTo, all, shown, selected, confirm, world, whenReady, heard } = await open();
  const { avatarPresets, defaultAvatar } = await world.getData();
  await goTo("predefined");
  // While the change is held, the second half of the double click and the click on another preset
  // both meet a choice that is still being sent.
  await world.setTroubles({ kind: "held", request: CHANGE });
  await userEvent.dblClick(all(".predefined-avatar")[3]!);
  // The button is disabled by now, so an ordinary click would wait for it; `force` clicks all the
  // same.
  await userEvent.click(all(".predefined-avatar")[4]!, { force: true });
  await world.getRequests(CHANGE, 1);
  // Cleared before the release, so that the choice of an own picture further down is not held as
  // well.
  await world.setTroubles();
  await world.release();
  await world.getRequests(LIST, 2);
  await whenReady();
  await settle();
  // Three clicks led to one request, for the first preset clicked: position 3 has id 4.
  expect((await world.getRequests(CHANGE)).map(({ fields }) => fields)).toEqual([{ avatarId: "4" }]);
  expect(shown(".current-avatar-block")).toBe(avatarPresets[3]?.url);
  expect(selected().indexOf(true)).toBe(3);
  await goTo("my-avatars");
  // The player has three pictures of their own, and none is marked while a preset is in use.
  expect(selected()).toEqual([false, false, false]);

  await userEvent.click(all(".my-avatar")[2]!);
  await vi.waitFor(() => expect(selected()).toEqual([false, false, true]));
  await whenReady();
  // Choosing an own picture did not load the list again: it was asked for on opening and after the
  // preset, hence 2. No command went to the native client either.
  expect([await world.getRequests(LIST), heard()]).toEqual([expect.objectContaining({ length: 2 }), []]);

  // Nobody has heard that it was deleted, but it is.
  await world.setTroubles({ kind: "broken", request: remove(1003) });
  // The picture being removed is the one in use, so two remain and the default avatar takes its
  // place, although the answer to the removal was lost.
  await userEvent.click(all(".remove-button")[2]!);
  confirm();
  await vi.waitFor(() =>
    expect([all(".my-avatar").length, shown(".current-avatar-block")]).toEqual([2, defaultAvatar?.url]),
  );
});

test("a preset that has been in use for long is shown although the player has pictures of their own", async () => {
  // Id 4 is the preset at position 3, so both the picture in use and the mark must point there.
  const { goTo, shown, selected, world } = await open({ data: { players: { 1: { avatarId: 4 } } } });
  const { avatarPresets } = await world.getData();
  await vi.waitFor(() => expect(shown(".current-avatar-block")).toBe(avatarPresets[3]?.url));
  await goTo("predefined");
  expect(selected().indexOf(true)).toBe(3);
});

test("each picture that the player deletes is deleted, and one that cannot be is there again", async () => {
  const { goTo, all, confirm, world, whenReady, heard, shown } = await open();
  await goTo("my-avatars");
  const pictures = () => all(".my-avatar .image").map(({ style }) => style.backgroundImage);
  const [first, second, third] = pictures();
  // The removal of the first picture stays unanswered while that of the third is refused, so the
  // outcomes arrive in another order than the requests.
  await world.setTroubles({ kind: "held", request: remove(1001) }, { kind: "error", request: remove(1003) });
  // The index counts the pictures on show at that moment. After 1001 has gone, index 1 is 1003,
  // which comes back when refused, and index 0 is then 1002, which leaves only the third.
  const press = (index: number) => userEvent.dblClick(all(".remove-button")[index]!);
  await press(0);
  confirm();
  await vi.waitFor(() => expect(pictures()).toEqual([second, third]));
  await press(1);
  confirm();
  await world.getRequests(remove(1003), 1);
  await vi.waitFor(() => expect(pictures()).toEqual([second, third]));
  await press(0);
  confirm();
  await vi.waitFor(() => expect(pictures()).toEqual([third]));
  // The late answer for the first picture must neither bring it back nor take another one away.
  await world.release();
  await whenReady();
  await settle();
  expect(pictures()).toEqual([third]);
  // Makes sure that the pictures differ, as the comparisons above would prove nothing with equal
  // ones.
  expect(first).not.toBe(third);
  // The second one was in use, and the site has a picture for who has none.
  const { defaultAvatar } = await world.getData();
  await vi.waitFor(() => expect(shown(".current-avatar-block")).toBe(defaultAvatar?.url));
  // Questions are left out of the count; the one alert belongs to the refused removal.
  expect(heard().filter((command) => !command.startsWith("poker://show-confirm"))).toEqual([
    "poker://alert/Internal server error//Error",
  ]);
  // Deleting the avatar in use shows the default one without a request to change the avatar.
  expect(await world.getRequests(CHANGE)).toEqual([]);
});

test("who has only keys deletes a picture and is at the next one, and hears what they have chosen and done", async () => {
  const { goTo, all, texts, confirm, pick, find } = await open();
  const heard = (text: string) => vi.waitFor(() => expect(texts("[role=status]")).toEqual([text]));
  find<HTMLElement>(".upload-button").focus();
  await userEvent.keyboard(" ");
  pick(drawPhoto(20, 20));
  await heard("me.png");
  await goTo("my-avatars");
  // Kept from before the removal, so the last check is about the very same element: it must
  // survive the redraw and not be replaced by a copy.
  const next = all(".my-avatar")[1];
  all(".my-avatar")[0]!.focus();
  // Tab goes from the picture to its remove button, and the space presses it.
  await userEvent.keyboard("{Tab} ");
  confirm();
  await heard("Done");
  // The focused button vanished with its picture, yet one Tab must lead to the next picture and
  // not to the start of the page.
  await userEvent.keyboard("{Tab}");
  expect([all(".my-avatar").length, document.activeElement]).toEqual([2, next]);
});

test("the player cuts an avatar from a photo and turns it", async () => {
  const { find, press, pick, send, shown, selected, world, whenReady, heard } = await open();
  // Neither the button nor the client's own OK may send anything while no photo has been picked;
  // the single upload counted below proves it.
  await press(".apply-button");
  send("ok", { widgetType: "change-avatar" });
  await userEvent.dblClick(find(".upload-button"));
  // The double click asked for one file only, and it is the sole command so far.
  expect(heard()).toEqual(["poker://select-file/?id=1&acceptFormats=image/*,.mock&maxSize=10000000"]);
  pick(drawPhoto(1000, 600));
  await vi.waitFor(() => expect(find(".apply-button").classList).not.toContain("disable"));
  await userEvent.click(find(".rotate-to-right"));
  await userEvent.click(find(".rotate-to-right"));
  await press(".apply-button");
  // An OK right after the button must not send the same picture twice, and neither must the later
  // one, after the upload has finished.
  send("ok", { widgetType: "change-avatar" });
  await world.getRequests(LIST, 2);
  await whenReady();
  await settle(350);
  send("ok", { widgetType: "change-avatar" });
  await settle();
  const uploads = await world.getRequests(UPLOAD);
  expect(uploads.map(({ query }) => query.include)).toEqual(["user-avatars-state"]);
  // The 1000 by 600 photo became a square of 500, and two quarter turns brought blue to the top.
  expect(await readPhoto(uploads[0]?.fields.avatar)).toBe("500x500 blue red");
  expect(shown(".current-avatar-block")).toBe(uploads[0]?.fields.avatar);
  find<HTMLElement>(".tab-button.my-avatars").focus();
  await userEvent.keyboard("{Enter}");
  // The upload joined the three older pictures as the fourth and is in use.
  expect(selected()).toEqual([false, false, false, true]);
  expect(heard()).toHaveLength(1);
});

test("a picture that awaits approval is not in use yet, and one that cannot be shown cannot be applied", async () => {
  const { find, press, pick, shown, world, whenReady, heard } = await open({ playerId: 5 });
  const before = shown(".current-avatar-block");
  // One text claims to be a picture but cannot be decoded, the other is empty; both must end in
  // the same alert.
  for (const picture of ["data:image/heic;base64,AAAA", ""]) {
    await userEvent.click(find(".upload-button"));
    pick(picture);
    await vi.waitFor(() => expect(heard().at(-1)).toBe("poker://alert/The file could not be read//Error"));
  }
  // Nothing usable was picked, so this sends nothing: the loop below expects its own first upload
  // to be number 1.
  await press(".apply-button");
  // The same one again is sent again.
  for (const count of [1, 2]) {
    await userEvent.click(find(".upload-button"));
    pick(drawPhoto(300, 200));
    await vi.waitFor(() => expect(find(".apply-button").classList).not.toContain("disable"));
    await press(".apply-button");
    await world.getRequests(UPLOAD, count);
    await vi.waitFor(() => expect(heard().at(-1)).toMatch("processed within 48 hours"));
    await whenReady();
  }
  // The largest square in 300 by 200 is 200 wide; rounding during the cut may cost one pixel.
  const photo = expect.stringMatching(/^(199x199|200x200) red blue$/);
  const uploads = await world.getRequests(UPLOAD);
  expect(await Promise.all(uploads.map(({ fields }) => readPhoto(fields.avatar)))).toEqual([photo, photo]);
  // The answer only promised a decision, so the avatar in use stays as it was.
  expect(shown(".current-avatar-block")).toBe(before);
});

test("another player finds nothing of the former one; a new token changes nothing", async () => {
  const { find, all, press, pick, confirm, goTo, send, signIn, world, whenReady, heard, isBusy } = await open();
  await userEvent.click(find(".upload-button"));
  const photo = drawPhoto(300, 200);
  pick(photo);
  await vi.waitFor(() => expect(find(".apply-button").classList).not.toContain("disable"));

  // The renewed token makes the widget ask for the permissions again; holding that answer shows
  // whether the page stays usable meanwhile.
  await world.setTroubles({ kind: "held", request: "GET v2/users/permissions" });
  send("change-auth", { auth: await world.renewToken(1) });
  await world.getRequests("GET v2/users/permissions", 2);
  await settle();
  // Not busy, all three tabs there and the picked photo still in place.
  expect([isBusy(), all(".tab-button").length, all(".crop-image.empty").length]).toEqual([false, 3, 0]);
  // This replaces the earlier trouble, so the upload is held from here on while the permissions
  // get through.
  await world.setTroubles({ kind: "held", request: UPLOAD });
  await world.release();

  await press(".apply-button");
  await world.getRequests(UPLOAD, 1);
  // An upload, a file question and a removal question are all open when the other player signs in.
  await userEvent.click(find(".upload-button"));
  await goTo("my-avatars");
  await userEvent.click(all(".remove-button")[0]!, { force: true });
  signIn(3);
  await settle(400);
  await whenReady();
  const before = heard().length;
  // The answers to the former player's questions arrive only now. None may fill the cutter, send a
  // command or delete picture 1001.
  confirm();
  pick(photo);
  await world.release();
  await settle();
  expect([all(".crop-image.empty").length, find(".apply-button").classList.contains("disable")]).toEqual([1, true]);
  expect(heard()).toHaveLength(before);
  expect(await world.getRequests(remove(1001))).toEqual([]);
});

test.each<[what: string, permissions: number[], clubId: string, pages: string[], page: string]>([
  [
    "all",
    [PermissionId.PredefinedAvatars, PermissionId.CustomAvatars],
    "",
    ["Predefined", "Customize", "My Avatars"],
    "customize",
  ],
  ["no pictures of their own", [PermissionId.PredefinedAvatars], "", ["Predefined", "My Avatars"], "predefined"],
  ["nothing", [], "", [], "my"],
  ["a club's logo", [PermissionId.CustomAvatars], "1", [], "customize"],
  ["not even a club's logo", [], "1", [], ""],
])("a player who may change %s", async (_, permissions, clubId, pages, page) => {
  // An empty text becomes 0, which the widget takes for no club.
  Facade.instance().registerParam("PokerWidgets--clubId", Number(clubId), 5);
  // A link could name a club for this widget alone: the player would change its logo on the page for their avatar.
  Facade.instance().registerParam("PokerWidgets--widget-change-avatar[clubId]", 1, 5);
  // Opened for player 0 so that the permissions are in place before player 1 signs in; the tabs
  // must follow from that sign-in.
  const { world, signIn, whenReady, texts, all, find, shown, send, pick, press, heard } = await open({ playerId: 0 });
  await world.change({ players: { 1: { permissions } } });
  signIn(1);
  await whenReady();
  expect(texts(".tab-button")).toEqual(pages);
  expect(await world.getRequests("GET clubs/1/logo")).toHaveLength(clubId ? 1 : 0);
  // The third part of the class name tells the page: `poker-widget-my-avatars` splits into
  // `poker`, `widget`, `my` and `avatars`, which gives "my". No page at all gives an empty list.
  expect(all(".change-avatar-page-content > div").map(({ className }) => className.split(/[ -]/)[2] ?? "")).toEqual(
    page ? [page] : [],
  );
  expect(texts(".close-button")).toEqual(["Close"]);
  if (clubId && page) {
    await userEvent.click(find(".upload-button"));
    pick(drawPhoto(300, 200));
    await vi.waitFor(() => expect(find(".apply-button").classList).not.toContain("disable"));
    await press(".apply-button");
    const [upload] = await world.getRequests("POST clubs/1/logo", 1);
    await vi.waitFor(() => expect(shown(".current-avatar-block")).toBe(upload?.fields.logo));
    await whenReady();
    // The page of presets is not offered, but an operator can.
    notify("change-avatar--PW_CH_AV_CHANGE_AVATAR_REQUEST", { avatarId: 2 });
    // For a club the preset is sent by its slot and not by its avatar id.
    expect((await world.getRequests("POST clubs/1/preset", 1)).map(({ fields }) => fields)).toEqual([{ slotId: "2" }]);
  }
  const before = heard().length;
  send("close", { widgetType: "change-avatar" });
  expect(heard().slice(before)).toEqual(["poker://on-close"]);
});

test("what cannot be loaded ends in a way on; nobody needs a default avatar", async () => {
  // The list fails on opening, so the widget has to offer a retry instead of staying empty.
  const { find, texts, world, whenReady, shown, heard } = await open({
    playerId: 4,
    trouble: { kind: "error", request: LIST },
  });
  await vi.waitFor(() => expect(texts(".screen-error-button")).toContain("Refresh"));
  expect(heard()).toEqual(["poker://alert/Internal server error//Error"]);
  await world.setTroubles();
  // Taken away only after the failure, so that the refresh loads everything except a default
  // avatar.
  await world.change({ defaultAvatar: null });
  await userEvent.click(find(".screen-error-button"));
  await whenReady();
  await world.getRequests("GET v2/avatars/0", 1);
  await settle();
  // The missing default leaves the picture empty without a second alert: the one from the start is
  // still the only one.
  expect([shown(".current-avatar-block"), heard()]).toEqual(["", expect.objectContaining({ length: 1 })]);
});
