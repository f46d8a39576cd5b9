import clsx from "clsx";
import { type ComponentChildren, createRef } from "preact";
import { bindCache } from "../../../runtime/bind-cache";
import { blockClasses } from "../../../runtime/components/block-classes";
import { Text, View } from "../../../runtime/components/view";
import type { States } from "../panel";
import { ignoreSecondTap } from "../second-tap";
import { ChoiceList } from "./choice-list";
import { filterItems, findBest, findSame, isRow, type SelectItem, type SelectRow } from "./select-items";
import type { SelectProps } from "./select-props";
import { SelectRows } from "./select-rows";

interface SelectState {
  portalActive: boolean;
  /** The list shows what matches the typed text. */
  needFiltered: boolean;
  inputValue: string;
}

let listCount = 0;

/** A button, or a search field, that opens a list of choices. The owner holds what is chosen. */
export class Select extends ChoiceList<SelectState> {
  static readonly defaultProps = {
    t: "SELECT",
    baseClassName: "Select",
    variant: "default",
    color: "dark",
    visible: true,
    items: [],
    defaultValue: [],
    place: "bottom",
    switchPlace: true,
    useScroll: true,
    maxColumnItems: 15,
    useText: true,
    useArrow: true,
    useCheckbox: true,
    tooltipPlace: "left",
  } as const;

  /** Where the keys stand in the list of items. */
  private currentItem = this.findFirstIndex(this.props);
  private readonly contentRef = createRef<HTMLDivElement>();
  private readonly rowsRef = createRef<SelectRows>();
  private popup: HTMLElement | null = null;
  private readonly listId = `select-list-${++listCount}`;
  private currentRow?: SelectRow;

  private readonly hotKeysHandlers = {
    prev: () => this.onPrev(),
    next: () => this.onNext(),
    select: () => this.onSelect(),
    close: () => this.onClose(),
  };

  override createInitialState(): SelectState {
    const inputValue = this.props.value ?? "";
    return { ...super.createInitialState(), portalActive: false, needFiltered: false, inputValue };
  }

  override afterMount(): void {
    super.afterMount();
    if (this.props.autoExpand && !this.props.disabled) {
      this.showPortal();
    }
    this.props.selectRef?.(this);
  }

  override beforeUnmount(): void {
    super.beforeUnmount();
    this.props.selectRef?.(null);
  }

  override componentWillReceiveProps(props: Readonly<SelectProps>): void {
    if (!props.multiSelect) {
      this.currentItem = this.findFirstIndex(props);
    }
    if (props.value !== this.props.value) {
      this.setState({ inputValue: props.value ?? "" });
    }
  }

  override componentDidUpdate(props: Readonly<SelectProps>, state: Readonly<SelectState>): void {
    if (!this.isShowPortal()) {
      return;
    }
    const { needFiltered, inputValue } = this.state;
    const isSearched = needFiltered !== state.needFiltered || inputValue !== state.inputValue;
    // In a multiple choice the list stands still while the player ticks its rows.
    const isMoved = !this.props.multiSelect && this.findFirstIndex(props) !== this.findFirstIndex(this.props);
    if (needFiltered && isSearched) {
      this.rowsRef.current?.scrollToTop();
    } else if (!state.portalActive || isSearched || isMoved) {
      this.rowsRef.current?.scrollToChoice();
    }
  }

  /** The items that the list shows. */
  getItems(): readonly SelectItem[] {
    const { items = [], searchFromBeginning = false, emptyFindText = "" } = this.props;
    const { needFiltered, inputValue } = this.state;
    return needFiltered ? filterItems(items, inputValue, searchFromBeginning, emptyFindText) : items;
  }

  /** What a screen reader reads while the list is open: the chosen row or, during a search, the one that Enter takes. */
  private findCurrent(): SelectRow | undefined {
    const { needFiltered, inputValue } = this.state;
    const rows = this.getItems().filter(isRow);
    if (!needFiltered) {
      return rows.find(({ selected }) => selected);
    }
    return this.props.onTextChange ? undefined : findBest(rows, inputValue);
  }

  /** Phones tell of no row as long as the player types: that there is none has to be said. */
  private renderNothingFound(): ComponentChildren {
    const [row, ...others] = this.isShowPortal() && this.state.needFiltered ? this.getItems().filter(isRow) : [];
    return (
      <View key="nothing" className="heard-only" role="status">
        {row?.disabled && others.length === 0 && row.text}
      </View>
    );
  }

  protected override getRowId({ key }: SelectRow): string | undefined {
    return this.currentRow && key === this.currentRow.key ? `${this.listId}-current` : undefined;
  }

