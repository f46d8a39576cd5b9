import clsx from "clsx";
import { type ComponentChildren, createRef, type TargetedEvent, type TargetedKeyboardEvent } from "preact";
import { BaseComponent } from "../../../runtime/components/base-component";
import { View } from "../../../runtime/components/view";
import { ignoreSecondTap } from "../second-tap";
import type { CalendarPopup, CalendarPopupProps } from "./calendar-popup";
import { readDay, toDate, writeDay } from "./days";

type CalendarSettings =
  "showMonthDropdown" | "showYearDropdown" | "showMonthYearPicker" | "popupPlacement" | "popupModifiers" | "withPortal";

export interface DatePickerComponentProps extends Pick<CalendarPopupProps, CalendarSettings> {
  /** A date, or the text of one. */
  value?: Date | string | null;
  /** Gets midnight of the chosen day, or null when the field was emptied. */
  onChange?: (value: Date | null) => void;
  onFocus?: (event: FocusEvent) => void;
  onBlur?: (event: FocusEvent) => void;
  disabled?: boolean;
  /** The system's own picker in place of the calendar; the page's setting when left out. */
  useNative?: boolean;
  /** Draws the field alone, for an owner with a frame of its own. */
  onlyInput?: boolean;
  name?: string;
  placeholder?: string;
  /** The name of a field without a label. */
  "aria-label"?: string;
  required?: boolean;
  tabIndex?: number;
  className?: string;
  inputClassName?: string;
  calendarClassName?: string;
  /** How the field of the calendar writes a date, such as "dd.MM.yyyy". */
  dateFormat?: string;
  /** Dates, or the texts of days. */
  minDate?: Date | string | null;
  maxDate?: Date | string | null;
  /** This picker chooses one end of a range; the calendar shows the days between both. */
  selectsStart?: boolean;
  selectsEnd?: boolean;
  startDate?: Date | null;
  endDate?: Date | null;
  shouldCloseOnSelect?: boolean;
}

interface DatePickerState {
  isOpen: boolean;
  /** What stands in the field while the player types. */
  typed: string | null;
  CalendarPopup?: typeof CalendarPopup;
}

const FIRST_DAY = "1900-01-01";
const LAST_DAY = "2100-12-31";

/** How long a tap may show the caret, in milliseconds. */
const BLUR_DELAY = 200;

/** A date: the system's own picker on phones and tablets, elsewhere a field to type in with a calendar beside it. */
export class DatePickerComponent extends BaseComponent<DatePickerComponentProps, DatePickerState> {
  static readonly defaultProps = {
    disabled: false,
    onlyInput: false,
    showMonthYearPicker: false,
    showMonthDropdown: true,
    showYearDropdown: true,
    shouldCloseOnSelect: true,
    popupPlacement: "bottom",
    withPortal: false,
  } as const;

  override state: DatePickerState = { isOpen: false, typed: null };

  private readonly inputRef = createRef<HTMLInputElement>();

  override componentDidMount(): void {
    if (!this.useNative()) {
      void this.loadCalendar();
    }
  }

  getValue(): Date | null {
    const day = this.getInputValue();
    return day ? toDate(day) : null;
  }

  getInputValue(): string {
    return this.getDay(this.props.value);
  }

  useNative(): boolean {
    return this.props.useNative ?? this.getParam("useNativeDatePicker");
  }

  isDisabled(): boolean {
    return this.props.disabled ?? false;
  }

  changeEmit(value: Date | null): void {
    if (!this.isDisabled()) {
      this.props.onChange?.(value);
    }
  }

  /** Opens or closes the calendar. One that is still on its way appears when it arrives. */
  setOpen(isOpen: boolean): void {
    if (this.useNative() || isOpen === this.state.isOpen) {
      return;
    }
    this.setState({ isOpen });
    if (isOpen) {
      void this.loadCalendar();
      if (this.getParam("isTouchScreen")) {
        setTimeout(() => this.inputRef.current?.blur(), BLUR_DELAY);
      }
    }
  }

