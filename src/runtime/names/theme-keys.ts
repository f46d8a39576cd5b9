/** The themes that a native client can ask for. */
export type UiThemeKey =
  | "UI_TABLET_DARK"
  | "UI_PHONE_DARK"
  | "UI_TABLET_BLUE"
  | "UI_PHONE_BLUE"
  | "UI_TABLET_BLUE_WHITE"
  | "UI_PHONE_BLUE_WHITE"
  | "UI_TABLET_GRADIENT"
  | "UI_PHONE_GRADIENT"
  | "UI_TABLET_GRADIENT_WHITE"
  | "UI_PHONE_GRADIENT_WHITE"
  | "UI_TABLET_BLACK"
  | "UI_PHONE_BLACK";

/** The colours of a theme, which phones and tablets share: "UI_PHONE_BLUE_WHITE" gives "blue_white". */
export function themeColours(key: string): string {
  return key.toLowerCase().replace("ui_tablet_", "").replace("ui_phone_", "");
}
