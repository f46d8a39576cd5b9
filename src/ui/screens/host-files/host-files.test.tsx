/*
 * Plays the native client against real file input fields drawn in a browser page. What a field
 * asks for arrives in a spy, and what the client answers goes in as a Facade notification, whose
 * request id decides which field hears of it. The tests then compare what the owners' callbacks
 * were told with the file names that are drawn. Params and controls have to be registered before a
 * field is drawn.
 */
import { render } from "preact";
import { beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { createTestPage, FocusTrap, registerParams } from "../../../../tests/test-page";
import { Facade } from "../../../runtime/facade/facade";
import { registerControls } from "../../controls/control-set";
import { Panel } from "../../controls/panel";
import { hostFiles } from ".";
import type { HostFileInputFieldProps, PokerWidgetFileInputFieldContainer } from "./file-input-field-container";

const page = createTestPage();
/** What the native client is asked for. */
const asked = vi.fn();
const buttons = () => [...page.querySelectorAll<HTMLElement>(".upload-button")];
const names = () => [...page.querySelectorAll(".file-name-text")].map((name) => name.textContent);
const answer = (data: object) => Facade.instance().sendNotification("PokerWidgets--PW_FILE_SELECTED", data);

/** Draws a field for each of the props and gives what they tell their owners. */
function show(...fields: Partial<HostFileInputFieldProps>[]) {
  // One answer gives two entries, the content and then the name, because the field calls
  // onCompleteReadFile before onChange.
  const told: unknown[] = [];
  const Field = Facade.instance().getParam(
    "PokerWidgets--PokerWidgetFileInputFieldContainer",
  ) as typeof PokerWidgetFileInputFieldContainer;
  render(
    <FocusTrap>
      {fields.map((props, index) => (
        <Field
          key={index}
          scopeName="PokerWidgets"
          tabIndex={0}
          onCompleteReadFile={(content) => told.push([index, content])}
          onChange={({ fileName }) => told.push([index, fileName])}
          {...props}
        />
      ))}
    </FocusTrap>,
    page,
  );
  return told;
}

beforeEach(() => {
  asked.mockReset();
  registerParams({
    Panel,
    pokerWidgets: { send: asked },
    maxFileSize: 10,
    showIconInsteadOfNameInFileInput: false,
    hotKeysEnabled: true,
    buttonKeyMap: { clickButton: "enter" },
    "PokerWidgets--wrapper": "qt",
  });
  registerControls(hostFiles);
});

test("each answer reaches the field that has asked last for it, and no other", async () => {
  const told = show({}, { acceptFormats: ["application/pdf"], maxFileSize: 5 }, { disabled: true });
  expect(page.querySelector("input")).toBe(null);
  // Field 0 asks twice, which drops its request 1 in favour of 2; field 1 gets 3, and the disabled
  // field 2 sends nothing.
  for (const index of [0, 0, 1, 2]) {
    buttons()[index]?.click();
  }
  const image = { acceptFormats: ["image/*", ".mock"], maxSize: 10 };
  expect(asked.mock.calls).toEqual([
    ["select-file", { data: { id: 1, ...image } }],
    ["select-file", { data: { id: 2, ...image } }],
    ["select-file", { data: { id: 3, acceptFormats: ["application/pdf"], maxSize: 5 } }],
  ]);

  answer({ id: "1", image: "too late", fileName: "old.png" });
  answer({ id: "3", file: "pdf", fileName: "id.pdf" });
  // Request 3 left the model with its first answer, so the repeated one finds no field.
  answer({ id: "3", file: "again", fileName: "id.pdf" });
  // With both contents given the picture wins, as the field passes on image || file.
  answer({ id: "2", image: "picture", file: "the same", fileName: "me.png" });
  answer({ image: "nobody's" });
  expect(told).toEqual([
    [1, "pdf"],
    [1, "id.pdf"],
    [0, "picture"],
    [0, "me.png"],
  ]);
  await expect.poll(names).toEqual(["me.png", "id.pdf", "No file selected"]);
});

test("a field keeps its file until there is another one, or until its widget empties it", async () => {
  const told = show({ fileInputKey: "passport" });
  buttons()[0]?.focus();
  await userEvent.keyboard("{Enter}");
  answer({ id: "1", image: "picture", fileName: "me.png" });
  // The double click asks once; with the Enter key before it that makes two calls.
  await userEvent.dblClick(buttons()[0] as HTMLElement);
  expect(asked).toHaveBeenCalledTimes(2);
  answer({ id: "2", error: "Nothing selected" });
  await expect.poll(names).toEqual(["me.png"]);
  Facade.instance().sendNotification("PokerWidgets--PW_DELETE_FILE", "passport");
  await expect.poll(names).toEqual(["No file selected"]);
  // The error adds no entry, while the deletion tells an empty content and an empty name.
  expect(told.flat()).toEqual([0, "picture", 0, "me.png", 0, "", 0, ""]);
});

test("a file that the former player was asked for is for nobody", () => {
  const told = show({ fileInputKey: "passport" });
  buttons()[0]?.click();
  // This empties the requests but keeps lastRequestId, so the next request is 2 and the late
  // answer to 1 cannot be taken for it.
  Facade.instance().sendNotification("PokerWidgets--POKER_WIDGET_PLAYER_ID_CHANGED", 2);
  answer({ id: "1", image: "the former one's", fileName: "id.png" });
  buttons()[0]?.click();
  answer({ id: "2", image: "picture", fileName: "me.png" });
  expect(told.flat()).toEqual([0, "picture", 0, "me.png"]);
});

test("without a native client the page's own file input takes the tap", () => {
  // Replaces the "qt" of beforeEach; it has to come before the field is drawn, since rendering
  // already asks isQT().
  registerParams({ "PokerWidgets--wrapper": "html5" });
  show({});
  expect(page.querySelector(".upload-button input")).toBeTruthy();
  buttons()[0]?.click();
  expect(asked).not.toHaveBeenCalled();
});
