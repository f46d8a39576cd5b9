import { Facade } from "../../../src/runtime/facade/facade";
import { textFields } from "../../../src/ui/controls/text-fields";
import { errorLog } from "../../../src/ui/screens/error-log";
import { hostFiles } from "../../../src/ui/screens/host-files";
import type { HostFileInputFieldProps } from "../../../src/ui/screens/host-files/file-input-field-container";
import { control, Held, type Section, screen } from "../section";

/** Keeps name and content of a file, as forms do. */
const File = (props: Omit<HostFileInputFieldProps, "scopeName">) => {
  const FileInputField = screen("PokerWidgetFileInputFieldContainer");
  return (
    <Held initial="">
      {(fileName, changeName) => (
        <Held initial="">
          {(content, changeContent) => (
            <div class="row">
              <FileInputField
                {...props}
                scopeName="PokerWidgets"
                tabIndex={0}
                value={fileName}
                onChange={(file) => changeName(file.fileName)}
                onCompleteReadFile={changeContent}
              />
              <code>{`${fileName} ${content.slice(0, 30)}`}</code>
            </div>
          )}
        </Held>
      )}
    </Held>
  );
};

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

export default {
  controls: [hostFiles, textFields, errorLog],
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
