/** What players fill in or choose, whichever element draws it. */
const CONTROL =
  "input, textarea, select, [role]:not([role=alert], [role=status], [role=button], [role=none], [data-hint])";

interface FieldTexts {
  label?: Element | null | false;
  /** What a field without a label is called. */
  name?: string;
  /** The ids of what else is written about the value, outside the field. */
  hintId?: string;
  /** What is wrong with the value is written there, too. */
  isRefused?: boolean;
}

let idCount = 0;
const getId = (element: Element): string => (element.id ||= `field-text-${++idCount}`);

/** The outermost ones: a list that is open in a field belongs to its control. */
function findIn(field: Element, selector: string): Element[] {
  const all = [...field.querySelectorAll(selector)];
  return all.filter((element) => !all.some((other) => other !== element && other.contains(element)));
}

function setText(element: Element, name: string, text: string): void {
  if (text) {
    element.setAttribute(name, text);
  } else {
    element.removeAttribute(name);
  }
}

/**
 * Tells who listens what the controls of a field are called, and what is written about them. An alert in the field says
 * what is wrong with the value, and `data-hint` marks what else is worth hearing. Called whenever the field has been drawn.
 */
export function describeField(field: Element | null | undefined, { label, name, hintId, isRefused }: FieldTexts): void {
  if (!field) {
    return;
  }
  const labelId = label && getId(label);
  const inputs = findIn(field, CONTROL);
  // A star in the name, which the control says in a word. A mere button cannot.
  const requiredMark = label && inputs.length > 0 && label.querySelector(".required");
  if (requiredMark) {
    requiredMark.ariaHidden = "true";
  }
  const controls = inputs.length > 0 ? inputs : findIn(field, "[role=button]");
  // The form's own error stands last, and in the place of what the control has found.
  const errors = isRefused ? [] : findIn(field, "[role=alert]").slice(-1);
  const texts = [...errors, ...findIn(field, "[data-hint]")].map(getId);
  for (const control of controls) {
    const [owner] = control.getAttribute("aria-labelledby")?.split(" ") ?? [];
    // Of a field within this one.
    if (owner && owner !== labelId && document.getElementById(owner)) {
      continue;
    }
    if (labelId) {
      // One of several, or a mere button, says which it is, too.
      const isAlone = inputs.length === 1;
      control.setAttribute("aria-labelledby", isAlone ? labelId : `${labelId} ${getId(control)}`);
    } else if (name && inputs.length > 0) {
      control.setAttribute("aria-label", name);
    }
    setText(control, "aria-describedby", [...texts, hintId].filter(Boolean).join(" "));
    setText(control, "aria-required", requiredMark ? "true" : "");
    setText(control, "aria-invalid", errors.length > 0 || isRefused ? "true" : "");
  }
}
