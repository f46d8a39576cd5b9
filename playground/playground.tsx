import { Component, createRef } from "preact";
import { operator } from "#operator";
import type { Operator } from "../src/operator";
import { CheckoutPanel } from "./checkout-panel";
import {
  API_STATES,
  type Choices,
  COLOURS,
  CONTROLS,
  type Colour,
  CURRENCIES,
  DEVICES,
  describeGame,
  findOperator,
  hasProviders,
  keepChoices,
  LANGUAGES,
  labelPlayers,
  nextPlayer,
  OPERATORS,
  readChoices,
  SITES,
  themeKey,
  WIDGETS,
  widgetType,
  windowSize,
  withParams,
} from "./choices";
import { describePayment, describeRequest, withoutFiles } from "./describe-request";
import { DeviceFrame, type Dialog } from "./device-frame";
import { MessageForm } from "./message-form";
import { type LogEntry, MessageLog } from "./message-log";
import { wireType } from "./messages";
import { parseCommand } from "./native-client/commands";
import { MANNERS, NativeClient, type Session } from "./native-client/native-client";
import { pickFile } from "./pick-file";
import { getChatScripts, getProvidersAddress } from "./providers/address";
import { SessionPanel } from "./session-panel";
import { WebApiWorld } from "./web-api/client";
import type { Data, ReceivedPayment, ReceivedRequest } from "./web-api/world";

const LOG_LENGTH = 1000;

/**
 * Looked up by player id, so an entry's position has to match its id.
 */
type Players = Data["players"];

/**
 * The frame's window with its own globals. Its `JSON` is a different object from this window's,
 * which `#send` relies on.
 */
type PageWindow = Window & typeof globalThis;

declare global {
  /** Called by the page before its first script. */
  var equipPage: ((page: PageWindow) => void) | undefined;
}

/**
 * `choices` is what the controls show; `address` and `frameId` change in `#open` alone, so that
 * other choices leave the running page in place.
 */
interface State {
  choices: Choices;
  /** Where the frame was opened. Later choices reach the page as messages. */
  address: string;
  /** Counts the frames. */
  frameId: number;
  log: LogEntry[];
  /**
   * A queue: the first is on display, and the next one appears when it has been answered.
   */
  dialogs: Dialog[];
  /** Counts the pages that have started to listen. */
  pageId: number;
  /** Those of the web API: some have registered here. */
  players: Players;
}

/** The page is opened in the right language at once, so that nobody sees another one first. */
function pageAddress(choices: Choices, known: Players): string {
  const { language: locale, design, params } = choices;
  const query = new URLSearchParams({ widgetType: widgetType(choices), clientId: "op1", locale, design });
  // A guest has id 0, so `Number("0") || 4` takes the nick of player 4 instead.
  if (choices.widget === "user-activation") {
    // Who is still to be activated cannot log in: the client says who it is.
    query.set("nick", known[Number(choices.player) || 4]!.details.nick);
  }
  // Runs last and uses `set`, so a parameter typed by hand replaces one from above. With
  // `design=x` typed in, the address carries that design and not the chosen one.
  new URLSearchParams(params).forEach((value, name) => query.set(name, value));
  return `/playground/${choices.widget === CONTROLS ? "controls" : "page"}/?${query}`;
}

/** Each tab has a web API of its own, which outlives a reload. */
const webApi = new WebApiWorld(`${location.origin}/web-api`, sessionStorage.webApi);
// Written back so that the next load of this tab passes the same name to the constructor; on a
// first visit there is none to pass.
sessionStorage.webApi = webApi.name;

/** Some may have registered before a reload. */
const { players } = await webApi.getData();

const providers = getProvidersAddress(location.host, webApi.name);

/** What the chosen operator has decided, and where the stand-ins of payment providers and others have their scripts. */
function operatorOf(choices: Choices): Partial<Operator> {
  // Without a matching operator both names are undefined, and spreading `chosen` below then adds
  // nothing.
  const { operator: chosen, chatManner } = findOperator(choices) ?? {};
  // The order of the spreads decides who wins. The captcha script and the script hosts come after
  // `chosen` and replace its own; within `moduleParams` the chosen operator comes last and can
  // replace each entry above it.
  return {
    ...chosen,
    captchaScript: `${providers}/scripts/captcha.js`,
    scriptHosts: [...operator.scriptHosts, new URL(providers).origin],
    moduleParams: {
      ...operator.moduleParams,
      "widget-cashier[rbkMoneyScriptUrl]": `${providers}/scripts/rbk-money.js`,
      "widget-cashier[instamojoScriptUrl]": `${providers}/scripts/instamojo.js`,
      "widget-cashier[razorpayScriptUrl]": `${providers}/scripts/razorpay.js`,
      "widget-casino-game[softswissScriptUrl]": `${providers}/scripts/aggregator.js`,
      ...withParams("support-chat", getChatScripts(providers, chatManner)).moduleParams,
      "widget-registration-form[reCaptchaSiteKey]": "playground",
      "widget-form[reCaptchaSiteKey]": "playground",
      ...chosen?.moduleParams,
    },
  };
}

