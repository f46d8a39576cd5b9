import clsx from "clsx";
import { createRef } from "preact";
import { BaseComponent } from "../../../runtime/components/base-component";
import { Text as TextView, View } from "../../../runtime/components/view";
import { HelperModel } from "../../../runtime/helper/helper-model";
import * as KeyCode from "../../../runtime/names/keys";
import { type AllowedHtml, sanitizeHtml } from "../../sanitize-html";
import { openLink } from "../server-html/open-link";

export interface EditablePanelProps {
  className?: string;
  /** Markup. The owner gives back what it is told of. */
  value?: string;
  /** An edit. The text has the pictures' alternative texts in their places. */
  onChange?: (markup: string, text: string) => void;
  /** The text can be edited only when this is false, not when it is left out. */
  disabled?: boolean;
  /** Characters and elements. */
  maxLength?: number;
  /** Smileys are pictures; see `SmilesHelper`. */
  smiles?: boolean;
  /** Plain text only. */
  disableHTML?: boolean;
  placeholder?: string;
  tabIndex?: number;
  onFocus?: (event: FocusEvent) => void;
  onBlur?: () => void;
  onKeyPress?: (event: KeyboardEvent) => void;
}

/** What smileys look like is up to whoever uses them in a text. */
export interface SmilesHelper {
  /** Whether a node may stand in a text with smileys. */
  isValidNode(node: Node): boolean;
  /** The content of an element without what may not stand there. */
  parseHTML(element: Element): string;
  /** Turns the signs for smileys in an escaped text into elements. */
  convertUnicodeSymbols(text: string): string;
}

const helper = new HelperModel();

const RICH_TEXT: AllowedHtml = {
  a: ["href", "title", "target"],
  b: [],
  br: [],
  div: ["style"],
  i: [],
  img: ["alt", "class", "src", "title"],
  p: ["style"],
  span: ["class", "style"],
  u: [],
};

/**
 * A text with smileys and other markup in it. What the player types stands in the page's own editor; this component
 * refuses what is too long or may not be there, and tells the owner of the rest.
 */
export class EditablePanel extends BaseComponent<EditablePanelProps> {
  private readonly contentRef = createRef<HTMLDivElement>();
  private readonly placeholderRef = createRef<HTMLElement>();
  /** The content as the owner knows it. */
  private lastHtml = "";
  private lastLength = 0;
  /** Where the player left off when the keyboard went elsewhere. */
  private lastCaret = Number.POSITIVE_INFINITY;
  private isComposing = false;

  override componentDidMount(): void {
    this.setMarkup(this.props.value ?? "");
  }

  override componentDidUpdate({ value: previous }: EditablePanelProps): void {
    const { value } = this.props;
    const block = this.contentRef.current;
    // An owner that answers late must not take back what has been typed meanwhile.
    if (block && value !== undefined && value !== previous && value !== this.getMarkup()) {
      const caret = this.getCaretPosition();
      this.setMarkup(value);
      if (block === document.activeElement) {
        this.setCaret(block, caret);
      }
    }
    // The placeholder may have come later than the text.
    this.checkPlaceHolder();
  }

  getClassName(): string {
    return clsx("editable-panel", this.props.className, this.props.disabled && "disabled");
  }

  getTabIndex(): number | undefined {
    return this.context.activeFocusTrap ? this.props.tabIndex : -1;
  }

  limitLength(): boolean {
    return (this.props.maxLength ?? 0) > 0;
  }

  isMaxLength(): boolean {
    return this.getLength() >= (this.props.maxLength ?? 0);
  }

  /** Puts markup, a smiley as a rule, where the player is or was writing. */
  pasteHtml(markup: string, blurAfter = false): void {
    const block = this.contentRef.current;
    if (!block || !this.isEditable) {
      return;
    }
    if (document.activeElement !== block) {
      block.focus();
      this.setCaret(block, this.lastCaret);
    }
    helper.removeSelectedData();
    if (!this.limitLength() || !this.isMaxLength()) {
      this.insert(sanitizeHtml(markup, RICH_TEXT));
    }
    if (blurAfter) {
      block.blur();
    }
  }

