/*
 * Shows the picture loader with a good address, one that changes, one meant to fail and none at
 * all. The cards are drawn as SVG inside data addresses, so they load without a request. A sheet
 * registered at load time gives the pictures their size.
 */
import { addStyleSheets } from "../../../src/runtime/components/style-sheets";
import { pictures } from "../../../src/ui/controls/pictures";
import { control, Held, type Section } from "../section";

// A widget's own sheet says how large its pictures are.
addStyleSheets("widgets", {
  "gallery-pictures": `
    .poker-root .gallery .picture, .poker-root .gallery .picture .image { width: 5em; height: 7em; }
    .poker-root .gallery .picture .image { background: #3a3a42 center / cover; border-radius: 0.4em; }`,
});

/**
 * The markup has to be encoded: the card signs are not ASCII, and a colour such as "#f00" would
 * otherwise end the address at its "#".
 */
const card = (sign: string, color: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 50 70"><rect width="50" height="70" fill="white"/><text x="25" y="48" font-size="40" text-anchor="middle" fill="${color}">${sign}</text></svg>`,
  )}`;

export default {
  controls: [pictures],
  examples: {
    "Picture: loaded, changed by a tap, failed, without an address": () => {
      // A tap flips the held flag, so the same loader gets a new src and must swap hearts for
      // clubs. The failing one also names "webp" as another extension.
      const ImageLoader = control("IMAGE_LOADER_COMPONENT");
      const Panel = control("Panel");
      return (
        <div class="row">
          <ImageLoader className="picture" src={card("♠", "black")} />
          <Held initial={false}>
            {(red, change) => (
              <Panel onTouchTap={() => change(!red)}>
                <ImageLoader className="picture" src={red ? card("♥", "red") : card("♣", "black")} />
              </Panel>
            )}
          </Held>
          <ImageLoader className="picture" src="nowhere.png" alternativeExtension={["webp"]} errorComponent="Failed" />
          <ImageLoader className="picture" pendingComponent="No picture" />
        </div>
      );
    },
  },
} satisfies Section;
