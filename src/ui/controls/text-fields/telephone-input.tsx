import clsx from "clsx";
import type { ComponentChildren } from "preact";
import { BaseContainer } from "../../../runtime/components/base-container";
import { withThemeContext } from "../../../runtime/components/contexts";
import { View } from "../../../runtime/components/view";
import { deepEqual } from "../../../runtime/deep-equal";
import { endNumber } from "./dialled-number";
import { InputMaskComponent, type InputMaskProps } from "./input-mask-component";
import { isTooLong, type PhoneCountry } from "./telephone-mask";
import type { TextChangeEvent } from "./text-input";

export interface TelephoneInputProps extends Omit<InputMaskProps, "onChange" | "mask" | "formatChars"> {
  /** The key of the chosen country. */
  country?: string | number | null;
  countriesData?: Readonly<Record<string, PhoneCountry>>;
  /** Gets the number as it is shown, places left to fill included; without an event when a change of country has shortened it. */
  onChange?: (value: string, event: TextChangeEvent | null) => void;
}

interface TelephoneInputState {
  country: string | number | null;
  telData: PhoneCountry | null;
  mask: string;
  value?: string | number | null;
}

type MovedNumber = Pick<TelephoneInputState, "value" | "telData">;

const ThemedInputMask = withThemeContext(InputMaskComponent);

/** A telephone number in the format of the chosen country. */
export class TelephoneInput extends BaseContainer<TelephoneInputProps, TelephoneInputState> {
  static readonly defaultProps = {
    maskChar: "_",
    alwaysShowMask: true,
    inputMode: "tel",
    autoComplete: "tel",
  } as const;

  /** The number as it was before its country was changed: it may not have fitted, and the country be a slip. */
  private before: MovedNumber | null = null;
  /** What the owner has last been told. */
  private told?: string;
  /** What the account or the site has put there is not the player's to mend. */
  private isTyped = false;

  override createInitialState(): TelephoneInputState {
    return { country: "", telData: null, mask: "", value: this.props.value };
  }

  override componentWillMount(): void {
    this.updateCountry(this.props);
  }

  override componentWillReceiveProps(props: Readonly<TelephoneInputProps>): void {
    const { country, countriesData, value } = this.props;
    if (props.country !== country || !deepEqual(props.countriesData, countriesData)) {
      this.updateCountry(props);
    }
    // After the country: a number that comes together with one is already that country's.
    if (props.value !== value) {
      if (props.value !== this.told) {
        this.before = null;
        this.isTyped = false;
      }
      this.setState({ value: props.value });
    }
  }

  override componentDidUpdate(): void {
    const { value } = this.state;
    if (value !== this.props.value) {
      this.told = String(value ?? "");
      this.props.onChange?.(this.told, null);
    }
  }

  updateCountry({ country = null, countriesData, maskChar = "_" }: TelephoneInputProps): void {
    const telData = countriesData?.[country ?? ""] ?? null;
    const { phoneFormat = "", dialCode = "" } = telData ?? {};
    const mask = this.getParam("helperModel").getPhoneMask(phoneFormat, dialCode, maskChar);
    this.setState((old) => {
      const next = { country, telData, mask, value: old.value };
      if (old.telData && !deepEqual(old.telData, telData)) {
        this.before ??= old;
      }
      return this.before ? { ...next, value: moveNumber(this.before, telData) } : next;
    });
  }

  /** Any number with its dial code. */
  getDefaultMask(): string {
    return `+${this.props.maskChar?.repeat(20)}`;
  }

  private readonly onInputChange = (event: TextChangeEvent): void => {
    if (!event.customEvent) {
      this.before = null;
      this.isTyped = true;
    }
    const { telData } = this.state;
    this.told = telData ? endNumber(event.target.value, String(telData.dialCode)) : event.target.value;
    this.props.onChange?.(this.told, event);
  };

  /** Room for what a subclass draws behind the field. */
  renderInputAfterContent(_placeholder?: string): ComponentChildren {
    return null;
  }

  /** Stands there while the player is elsewhere, until the form around it says what is wrong. */
  private renderError(): ComponentChildren {
    const { telData, value } = this.state;
    const text = String(value ?? "");
    return (
      this.isTyped &&
      isTooLong(text, telData, this.getParam("helperModel")) && (
        <div class="telephone-error" role="alert">
          {this.getLocalizedString("pw-fe-unformat-error", [text])}
        </div>
      )
    );
  }

  override render() {
    const { country, countriesData, className, maskChar = "_", disabled, ...props } = this.props;
    const { mask, value } = this.state;
    return (
      <View className="telephone-input-wrapper">
        <ThemedInputMask
          {...props}
          className={clsx(className, "telephone-input")}
          formatChars={{ [maskChar]: "[0-9]" }}
          mask={mask || this.getDefaultMask()}
          maskChar={mask && maskChar}
          value={value}
          disabled={disabled}
          onChange={disabled ? undefined : this.onInputChange}
        />
        {this.renderInputAfterContent(props.placeholder)}
        {this.renderError()}
      </View>
    );
  }
}

/** What is left of a number in another country: its digits without the dial code. */
function moveNumber({ value, telData }: MovedNumber, to: PhoneCountry | null): MovedNumber["value"] {
  if (!value) {
    return value;
  }
  const digits = String(value).replace(/\D/g, "");
  const dialCode = String(telData?.dialCode);
  const rest = digits.startsWith(dialCode) ? digits.slice(dialCode.length) : digits;
  // Without a country a number needs its dial code.
  return rest && !to ? value : rest;
}

declare module "../../../runtime/names/components" {
  interface Components {
    TelephoneInput: typeof TelephoneInput;
  }
}
