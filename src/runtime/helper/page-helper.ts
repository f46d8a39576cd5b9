import { Point } from "../point";
import { ListHelper } from "./list-helper";

export interface ScriptOptions {
  type?: string;
  async?: boolean;
  id?: string;
}

/** Text counts by its characters; a picture, a line break or any other element counts one. */
const nodeLength = (node: Node) => (node instanceof Text ? node.length : 1);

/** The page: selection and editing, clipboard, pointer, scripts and files. */
export class PageHelper extends ListHelper {
  /**
   * Puts markup in the place of the selection, and the caret after it. The markup goes into the page as it is: who
   * hands over anything from outside cleans it first.
   */
  pasteHtmlAtCaret(markup: string): void {
    const selection = getSelection();
    if (!selection?.rangeCount) {
      return;
    }
    const range = selection.getRangeAt(0);
    range.deleteContents();
    const { content } = Object.assign(document.createElement("template"), { innerHTML: markup });
    const last = content.lastChild;
    if (last) {
      range.insertNode(content);
      const caret = range.cloneRange();
      caret.setStartAfter(last);
      caret.collapse(true);
      selection.removeAllRanges();
      selection.addRange(caret);
    }
  }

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

  removeSelectedData(): void {
    const selection = getSelection();
    if (selection?.rangeCount) {
      selection.getRangeAt(0).deleteContents();
    }
  }

  getHTMLLength(element: Node): number {
    return [...element.childNodes].reduce((length, node) => length + nodeLength(node), 0);
  }

  /** Cuts rich text to a length, from its end. Tells whether there was anything to cut. */
  trimHTML(element: Node, maximum: number): boolean {
    for (const node of [...element.childNodes]) {
      if (nodeLength(node) === 0) {
        node.remove();
      }
    }
    let excess = this.getHTMLLength(element) - maximum;
    const trimmed = excess > 0 && element.hasChildNodes();
    for (let node = element.lastChild; node && excess > 0; node = element.lastChild) {
      if (node instanceof Text && node.length > excess) {
        const end = node.length - excess;
        // Half of an emoji is no character, and a text with one cannot be sent.
        const half = (node.data.codePointAt(end - 1) as number) > 0xffff;
        node.data = node.data.slice(0, half ? end - 1 : end);
        break;
      }
      excess -= nodeLength(node);
      node.remove();
    }
    return trimmed;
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

  async loadAppJSONFile(address: string): Promise<unknown> {
    const answer = await fetch(address);
    // Files of a native application come without a status.
    if (answer.status >= 400) {
      throw new Error(`${address}: ${answer.status}`);
    }
    return answer.json();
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
    isIOS: boolean;
    /** No phone and no tablet. */
    isDesktop: boolean;
  }
}