  getDatePickerDateFormat(): string | undefined {
    return this.props.dateFormat ?? this.findText("datePickerFormat");
  }

  getDatePickerLocale(): string | undefined {
    return this.findText("datePickerLocale");
  }

  allowCustomPickerPlaceholder(): boolean {
    return true;
  }

  private findText(key: string): string | undefined {
    const text = this.getLocalizationModel()?.getLocalizedString(key);
    return text === key ? undefined : text || undefined;
  }

  private getDay(value: unknown): string {
    return this.getParam("helperModel").convertDateToString(value);
  }

  private get format(): string {
    return this.getDatePickerDateFormat() ?? "yyyy-MM-dd";
  }

  private write(day: string): string {
    return day && writeDay(day, this.format, (key) => this.getLocalizedString(key));
  }

  /** A date that was typed in the player's way. */
  private read(typed: string): string | undefined {
    return readDay(typed, this.format, Number(this.bounds.max.slice(0, 4)));
  }

  private get bounds(): { min: string; max: string } {
    const { minDate, maxDate } = this.props;
    return { min: this.getChoice(minDate) || FIRST_DAY, max: this.getChoice(maxDate) || LAST_DAY };
  }

  /** The day as the calendar offers it: to choose months, it offers their first days. */
  private getChoice(value: unknown): string {
    const day = this.getDay(value);
    return day && this.props.showMonthYearPicker ? `${day.slice(0, 7)}-01` : day;
  }

  /** The field does without a calendar that cannot be fetched; the next press tries again. */
  private async loadCalendar(): Promise<void> {
    try {
      const { CalendarPopup } = await import("./calendar-popup");
      this.setState({ CalendarPopup });
    } catch (error) {
      console.error(error);
    }
  }

  /** Who writes the year 2027 with a keyboard passes the year 2: that is no date yet, and stays in the field alone. */
  private readonly onNativeInput = ({ currentTarget }: TargetedEvent<HTMLInputElement>): void => {
    const { value } = currentTarget;
    if (value && value < FIRST_DAY) {
      this.setState({ typed: value });
      return;
    }
    this.changeEmit(value ? toDate(value) : null);
    if (this.state.typed !== null) {
      this.setState({ typed: null });
    }
  };

  /** Reports a date as soon as it stands there as the field itself would write it: "1.1.202" is not yet one. */
  private readonly onType = ({ currentTarget }: TargetedEvent<HTMLInputElement>): void => {
    const typed = currentTarget.value;
    this.setState({ typed });
    const day = this.read(typed);
    if (!typed) {
      this.changeEmit(null);
    } else if (day && this.write(day) === typed) {
      this.reportTyped(day);
    }
  };

  /** A date that was typed in another way counts, too; then the field shows what its owner holds. */
  private readonly finishTyping = (): void => {
    const day = !this.useNative() && this.read(this.state.typed ?? "");
    if (day) {
      this.reportTyped(day);
    }
    this.setState({ typed: null });
  };

  private reportTyped(day: string): void {
    const { min, max } = this.bounds;
    if (day >= min && day <= max && day !== this.getInputValue()) {
      this.changeEmit(toDate(day));
    }
  }

  private readonly onSelect = (day: string, event: MouseEvent): void => {
    this.setState({ typed: null });
    this.changeEmit(toDate(day));
    if (this.props.shouldCloseOnSelect) {
      this.close();
      ignoreSecondTap(event, this.getParam("isTouchScreen"));
    }
  };

  /** The calendar may cover the field, and a second tap would choose a day. */
  private readonly open = (event: MouseEvent): void => {
    if (!this.state.isOpen) {
      this.setOpen(true);
      ignoreSecondTap(event, this.getParam("isTouchScreen"), this.inputRef.current);
    }
  };

  private readonly close = (): void => this.setOpen(false);

  private readonly onBlur = (event: FocusEvent): void => {
    this.finishTyping();
    this.props.onBlur?.(event);
  };

