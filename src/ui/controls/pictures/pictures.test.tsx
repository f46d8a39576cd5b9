/*
 * Checks in which order the picture loader tries addresses, what stands in the picture's place
 * meanwhile and what it remembers. A stub in place of the browser's Image records each request in
 * `asked`; a test ends the loads by hand and then reads the page. A second `show` updates the
 * mounted loader, while `render(null, page)` ends it. Loaded addresses outlive both, since the
 * component's module keeps them.
 */
import { render } from "preact";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { ImageLoaderComponent, type ImageLoaderProps } from "./image-loader-component";

const page = document.createElement("div");
const settle = () => Promise.resolve();

/** The pictures asked for. The test says how each load ends. */
let asked: SilentImage[] = [];

class SilentImage extends EventTarget {
  src = "";

  constructor() {
    super();
    asked.push(this);
  }
}

async function end(image: SilentImage | undefined, type: "load" | "error"): Promise<Event> {
  const event = new Event(type);
  image?.dispatchEvent(event);
  // Preact queues the new render as a microtask, so one awaited promise is enough for the page to
  // show the result.
  await settle();
  return event;
}

function show(props: ImageLoaderProps): void {
  const placeholders = { pendingComponent: "pending", preloaderComponent: "loading", errorComponent: "failed" };
  render(<ImageLoaderComponent {...placeholders} {...props} />, page);
}

const shown = () => page.querySelector<HTMLElement>(".image")?.style.backgroundImage ?? page.textContent;

beforeEach(() => {
  asked = [];
  vi.stubGlobal("Image", SilentImage);
});

afterEach(() => {
  render(null, page);
  vi.unstubAllGlobals();
});

test("addresses are tried in their order until one loads", async () => {
  // Without a dot, as in /ace, the part before the extension is empty, which gives .webp.
  const cases: Array<[src: string, extensions: string[] | undefined, tried: string[], lastLoads: boolean]> = [
    ["/a.b/ace.png", undefined, ["/a.b/ace.png"], true],
    ["/ace.png", ["webp"], ["/ace.webp"], true],
    ["/ace.png", ["avif", "webp"], ["/ace.avif", "/ace.webp", "/ace.png"], true],
    ["/ace.png", ["webp"], ["/ace.webp", "/ace.png"], false],
    ["/ace", ["webp"], [".webp", "/ace"], true],
    ['/a) b".png', [], ['/a) b".png'], true],
  ];
  for (const [src, alternativeExtension, tried, lastLoads] of cases) {
    asked = [];
    // With an onLoad handler the loader ignores what it remembers; otherwise /ace.webp, loaded in
    // the second case, would show at once in the third.
    const heard = { onLoad: vi.fn(), onError: vi.fn() };
    show({ src, alternativeExtension, ...heard });
    let last: Event | undefined;
    for (const index of tried.keys()) {
      expect(shown()).toBe("loading");
      last = await end(asked[index], lastLoads && index === tried.length - 1 ? "load" : "error");
    }
    expect(asked.map((image) => image.src)).toEqual(tried);
    const address = tried.at(-1)?.replace('"', '\\"');
    expect(shown()).toBe(lastLoads ? `url("${address}")` : "failed");
    expect(heard.onLoad.mock.calls).toEqual(lastLoads ? [[last]] : []);
    expect(heard.onError.mock.calls).toEqual(lastLoads ? [] : [[last]]);
    render(null, page);
  }
});

test("what is no text is no address", () => {
  show({ src: 7 as never });
  expect(shown()).toBe("pending");
  show({ src: ["/ace.png"] as never, alternativeExtension: ["webp"] });
  expect([shown(), asked]).toEqual(["pending", []]);
});

test("a new address starts anew, whatever becomes of the old one", async () => {
  const onError = vi.fn();
  show({ src: "/old.png", onError });
  show({ src: "/new.png", alternativeExtension: ["webp"], onError });
  await end(asked[0], "error");
  expect(shown()).toBe("loading");
  // The extensions are a new array with equal content. They are compared as text, so no third load
  // starts.
  show({ src: "/new.png", alternativeExtension: ["webp"], onError });
  await end(asked[1], "load");
  expect(shown()).toBe('url("/new.webp")');
  expect(asked).toHaveLength(2);

  // By now /new.webp is remembered, but the candidates here are /new.avif and /new.png, so a load
  // is needed.
  show({ src: "/new.png", alternativeExtension: ["avif"], onError });
  expect(shown()).toBe("loading");
  show({ src: "", onError });
  await end(asked[2], "error");
  expect(shown()).toBe("pending");
  show({ src: "/last.png", onError });
  render(null, page);
  await end(asked[3], "error");
  expect(onError).not.toHaveBeenCalled();
});

test("the picture stands in the owner's element, and in the place of what it leaves out", async () => {
  show({
    src: "/king.png",
    className: "card",
    imageComponent: <b class="own" />,
    preloaderComponent: undefined,
    children: "♠",
  });
  expect(page.innerHTML).toBe('<div class="card"><b class="image"></b>♠</div>');
  await end(asked[0], "load");
  expect(shown()).toBe('url("/king.png")');
  show({ src: "/two.png", preloaderComponent: null });
  expect(page.innerHTML).toBe('<div class=""></div>');
  show({ src: "/king.png" });
  expect([shown(), asked.length], "it has been here before").toEqual(['url("/king.png")', 2]);
  // The age of a remembered picture is checked only after mounting or a change of address, so the
  // same address needs a new loader.
  render(null, page);
  // The one faked reading makes the picture about 120,000 ms old, beyond the limit of 60,000, so a
  // load checks it while it is shown.
  vi.spyOn(performance, "now").mockReturnValueOnce(performance.now() + 120_000);
  show({ src: "/king.png" });
  expect(shown(), "it was here long ago").toBe('url("/king.png")');
  // The failed check forgets the address and starts over with an ordinary load, asked[3].
  await end(asked[2], "error");
  expect(shown(), "and is gone").toBe("loading");
  await end(asked[3], "error");
  expect(shown()).toBe("failed");
});
