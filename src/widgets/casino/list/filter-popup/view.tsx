/*
 * Draws the full-screen popup of the list's filters and turns what the player does into scope
 * notifications, without changing a model itself. The filters, their items and the pending choices
 * are read from the list's screen model, the names of currencies from another one. A tap on an
 * item is sent as a temporary toggle, and the pending value that results is drawn over the one in
 * force. Apply, reset and close are only announced, too, so nothing here stores or discards a
 * choice.
 */
import clsx from "clsx";
import type { ModelDeclarations } from "../../../../runtime/components/base-container";
import { blockClasses } from "../../../../runtime/components/block-classes";
import { PokerWidgetBaseContainer } from "../../../../runtime/components/scope-container";
import type { TextKey } from "../../../../runtime/names/texts";
import type { CurrencyInfoData } from "../../../../runtime/records/currency-info-data";
import { ANY, type CasinoFilterId, type FilterItem } from "../filters";
import { type ListContainerProps, listContainerProps } from "../list-container";
import type { CasinoGameListFields } from "../model";

/**
 * Serves twice: as the fields asked of the model and, by its literal types, as the shape of
 * `screenModel`. Without `as const` the names would widen to plain strings and that type would be
 * lost.
 */
const FIELDS = ["elements", "elementItems", "temporaryElements", "categories", "providersInfo"] as const;

interface State {
  screenModel: Pick<CasinoGameListFields, (typeof FIELDS)[number]> | null;
  currenciesModel: { currencyList: readonly CurrencyInfoData[] } | null;
}

interface FilterPopupProps extends ListContainerProps {
  /** The popup among the screens over the widget. */
  id?: number;
  modal?: boolean;
}

/** All filters at once. What the player chooses counts when it is applied. */
export class WidgetCasinoGameFilterContainer extends PokerWidgetBaseContainer<FilterPopupProps, State> {
  static defaultProps = listContainerProps("WIDGET_CASINO_GAME_FILTER_CONTAINER", "WidgetCasinoGameFilterContainer");

  /**
   * The keys must match those of `State`, where the rest of the class reads the fields.
   */
  override models(): ModelDeclarations {
    return {
      screenModel: { model: "WIDGET_CASINO_GAME_LIST_SCREEN_MODEL", fields: FIELDS, scope: true },
      currenciesModel: {
        model: "POKER_WIDGET_CURRENCIES_MODEL",
        fields: ["currencyList"],
        scope: this.getWidgetsScopeName(),
      },
    };
  }

  private readonly onClose = (): void => this.sendScopeNotification("CASINO_HIDE_FILTER_PANEL", { id: this.props.id! });

  private readonly onApply = (): void => this.sendScopeNotification("SAVE_FILTERS");

  private readonly onReset = (): void => this.sendScopeNotification("RESET_FILTERS");

  /**
   * A switch has no item, so `value` is left out rather than sent as undefined: "wcft-only-new"
   * gives just its id. ANY is -1, not undefined, and is sent like other items.
   */
  private readonly onItemSelect = ({ id, value }: { id: string; value?: unknown }): void =>
    this.sendScopeNotification("FILTER_TEMPORARY_TOGGLE_VALUE", {
      id: id as CasinoFilterId,
      ...(value !== undefined && { value: value as FilterItem }),
    });

  /** The filters as they would be. What is searched for stands on the pages themselves. */
  private getElements() {
    // Until the model is there, the empty defaults lead to an empty list of filters. Further down,
    // `??` lets a pending `false` win: a switch that is on and has been tapped off is drawn as
    // off.
    const { elements = {}, temporaryElements = {}, elementItems = {} } = this.state.screenModel ?? {};
    const helper = this.getScopeParam("widgetCasinoFilterHelper");
    const wanted = this.getScopeParam("widgetCasinoFilters");
    // `elements` can hold more than the operator wants: categories and providers are added on
    // reset for the sake of their tiles. Without the check against `wanted` they would turn up
    // here.
    return Object.values(elements)
      .filter(({ id, elementType }) => elementType !== "text" && wanted.includes(id))
      .map((element) => ({
        ...element,
        value: temporaryElements[element.id] ?? helper.getElementValue(element),
        items: element.listKey && elementItems[element.listKey],
        label: this.getLocalizedString(element.id as TextKey),
      }));
  }

