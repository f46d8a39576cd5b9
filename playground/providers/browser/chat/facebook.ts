import { ChatWindow, CORNER, Events, isFrameless, note, show, whenStarted } from "./window";

const events = new Events();
let chat: ChatWindow | undefined;
let isOpen = false;

/** Before the window has loaded nothing opens. */
function change(opens: boolean): void {
  if (chat && opens !== isOpen) {
    isOpen = opens;
    show(chat.frame, opens);
    events.tell(opens ? "customerchat.dialogShow" : "customerchat.dialogHide");
  }
}

/** Moves the newest place that the page has for a chat to the other dialogs, and draws the window there. */
function draw(): void {
  const place = [...document.querySelectorAll<HTMLElement>(".fb-customerchat")].at(-1);
  if (!place || isFrameless) {
    return;
  }
  chat = new ChatWindow("Facebook", ["Key"], { Close: () => change(false) });
  chat.fill({ Key: place.getAttribute("page_id") }, true);
  // The page says where the window stands, but leaves its size to the service.
  chat.frame.style.cssText += `${CORNER}; width: 100%; height: calc(100% - 4em)`;
  show(chat.frame, false);
  place.append(chat.frame);
  const bubble = Object.assign(document.createElement("div"), { className: "fb_dialog", textContent: "Chat" });
  document.getElementById("fb-root")?.append(place, bubble);
  chat.frame.addEventListener("load", () => events.tell("iframeplugin:onload"), { once: true });
}

Object.assign(window, {
  FB: {
    Event: {
      subscribe(name: string, listener: () => void): void {
        note("subscribe", name);
        events.on(name, listener);
      },
    },
    init(options: object): void {
      note("init", options);
      chat?.frame.remove();
      [chat, isOpen] = [undefined, false];
      whenStarted(draw);
    },
    CustomerChat: {
      showDialog(): void {
        note("showDialog");
        change(true);
      },
      hideDialog(): void {
        note("hideDialog");
        change(false);
      },
    },
  },
});
