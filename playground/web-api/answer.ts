import type { ServerResponse } from "node:http";
import type { ApiDocument } from "../../src/webapi/json-api";
import { Refusal, toJson } from "./documents";
import { carryOut } from "./endpoints/index";
import type { Trouble, TroubleKind } from "./troubles";
import type { ReceivedRequest, World } from "./world";

const SLOW = 3000;

/** Carries a request out at once, whenever its answer may go. */
export function answer(world: World, request: ReceivedRequest, response: ServerResponse): void {
  const trouble = world.takeTrouble(request);
  const { kind, delay = kind === "slow" ? SLOW : 0 } = trouble ?? {};
  const { status, document } = getDocument(world, request, trouble);
  // Written now: what happens to the data while the answer is on its way is not in it.
  // The payment system has names of its own.
  const json = request.path.startsWith("payments/") ? JSON.stringify(document) : toJson(document);
  const go = () => send(response, status, json, kind);
  if (kind === "held") {
    world.held.set(request.id, go);
  } else {
    setTimeout(go, delay);
  }
}

function getDocument(
  world: World,
  request: ReceivedRequest,
  trouble?: Trouble,
): { status: number; document: ApiDocument } {
  try {
    if (trouble?.kind === "error") {
      const { errors = [{ status: 500, title: "Internal server error" }] } = trouble;
      if (!Array.isArray(errors)) {
        return { status: 422, document: { errors: errors as never } };
      }
      throw new Refusal(...errors);
    }
    if (trouble?.kind === "unauthorized") {
      throw new Refusal({ status: 401, title: "Unauthorized" });
    }
    return { status: 200, document: carryOut(world, request) };
  } catch (error) {
    if (!(error instanceof Refusal)) {
      console.error(error);
    }
    const errors = error instanceof Refusal ? error.errors : [{ status: 500, title: String(error) }];
    return { status: errors[0]?.status ?? 500, document: { errors } };
  }
}

function send(response: ServerResponse, status: number, json: string, trouble?: TroubleKind): void {
  if (trouble === "html") {
    response.writeHead(502, { "Content-Type": "text/html" }).end("<h1>Bad gateway</h1>");
    return;
  }
  response.writeHead(status, { "Content-Type": "application/vnd.api+json" });
  if (trouble === "broken") {
    // In the midst of the answer: when none has begun, browsers may send the request once more by themselves.
    response.write(json.slice(0, 1), () => response.destroy());
  } else {
    response.end(trouble === "empty" ? "" : trouble === "cut" ? json.slice(0, json.length / 2) : json);
  }
}
