/*
 * Builds playground examples for picking a file, for copying and pasting in text fields, and for
 * listing errors after one has been caused. The two helpers look their component up by name and
 * wrap it in a holder, which passes the current value down and takes the new one from the change
 * handler. The examples are functions, so their markup is built when they are called.
 */
import { Facade } from "../../../src/runtime/facade/facade";
import { textFields } from "../../../src/ui/controls/text-fields";
import { hostFiles } from "../../../src/ui/screens/host-files";
import type { HostFileInputFieldProps } from "../../../src/ui/screens/host-files/file-input-field-container";
import { control, Held, HeldFile, type Section, screen } from "../section";

/**
 * The props are spread first, so the scope name, tab index, value and both handlers set here win
 * over anything a caller passes. Of the chosen file just its fileName goes back into the holder;
 * what the read delivers goes to changeContent as it is.
 */
const File = (props: Omit<HostFileInputFieldProps, "scopeName">) => {
  const FileInputField = screen("PokerWidgetFileInputFieldContainer");
  return (
    <HeldFile>
      {(fileName, changeName, changeContent) => (
        <FileInputField
          {...props}
          scopeName="PokerWidgets"
          tabIndex={0}
          value={fileName}
          onChange={(file) => changeName(file.fileName)}
          onCompleteReadFile={changeContent}
        />
      )}
    </HeldFile>
  );
};

/**
 * The text is a starting value; later typing lives in the holder.
 */
const Text = ({ type = "text", text }: { type?: string; text: string }) => {
  const InputField = control("InputField");
  return (
    <Held initial={text}>
      {(value, change) => (
        <InputField type={type} tabIndex={0} value={value} onChange={({ target }) => change(target.value)} />
      )}
    </Held>
  );
};

/**
 * The mistake is thrown from a timer, so it surfaces as an uncaught error and not inside the click
 * handler.
 */
export default {
  controls: [hostFiles, textFields],
  examples: {
    "An image from the native client": () => <File />,
    "A small PDF": () => <File buttonText="Choose" acceptFormats={["application/pdf"]} maxFileSize={100_000} />,
    Disabled: () => <File disabled />,
    "Copy and paste: press the right button, or hold a finger": () => (
      <div class="row">
        <Text text="Copy me" />
        <Text text="" />
        <Text type="password" text="never copied" />
        <p style={{ userSelect: "text" }}>Ticket 4711-0815</p>
      </div>
    ),
    "What has gone wrong: three long touches, or Ctrl+Alt+PageUp": () => (
      <div class="row">
        <button type="button" onClick={() => setTimeout(() => JSON.parse("{ no JSON"))}>
          Make a mistake
        </button>
        <button type="button" onClick={() => Facade.instance().sendNotification("SHOW_ALL_ERROR")}>
          Show the list
        </button>
      </div>
    ),
  },
} satisfies Section;
