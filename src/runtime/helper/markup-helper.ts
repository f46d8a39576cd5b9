import type { TextTable } from "../text/module-texts";
import { CodeHelper } from "./code-helper";

const LETTERS_AND_DIGITS = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

const ENTITIES: Record<string, string> = { "&": "amp", "<": "lt", ">": "gt", '"': "quot", "'": "#39" };

/** Text counts by its characters; a picture, a line break or any other element counts one. */
const nodeLength = (node: Node) => (node instanceof Text ? node.length : 1);

/** Texts with what stands between their letters, and rich text that somebody edits. */
export class MarkupHelper extends CodeHelper {
  /** "promotionTask" gives "promotion-task". */
  camelCaseToDash(text: string): string {
    return text.replace(/([a-zA-Z])(?=[A-Z])/g, "$1-").toLowerCase();
  }

  /** Reads a document of texts that replace the page's own. Nothing is called back for any other document. */
  parseConvertersConfig(xml: string, callback: (texts: TextTable) => void): void {
    const page = new DOMParser().parseFromString(xml, "text/xml");
    if (page.documentElement.tagName !== "text-convertes" || page.querySelector("parsererror")) {
      return;
    }
    const texts: Array<[key: string, text: string]> = [];
    for (const item of page.querySelectorAll(":root > converter > item")) {
      const [key, text, format] = ["key", "text", "format"].map((name) => item.getAttribute(name));
      const name = key?.replaceAll(".", "-");
      if (name && text) {
        texts.push([name, text]);
      }
      if (name && format) {
        texts.push([`${name}.format`, this.convertServerLocaleString(format)]);
      }
    }
    callback(Object.fromEntries(texts));
  }

  /** Makes a text safe to be put into markup. */
  escapeXML(text: string, prefix = "&"): string {
    return text.replace(/[&<>"']/g, (character) => `${prefix}${ENTITIES[character]};`);
  }

  /** Leaves each letter at most so many of its accents. */
  removeDiacritics(text: string, kept = 0): string {
    return text.normalize("NFD").replace(/[\u0300-\u036f]+/g, (accents) => accents.slice(0, kept));
  }

  removeExtraSpaces(text: string): string {
    return text.replace(/\s{2,}|[\r\n]/g, " ");
  }

  /** Not for secrets: the source of chance can be guessed. */
  generateRandomString(length = 0, alphabet = LETTERS_AND_DIGITS): string {
    return Array.from({ length }, () => alphabet[this.randRange(0, alphabet.length - 1)]).join("");
  }

  /** A whole number, both ends included. */
  randRange(minimum: number, maximum: number): number {
    return minimum + Math.floor(Math.random() * (maximum + 1 - minimum));
  }

  /** The text of an address such as "data:text/plain;base64,...". */
  base64ToUTF8(dataAddress: string): string {
    const bytes = atob(dataAddress.slice(dataAddress.indexOf(",") + 1));
    return new TextDecoder().decode(Uint8Array.from(bytes, (byte) => byte.charCodeAt(0)));
  }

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
}
