import type { RefObject } from "preact";
import { useEffect, useState } from "preact/hooks";
import type { Facade } from "../src/runtime/facade/facade";
import type { ModelName, ModelOf } from "../src/runtime/names/registry";
import type { DataFormatter } from "../src/webapi/format/data-formatter";
import { getRegistry } from "./page-registry";

const SCOPE = "PokerWidgets";

/** What makes the page write amounts and dates anew. */
const CHANGES = [
  "WA_USER_DETAILS_CHANGED",
  "BALANCE_CHANGED",
  "POKER_WIDGET_CURRENCIES_CHANGED",
  "POKER_WIDGET_FORCE_RENDER",
  "POKER_WIDGET_LOCALE_CHANGED",
];

/** All that is needed to show a player with their money. */
const QUESTIONS = ["WA_GET_USER_DETAILS_REQUEST", "PW_GET_BALANCE_REQUEST", "WA_GET_CURRENCIES"];

function describeSession(registry: Facade): string[] {
  const getModel = <N extends ModelName>(name: N) => registry.getModel(`${SCOPE}--${name}`) as ModelOf<N>;
  const format = registry.getParam("dataFormatter") as DataFormatter;
  const session = getModel("POKER_WIDGET_CLIENT_MODEL");
  const currencies = getModel("POKER_WIDGET_CURRENCIES_MODEL");
  const details = session.getUserDetails();
  const amounts = (session.getCurrencies() ?? []).map((isoCode) => {
    const moneyType = currencies.getMoneyTypeByIsoCode(isoCode);
    const total = session.getBalance()?.[isoCode]?.total ?? 0;
    return moneyType ? format.formatMoneyDigit(total, moneyType) : `${total} ${isoCode}`;
  });
  return [details?.displayName, details && format.formatServerDate(details.registerStamp), ...amounts].flatMap(
    (text) => text || [],
  );
}

interface SessionPanelProps {
  frame: RefObject<HTMLIFrameElement | null>;
  /** Another one for each page that has started to listen. */
  pageId: number;
}

/** What the page knows of its player, in the page's own words: not every widget shows it. */
export function SessionPanel({ frame, pageId }: SessionPanelProps) {
  const [registry, setRegistry] = useState<Facade>();
  const [texts, setTexts] = useState<string[]>([]);

  useEffect(() => {
    const page = frame.current?.contentWindow;
    if (pageId && page) {
      void getRegistry(page).then((registry) => {
        const show = () => {
          if (registry.getParam("dataFormatter")) {
            setTexts(describeSession(registry));
          } else {
            // It comes after the first picture, unless the widget begins with amounts.
            page.setTimeout(show, 100);
          }
        };
        for (const name of CHANGES) {
          registry.addNotificationListener(`${SCOPE}--${name}`, show);
        }
        show();
        setRegistry(registry);
      });
    }
  }, [pageId]);

  return (
    <section class="session" aria-label="What the page knows">
      <div class="tools">
        <h2>Known</h2>
        <output>{texts.join(" · ") || "Nothing known"}</output>
        <button
          type="button"
          disabled={!registry}
          onClick={() => QUESTIONS.forEach((name) => registry?.sendNotification(`${SCOPE}--${name}`))}
        >
          Ask
        </button>
      </div>
    </section>
  );
}
