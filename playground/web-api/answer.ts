import type { ServerResponse } from "node:http";
import type { ApiDocument } from "../../src/webapi/json-api";
import { Refusal, toJson } from "./documents";
import { carryOut } from "./endpoints/index";
import type { Trouble, TroubleKind } from "./troubles";
import { getNames, type ReceivedRequest, type World } from "./world";

const SLOW = 3000;

/** Carries a request out at once, whenever its answer may go. */
export function answer(world: World, request: ReceivedRequest, response: ServerResponse): void {
  const trouble = world.takeTrouble(getNames(request));
  const { status, document } = getDocument(world, request, trouble);
  // Written now: what happens to the data while the answer is on its way is not in it.
  // The payment system has names of its own.
  const text = request.path.startsWith("payments/") ? JSON.stringify(document) : toJson(document);
  const type = "application/vnd.api+json";
  deliver(world, request.id, trouble, () => send(response, { status, type, text }, trouble?.kind));
}

/** Lets an answer go when its trouble allows it. */
export function deliver(world: World, id: unknown, trouble: Trouble | undefined, go: () => void): void {
  const { kind, delay = kind === "slow" ? SLOW : 0 } = trouble ?? {};
  if (kind === "held") {
    world.held.set(id, go);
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
    return { status: errors[0]?.status ?? 422, document: { errors } };
  }
}

interface Answer {
  status: number;
  type: string;
  text: string;
}

export function send(response: ServerResponse, { status, type, text }: Answer, trouble?: TroubleKind): void {
  if (trouble === "html") {
    response.writeHead(502, { "Content-Type": "text/html" }).end("<h1>Bad gateway</h1>");
    return;
  }
  response.writeHead(status, { "Content-Type": type });
  if (trouble === "broken") {
    // In the midst of the answer: when none has begun, browsers may send the request once more by themselves.
    response.write(text.slice(0, 1), () => response.destroy());
  } else {
    response.end(trouble === "empty" ? "" : trouble === "cut" ? text.slice(0, text.length / 2) : text);
  }
}
