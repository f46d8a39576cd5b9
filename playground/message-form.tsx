/*
 * Lets the user pick a message type, edit its data as JSON and send it to the page. The text comes
 * from the example for the chosen type until it is edited, and `send` parses it and passes it on
 * under its wire name.
 */
import { useState } from "preact/hooks";
import type { ClientMessageType } from "../src/runtime/names/host-messages";
import { exampleMessages, wireType } from "./messages";

interface MessageFormProps {
  widgetType: string;
  onSend(type: string, data: unknown): void;
}

/** Any message of the client, by hand. */
export function MessageForm({ widgetType, onSend }: MessageFormProps) {
  const examples = exampleMessages(widgetType);
  const [type, setType] = useState<ClientMessageType>("set-props");
  // Undefined means untouched. `??` keeps the difference: a text that was emptied by hand stays
  // empty, and an untouched one follows the example.
  const [edited, setEdited] = useState<string>();
  const [error, setError] = useState("");
  const text = edited ?? (examples[type] ? JSON.stringify(examples[type], null, 2) : "");

  function send(event: Event) {
    event.preventDefault();
    try {
      // A blank text sends no data. Invalid JSON throws before `onSend` is called, so nothing goes
      // out and the message appears under the form.
      onSend(wireType(type), text.trim() ? JSON.parse(text) : undefined);
      setError("");
    } catch (problem) {
      setError(String(problem));
    }
  }

  return (
    <form onSubmit={send}>
      <div class="tools">
        <h2>To the page</h2>
        <select
          aria-label="Message"
          value={type}
          onChange={(event) => {
            setType(event.currentTarget.value as ClientMessageType);
            // Drops the edits, or the data of the former type would be sent under the new one.
            setEdited(undefined);
            setError("");
          }}
        >
          {Object.keys(examples).map((name) => (
            <option key={name}>{name}</option>
          ))}
        </select>
        <button type="submit">Send</button>
      </div>
      <textarea
        aria-label="Data (JSON)"
        placeholder="No data"
        spellcheck={false}
        rows={5}
        value={text}
        onInput={(event) => setEdited(event.currentTarget.value)}
      />
      {error && <p role="alert">{error}</p>}
    </form>
  );
}
