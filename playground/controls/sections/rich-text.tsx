/*
 * Shows the editable panel with smileys, with rich text, with plain text and disabled, and the
 * component that displays HTML from a server. A panel's HTML lives in a holder and returns to it
 * through the change handler. For smileys a helper object is registered with the facade, and a
 * button pastes the picture through a reference to the panel.
 */
import { createRef } from "preact";
import { Facade } from "../../../src/runtime/facade/facade";
import { HelperModel } from "../../../src/runtime/helper/helper-model";
import { themedButtons } from "../../../src/ui/controls/buttons/themed-buttons";
import { richText } from "../../../src/ui/controls/rich-text";
import type { EditablePanel, SmilesHelper } from "../../../src/ui/controls/rich-text/editable-panel";
import { serverHtml } from "../../../src/ui/controls/server-html";
import { control, Held, type Section } from "../section";

/**
 * The drawing is encoded because its double quotes would end the src attribute and its "#000"
 * would cut the address short.
 */
const SMILEY = `<img alt=":)" src="data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 9 9"><circle cx="4.5" cy="4.5" r="4" fill="gold"/><path d="M2.5 5a2 2 0 0 0 4 0M3 3v.5m3-.5v.5" fill="none" stroke="#000"/></svg>',
)}">`;

const smilesHelper: SmilesHelper = {
  // Accepts text and images, so an element such as a bold tag or a line break does not count as
  // valid. Text is the browser's node class here.
  isValidNode: (node) => node instanceof Text || node instanceof HTMLImageElement,
  // Reads textContent, so tags fall away and the remaining characters are escaped before they are
  // used as HTML again.
  parseHTML: (element) => new HelperModel().escapeXML(element.textContent),
  // Expects text that has not been converted yet: the alt of the picture is ":)" itself, so a
  // second pass would put a picture inside the attribute.
  convertUnicodeSymbols: (text) => text.replaceAll(":)", SMILEY),
};

/** A message with a smiley to tap. */
const Message = ({ blurAfter }: { blurAfter?: boolean }) => {
  const SimpleButton = control("SIMPLE_BUTTON");
  const Panel = control("EditablePanel");
  // Empty until the panel is mounted, hence the optional call in the button's handler.
  const panelRef = createRef<EditablePanel>();
  // Registered before the markup is returned, so the helper is in place when the panel is created.
  Facade.instance().registerParam("smilesHelper", smilesHelper);
  // The code element shows the held HTML without its src attributes, whose long data addresses
  // would bury the rest. An empty value appears as a dash.
  return (
    <Held initial="">
      {(value, change) => (
        <>
          <Panel
            ref={panelRef}
            value={value}
            onChange={change}
            disabled={false}
            smiles
            maxLength={40}
            placeholder="Up to 40 signs"
          />
          <SimpleButton text=":)" onTouchTap={() => panelRef.current?.pasteHtml(SMILEY, blurAfter)} />
          <code>{value.replace(/ src="[^"]*"/g, "") || "-"}</code>
        </>
      )}
    </Held>
  );
};

export default {
  controls: [richText, themedButtons, serverHtml],
  examples: {
    "With smileys": () => <Message />,
    "Without the keyboard after a smiley": () => <Message blurAfter />,
    "Rich text": () => {
      const Panel = control("EditablePanel");
      return (
        <Held initial={'The <b>best</b> hand <span style="color: red">wins</span>'}>
          {(value, change) => <Panel value={value} onChange={change} disabled={false} />}
        </Held>
      );
    },
    "Plain text": () => {
      // Differs from the rich text example in disableHTML and an empty start, which lets the
      // placeholder show.
      const Panel = control("EditablePanel");
      return (
        <Held initial="">
          {(value, change) => (
            <Panel value={value} onChange={change} disabled={false} disableHTML placeholder="Nothing but text" />
          )}
        </Held>
      );
    },
    "From a server": () => {
      const Html = control("ServerHtml");
      return <Html html={'I agree to the <a href="https://example.com/rules">rules</a> of <b>the house</b>'} />;
    },
    "An article from a server": () => {
      // The table cells have no end tags, which HTML allows: the next cell or the end of the row
      // closes them. Heading, inline colour, list and table try the article styles together.
      const Html = control("ServerHtml");
      return (
        <Html
          isArticle
          html={`<h2>Win a car</h2><p style="color: gold">Collect points until <b>Sunday</b>:</p>
            <ol><li>Play.</li><li>Win.</li></ol><table><tr><th>Place<td>1<td>2</tr><tr><th>Prize<td>Car<td>Bike</tr></table>`}
        />
      );
    },
    // Has no change handler, as the value is fixed, and includes a smiley to show a picture in a
    // disabled panel.
    Disabled: () => {
      const Panel = control("EditablePanel");
      return <Panel value={`Cannot be changed ${SMILEY}`} disabled />;
    },
  },
} satisfies Section;
