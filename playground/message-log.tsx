import { useState } from "preact/hooks";

export interface LogEntry {
  id: number;
  time: Date;
  sender: "page" | "client" | "api" | "sms" | "pay" | "playground";
  type: string;
  data?: object;
  /** As it went over the wire. */
  raw: string;
  /** Nobody listened. */
  lost?: boolean;
  /** For a request of the web API or a payment: its id there, and how it was answered. */
  requestId?: number | string;
  answer?: string;
  failed?: boolean;
}

interface MessageLogProps {
  entries: readonly LogEntry[];
  onClear(): void;
}

const isAnalytics = ({ type }: LogEntry) => type.startsWith("analytics-");

/** All that goes by between the page, the client, the web API and the payment providers. */
export function MessageLog({ entries, onClear }: MessageLogProps) {
  const [search, setSearch] = useState("");
  const [withAnalytics, setWithAnalytics] = useState(false);
  const wanted = search.trim().toLowerCase();
  const shown = entries.filter(
    (entry) => (withAnalytics || !isAnalytics(entry)) && entry.raw.toLowerCase().includes(wanted),
  );
  return (
    <section class="log" aria-label="Messages">
      <div class="tools">
        <h2>Messages</h2>
        <input
          type="search"
          placeholder="Filter"
          aria-label="Filter"
          value={search}
          onInput={(event) => setSearch(event.currentTarget.value)}
        />
        <label>
          <input
            type="checkbox"
            checked={withAnalytics}
            onChange={(event) => setWithAnalytics(event.currentTarget.checked)}
          />
          Analytics ({entries.filter(isAnalytics).length})
        </label>
        <button type="button" onClick={onClear}>
          Clear
        </button>
      </div>
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: it scrolls, and the keyboard has to reach it. */}
      <div class="entries" tabIndex={0}>
        <ol>
          {shown.map((entry) => (
            <li key={entry.id} class={entry.sender}>
              <Entry {...entry} />
            </li>
          ))}
        </ol>
      </div>
    </section>
  );
}

/** Enough to tell a value by: a picture can be millions of characters long. */
const SHOWN_LENGTH = 160;

function show(value: unknown): string {
  const text = typeof value === "string" ? value : JSON.stringify(value);
  return text.length > SHOWN_LENGTH ? `${text.slice(0, SHOWN_LENGTH)}…` : text;
}

function Entry({ time, sender, type, data = {}, raw, lost, answer, failed }: LogEntry) {
  return (
    <details>
      <summary title="Show it as it was sent">
        <span class="sender">{sender === "playground" ? "" : sender}</span>
        <span>
          <b>{type}</b>
          {Object.entries(data).map(([name, value]) => (
            <span key={name} class="field">
              <i>{name}</i> {show(value)}
            </span>
          ))}
          {lost && <em>The page was not listening.</em>}
          {answer && <span class={`answer ${failed ? "failed" : ""}`}>{answer}</span>}
        </span>
      </summary>
      <div class="raw">
        <time>{time.toLocaleTimeString([], { hour12: false })}</time> <code>{raw}</code>
      </div>
    </details>
  );
}
