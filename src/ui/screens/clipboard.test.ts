/*
 * Drives the screens' controller with key presses and a notification, and listens to what it sends
 * to the native client. Copying and pasting are two halves here: the keys only send a request, and
 * the text arrives later by a notification of its own.
 */
import { expect, test, vi } from "vitest";
import { Facade } from "../../runtime/facade/facade";
import { HelperModel } from "../../runtime/helper/helper-model";
import { PokerWidgetScreensController } from "./screens-controller";

test("a desktop client copies and pastes for its page", () => {
  const facade = Facade.instance();
  facade.registerParam("helperModel", new HelperModel());
  facade.registerParam("PokerWidgets--wrapper", "qt");
  const heard = vi.fn();
  for (const name of ["PW_COPY_TO_CLIPBOARD", "PW_GET_CLIPBOARD_TEXT"]) {
    facade.addNotificationListener(`PokerWidgets--${name}`, (text) => heard(name, text));
  }
  const controller = new PokerWidgetScreensController("PokerWidgets");
  facade.registerController(controller.getType(), controller);
  const input = document.createElement("input");
  document.body.append("copied", input);
  const press = (keyCode: number, init: KeyboardEventInit) =>
    document.body.dispatchEvent(new KeyboardEvent("keydown", { keyCode, bubbles: true, ...init }));

  for (const [isIOS, isDesktop] of [
    [true, false],
    [false, true],
    [true, true],
  ]) {
    // Checked at the start of each round, so it judges the rounds before: iOS alone and desktop
    // alone send nothing. What the last round sends, with both set, is compared after the loop.
    expect(heard).not.toHaveBeenCalled();
    facade.registerParam("isIOS", isIOS);
    facade.registerParam("isDesktop", isDesktop);
    getSelection()?.selectAllChildren(document.body);
    // 67 is C, 86 is V and 65 is A. Ctrl and Meta both count, while C alone and Ctrl+A send
    // nothing.
    press(67, { ctrlKey: true });
    press(86, { metaKey: true });
    press(67, {});
    press(65, { ctrlKey: true });
  }
  expect(heard.mock.calls).toEqual([
    ["PW_COPY_TO_CLIPBOARD", "copied"],
    ["PW_GET_CLIPBOARD_TEXT", undefined],
  ]);

  input.value = "old text";
  input.focus();
  // Selects "old", so that the pasted text replaces three letters and " text" stays.
  input.setSelectionRange(0, 3);
  facade.sendNotification("PokerWidgets--PW_CLIPBOARD_TEXT", { text: "new" });
  expect(input.value).toBe("new text");
});
