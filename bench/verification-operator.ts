import { operator as defaults, type Operator } from "../src/operator";
import { FIELD_NAMES } from "../src/widgets/access/user-verification/fields";

/** An operator who asks for everything. */
export const operator: Operator = {
  ...defaults,
  moduleParams: { "widget-user-verification[verificationFields]": FIELD_NAMES },
};
