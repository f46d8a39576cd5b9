import { PokerWidgetLauncher } from "./launcher/start/launcher";
import { modules } from "./modules";
import { installDefaultProps } from "./runtime/components/default-props";
import { installEnvironment } from "./runtime/environment";

installEnvironment();
installDefaultProps();
new PokerWidgetLauncher(modules);
