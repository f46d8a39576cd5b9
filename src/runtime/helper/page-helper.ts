import { Point } from "../point";
import { TextHelper } from "./text-helper";

export interface ScriptOptions {
  type?: string;
  async?: boolean;
  id?: string;
}

/**
 * The page: selection, clipboard, pointer and scripts. With what it extends, this is what widgets find as the param
 * "helperModel" from the beginning.
 */
export class PageHelper extends TextHelper {
  /**
   * Types a text over the selection of a text field. The browser's own editing does it: e-mail and number fields tell
   * nobody else where their selection is, and a field's limits and masks hold as they do for the player's typing.
   */
  replaceSelectedText(element: Element | null | undefined, text = ""): boolean {
    if (!(element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement)) {
      return false;
    }
    element.focus();
    return document.activeElement === element && document.execCommand("insertText", false, text);
  }

  getSelectionText(): string {
    return getSelection()?.toString() ?? "";
  }

  selectAllText(input: HTMLInputElement | HTMLTextAreaElement): void {
    // Fields for e-mail addresses and numbers have no range to set.
    if (this.getParam("isIOS") && !this.getParam("isDesktop") && input.selectionStart !== null) {
      // Phones and tablets of this kind select nothing when only told to select.
      input.setSelectionRange(0, 999999);
    } else {
      input.select();
    }
  }

  copyToClipboard(): boolean {
    return runCommand("copy");
  }

  pasteFromClipboard(): boolean {
    return runCommand("paste");
  }

  /** Takes away focus and selection, and with them the phone's keyboard. */
  blurAll(): void {
    if (document.activeElement instanceof HTMLElement) {
      document.activeElement.blur();
    }
    getSelection()?.removeAllRanges();
  }

  getEventPoint(event: MouseEvent | TouchEvent): Point {
    // At the end of a touch no finger is left on the page; only the changed ones tell where it was.
    const { pageX, pageY } = ("changedTouches" in event && event.changedTouches[0]) || (event as MouseEvent);
    return new Point(pageX, pageY);
  }

  /** Each call adds a script of its own. */
  loadScript(
    address: string,
    onLoad?: (script: HTMLScriptElement) => void,
    onError?: (event: Event | string) => void,
    { type = "text/javascript", async = true, id = "" }: ScriptOptions = {},
  ): void {
    const script = Object.assign(document.createElement("script"), { type, async, id, src: address });
    const settle = () => {
      script.onload = null;
      script.onerror = null;
    };
    script.onload = () => {
      settle();
      onLoad?.(script);
    };
    script.onerror = (event) => {
      settle();
      onError?.(event);
    };
    // There is always one: this code came with it.
    document.scripts[0]!.before(script);
  }

  loadScriptPromise(address: string, options?: ScriptOptions): Promise<HTMLScriptElement> {
    return new Promise((resolve, reject) => this.loadScript(address, resolve, reject, options));
  }

  async checkAccessUrl(address: string): Promise<boolean> {
    try {
      return (await fetch(address)).status < 300;
    } catch {
      // Who lets no other page read an answer can be reached all the same.
      const answer = fetch(address, { mode: "no-cors" });
      return answer.then(
        () => true,
        () => false,
      );
    }
  }
}

function runCommand(name: "copy" | "paste"): boolean {
  try {
    return document.execCommand(name);
  } catch {
    return false;
  }
}

declare module "../names/params" {
  interface Params {
    /** The page's utilities, without a state. */
    helperModel: PageHelper;
    isIOS: boolean;
    /** No phone and no tablet. */
    isDesktop: boolean;
  }
}
