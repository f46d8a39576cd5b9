/*
 * Offers a button that sends the framed page a notification of a 20 EUR deposit, with the
 * provider's address for it.
 */
import type { RefObject } from "preact";
import { getRegistry, toPageData } from "./page-registry";

interface CheckoutPanelProps {
  frame: RefObject<HTMLIFrameElement | null>;
  /** Who pays. */
  playerId: string;
  /** Where the payment providers are. */
  providers: string;
}

/** Begins the one checkout that no answer of a web API begins. */
export function CheckoutPanel({ frame, playerId, providers }: CheckoutPanelProps) {
  const begin = async () => {
    const order = { player: playerId, direction: "deposits", amount: "20", currency: "EUR", label: "Instamojo" };
    // Player "1" gives "/page?player=1&direction=deposits&amount=20&currency=EUR&label=Instamojo"
    // after the providers' address.
    const data = { location: `${providers}/page?${new URLSearchParams(order)}` };
    // Read at each click, because the ref is empty until the frame is mounted; a click before that
    // throws.
    const page = frame.current!.contentWindow!;
    (await getRegistry(page)).sendNotification("PokerWidgets--cashier--PW_INSTAMOJO_CHECKOUT", toPageData(page, data));
  };
  return (
    <section class="session" aria-label="Checkouts">
      <div class="tools">
        <h2>Checkouts</h2>
        <button type="button" onClick={() => void begin()}>
          Instamojo
        </button>
      </div>
    </section>
  );
}
