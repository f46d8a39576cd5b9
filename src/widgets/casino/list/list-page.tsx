import clsx from "clsx";
import type { ComponentChildren } from "preact";
import { PokerWidgetBaseContainer } from "../../../runtime/components/scope-container";
import type { TextKey } from "../../../runtime/names/texts";
import { NothingFound } from "../../shared/nothing-found";
import { OutsideFrame } from "../../shared/outside-frame";
import type { ListContainerProps } from "./list-container";
import { getGameFrameId } from "./model";

/** Where the theme says what the fields of a search look like. */
export const FORM = { type: "FORM_COMPONENT", variant: "default", color: "dark" };

interface SearchField {
  label: TextKey;
  placeholder: TextKey;
  value: string;
  onChange: (text: unknown) => void;
}

/** What the pages of the list have in common: their search, the way to the filters, and a game that is played in their place. */
export class ListPage<S = object> extends PokerWidgetBaseContainer<ListContainerProps, S> {
  protected isPhone(): boolean {
    return this.getWidgetsScopeParam("design") === "phone";
  }

  /** Thousands of games are never changed in place: to copy them would take longer than the letter that was typed. */
  override getModelData(key: string, name: string, fields?: readonly string[] | null, all?: boolean) {
    return super.getModelData(key, name, fields, all, false);
  }

  /** What has been found lies below the keyboard. */
  private readonly onSearchEnd = ({ target }: KeyboardEvent): void => {
    if (this.isPhone()) {
      (target as HTMLElement).blur();
    }
  };

  protected renderSearchField({ label, placeholder, value, onChange }: SearchField) {
    const FormField = this.getComponent("FORM_FIELD");
    const Input = this.getComponent("INPUT");
    const hint = this.getLocalizedString(placeholder);
    const useLabel = !this.isPhone() && this.getWidgetsScopeParam("wrapper") === "qt";
    return (
      <FormField
        key="search-input"
        className={`${this.props.baseClassName}__form_field input_form_field search-input`}
        label={useLabel ? this.getLocalizedString(label) : hint}
        useLabel={useLabel}
        {...this.getThemeStyle("form_fields", FORM)}
      >
        <Input
          className={`${this.props.baseClassName}__form_input`}
          value={value}
          placeholder={hint}
          tabIndex={0}
          inputMode="search"
          onChange={onChange}
          onSubmitEditing={this.onSearchEnd}
          {...this.getThemeStyle("search_inputs", FORM)}
          withIcon
          icon="search"
        />
      </FormField>
    );
  }

  protected renderNothingFound(isEmpty: boolean) {
    const text = this.getLocalizedString("w-casino-game-list-nothing-found");
    return <NothingFound className="casino-nothing-found" isEmpty={isEmpty} text={text} />;
  }

  /** Search and filters: below what they find, on phones above it and above the keyboard. Keys always get there first. */
  protected renderBottomPanel(fields: ComponentChildren, button?: ComponentChildren) {
    const { baseClassName } = this.props;
    const withFilterButton = this.isPhone();
    return (
      <div key="bottom_panel" class={clsx(`${baseClassName}__bottom_panel casino-search-panel`, { withFilterButton })}>
        {fields && (
          // Themes know fields of forms by their first class.
          <div class={`FormComponent_v_default ${baseClassName}__search_form casino-search-form`}>{fields}</div>
        )}
        {withFilterButton ? this.renderFilterButton() : button}
      </div>
    );
  }

  private readonly onFilterTap = (): void => this.sendScopeNotification("CASINO_SHOW_FILTER_PANEL");

  /** Phones have no room for the filters themselves. */
  private renderFilterButton() {
    return this.renderButton("filter_button", "w-cgl-filters-button-text", this.onFilterTap, {
      icon: "filter",
      useText: false,
    });
  }

  protected renderButton(key: string, text: TextKey, onTouchTap: (event?: MouseEvent) => void, look: object = {}) {
    const Button = this.getComponent("SIMPLE_BUTTON");
    return (
      <Button
        key={key}
        className={`${this.props.baseClassName}__${key}`}
        text={this.getLocalizedString(text)}
        useIcon
        tabIndex={0}
        onTouchTap={onTouchTap}
        {...this.getThemeStyle(key)}
        {...look}
      />
    );
  }

  /** Each start has a frame of its own: in a reused one the former game would play on. */
  protected renderGameInIframe(url: string): ComponentChildren {
    const { baseClassName } = this.props;
    return (
      <div
        key="game_in_frame"
        id={getGameFrameId(this.getScopeName())}
        class={`${baseClassName}__game_in_frame casino-game-frame`}
      >
        <OutsideFrame
          key={url}
          className={`${baseClassName}__iframe`}
          spinnerClassName={`${baseClassName}__spinner_block`}
          title={this.getLocalizedString("pwcp-game-list")}
          src={url}
        />
      </div>
    );
  }
}
