/*
 * Shows the file field with its default limits, with limits of its own and disabled. `HeldFile`
 * keeps the name and the content and prints both beside the field.
 */
import { files } from "../../../src/ui/controls/files";
import type { FileInputFieldProps } from "../../../src/ui/controls/files/file-input-field";
import { control, HeldFile, type Section } from "../section";

/**
 * Progress, result and error text all go through `changeContent`, so the latest of them is what is
 * printed. Inside this module the name hides the browser's global `File`.
 */
const File = (props: FileInputFieldProps) => {
  const FileInputField = control("FileInputField");
  return (
    <HeldFile>
      {(fileName, changeName, changeContent) => (
        <>
          <FileInputField
            {...props}
            value={fileName}
            onChange={(file) => changeName(file.fileName)}
            onStartReadFile={() => changeContent("Reading")}
            onCompleteReadFile={changeContent}
            onReadFileError={({ text }) => changeContent(text)}
          />
          <button type="button" onClick={() => changeName("")}>
            Remove
          </button>
        </>
      )}
    </HeldFile>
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
