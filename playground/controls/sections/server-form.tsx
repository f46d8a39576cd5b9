/*
 * Shows forms described by a server as plain element lists, one that can be filled in and sent,
 * and one full of refusals. The first keeps its elements in a holder: a change replaces one
 * element, submitting locks the form, and cancelling brings back the initial list. The second has
 * fixed elements and errors from the start.
 */
import { serverForms } from "../../../src/ui/screens/server-form";
import type { ServerFormElement } from "../../../src/ui/screens/server-form/widgets-form-component";
import { Held, type Section, screen } from "../section";

/**
 * Encoded because of the "#" in the colour, which would cut the data address short, and because of
 * the line break in the markup.
 */
const code = encodeURIComponent(
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 9 9"><path fill="#fff" d="M0 0h9v9H0z"/>
  <path d="M1 1h3v3H1zm4 0h1v2H5zm2 0h1v1H7zM5 4h3v1H5zM1 5h1v3H1zm2 1h2v1H3zm3 0h2v2H6z"/></svg>`,
);

/**
 * Also the state that cancelling returns to, so it must not be changed in place.
 */
const payment: ServerFormElement[] = [
  {
    type: "select",
    name: "coin",
    label: "Coin",
    value: "Bitcoin",
    required: true,
    multiOptions: coins("Bitcoin", "Ether"),
  },
  {
    type: "text",
    name: "address",
    label: "Send it to",
    value: "bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq",
    copy_button: true,
  },
  { type: "text", name: "amount", label: "Amount", value: "0.0021" },
  { type: "image", name: "code", label: "Or scan this", src: `data:image/svg+xml,${code}` },
  { type: "note", name: "hint", value: "The money is yours after two confirmations.\nThis takes about 20 minutes." },
];

/**
 * Has to stay a function declaration: the list above calls it while the module loads, which works
 * because declarations are hoisted, and a const at this place would throw.
 */
function coins(...names: string[]): Record<string, string> {
  // Name and value are the same: "Ether" becomes the entry Ether: "Ether". A repeated name
  // collapses into one entry.
  return Object.fromEntries(names.map((name) => [name, name]));
}

/**
 * Long labels, 30 banks and errors of different length test how the form wraps. The last field
 * joins a copy button with an error.
 */
const account: ServerFormElement[] = [
  {
    type: "text",
    name: "iban",
    label: "Account",
    value: "MT84 MALT 0110 0001 2345 MTLC AST0 01S",
    errors: ["Is closed"],
  },
  {
    type: "select",
    name: "bank",
    label: "The bank that keeps the account, as its name stands on your card",
    required: true,
    multiOptions: coins(...Array.from({ length: 30 }, (_, index) => `Bank of the ${index + 1}. District`)),
    errors: ["This bank cannot be reached at the moment. Choose another one, or try again in an hour."],
  },
  { type: "text", name: "reference", label: "Reference", value: "4711", copy_button: true, errors: ["Is used up"] },
];

export default {
  controls: [serverForms],
  examples: {
    "A payment": () => {
      // Elements and the sent state are held together, so cancelling resets both in one step.
      const Form = screen("WIDGETS_FORM_COMPONENT");
      return (
        <Held initial={{ elements: payment, isSent: false }}>
          {({ elements, isSent }, change) => (
            <Form
              description="Pay within 15 minutes: the rate changes after that."
              elements={elements}
              editable={!isSent}
              onElementValueChange={(name, value) => {
                // Stands in for the server's check: "Ether" brings an error, and any other value
                // clears the errors of the changed element.
                const errors = value === "Ether" ? ["Is not accepted today"] : [];
                // Copies the element with the given name and passes the others on unchanged, which
                // leaves the initial payment list intact. A name that matches nothing changes
                // nothing.
                const next = elements.map((element) =>
                  element.name === name ? { ...element, value, errors } : element,
                );
                // The setter is given the whole state, so isSent is passed along.
                change({ elements: next, isSent });
              }}
              onSubmit={() => change({ elements, isSent: true })}
              onCancel={() => change({ elements: payment, isSent: false })}
            />
          )}
        </Held>
      );
    },
    "What a server refuses": () => {
      // There is no handler for changes or for submitting, and cancelling does nothing. The added
      // action brings its own label and handler.
      const Form = screen("WIDGETS_FORM_COMPONENT");
      return (
        <Form
          elements={account}
          actions={[{ name: "bank-page", label: "My bank", handler: () => alert("The bank's page") }]}
          onCancel={() => undefined}
        />
      );
    },
  },
} satisfies Section;
