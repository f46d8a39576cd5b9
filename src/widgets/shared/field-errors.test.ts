/*
 * Checks that a form without fields of its own shows the first error, whatever shape the errors
 * come in.
 */
import { expect, test } from "vitest";
import { HelperModel } from "../../runtime/helper/helper-model";
import { readErrors } from "../../webapi/json-api";
import { AnswerError } from "../../webapi/request";
import { readFormErrors, readLastName } from "./field-errors";

test.each([
  [{ "phone-code": ["Wrong", "Old"], nick: "Taken" }, "Wrong"],
  [["Too late"], "Too late"],
  [[{ title: "No", detail: "No such code" }], "No such code"],
  [[], ""],
])("a form with one place for all errors has the first of %j there", (errors, text) => {
  const error = new AnswerError({ errors: readErrors(errors) }, "");
  // No name is in the empty list, so the first error ends the loop; without errors the text stays
  // empty.
  expect(readFormErrors(error, [], readLastName(new HelperModel()))).toMatchObject({ fields: {}, text });
});
