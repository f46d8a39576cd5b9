/*
 * Checks FormHelper against a replaced fetch: where a form is sent, in which shape, what becomes
 * of error answers, and how long an identical form is held back. No request leaves the page, so
 * the recorded arguments and the number of calls are the evidence.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Facade } from "../../../runtime/facade/facade";
import { HelperModel } from "../../../runtime/helper/helper-model";
import { FormHelper } from "./form-helper";

const fetched = vi.spyOn(window, "fetch");

beforeEach(() => {
  Facade.instance().registerParam("helperModel", new HelperModel());
  // A function makes a new Response per call, since a body can be read only once. Status 422 shows
  // that a refusal still resolves with its content.
  fetched.mockImplementation(async () => Response.json({ state: "ok" }, { status: 422 }));
});

afterEach(() => {
  fetched.mockReset();
});

const URL_ENCODED = "application/x-www-form-urlencoded";
const data = { holder: "A & B", amount: 5 };

test("a form goes where and how it says", async () => {
  // With GET the fields go into the address, after an existing query and without the "#top" part,
  // and there is no body. With POST the address stays as it is, and even text/plain gets the
  // URL-encoded body.
  const cases: Array<[address: string, type: string, method: string, sentTo: string, body?: string]> = [
    ["https://pay.test/", URL_ENCODED, "get", "https://pay.test/?holder=A%20%26%20B&amount=5"],
    ["https://pay.test/?id=1#top", URL_ENCODED, "GET", "https://pay.test/?id=1&holder=A%20%26%20B&amount=5"],
    ["https://pay.test/?id=1", URL_ENCODED, "POST", "https://pay.test/?id=1", "holder=A%20%26%20B&amount=5"],
    ["https://pay.test/", "text/plain", "post", "https://pay.test/", "holder=A%20%26%20B&amount=5"],
  ];
  for (const [address, type, method, sentTo, body] of cases) {
    fetched.mockClear();
    expect(await new FormHelper().sendRequest(address, type, method, data)).toEqual({ state: "ok" });
    expect(fetched).toHaveBeenCalledExactlyOnceWith(
      sentTo,
      expect.objectContaining({ body, method: method.toUpperCase(), headers: { "Content-type": type } }),
    );
  }
});

test("a server that is out of order says so, although its errors do not", async () => {
  fetched.mockImplementation(async () => Response.json({ errors: ["Off"] }, { status: 503 }));
  const answer = await new FormHelper().sendRequest("https://pay.test/", URL_ENCODED, "post", data);
  // The plain text "Off" comes back as an object, which takes over the status of the response
  // because it had none.
  expect(answer).toEqual({ errors: [{ detail: "Off", status: 503 }] });
});

test("a form with parts is sent as such, with the border between them in its type", async () => {
  await new FormHelper().sendRequest("https://pay.test/", "multipart/form-data", "POST", data);
  // A real Request is built from the recorded arguments so that the browser writes the boundary.
  // Reading the parts back turns the number 5 into "5".
  const request = new Request(...(fetched.mock.calls[0] as [string, RequestInit]));
  expect(request.headers.get("content-type")).toContain("boundary=");
  expect(Object.fromEntries(await request.formData())).toEqual({ holder: "A & B", amount: "5" });
});

test("whoever presses twice pays once, and can pay again when the first answer is there", async () => {
  const helper = new FormHelper();
  const pay = (amount: number) => helper.sendRequest("https://pay.test/", URL_ENCODED, "post", { amount });
  // The two equal payments share one request and the one of 6 needs its own, hence two calls for
  // three answers.
  expect(await Promise.all([pay(5), pay(5), pay(6)])).toHaveLength(3);
  expect(fetched).toHaveBeenCalledTimes(2);

  fetched.mockImplementation(async () => new Response("<html>"));
  // HTML is no JSON, so the answer fails. A failed form is forgotten as well: the second try is
  // sent again, making four calls.
  await expect(pay(5)).rejects.toBeInstanceOf(SyntaxError);
  await expect(pay(5)).rejects.toBeInstanceOf(SyntaxError);
  expect(fetched).toHaveBeenCalledTimes(4);

  // Some confirm a payment in the app of their bank first. After ten minutes nobody waits for that any more.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  fetched.mockReturnValue(new Promise(() => {}));
  const end = vi.fn();
  pay(5).catch(end);
  // 590,000 and 10,000 milliseconds add up to the ten minutes; the promise must still be open just
  // before.
  await vi.advanceTimersByTimeAsync(590_000);
  expect(end).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(end).toHaveBeenCalled();
  vi.useRealTimers();
  void pay(5);
  // The fifth call is the one that was given up, and the sixth shows that giving up frees the form
  // to be sent again.
  expect(fetched).toHaveBeenCalledTimes(6);
});
