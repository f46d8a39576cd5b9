/*
 * Draws the cropping component in a browser page and compares where its frame stands and what it
 * cuts out of a picture. That picture is made of flat colours, so four corner letters and a size
 * tell which part was cut. The tests share one page and one ref: drawing again updates the mounted
 * component, and rendering null removes it. Turning and cutting go through the ref, everything
 * else through pointer, keys, props or the size of the page.
 */
import { createRef, render } from "preact";
import { beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { dragFinger, dragMouse } from "../../../../tests/pointer";
import { createTestPage, FocusTrap, registerParams } from "../../../../tests/test-page";
import { Facade } from "../../../runtime/facade/facade";
import { Canvas } from "../canvas";
import { registerControls } from "../control-set";
import { Panel } from "../panel";
import { crop } from ".";
import type { CropImageComponent, CropImageProps } from "./crop-image-component";

const page = createTestPage("poker-root");

const component = createRef<CropImageComponent>();
const find = (selector: string) => page.querySelector<HTMLElement>(selector);

/** A picture of six squares, each of a colour of its own: three beside each other, two rows. */
const COLORS = { r: "#f00", g: "#0f0", b: "#00f", y: "#ff0", c: "#0ff", m: "#f0f", "-": "" };

function drawPicture(): string {
  const canvas = Object.assign(document.createElement("canvas"), { width: 600, height: 400 });
  const context = canvas.getContext("2d")!;
  // Leaves out "-", which stands for a transparent spot. Index 4, c, lands in column 4 % 3 = 1 and
  // row 1: the square from 200,200.
  for (const [index, color] of Object.values(COLORS).slice(0, 6).entries()) {
    context.fillStyle = color;
    context.fillRect((index % 3) * 200, Math.floor(index / 3) * 200, 200, 200);
  }
  return canvas.toDataURL();
}

/** The colours in the four corners of a cut, row by row, and its size. */
async function read(cut: string): Promise<string> {
  const image = new Image();
  image.src = cut;
  await image.decode();
  const { naturalWidth: width, naturalHeight: height } = image;
  const context = Object.assign(document.createElement("canvas"), { width, height }).getContext("2d")!;
  context.drawImage(image, 0, 0);
  const colors = [0.1, 0.9].flatMap((y) =>
    [0.1, 0.9].map((x) => {
      const [r = 0, g = 0, b = 0, alpha = 0] = context.getImageData(x * width, y * height, 1, 1).data;
      // Takes each part as full or none, so that slight blending from scaling still gives a known
      // colour: 250, 3, 0 becomes "#f00".
      const color = alpha ? `#${[r, g, b].map((part) => (part > 127 ? "f" : "0")).join("")}` : "";
      return Object.entries(COLORS).find(([, other]) => other === color)?.[0];
    }),
  );
  return `${colors.join("")} ${width}x${height}`;
}

const settle = () => new Promise((resolve) => setTimeout(resolve));

function draw(props: CropImageProps): void {
  const Crop = Facade.instance().getParam("CropImageComponent") as typeof CropImageComponent;
  render(
    <FocusTrap>
      <Crop ref={component} borderWidth={10} {...props} />
    </FocusTrap>,
    page,
  );
}

/** Shows the picture 300 pixels wide and 200 high. */
async function show(props: CropImageProps): Promise<void> {
  draw(props);
  await settle();
  await vi.waitFor(() => expect(find(".empty")).toBe(null));
}

/** A place of the page by its place in the picture's area. */
function at(x: number, y: number): readonly [x: number, y: number] {
  // Measured at each call, so a picture has to be drawn by then. The first square frame begins
  // at(50, 0), which frame() gives as 60,10 because it counts the border.
  const { left, top } = find(".image")!.getBoundingClientRect();
  return [left + x, top + y];
}

const frame = () => {
  const { left = "", top = "", width = "", height = "" } = find(".frame")?.style ?? {};
  return [left, top, width, height].map((length) => Number.parseFloat(length)).join();
};

function pressKeys(keys: string): Promise<void> {
  find(".crop-image-component")?.focus();
  return userEvent.keyboard(keys);
}

beforeEach(() => {
  page.style.cssText = "position: relative; width: 320px; height: 320px";
  registerParams({ Panel, CANVAS: Canvas, maxSizeAvatarImage: 500, hotKeysEnabled: true });
  registerControls(crop);
});

test("the cut is what the frame shows", async () => {
  const src = drawPicture();
  const square = { ratio: 1, allowRotation: true };
  const turn = () => component.current?.rotateToRight();
  // The acts are functions because places can be measured only once the picture is drawn. The
  // first square begins 50 pixels into a picture shown at half its size and is 200 wide, so it
  // covers picture pixels 100 to 500: 400x400, with r and b above y and m. The free frame covers
  // 600x400, which the limit of 500 brings down to 500x333. After a quarter turn 600 pixels share
  // a height of 200, so the square is 400 / 3 = 133.333 wide.
  const cases: Array<[what: string, props: CropImageProps, acts: Array<() => unknown>, frame: string, cut: string]> = [
    ["at first", square, [], "60,10,200,200", "rbym 400x400"],
    ["a free frame", {}, [], "10,10,300,200", "rbym 500x333"],
    ["a smaller frame", square, [() => dragFinger(at(255, 195), at(155, 95))], "60,10,100,100", "rgrg 200x200"],
    ["a moved frame", square, [() => dragMouse(at(150, 100), at(50, 140))], "10,10,200,200", "rgyc 400x400"],
    ["half a turn", square, [turn, turn], "60,10,200,200", "mybr 400x400"],
    ["a quarter", square, [turn], "93.3333,43.3333,133.333,133.333", "yrmb 400x400"],
    [
      "a turn with the finger beside the frame",
      square,
      [() => dragFinger(at(25, 100), at(150, 5), at(275, 100))],
      "60,10,200,200",
      "mybr 400x400",
    ],
    [
      "a frame drawn anew",
      {},
      [() => dragMouse(at(300, 200), at(90, 90)), () => dragFinger(at(290, 190), at(210, 110))],
      "220,120,80,80",
      "mmmm 160x160",
    ],
    ["a frame drawn to nothing", square, [() => dragMouse(at(250, 200), at(50, 0))], "60,10,200,200", "rbym 400x400"],
    ["keys", square, [() => pressKeys("-----{ArrowLeft}{ArrowLeft}{ArrowLeft}+")], "70,50,120,120", "rgyc 240x240"],
  ];
  for (const [what, props, acts, expectedFrame, cut] of cases) {
    const onCrop = vi.fn();
    await show({ src, onCrop, ...props });
    for (const act of acts) {
      await act();
      await settle();
    }
    expect(frame(), what).toBe(expectedFrame);
    component.current?.crop();
    // Read right after crop(), so onCrop has to be called before that returns.
    expect(await read(onCrop.mock.calls[0]?.[0]), what).toBe(cut);
    // Unmounts, so that the next case begins without the angle and frame of this one.
    render(null, page);
  }
});

test("the frame follows the room that the picture has", async () => {
  page.style.display = "none";
  await show({ src: drawPicture(), ratio: 1, allowRotation: true });
  page.style.display = "";
  await vi.waitFor(() => expect(frame()).toBe("60,10,200,200"));
  // Less the borders, 150 by 100 remain: the square of 100 begins at 10 + 25 = 35.
  page.style.width = "170px";
  await vi.waitFor(() => expect(frame()).toBe("35,10,100,100"));
  for (const display of ["none", ""]) {
    page.style.display = display;
    // Waiting for the expected frame would pass at once, as it stands there already. This lets a
    // whole animation frame with its layout go by, so that a wrong change would show.
    await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
    expect(frame()).toBe("35,10,100,100");
  }
  // Somebody who turns their phone there and back cuts what they have framed before.
  page.style.width = "320px";
  await vi.waitFor(() => expect(frame()).toBe("60,10,200,200"));
});

test("another picture, one that cannot be loaded, and none", async () => {
  const heard: string[] = [];
  const props = {
    allowRotation: true,
    onLoad: () => heard.push("load"),
    onError: () => heard.push("error"),
    onCrop: () => heard.push("cut"),
  };
  await show({ ...props, src: drawPicture() });
  component.current?.rotateToLeft();
  // Replaced before it can report anything, so its error must not be heard.
  draw({ ...props, src: "data:image/png,late" });
  await show({ ...props, src: `${drawPicture()}#other` });
  expect(component.current?.state.angle).toBe(0);
  draw({ ...props, src: "data:image/png,none" });
  await vi.waitFor(() => expect(heard).toEqual(["load", "load", "error"]));
  // Without a picture, turning must leave the angle at 0 and cutting must not call onCrop.
  component.current?.rotateToLeft();
  component.current?.crop();
  expect([find(".frame"), find(".empty") === null, component.current?.state.angle]).toEqual([null, false, 0]);
  expect(heard).toHaveLength(3);
});
