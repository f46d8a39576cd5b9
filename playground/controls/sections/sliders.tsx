/*
 * Shows sliders in a range of set-ups, as a section made of the controls it needs and a map from
 * example title to render function. Most examples look their component up by name through
 * `control` and wrap it in `Held`, which hands down a value and a function to change it. A move of
 * the handle thus goes out through `onChange` and comes back as the `value` prop. The range
 * example instead uses an imported component that starts from `defaultValue`.
 */
import { sliders } from "../../../src/ui/controls/sliders";
import { RangeSlider } from "../../../src/ui/controls/sliders/range-slider";
import { control, Held, type Section } from "../section";

export default {
  controls: [sliders],
  examples: {
    Slider: () => {
      const Slider = control("SLIDER");
      return (
        <Held initial={30}>
          {(value, change) => (
            <>
              <output>{value}</output>
              <Slider min={0} max={100} step={1} value={value} tabIndex={0} onChange={change} />
            </>
          )}
        </Held>
      );
    },
    "Steps, light": () => {
      // The steps fall on 0, 3, 6 and 9, so the maximum of 10 is not a whole number of steps away.
      // In `formatStepText` the inner `value` is that of the step being labelled and hides the
      // held one.
      const Slider = control("SLIDER");
      return (
        <Held initial={3}>
          {(value, change) => (
            <Slider
              color="light"
              min={0}
              max={10}
              step={3}
              value={value}
              showSteps
              formatStepText={({ value }) => `$${value}`}
              onChange={change}
            />
          )}
        </Held>
      );
    },
    "From right to left; the track is tapped, not pressed": () => {
      // Fractions test the rounding: in floating point 3 * 0.1 gives 0.30000000000000004, not the
      // 0.3 held here.
      const Slider = control("SLIDER");
      return (
        <Held initial={0.3}>
          {(value, change) => (
            <Slider
              min={0}
              max={1.1}
              step={0.1}
              value={value}
              invert
              snapDragDisabled
              showSteps
              stepLabelInterval={2}
              onChange={change}
            />
          )}
        </Held>
      );
    },
    Disabled: () => {
      const Slider = control("SLIDER");
      // Nothing can change it, so the value is fixed and needs no `Held`.
      return <Slider min={0} max={10} step={1} value={5} disabled />;
    },
    Vertical: () => {
      const Slider = control("SLIDER");
      return (
        <Held initial={2}>
          {(value, change) => (
            <Slider orientation="vertical" min={0} max={4} step={1} value={value} showSteps onChange={change} />
          )}
        </Held>
      );
    },
    "Small amounts have half of the track": () => {
      // On an even track 100 of 1000 would sit at a tenth. The transform entry ties 100 to
      // position 0.5, so the handle starts in the middle, with ten steps of 10 before it and
      // ninety after it.
      const Slider = control("Slider");
      return (
        <Held initial={100}>
          {(value, change) => (
            <>
              <output>{value}</output>
              <Slider
                baseClassName="Slider"
                className="Slider_c_dark"
                handleClassName="Slider__handle"
                barClassName="Slider__bar"
                contentClassName="Slider__content"
                withBars
                min={0}
                max={1000}
                step={10}
                value={value}
                valuePositionTransformArray={[{ value: 100, position: 0.5 }]}
                onChange={change}
              />
            </>
          )}
        </Held>
      );
    },
    "A range: the handles push each other": () => (
      <div class="Slider Slider_c_light">
        <RangeSlider
          className="Slider__content"
          handleClassName="Slider__handle"
          barClassName="Slider__bar"
          withBars
          pearling
          minDistance={10}
          defaultValue={[20, 50, 70]}
        />
      </div>
    ),
  },
} satisfies Section;
