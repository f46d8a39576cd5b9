import errorLog from "../../ui/screens/error-log/error-log.scss?inline";
import animations from "./animations.scss?inline";
import pictures from "./icon-pictures.scss?inline";

/** What no first picture needs. */
export default { animations, pictures, errorLog } as Readonly<Record<string, string>>;
