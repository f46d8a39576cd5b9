/*
 * Shows the split input with various masks and separators, each example being the same `Code`
 * component with other props.
 */
import { splitInputs } from "../../../src/ui/controls/split-inputs";
import type { SplitInputsProps } from "../../../src/ui/controls/split-inputs/split-inputs";
import { control, Held, type Section } from "../section";

/**
 * The handlers come after the spread, so props of an example can't replace them. `value` goes
 * straight from the props to the input, while the held text only feeds the line below: it shows
 * what the input last reported, or a dash while that is empty.
 */
const Code = (props: SplitInputsProps) => {
  const SplitInputs = control("SPLIT_INPUTS");
  return (
    <Held initial="">
      {(value, change) => (
        <>
          <SplitInputs {...props} onChange={change} onEntryEnd={() => change("All there")} />
          <code>{value || "-"}</code>
        </>
      )}
    </Held>
  );
};

export default {
  controls: [splitInputs],
  examples: {
    "Four digits": () => <Code />,
    "Six digits with something in them": () => <Code mask="_-_-_-_-_-_" value="1-2-3-_-_-_" />,
    "With icons between": () => <Code showSplitChar />,
    "In the shape of a mask": () => <Code mask="+__ ___-___" returnMask showSplitChar showSplitTextAsChar />,
    "Texts of any length": () => <Code mask="_@_" returnMask unLimitLength showSplitChar showSplitTextAsChar />,
    Disabled: () => <Code value="1-2-3-4" disabled />,
  },
} satisfies Section;
