/*
 * Stands in for the Freshdesk widget: it draws a launcher and a chat window, and replaces the
 * page's queueing function with one that carries out the calls. Each call passes through workOff,
 * is noted, and is then looked up by name among the commands. Calls that the page queued before
 * the script came are fed through the same way, ahead of later ones.
 */
import { address, ChatWindow, CORNER, createLauncher, DRAW_MS, isFrameless, note, show, workOff } from "./window";

type Call = [command: string, ...args: unknown[]];

interface Form {
  name: string;
  email: string;
  custom_fields: { cf_phone: string };
}

/** The page makes one that keeps its calls. */
type Service = ((...call: Call) => void) & { q?: Call[] };

const page = window as { FreshworksWidget?: Service; fwSettings?: object };

const box = document.createElement("div");
const wrapper = Object.assign(document.createElement("div"), { id: "freshworks-frame-wrapper" });
const launcher = createLauncher(() => commands.open?.());
const chat = new ChatWindow("Freshdesk", ["Key", "Name", "E-mail", "Phone"], { Close: () => commands.close?.() });
const [, key = ""] = /([^/]*)\.js$/.exec(address) ?? [];
chat.fill({ Key: decodeURIComponent(key) }, true);
wrapper.style.cssText = CORNER;
wrapper.append(chat.frame);
box.append(launcher);

let drawing: ReturnType<typeof setTimeout> | undefined;

/** The window is in the page only while it is open. */
const commands: Record<string, (...args: never[]) => void> = {
  open: () => {
    show(box, true);
    if (!isFrameless) {
      clearTimeout(drawing);
      // An open that follows quickly starts the wait anew, and a close within it cancels the
      // drawing, so the window cannot turn up after it was closed.
      drawing = setTimeout(() => box.append(wrapper), DRAW_MS);
    }
  },
  close: () => {
    clearTimeout(drawing);
    wrapper.remove();
  },
  hide: (what?: "launcher") => show(what ? launcher : box, false),
  show: (what?: "launcher") => show(what ? launcher : box, true),
  clear: () => chat.fill({ Name: "", "E-mail": "", Phone: "", Message: "" }),
  identify: (_form: string, { name, email, custom_fields }: Form) =>
    chat.fill({ Name: name, "E-mail": email, Phone: custom_fields.cf_phone }),
};

note("fwSettings", page.fwSettings);
document.body.append(box);

/**
 * Read before the page's function is replaced below, since the queue hangs on the old one.
 */
const early = page.FreshworksWidget?.q ?? [];
const take = workOff((...[command, ...args]: Call) => {
  note("FreshworksWidget", command, ...args);
  commands[command]?.(...(args as never[]));
});
page.FreshworksWidget = take;
for (const call of early) {
  take(...call);
}
