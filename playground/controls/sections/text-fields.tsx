/*
 * Shows fields for text: plain, telephone, masked, styled inputs and text areas. Small wrappers
 * keep what the fields themselves are given from outside: `TextField` and `FormInput` hold the
 * text, `Focused` holds whether the field has the focus. Each change goes up to `Held` and returns
 * as a prop. Mind what a control hands to `onChange`: some pass an event, others the text itself.
 */
import type { ComponentChildren } from "preact";
import type { ThemedProps } from "../../../src/runtime/components/base-component";
import { textFields } from "../../../src/ui/controls/text-fields";
import type { InputProps } from "../../../src/ui/controls/text-fields/input";
import type { InputFieldProps } from "../../../src/ui/controls/text-fields/input-field";
import { control, Held, type Section } from "../section";

/**
 * The first group of dots in a format is as long as the dial code: two for 44, one for 7, three
 * for 356. Keep the two in step when adding a country.
 */
const countriesData = {
  GB: { phoneFormat: "+.. .... ......", dialCode: 44 },
  KZ: { phoneFormat: "+. (...) ...-..-..", dialCode: 7 },
  MT: { phoneFormat: "+... .... ....", dialCode: 356 },
};

const row = (children: ComponentChildren) => <div class="row">{children}</div>;

/** A field whose owner makes something of each letter. */
function TextField({ rewrite = (text) => text, ...props }: InputFieldProps & { rewrite?: (text: string) => string }) {
  // `rewrite` is taken out of the props, so it doesn't reach the field, and without one the text
  // stays as typed. The held text is the rewritten one: "a1b2" in the field for digits is held as
  // "12", and that is what the field gets back.
  const InputField = control("InputField");
  return (
    <Held initial="">
      {(value, change) => (
        <InputField {...props} tabIndex={0} value={value} onChange={({ target }) => change(rewrite(target.value))} />
      )}
    </Held>
  );
}

function FormInput({ value = "", ...props }: InputProps & ThemedProps) {
  const Input = control("INPUT");
  // The `value` prop is only where the text starts; from then on the held text counts. This
  // control passes the text to `onChange`, not an event as `InputField` does.
  return (
    <Held initial={value}>
      {(held, change) => <Input {...props} tabIndex={0} value={held} onChange={(text) => change(text)} />}
    </Held>
  );
}

/** Knows who has the focus, for the fields that go by it. */
function Focused({
  children,
}: {
  /**
   * A function, not elements: it gets the focus state with the two handlers that keep it current,
   * ready to be spread on a field.
   */
  children: (focus: Pick<InputFieldProps, "focused" | "onFocus" | "onBlur">) => ComponentChildren;
}) {
  return (
    <Held initial={false}>
      {(focused, change) => children({ focused, onFocus: () => change(true), onBlur: () => change(false) })}
    </Held>
  );
}

export default {
  controls: [textFields],
  examples: {
    "Text field": () =>
      row(
        <>
          <TextField placeholder="Name" />
          <TextField placeholder="In capitals" rewrite={(text) => text.toUpperCase()} />
          <TextField placeholder="Digits only" inputMode="numeric" rewrite={(text) => text.replace(/\D/g, "")} />
          <TextField placeholder="All selected when you come back" selectAllRange />
          <TextField placeholder="Disabled" disabled />
        </>,
      ),
    "Telephone number": () => {
      // Country and number are held apart, one `Held` inside the other. The inner one keeps its
      // place when another country is chosen, so the typed number stays and is shown under the new
      // format.
      const TelephoneInput = control("TelephoneInput");
      return (
        <Held initial="GB">
          {(country, choose) =>
            row(
              <>
                <Held initial="">
                  {(value, change) => (
                    <TelephoneInput country={country} countriesData={countriesData} value={value} onChange={change} />
                  )}
                </Held>
                {["GB", "KZ", "MT", ""].map((key) => (
                  <button key={key} type="button" aria-pressed={key === country} onClick={() => choose(key)}>
                    {key || "Any"}
                  </button>
                ))}
              </>,
            )
          }
        </Held>
      );
    },
    "Masked text": () => {
      // Each mask has a `Held` of its own, so the two fields don't share a text. The mask is also
      // the key and has to be unique in the list.
      const InputMaskComponent = control("InputMaskComponent");
      return row(
        Object.entries({ "Passport number": "aa 999999", "Valid until": "99/99" }).map(([name, mask]) => (
          <Held key={mask} initial="">
            {(value, change) => (
              <InputMaskComponent
                mask={mask}
                placeholder={name}
                value={value}
                onChange={({ target }) => change(target.value)}
              />
            )}
          </Held>
        )),
      );
    },
    // The outlined colour is added separately because it is shown in two variants, the others in
    // three.
    Input: () =>
      row(
        ["light default", "light rounded", "light transparent", "dark default", "dark rounded", "dark transparent"]
          .concat("dark_outline default", "dark_outline rounded")
          .map((look) => {
            // A look is a colour and a variant with one space between: "dark_outline rounded"
            // gives "dark_outline" and "rounded". The underscore keeps the colour in one piece.
            const [color, variant] = look.split(" ");
            return <FormInput key={look} color={color} variant={variant} placeholder={look} />;
          }),
      ),
    "Disabled input": () =>
      row(
        (["light", "dark", "dark_outline"] as const).map((color) => (
          <FormInput key={color} color={color} variant="rounded" value="Not now" disabled />
        )),
      ),
    "With a clear button, an icon, a text in its place": () =>
      row(
        <>
          <Focused>
            {(focus) => <TextField {...focus} baseClassName="Input Input_v_rounded Input_c_dark" useClearButton />}
          </Focused>
          <FormInput withIcon icon="search" placeholder="Search" />
          <div class="example">
            <FormInput blurText="Tap to change" value="1000" />
          </div>
          <FormInput componentType="number" placeholder="Number" />
        </>,
      ),
    "Several lines": () => {
      // The first area is controlled through the event's target; the second has a fixed text and
      // no handler, as it is disabled.
      const TextArea = control("TextArea");
      return row(
        <>
          <Held initial="">
            {(value, change) => (
              <TextArea placeholder="Tell us more" value={value} onChange={({ target }) => change(target.value)} />
            )}
          </Held>
          <TextArea value="Already sent" disabled />
        </>,
      );
    },
  },
} satisfies Section;
