/*
 * Shows scroll panels, a snapping panel, native scrolling and text clamped to whole lines. Small
 * helpers make numbered rows and tiles in any amount, and a positioned box of a given height gives
 * most panels a limited room to fill. Content that fits is set beside content that does not where
 * the difference matters.
 */
import type { ComponentChildren } from "preact";
import { lineClamps } from "../../../src/ui/controls/line-clamp";
import { nativeScrolling } from "../../../src/ui/controls/scroll/native-scrolling";
import { snapScrolling } from "../../../src/ui/controls/scroll/snap-scrolling";
import { control, Held, type Section } from "../section";

/**
 * The space at the end keeps the sentences apart when the text is repeated.
 */
const LINE = "A text that is too long for the room that it has and therefore ends after the last whole line. ";

/**
 * Counts from 1, so 3 gives 1, 2, 3, and 0 gives an empty list.
 */
const numbers = (count: number) => Array.from({ length: count }, (_, index) => index + 1);

const rows = (count: number) =>
  numbers(count).map((row) => (
    <div key={row} style="padding: 0.6em; border-bottom: 1px solid #444">
      Row {row}
    </div>
  ));

/**
 * Inline blocks stand side by side, so many tiles overflow in width where the rows above overflow
 * in height.
 */
const tiles = (count: number) =>
  numbers(count).map((tile) => (
    <div key={tile} className="tile" style="display: inline-block; padding: 1.5em; border: 1px solid #666">
      Tile {tile}
    </div>
  ));

/** What a panel fills. */
const box = (height: string, children: ComponentChildren) => (
  <div style={{ position: "relative", height, background: "#1b1b1f" }}>{children}</div>
);

export default {
  controls: [snapScrolling, nativeScrolling, lineClamps],
  examples: {
    "Scroll panel that can be refreshed": () => {
      // Count and refresh state share one holder, so a refresh ends and its new row appears in a
      // single change.
      const ScrollPanel = control("ScrollPanel");
      return box(
        "14em",
        <Held initial={{ count: 30, refreshing: false }}>
          {({ count, refreshing }, change) => (
            <ScrollPanel
              pullDownToRefresh
              pullDownActive={refreshing}
              onPullDown={() => {
                // The setter is given the whole state, so the count has to be repeated here.
                change({ count, refreshing: true });
                // After 1.5 seconds the first refresh turns 30 rows into 31. The count is the one
                // from the render in which the pull began.
                setTimeout(() => change({ count: count + 1, refreshing: false }), 1500);
              }}
            >
              {rows(count)}
            </ScrollPanel>
          )}
        </Held>,
      );
    },
    "In a popup that is as high as its content, up to a limit": () => {
      // The parent has a max-height and no height: two rows should stay below 8em and leave the
      // box small, while twenty must scroll.
      const ScrollPanel = control("ScrollPanel");
      return (
        <div class="row" style="align-items: start">
          {[2, 20].map((count) => (
            <div key={count} style="width: 10em; max-height: 8em; background: #1b1b1f">
              <ScrollPanel>{rows(count)}</ScrollPanel>
            </div>
          ))}
        </div>
      );
    },
    "Both directions, bars always shown": () => {
      // Content of 60em exceeds the box in width where the page is narrower. The padding of nine
      // rows alone makes 9 * 1.2 = 10.8em, more than the height of 8em, so both directions have
      // something to scroll.
      const ScrollPanel = control("ScrollPanel");
      return box(
        "8em",
        <ScrollPanel options={{ scrollX: true, fadeScrollbars: false }}>
          <div style="width: 60em">{rows(9)}</div>
        </ScrollPanel>,
      );
    },
    "Snapping panel": () => {
      // The tiles are passed as items and not as children. Twelve have at least 36em of padding
      // between them, while two will usually fit without scrolling.
      const SnapScrollPanel = control("SnapScrollPanel");
      return (
        <>
          {box("5em", <SnapScrollPanel items={tiles(12)} />)}
          {box("5em", <SnapScrollPanel items={tiles(2)} />)}
        </>
      );
    },
    "Native scroll": () => {
      // The first one scrolls sideways, so vertical is switched off explicitly; the second keeps
      // the default directions and hides its bars.
      const NativeScroll = control("NATIVE_SCROLL");
      return (
        <>
          {box(
            "5em",
            <NativeScroll horizontal vertical={false} preventHorizontalScroll>
              {tiles(12)}
            </NativeScroll>,
          )}
          {box("5em", <NativeScroll scrollbars={false}>{rows(9)}</NativeScroll>)}
        </>
      );
    },
    "Text of as many lines as fit": () => {
      // The same 380 characters go into boxes of three heights, from about one line to more room
      // than the text is likely to need.
      const LineClamp = control("CALCULATE_LINE_CLAMP_COMPONENT");
      return ["1em", "5em", "20em"].map((height) => (
        <div key={height} style="margin-bottom: 1em">
          {box(height, <LineClamp>{LINE.repeat(4)}</LineClamp>)}
        </div>
      ));
    },
  },
} satisfies Section;
