/*
 * Draws a form that a server has described as a list of elements, with the cashier's own inputs,
 * selects and buttons. The renderers for text, select, image and note each build a control and
 * hand it to one shared block, which adds the label, the error and a button beside it. Nothing
 * that the player chooses is kept here: changes go out through onElementValueChange under the
 * element's name, and the new values come back with the props.
 */
import clsx from "clsx";
import type { ComponentChildren, VNode } from "preact";
import { bindCache } from "../../../../runtime/bind-cache";
import { pictureStyle } from "../../../../runtime/components/css-url";
import { describeField } from "../../../../ui/controls/describe-field";
import {
  type ServerFormElement,
  WidgetsFormComponent,
} from "../../../../ui/screens/server-form/widgets-form-component";

interface BlockOptions {
  /**
   * Added to the block's own classes, which already hold the element's type and name.
   */
  className?: string;
  error?: string;
  /** Beside the control. */
  button?: ComponentChildren;
}

/** The form of a server in the cashier's own controls. */
export class PokerWidgetsFormComponent extends WidgetsFormComponent {
  /**
   * The base class name is the prefix of the class names built below, so another one given by
   * props would need styles of its own.
   */
  static override readonly defaultProps = {
    ...WidgetsFormComponent.defaultProps,
    baseClassName: "PokerWidgetsFormComponent",
  };

  /**
   * The select reports a DOM event, whereas onElementValueChange wants the plain value, so it is
   * read from the event's target here.
   */
  onSelect(name: string, { target }: Event): void {
    this.onElementValueChange(name, (target as HTMLSelectElement).value);
  }

  /**
   * The class name doubles as the key, so buttons that stand side by side need different ones. The
   * extra props are spread last and therefore win: the submit button's "button success-button"
   * replaces the plain "button".
   */
  private renderWrappedButton(className: string, text: string, onTouchTap: () => void, props?: object): VNode {
    const Button = this.getComponent("SimpleButton");
    return (
      <div key={className} class={clsx(`${this.props.baseClassName}__button_wrapper`, className)}>
        <Button className="button" tabIndex={0} onTouchTap={() => onTouchTap()} {...props}>
          {text}
        </Button>
      </div>
    );
  }

  override renderButtons() {
    const { baseClassName, editable, actions = [], onSubmit, onCancel } = this.props;
    const submitProps = { className: "button success-button", disable: !editable };
    // Without a way to submit there is nothing to cancel, so the same button then reads as a
    // confirmation that the player has seen the form.
    const cancelText = this.getLocalizedString(onSubmit ? "pw-confirm-cancel" : "pw-confirm-ok");
    return (
      <div class={`${baseClassName}__buttons`}>
        {actions.map(({ name, label, handler, disabled }) =>
          this.renderWrappedButton(name, label, handler, { disable: disabled }),
        )}
        {onSubmit && this.renderWrappedButton("submit", this.getLocalizedString("pw-submit"), onSubmit, submitProps)}
        {onCancel && this.renderWrappedButton("cancel", cancelText, onCancel)}
      </div>
    );
  }

  /**
   * The element's type and name both become classes of the block: a select called "speed" can be
   * found by "select_element" and by "speed". The error is announced as an alert, and the block is
   * marked with "has_error" for as long as there is one.
   */
  private renderBlock(element: ServerFormElement, control: VNode, { className, error, button }: BlockOptions = {}) {
    const { baseClassName } = this.props;
    const { type, name, label, required } = element;
    // Text fields and selects keep the label's column even when the server sends no label, while
    // notes and images without one do without the column.
    const hasLabel = label || type === "text" || type === "select";
    return (
      <div
        key={name}
        ref={(block) => describeField(block, { name: label })}
        class={clsx(`${baseClassName}__element_block ${type}_element`, name, className, error && "has_error")}
      >
        {hasLabel && (
          <div class={`${baseClassName}__element__label`}>
            <div class={`${baseClassName}__element__label__content`}>
              <div class={`${baseClassName}__element__label__text`}>
                {required && <span class={`${baseClassName}__required`}> * </span>}
                {label}
              </div>
            </div>
          </div>
        )}
        <div class={`${baseClassName}__element__value`}>
          <div class={`${baseClassName}__element__value__content`}>{control}</div>
          {button}
        </div>
        {error && (
          <div class={`${baseClassName}__error`} role="alert">
            <div class={`${baseClassName}__error__content`}>{error}</div>
          </div>
        )}
      </div>
    );
  }

  override renderText(element: ServerFormElement) {
    const { name, value, errors, copy_button } = element;
    const { baseClassName, editable } = this.props;
    const Input = this.getComponent("InputField");
    // A function, so that the copy button is built only for an element that asks for it with
    // copy_button.
    const copy = () =>
      this.renderWrappedButton(
        `${baseClassName}__copy_button`,
        this.getLocalizedString("context-menu-copy"),
        bindCache(this, this.onCopy, name),
      );
    // The input is read-only whether or not the form is editable. The element may carry several
    // errors, but just the first is shown, and an empty list counts as no error.
    return this.renderBlock(
      element,
      <Input
        name={name}
        value={value}
        tabIndex={0}
        disable={!editable}
        readOnly
        onChange={bindCache(this, this.onElementValueChange, name)}
        componentRef={bindCache(this, this.updateInput, name)}
      />,
      {
        className: clsx({ not_editable: !editable, has_copy_button: copy_button }),
        error: errors?.[0],
        button: copy_button && copy(),
      },
    );
  }

  override renderSelect(element: ServerFormElement) {
    // The options map what is sent to what is read. With { now: "At once" } the player reads "At
    // once", and "now" is what onSelect passes on. An element without options gives an empty list.
    const { name, value, errors, multiOptions = {} } = element;
    const { editable } = this.props;
    const Select = this.getComponent("SelectField");
    return this.renderBlock(
      element,
      <Select
        items={Object.keys(multiOptions)}
        formatItemText={(key) => multiOptions[key] ?? ""}
        value={value}
        tabIndex={0}
        disable={!editable}
        onChange={bindCache(this, this.onSelect, name)}
      />,
      { className: clsx(!editable && "not_editable"), error: errors?.[0] },
    );
  }

  override renderImage(element: ServerFormElement) {
    // An empty src counts as missing too, and the picture is then taken from the value.
    const style = pictureStyle(element.src || element.value);
    return this.renderBlock(element, <div class="image" role="img" style={style} />);
  }

  override renderNote(element: ServerFormElement) {
    return this.renderBlock(element, <div class="note">{element.value}</div>);
  }
}

declare module "../../../../runtime/names/components" {
  interface Components {
    PokerWidgetsFormComponent: typeof PokerWidgetsFormComponent;
  }
}
