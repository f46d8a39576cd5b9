export { BaseWidgetReferralInitializer as default } from "./initializer";
