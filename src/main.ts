/*
 * Starts the page: the limit on scripts, the environment and the default props are set up before
 * the launcher is created.
 */
import { QuillfenPokerWidgetLauncher } from "./launcher/start/brands";
import { modules } from "./modules";
import { installDefaultProps } from "./runtime/components/default-props";
import { limitScripts } from "./runtime/content-policy";
import { installEnvironment } from "./runtime/environment";

limitScripts();
installEnvironment();
installDefaultProps();
new QuillfenPokerWidgetLauncher(modules);
