/*
 * Renders a `View` with a `Text` inside into a real page, checks the markup, and tries `findNode`
 * and the resize detector on the block behind the ref.
 */
import { render } from "preact";
import { expect, test, vi } from "vitest";
import { createResizeDetector, findNode } from "./find-node";
import { Text, View } from "./view";

test("a block draws what the page understands, and tells when its size changes", async () => {
  const page = document.body.appendChild(document.createElement("div"));
  const node: { current: HTMLDivElement | null } = { current: null };
  const native = {
    nativeProps: {},
    nativeStyle: {},
    onPress: () => {},
    onLayout: () => {},
    blockType: "none",
  } as const;
  render(
    <View className="a" ref={node} tabIndex={0} {...native}>
      <Text webTag="span" title="b">
        text
      </Text>
    </View>,
    page,
  );
  // The native props leave no attribute, and a `Text` without `className` still gets an empty
  // class.
  expect(page.innerHTML).toBe('<div class="a" tabindex="0"><span class="" title="b">text</span></div>');
  const block = node.current as HTMLDivElement;
  expect([findNode(block), findNode({ getNode: () => block }), findNode(null)]).toEqual([block, block, null]);

  const heard = vi.fn();
  const detector = createResizeDetector();
  detector.listenTo(block, heard);
  // The first call comes without a change of size. Unless it is awaited, it could merge with the
  // one for 50px.
  await vi.waitFor(() => expect(heard).toHaveBeenCalledTimes(1));
  block.style.height = "50px";
  await vi.waitFor(() => expect(heard).toHaveBeenCalledTimes(2));
  detector.removeAllListeners(block);
  block.style.height = "60px";
  // A call that must not come cannot be awaited, so a late one gets 50 ms.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(heard.mock.calls).toEqual([[block], [block]]);
  page.remove();
});
