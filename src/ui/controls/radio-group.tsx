import type { ComponentChildren } from "preact";
import { HotKeys } from "./hot-keys";

interface RadioGroupProps {
  class?: string;
  "aria-label"?: string;
  /** Enter on the choice that is taken is the page's, as in a field. Never where it pays. */
  passesEnter?: boolean;
  /** Whatever has the role "radio" in it belongs to the group, with the `tabIndex` 0. */
  children?: ComponentChildren;
}

/**
 * Choices of which one is taken: a single stop for the tab key, with arrows between them. An arrow chooses nothing, since
 * a choice may load a form or lead to another page. None of the keys goes any further: the page's Enter may pay.
 */
export function RadioGroup({ passesEnter, ...props }: RadioGroupProps) {
  return <div role="radiogroup" ref={passesEnter ? followAndPassEnter : followKeyboard} {...props} />;
}

const followAndPassEnter = (group: HTMLElement | null) => followKeyboard(group, true);

/** Works on the elements: what stands between the group and its choices may draw them again by itself. */
function followKeyboard(group: HTMLElement | null, passesEnter = false): void {
  if (!group) {
    return;
  }
  /** Outside a focus trap there are none. */
  const reachable = new WeakSet<HTMLElement>();

  const update = (): HTMLElement[] => {
    const all = [...group.querySelectorAll<HTMLElement>("[role=radio]")];
    for (const radio of all.filter(({ tabIndex }) => tabIndex === 0)) {
      reachable.add(radio);
    }
    const radios = all.filter((radio) => reachable.has(radio) && !is(radio, "disabled"));
    // Whoever comes back to the group begins with what is chosen, not where they have looked last.
    const stop =
      radios.find((radio) => radio === document.activeElement) ??
      radios.find((radio) => is(radio, "checked")) ??
      radios[0];
    for (const radio of all) {
      const tabIndex = radio === stop ? 0 : -1;
      if (radio.tabIndex !== tabIndex) {
        radio.tabIndex = tabIndex;
      }
    }
    return radios;
  };

  const keys = new HotKeys(group);
  const bind = (names: string[], act: (radio: HTMLElement) => void) =>
    keys.bind(names, ({ key, target }) => {
      const radio = (target as HTMLElement).closest<HTMLElement>("[role=radio]");
      if (!radio || (passesEnter && key === "Enter" && is(radio, "checked"))) {
        return true;
      }
      act(radio);
      return false;
    });
  const bindMove = (names: string[], find: (index: number, count: number) => number) =>
    bind(names, (radio) => {
      const radios = update();
      const next = radios[find(radios.indexOf(radio), radios.length)];
      if (next) {
        showInRow(next);
        next.focus();
      }
    });
  bindMove(["left", "up"], (index, count) => (index > 0 ? index : count) - 1);
  bindMove(["right", "down"], (index, count) => (index + 1) % count);
  bindMove(["home"], () => 0);
  bindMove(["end"], (_index, count) => count - 1);
  bind(["enter", "space"], (radio) => radio.click());

  group.addEventListener("focusin", update);
  group.addEventListener("focusout", update);
  new MutationObserver(update).observe(group, {
    subtree: true,
    childList: true,
    attributeFilter: ["aria-checked", "aria-disabled", "tabindex"],
  });
  update();
}

const is = (radio: HTMLElement, state: "checked" | "disabled") => radio.getAttribute(`aria-${state}`) === "true";

/**
 * Brings an item into sight that is cut off at the end of a snapping row, or stands further on. It comes to the middle:
 * pushed in no further than it must be, it would snap back.
 */
export function showInRow(item: Element): void {
  const row = item.closest(".snap-scroll")?.getBoundingClientRect();
  const { left, right } = item.getBoundingClientRect();
  if (row && (left < row.left || right > row.right)) {
    item.scrollIntoView({ block: "nearest", inline: "center" });
  }
}
