/*
 * Shows the cropping control on pictures that are drawn in the browser, so no image files are
 * needed. `drawPicture` makes a numbered grid as a data URL, and `Cropping` puts the control above
 * buttons that turn and cut through a ref. The cut comes back through `onCrop` and is shown as an
 * image below.
 */
import { createRef } from "preact";
import { crop } from "../../../src/ui/controls/crop";
import type { CropImageComponent, CropImageProps } from "../../../src/ui/controls/crop/crop-image-component";
import { control, Held, type Section } from "../section";

/** A picture with a grid, so that one sees what was cut out of it. */
function drawPicture(width: number, height: number): string {
  const canvas = Object.assign(document.createElement("canvas"), { width, height });
  const context = canvas.getContext("2d")!;
  // Twelve squares always fill the width, and the height decides the number of rows: 1200 by 800
  // gives squares of 100 pixels in 8 rows.
  const size = width / 12;
  context.font = `${size / 3}px sans-serif`;
  for (let y = 0; y * size < height; y++) {
    for (let x = 0; x < 12; x++) {
      // The hue goes round the circle by column, from 0 to 330. The lightness grows by 7 with each
      // row and wraps at 50: row 7 has 74%, row 8 has 25 + 56 % 50 = 31%.
      context.fillStyle = `hsl(${x * 30} 60% ${25 + ((y * 7) % 50)}%)`;
      context.fillRect(x * size, y * size, size, size);
      context.fillStyle = "#fff";
      context.fillText(`${x}.${y}`, (x + 0.2) * size, (y + 0.6) * size);
    }
  }
  return canvas.toDataURL("image/jpeg");
}

/** Cuts a picture and shows the cut below. */
function Cropping(props: CropImageProps) {
  // The example's props are spread last on the control, so an example can replace the border width
  // or even `onCrop`.
  const Crop = control("CropImageComponent");
  const cropRef = createRef<CropImageComponent>();
  return (
    <Held initial="">
      {(cut, change) => (
        <>
          <div style={{ position: "relative", height: "20em" }}>
            <Crop ref={cropRef} borderWidth={10} onCrop={change} {...props} />
          </div>
          <div class="row">
            <button type="button" onClick={() => cropRef.current?.rotateToLeft()}>
              ↺
            </button>
            <button type="button" onClick={() => cropRef.current?.rotateToRight()}>
              ↻
            </button>
            <button type="button" onClick={() => cropRef.current?.crop()}>
              Cut
            </button>
            {cut && <img src={cut} alt="" style={{ height: "8em" }} />}
          </div>
        </>
      )}
    </Held>
  );
}

/**
 * Drawn once as the file loads, so each redraw passes the same string. The large photo below is
 * drawn only when its button is pressed.
 */
const landscape = drawPicture(1200, 800);
const portrait = drawPicture(800, 1200);

export default {
  controls: [crop],
  examples: {
    "Avatar: square, beside the frame the picture is turned": () => (
      <Cropping src={landscape} ratio={1} allowRotation />
    ),
    "A portrait picture": () => <Cropping src={portrait} ratio={1} allowRotation />,
    "Free frame, a press on the picture draws a new one": () => <Cropping src={landscape} />,
    "A phone's photo": () => (
      <Held initial="">
        {(photo, change) => (
          <>
            <button type="button" onClick={() => change(drawPicture(4032, 3024))}>
              Take
            </button>
            <Cropping src={photo} ratio={1} allowRotation />
          </>
        )}
      </Held>
    ),
  },
} satisfies Section;