  /** What a screen reader hears of the list. */
  private getStates(): States {
    const isShown = this.isShowPortal();
    return {
      "aria-haspopup": "listbox",
      "aria-expanded": isShown,
      "aria-controls": isShown ? this.listId : undefined,
      "aria-activedescendant": this.currentRow && `${this.listId}-current`,
    };
  }

  isShowPortal(): boolean {
    const { useSearch, hidePortalFromEmptySearchField } = this.props;
    const { portalActive, needFiltered, inputValue } = this.state;
    const isWaiting = useSearch && hidePortalFromEmptySearchField && !(needFiltered && inputValue);
    return portalActive && !isWaiting;
  }

  showPortal(): void {
    // Once it is open, a tap into the search field must not take away what the player is typing.
    if (!this.state.portalActive) {
      this.setState({ portalActive: true, needFiltered: Boolean(this.props.useSearch && this.props.value) });
    }
  }

  hidePortal(): void {
    if (this.state.portalActive) {
      this.setState({ portalActive: false, needFiltered: false });
      this.props.onClose?.();
    }
  }

  togglePortal(): void {
    if (this.isShowPortal()) {
      this.hidePortal();
    } else {
      this.showPortal();
    }
  }

  onPrev(): unknown {
    return this.moveTo(-1);
  }

  onNext(): unknown {
    return this.moveTo(1);
  }

  /** Goes to the next item that can be chosen, at most one place beyond either end of the list. */
  private moveTo(step: 1 | -1): false | undefined {
    const { items = [], multiSelect } = this.props;
    if (items.length === 0 || (step > 0 && this.currentItem >= items.length)) {
      return undefined;
    }
    this.showPortal();
    let index = this.currentItem + step;
    while (index in items && !canChoose(items[index])) {
      index += step;
    }
    this.currentItem = Math.max(-1, Math.min(index, items.length));
    const item = items[this.currentItem];
    if (!multiSelect && isRow(item)) {
      this.props.onItemSelect?.(item.value);
    }
    // The page must not scroll away under the list.
    return false;
  }

  onSelect(): false {
    if (!this.isShowPortal()) {
      this.showPortal();
    } else if (!this.props.multiSelect) {
      this.hidePortal();
    }
    return false;
  }

  onClose(): false | undefined {
    // With no list to close, the key is for a popup around the select.
    const isOpen = this.isShowPortal();
    this.hidePortal();
    return isOpen ? false : undefined;
  }

  onItemClick(value: unknown, event: MouseEvent): void {
    this.props.onItemSelect?.(value);
    if (!this.props.multiSelect && this.state.portalActive) {
      this.hidePortal();
      ignoreSecondTap(event, this.getParam("isTouchScreen"));
    }
  }

  private readonly onButtonTap = (event?: MouseEvent): void => {
    if (event) {
      this.togglePortal();
      ignoreSecondTap(event, this.getParam("isTouchScreen"));
    } else {
      this.onSelect();
    }
  };

  onTextChange(shown: string, text: string): void {
    if (text === shown) {
      this.setState({ needFiltered: false });
    } else {
      this.setState({ portalActive: true, needFiltered: true, inputValue: text });
    }
    this.props.onTextChange?.(text);
  }

  /** Screen readers press the select itself, which has no tap of its own. */
  private readonly onOwnTap = (event: MouseEvent): void => {
    if (event.target === event.currentTarget && !this.props.disabled) {
      this.togglePortal();
    }
  };

  private readonly onInputFocus = (): void => this.showPortal();

  /** A key for the open list must not answer the popup around the select, or close the widget. */
  private readonly onInputKeyDown = (event: KeyboardEvent): void => {
    if (!["Enter", "Escape"].includes(event.key) || event.isComposing) {
      return;
    }
    if (event.key === "Enter" && this.isShowPortal()) {
      this.chooseFound(findBest);
    }
    if (this.onClose() === false) {
      event.stopPropagation();
    }
  };

  /** Takes what the player has typed for a row. */
  private chooseFound(find: typeof findBest): void {
    const { needFiltered, inputValue } = this.state;
    // An owner who takes any text has it already: 10 must not become 100.
    const row = needFiltered && !this.props.onTextChange && find(this.getItems(), inputValue);
    if (row) {
      this.props.onItemSelect?.(row.value);
    }
  }

  private readonly onInputTap = ({ target }: MouseEvent): void => {
    this.showPortal();
    // The text of the chosen row makes way for the first letter of a search.
    if (!this.state.needFiltered && !this.props.value) {
      this.getParam("helperModel").selectAllText(target as HTMLInputElement);
    }
  };

  private isOwn(target: EventTarget | null): boolean {
    const elements = [this.popup, this.contentRef.current];
    return target instanceof Node && elements.some((element) => element?.contains(target));
  }

  private readonly onClickOutside = ({ target }: Event): void => {
    if (!this.isOwn(target)) {
      this.leave();
    }
  };

