/*
 * Stands in for the LiveChat widget, working through the queue object that the page has set up.
 * Once started, it installs its own handler there, works off the waiting calls and tells "ready".
 * Commands and buttons alike go through one function that changes the visibility and tells the
 * listeners.
 */
import { ChatWindow, CORNER, createLauncher, Events, isFrameless, note, show, whenStarted } from "./window";

type Call = [operation: "on" | "call", args: [name: string, argument: unknown]];

/** What the page has made to take the calls until the service is there. It stays the page's way to the service. */
interface Queue {
  _q: Call[];
  _h: ((call: Call) => void) | null;
}

const page = window as unknown as { LiveChatWidget: Queue; __lc: { license: string } };

const events = new Events();
const box = Object.assign(document.createElement("div"), { id: "chat-widget-container" });
const chat = new ChatWindow("LiveChat", ["Key", "Name", "E-mail"], {
  Minimise: () => change("minimized"),
  Close: () => change("hidden"),
});
const launcher = createLauncher(() => change("maximized"));
box.style.cssText = CORNER;
box.append(chat.frame, launcher);

let visibility = "";

function change(next: "maximized" | "minimized" | "hidden"): void {
  // Asking for the state it is in tells nobody anything. The empty start differs from all three
  // states, so the first change is always told.
  if (next !== visibility) {
    visibility = next;
    show(box, next !== "hidden");
    show(chat.frame, next === "maximized");
    show(launcher, next === "minimized");
    events.tell("visibility_changed", { visibility });
  }
}

const commands: Record<string, (argument: string) => void> = {
  maximize: () => change("maximized"),
  minimize: () => change("minimized"),
  hide: () => change("hidden"),
  set_customer_name: (name) => chat.fill({ Name: name }),
  set_customer_email: (email) => chat.fill({ "E-mail": email }),
};

function take([operation, [name, argument]]: Call): void {
  note(operation, name, argument);
  if (operation === "on") {
    events.on(name, argument as () => void);
  } else {
    commands[name]?.(argument as string);
  }
}

whenStarted(() => {
  chat.fill({ Key: page.__lc.license }, true);
  if (!isFrameless) {
    document.body.append(box);
  }
  // Told before the waiting calls are taken, yet their listeners still hear it: events go out from
  // a timer, which looks up the listeners only then.
  change("minimized");
  page.LiveChatWidget._h = take;
  // Emptying the queue while reading it means that no call is taken twice.
  page.LiveChatWidget._q.splice(0).forEach(take);
  // Once in the life of the page: whoever asks later has missed it.
  events.tell("ready");
});
