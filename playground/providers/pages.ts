import type { Player } from "../web-api/data/players";
import type { ReceivedPayment } from "../web-api/world";

export const toHtml = (text: unknown) => String(text ?? "").replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const STYLE = `
  :root { color-scheme: light; font: 16px/1.5 system-ui, sans-serif; color: #1f2733; background: #eef1f6 }
  body { display: grid; gap: 1rem; max-width: 26rem; margin: 0 auto; padding: 1.5rem 1rem }
  h1, p { margin: 0 }
  h1 { font-size: 1.25rem }
  iframe { width: 100%; height: 15rem; border: 1px solid #cdd4df; border-radius: 10px; background: #fff }
  button { min-height: 2.75rem; padding: 0 1.25rem; border: 1px solid #cdd4df; border-radius: 8px; background: #fff; font: inherit }
  button[value="1"] { border-color: #1f5fc4; background: #1f5fc4; color: #fff }
  form:not([hidden]) { display: flex; gap: .75rem }`;

const createPage = (title: string, body: string, script = "") => `<!doctype html>
<html lang="en"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${toHtml(title)}</title><style>${STYLE}</style></head>
<body>${body}${script && `<script src="scripts/${script}.js"></script>`}</body></html>`;

/** Where a provider asks for the money. Its script leads on to the player's bank. */
export const createPaymentPage = ({ id, order: { amount, currency, label } }: ReceivedPayment): string =>
  createPage(
    "Payment",
    `<h1>${toHtml(label || "Payment")}</h1><p>${toHtml(amount)} ${toHtml(currency)}</p>
<p>Your bank wants to know whether it is you.</p><template><iframe src="bank?payment=${id}" title="Your bank"></iframe></template>`,
    "page",
  );

/** What the player's bank asks before it pays. */
export const createBankPage = ({ id, order: { direction, amount, currency } }: ReceivedPayment): string =>
  createPage(
    "Your bank",
    `<h1>Your bank</h1><p>Do you want to ${direction === "withdrawals" ? "get" : "pay"} ${toHtml(amount)} ${toHtml(currency)}?</p>
<form hidden><input type="hidden" name="payment" value="${id}"><button name="isConfirmed" value="1">Confirm</button>
<button name="isConfirmed" value="">Decline</button></form><p role="status"></p>`,
    "bank",
  );

/** What operators show in place of a page of the cashier. It knows the player by the token in its address. */
export function createSitePage(name: string, locale = "", player?: Player): string {
  const { id, displayName } = player?.details ?? {};
  const order = new URLSearchParams({
    player: String(id),
    amount: "20",
    currency: "EUR",
    label: "The site's own page",
  });
  return createPage(
    name,
    `<h1>The site's own page: ${toHtml(name)}</h1><p>${toHtml(displayName ?? "Nobody is signed in")}, language ${toHtml(locale)}</p>
${player && name === "deposit" ? `<p><a href="../page?${toHtml(order)}">Pay 20 EUR</a></p>` : ""}`,
  );
}

/** The page of the card fields is empty and see-through: who shows it describes the fields and their looks. */
export const createCardPage = (): string => `<!doctype html>
<html lang="en"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>Card</title>
<style>body { margin: 0 } * { box-sizing: border-box } .input { width: 100% }
.input-container { padding-bottom: 2px } .control { position: relative } .card-icon { position: absolute; top: 50%; right: 10px; width: 24px; height: 16px;
  border-radius: 3px; background: linear-gradient(#7d8797 0 25%, #39414e 0 50%, #7d8797 0) }</style></head>
<body><script src="scripts/card-fields.js"></script></body></html>`;

/** Of a casino game, in the session that its address tells of. Its script has the buttons and counts the seconds. */
export const createGamePage = ({ title, session, game, currency, player, language, device }: Record<string, string>) =>
  createPage(
    title ?? "",
    `<style>:root { color-scheme: dark; color: #fff; background: radial-gradient(#3b2a63, #120c22) fixed } h1 { font-size: 1.5rem }
button { background: #0006; color: inherit } dl { display: grid; grid-template-columns: auto 1fr; gap: 0 1rem; margin: 0 } dd { margin: 0 }
main { display: flex; flex-wrap: wrap; gap: .5rem }</style>
<h1>${toHtml(title)}</h1>
<dl>${Object.entries({
      Session: session,
      Game: game,
      Currency: currency,
      Player: player,
      Language: language,
      Device: device,
    })
      .map(([name, value]) => value && `<dt>${name}</dt><dd id="${name.toLowerCase()}">${toHtml(value)}</dd>`)
      .join("")}
<dt>Seconds</dt><dd id="seconds">0</dd></dl><main></main>`,
    "game",
  );

/** Some providers show their games in a further frame. */
export const createGameShell = (fields: Record<string, string>) =>
  createPage(
    "A provider's lobby",
    `<style>body { max-width: none; padding: 0 } iframe { height: 100vh; border: 0 }</style>
<iframe src="game?${toHtml(new URLSearchParams(fields))}" title="The game"></iframe>`,
  );
