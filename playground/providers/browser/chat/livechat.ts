import { ChatWindow, CORNER, createLauncher, Events, isFrameless, note, show, whenStarted } from "./window";

type Operation = "on" | "once" | "off" | "call" | "get";
type Call = [operation: Operation, args: unknown[]];

/** What the page has made to take the calls until the service is there. It stays the page's way to the service. */
interface Queue {
  _q?: Call[];
  _h?: ((call: Call) => unknown) | null;
}

const page = window as { LiveChatWidget?: Queue; __lc?: { license?: string } };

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

function take([operation, [name, argument]]: Call): unknown {
  note(operation, name, argument);
  const listener = argument as () => void;
  switch (operation) {
    case "on":
      return events.on(name as string, listener);
    case "once":
      return events.on(name as string, listener, true);
    case "off":
      return events.off(name as string, listener);
    case "call":
      return commands[name as string]?.(argument as string);
    case "get":
      return { visibility };
  }
}

const operations: Operation[] = ["on", "once", "off", "call", "get"];

whenStarted(() => {
  chat.fill({ Key: page.__lc?.license }, true);
  if (!isFrameless) {
    document.body.append(box);
  }
  change("minimized");
  // A page that has made nothing gets the service's own.
  page.LiveChatWidget ??= Object.fromEntries(
    operations.map((operation) => [operation, (...args: unknown[]) => take([operation, args])]),
  );
  const { _q: early = [] } = page.LiveChatWidget;
  Object.assign(page.LiveChatWidget, { _h: take });
  early.splice(0).forEach(take);
  // Once in the life of the page: whoever asks later has missed it.
  events.tell("ready");
});
