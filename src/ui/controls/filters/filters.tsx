/*
 * Draws a set of filters in the layout that variant names and turns each press into a call to the
 * owner. Rendering goes from render through renderContent to a layout, which gets the control of
 * each element from renderControl or, for rows of tabs, from renderTabs directly. Handlers are
 * bound to an element's id or an item's key, and that is how a press finds its way back to the
 * right filter. No choice is stored here: values, labels and items are worked out from the props
 * on each render, by the owner's getter where there is one and otherwise from the element.
 */
import clsx from "clsx";
import type { ComponentChildren, VNode } from "preact";
import { bindCache } from "../../../runtime/bind-cache";
import { BaseContainer } from "../../../runtime/components/base-container";
import { blockClasses } from "../../../runtime/components/block-classes";
import { Text, View } from "../../../runtime/components/view";
import type { SelectProps } from "../select/select-props";
import type { TabButtonsRowProps } from "../tabs/tab-buttons-row";

/** A filter: a list of choices, a switch, a text, or a gap between others. */
export interface FilterPanelElement {
  /**
   * Serves as key, as class name and as the name under which the owner hears of a choice, so it
   * should be unique within the set.
   */
  id: string;
  /** "list", "bool", "text" or "empty"; others draw nothing. */
  elementType?: string;
  // What an owner's callbacks may tell instead.
  value?: unknown;
  /**
   * With fewer than two items a list gets no control. Only as the active list of "multi_page" are
   * its items drawn whatever their number.
   */
  items?: readonly unknown[];
  label?: string;

  /**
   * Used by selects only; tabs and list buttons ignore it.
   */
  defaultValue?: unknown;
  /** Several items can be chosen. */
  multiSelection?: boolean;
  /** In a row of tabs the chosen one can be pressed again. */
  toggleButtons?: boolean;
  /**
   * Passed on with each item; the select itself is drawn without an icon either way.
   */
  useIcon?: boolean;
  /** Classes of its own. */
  filterType?: string;
  className?: string;
  /** "select" keeps a list from becoming a row of tabs in the layout "rows". */
  contentType?: string;
}

/** An item of a list, with the filter and what is chosen there. */
interface ItemOfFilter {
  // biome-ignore lint/suspicious/noExplicitAny: the owner knows what its items are
  item: any;
  element: FilterPanelElement;
  // biome-ignore lint/suspicious/noExplicitAny: the owner knows what its values are
  value: any;
}

export interface FiltersProps {
  baseClassName?: string;
  className?: string;
  /**
   * "inline", "page" and "table_filters" share the plain layout of one field after another.
   * "table_filters" differs in that only switches keep their labels.
   */
  variant?: "inline" | "rows" | "columns" | "table_filters" | "page" | "multi_page" | "list";
  elements?: readonly FilterPanelElement[];
  /** In the layout "multi_page": the list whose items fill the panel. */
  activeElementId?: string;
  // Where the theme says what the controls look like.
  themeKeyTabs?: string;
  themeKeyCheckboxes?: string;
  themeKeySelect?: string;
  themeKeyListButton?: string;
  /** Tabs on a page of a row. */
  maxButtons?: number;
  /** The side on which selects open their lists. */
  listPlace?: SelectProps["place"];
  /** Labels stand in the controls, not beside them. */
  usePlaceholders?: boolean;
  /** For all selects and list buttons. */
  elementProps?: object;
  /** The head of the column with the switches. */
  columnDefaultLabel?: string;
  /**
   * Spread last over the row of tabs, so it can replace anything set there, the click handler
   * included.
   */
  propsForTabButtonsRow?: TabButtonsRowProps;
  elementWrapperClassName?: string;
  /** Gives what stands in the place of a control. */
  renderCustomControl?: (control: VNode, element: FilterPanelElement) => ComponentChildren;

