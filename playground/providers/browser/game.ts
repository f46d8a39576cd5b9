/** What the page around a game hears of it. It may be at any depth, or the window that has opened this one. */
function tell(message: object): void {
  const text = JSON.stringify(message);
  for (let frame: Window = window; frame !== frame.parent; frame = frame.parent) {
    frame.parent.postMessage(text, "*");
  }
  window.opener?.postMessage(text, "*");
}

const BUTTONS: Record<string, () => void> = {
  Back: () => tell({ msg: "close_game", msg_type: "game" }),
  "New session": () => tell({ casinoGame: true, type: "onSessionRefresh" }),
  // Only pages of the site itself can be seen leaving like this.
  "Leave the site's page": () => location.assign(`${location.pathname}?title=Left#back`),
};

for (const [text, onclick] of Object.entries(BUTTONS)) {
  document
    .querySelector("main")!
    .append(Object.assign(document.createElement("button"), { textContent: text, onclick }));
}

// A game that was loaded again would begin anew.
const start = Date.now();
setInterval(() => {
  document.querySelector("#seconds")!.textContent = String(Math.floor((Date.now() - start) / 1000));
}, 200);