/**
 * A guest gets an empty token and id 0 rather than undefined. The client skips undefined values,
 * so this is what makes a switch to the guest reach a running page as a logout.
 */
const playerSession = ({ player }: Choices, known: Players): Session => ({
  auth: known[Number(player)]?.auth ?? "",
  playerId: Number(player),
});

/**
 * Builds the full session for a page that starts. A value left undefined causes no message: with
 * the colour "BLACK" the page gets no `change-theme`, and with no currency chosen no
 * `change-currency-for-show`.
 */
function sessionOf(choices: Choices, known: Players): Session {
  const { language, design, colour, currency } = choices;
  const widgetProps = findOperator(choices)?.props;
  return {
    webApiUrl: webApi.url,
    locale: language,
    ...playerSession(choices, known),
    // The page starts with black and with each amount in its own currency.
    themeKey: colour === "BLACK" ? undefined : themeKey(design, colour),
    currencyForShow: currency || undefined,
    props: widgetProps && { widgetType: widgetType(choices), widgetProps },
  };
}

/** A phone with the page in it, in the hands of a stand-in native client. */
export class Playground extends Component<object, State> {
  override state: State;

  readonly #frame = createRef<HTMLIFrameElement>();
  readonly #client: NativeClient;
  /**
   * Kept outside the state because the id is needed before a queued state update runs. Clearing
   * the log does not reset it, so ids are not reused.
   */
  #lastEntry = 0;
  /** Where the player was before they chose a game. */
  #beforeGame: Partial<Choices> | undefined;

