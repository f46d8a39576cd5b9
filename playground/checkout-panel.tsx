import type { RefObject } from "preact";
import { getRegistry, toPageData } from "./page-registry";

const SCOPE = "PokerWidgets--cashier";

interface CheckoutPanelProps {
  frame: RefObject<HTMLIFrameElement | null>;
  /** Who pays. */
  playerId: string;
  webApiUrl: string;
  /** Where the payment providers are. */
  providers: string;
}

const hidden = (values: Record<string, string>) =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [name, { name, value, type: "hidden" }]));

/** What the web API of a site with these providers would have answered to a payment. */
function createCheckouts({ playerId, webApiUrl, providers }: CheckoutPanelProps) {
  const [amount, currency] = ["20", "EUR"];
  const order = (label: string) =>
    String(new URLSearchParams({ player: playerId, direction: "deposits", amount, currency, label }));
  const offer = { name: "Poker", description: `${amount} ${currency} for your account` };
  return {
    "RBK Money": {
      notification: "PW_RBK_MONEY_CHECKOUT",
      data: { ...offer, id: order("RBK Money"), rbkMoneyInvoiceAccessToken: "invoice-token" },
    },
    Instamojo: {
      notification: "PW_INSTAMOJO_CHECKOUT",
      data: { location: `${providers}/page?${order("Instamojo")}` },
    },
    Razorpay: {
      notification: "PW_RAZORPAY_CHECKOUT",
      data: {
        razorpayOptions: { ...offer, key: "key", order_id: order("Razorpay") },
        action: `${webApiUrl}/payments/deposits/razorpay/confirm`,
        method: "post",
        enctype: "application/x-www-form-urlencoded",
        target: "_self",
        elements: hidden({
          amount,
          moneyType: currency,
          razorpay_payment_id: "",
          razorpay_signature: "",
          auth: "",
          channel: "",
          clientId: "",
        }),
      },
    },
  };
}

/** Begins the checkouts that run in the page: nothing in the page itself does yet. */
export function CheckoutPanel(props: CheckoutPanelProps) {
  const begin = async (notification: string, data: object) => {
    const page = props.frame.current!.contentWindow!;
    (await getRegistry(page)).sendNotification(`${SCOPE}--${notification}`, toPageData(page, data));
  };
  return (
    <section class="session" aria-label="Checkouts">
      <div class="tools">
        <h2>Checkouts</h2>
        {Object.entries(createCheckouts(props)).map(([name, { notification, data }]) => (
          <button key={name} type="button" onClick={() => void begin(notification, data)}>
            {name}
          </button>
        ))}
      </div>
    </section>
  );
}
