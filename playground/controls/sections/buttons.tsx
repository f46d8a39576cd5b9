/*
 * Shows buttons, check boxes and menu items in their states. The controls that react to a tap get
 * their state from a `Held` around them: the tap calls `change`, `Held` redraws, and the new value
 * comes back as a prop. Those without a `Held` only show a fixed state.
 */
import { checkBoxes } from "../../../src/ui/controls/buttons/check-boxes";
import { menuItems } from "../../../src/ui/controls/buttons/menu-items";
import { themedButtons } from "../../../src/ui/controls/buttons/themed-buttons";
import { control, Held, type Section } from "../section";

/** Colours and variants that all themes give to the buttons of widgets. */
const LOOKS = [
  ["primary_blue", "flat"],
  ["secondary_blue", "flat"],
  ["success_blue", "flat"],
  ["light", "rounded"],
  ["light", "transparent"],
  ["blue", "flat"],
  ["blue", "small"],
  ["blue", "text"],
  ["blue", "transparent"],
] as const;

export default {
  controls: [themedButtons, checkBoxes, menuItems],
  examples: {
    "Simple button": () => {
      // Looked up while drawing and not at the top of the file, because the gallery registers
      // `controls` only after the file has loaded.
      const SimpleButton = control("SIMPLE_BUTTON");
      return (
        <div class="row">
          <Held initial={0}>
            {(count, change) => (
              <SimpleButton text={`Pressed ${count} times`} tabIndex={0} onTouchTap={() => change(count + 1)} />
            )}
          </Held>
          <SimpleButton text="Disabled" disabled />
          <SimpleButton text="Selected" selected />
          <SimpleButton text="With an icon" useIcon icon="search" iconColor="white" />
          <SimpleButton text="With a tooltip" tooltip="Says more" />
        </div>
      );
    },
    "In the looks of a theme": () => {
      // Colour and variant together make the key, since neither is unique alone: "blue" comes four
      // times in the list and "flat" four times as well.
      const SimpleButton = control("SIMPLE_BUTTON");
      return (
        <div class="row">
          {LOOKS.map(([color, variant]) => (
            <SimpleButton key={color + variant} text={`${color} ${variant}`} color={color} variant={variant} />
          ))}
        </div>
      );
    },
    "Plain button": () => {
      // Another entry than `SIMPLE_BUTTON` above, with props of its own: the text is passed as a
      // child and the state is called `disable`, not `disabled`.
      const SimpleButton = control("SimpleButton");
      return (
        <div class="row">
          <SimpleButton tabIndex={0}>Confirm</SimpleButton>
          <SimpleButton disable>Confirm</SimpleButton>
        </div>
      );
    },
    "Toggle button": () => {
      // One boolean drives both the text and `selected`, so the two cannot disagree. It starts as
      // false, which reads "Off"; the first tap stores true and the button reads "On".
      const SimpleButton = control("SIMPLE_BUTTON");
      return (
        <Held initial={false}>
          {(on, change) => (
            <SimpleButton text={on ? "On" : "Off"} selected={on} toggleButton onTouchTap={() => change(!on)} />
          )}
        </Held>
      );
    },
    "Plain check box": () => {
      const SimpleCheckBox = control("SimpleCheckBox");
      return (
        <div class="row">
          <Held initial={true}>
            {(checked, change) => <SimpleCheckBox checked={checked} tabIndex={0} onTouchTap={() => change(!checked)} />}
          </Held>
          <SimpleCheckBox checked disable />
          <SimpleCheckBox disable />
        </div>
      );
    },
    "Menu items": () => {
      // What is selected goes by the name and not by `value`: all three names have seven letters,
      // so each item gets the value 7.
      const MenuItem = control("MenuItem");
      return (
        <Held initial="deposit">
          {(selected, change) =>
            ["deposit", "cashout", "history"].map((name) => (
              <MenuItem key={name} select={name === selected} value={name.length} onTouchTap={() => change(name)}>
                {name}
              </MenuItem>
            ))
          }
        </Held>
      );
    },
  },
} satisfies Section;
