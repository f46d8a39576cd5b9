import clsx from "clsx";
import type { ComponentChildren } from "preact";
import { describeField } from "../../ui/controls/describe-field";

interface LabelledFieldProps {
  className?: string;
  label?: ComponentChildren;
  /** What the control says by itself as long as it is empty. */
  caption?: string;
  error?: string;
  /** The id of the error where that stands elsewhere; empty where it stands nowhere. */
  errorId?: string;
  /** The ids of what else is written about the value. */
  hintId?: string;
  /** What the player enters, or reads. */
  children?: ComponentChildren;
  /** What can be done with the value. */
  buttons?: ComponentChildren;
}

/** A label, a value, and below it what is wrong with the value. */
export function LabelledField({
  className,
  label,
  caption,
  error,
  errorId,
  hintId,
  children,
  buttons,
}: LabelledFieldProps) {
  // A label around it all would call the control by its error, too.
  const describe = (field: Element | null) =>
    describeField(field, {
      label: field?.querySelector(".field-label-text"),
      name: caption,
      hintId: clsx(errorId, hintId),
      isRefused: errorId !== undefined,
    });
  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: the control stands among the children
    <label ref={describe} class={clsx("field-block", className, error && "with-error has-error")}>
      {label && (
        <div class="field-label">
          <div class="field-label-content">
            <div class="field-label-text">{label}</div>
          </div>
        </div>
      )}
      <div class="field-value">
        <div class="field-value-content" data-caption={caption || undefined}>
          {children}
        </div>
        {buttons}
      </div>
      {error && (
        <div class="field-error error">
          <div class="field-error-content error-content">
            <div class="field-error-text">
              <div class="field-error-text-content" role="alert">
                {error}
              </div>
            </div>
          </div>
        </div>
      )}
    </label>
  );
}