  /** Who has written a name to its end has chosen it. */
  private leave(): void {
    if (this.isShowPortal()) {
      this.chooseFound(findSame);
    }
    this.hidePortal();
  }

  /** The player goes on to something else with the keyboard, or puts the on-screen keyboard of a search away. */
  private readonly onLeave = ({ relatedTarget }: FocusEvent): void => {
    const { useSearch, hideButtonIfPortalActive } = this.props;
    // A field that makes room for the list loses the focus, too.
    if (relatedTarget ? !this.isOwn(relatedTarget) : useSearch && !hideButtonIfPortalActive) {
      this.leave();
    }
  };

  private readonly onBlur = (event: FocusEvent): void => {
    this.onLeave(event);
    this.props.onBlur?.(event);
  };

  /** A list that is narrower than its box looks torn off. */
  private readonly widenPopup = (): void => {
    if (this.popup) {
      this.popup.style.minWidth = `${this.contentRef.current?.offsetWidth ?? 0}px`;
    }
  };

  private readonly updatePopupRef = (popup: HTMLElement | null): void => {
    this.popup = popup;
    // A press on the list must not take the focus, and with it the on-screen keyboard, from the search field.
    popup?.addEventListener("mousedown", (event) => event.preventDefault());
  };

  getClassName(): string {
    const { baseClassName, className, disabled, checkSelectDefaultValue } = this.props;
    return clsx(blockClasses(this.props), className, this.getUseClasses(String(baseClassName), this.props.useText), {
      [`${baseClassName}_disabled`]: disabled,
      isOpened: this.isShowPortal(),
      isActive: checkSelectDefaultValue && this.isNotDefaultValue(),
    });
  }

  getPopupClassName(): string {
    const { popupVariant, variant, popupColor, color, popupClassName, items = [] } = this.props;
    const baseClassName = `${this.props.baseClassName}__popup`;
    const useText = items.some((item) => !isRow(item) || item.useText !== false);
    return clsx(
      blockClasses({ baseClassName, variant: popupVariant ?? variant, color: popupColor ?? color }),
      `${baseClassName}${useText ? "_use_text" : ""}_use_icon`,
      `columns-${this.getNumberOfColumns()}`,
      popupClassName,
      this.getUseClasses(baseClassName, useText),
    );
  }

  renderButton(): ComponentChildren {
    const { baseClassName, disabled, tabIndex = -1, tooltip, tooltipPlace, buttonText } = this.props;
    const { useIcon, icon, iconColor, iconClassName, useImage, imageUrl, imageClassName } = this.props;
    const { useText, useArrow, placeholder } = this.props;
    const text = buttonText ?? this.getContentText();
    const Button = this.getComponent("Button");
    return (
      <Button
        key="button"
        className={`${baseClassName}__button`}
        // What it does and shows is told by the select around it.
        role="none"
        disable={disabled}
        // The tab key stops once: at the select itself, where it takes the focus.
        tabIndex={tabIndex > -1 ? -1 : 0}
        tooltip={tooltip}
        tooltipPlace={tooltipPlace}
        onTouchTap={this.onButtonTap}
      >
        {useIcon && this.renderIcon(clsx(`${baseClassName}__button_icon`, iconClassName), icon, iconColor)}
        {useImage && this.renderImage(clsx(`${baseClassName}__button_image`, imageClassName), imageUrl)}
        {useText && (
          <Text
            webTag="span"
            className={clsx(`${baseClassName}__button_text`, !text && "placeholder")}
            // An open list says itself what is chosen.
            aria-hidden={this.isShowPortal()}
          >
            {text || placeholder}
          </Text>
        )}
        {useArrow && <View className={`${baseClassName}__button_arrow`} />}
      </Button>
    );
  }

  renderInputField(): ComponentChildren {
    const { baseClassName, placeholder, disabled, value } = this.props;
    const { needFiltered, inputValue } = this.state;
    const shown = value || this.getContentText();
    const Input = this.getComponent("INPUT");
    return (
      <Input
        key="input"
        className={`${baseClassName}__input`}
        placeholder={placeholder}
        disabled={disabled}
        value={needFiltered ? inputValue : shown}
        onChange={bindCache(this, this.onTextChange, shown)}
        onFocus={this.onInputFocus}
        onKeyDown={this.onInputKeyDown}
        onTouchTap={this.onInputTap}
        role="combobox"
        aria-label={placeholder}
        states={{ ...this.getStates(), "aria-autocomplete": "list" }}
        {...this.getThemeStyle("input")}
      />
    );
  }

  renderControl(): ComponentChildren {
    return this.props.useSearch ? this.renderInputField() : this.renderButton();
  }

