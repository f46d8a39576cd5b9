import { DOUBLE_TAP_TIME } from "./second-tap";

const PRESSES = ["Enter", " "];

/**
 * Whoever has pressed a button that then goes, such as "Accept", stays where it was: the browser would leave the keyboard to
 * nobody. A finger needs no such place, and sees none.
 */
export function keepFocus(node: HTMLElement): void {
  if (node !== document.activeElement || !node.matches(":focus-visible")) {
    return;
  }
  const around: HTMLElement[] = [];
  for (let place = node.parentElement; place && place !== document.body; place = place.parentElement) {
    around.push(place);
  }
  // Whoever takes its place may have asked for the keyboard.
  setTimeout(() => {
    const place = around.find((element) => element.isConnected && !element.closest("[inert]"));
    if (place && document.activeElement === document.body) {
      stayAt(place);
    }
  });
}

/**
 * A popup that had the keyboard gives it back, often to a button that pays. A second press at once was meant for the popup.
 * Somebody else's page in it goes when it wants to, while the player writes there: the keyboard then stays beside the button.
 */
export function returnFocus(heir: HTMLElement, isFromFrame: boolean): void {
  if (isFromFrame) {
    const isPlace = heir.querySelector("[tabindex]") !== null;
    stayAt(isPlace ? heir : (heir.parentElement ?? heir));
    return;
  }
  heir.focus({ preventScroll: true });
  const end = performance.now() + DOUBLE_TAP_TIME;
  const onPress = (event: KeyboardEvent): void => {
    if (event.target === heir && event.timeStamp < end && PRESSES.includes(event.key)) {
      event.preventDefault();
      event.stopPropagation();
    } else {
      removeEventListener("keydown", onPress, true);
    }
  };
  addEventListener("keydown", onPress, true);
}

function stayAt(place: HTMLElement): void {
  // Without a role all that is in it would be read out as its name.
  const states = { tabindex: "-1", role: "group" };
  const added = Object.entries(states).filter(([name]) => !place.hasAttribute(name));
  for (const [name, value] of added) {
    place.setAttribute(name, value);
  }
  place.style.outline = "none";
  place.addEventListener("keydown", endPress, true);
  place.addEventListener(
    "blur",
    () => {
      place.removeEventListener("keydown", endPress, true);
      place.style.outline = "";
      for (const [name, value] of added) {
        // It may have been drawn as something else meanwhile.
        if (place.getAttribute(name) === value) {
          place.removeAttribute(name);
        }
      }
    },
    { once: true },
  );
  place.focus({ preventScroll: true });
}

/** A key that is pressed once more was meant for the button: the page's Enter may pay. */
function endPress(event: KeyboardEvent): void {
  if (event.target === event.currentTarget && PRESSES.includes(event.key)) {
    event.preventDefault();
    event.stopImmediatePropagation();
  }
}
