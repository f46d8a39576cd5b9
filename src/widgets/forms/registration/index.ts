export { ZorvekWidgetRegistrationInitializer as default } from "./initializer";
