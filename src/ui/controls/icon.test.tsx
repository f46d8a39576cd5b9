/*
 * Draws an icon with the real Panel and compares the markup for a named picture, a name written as
 * text, and an icon without its content element.
 */
import { render } from "preact";
import { expect, test, vi } from "vitest";
import { Facade } from "../../runtime/facade/facade";
import { Icon, type IconProps } from "./icon";
import { Panel } from "./panel";

test("an icon carries its picture's name in its class, where the style sheets find it", () => {
  // Icon looks its panel up by name when it is drawn, so this has to come first.
  Facade.instance().registerParam("Panel", Panel);
  const page = document.createElement("div");
  // Takes the first tabindex of -1 out of the markup, so that the expected strings can do without
  // it.
  const draw = (props: IconProps & { color?: string }) => {
    render(<Icon {...props} />, page);
    return page.innerHTML.replace(/ tabindex="-1"/i, "");
  };
  const onTouchTap = vi.fn();
  expect(draw({ value: "split-char", color: "blue", className: "own", onTouchTap })).toBe(
    '<div class="panel Icon Icon_v_default Icon_c_blue Icon_val_split-char own"><div class="Icon__content"></div></div>',
  );
  // The outermost element is the panel, so a click there shows that onTouchTap was passed on.
  (page.firstElementChild as HTMLElement).click();
  expect(onTouchTap).toHaveBeenCalledTimes(1);
  expect(draw({ value: "5", renderValue: true })).toContain('<div class="Icon__content">5</div>');
  expect(draw({ hideContent: true, children: <i /> })).toBe(
    '<div class="panel Icon Icon_v_default Icon_c_ Icon_val_"><i></i></div>',
  );
});
