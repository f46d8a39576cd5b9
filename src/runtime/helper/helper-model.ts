import { PageHelper } from "./page-helper";

/** The page's utilities in one object without a state, found by everybody as the param "helperModel". */
export class HelperModel extends PageHelper {}

declare module "../names/params" {
  interface Params {
    helperModel: HelperModel;
  }
}
