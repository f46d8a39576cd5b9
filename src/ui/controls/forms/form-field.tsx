/*
 * Draws a panel around a control, with an optional label before it and an optional error.
 * Rendering runs from render through renderContent and renderContentItems to renderControl, and
 * the error goes either into the control's wrapper or behind the whole content. After mounting and
 * after updates, describe hands the finished elements to describeField, because the label can be
 * looked up only once it is in the document. Disabling stops the field's own taps and adds a
 * class; the children are passed on unchanged.
 */
import clsx from "clsx";
import { type ComponentChildren, createRef } from "preact";
import { BaseContainer } from "../../../runtime/components/base-container";
import { blockClasses } from "../../../runtime/components/block-classes";
import { Text, View } from "../../../runtime/components/view";
import { describeField } from "../describe-field";
import type { Panel, PanelProps } from "../panel";

export interface FormFieldProps extends Pick<PanelProps, "onTouchTap"> {
  baseClassName?: string;
  className?: string;
  label?: ComponentChildren;
  useLabel?: boolean;
  /** Written after the label when `showColon` is set. */
  colonChar?: string;
  showColon?: boolean;
  /** The label can be tapped. */
  isLabelClicked?: boolean;
  labelHandler?: (event: MouseEvent) => void;
  error?: ComponentChildren;
  showError?: boolean;
  /** The error stands with the control instead of below the field. */
  showErrorInControl?: boolean;
  /** The ids of what else is written about the value, outside the field. */
  hintId?: string;
  useControlWrapper?: boolean;
  /** The control comes before the label. */
  reverse?: boolean;
  disabled?: boolean;
  /** The control. */
  children?: ComponentChildren;
}

/** The frame around one control: its label and what is wrong with its value. */
export class FormField extends BaseContainer<FormFieldProps> {
  static readonly defaultProps = {
    t: "FORM_FIELD",
    baseClassName: "FormField",
    className: "",
    variant: "default",
    color: "light",
    label: "",
    error: "",
    useLabel: true,
    showError: false,
    showErrorInControl: true,
    useControlWrapper: true,
    reverse: false,
    disabled: false,
    isLabelClicked: false,
    showColon: false,
    colonChar: ":",
  } as const;

  /**
   * Holds the Panel component, not its element, so describe asks getNode for that; before mounting
   * it is null.
   */
  private readonly panelRef = createRef<Panel>();

  override afterMount(): void {
    super.afterMount();
    this.describe();
  }

  /**
   * An update may add, replace or remove the label or the error, so what was told at mounting no
   * longer holds.
   */
  override componentDidUpdate(): void {
    this.describe();
  }

  /**
   * With useLabel off the label is false, but a plain text still goes along as the name: "Code"
   * stays available although nobody sees it. A label made of elements gives no such name. The
   * selector is built from baseClassName, which must therefore be a single class name.
   */
  private describe(): void {
    const { baseClassName, label, hintId } = this.props;
    const field = this.panelRef.current?.getNode();
    describeField(field, {
      label: this.allowLabel() && field?.querySelector(`.${baseClassName}__label_text`),
      name: typeof label === "string" ? label : "",
      hintId,
    });
  }

  allowLabel(): boolean {
    return Boolean(this.props.useLabel);
  }

  allowError(): boolean {
    return Boolean(this.props.showError);
  }

  showErrorInControl(): boolean {
    return Boolean(this.props.showErrorInControl);
  }

  getClassName(): string {
    const { baseClassName, className, reverse, useLabel, showError, disabled } = this.props;
    return clsx(blockClasses(this.props), className, {
      [`${baseClassName}_reverse`]: reverse,
      [`${baseClassName}_useLabel`]: useLabel,
      [`${baseClassName}_showError`]: showError,
      [`${baseClassName}_disabled`]: disabled,
    });
  }

  /**
   * Needs both conditions at the time of the tap, since the clickable panel is still drawn when
   * the field is disabled.
   */
  readonly onTouchTapLabel = (event: MouseEvent): void => {
    const { isLabelClicked, disabled, labelHandler } = this.props;
    if (isLabelClicked && !disabled) {
      labelHandler?.(event);
    }
  };

  /**
   * The colon stands inside the element that describe looks up, so it becomes part of the name:
   * "Nickname" with showColon gives "Nickname:".
   */
  renderLabelText() {
    const { baseClassName, label, showColon, colonChar } = this.props;
    return (
      <View className={`${baseClassName}__label`}>
        <Text className={`${baseClassName}__label_text`}>
          {label}
          {showColon && colonChar}
        </Text>
      </View>
    );
  }

  renderClickedLabel() {
    const Panel = this.getComponent("Panel");
    return (
      <Panel className={`${this.props.baseClassName}__clickable_label`} onTouchTap={this.onTouchTapLabel}>
        {this.renderLabelText()}
      </Panel>
    );
  }

  renderFieldLabel() {
    return this.props.isLabelClicked ? this.renderClickedLabel() : this.renderLabelText();
  }

  renderErrorText() {
    return <Text className={`${this.props.baseClassName}__error_text`}>{this.props.error}</Text>;
  }

  renderError() {
    return (
      <View className={`${this.props.baseClassName}__error`} role="alert">
        {this.renderErrorText()}
      </View>
    );
  }

  /**
   * Bare strings, alone or directly in an array, get an element of their own. Without the wrapper
   * an error meant for the control has no place: it is drawn then only if showErrorInControl is
   * false, and render does that.
   */
  renderControl(): ComponentChildren {
    const { baseClassName, useControlWrapper, children } = this.props;
    const control = Array.isArray(children) ? children.map(wrapText) : wrapText(children);
    return useControlWrapper ? (
      <View className={`${baseClassName}__control`}>
        {control}
        {this.allowError() && this.showErrorInControl() && this.renderError()}
      </View>
    ) : (
      control
    );
  }

  /**
   * The label comes first even with reverse, which changes nothing but a class. A label that is
   * switched off leaves false in its place, so the control stays second.
   */
  renderContentItems(): ComponentChildren {
    return [this.allowLabel() && this.renderFieldLabel(), this.renderControl()];
  }

  renderContent() {
    return <View className={`${this.props.baseClassName}__content`}>{this.renderContentItems()}</View>;
  }

  override render() {
    const { disabled, onTouchTap } = this.props;
    const Panel = this.getComponent("Panel");
    return (
      <Panel ref={this.panelRef} className={this.getClassName()} onTouchTap={disabled ? undefined : onTouchTap}>
        {this.renderContent()}
        {this.allowError() && !this.showErrorInControl() && this.renderError()}
      </Panel>
    );
  }
}

const wrapText = (child: ComponentChildren) => (typeof child === "string" ? <Text webTag="span">{child}</Text> : child);

declare module "../../../runtime/names/components" {
  interface Components {
    FORM_FIELD: typeof FormField;
  }
}
