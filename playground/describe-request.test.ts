/*
 * Checks that file contents in a message give way to their type and size.
 */
import { expect, test } from "vitest";
import { withoutFiles } from "./describe-request";

test("a message says what its files are, and leaves their content out", () => {
  // Twelve million base64 characters stand for nine million bytes, hence 9000 kB. The four of the
  // other file make 3 bytes, rounded up to 1 kB.
  const photo = `data:image/png;name=me.png;base64,${"A+/9".repeat(3_000_000)}`;
  expect(withoutFiles({ id: "1", image: photo, file: "data:;base64,QQ==", fileName: "me.png" })).toEqual({
    id: "1",
    image: "image/png, 9000 kB",
    file: "file, 1 kB",
    fileName: "me.png",
  });
  expect(withoutFiles(undefined)).toBe(undefined);
});