  /**
   * A getter that is given decides alone: when it returns undefined, the element's own field is
   * not used instead.
   */
  getElementValue?: (element: FilterPanelElement) => unknown;
  getElementLabelText?: (element: FilterPanelElement) => string | undefined;
  getElementItems?: (element: FilterPanelElement) => readonly unknown[] | undefined;
  /**
   * Without it the item itself is the key, so items that are objects need this getter.
   */
  getKeyItem?: (item: ItemOfFilter) => string | number;
  getValueItem?: (item: ItemOfFilter) => unknown;
  getTextItem?: (item: ItemOfFilter) => string | undefined;
  /**
   * Without it no item counts as selected, even when the element's value names one.
   */
  isSelected?: (item: ItemOfFilter) => boolean;
  getIconItem?: (item: ItemOfFilter) => string | undefined;
  getClassItem?: (item: ItemOfFilter) => string | undefined;
  /** What a list shows as chosen; the texts of its chosen items when left out. */
  getSelectBoxContentText?: (element: FilterPanelElement) => string;

  /** An item was chosen; without a value: a switch was pressed. */
  onItemSelect?: (choice: { id: string; value?: unknown }) => void;
  onChangeValue?: (text: { id: string; value: string }) => void;
  onChangeActiveElementId?: (id: string) => void;
}

/**
 * What the owner's getters say of one item, gathered in the shape that selects and rows of tabs
 * take. The key finds the item again after a press, and the value is what the owner is told.
 */
interface ListItem {
  key: string | number;
  value: unknown;
  text?: string;
  selected: boolean;
  icon?: string;
  className?: string;
  useText: true;
  useIcon: boolean;
}

/** Filters side by side, one below the other or over a table. The owner holds what is chosen, and is told of each change. */
export class Filters extends BaseContainer<FiltersProps> {
  static readonly defaultProps = {
    t: "FILTERS",
    baseClassName: "Filters",
    className: "",
    variant: "inline",
    color: "dark",
    elements: [],
    activeElementId: "",
    themeKeyTabs: "tabs",
    themeKeyCheckboxes: "checkboxes",
    themeKeySelect: "select_boxes",
    themeKeyListButton: "list_button",
    maxButtons: 5,
    listPlace: "bottom",
    usePlaceholders: false,
    columnDefaultLabel: "",
  } as const;

  /**
   * Default props replace only undefined, so a null from the owner is turned into an empty set
   * here.
   */
  private get elements(): readonly FilterPanelElement[] {
    return this.props.elements ?? [];
  }

  // What the player does

  private onItemSelect(id: string, value: unknown): void {
    // The id is bound when the control is drawn and the value comes from the control: choosing
    // "omaha" in the filter "game" tells { id: "game", value: "omaha" }.
    this.props.onItemSelect?.({ id, value });
  }

  /**
   * Bound both to the checkbox and to the field around it, so that a press on the label counts
   * too.
   */
  private onSwitch(id: string, event?: Event): void {
    // The field around it would press it once more.
    event?.stopPropagation();
    this.props.onItemSelect?.({ id });
  }

  /**
   * The owner is promised a string, so a control that reports the number 5 tells it "5".
   */
  private onText(id: string, value: unknown): void {
    this.props.onChangeValue?.({ id, value: String(value) });
  }

  private onListButton(id: string, event?: Event): void {
    // In "multi_page" the field around the button has this same handler, so without the stop one
    // press would tell the id twice.
    event?.stopPropagation();
    this.props.onChangeActiveElementId?.(id);
  }

  private onItemRow(key: string | number, event?: Event): void {
    event?.stopPropagation();
    // Looks the item up again by its key in the current props. If the list has been closed or the
    // item has gone since it was drawn, the press does nothing. Keys are compared strictly, so 1
    // does not find "1", and of two equal keys the first wins.
    const list = this.getActiveList();
    const item = list && this.getListItems(list).find((other) => other.key === key);
    if (item) {
      this.onItemSelect(list.id, item.value);
    }
  }

  /**
   * Decides what a press on a field beside its control does: it flips a switch, or opens a list in
   * "multi_page". Selects and texts get no handler.
   */
  private getWrapperHandler({ id, elementType }: FilterPanelElement) {
    if (elementType === "bool") {
      return bindCache(this, this.onSwitch, id);
    }
    const opensList = elementType === "list" && this.props.variant === "multi_page";
    return opensList ? bindCache(this, this.onListButton, id) : undefined;
  }

  // What the owner says of a filter

