/*
 * Answers requests for pages, pictures, scripts and JSON, within the world that the first part of
 * the path names. `handle` gathers the fields, takes a trouble from the world if there is one, and
 * lets `answer` find a route unless that trouble is a refusal. Routes record and decide payments
 * in the world, so what one request leaves there is found by the next. An error on the way ends in
 * `createProviders` as a 500.
 */
import type { IncomingMessage, RequestListener, ServerResponse } from "node:http";
import { arrayBuffer } from "node:stream/consumers";
import { fileURLToPath } from "node:url";
import { build, type Rolldown } from "vite";
import { captchaSource } from "../controls/captcha-service";
import { deliver, send } from "../web-api/answer";
import { getLiveTables, liveFeed } from "../web-api/data/casino";
import { readFields } from "../web-api/server";
import { getWorld, type ReceivedPayment, type World } from "../web-api/world";
import { getBanks, process } from "./gateway";
import {
  createBankPage,
  createCardPage,
  createGamePage,
  createGameShell,
  createPaymentPage,
  createSitePage,
} from "./pages";
import { decide, receivePayment, settle } from "./payments";
import { drawGame, drawName } from "./pictures";

/** Hears of every payment when it comes in, and whenever something becomes of it. */
export type PaymentReport = (worldName: string, payment: ReceivedPayment) => void;

/**
 * Without a status the answer goes out as 200.
 */
interface Answer {
  type: "text/html" | "text/javascript" | "application/json" | "image/svg+xml";
  text: string;
  status?: number;
}

interface Call {
  world: World;
  /** Where the providers of this world are. */
  address: string;
  /** What was sent, in the address or beside it. */
  fields: Record<string, string>;
  /**
   * The parts of the path that stood for a route's placeholders, in their order. The names of the
   * placeholders are not kept.
   */
  ids: string[];
}

const json = (value: object): Answer => ({ type: "application/json", text: JSON.stringify(value) });
const html = (text: string): Answer => ({ type: "text/html", text });
const notFound: Answer = { ...html("<h1>Not found</h1>"), status: 404 };
/**
 * A game or provider that is not found arrives here as undefined and becomes a 404.
 */
const picture = (text: string | undefined): Answer => (text ? { type: "image/svg+xml", text } : notFound);

/** All three checkouts are in one file. */
const SCRIPTS: Record<string, string | undefined> = {
  page: "page",
  bank: "bank",
  "card-fields": "card-fields",
  method: "method",
  game: "game",
  aggregator: "aggregator",
  "live-feed": "live-feed",
  "rbk-money": "checkouts",
  instamojo: "checkouts",
  razorpay: "checkouts",
  zendesk: "chat/zendesk",
  freshdesk: "chat/freshdesk",
  facebook: "chat/facebook",
  livechat: "chat/livechat",
};

/** In a scope of its own, so that the page and other scripts see only what it gives them. */
async function loadScript(name = ""): Promise<Answer> {
  const entry = fileURLToPath(new URL(`./browser/${SCRIPTS[name]}.ts`, import.meta.url));
  const lib = { entry, formats: ["iife" as const], name: "provider" };
  // The script is built anew for each request and kept in memory, so a change to its source shows
  // at the next load. `configFile: false` keeps the project's own Vite settings out of it.
  const result = await build({
    configFile: false,
    publicDir: false,
    logLevel: "warn",
    build: { lib, write: false, minify: false },
  });
  const [{ output }] = result as [Rolldown.RolldownOutput];
  return { type: "text/javascript", text: output[0].code };
}

/**
 * A missing `payment` field becomes NaN, which equals no id, so the result is undefined.
 */
const findPayment = ({ world, fields }: Call) => world.payments.find(({ id }) => id === Number(fields.payment));

