/*
 * Draws a list's search field and keeps no state: the text to show comes in as value, and what the
 * input reports goes out through onChange. Both components and their styles are asked of the list,
 * so the field follows whatever that list resolves.
 */
import type { BaseComponent } from "../../runtime/components/base-component";

interface Search {
  text: string;
  value?: string;
  /**
   * Unless this is true, the input gets neither withIcon nor icon, because spreading false or
   * undefined adds no props.
   */
  withIcon?: boolean;
  /**
   * The argument is unknown, so the caller must check or convert it before using it as text.
   */
  onChange: (text: unknown) => void;
}

/** The panel of a list with the field that narrows it. */
export function renderSearchPanel(
  list: Pick<BaseComponent, "getComponent" | "getThemeStyle"> & { props: { baseClassName?: string } },
  { text, value = "", withIcon, onChange }: Search,
) {
  const { baseClassName } = list.props;
  const FormField = list.getComponent("FORM_FIELD");
  const Input = list.getComponent("INPUT");
  return (
    <div class={`${baseClassName}__bottom_panel`}>
      <FormField
        key="search_form_field"
        className={`${baseClassName}__form_field search_form_field`}
        label={text}
        useLabel={false}
        {...list.getThemeStyle("form_fields")}
        {...list.getThemeStyle("search_form_field")}
      >
        <Input
          className={`${baseClassName}__input search_input`}
          value={value}
          placeholder={text}
          tabIndex={0}
          {...(withIcon && { withIcon, icon: "search" })}
          onChange={onChange}
          {...list.getThemeStyle("inputs")}
          {...list.getThemeStyle("search_input")}
        />
      </FormField>
    </div>
  );
}
