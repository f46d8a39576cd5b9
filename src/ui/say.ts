import type { TextSource } from "../runtime/registry-access";

/** In milliseconds: where something has just come onto the page, screen readers only hear of what changes there later. */
const DELAY = 100;
const TIME_TO_LISTEN = 5000;

let timer: ReturnType<typeof setTimeout> | undefined;

/** Tells who only hears the page what others see of what has happened, whatever has the focus. */
export function say(text: string): void {
  const page = document.querySelector(".poker-root");
  let speaker = page?.querySelector<HTMLElement>(":scope > [role=status]");
  if (!speaker) {
    speaker = document.createElement("div");
    speaker.className = "heard-only";
    speaker.setAttribute("role", "status");
    // Below the page it would make that longer.
    speaker.style.top = "0";
    page?.append(speaker);
  }
  const write = (now: string) => {
    speaker.textContent = now;
  };
  // The same text is heard again.
  write("");
  clearTimeout(timer);
  timer = setTimeout(() => {
    write(text);
    // Whoever goes through the page later does not find it there.
    timer = setTimeout(write, TIME_TO_LISTEN, "");
  }, DELAY);
}

/** What the player wanted is done, and the page looks as it did before, or has only turned to the next one. */
export const sayDone = (owner: Pick<TextSource, "getLocalizedString">): void =>
  say(owner.getLocalizedString("pw-done"));