  private getActiveList(): FilterPanelElement | undefined {
    const { variant, activeElementId } = this.props;
    // An id that matches no element gives undefined, and renderContent then draws all filters as
    // if no list were open. Outside "multi_page" the id has no effect.
    return variant === "multi_page" ? this.elements.find(({ id }) => id === activeElementId) : undefined;
  }

  private getValue(element: FilterPanelElement): unknown {
    const { getElementValue } = this.props;
    return getElementValue ? getElementValue(element) : element.value;
  }

  private getLabel(element: FilterPanelElement): string | undefined {
    const { getElementLabelText } = this.props;
    return getElementLabelText ? getElementLabelText(element) : element.label;
  }

  /**
   * Hiding labels through "table_filters" does not bring placeholders; only usePlaceholders does.
   */
  private getPlaceholder(element: FilterPanelElement): string | undefined {
    return this.props.usePlaceholders ? this.getLabel(element) : undefined;
  }

  /**
   * For the items "omaha" and "stud" with the value ["stud"], an isSelected that looks the item up
   * in the value gives two entries, the first with selected false and the second with selected
   * true. The list is built anew on each call, so the owner's getters should be cheap and free of
   * side effects.
   */
  private getListItems(element: FilterPanelElement): ListItem[] {
    const { getElementItems, getKeyItem, getValueItem, getTextItem, isSelected, getIconItem, getClassItem } =
      this.props;
    const items = getElementItems ? getElementItems(element) : element.items;
    const value = this.getValue(element);
    // Missing items count as an empty list, which callers then treat as having nothing to choose.
    return (items ?? []).map((item) => {
      const given = { item, element, value };
      return {
        key: getKeyItem ? getKeyItem(given) : (item as string),
        value: getValueItem ? getValueItem(given) : item,
        text: getTextItem?.(given),
        selected: isSelected?.(given) ?? false,
        icon: getIconItem?.(given),
        className: getClassItem?.(given),
        useText: true,
        useIcon: Boolean(element.useIcon),
      };
    });
  }

  // Controls

  private renderControl(element: FilterPanelElement): VNode | null {
    switch (element.elementType) {
      case "list":
        return this.renderList(element);
      case "bool":
        return this.renderSwitch(element);
      case "text":
        return this.renderInput(element);
      case "empty":
        return <View className="empty_filter" />;
      default:
        return null;
    }
  }

  /** With a single item there is nothing to choose. */
  private renderList(element: FilterPanelElement): VNode | null {
    const items = this.getListItems(element);
    if (items.length < 2) {
      return null;
    }
    // In "rows" only lists with the contentType "select" come this way, since renderRows draws the
    // others as tabs itself.
    switch (this.props.variant) {
      case "list":
        return this.renderTabs(element, items);
      case "multi_page":
        return this.renderListButton(element, items);
      default:
        return this.renderSelect(element, items);
    }
  }

  private renderSelect(element: FilterPanelElement, items: ListItem[]) {
    const { id, filterType, elementType, multiSelection, defaultValue } = element;
    // The popup gets the filter's type, classes and id as well, so that styles can address the
    // list of one filter. elementProps and then the theme's style are spread last and win over the
    // props set before them.
    const { baseClassName, className, listPlace, elementProps, themeKeySelect, getSelectBoxContentText } = this.props;
    const Select = this.getComponent("SELECT");
    return (
      <Select
        className="select_filter"
        popupClassName={clsx(
          `${baseClassName}__select_filter__popup`,
          [filterType, elementType, element.className, id],
          className,
        )}
        items={items}
        onItemSelect={bindCache(this, this.onItemSelect, id)}
        buttonText={getSelectBoxContentText?.(element)}
        useText
        useIcon={false}
        multiSelect={multiSelection}
        defaultValue={defaultValue as SelectProps["defaultValue"]}
        switchPlace
        place={listPlace}
        popupUseTargetWidth
        placeholder={this.getPlaceholder(element)}
        tabIndex={0}
        {...elementProps}
        {...this.getThemeStyle(`${themeKeySelect}`)}
      />
    );
  }

