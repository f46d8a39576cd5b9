/*
 * Checks that the error boundary replaces a child that throws with a message and sends one
 * INTERNAL_ERROR notification. The same container is redrawn with other props to show that the
 * failed state stays until it is unmounted.
 */
import { Component, render } from "preact";
import { afterEach, expect, test, vi } from "vitest";
import { InternalErrorType } from "../../runtime/enums/internal-error-type";
import { Facade } from "../../runtime/facade/facade";
import { ErrorBoundaryContainer, type ErrorBoundaryProps } from "./error-boundary-container";

const page = document.createElement("div");
const error = new Error("no such currency");

class Balance extends Component<{ isBroken?: boolean }> {
  override render() {
    if (this.props.isBroken) {
      throw error;
    }
    return <i>5.00</i>;
  }
}

afterEach(() => render(null, page));

test("a widget that fails to draw is replaced by a message and reported, until it is opened anew", async () => {
  const reports = vi.fn();
  Facade.instance().addNotificationListener("INTERNAL_ERROR", reports);
  const draw = (isBroken: boolean, props: ErrorBoundaryProps = {}) =>
    render(
      <ErrorBoundaryContainer className="widget-error-boundary" {...props}>
        <Balance isBroken={isBroken} />
      </ErrorBoundaryContainer>,
      page,
    );
  draw(false);
  expect(page.innerHTML).toBe("<i>5.00</i>");
  draw(true);
  // The caught error sets state, and Preact redraws for it in a microtask, not within render.
  await Promise.resolve();
  expect(reports.mock.calls[0]?.[0]).toEqual({ error, errorType: InternalErrorType.RENDERING });
  expect(page.firstElementChild?.className).toBe(
    "error-boundary ErrorBoundaryContainer ErrorBoundaryContainer_v_default ErrorBoundaryContainer_c_dark widget-error-boundary",
  );
  expect(page.textContent).toMatch(/^Something went wrong .+\nIf the error still remains, .+\.$/);

  // The child could be drawn again, but without redrawOn nothing clears the error, so only the
  // message changes.
  draw(false, { text: "Sorry", content: <b>!</b> });
  expect(page.textContent).toBe("Sorry!");
  // An empty text counts as none and brings back the default message.
  draw(false, { text: "" });
  expect(page.textContent).toMatch(/^Something/);
  expect(reports).toHaveBeenCalledTimes(1);

  // From the first picture on, before the boundary itself has been mounted.
  render(null, page);
  // A new boundary starts without an error, and here its very first drawing fails.
  draw(true);
  await Promise.resolve();
  expect(page.textContent).toMatch(/^Something/);
});
