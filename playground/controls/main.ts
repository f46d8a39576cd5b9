/*
 * Installs the environment and the default props, then hands the launcher the page's modules with
 * the gallery among them.
 */
import { QuillfenPokerWidgetLauncher } from "../../src/launcher/start/brands";
import { modules } from "../../src/modules";
import { installDefaultProps } from "../../src/runtime/components/default-props";
import { installEnvironment } from "../../src/runtime/environment";
import { galleryModules } from "./gallery-modules";

installEnvironment();
installDefaultProps();
new QuillfenPokerWidgetLauncher(galleryModules(modules));
