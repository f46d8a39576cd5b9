/** The layouts of a widget: the values of the widgets' param "design". */
export type WidgetDesign = "desktop" | "phone";

declare module "../names/params" {
  interface Params {
    design: WidgetDesign;
  }
}
