import { operator } from "#operator";
import type { Operator } from "../../operator";

/** Settings that count for the whole page, and not for a single widget. */
const PAGE_SETTINGS: Record<Exclude<keyof Operator["settings"], "useCurrencyConversion">, true> = {
  logAPIErrors: true,
  fpToken: true,
  fpRegion: true,
  maxFileSize: true,
  trailingZerosForMoney: true,
  showOtherCurrencies: true,
  useViewPasswordButton: true,
};

/** Says on the console what means nothing in the operator's file. */
export function checkSettings(): void {
  for (const setting of Object.keys({ ...operator.moduleParams, ...operator.settings })) {
    const [, name = setting] = setting.match(/\[(.+)]$/) ?? [];
    if (name === "useCurrencyConversion") {
      console.warn(`"${setting}" means nothing: leave it out. You may want "widget-cashier[useCurrencyForShow]".`);
    } else if (name !== setting && Object.hasOwn(PAGE_SETTINGS, name)) {
      console.warn(`"${setting}" means nothing: write "${name}" into the \`settings\` of the operator's file.`);
    }
  }
}
