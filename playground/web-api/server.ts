import type { IncomingMessage, RequestListener, ServerResponse } from "node:http";
import { arrayBuffer } from "node:stream/consumers";
import { getProvidersAddress } from "../providers/address";
import { answer } from "./answer";
import { getWorld, OPERATIONS, type Operation, type ReceivedRequest, type World } from "./world";

/** Hears of every request when it comes in, and again when its answer has gone out. */
export type Report = (worldName: string, request: ReceivedRequest) => void;

/**
 * A stand-in for an operator's web API. It holds as many worlds as anybody wants: "/any-name/users/me" belongs to the
 * world "any-name", which begins when its name is first used. What is sent to "/any-name" itself is an operation on the
 * world: a JSON list of its name and its arguments.
 */
export function createWebApi(report: Report = () => undefined): RequestListener {
  return (incoming, response) => {
    handle(incoming, response, report).catch((error) => response.writeHead(400).end(String(error)));
  };
}

async function handle(incoming: IncomingMessage, response: ServerResponse, report: Report): Promise<void> {
  const start = performance.now();
  const { method = "", url = "", headers } = incoming;
  // The page comes from another origin.
  response.setHeader("Access-Control-Allow-Origin", headers.origin ?? "*");
  response.setHeader("Access-Control-Allow-Credentials", "true");
  if (method === "OPTIONS") {
    response.setHeader("Access-Control-Allow-Methods", "PUT, DELETE");
    response.setHeader("Access-Control-Allow-Headers", "*");
    response.writeHead(204).end();
    return;
  }
  const [address = "", query] = url.split(/\?(.*)/s);
  const [, worldName = "", ...path] = address.split("/");
  const world = getWorld(worldName);
  world.addresses = getAddresses(incoming, worldName);
  const body = await arrayBuffer(incoming);
  if (path.length === 0) {
    const [name, ...args] = JSON.parse(new TextDecoder().decode(body));
    response.end(JSON.stringify(operate(world, name, args) ?? null));
    return;
  }
  const fields = await readFields(body, headers["content-type"]);
  const request: ReceivedRequest = {
    id: world.requests.length + 1,
    method,
    path: path.join("/"),
    query: Object.fromEntries(new URLSearchParams(query)),
    fields,
    textMessages: [],
  };
  world.requests.push(request);
  response.on("close", () => {
    request.status = response.writableFinished ? response.statusCode : 0;
    request.time = Math.round(performance.now() - start);
    report(worldName, request);
  });
  answer(world, request, response);
  // Text messages are on the phones by now, however long the answer takes.
  report(worldName, request);
}

/** Below a development server, the web API's own address is only a part of the whole. */
interface MountedRequest extends IncomingMessage {
  originalUrl?: string;
}

function getAddresses({ headers, url = "", originalUrl = url }: MountedRequest, worldName: string): World["addresses"] {
  const { host = "" } = headers;
  const folder = originalUrl.slice(0, originalUrl.length - url.length);
  return {
    api: `http://${host}${folder}/${worldName}`,
    providers: getProvidersAddress(host, worldName),
    site: `http://${host}/providers/${worldName}/site`,
  };
}

function operate(world: World, name: Operation, args: unknown[]): unknown {
  if (!OPERATIONS.includes(name)) {
    throw new Error(`No operation "${name}"`);
  }
  return Reflect.apply(world[name], world, args);
}

/** Reads a form, multipart or url-encoded, or a record in JSON. */
export async function readFields(body: ArrayBuffer, type = ""): Promise<Record<string, string>> {
  if (body.byteLength === 0) {
    return {};
  }
  if (type.startsWith("application/json")) {
    return JSON.parse(new TextDecoder().decode(body));
  }
  const form = await new Response(body, { headers: { "Content-Type": type } }).formData();
  const fields: Record<string, string> = {};
  for (const [name, value] of form) {
    fields[name] = typeof value === "string" ? value : await toDataUrl(value);
  }
  return fields;
}

async function toDataUrl(file: File): Promise<string> {
  const content = Buffer.from(await file.arrayBuffer()).toString("base64");
  return `data:${file.type};name=${encodeURIComponent(file.name)};base64,${content}`;
}