  private renderListButton(element: FilterPanelElement, items: ListItem[]) {
    const { elementProps, themeKeyListButton, getSelectBoxContentText } = this.props;
    // Texts are joined in the order of the items, not in that of choosing: with both selected the
    // button reads "OMAHA, STUD". With nothing chosen it is empty.
    const chosen = items.filter(({ selected }) => selected).map(({ text }) => text);
    const Button = this.getComponent("SIMPLE_BUTTON");
    return (
      <Button
        className="list_button"
        text={getSelectBoxContentText ? getSelectBoxContentText(element) : chosen.join(", ")}
        useText
        useIcon
        icon="menu_item_arrow_right"
        tabIndex={0}
        onTouchTap={bindCache(this, this.onListButton, element.id)}
        {...elementProps}
        {...this.getThemeStyle(`${themeKeyListButton}`)}
      />
    );
  }

  /**
   * Several choices also need tabs that can be pressed again, or a chosen one could not be taken
   * back, so multiSelection turns toggling on by itself. The key is needed because renderRows sets
   * several of these rows side by side.
   */
  private renderTabs({ id, multiSelection, toggleButtons }: FilterPanelElement, items: ListItem[]) {
    const { maxButtons, themeKeyTabs, propsForTabButtonsRow } = this.props;
    const TabButtonsRow = this.getComponent("TAB_BUTTONS_ROW");
    return (
      <TabButtonsRow
        key={id}
        className="select_row_buttons_filter"
        items={items}
        onButtonClick={bindCache(this, this.onItemSelect, id)}
        toggleButtons={Boolean(multiSelection || toggleButtons)}
        renderCount={maxButtons}
        {...this.getThemeStyle(`${themeKeyTabs}`)}
        {...propsForTabButtonsRow}
      />
    );
  }

  private renderSwitch(element: FilterPanelElement) {
    // Only the value true checks the box; 1 or "true" leaves it unchecked.
    const Checkbox = this.getComponent("CHECKBOX");
    return (
      <Checkbox
        className="checkbox_filter"
        checked={this.getValue(element) === true}
        tabIndex={0}
        onTouchTap={bindCache(this, this.onSwitch, element.id)}
        {...this.getThemeStyle(`${this.props.themeKeyCheckboxes}`)}
      />
    );
  }

  private renderInput(element: FilterPanelElement) {
    // The text shown is the one the owner gives, so the owner should store what onChangeValue
    // tells it and pass it back.
    const Input = this.getComponent("INPUT");
    return (
      <Input
        className="input_filter"
        value={this.getValue(element)}
        placeholder={this.getPlaceholder(element)}
        tabIndex={0}
        onChange={bindCache(this, this.onText, element.id)}
        {...this.getThemeStyle("inputs")}
      />
    );
  }

  // Layouts

  private customize(control: VNode, element: FilterPanelElement): ComponentChildren {
    // The owner can wrap the control or put something else in its place. Tabs drawn by renderRows
    // and the item rows of renderItems do not pass through here.
    const { renderCustomControl } = this.props;
    return renderCustomControl ? renderCustomControl(control, element) : control;
  }

  private renderElement(element: FilterPanelElement): ComponentChildren {
    const control = this.renderControl(element);
    // Checked before the field is drawn, so a filter without a control leaves no lone label
    // behind, and renderCustomControl is not asked about it.
    if (!control) {
      return null;
    }
    const { id, elementType, filterType, className } = element;
    // Switches keep their label whatever the layout, because a checkbox is given no placeholder
    // that could name it. Others lose theirs in "table_filters" or with usePlaceholders.
    const { baseClassName, variant, usePlaceholders, elementWrapperClassName } = this.props;
    const FormField = this.getComponent("FORM_FIELD");
    return (
      <FormField
        key={id}
        className={clsx(
          `${baseClassName}__element_wrapper`,
          [filterType, elementType, className],
          elementWrapperClassName,
          id,
        )}
        label={this.getLabel(element)}
        useLabel={elementType === "bool" || (variant !== "table_filters" && !usePlaceholders)}
        onTouchTap={this.getWrapperHandler(element)}
        {...this.getThemeStyle("form_fields")}
      >
        {this.customize(control, element)}
      </FormField>
    );
  }

  /**
   * Takes the whole set unless a layout passes the part it has sorted out.
   */
  private renderElements(elements = this.elements): ComponentChildren {
    return elements.map((element) => this.renderElement(element));
  }

