/*
 * Draws the pages that need no code: picking a method to switch on, and the settings of a player
 * who has one. Both put their content into the same frame and read their values from the form they
 * get as a prop. They change nothing in the account themselves; taps go to the form, and the
 * screen controller decides which page follows.
 */
import type { ComponentChildren, ComponentType } from "preact";
import { uncheckedTextKey } from "../../../runtime/names/texts";
import { RadioGroup } from "../../../ui/controls/radio-group";
import { PageTitle } from "../../shared/page-title";
import { isChanged } from "../operations";
import { findChosenMethod, findMethod, TfaSettingsWidgetState } from "./flows";
import type { TfaPageProps } from "./view";

interface FrameProps {
  /**
   * Already translated: the callers pass it through getLocalizedString.
   */
  title: string;
  children?: ComponentChildren;
  buttons: ComponentChildren;
}

export function Frame({ title, children, buttons }: FrameProps) {
  return (
    <>
      <PageTitle className="title">
        <div class="title-text">{title}</div>
      </PageTitle>
      {children}
      <div class="buttons buttons-holder">{buttons}</div>
    </>
  );
}

/** The player picks a method to be switched on. */
export function MethodsPage({ form }: TfaPageProps) {
  // With no list yet there are no radio buttons, and the main button is disabled.
  const tfaTypes = form.getValue("tfaTypes") ?? [];
  const tfaType = form.getValue("tfaType") ?? null;
  // Undefined when nothing is picked or the pick is not on the list, such as SMS when only EMAIL
  // is offered. Then the main button is disabled and the first choice takes the focus.
  const chosen = findChosenMethod({ tfaType, tfaTypes });
  const question = form.getLocalizedString("pw-ts-enable-select-text");
  return (
    <Frame
      title={form.getLocalizedString("pw-ts-title")}
      buttons={
        <>
          {form.renderMainButton("pw-ts-enable-tfa-authentication", "enable-tfa-authentication", chosen !== undefined)}
          {form.renderCloseButton()}
        </>
      }
    >
      <div class="desc select-text">
        <div class="select-text-content">{question}</div>
      </div>
      <RadioGroup class="fields methods" aria-label={question} passesEnter>
        {tfaTypes.map((type, index) =>
          form.renderChoice({
            key: type,
            label: form.getLocalizedString(uncheckedTextKey(form.getParam("tfaTypeEnum").toString(type))),
            baseClassName: "radio-button-white",
            role: "radio",
            checked: type === tfaType,
            autoFocus: chosen ? type === tfaType : index === 0,
            // Picking only fills the field; the flow opens when the form is submitted.
            onTouchTap: () => form.changeField({ name: "tfaType", value: type }),
          }),
        )}
      </RadioGroup>
    </Frame>
  );
}

/** The way to switch the method off, and what it protects. */
export function DisablePage(props: TfaPageProps) {
  const { form } = props;
  const { tfaType, tfaOperations } = form.getAccount();
  // Undefined for a type without pages: the switch then has an empty label and does nothing when
  // tapped, and saving is disabled.
  const method = findMethod(tfaType);
  // When false, both the check boxes and the save button are left out.
  const hasOperations = form.getScopeParam("displayTfaOperations");
  // Looked up by name, so that a component registered in place of the default one is used. The
  // cast tells the compiler which props it takes.
  const Operations = form.getScopePrototypeComponent(
    "PokerWidgetTfaOperationsContainer",
  ) as ComponentType<TfaPageProps>;
  return (
    <Frame
      title={form.getLocalizedString("pw-ts-title")}
      buttons={
        <>
          {form.renderCloseButton()}
          {hasOperations &&
            form.renderMainButton(
              "pw-ts-save",
              "pw-ts-operations-save",
              method !== undefined && isChanged(tfaOperations, form.getValue("operations") ?? {}),
            )}
        </>
      }
    >
      <div class="fields">
        {form.renderChoice({
          key: "disable-tfa",
          className: "disable-tfa",
          label: method ? form.getLocalizedString(`pw-ts-disable-${method.name}-authentication`) : "",
          baseClassName: "switch-checkbox",
          role: "switch",
          checked: true,
          autoFocus: true,
          // The switch is drawn as on whatever happens here, since the method stays on until its
          // flow ends. A tap opens the first page of that flow: entering the phone for SMS, but
          // the code page at once for the authenticator app.
          onTouchTap: (event) =>
            method && form.onChangePage(method[TfaSettingsWidgetState.DISABLE_TFA][0], event as MouseEvent),
        })}
      </div>
      {hasOperations && <Operations {...props} />}
    </Frame>
  );
}

/** Among the settings: the check boxes alone. */
export function Operations({ form }: TfaPageProps) {
  // Saving is left to the button of DisablePage, which leads to a page that asks for a code first.
  return (
    <div class="pw-tfa-operations-container">
      <div class="pw-tfa-operations-content">{form.renderOperations()}</div>
    </div>
  );
}
