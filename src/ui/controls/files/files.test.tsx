/*
 * Renders the file field into a test page, puts files into its input the way a browser's picker
 * would, and compares what the owner's callbacks heard. The callbacks that show passes by default
 * all push into the one array heard, so the tests check the order of calls along with their data.
 * The component is looked up through the facade when show runs, so beforeEach has to register the
 * params and the control set first.
 */
import { render } from "preact";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { createTestPage, registerParams } from "../../../../tests/test-page";
import { Facade } from "../../../runtime/facade/facade";
import { registerControls } from "../control-set";
import { Panel } from "../panel";
import { files } from ".";
import type { FileInputField, FileInputFieldProps } from "./file-input-field";

const page = createTestPage();
let heard: unknown[][] = [];

const shown = () => page.querySelector(".file-name-text")?.textContent;

function show(props: FileInputFieldProps = {}): void {
  const Field = Facade.instance().getParam("FileInputField") as typeof FileInputField;
  // The handler looks up heard when it is called, so emptying the list by assigning a new array
  // also works for fields that are already drawn.
  const hear = (name: string) => (data: unknown) => heard.push([name, data]);
  render(
    <Field
      onChange={hear("change")}
      onStartReadFile={hear("start")}
      onCompleteReadFile={hear("content")}
      onReadFileError={hear("error")}
      {...props}
    />,
    page,
  );
}

const getInput = () => page.querySelector("input") as HTMLInputElement;

/**
 * Gives back the File so that a test can compare it with the one reported. The input must be empty
 * again right after the event, because a browser fires no change when the same file is picked
 * twice in a row.
 */
function choose(name: string, type: string, content = "a"): File {
  const file = new File([content], name, { type });
  const input = getInput();
  pick(input, file);
  expect(input.value).toBe("");
  return file;
}

/**
 * An input takes only a FileList, and a script gets one from a DataTransfer. Setting it fires no
 * event, so the change is dispatched by hand.
 */
function pick(input: HTMLInputElement, file: File): void {
  const chosen = new DataTransfer();
  chosen.items.add(file);
  input.files = chosen.files;
  input.dispatchEvent(new Event("change", { bubbles: true }));
}

/** Longer than any of these files takes. */
const readingTime = () => new Promise((resolve) => setTimeout(resolve, 100));

beforeEach(() => {
  heard = [];
  registerParams({ Panel, maxFileSize: 10, showIconInsteadOfNameInFileInput: false });
  // The model answers with the key it was asked for, so errors are compared as keys and not as
  // translated texts.
  vi.spyOn(Facade.instance(), "getModel").mockReturnValue({ getLocalizedString: (key: string) => key } as never);
  registerControls(files);
});

afterEach(() => {
  vi.restoreAllMocks();
});

test("a chosen file is reported at once and read after that", async () => {
  show();
  expect(shown()).toBe("No file selected");
  const file = choose("passport.png", "image/png");
  // Nothing is awaited before this check, so both calls must come while the change event is being
  // handled.
  expect(heard).toEqual([
    ["start", file],
    ["change", { fileName: "passport.png" }],
  ]);
  await vi.waitFor(() => expect(heard[2]).toEqual(["content", "data:image/png;base64,YQ=="]));
  expect(shown()).toBe("passport.png");
});

test("which files are refused, and why", () => {
  // The limit registered in beforeEach is 10, so 10 bytes pass and 11 do not, unless the field
  // brings its own limit. The PDF of 11 bytes breaks both rules and must be reported for its type.
  const cases: Array<[props: FileInputFieldProps, type: string, size: number, error?: string]> = [
    [{}, "image/png", 10],
    [{}, "image/png", 11, "pw-file-too-large"],
    [{ maxFileSize: 20 }, "image/png", 11],
    [{}, "application/pdf", 11, "pw-file-wrong-type"],
    [{ acceptFormats: ["image/*"] }, "image/webp", 1],
    [{ acceptFormats: ["video/*"] }, "video/mp4", 1],
    [{ acceptFormats: ["video/*"] }, "image/png", 1, "pw-file-wrong-type"],
    [{ acceptFormats: ["image/png", "image/jpeg"] }, "image/jpeg", 1],
    [{ acceptFormats: ["image/png", "image/jpeg"] }, "image/gif", 1, "pw-file-wrong-type"],
  ];
  for (const [props, type, size, error] of cases) {
    heard = [];
    show(props);
    choose("a", type, "a".repeat(size));
    const expected = error
      ? [["error", { text: error }]]
      : [
          ["start", expect.any(File)],
          ["change", { fileName: "a" }],
        ];
    expect(heard, `${type} ${size}`).toEqual(expected);
    // Each row starts with a new field. The loop never waits, which is why no row expects any
    // content.
    render(null, page);
  }
});

