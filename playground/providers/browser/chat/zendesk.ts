/*
 * Stands in for the Zendesk widget behind the global function zE, whose calls wait until the
 * service has started and then run in order. Two flags, open and hidden, decide what is seen, and
 * each change of them ends in a redraw. Launcher and window share one box, which comes into the
 * page only when the chat is first opened.
 */
import { ChatWindow, CORNER, createLauncher, DRAW_MS, Events, isFrameless, note, query, show, workOff } from "./window";

interface Prefilled {
  value: string;
  readOnly: boolean;
}

const events = new Events();
const box = document.createElement("div");
const chat = new ChatWindow("Zendesk", ["Key", "Language", "Name", "E-mail", "Phone"], { Close: () => change(false) });
Object.assign(chat.frame, { id: "webWidget", className: "zEWidget-webWidget" });
chat.frame.style.cssText += CORNER;
const launcher = Object.assign(
  createLauncher(() => change(true)),
  { id: "launcher" },
);
box.append(launcher, chat.frame);
chat.fill({ Key: query.get("key") }, true);

let [isOpen, isHidden] = [false, false];

function draw(): void {
  show(box, !isHidden);
  show(chat.frame, isOpen);
  show(launcher, !isOpen);
}

/** One that is open already does not open once more, also when it is hidden. */
function change(opens: boolean): void {
  if (opens !== isOpen) {
    isOpen = opens;
    events.tell(opens ? "open" : "close");
  }
  // Later openings find the box in the page and only switch its display. A frameless service tells
  // "open" all the same, but never adds the box.
  if (opens && !box.isConnected && !isFrameless) {
    setTimeout(() => document.body.append(box), DRAW_MS);
  }
  draw();
}

function hide(hides: boolean): void {
  isHidden = hides;
  draw();
}

const commands: Record<string, (argument: never) => void> = {
  open: () => change(true),
  close: () => change(false),
  show: () => hide(false),
  hide: () => hide(true),
  clear: () => chat.fill({ Name: "", "E-mail": "", Phone: "", Message: "" }),
  setLocale: (locale: string) => chat.fill({ Language: locale }, true),
  prefill: ({ name, email, phone }: Record<"name" | "email" | "phone", Prefilled>) => {
    // Filled one by one, because each value brings its own readOnly.
    for (const [field, { value, readOnly }] of Object.entries({ Name: name, "E-mail": email, Phone: phone })) {
      chat.fill({ [field]: value }, readOnly);
    }
  },
};

note("zESettings", (window as { zESettings?: object }).zESettings);
draw();

Object.assign(window, {
  zE: workOff((...call: unknown[]) => {
    note("zE", ...call);
    const [what, name, argument] = call;
    // A function takes its turn among the other calls, so it runs only when the service has
    // started and the calls before it are done.
    if (typeof what === "function") {
      what();
    } else if (what === "webWidget:on") {
      events.on(name as string, argument as () => void);
    } else {
      commands[name as string]?.(argument as never);
    }
  }),
});
