/*
 * Draws a popup with an optional title, one text field and two buttons, and hands the player's
 * answer to the callbacks of the request. What is typed goes through onInput into the state. The
 * buttons and the popup's own confirm and close lead to onConfirm or onCancel, and both pass
 * through answer, which hides the screen and then calls back, at most once for an instance.
 * Another question that arrives meanwhile changes the props, while the state with the text stays.
 */
import clsx from "clsx";
import { blockClasses } from "../../../runtime/components/block-classes";
import { PokerWidgetBaseContainer } from "../../../runtime/components/scope-container";
import { Text, View } from "../../../runtime/components/view";

type PromptValues = Readonly<Record<string, string>>;

/** A question to the player. */
export type PromptRequest = {
  title?: string;
  /** Stands in the field until the player types. */
  mainInputLabel?: string;
  confirmText?: string;
  cancelText?: string;
  /** The text is the value "main"; nothing typed, no value. */
  confirm?: (answer: { values: PromptValues }) => void;
  cancel?: (() => void) | null;
  /** The content scope of the widget that shows the prompt. */
  widgetScope: string;
};

interface PromptProps {
  baseClassName?: string;
  className?: string;
  id?: number;
  modal?: boolean;
  data: PromptRequest;
}

/** A popup with one field. Its text lives here: whatever changes in the widgets meanwhile, typing goes on. */
export class PokerWidgetPromptContainer extends PokerWidgetBaseContainer<PromptProps, { values: PromptValues }> {
  static readonly defaultProps = {
    t: "POKER_WIDGET_PROMPT_CONTAINER",
    baseClassName: "PokerWidgetPromptContainer",
    className: "",
    variant: "default",
    color: "dark",
  } as const;

  /**
   * A field and not state: setState takes effect later, so two taps in a row could both find the
   * old value. It is not set back, since the prompt is closed by then and the next one starts as a
   * new instance.
   */
  private isAnswered = false;

  override createInitialState() {
    return { values: {} };
  }

  /**
   * A field that was filled and emptied again gives main as an empty string, whereas an untouched
   * one leaves values without main.
   */
  private readonly onInput = (text: unknown): void => this.setState({ values: { main: String(text) } });

  /**
   * The request is read when the player answers, so after a change of question the callback of the
   * latest one is called.
   */
  readonly onConfirm = (): void => this.answer(() => this.props.data.confirm?.({ values: this.state.values }));

  readonly onCancel = (): void => this.answer(() => this.props.data.cancel?.());

  /** Once, however often the player taps. The prompt goes first: the answer may bring up the next one. */
  private answer(tell: () => void): void {
    if (!this.isAnswered) {
      this.isAnswered = true;
      this.close();
      tell();
    }
  }

  close(): void {
    // The id limits this to the prompt's own screen; a request by prototype would name all
    // prompts.
    this.sendWidgetsScopeNotification("PW_HIDE_SCREEN", { id: this.props.id });
  }

  renderTitle() {
    const { baseClassName, data } = this.props;
    return (
      <View className={`${baseClassName}__title`}>
        <Text className={`${baseClassName}__title__text`}>{data.title}</Text>
      </View>
    );
  }

  renderMainField() {
    const { baseClassName, data } = this.props;
    const FormField = this.getComponent("FORM_FIELD");
    const Input = this.getComponent("INPUT");
    return (
      <FormField
        className={`${baseClassName}__form_field main ${baseClassName}__input`}
        useLabel={false}
        {...this.getThemeStyle("form_fields")}
      >
        <Input
          className={`${baseClassName}__input`}
          value={this.state.values.main ?? ""}
          placeholder={data.mainInputLabel}
          tabIndex={0}
          autoFocus
          onChange={this.onInput}
          {...this.getThemeStyle("inputs")}
          {...this.getThemeStyle("main_input")}
        />
      </FormField>
    );
  }

  /**
   * The key serves twice, to tell the buttons apart and as a name in the theme. What the theme
   * says for it is spread last and so wins over what it says for actions.
   */
  renderButton(key: "confirm_action" | "cancel_action", text: string, onTouchTap: () => void) {
    const SimpleButton = this.getComponent("SIMPLE_BUTTON");
    return (
      <SimpleButton
        key={key}
        className={`${this.props.baseClassName}__action`}
        text={text}
        tabIndex={0}
        onTouchTap={onTouchTap}
        {...this.getThemeStyle("actions")}
        {...this.getThemeStyle(key)}
      />
    );
  }

  override render() {
    const { baseClassName, className, modal, data } = this.props;
    const Popup = this.getWidgetsScopePrototypeComponent("PokerWidgetsPopupComponent");
    // An empty text counts as none and gets the localized default as well.
    const confirmText = data.confirmText || this.getLocalizedString("pw-confirm-ok");
    const cancelText = data.cancelText || this.getLocalizedString("pw-confirm-cancel");
    return (
      <Popup
        className={clsx(blockClasses(this.props), className)}
        aria-label={data.title}
        modal={modal}
        onConfirm={this.onConfirm}
        onClose={this.onCancel}
      >
        <View className={`${baseClassName}__content`}>
          {data.title && this.renderTitle()}
          <View className={`${baseClassName}__fields`}>{this.renderMainField()}</View>
          <View className={`${baseClassName}__buttons`}>
            {this.renderButton("confirm_action", confirmText, this.onConfirm)}
            {this.renderButton("cancel_action", cancelText, this.onCancel)}
          </View>
        </View>
      </Popup>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    POKER_WIDGET_PROMPT_CONTAINER: typeof PokerWidgetPromptContainer;
  }
}
