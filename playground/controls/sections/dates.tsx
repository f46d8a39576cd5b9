/*
 * Shows the date picker with the device's choice of picker, with the system's own, with the
 * calendar, as a month picker and as a pair for a range. In the single pickers `picker` wraps the
 * control in a `Held`; the range keeps both of its ends in one `Held`, as a tuple.
 */
import { dates } from "../../../src/ui/controls/dates";
import { control, Held, type Section } from "../section";

/**
 * The offset is in days of 24 hours and the time of day is kept: `day(-7)` is this moment a week
 * ago, not a midnight.
 */
const day = (offset: number) => new Date(Date.now() + offset * 86_400_000);

/** A date picker whose owner keeps the date. */
const picker = (initial: Date | string | null, props: object = {}) => {
  // `value` and `onChange` come after the spread props, so no example can cut the picker off from
  // the date that `Held` keeps.
  const DatePicker = control("DatePickerComponent");
  return (
    <Held<Date | string | null> initial={initial}>
      {(value, change) => <DatePicker placeholder="Date" tabIndex={0} {...props} value={value} onChange={change} />}
    </Held>
  );
};

export default {
  controls: [dates],
  examples: {
    "As the device has it": () => (
      <div class="row">
        {picker("2024-05-10")}
        {picker(null)}
        {picker("2024-05-10", { disabled: true })}
      </div>
    ),
    "The system's own picker": () => picker("2024-05-10", { useNative: true }),
    Calendar: () => (
      <div class="row">
        {picker("2024-05-10", { useNative: false, dateFormat: "d.M.yyyy" })}
        {picker(null, { useNative: false, minDate: day(-10), maxDate: day(10), popupPlacement: "bottom-start" })}
        {picker(null, { useNative: false, withPortal: true, dateFormat: "d MMMM yyyy" })}
      </div>
    ),
    "Month of a card": () =>
      picker(null, {
        useNative: false,
        showMonthYearPicker: true,
        dateFormat: "MM/yy",
        minDate: new Date(),
        popupPlacement: "top-start",
      }),
    "From and to": () => {
      const DatePicker = control("DatePickerComponent");
      return (
        <Held<[Date | null, Date | null]> initial={[day(-7), day(0)]}>
          {([startDate, endDate], change) => {
            // Both pickers get both ends, and each replaces only its own: a new start gives
            // `[date, endDate]`.
            const range = { startDate, endDate, useNative: false, popupPlacement: "bottom-end" } as const;
            return (
              <div class="row">
                <DatePicker {...range} selectsStart value={startDate} onChange={(date) => change([date, endDate])} />
                <DatePicker {...range} selectsEnd value={endDate} onChange={(date) => change([startDate, date])} />
              </div>
            );
          }}
        </Held>
      );
    },
  },
} satisfies Section;