  private readonly onKeyDown = (event: TargetedKeyboardEvent<HTMLInputElement>): void => {
    if (this.state.isOpen && (event.key === "Escape" || event.key === "Enter")) {
      // Else it would close the widget, too, or send the form.
      event.preventDefault();
      event.stopPropagation();
    }
    if (event.key === "Enter" || event.key === "Tab") {
      this.finishTyping();
    }
    if (["Escape", "Enter", "Tab"].includes(event.key)) {
      this.close();
    }
  };

  renderInputField() {
    const { inputClassName, name, required, tabIndex, placeholder, onFocus } = this.props;
    const value = this.getInputValue();
    const props = {
      ref: this.inputRef,
      class: clsx("date-picker-input", inputClassName, !value && "no-date"),
      name,
      required,
      "aria-label": this.props["aria-label"],
      tabIndex: this.context.activeFocusTrap ? tabIndex : -1,
      disabled: this.isDisabled(),
      onFocus,
      onBlur: this.onBlur,
    };
    if (this.useNative()) {
      return (
        <input
          {...props}
          {...this.bounds}
          type="date"
          value={this.state.typed ?? value}
          placeholder={placeholder}
          onInput={this.onNativeInput}
        />
      );
    }
    return (
      <input
        {...props}
        type="text"
        value={this.state.typed ?? this.write(value)}
        // As the system's own fields do it, such as "dd.mm.yyyy".
        placeholder={this.allowCustomPickerPlaceholder() ? (placeholder ?? this.format.toLowerCase()) : undefined}
        autoComplete="off"
        // A keyboard on the screen would cover the calendar.
        inputMode={this.getParam("isTouchScreen") ? "none" : undefined}
        onInput={this.onType}
        onClick={this.open}
        onKeyDown={this.onKeyDown}
      />
    );
  }

  /** For a system whose date fields show no placeholder. */
  renderInputAfterContent(_placeholder?: string): ComponentChildren {
    return null;
  }

  private renderField() {
    return (
      <>
        {this.renderInputField()}
        {this.renderInputAfterContent(this.props.placeholder)}
      </>
    );
  }

  private renderFrame(className: string, content: ComponentChildren) {
    return this.props.onlyInput ? content : <View className={className}>{content}</View>;
  }

  renderNativePicker() {
    return this.renderFrame("date-picker-native", this.renderField());
  }

  renderCustomPicker() {
    return this.renderFrame(
      clsx("date-picker-custom", this.props.inputClassName),
      <>
        {this.renderField()}
        {this.renderPortal()}
      </>,
    );
  }

  renderPicker() {
    return this.useNative() ? this.renderNativePicker() : this.renderCustomPicker();
  }

  renderArrow() {
    return <View className="arrow" />;
  }

  renderPortal() {
    const { isOpen, CalendarPopup } = this.state;
    if (!isOpen || !CalendarPopup || this.isDisabled()) {
      return null;
    }
    const { props } = this;
    const value = this.getChoice(props.value);
    const PortalComponent = this.getComponent("PortalComponent");
    return (
      <PortalComponent target={document.querySelector(".portals")}>
        <CalendarPopup
          {...props}
          {...this.bounds}
          className={clsx(
            "date-picker-component-calendar-custom",
            props.calendarClassName,
            props.showMonthYearPicker && "month-year",
          )}
          value={value}
          start={props.selectsStart ? value : this.getChoice(props.startDate)}
          end={props.selectsEnd ? value : this.getChoice(props.endDate)}
          locale={this.getParam("calendarLocales")?.[this.getDatePickerLocale() ?? ""]}
          field={this.inputRef.current}
          onSelect={this.onSelect}
          onClose={this.close}
        />
      </PortalComponent>
    );
  }

  override render() {
    const { onlyInput, className } = this.props;
    return onlyInput ? (
      this.renderPicker()
    ) : (
      <View className={clsx("date-picker-component", className, this.isDisabled() && "disabled")}>
        {this.renderPicker()}
        {this.renderArrow()}
      </View>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    DatePickerComponent: typeof DatePickerComponent;
  }
}