  private getItemText(id: CasinoFilterId, item: FilterItem): string | undefined {
    // Has to come first: ANY is in none of the lists below, and ruling it out leaves `item` a
    // string, fit to look up a provider by.
    if (item === ANY) {
      return this.getLocalizedString("w-cgfc-filter-any");
    }
    const { categories, providersInfo } = this.state.screenModel!;
    switch (id) {
      case "wcft-categories":
        return categories?.find(({ key }) => key === item)?.name;
      case "wcft-providers":
        return providersInfo[item]?.name;
      case "wcft-currencies":
        return this.state.currenciesModel?.currencyList.find(({ isoCode }) => isoCode === item)?.fullName;
      default:
        return "";
    }
  }

  private getChosenText(id: CasinoFilterId, value: readonly FilterItem[]): string {
    // ANY outweighs whatever stands beside it, so [-1, "a"] reads as the text for any alone. An
    // item without a known name becomes an empty piece between the commas.
    const chosen: readonly FilterItem[] = value.includes(ANY) ? [ANY] : value;
    return chosen.map((item) => this.getItemText(id, item)).join(", ");
  }

  private renderFilters() {
    const Filters = this.getComponent("FILTERS");
    return (
      <Filters
        className={`${this.props.baseClassName}__filters`}
        elements={this.getElements()}
        // New functions each time: the names that they give may have changed.
        getTextItem={({ item, element }) => this.getItemText(element.id as CasinoFilterId, item)}
        getSelectBoxContentText={({ id, value }) => this.getChosenText(id as CasinoFilterId, value as FilterItem[])}
        isSelected={({ item, value }) => value.includes(item)}
        onItemSelect={this.onItemSelect}
        // One long list is read faster than columns, and fits a phone.
        elementProps={{ maxColumnItems: -1, switchPlace: false }}
        {...this.getThemeStyle("filters")}
      />
    );
  }

  /**
   * The key names three things: the element among its siblings, its class and its theme style.
   * "apply" gets `__apply_button` and `__action`, the close button only its own class. Of the
   * spreads the later wins: the style of the single button over that of all buttons, and both over
   * `props`.
   */
  private renderButton(key: "close_action" | "apply" | "reset", onTouchTap: () => void, props: object) {
    const Button = this.getComponent("SIMPLE_BUTTON");
    const { baseClassName } = this.props;
    return (
      <Button
        key={key}
        className={clsx(`${baseClassName}__${key}_button`, key !== "close_action" && `${baseClassName}__action`)}
        tabIndex={0}
        onTouchTap={onTouchTap}
        {...props}
        {...this.getThemeStyle("buttons")}
        {...this.getThemeStyle(key)}
      />
    );
  }

  override render() {
    const { baseClassName, className, modal } = this.props;
    const Popup = this.getWidgetsScopePrototypeComponent("PokerWidgetsPopupComponent");
    const Scroll = this.getComponent("ScrollPanel");
    const block = `${baseClassName}__block`;
    const title = this.getLocalizedString("w-cglf-title");
    return (
      <Popup
        className={clsx(blockClasses(this.props), className)}
        aria-label={title}
        modal={modal}
        variant="fullscreen"
        onClose={this.onClose}
      >
        <div class={`${baseClassName}__content`}>
          <div class={`${block} top`}>
            <div class={`${baseClassName}__title`}>
              <div class={`${baseClassName}__title_text`}>{title}</div>
            </div>
            {this.renderButton("close_action", this.onClose, {
              text: this.getLocalizedString("pw-cancel"),
              useText: false,
              useIcon: true,
              icon: "close_popup",
            })}
          </div>
          <div class={`${block} fields`}>
            <Scroll>{this.renderFilters()}</Scroll>
          </div>
          <div class={`${block} actions`}>
            {this.renderButton("apply", this.onApply, { text: this.getLocalizedString("w-cglf-apply-text") })}
            {this.renderButton("reset", this.onReset, { text: this.getLocalizedString("w-cglf-reset-text") })}
          </div>
        </div>
      </Popup>
    );
  }
}

/**
 * Gives the name its type for lookups; the component itself is registered in the `params` of the
 * popup's part.
 */
declare module "../../../../runtime/names/components" {
  interface Components {
    WIDGET_CASINO_GAME_FILTER_CONTAINER: typeof WidgetCasinoGameFilterContainer;
  }
}
