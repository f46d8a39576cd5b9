/*
 * Shows one set of four slides in two carousels, one turned by the user and one that turns by
 * itself.
 */
import { carousels } from "../../../src/ui/controls/carousel";
import { control, type Section } from "../section";

const COLOURS = ["#7a2636", "#26507a", "#2d6b3c", "#6b5a2d"];

/**
 * Gets nothing but a colour, which is both the background and the text of the slide.
 */
const draw = (colour: string) => (
  <div style={{ display: "grid", placeItems: "center", height: "8em", background: colour }}>{colour}</div>
);

/**
 * A slide carries its colour as its key, so the colours must stay unique.
 */
const slides = COLOURS.map((key) => ({ key, duration: 3 }));

export default {
  controls: [carousels],
  examples: {
    "Turned by hand": () => {
      const Carousel = control("Carousel");
      return (
        <Carousel slides={slides} buttons mouseDrag touchDrag>
          {draw}
        </Carousel>
      );
    },
    "Turns by itself, unless the mouse is over it": () => {
      const Carousel = control("Carousel");
      return (
        <Carousel slides={slides} autoplay hoverPause randomRepeat>
          {draw}
        </Carousel>
      );
    },
  },
} satisfies Section;
