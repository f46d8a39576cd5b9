import { PokerWidgetLauncher } from "../../src/launcher/start/launcher";
import { modules } from "../../src/modules";
import { installDefaultProps } from "../../src/runtime/components/default-props";
import { installEnvironment } from "../../src/runtime/environment";
import { galleryModules } from "./gallery-modules";

installEnvironment();
installDefaultProps();
new PokerWidgetLauncher(galleryModules(modules));
