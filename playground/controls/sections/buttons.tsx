import { buttons } from "../../../src/ui/controls/buttons";
import { control, Held, type Section } from "../section";

export default {
  controls: [buttons],
  examples: {
    "Simple button": () => {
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
    "Toggle button": () => {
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
