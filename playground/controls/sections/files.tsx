import { files } from "../../../src/ui/controls/files";
import type { FileInputFieldProps } from "../../../src/ui/controls/files/file-input-field";
import { control, Held, type Section } from "../section";

/** Keeps name and content of a file, as forms do. */
const File = (props: FileInputFieldProps) => {
  const FileInputField = control("FileInputField");
  return (
    <Held initial="">
      {(fileName, changeName) => (
        <Held initial="">
          {(content, changeContent) => (
            <div class="row">
              <FileInputField
                {...props}
                value={fileName}
                onChange={(file) => changeName(file.fileName)}
                onStartReadFile={() => changeContent("Reading")}
                onCompleteReadFile={changeContent}
                onReadFileError={({ text }) => changeContent(text)}
              />
              <code>{`${fileName} ${content.slice(0, 30)}`}</code>
              <button type="button" onClick={() => changeName("")}>
                Remove
              </button>
            </div>
          )}
        </Held>
      )}
    </Held>
  );
};

export default {
  controls: [files],
  examples: {
    "An image": () => <File tabIndex={0} />,
    "A small PDF": () => (
      <File tabIndex={0} buttonText="Choose" acceptFormats={["application/pdf"]} maxFileSize={100_000} />
    ),
    Disabled: () => <File disabled />,
  },
} satisfies Section;
