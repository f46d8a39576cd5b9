/*
 * Checks where the keyboard stays when a pressed button disappears. A small offer removes its
 * button, alone or with the row around it, and real key presses and clicks from the browser driver
 * show which element has the focus afterwards. With the keyboard the nearest remaining element
 * takes it; after a click nothing does.
 */
import { Component, render } from "preact";
import { beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { createTestPage, FocusTrap, registerParams } from "../../../tests/test-page";
import { View } from "../../runtime/components/view";
import { tapByKey } from "./hot-keys";
import { Panel } from "./panel";

const page = createTestPage();
/**
 * Stands for a page that listens above the button, and hears the keys that nobody has stopped.
 */
const onPageKey = vi.fn();

beforeEach(() => registerParams({ Panel, hotKeysEnabled: true, isTouchScreen: false, isChrome: true }));

/** "Accept" goes when it has been pressed, with its row or without it. */
class Offer extends Component<{ withRow: boolean }, { isAccepted?: boolean }> {
  /**
   * Once accepted, the row goes along with the button if withRow is set; otherwise it stays,
   * empty.
   */
  override render() {
    const { isAccepted } = this.state;
    return (
      <FocusTrap>
        <input id="above" />
        <View id="offer" onKeyDown={({ key }) => onPageKey(key)}>
          {!(isAccepted && this.props.withRow) && (
            <div id="row">
              {!isAccepted && (
                <Panel
                  className="accept"
                  tabIndex={0}
                  hotKeysMap={{ press: "enter" }}
                  hotKeysHandlers={{ press: tapByKey }}
                  onTouchTap={() => this.setState({ isAccepted: true })}
                >
                  Accept
                </Panel>
              )}
            </div>
          )}
          <input id="below" />
        </View>
      </FocusTrap>
    );
  }
}

// If only the button goes, its row is the nearest element left. If the row goes too, that is the
// offer around it.
test.each([
  [false, "row"],
  [true, "offer"],
])("whose button goes stays in its place, where the same key does nothing more", async (withRow, place) => {
  render(<Offer withRow={withRow} />, page);
  page.querySelector("input")?.focus();
  // Tab leads from the field above to the button, so the focus comes from the keyboard, which
  // keepFocus requires.
  await userEvent.keyboard("{Tab}{Enter}");
  await vi.waitFor(() => expect(document.activeElement?.id).toBe(place));
  await userEvent.keyboard("{Enter}");
  // Neither Enter may get here: tapByKey answers false to the first, and the place that took the
  // focus swallows the second.
  expect(onPageKey).not.toHaveBeenCalledWith("Enter");
  // Leaving the place must take its temporary tabindex away again, and the order of fields goes on
  // from there.
  await userEvent.keyboard("{Tab}");
  expect([document.activeElement?.id, page.querySelector(`#${place}`)?.hasAttribute("tabindex")]).toEqual([
    "below",
    false,
  ]);
});

test("a finger or a mouse sees no focus after its button", async () => {
  render(<Offer withRow={false} />, page);
  await userEvent.click(page.querySelector(".accept")!);
  await vi.waitFor(() => expect(page.querySelector(".accept")).toBeNull());
  // The focus would move in a timeout after the button has gone, so checking at once would prove
  // nothing.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(document.activeElement).toBe(document.body);
});
