/** How the page describes a field. */
interface Description {
  label?: string;
  /** Stands in the field while it is empty. */
  helpKey?: string;
  /** What is shown when the field is wrong. */
  error?: string;
  visible?: boolean;
  required?: boolean;
  autocomplete?: string;
}

/**
 * The order of the fields counts: it is their order on the page, and the one in which the keyboard
 * is passed on.
 */
interface Setup {
  styles: string;
  fields: Record<string, Description>;
  /** Whether a field that is complete passes the keyboard on. */
  autoFocus?: boolean;
}

/** What a field holds, and when there is nothing more to type. */
interface Kind {
  format(text: string): string;
  isRight(text: string): boolean;
  /**
   * Counted in the formatted text, with its blanks or slash: 16 digits in groups of four make 19
   * characters. A kind without it never passes the keyboard on.
   */
  length?: number;
}

const onlyDigits = (text: string) => text.replace(/\D/g, "");

/**
 * Undoes the format of the expiry field: "04/27" gives "04" and "2027". Without a slash the year
 * stays empty, and a half-typed "04/2" gives "202", a year long past, so isFuture turns both down.
 */
function readExpiry(text: string): { expiryMonth: string; expiryYear: string } {
  const [expiryMonth = "", year] = text.split("/");
  return { expiryMonth, expiryYear: year ? `20${year}` : "" };
}

function isFuture(text: string): boolean {
  const { expiryMonth, expiryYear } = readExpiry(text);
  const month = Number(expiryMonth);
  // Date counts months from 0, so the plain number names the month after: "04/27" is compared as 1
  // May 2027, and the card is good to the end of April.
  return month >= 1 && month <= 12 && new Date(Number(expiryYear), month) > new Date();
}

const KINDS: Record<string, Kind> = {
  encCreditcardNumber: {
    // The lookahead sets a blank only where another digit follows: "41111" becomes "4111 1", but
    // "4111" stays as it is and can be deleted backwards without a blank coming back.
    format: (text) =>
      onlyDigits(text)
        .slice(0, 19)
        .replace(/(\d{4})(?=\d)/g, "$1 "),
    isRight: (text) => onlyDigits(text).length >= 13,
    length: 19,
  },
  customExpiryDate: {
    // Browsers fill in whole years.
    format: (text) =>
      onlyDigits(text)
        .replace(/^(\d\d)20(\d\d)$/, "$1$2")
        .slice(0, 4)
        .replace(/^(\d\d)(?=\d)/, "$1/"),
    isRight: isFuture,
    length: 5,
  },
  encCvv: { format: (text) => onlyDigits(text).slice(0, 4), isRight: (text) => text.length >= 3 },
  ccname: { format: (text) => text, isRight: () => true },
};

const PLACEHOLDERS: Record<string, string> = { customExpiryDate: "MM/YY" };

/** The fields on the page, by their names. */
const inputs = new Map<string, { input: HTMLInputElement; error: HTMLElement; description: Description }>();

function create<N extends keyof HTMLElementTagNameMap>(name: N, className: string, parent: Element) {
  const element = document.createElement(name);
  element.className = className;
  parent.append(element);
  return element;
}

/**
 * Starts from nothing each time, so a second setup drops whatever was typed before.
 */
function setUp({ styles, fields, autoFocus }: Setup): void {
  inputs.clear();
  document.body.textContent = "";
  create("style", "", document.body).textContent = styles;
  const container = create("form", "hosted-input-container single-iframe-input-container", document.body);
  for (const [name, description] of Object.entries(fields)) {
    const { label = "", helpKey = "", autocomplete = "", visible = true } = description;
    const block = create("div", `input-container ${name}`, container);
    block.hidden = !visible;
    create("label", "label", block).textContent = label;
    const control = create("div", "control", block);
    const input = create("input", "input", control);
    if (name === "encCreditcardNumber") {
      create("span", "card-icon", control);
    }
    const error = create("p", "form-error", block);
    // Empty parts are left out before joining, so no stray blank remains: a help text "Expiry"
    // gives "Expiry MM/YY", and without one "MM/YY" stands alone.
    Object.assign(input, { name, autocomplete, placeholder: [helpKey, PLACEHOLDERS[name]].filter(Boolean).join(" ") });
    input.setAttribute("aria-label", helpKey || label || name);
    input.inputMode = name === "ccname" ? "text" : "numeric";
    input.addEventListener("input", () => follow(name, input, autoFocus));
    inputs.set(name, { input, error, description });
  }
}

function follow(name: string, input: HTMLInputElement, autoFocus?: boolean): void {
  const { format, length } = KINDS[name] ?? KINDS.ccname!;
  // Setting the value sends the caret to the end. Whoever corrects something in the middle keeps
  // their place, and the text is formatted at the next input at its end.
  if (input.selectionEnd === input.value.length) {
    input.value = format(input.value);
  }
  showError(name, "");
  if (autoFocus && input.value.length === length) {
    const names = [...inputs.keys()];
    // After the last field no name follows, the lookup finds nothing and the keyboard stays where
    // it is.
    inputs.get(names[names.indexOf(name) + 1] ?? "")?.input.focus();
  }
}

function showError(name: string, text: string): void {
  const { input, error } = inputs.get(name)!;
  input.classList.toggle("error", !!text);
  error.textContent = text;
}

/**
 * Shows the errors in the fields and also returns them. It runs on "collect" only, so nobody is
 * told off while still typing.
 */
function findErrors(): Record<string, string> {
  const errors: Record<string, string> = {};
  for (const [name, { input, description }] of inputs) {
    const { required = true, visible = true, error = "This is not right." } = description;
    const value = input.value.trim();
    // An empty field is wrong only if it is both required and visible. A filled one is checked
    // even when hidden, and a name without a kind takes any text.
    const isRight = value ? (KINDS[name]?.isRight(value) ?? true) : !required || !visible;
    showError(name, isRight ? "" : error);
    if (!isRight) {
      errors[name] = error;
    }
  }
  return errors;
}

/** Only the provider can read the number and the code: the page gets them encrypted. */
async function collect(): Promise<object> {
  // Errors do not stop the request: the page gets the encrypted values anyway, and knows by the
  // presence of "errors" that something is wrong.
  const errors = findErrors();
  const read = (name: string) => inputs.get(name)?.input.value.trim() ?? "";
  const secrets = { encCreditcardNumber: onlyDigits(read("encCreditcardNumber")), encCvv: read("encCvv") };
  const answer = await fetch("card-fields/encrypt", { method: "POST", body: new URLSearchParams(secrets) });
  return {
    ...(await answer.json()),
    ...readExpiry(read("customExpiryDate")),
    ccname: read("ccname"),
    ...(Object.keys(errors).length > 0 && { errors }),
  };
}

addEventListener("message", async ({ source, origin, data }) => {
  if (source !== parent || typeof data !== "string") {
    return;
  }
  const message = JSON.parse(data);
  if (message.type === "setup") {
    setUp(message);
  } else if (message.type === "collect") {
    const { id } = message;
    // The id goes back unchanged, so that the page can match the answer to its question. Naming
    // the origin keeps the data from a parent that has moved elsewhere in the meantime.
    parent.postMessage(JSON.stringify({ type: "data", id, data: await collect() }), origin);
  }
});
