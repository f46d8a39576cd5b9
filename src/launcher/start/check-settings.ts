import { operator } from "#operator";
import type { Operator } from "../../operator";

/** Settings that count for the whole page, and not for a single widget. */
const PAGE_SETTINGS: Record<keyof Operator["settings"], true> = {
  logAPIErrors: true,
  fpToken: true,
  fpRegion: true,
  useCurrencyConversion: true,
  trailingZerosForMoney: true,
  showOtherCurrencies: true,
  useViewPasswordButton: true,
};

/** Says on the console what means nothing in the operator's file. */
export function checkSettings(): void {
  for (const setting of Object.keys(operator.moduleParams)) {
    const name = setting.slice(setting.indexOf("[") + 1, -1);
    if (Object.hasOwn(PAGE_SETTINGS, name)) {
      console.warn(`"${setting}" means nothing: write "${name}" into the \`settings\` of the operator's file.`);
    }
  }
  if (operator.settings.useCurrencyConversion !== undefined) {
    console.warn(`"useCurrencyConversion" means nothing in the operator's file: leave it out.`);
  }
}
