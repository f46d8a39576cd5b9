import type { LogEntry } from "./message-log";
import type { ReceivedPayment, ReceivedRequest } from "./web-api/world";

const SECRET = /auth|token|password/i;

/** What every request carries. */
const USUAL = /^(clientId|skinKey|locale)$/;

const FILE = /data:([^,;"]*)[^,"]*;base64,([\w+/=]*)/g;

/** Says of each file in a message what it is, not what is in it: a photo has millions of characters. */
export function withoutFiles<T>(message: T): T {
  const json = JSON.stringify(message)?.replace(
    FILE,
    (_address, type: string, content: string) => `${type || "file"}, ${Math.ceil((content.length * 3) / 4 / 1000)} kB`,
  );
  return json && JSON.parse(json);
}

const omit = (fields: Record<string, string>, names: RegExp) =>
  Object.fromEntries(Object.entries(fields).filter(([name]) => !names.test(name)));

/** A request of the page as the log shows it: without secrets. */
export function describeRequest({ id, method, path, status, time, ...request }: ReceivedRequest) {
  const query = omit(request.query, SECRET);
  const fields = omit(request.fields, SECRET);
  const body = Object.keys(fields).length > 0 ? ` ${JSON.stringify(fields)}` : "";
  return {
    requestId: id,
    sender: "api",
    type: `${method} ${path}`,
    data: { ...omit(query, USUAL), ...fields },
    raw: `${method} ${path}?${new URLSearchParams(query)}${body}`,
    ...(status === undefined
      ? { answer: "…" }
      : { answer: `${status || "No answer"}, ${time} ms`, failed: status !== 200 }),
  } satisfies Partial<LogEntry>;
}

/** What has reached a payment provider, and what has become of it. */
export function describePayment({ id, provider, fields, state }: ReceivedPayment) {
  return {
    requestId: `payment ${id}`,
    sender: "pay",
    type: provider,
    data: fields,
    raw: `${provider} ${JSON.stringify(fields)}`,
    ...(state === "open" ? { answer: "…" } : { answer: state, failed: state === "declined" }),
  } satisfies Partial<LogEntry>;
}
