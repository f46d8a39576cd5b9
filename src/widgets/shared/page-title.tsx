import type { ComponentChildren } from "preact";

/** Says what a page is about, also to those who only hear it. It has the look of its class alone. */
export function PageTitle({ className, children }: { className: string; children?: ComponentChildren }) {
  return (
    // biome-ignore lint/a11y/useSemanticElements: the browser gives headings a size and margins of their own
    <div class={className} role="heading" aria-level={1}>
      {children}
    </div>
  );
}

/**
 * Who has had a code sent by key goes on with that. On the button, which counts down now, some screen readers would read
 * each second.
 */
const WAITING = "[role=button][aria-disabled=true]:focus-visible";

/**
 * Has players who only hear a widget, or have only keys, begin each new page at its title. What has led them there is gone, or
 * stands below all that is new.
 */
export class PageTurns {
  private isNew = false;
  /** The browser takes the focus from what cannot be used, and would leave it with nobody. */
  private focused: HTMLElement | null = null;

  /** To be told after each drawing. A text that is scrolled by keys has to have the focus itself. */
  update(page: Element | null | undefined, isNew: boolean, canBeUsed: boolean, isScrolled = () => false): void {
    this.isNew ||= isNew;
    if (!canBeUsed) {
      this.focused ??= document.activeElement as HTMLElement | null;
    } else if (this.focused) {
      if (hasNoFocus()) {
        this.focused.focus({ preventScroll: true });
      }
      this.focused = null;
    }
    if (canBeUsed && document.activeElement?.matches(WAITING)) {
      page?.querySelector<HTMLElement>("[autocomplete=one-time-code]:enabled")?.focus();
    }
    if (this.isNew && canBeUsed) {
      this.isNew = false;
      // After the field that takes the focus by itself.
      setTimeout(() => {
        const title = isScrolled() ? null : page?.querySelector<HTMLElement>("[role=heading]");
        takeFocus(title ?? page?.querySelector<HTMLElement>(".scroll-wrapper"));
      });
    }
  }
}

const hasNoFocus = () => [document.body, null].includes(document.activeElement as HTMLElement | null);

/** From nobody, or from a button below the page. */
function takeFocus(start: HTMLElement | null | undefined): void {
  const { activeElement } = document;
  if (start && (!activeElement || activeElement.contains(start) || activeElement.closest(".buttons-holder"))) {
    start.tabIndex = -1;
    // As in keepFocus: a page without a title would be read out whole.
    start.role ??= "group";
    // Nothing can be done there.
    start.style.outline = "none";
    start.focus();
  }
}