test("after a file of no use the owner keeps neither it nor the one before", async () => {
  show({ fileName: "old.png" });
  choose("a.png", "image/png");
  await readingTime();
  choose("b.pdf", "application/pdf");
  // Replaced only now, after a.png has been read for real. The error comes from a timer because a
  // real reader also reports after the call has returned.
  vi.spyOn(FileReader.prototype, "readAsDataURL").mockImplementation(function (this: FileReader) {
    setTimeout(() => this.dispatchEvent(new ProgressEvent("error")));
  });
  choose("c.png", "image/png");
  await readingTime();
  expect(heard.filter(([name]) => name === "change" || name === "error")).toEqual([
    ["change", { fileName: "a.png" }],
    ["error", { text: "pw-file-wrong-type" }],
    ["change", { fileName: "" }],
    ["change", { fileName: "c.png" }],
    ["error", { text: "pw-file-unreadable" }],
    ["change", { fileName: "" }],
  ]);
  // The owner never passed another fileName, so its own name shows again once the failed file is
  // dropped.
  expect(shown()).toBe("old.png");
});

test("only the file that the player has chosen last is handed over, and none that he has removed", async () => {
  const contents = () => heard.filter(([name]) => name === "content").map(([, content]) => content);
  show({ value: "a" });
  choose("a.png", "image/png", "a");
  choose("b.png", "image/png", "b");
  await readingTime();
  // "Yg==" is "b" in base64: the reading of a.png was overtaken and must not report.
  expect(contents()).toEqual(["data:image/png;base64,Yg=="]);

  choose("c.png", "image/png", "c");
  // The owner takes the new file over and then clears it, which counts as removing it while it is
  // still being read.
  show({ value: "c.png" });
  show({ value: "" });
  await readingTime();
  expect(shown()).toBe("No file selected");

  choose("d.png", "image/png", "d");
  render(null, page);
  await readingTime();
  // Still the one content from b.png, so neither the removed c.png nor the d.png of the unmounted
  // field was handed over.
  expect(contents()).toHaveLength(1);
});

test("a file from a picker that was still open when the field went is for nobody", () => {
  show();
  const input = getInput();
  render(null, page);
  show();
  pick(input, new File(["a"], "a.png", { type: "image/png" }));
  expect(heard).toEqual([]);
});

test("an owner that drops its old file when the new one is being read gets the new one", async () => {
  show({ value: "data:old" });
  choose("new.png", "image/png");
  // Unlike in the test of removal, the owner has not yet taken over the new file, so the empty
  // value concerns the old one and the reading goes on.
  show({ value: "" });
  await vi.waitFor(() => expect(heard.at(-1)).toEqual(["content", "data:image/png;base64,YQ=="]));
  expect(shown()).toBe("new.png");
});

test("a field that nobody listens to takes nothing", () => {
  for (const props of [{ onChange: undefined }, { disabled: true }]) {
    show(props);
    const input = page.querySelector("input") as HTMLInputElement;
    input.dispatchEvent(new Event("change"));
    // Without a listener the input stays enabled and merely reports nothing; only the second case
    // disables it.
    expect(input.disabled).toBe("disabled" in props);
    expect(heard).toEqual([]);
  }
});

test("a double tap opens one picker", () => {
  registerParams({ isTouchScreen: true });
  show();
  // detail is the browser's count of clicks in a row, and dispatchEvent returns false when a
  // handler has prevented the default, which here would open the picker.
  const tap = (detail: number) =>
    page.querySelector("input")?.dispatchEvent(new MouseEvent("click", { detail, bubbles: true, cancelable: true }));
  expect([tap(1), tap(2)]).toEqual([true, false]);
});