  constructor(props: object) {
    super(props);
    const choices = readChoices(players);
    this.state = {
      choices,
      address: pageAddress(choices, players),
      frameId: 0,
      log: [],
      dialogs: [],
      pageId: 0,
      players,
    };
    // Starts without a session; `#equip` sets one for each page before that page can announce that
    // it is ready.
    this.#client = new NativeClient((type, data) => this.#send(wireType(type), data), {
      alert: (title, text) => void this.#ask({ title, text, confirmText: "OK" }),
      confirm: ({ content, ...question }) => this.#ask({ ...question, text: content }),
      pickFile,
      // Reads the player when the ticket is spent, since the choice may have changed after this
      // constructor ran.
      spendTicket: (id, isRedeemed) => webApi.spendTicket(Number(this.state.choices.player), id, isRedeemed),
      renewToken: () => this.#renewToken(),
      // The page has already changed its language, so this updates the control and sends nothing
      // back.
      localeChanged: (language) => this.#choose({ language }),
      clipboard: navigator.clipboard,
    });
    // Has to be set before the first render, because the frame's page looks for it as soon as it
    // loads.
    globalThis.equipPage = (page) => this.#equip(page);
    // The development server's events can concern the world of another tab, hence the comparison
    // of names here and below.
    import.meta.hot?.on("playground:request", ({ world, request }: { world: string; request: ReceivedRequest }) => {
      if (world === webApi.name) {
        this.#logRequest(request);
      }
    });
    import.meta.hot?.on("playground:payment", ({ world, payment }: { world: string; payment: ReceivedPayment }) => {
      if (world === webApi.name) {
        // An open payment gets a new entry; a later state completes the entry with the same
        // `requestId`.
        this.#logAnswer(describePayment(payment), payment.state === "open");
      }
    });
  }

  override componentDidUpdate(_props: object, { choices, dialogs }: State): void {
    // `#choose` makes a new object for each change, so comparing references is enough to notice
    // one.
    if (choices !== this.state.choices) {
      keepChoices(this.state.choices);
    }
    // Once the last dialog has gone, the keyboard focus returns to the page.
    if (dialogs.length > 0 && this.state.dialogs.length === 0) {
      this.#frame.current?.focus();
    }
  }

  /** Makes a page that is about to start believe that it runs in the client's web view, on the chosen device. */
  #equip(page: PageWindow): void {
    // Read at this moment and not when the frame was created, so a page that reloads inside its
    // frame gets the present choices.
    const { choices, players } = this.state;
    for (const [name, value] of Object.entries(DEVICES[choices.design].navigator)) {
      // The navigator's own properties have no setter, so a plain assignment would not change
      // them. A getter on the object itself hides the inherited one.
      Object.defineProperty(page.navigator, name, { get: () => value });
    }
    page.PokerInterface = {
      sendPokerCommand: (address) => {
        // An address that cannot be parsed is still logged, under "?" and with its raw text; the
        // client then ignores it.
        const { type, fields } = parseCommand(address) ?? { type: "?", fields: {} };
        this.#log({ sender: "page", type, data: fields, raw: address });
        if (type === "on-ready") {
          this.setState(({ pageId }) => ({ pageId: pageId + 1 }));
        }
        if (type === "on-register") {
          // The new player has to be in the state before the Player control can offer them or a
          // session can be built for them.
          void this.#readPlayers();
        }
        if (type === "on-promo-selected") {
          // Promotion 7, for example, is shown with the operator entry "promotion-7".
          this.#open({ widget: "promo", operator: `promotion-${fields.id}` });
        }
        this.#followGames(type, fields);
        // Comes after the log entry, so the command stands above its answer. Nothing waits for the
        // result here, because answers travel through `#send`.
        void this.#client.receive(address);
      },
    };
    // Replaces what the client held for the page before, including changes made while that page
    // ran.
    this.#client.session = sessionOf(choices, players);
    this.#client.manner = choices.manner;
    // The page copies this into its operator before it imports its main module, so it has to be
    // set synchronously, within this call.
    page.operatorChoices = operatorOf(choices);
    // The operator's data is spread last and can therefore replace the site's currencies.
    void webApi.change({ currencies: SITES[choices.site].currencies, ...findOperator(choices)?.data });
    void this.#trouble(choices);
    // Questions of the previous page disappear without an answer. Their promises stay pending, so
    // no `confirm` for an old question reaches the new page.
    this.setState({ dialogs: [] });
    const { href, search } = page.location;
    this.#log({
      sender: "playground",
      type: "Page opened",
      data: Object.fromEntries(new URLSearchParams(search)),
      raw: href,
    });
  }

  /** A chosen game has the screen for itself, until the player goes back. */
  #followGames(type: string, { id = "", currency = "", isDemo = "" }: Record<string, string>): void {
    const { widget, operator, params } = this.state.choices;
    if (type === "on-casino-game-selected") {
      // Holds the three choices that opening the game overwrites, so that going back restores the
      // parameters too.
      this.#beforeGame = { widget, operator, params };
      const game = describeGame({ gameId: id, currency, isDemo });
      // The game travels in `params`, which `pageAddress` copies into the query of the new frame.
      this.#open({ widget: "casino-game", operator: "address", params: game });
    } else if (["on-back", "on-close", "close"].includes(type) && widget === "casino-game" && this.#beforeGame) {
      // Without a remembered place this branch is not taken, and the game stays open.
      this.#open(this.#beforeGame);
      this.#beforeGame = undefined;
    } else if (type === "on-back" && widget === "sportsbook-game-list") {
      this.#send("change-sportsbook-game", { widgetType: widget });
    }
  }

  async #renewToken(): Promise<string | undefined> {
    // A guest has id 0 and gets undefined, upon which the client leaves its session as it is.
    const playerId = Number(this.state.choices.player);
    const auth = playerId ? await webApi.renewToken(playerId) : undefined;
    // `sessionOf` takes tokens from the players in the state, so they are read again after a
    // renewal for the pages opened later.
    await this.#readPlayers();
    return auth;
  }

  /**
   * The single way to the page, for the client, the message form and the device's buttons alike.
   * The log gets a version without file contents, while the page gets the complete data.
   */
  #send(type: string, data: unknown): void {
    const page = this.#frame.current?.contentWindow as PageWindow | null | undefined;
    // Undefined data gives undefined here and not a string. The raw text then has no second
    // argument, as in `pokerWidgets.send("x")`, and the page receives undefined.
    const json = JSON.stringify(data);
    const shown = withoutFiles(data);
    const raw = `pokerWidgets.send("${type}"${json ? `, ${JSON.stringify(shown)}` : ""})`;
    // A page that is still loading has no `send` yet. The message is then not kept for later, but
    // logged as lost.
    const listens = typeof page?.pokerWidgets?.send === "function";
    this.#log({ sender: "client", type, data: shown as object, raw, lost: !listens });
    if (listens) {
      // Objects of this window would not be plain objects over there.
      page.pokerWidgets.send?.(type, json && page.JSON.parse(json));
    }
  }

  #log(entry: Omit<LogEntry, "id" | "time">): void {
    const id = ++this.#lastEntry;
    // A full log of 1000 entries is cut to its last 999 by `slice(-999)` before the new one is
    // added. The updater form keeps several entries logged in one go from overwriting each other.
    this.setState(({ log }) => ({ log: [...log.slice(1 - LOG_LENGTH), { ...entry, id, time: new Date() }] }));
  }

  /** A request is logged when it comes in, with the text messages that it causes; its answer is added later. */
  #logRequest(request: ReceivedRequest): void {
    // The same request arrives twice, first without a status and then with one.
    const isNew = request.status === undefined;
    this.#logAnswer(describeRequest(request), isNew);
    // Text messages are taken from the first arrival alone; otherwise the answer would log them a
    // second time.
    for (const { to, text } of isNew ? request.textMessages : []) {
      this.#log({ sender: "sms", type: to, data: { text }, raw: `${to}: ${text}` });
    }
  }

  /** Logs what wants an answer, or adds the answer to it. */
  #logAnswer(entry: Omit<LogEntry, "id" | "time">, isNew: boolean): void {
    if (isNew) {
      this.#log(entry);
    } else {
      // An entry still waits for its answer while `failed` is undefined, so one that has been
      // completed is not changed again.
      const isAsked = ({ requestId, failed }: LogEntry) => requestId === entry.requestId && failed === undefined;
      // The answer brings no id or time, so the entry keeps its place and the moment of the
      // request. If the log was cleared in between, nothing matches and the answer is dropped.
      this.setState(({ log }) => ({ log: log.map((known) => (isAsked(known) ? { ...known, ...entry } : known)) }));
    }
  }

  async #readPlayers(): Promise<void> {
    const { players } = await webApi.getData();
    // Affects the controls and pages opened later; the running page is not told.
    this.setState({ players });
  }

  async #trouble({ webApi: state, providers }: Choices): Promise<void> {
    // A state of "fine" adds no argument, so with both fine the call is empty. The entry for
    // providers is limited by its `request`; the one for the web API names none.
    await webApi.setTroubles(
      ...(state === "fine" ? [] : [{ kind: state }]),
      ...(providers === "fine" ? [] : [{ kind: providers, request: "providers" }]),
    );
    // Waits for the call above, so that the release happens with the new troubles already set.
    await webApi.release();
  }

  /**
   * Queues a dialog and resolves with the person's answer. For an alert the caller ignores the
   * result.
   */
  #ask(dialog: Omit<Dialog, "answer">): Promise<boolean> {
    return new Promise((resolve) => {
      const answer = (confirmed: boolean) => {
        // The function itself identifies its dialog, so two questions with the same text are still
        // told apart.
        this.setState(({ dialogs }) => ({ dialogs: dialogs.filter((other) => other.answer !== answer) }));
        resolve(confirmed);
      };
      this.setState(({ dialogs }) => ({ dialogs: [...dialogs, { ...dialog, answer }] }));
    });
  }

  /**
   * Changes the controls and nothing else. A caller that wants the running page to follow has to
   * tell the client as well.
   */
  #choose(changes: Partial<Choices>): void {
    this.setState(({ choices }) => ({ choices: { ...choices, ...changes } }));
  }

  /** For choices that a running page cannot be told. */
  #open(changes: Partial<Choices>): void {
    // Must come first: the updater below sees the merged choices and builds the address from them.
    this.#choose(changes);
    this.setState(({ choices, players, frameId }) => ({
      address: pageAddress(choices, players),
      frameId: frameId + 1,
    }));
  }

  override render() {
    const { choices, address, frameId, log, dialogs, pageId, players } = this.state;
    const { widget, language, design, colour, player, currency, site, manner, params } = choices;
    return (
      <>
        <header>
          <div>
            <h1>Playground</h1>
            <p>The page in a stand-in native client</p>
          </div>
          <div class="choices">
            <Choice
              label="Widget"
              value={widget}
              options={WIDGETS.map((type) => [type, type])}
              onChange={(value) =>
                this.#open({
                  widget: value,
                  operator: Object.keys(OPERATORS[value] ?? {})[0] ?? "",
                  player: nextPlayer(value, choices),
                })
              }
            />
            <Choice
              label="Device"
              value={design}
              options={labels(DEVICES)}
              onChange={(value) => this.#open({ design: value })}
            />
            <Choice
              label="Language"
              value={language}
              options={Object.entries(LANGUAGES)}
              onChange={(value) => {
                this.#choose({ language: value });
                // Stores the language in the session too, so a page that starts to listen later is
                // told the same one.
                this.#client.update({ locale: value });
              }}
            />
            <Choice
              label="Theme"
              value={colour}
              options={Object.entries(COLOURS) as [Colour, string][]}
              onChange={(value) => {
                this.#choose({ colour: value });
                // Sends the key for "BLACK" as well, unlike `sessionOf`, because the running page
                // may be showing another colour.
                this.#client.update({ themeKey: themeKey(design, value) });
              }}
            />
            <Choice
              label="Player"
              value={player}
              options={Object.entries(labelPlayers(players))}
              onChange={(value) => {
                this.#choose({ player: value });
                // `choices` still holds the former player during this event, so the new one is put
                // in explicitly.
                this.#client.update(playerSession({ ...choices, player: value }, players));
              }}
            />
            <Choice
              label="Amounts in"
              value={currency}
              options={Object.entries(CURRENCIES)}
              onChange={(value) => {
                this.#choose({ currency: value });
                // An empty value is sent too; it returns the page to each amount's own currency.
                this.#client.update({ currencyForShow: value });
              }}
            />
            <Choice
              label="Currencies"
              value={site}
              options={labels(SITES)}
              onChange={(value) => this.#open({ site: value })}
            />
            {OPERATORS[widget] && (
              <Choice
                label="Operator"
                value={choices.operator}
                options={labels(OPERATORS[widget])}
                onChange={(value) => this.#open({ operator: value })}
              />
            )}
            <Choice
              label="Web API"
              value={choices.webApi}
              options={Object.entries(API_STATES) as [Choices["webApi"], string][]}
              onChange={(value) => {
                this.#choose({ webApi: value });
                // As with the player, the state is not up to date yet, so the new value is passed
                // along.
                void this.#trouble({ ...choices, webApi: value });
              }}
            />
            {hasProviders(widget) && (
              <Choice
                label="Providers"
                value={choices.providers}
                options={Object.entries(API_STATES) as [Choices["providers"], string][]}
                onChange={(value) => {
                  this.#choose({ providers: value });
                  void this.#trouble({ ...choices, providers: value });
                }}
              />
            )}
            <Choice
              label="Client tells"
              value={manner}
              options={labels(MANNERS)}
              onChange={(value) => {
                this.#choose({ manner: value });
                // Applies from the next message on; messages already delayed keep their timers.
                this.#client.manner = value;
              }}
            />
            <label>
              Further params
              <input
                value={params}
                placeholder="promoId=3&amp;page=history"
                onChange={(event) => this.#open({ params: event.currentTarget.value })}
              />
            </label>
          </div>
        </header>
        <main>
          <DeviceFrame
            key={frameId}
            frame={this.#frame}
            design={design}
            title={widget}
            address={address}
            size={windowSize(choices)}
            dialog={dialogs[0]}
            onButton={(type) => {
              // Sent before the next line, which may replace the frame, so the message goes to the
              // page on which the button was pressed.
              this.#send(type, { widgetType: widgetType(choices) });
              // Lets a button leave a game without waiting for the page to send a command of its
              // own.
              this.#followGames(type, {});
            }}
          />
        </main>
        <aside>
          <MessageLog entries={log} onClear={() => this.setState({ log: [] })} />
          <SessionPanel frame={this.#frame} pageId={pageId} />
          {widget === "cashier" && <CheckoutPanel frame={this.#frame} playerId={player} providers={providers} />}
          <MessageForm widgetType={widgetType(choices)} onSend={(type, data) => this.#send(type, data)} />
        </aside>
      </>
    );
  }
}

/**
 * Options appear in the order in which the table was written: `labels(MANNERS)` starts with
 * `["prompt", "All at once"]`. The cast is needed because `Object.keys` returns plain strings.
 */
const labels = <T extends string>(table: Record<T, { label: string }>): [T, string][] =>
  (Object.keys(table) as T[]).map((key) => [key, table[key].label]);

interface ChoiceProps<T extends string> {
  label: string;
  value: T;
  options: [value: T, text: string][];
  onChange(value: T): void;
}

/**
 * The select shows the value it is given, so a choice made elsewhere, such as a language changed
 * by the page, appears here too. The cast holds because the options contain values of `T` alone.
 */
function Choice<T extends string>({ label, value, options, onChange }: ChoiceProps<T>) {
  return (
    <label>
      {label}
      <select value={value} onChange={(event) => onChange(event.currentTarget.value as T)}>
        {options.map(([key, text]) => (
          <option key={key} value={key}>
            {text}
          </option>
        ))}
      </select>
    </label>
  );
}
