import type { ScopeAccess } from "../../../../runtime/registry-access";

/** What both sheets say. The frame is see-through: its fields look like those of the page around it. */
const getCommon = (isPhone: boolean) => `
body { background: transparent; font-size: 16px }
.hosted-input-container { display: flex; flex-wrap: wrap; justify-content: space-between; margin-top: 0; background: transparent }
.input-container { overflow: hidden }
.label { display: none }
.control { box-sizing: border-box; margin-bottom: 0; padding-top: 0.5em }
.input { padding-left: ${isPhone ? 0.75 : 0.875}em; font-family: "Roboto Regular", verdana, tahoma, sans-serif }
.form-error { position: relative; top: 0.1em; margin: 0; color: #ff3945; font-style: normal }
.single-iframe-input-container .input-container { flex: 1 0 100% }
.single-iframe-input-container .input-container:nth-child(2),
.single-iframe-input-container .input-container:nth-child(3) { flex: 0 0 49% }
.card-icon { margin-top: -6px }`;

/** In the native client. */
export const getHostedFieldsQtStyles = (isPhone: boolean) => `${getCommon(isPhone)}
.input { box-sizing: border-box; height: 2em; border: 0.06em solid #525252; border-radius: 0.3em;
  background: linear-gradient(#cdcdcd, #fbfbfb); box-shadow: inset 0 0.1em 0.2em rgba(0, 0, 0, 0.3);
  font-size: ${isPhone ? "0.875em" : "94.5%"} }
.input.error { border: 0.06em solid #ff3945 }
.form-error { font-size: 0.75em }`;

/** In a browser. */
export const getHostedFieldsHtml5Styles = (isPhone: boolean) => `${getCommon(isPhone)}
.input { height: 2.25em; border: none; background: #30303a; color: #fff; font-size: ${isPhone ? 0.875 : 1}em }
.input::placeholder { color: #fff }
.form-error { font-size: 0.875em; line-height: 1em }`;

/** The frame knows nothing of the size of the page's text, which grows with the screen and is double on phones. */
export function getHostedFieldsStyles(page: ScopeAccess): string {
  const isQt = page.getWidgetsScopeParam("wrapper") === "qt";
  const isPhone = page.getWidgetsScopeParam("design") === "phone";
  const own = isQt ? 0 : (page.getParam("fixBaseFontSize") ?? 0);
  const size = own > 0 ? own : 100 * getScale(page) * (isPhone || !isQt ? 2 : 1);
  const sheet = isQt ? getHostedFieldsQtStyles(isPhone) : getHostedFieldsHtml5Styles(isPhone);
  return `.hosted-input-container { font-size: ${size}% } ${sheet}`;
}

/** The same as the page has. */
function getScale(page: ScopeAccess): number {
  const size = page.getWidgetsScopeModel("POKER_WIDGET_WINDOW_MODEL");
  if (!page.getWidgetsScopeParam("rootRendering") || !size) {
    return 1;
  }
  const [width, height] = [page.getScopeParam("baseWidth"), page.getScopeParam("baseHeight")];
  const scale = size.getWidth() / width;
  return height ? Math.min(scale, size.getHeight() / height) : scale;
}

declare module "../../../../runtime/names/params" {
  interface Params {
    /** Outside a native client: the size of the text in the frame with the fields of a card, in per cent. */
    fixBaseFontSize?: number;
  }
}
