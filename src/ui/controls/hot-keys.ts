/** False ends the key press there: neither the page nor anybody above does anything more with it. */
export type HotKeyHandler = (event: KeyboardEvent) => unknown;

/** One combination, such as "enter", "+" or "ctrl+alt+pageup", or several with the same meaning. */
export type KeyCombinations = string | readonly string[];

/** The keys of a component by what they do, as operators can set them, and who does it. */
export type HotKeysMap = Readonly<Record<string, KeyCombinations>>;
export type HotKeysHandlers = Readonly<Record<string, HotKeyHandler | undefined>>;

const MODIFIERS = ["ctrl", "alt", "shift", "meta"] as const;

/** Keys that the page calls something else than its name in lower case. */
const KEY_NAMES: Readonly<Record<string, string>> = {
  " ": "space",
  Escape: "esc",
  ArrowLeft: "left",
  ArrowRight: "right",
  ArrowUp: "up",
  ArrowDown: "down",
};

/** Other names of the same keys, in which operators' settings are written. */
const KEY_ALIASES: Readonly<Record<string, string>> = { top: "up", bottom: "down" };

/** A press that an input method took to choose a word has this code, whatever the key. */
const INPUT_METHOD_CODE = 229;

/** Binds keys that are pressed inside one element. */
export class HotKeys {
  #bindings: Array<[combinations: readonly string[], handler: HotKeyHandler]> = [];

  constructor(private readonly element: HTMLElement) {
    element.addEventListener("keydown", this.#onKeyDown);
  }

  bind(keys: KeyCombinations, handler: HotKeyHandler): void {
    this.#bindings.push([typeof keys === "string" ? [keys] : keys, handler]);
  }

  /** Drops all bindings. */
  reset(): void {
    this.#bindings = [];
  }

  destroy(): void {
    this.reset();
    this.element.removeEventListener("keydown", this.#onKeyDown);
  }

  readonly #onKeyDown = (event: KeyboardEvent): void => {
    // The browser's autofill reports presses without a key.
    if (!event.key || event.keyCode === INPUT_METHOD_CODE) {
      return;
    }
    const key = KEY_NAMES[event.key] ?? event.key.toLowerCase();
    if (isUsedByField(event, key)) {
      return;
    }
    // A held arrow goes on moving, but a held enter must not press a button twice, or the next one that appears.
    const pressesOnce = ["enter", "space", "esc"].includes(key);
    const isHeld = event.repeat && pressesOnce;
    for (const [combinations, handler] of this.#bindings) {
      const isPressed = combinations.some((combination) => matches(combination, key, event));
      if (isPressed && (isHeld || handler(event) === false)) {
        event.preventDefault();
        event.stopPropagation();
        if (pressesOnce) {
          addEventListener("keydown", dropHeld, true);
        }
      }
    }
  };
}

/** The button may wait or be gone by now: the rest of the press would scroll the page, or write where the focus is. */
function dropHeld(event: KeyboardEvent): void {
  if (event.repeat) {
    event.preventDefault();
    event.stopPropagation();
  } else {
    removeEventListener("keydown", dropHeld, true);
  }
}

function matches(combination: string, key: string, event: KeyboardEvent): boolean {
  // The last plus may be the key itself.
  const modifiers = combination.split(/\+(?!$)/);
  const name = modifiers.pop() ?? "";
  return (
    (KEY_ALIASES[name] ?? name) === key &&
    MODIFIERS.every((modifier) => {
      // Where a sign is typed with shift depends on the keyboard.
      const isFree = modifier === "shift" && /^[^a-z]$/.test(key);
      return isFree || event[`${modifier}Key`] === modifiers.includes(modifier);
    })
  );
}

/**
 * Whether the field, link or page button that has the focus does something with the key itself. Enter in a field of
 * one line is free: the player has finished typing and means the button.
 */
function isUsedByField({ target, ctrlKey, altKey, metaKey }: KeyboardEvent, key: string): boolean {
  if (!(target instanceof HTMLElement) || ctrlKey || altKey || metaKey || key === "esc") {
    return false;
  }
  return target.isContentEditable || target.matches(`textarea, select, button, ${key === "enter" ? "a" : "input"}`);
}

/** For what is pressed by a key as it is by a tap. */
export const tapByKey = ({ target }: Event): false => {
  (target as HTMLElement).click();
  return false;
};