/** By address. */
const ROUTES: Record<string, (call: Call) => Answer | Promise<Answer>> = {
  page: (call) => {
    // With the id of a known payment this is another visit to it. Otherwise a new one is recorded,
    // and the fields sent serve as its order too.
    const payment = findPayment(call) ?? receivePayment(call.world, "page", call.fields);
    payment.visits++;
    return html(createPaymentPage(payment));
  },
  bank: (call) => html(createBankPage(findPayment(call)!)),
  decide: (call) => {
    const payment = findPayment(call)!;
    // The bank's form sends "1" to confirm and an empty text to decline, and the empty text counts
    // as false.
    decide(call.world, payment, !!call.fields.isConfirmed);
    return json(payment);
  },
  "site/:page": ({ world, ids: [name = ""], fields: { auth, locale } }) =>
    html(createSitePage(name, locale, world.findPlayer(auth))),
  "site/games/:id.svg": ({ world, ids: [id] }) => {
    const game = world.data.casino.games.find((candidate) => String(candidate.id) === id);
    return picture(game && drawGame(game.id, game.title));
  },
  "site/sports/:id.svg": ({ world, ids: [id] }) => {
    const game = world.data.casino.sportsbookGames.find((candidate) => String(candidate.id) === id);
    return picture(game && drawGame(game.id, game.title));
  },
  "site/providers/:code.svg": ({ world, ids: [wanted] }) =>
    picture(drawName(world.data.casino.providers.find(({ code }) => code === wanted)?.name)),
  game: ({ fields }) => html(createGamePage(fields)),
  // The shell passes its fields on in the address of its frame, so the `game` route receives the
  // same ones.
  shell: ({ fields }) => html(createGameShell(fields)),
  "live-tables": ({ world, fields: { casino } }) =>
    json(casino === liveFeed.pragmaticPlayDgaCasinoId ? getLiveTables(world.data.casino.games) : []),
  "scripts/captcha.js": () => ({ type: "text/javascript", text: captchaSource }),
  "scripts/:name.js": ({ ids }) => loadScript(ids[0]),
  "chats/:service.js": ({ ids }) => loadScript(ids[0]),
  "chats/:service/:key.js": ({ ids }) => loadScript(ids[0]),
  "card-fields": () => html(createCardPage()),
  "card-fields/encrypt": ({ fields: { encCreditcardNumber = "", encCvv } }) =>
    json({
      encCreditcardNumber: encCreditcardNumber && `encrypted-${encCreditcardNumber.slice(-4)}`,
      encCvv: encCvv && "encrypted",
    }),
  "gateway/api/viq/jscardencrypter/:merchantId": () => ({
    type: "text/javascript",
    text: "window.cardEncrypter = { encrypt: (text) => btoa(text) };",
  }),
  "gateway/api/directa24/getBanksByCountry": ({ fields }) => json(getBanks(fields)),
  "gateway/api/:method/:direction/process": ({ world, ids, fields, address }) =>
    json(process(world, ids[1] ?? "", fields, address)),
  "checkouts/:provider": ({ world, ids: [provider = ""], fields }) => {
    const payment = receivePayment(world, provider, fields);
    if (provider === "razorpay") {
      // The site takes the money when the page tells it of the payment.
      settle(world, payment, "confirmed");
    } else {
      // The order is made of the fields sent, so this can still end as declined, for instance when
      // the amount cannot be read.
      decide(world, payment, true);
    }
    return json({ id: `pay_${payment.id}`, signature: "signed" });
  },
};

/**
 * By the kind of trouble. Other kinds do not keep the route from running; they are handed to
 * `deliver` and `send` with its answer.
 */
const REFUSALS: Record<string, Answer | undefined> = {
  error: { ...json({ error: "Internal server error" }), status: 500 },
  unauthorized: { ...json({ error: "Unauthorized" }), status: 401 },
};

async function answer(path: string, call: Omit<Call, "ids">): Promise<Answer> {
  // The first match wins, so "scripts/captcha.js" has to stand before "scripts/:name.js". A
  // placeholder covers text without a slash: "gateway/api/skrill/deposit/process" gives the ids
  // "skrill" and "deposit", which is why that route reads its direction from `ids[1]`.
  for (const [address, route] of Object.entries(ROUTES)) {
    const match = new RegExp(`^${address.replace(/:\w+/g, "([^/]+)")}$`).exec(path);
    if (match) {
      return route({ ...call, ids: match.slice(1) });
    }
  }
  return notFound;
}

/**
 * Stand-ins for those who carry payments out: payment pages, a gateway with its card fields, checkouts. Like the web API
 * they live in worlds: "/any-name/page" belongs to the same one as the web API's "/any-name/payments".
 */
export function createProviders(report: PaymentReport = () => undefined): RequestListener {
  return (incoming, response) => {
    // `handle` is asynchronous, so its errors arrive as a rejection that nobody else would catch.
    handle(incoming, response, report).catch((error) => {
      console.error(error);
      response.writeHead(500).end(String(error));
    });
  };
}

async function handle(incoming: IncomingMessage, response: ServerResponse, report: PaymentReport): Promise<void> {
  const { method = "", url = "", headers } = incoming;
  // The cashier talks to the gateway and to the checkouts from another origin. One of the chats lets its script run there, but
  // not be read.
  if (!url.includes("/chats/facebook.js")) {
    response.setHeader("Access-Control-Allow-Origin", headers.origin ?? "*");
  }
  response.setHeader("Access-Control-Allow-Headers", "Content-Type");
  // A preflight is answered after the headers above are set, as the browser looks for them here
  // too. It returns before a trouble is taken, which leaves that for the request that follows.
  if (method === "OPTIONS") {
    response.writeHead(204).end();
    return;
  }
  // The URL of a request is only a path, and `URL` needs a base to read it. The host given here is
  // not used.
  const { pathname, searchParams } = new URL(url, "http://providers");
  // The path begins with a slash, so the first piece is empty and skipped. "/demo/site/deposit"
  // gives the world "demo" and the path "site/deposit".
  const [, worldName = "", ...parts] = pathname.split("/");
  const path = parts.join("/");
  const world = getWorld(worldName);
  const body = await readFields(await arrayBuffer(incoming), headers["content-type"]);
  const trouble = world.takeTrouble(["providers", `providers/${path}`]);
  // This has to come before the route runs, because recording and settling a payment both call it.
  world.reportPayment = (payment) => report(worldName, payment);
  // The prefix "/providers" is cut off before a request gets here, so addresses handed to the page
  // must have it again.
  const address = `http://${headers.host}/providers/${worldName}`;
  // Where the address and the body have a field of the same name, the body wins.
  const fields = { ...Object.fromEntries(searchParams), ...body };
  const {
    type,
    text,
    status = 200,
  } = REFUSALS[trouble?.kind ?? ""] ?? (await answer(path, { world, fields, address }));
  // The route has already run by now, so its changes to payments and balances stand whatever the
  // trouble does to the reply.
  deliver(world, incoming, trouble, () => send(response, { status, type, text }, trouble?.kind));
}
