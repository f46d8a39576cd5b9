/*
 * Shows rows of tabs and paginators in their variants. Two helpers do the work: `row` builds a
 * given number of tabs and `paginator` a given number of pages, and both keep the selection in
 * `Held`. The examples differ only in the arguments they pass.
 */
import { paginators } from "../../../src/ui/controls/tabs/paginators";
import type { TabButtonsRowProps } from "../../../src/ui/controls/tabs/tab-buttons-row";
import { control, Held, type Section } from "../section";

/** A row that holds which of its tabs is selected. */
function row(count: number, props: TabButtonsRowProps & { variant?: string; color?: string } = {}, height = "2.5em") {
  // Values count from 0 and texts from 1: the row starts with value 1, "Tab 2", selected, and
  // value 2, "Tab 3", is the disabled one. `props` are spread last, so an example can override
  // anything set here. The height belongs to the wrapper, which is why three tabs above each other
  // ask for 7.5em, three times the default.
  const TabButtonsRow = control("TAB_BUTTONS_ROW");
  return (
    <div style={{ height }}>
      <Held initial={1}>
        {(selected, change) => (
          <TabButtonsRow
            items={Array.from({ length: count }, (_, value) => ({
              key: value,
              value,
              text: `Tab ${value + 1}`,
              icon: "search",
              selected: value === selected,
              disabled: value === 2,
            }))}
            onButtonClick={change}
            {...props}
          />
        )}
      </Held>
    </div>
  );
}

/**
 * Both names take the same props, so one helper serves them. The page starts at 99, about the
 * middle of 200, which leaves pages to skip on both sides. With a page count of 0 the current page
 * is still 99, so that example also covers a page beyond the end.
 */
function paginator(name: "PAGINATOR" | "PaginatorComponent", pageCount: number, maxItems?: number, edges?: number) {
  const Paginator = control(name);
  return (
    <div style="height: 2.5em">
      <Held initial={99}>
        {(page, change) => (
          <Paginator currentPage={page} pageCount={pageCount} maxItems={maxItems} edges={edges} onChange={change} />
        )}
      </Held>
    </div>
  );
}

export default {
  controls: [paginators],
  examples: {
    "A few tabs, one of them disabled": () => row(4),
    "Small ones": () => row(4, { variant: "small" }),
    "More than there is room for": () => row(12),
    "On as many lines as they need": () => row(12, { unlimited: true }, "auto"),
    "On a line that scrolls": () => row(12, { useScroll: true, showScrollbars: false }),
    "One above the other": () => row(3, { orientation: "vertical" }, "7.5em"),
    "With icons": () => row(3, { useIcon: true }),
    "As widgets have them": () => row(4, { variant: "flat", color: "blue", useIcon: true }, "4.5em"),
    "Pages, as tabs": () => paginator("PAGINATOR", 200, 3, 4),
    "Pages, as buttons": () => paginator("PaginatorComponent", 200, 3, 0),
    "No pages": () => paginator("PaginatorComponent", 0),
  },
} satisfies Section;
