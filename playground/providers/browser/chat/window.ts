/** Where the service's script came from: the page may add a query to an address that has one already. */
const { src } = document.currentScript as HTMLScriptElement;
export const [address = "", ...queries] = src.split("?");
export const query = new URLSearchParams(queries.join("&"));

const manner = query.get("manner");
if (manner === "throws") {
  throw new Error("The chat's script has broken off");
}

/** How long a service takes to start, and to draw its window when it is first opened. */
const START_MS = 300;
export const DRAW_MS = 200;

/** Opens without ever drawing a window. */
export const isFrameless = manner === "frameless";

/** Runs when the service has started. A silent one never has. */
export function whenStarted(run: () => void): void {
  if (manner !== "silent") {
    setTimeout(run, START_MS);
  }
}

/** Takes calls from the first moment on, and works the early ones off in their order. */
export function workOff<A extends unknown[]>(work: (...call: A) => void): (...call: A) => void {
  const early: A[] = [];
  let hasStarted = false;
  whenStarted(() => {
    hasStarted = true;
    for (const call of early) {
      work(...call);
    }
  });
  return (...call) => {
    if (hasStarted) {
      work(...call);
    } else {
      early.push(call);
    }
  };
}

type Listener = (event?: object) => void;

/** Whoever listens to a service hears of it a moment later, and there is no end to it. */
export class Events {
  readonly #listeners: { name: string; listener: Listener }[] = [];

  on(name: string, listener: Listener): void {
    this.#listeners.push({ name, listener });
  }

  tell(name: string, event?: object): void {
    setTimeout(() => {
      for (const { listener } of this.#listeners.filter((known) => known.name === name)) {
        listener(event);
      }
    });
  }
}

/** The calls that the service has got since its script came, whichever window shows them. */
const log = document.createElement("ol");

/** Writes down a call as it came. */
export function note(...call: unknown[]): void {
  const line = document.createElement("li");
  const words = call.map((part) =>
    typeof part === "string" ? part : typeof part === "function" ? "ƒ" : JSON.stringify(part),
  );
  line.textContent = words.join(" ");
  log.prepend(line);
}

const PAGE = `<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>Chat</title>
<style>
  :root { color-scheme: light; font: 16px/1.4 system-ui, sans-serif; color: #1f2733; background: #fff }
  body { margin: 0 }
  main { display: flex; flex-direction: column; gap: 12px; box-sizing: border-box; height: 100vh; padding-bottom: 12px }
  header { display: flex; align-items: center; gap: 8px; padding: 8px 16px; background: #2b2b2b; color: #fff }
  h1 { flex: 1; margin: 0; font-size: 18px }
  button { min-height: 44px; padding: 0 16px; border: 1px solid #fff6; border-radius: 8px; background: none; color: inherit; font: inherit }
  form { display: grid; grid-template-columns: repeat(auto-fit, minmax(9rem, 1fr)); gap: 8px 12px; padding: 0 16px }
  label { font-size: 13px; color: #5a6577 }
  label:last-child { grid-column: 1 / -1 }
  input { display: block; box-sizing: border-box; width: 100%; min-height: 40px; padding: 0 10px; border: 1px solid #cdd4df;
    border-radius: 8px; font: 16px system-ui, sans-serif; color: #1f2733 }
  input:read-only { background: #eef1f6 }
  ol { flex: 1; min-height: 0; margin: 0 16px; padding: 0; overflow: auto; list-style: none; font: 12px/1.6 monospace; overflow-wrap: anywhere }
</style></html>`;

/** The window of a service: what it has been told, a line to type in, and the calls that it got. */
export class ChatWindow {
  readonly frame = Object.assign(document.createElement("iframe"), { srcdoc: PAGE });
  readonly #fields: Record<string, HTMLInputElement> = {};

  constructor(name: string, fields: readonly string[], buttons: Record<string, () => void>) {
    const content = document.createElement("main");
    content.innerHTML = `<header><h1>${name}</h1></header><form></form>`;
    const [header, form] = content.children as unknown as [HTMLElement, HTMLFormElement];
    for (const textContent of Object.keys(buttons)) {
      header.append(Object.assign(document.createElement("button"), { type: "button", textContent }));
    }
    for (const field of [...fields, "Message"]) {
      const label = Object.assign(document.createElement("label"), { textContent: field });
      this.#fields[field] = Object.assign(document.createElement("input"), { name: field });
      label.append(this.#fields[field]);
      form.append(label);
    }
    content.append(log);
    this.frame.title = name;
    this.frame.style.cssText = "display: block; width: 100%; height: 100%; border: 0";
    // A frame that is put back into the page loads again: what was typed comes back with the content, but no listener does.
    this.frame.onload = () => {
      const page = this.frame.contentDocument!;
      page.onclick = ({ target }) => buttons[(target as Element).textContent]?.();
      page.onsubmit = () => false;
      page.body.append(content);
    };
  }

  fill(values: Record<string, unknown>, readOnly = false): void {
    for (const [name, value] of Object.entries(values)) {
      Object.assign(this.#fields[name]!, { value: value ?? "", readOnly });
    }
  }
}

/** Where windows stand as long as the page has no other place for them. */
export const CORNER =
  "position: fixed; right: 0; bottom: 0; z-index: 2147483000; width: 360px; height: 520px; max-width: 100%; max-height: 100%";

/** The button in the corner by which players open a chat themselves. */
export function createLauncher(onclick: () => void): HTMLButtonElement {
  const launcher = Object.assign(document.createElement("button"), { type: "button", textContent: "Chat", onclick });
  launcher.style.cssText =
    "position: fixed; right: 16px; bottom: 16px; z-index: 2147483000; padding: 12px 20px; border: 0; border-radius: 24px; background: #2b2b2b; color: #fff; font: 16px system-ui, sans-serif";
  return launcher;
}

export const show = (element: HTMLElement, isShown: boolean): void => {
  element.style.display = isShown ? "block" : "none";
};
