/*
 * Shows content that folds away: with its own button, under the control of its owner, and with no
 * button. All examples put `Lines` inside, whose height changes while it is open, so the folding
 * has to cope with content that grows and shrinks.
 */
import { toggledContent } from "../../../src/ui/controls/toggled-content";
import { control, Held, type Section } from "../section";

/** Lines that a press makes more of. */
const Lines = () => {
  const SimpleButton = control("SIMPLE_BUTTON");
  return (
    <Held initial={2}>
      {(count, change) => (
        <div style={{ padding: "0.5em", background: "#353540" }}>
          {Array.from({ length: count }, (_, index) => (
            <p key={index}>Line {index + 1}</p>
          ))}
          <SimpleButton text="One more" tabIndex={0} onTouchTap={() => change(count + 1)} />
          <SimpleButton text="Two lines" tabIndex={0} onTouchTap={() => change(2)} />
        </div>
      )}
    </Held>
  );
};

export default {
  controls: [toggledContent],
  examples: {
    "By itself": () => {
      // The texts are named after the state, not the action: the one for closed content offers to
      // show it.
      const ToggledContent = control("TOGGLED_CONTENT");
      return (
        <>
          <ToggledContent buttonTextClose="Show filters" buttonTextOpen="Hide filters">
            <Lines />
          </ToggledContent>
          <p>What follows moves with it.</p>
        </>
      );
    },
    "Its owner decides": () => {
      // The held flag goes in as `propsCollapsed`, and the handler flips it. It starts as false,
      // so the content is open at first.
      const ToggledContent = control("TOGGLED_CONTENT");
      return (
        <Held initial={false}>
          {(collapsed, change) => (
            <ToggledContent collapsed propsCollapsed={collapsed} toggleHandler={() => change(!collapsed)}>
              <Lines />
            </ToggledContent>
          )}
        </Held>
      );
    },
    "Without a button": () => {
      // With no handler and a fixed `propsCollapsed`, nothing here folds the content.
      const ToggledContent = control("TOGGLED_CONTENT");
      return (
        <ToggledContent hideVisibleBlock propsCollapsed={false}>
          <Lines />
        </ToggledContent>
      );
    },
  },
} satisfies Section;