  /** Reads what the player has made of the content. */
  readonly handleChange = (): void => {
    const block = this.contentRef.current;
    if (!block || this.props.disabled) {
      return;
    }
    if (this.getMarkup() !== this.lastHtml && !this.isValid()) {
      this.clean(block);
    }
    if (this.getMarkup() !== this.lastHtml && !this.refuseExcess(block)) {
      this.remember();
      this.props.onChange?.(this.lastHtml, this.getText());
    }
    this.checkPlaceHolder();
  };

  readonly handlePaste = (event: ClipboardEvent): void => {
    event.preventDefault();
    if (!this.isEditable) {
      return;
    }
    const { smiles, disableHTML, maxLength = 0 } = this.props;
    const text = helper.escapeXML(this.getClipboardData(event));
    const markup = (smiles && this.getParam("smilesHelper")?.convertUnicodeSymbols(text)) || text;
    const template = document.createElement("template");
    template.innerHTML = disableHTML ? markup : markup.replace(/\r?\n/g, "<br>");
    helper.removeSelectedData();
    if (this.limitLength()) {
      helper.trimHTML(template.content, maxLength - this.getLength());
    }
    this.insert(template.innerHTML);
  };

  getClipboardData(event: ClipboardEvent | DragEvent): string {
    const data = "dataTransfer" in event ? event.dataTransfer : event.clipboardData;
    return data?.getData("text/plain") ?? "";
  }

  checkPlaceHolder(): void {
    if (this.placeholderRef.current) {
      this.placeholderRef.current.style.visibility = this.getMarkup() ? "hidden" : "visible";
    }
  }

  /** In the same units as the length. */
  getCaretPosition(): number {
    const { anchorNode, anchorOffset } = getSelection() as Selection;
    const block = this.contentRef.current;
    if (!anchorNode || !block?.contains(anchorNode)) {
      return this.getLength();
    }
    const range = document.createRange();
    range.selectNodeContents(block);
    range.setEnd(anchorNode, anchorOffset);
    return helper.getHTMLLength(range.cloneContents());
  }

  setCaret(element: Element, position: number): void {
    let rest = Math.max(position, 0);
    for (const [index, child] of element.childNodes.entries()) {
      const length = child instanceof Text ? child.length : 1;
      if (child instanceof Text && rest <= length) {
        getSelection()?.collapse(child, rest);
        return;
      }
      if (rest === 0) {
        getSelection()?.collapse(element, index);
        return;
      }
      rest -= length;
    }
    this.setEndCaret(element);
  }

  setEndCaret(element: Element): void {
    getSelection()?.collapse(element, element.childNodes.length);
  }

  private get isEditable(): boolean {
    return this.props.disabled === false;
  }

  /** The content without the line break that browsers put behind an empty last line, also when there is no other. */
  private getContent(): ChildNode[] {
    const nodes = [...(this.contentRef.current?.childNodes ?? [])];
    return nodes.at(-1)?.nodeName === "BR" ? nodes.slice(0, -1) : nodes;
  }

  private getMarkup(): string {
    return this.getContent().length > 0 ? (this.contentRef.current as Element).innerHTML : "";
  }

  private getLength(): number {
    return this.getContent().reduce((length, node) => length + (node instanceof Text ? node.length : 1), 0);
  }

  private getText(): string {
    return this.getContent()
      .map((node) => {
        if (node.nodeName === "BR") {
          return "\n";
        }
        return node instanceof HTMLImageElement ? node.alt : node.textContent;
      })
      .join("");
  }

  /** Whether everything in the content may be there. */
  private isValid(): boolean {
    const { smiles, disableHTML } = this.props;
    const smileys = smiles ? this.getParam("smilesHelper") : undefined;
    return this.getContent().every((node) =>
      disableHTML ? !(node instanceof Element) : node.nodeName === "BR" || (smileys?.isValidNode(node) ?? true),
    );
  }