  private renderPopupTitle(): ComponentChildren {
    const { baseClassName, popupTitle } = this.props;
    return popupTitle ? (
      <View key="title" className={`${baseClassName}__popup__title`}>
        <Text className={`${baseClassName}__popup__title__text`}>{popupTitle}</Text>
      </View>
    ) : null;
  }

  private renderRows(): ComponentChildren {
    // An empty text takes no room.
    const items = this.getItems().filter((item) => item !== "");
    const { popupTitle, placeholder, multiSelect, useSearch } = this.props;
    const content = this.contentRef.current;
    const field = useSearch ? content?.querySelector("input") : content?.parentElement;
    const ScrollPanel = this.getComponent("ScrollPanel");
    const rows = (
      <SelectRows
        key="rows"
        ref={this.rowsRef}
        id={this.listId}
        states={{
          "aria-label": popupTitle || placeholder,
          "aria-labelledby": (!popupTitle && field?.getAttribute("aria-labelledby")) || undefined,
          "aria-multiselectable": multiSelect,
        }}
        className={`${this.props.baseClassName}__popup_items`}
        items={items}
        columns={this.getNumberOfColumns()}
        current={items.findIndex((item) => isRow(item) && item.selected)}
        renderItem={(item) => this.renderSelectItem(item)}
        renderLines={(hidden) => this.renderSelectLines(hidden)}
        onClickOutside={this.onClickOutside}
      />
    );
    return this.props.useScroll ? <ScrollPanel key="scroll">{rows}</ScrollPanel> : rows;
  }

  renderPopup(): ComponentChildren {
    const { place, targetAnchor, anchor, targetAnchorOther, anchorOther, switchPlace } = this.props;
    const { target, allowFitInWindow, useSearch, popupUseTargetWidth } = this.props;
    const PopupComponent = this.getComponent("PopupComponent");
    return (
      <PopupComponent
        className={this.getPopupClassName()}
        popupRef={this.updatePopupRef}
        onBeforeUpdate={this.widenPopup}
        target={target ?? this.contentRef.current}
        {...{ place, targetAnchor, anchor, targetAnchorOther, anchorOther, switchPlace }}
        // The list must not cover the field that the player types in.
        allowFitInWindow={useSearch ? false : allowFitInWindow}
        useTargetWidth={popupUseTargetWidth && this.getNumberOfColumns() === 1}
      >
        {this.renderPopupTitle()}
        {this.renderRows()}
      </PopupComponent>
    );
  }

  renderPortal(): ComponentChildren {
    const PortalComponent = this.getComponent("PortalComponent");
    return (
      <PortalComponent key="portal" target={document.querySelector(".portals")}>
        {this.renderPopup()}
      </PortalComponent>
    );
  }

  renderContent(): ComponentChildren {
    const isShown = this.isShowPortal();
    return (
      <View
        key="content"
        className={`${this.props.baseClassName}__content`}
        ref={this.contentRef}
        // The list stands at the end of the page: who listens finds it here.
        aria-owns={isShown ? this.listId : undefined}
        onFocusOut={this.onLeave}
      >
        {!(isShown && this.props.hideButtonIfPortalActive) && this.renderControl()}
        {isShown && this.renderPortal()}
      </View>
    );
  }

  renderAfterContent(): ComponentChildren {
    return null;
  }

  override render() {
    const { visible, variant, style, disabled, useSearch, tabIndex } = this.props;
    const { autoFocus, activeFocusTrap, componentRef, useText, placeholder } = this.props;
    const isCombobox = variant !== "expanded" && !useSearch;
    this.currentRow = this.isShowPortal() ? this.findCurrent() : undefined;
    const Panel = this.getComponent("Panel");
    return visible ? (
      <Panel
        className={this.getClassName()}
        style={style}
        componentRef={componentRef}
        role={isCombobox ? "combobox" : undefined}
        aria-label={isCombobox ? (useText ? placeholder : this.getContentText()) : undefined}
        aria-disabled={isCombobox && disabled}
        states={isCombobox ? this.getStates() : undefined}
        autoFocus={autoFocus}
        activeFocusTrap={activeFocusTrap}
        tabIndex={disabled || useSearch ? -1 : tabIndex}
        hotKeysMap={this.getParam("navigationKeyMap")}
        hotKeysHandlers={this.hotKeysHandlers}
        onTouchTap={isCombobox ? this.onOwnTap : undefined}
        onBlur={this.onBlur}
      >
        {variant === "expanded" ? this.renderExpandedContent() : this.renderContent()}
        {useSearch && this.renderNothingFound()}
        {this.renderAfterContent()}
      </Panel>
    ) : null;
  }
}

/** A disabled row, a text and an element are passed over. */
function canChoose(item: SelectItem | undefined): boolean {
  return isRow(item) && !item.disabled;
}

declare module "../../../runtime/names/components" {
  interface Components {
    SELECT: typeof Select;
  }
}
