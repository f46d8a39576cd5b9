import { QuillfenPokerWidgetLauncher } from "./launcher/start/brands";
import { modules } from "./modules";
import { installDefaultProps } from "./runtime/components/default-props";
import { installEnvironment } from "./runtime/environment";

installEnvironment();
installDefaultProps();
new QuillfenPokerWidgetLauncher(modules);
