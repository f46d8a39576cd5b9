import clsx from "clsx";
import type { ComponentChildren } from "preact";
import { BaseComponent } from "../../../runtime/components/base-component";
import { View } from "../../../runtime/components/view";
import type { SelectBoxProps } from "./select-box";

export interface SelectFieldProps extends SelectBoxProps {
  autoFocus?: boolean;
  tabIndex?: number;
  /** Drawn after the select box. */
  children?: ComponentChildren;
}

/** A select box in a block of its own, where forms and themes can add to it. */
export class SelectField extends BaseComponent<SelectFieldProps> {
  /** More props for the select box. */
  getInnerProps(): Partial<SelectBoxProps> {
    return {};
  }

  renderInputAfterContent(_placeholder?: string): ComponentChildren {
    return null;
  }

  renderSelectField(): ComponentChildren {
    const { className, children, ...props } = this.props;
    const SelectBox = this.getComponent("SelectBox");
    return (
      <View className="select-field-content">
        <SelectBox {...props} {...this.getInnerProps()} />
        {this.renderInputAfterContent(props.placeholder)}
      </View>
    );
  }

  override render() {
    const { className, disable, children } = this.props;
    return (
      <View className={clsx("select-field", className, { disabled: disable })}>
        {this.renderSelectField()}
        {children}
      </View>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    SelectField: typeof SelectField;
  }
}