  /** Short lists as tabs, the rest below them. */
  private renderRows(): ComponentChildren {
    const { baseClassName } = this.props;
    const isRow = ({ elementType, contentType }: FilterPanelElement) =>
      elementType === "list" && contentType !== "select";
    // Both parts use the same test, so each filter lands in exactly one of them and keeps its
    // order there.
    const rows = this.elements.filter(isRow);
    const others = this.elements.filter((element) => !isRow(element));
    return [
      rows.length > 0 && (
        <View key="list_elements" className={`${baseClassName}__list_elements`}>
          {rows.map((element) => {
            // These lists bypass renderList, so its rule that a choice needs two items is applied
            // again here.
            const items = this.getListItems(element);
            return items.length > 1 && this.renderTabs(element, items);
          })}
        </View>
      ),
      others.length > 0 && (
        <View key="other_elements" className={`${baseClassName}__other_elements`}>
          {this.renderElements(others)}
        </View>
      ),
    ];
  }

  private renderColumn(key: string, className: string, label: string | undefined, content: ComponentChildren) {
    // The block's name is also the stem for the classes of the head and the content, so all three
    // change together with baseClassName.
    const name = `${this.props.baseClassName}__column`;
    return (
      <View key={key} className={clsx(name, className)}>
        <Text className={`${name}__label`}>{label}</Text>
        <View className={`${name}__content`}>{content}</View>
      </View>
    );
  }

  /** A column for each filter, and one for all switches. */
  private renderColumns(): ComponentChildren {
    const isSwitch = ({ elementType }: FilterPanelElement) => elementType === "bool";
    const switches = this.elements.filter(isSwitch);
    // Switches leave their place among the others and are gathered in one last column. For a list,
    // a switch and a text the columns are list, text, switches.
    const columns = this.elements.filter((element) => !isSwitch(element));
    return [
      columns.map((element) => {
        const { id, filterType, elementType, className } = element;
        // A filter without a control still gets its column and head here, unlike in renderElement:
        // a list with one item shows its label over an empty content.
        const control = this.renderControl(element);
        const content = control && this.customize(control, element);
        return this.renderColumn(id, clsx(filterType, elementType, className, id), this.getLabel(element), content);
      }),
      switches.length > 0 &&
        this.renderColumn("column", "column", this.props.columnDefaultLabel, this.renderElements(switches)),
    ];
  }

  /** The items of one list, each with a switch. */
  private renderItems(element: FilterPanelElement): ComponentChildren {
    // The field and its checkbox have the same handler with the same key, so a press anywhere on
    // the row chooses the item. onItemRow stops the event, which keeps a press on the checkbox
    // from counting twice.
    const FormField = this.getComponent("FORM_FIELD");
    const Checkbox = this.getComponent("CHECKBOX");
    return this.getListItems(element).map(({ key, text, selected }) => (
      <FormField
        key={key}
        className={`${this.props.baseClassName}__element_wrapper`}
        label={text}
        onTouchTap={bindCache(this, this.onItemRow, key)}
        {...this.getThemeStyle("form_fields")}
      >
        <Checkbox
          checked={selected}
          tabIndex={0}
          onTouchTap={bindCache(this, this.onItemRow, key)}
          {...this.getThemeStyle("checkboxes")}
        />
      </FormField>
    ));
  }

  private renderContent(): ComponentChildren {
    // An open list takes the whole panel, and the other filters are not drawn until the owner
    // changes activeElementId.
    const list = this.getActiveList();
    if (list) {
      return this.renderItems(list);
    }
    switch (this.props.variant) {
      case "columns":
        return this.renderColumns();
      case "rows":
        return this.renderRows();
      default:
        return this.renderElements();
    }
  }

  override render() {
    const { baseClassName, className } = this.props;
    // An empty set draws nothing at all, not even the outer block. What counts is the number of
    // elements, so a set whose filters all lack a control still draws the block.
    return this.elements.length > 0 ? (
      <View className={clsx(blockClasses(this.props), className)}>
        <View className={`${baseClassName}__content`}>{this.renderContent()}</View>
      </View>
    ) : null;
  }
}

/**
 * Merges the name into the shared Components interface, so that it has a type there. This concerns
 * types only and registers nothing when the program runs.
 */
declare module "../../../runtime/names/components" {
  interface Components {
    FILTERS: typeof Filters;
  }
}
