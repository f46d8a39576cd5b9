/** One script for three providers: each address of it brings the checkout that it is named after. */
const { src } = document.currentScript as HTMLScriptElement;

interface Offer {
  title: string;
  text?: string;
  /** Gives what takes the place of the text, if the payment goes on in the window. */
  pay(): Promise<Element | undefined>;
  /** The window has been closed, whether the player has paid or not. */
  closed?(): void;
}

/**
 * "opened" is called once the window stands, "finished" after a payment, and "closed" whenever the
 * window goes, so after a payment too.
 */
interface InvoiceOptions {
  invoiceID: string;
  name?: string;
  description?: string;
  opened?(): void;
  finished?(): void;
  closed?(): void;
}

interface OrderOptions {
  order_id: string;
  name?: string;
  description?: string;
  handler?(response: object): void;
  modal?: { ondismiss?(): void };
}

const STYLE =
  "color-scheme: light; width: 300px; max-width: 90vw; padding: 20px; border: 0; border-radius: 12px; background: #fff; color: #1f2733; " +
  "font: 16px/1.5 system-ui, sans-serif; text-align: start";
const BUTTON = "margin: 16px 8px 0 0; padding: 10px 20px; border: 1px solid #cdd4df; border-radius: 8px; font: inherit";

function addButton(dialog: Element, text: string, onClick: () => void): HTMLButtonElement {
  const button = document.createElement("button");
  Object.assign(button, { type: "button", textContent: text });
  button.style.cssText = BUTTON;
  button.addEventListener("click", onClick);
  dialog.append(button);
  return button;
}

/** A small window in the page that asks for the money. */
function openWindow({ title, text = "", pay, closed }: Offer): HTMLDialogElement {
  const dialog = document.createElement("dialog");
  dialog.style.cssText = STYLE;
  dialog.ariaLabel = title;
  const heading = document.createElement("strong");
  heading.textContent = title;
  const content = document.createElement("div");
  content.textContent = text;
  dialog.append(heading, content);
  const button = addButton(dialog, "Pay", async () => {
    // A second click would pay the same order again.
    button.disabled = true;
    const next = await pay();
    if (next) {
      content.replaceChildren(next);
    } else {
      dialog.close();
    }
  });
  addButton(dialog, "Close", () => dialog.close());
  // Both buttons, the Escape key and a close from outside all end in this event, so tidying up
  // here covers each way out.
  dialog.addEventListener("close", () => {
    dialog.remove();
    closed?.();
  });
  document.body.append(dialog);
  // A dialog must be in the document before it can be shown as modal, otherwise this throws.
  dialog.showModal();
  return dialog;
}

/** The text of an order is all that the provider knows of it. */
async function payOrder(provider: string, order: string): Promise<{ id: string; signature: string }> {
  // Resolved against the script's own address and not the page's: a script at "/a/b/razorpay.js"
  // posts to "/a/checkouts/razorpay".
  const response = await fetch(new URL(`../checkouts/${provider}`, src), {
    method: "POST",
    body: new URLSearchParams(order),
  });
  return response.json();
}

const RbkmoneyCheckout = {
  configure: ({ invoiceID, name, description, opened, finished, closed }: InvoiceOptions) => ({
    open() {
      openWindow({
        title: name || "RBK Money",
        text: description,
        pay: async () => {
          await payOrder("rbk-money", invoiceID);
          finished?.();
          return undefined;
        },
        closed,
      });
      opened?.();
    },
  }),
};

/**
 * Kept outside the object so that close, which is given nothing, can reach the window that open
 * has made.
 */
let instamojoWindow: HTMLDialogElement | undefined;

const Instamojo = {
  open(location: string) {
    instamojoWindow = openWindow({
      title: "Instamojo",
      text: "Your bank asks you next.",
      // Nothing is paid here: the given address is loaded in a frame that takes the place of the
      // text, and the window stays until somebody closes it.
      pay: async () => {
        const frame = document.createElement("iframe");
        frame.src = location;
        frame.title = "Instamojo";
        frame.style.cssText = "width: 100%; height: 420px; border: 0";
        return frame;
      },
    });
  },
  close: () => instamojoWindow?.close(),
};

class Razorpay {
  constructor(private readonly options: OrderOptions) {}

  open(): void {
    const { order_id, name, description, handler, modal } = this.options;
    let isPaid = false;
    openWindow({
      title: name || "Razorpay",
      text: description,
      pay: async () => {
        const { id, signature } = await payOrder("razorpay", order_id);
        // Set before the window closes, because "closed" runs after a payment as well and must not
        // report that as dismissed.
        isPaid = true;
        handler?.({ razorpay_payment_id: id, razorpay_signature: signature });
        return undefined;
      },
      closed: () => !isPaid && modal?.ondismiss?.(),
    });
  }
}

const CHECKOUTS: Record<string, object> = {
  "rbk-money": { RbkmoneyCheckout },
  instamojo: { Instamojo },
  razorpay: { Razorpay },
};

// Only the checkout that the address names becomes global: "razorpay.js" brings Razorpay and
// neither of the others. For an unknown name there is nothing to assign, and the window stays as
// it was.
Object.assign(window, CHECKOUTS[/([\w-]+)\.js/.exec(src)?.[1] ?? ""]);
