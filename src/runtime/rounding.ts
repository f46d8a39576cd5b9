/** Moves the decimal point in the number's text form: a multiplication would turn 1.005 into 100.49999999999999. */
function shift(value: number, places: number): number {
  const [mantissa, exponent = "0"] = String(value).split("e");
  return Number(`${mantissa}e${Number(exponent) + places}`);
}

function decimal(round: (value: number) => number) {
  return (value: number, exponent = 0): number => {
    if (exponent === 0) {
      return round(value);
    }
    return Number.isInteger(exponent) ? shift(round(shift(Number(value), -exponent)), exponent) : Number.NaN;
  };
}

/** Round to a multiple of 10 to the power of the exponent: halves up, down, up, towards zero. */
export const round10 = decimal(Math.round);
export const floor10 = decimal(Math.floor);
export const ceil10 = decimal(Math.ceil);
export const trunc10 = decimal(Math.trunc);