  private clean(block: Element): void {
    const caret = this.getCaretPosition();
    const text = block.textContent;
    const smileys = this.getParam("smilesHelper");
    if (smileys) {
      block.innerHTML = smileys.parseHTML(block);
    }
    if (!smileys || !this.isValid()) {
      block.textContent = text;
    }
    this.setCaret(block, caret);
  }

  /** Undoes an edit that makes the content too long. Content that was too long before can be shortened step by step. */
  private refuseExcess(block: Element): boolean {
    const length = this.getLength();
    const isExcess = this.limitLength() && length > (this.props.maxLength ?? 0) && length > this.lastLength;
    // A word that an on-screen keyboard is still composing is left alone until it is finished.
    if (isExcess && !this.isComposing) {
      const caret = this.getCaretPosition() - (length - this.lastLength);
      block.innerHTML = this.lastHtml;
      this.setCaret(block, caret);
    }
    return isExcess;
  }

  private insert(markup: string): void {
    if (!this.getMarkup()) {
      // There may be a line break that stands for the empty line.
      this.contentRef.current?.replaceChildren();
    }
    helper.pasteHtmlAtCaret(markup);
    this.handleChange();
  }

  private setMarkup(value: string): void {
    (this.contentRef.current as Element).innerHTML = sanitizeHtml(value, RICH_TEXT);
    this.remember();
    this.checkPlaceHolder();
  }

  private remember(): void {
    this.lastHtml = this.getMarkup();
    this.lastLength = this.getLength();
  }

  private readonly onInput = (event: InputEvent): void => {
    this.isComposing = event.isComposing;
    this.handleChange();
  };

  private readonly onCompositionEnd = (): void => {
    this.isComposing = false;
    this.handleChange();
  };

  /** A new line is a line break. The browser would begin a block, which counts as one character, however long. */
  private readonly onBeforeInput = (event: InputEvent): void => {
    if (event.inputType === "insertParagraph") {
      event.preventDefault();
      document.execCommand("insertLineBreak");
    }
  };

  private readonly onKeyPress = (event: KeyboardEvent): void => {
    const isFull = this.limitLength() && this.isMaxLength() && getSelection()?.isCollapsed;
    if (isFull && event.keyCode !== KeyCode.ENTER) {
      event.preventDefault();
      event.stopPropagation();
    } else {
      this.props.onKeyPress?.(event);
    }
  };

  private readonly onFocus = (event: FocusEvent): void => {
    // Some browsers draw handles around pictures.
    document.execCommand("enableObjectResizing", false, "false");
    this.props.onFocus?.(event);
  };

  private readonly onBlur = (): void => {
    this.lastCaret = this.getCaretPosition();
    (this.props.onBlur ?? this.handleChange)();
  };

  /** Nothing can be dragged into the text. */
  private readonly onDrop = (event: DragEvent): void => event.preventDefault();

  allowPlaceholder(): boolean {
    return Boolean(this.props.placeholder);
  }

  renderPlaceholder() {
    return (
      <TextView ref={this.placeholderRef} className="placeholder">
        {this.props.placeholder}
      </TextView>
    );
  }

  override render() {
    return (
      <View className={this.getClassName()}>
        <View
          ref={this.contentRef}
          className="editable-panel-content"
          contentEditable={this.isEditable}
          tabIndex={this.getTabIndex()}
          onBeforeInput={this.onBeforeInput}
          onInput={this.onInput}
          onCompositionEnd={this.onCompositionEnd}
          onKeyPress={this.isEditable ? this.onKeyPress : undefined}
          onPaste={this.handlePaste}
          onDrop={this.onDrop}
          onClick={this.isEditable ? undefined : openLink}
          onFocus={this.onFocus}
          onBlur={this.onBlur}
        />
        {this.allowPlaceholder() && this.renderPlaceholder()}
      </View>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    EditablePanel: typeof EditablePanel;
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    /** Registered by whoever uses smileys. */
    smilesHelper?: SmilesHelper;
  }
}
