/*
 * Turns the browser's file dialog into a promise, through an input that is not attached to the
 * document.
 */
import type { PickedFile } from "./native-client/native-client";

/** Lets the person pick a real file. */
export function pickFile(accept: string): Promise<PickedFile | undefined> {
  const input = document.createElement("input");
  input.type = "file";
  input.accept = accept;
  return new Promise((resolve) => {
    input.oncancel = () => resolve(undefined);
    input.onchange = () => {
      const file = input.files![0]!;
      // The content is read when the caller asks for it, so a file refused for its size is not
      // loaded.
      resolve({ name: file.name, size: file.size, read: () => readFile(file) });
    };
    input.click();
  });
}

function readFile(file: File): Promise<string> {
  const reader = new FileReader();
  return new Promise((resolve, reject) => {
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
}
