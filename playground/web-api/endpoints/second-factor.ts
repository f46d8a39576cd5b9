/*
 * Answers for a player's second factor: which method is on, what it protects, and the codes that
 * confirm a change to either. A code is sent by tfa/code/send, or comes from an app whose key
 * tfa/google/url makes. After a right code, tfa/code/check leaves a permission in
 * secondFactor.allowed, and confirm spends it when the type or the operations are changed, so the
 * check has to come before either change.
 */
import { renderSVG } from "uqr";
import { TfaType } from "../../../src/runtime/enums/tfa-type";
import { OPERATION_FIELDS } from "../../../src/widgets/tfa/operations";
import { createAppCode, createAppKey, getAppStep } from "../app-codes";
import { Refusal, refuseFields, resource } from "../documents";
import { type Call, createCode, type Endpoints } from "./endpoint";

const { SMS, EMAIL, GOOGLE_AUTHENTICATOR, UNKNOWN } = TfaType;

/** The seconds after which another code may be sent. */
const RESEND_TIME = 60;

/** Whoever asks about their second factor may need a code next: the log shows the one that their app has now. */
function showAppCode(call: Call): void {
  const { appKey } = call.player.secondFactor;
  if (appKey) {
    call.sendTextMessage("authenticator app", `The code is ${createAppCode(appKey)}`);
  }
}

function describeType(call: Call) {
  showAppCode(call);
  return { data: resource("tfa-type", { type: call.player.secondFactor.type }, 1) };
}

const describeOperations = ({ player }: Call) => ({
  data: resource("tfa-operations", player.secondFactor.operations, 1),
});

/** The clock of a phone may be half a minute off. */
function isAppCodeRight({ player: { secondFactor } }: Call, code: string): boolean {
  const { appKey, usedStep = 0 } = secondFactor;
  const now = getAppStep();
  // Steps up to the last one used are passed over, so a code works once. With now at 100, the
  // steps 100, 99 and 101 are tried; after a match on 101, codes for 100 and 99 are no longer
  // taken. Without an appKey nothing matches.
  const step = [now, now - 1, now + 1].find(
    (other) => other > usedStep && appKey && createAppCode(appKey, other) === code,
  );
  secondFactor.usedStep = step ?? usedStep;
  return step !== undefined;
}

function isSentCodeRight({ player: { secondFactor } }: Call, type: number, code: string): boolean {
  const { sent } = secondFactor;
  const isRight = sent?.type === type && sent.code === code;
  // A right code is forgotten at once and cannot be used again. This also ends the wait before the
  // next one may be sent.
  secondFactor.sent = isRight ? undefined : sent;
  return isRight;
}

/** Each right code allows one change of either kind. What protects the account can be changed with its own codes alone. */
function confirm({ player: { secondFactor } }: Call, change: "type" | "operations", newType?: number): void {
  const { type, allowed } = secondFactor;
  // While a method is on, the code must have come by that method, so moving from SMS to the app
  // takes an SMS code. While none is on, it must have come by the method being switched on; a
  // change of operations names no new method and then accepts whichever was used.
  const isRightMethod = allowed?.type === (type === UNKNOWN ? (newType ?? allowed?.type) : type);
  if (!allowed?.changes.includes(change) || !isRightMethod) {
    throw new Refusal({ status: 403, title: "Not confirmed", detail: "Please confirm this with a new code." });
  }
  allowed.changes = allowed.changes.filter((other) => other !== change);
}

/** The second factor, and what it protects. */
export const secondFactor: Endpoints = {
  "GET tfa/type": describeType,

  "POST tfa/type": (call) => {
    const { secondFactor } = call.player;
    const type = Number(call.fields.type);
    refuseFields({ type: ![UNKNOWN, SMS, EMAIL, GOOGLE_AUTHENTICATOR].includes(type) && "There is no such method." });
    // confirm compares with the type that is still set, so it has to run before the assignment.
    confirm(call, "type", type);
    secondFactor.type = type;
    // Whoever switches it on wants it to protect something.
    if (type !== UNKNOWN && !Object.values(secondFactor.operations).includes(true)) {
      secondFactor.operations.login = true;
    }
    return describeType(call);
  },

  "GET tfa/operations": describeOperations,

  "POST tfa/operations": (call) => {
    const { operations } = call.player.secondFactor;
    // A field that is missing counts as empty and is refused, so no operation is switched off just
    // by being left out.
    refuseFields(
      Object.fromEntries(
        Object.keys(OPERATION_FIELDS).map((name) => [
          name,
          !/^(true|false)$/.test(call.fields[name] ?? "") && "Yes or no?",
        ]),
      ),
    );
    confirm(call, "operations");
    for (const [name, operation] of Object.entries(OPERATION_FIELDS)) {
      if (operation in operations) {
        operations[operation] = call.fields[name] === "true";
      }
    }
    return describeOperations(call);
  },

  "POST tfa/code/send": (call) => {
    const { secondFactor, details } = call.player;
    const type = Number(call.fields.type);
    const address = { [SMS]: details.phoneNumber, [EMAIL]: details.email }[type];
    refuseFields({ type: !address && "There is nowhere to send a code to." });
    const { sent } = secondFactor;
    // The wait is for the same method: 45 seconds after an SMS another SMS is refused, but an
    // email goes out, and its code takes the place of the unused one.
    if (sent?.type === type && Date.now() < sent.time + RESEND_TIME * 1000) {
      const detail = "You have just got a code. Please wait a little before you ask for another one.";
      throw new Refusal({ status: 429, title: detail, detail });
    }
    secondFactor.sent = { type, code: createCode(), time: Date.now() };
    call.sendTextMessage(address!, `Your confirmation code: ${secondFactor.sent.code}`);
    return { data: resource("tfa-code", { timeToNextSend: RESEND_TIME }, 1) };
  },

  "POST tfa/code/check": (call) => {
    const { code = "" } = call.fields;
    const type = Number(call.fields.type);
    const isValid = type === GOOGLE_AUTHENTICATOR ? isAppCodeRight(call, code) : isSentCodeRight(call, type, code);
    if (isValid) {
      call.player.secondFactor.allowed = { type, changes: ["type", "operations"] };
    } else {
      showAppCode(call);
    }
    return { data: resource("tfa-code", { isValid }, 1) };
  },

  "GET tfa/google/url": (call) => {
    const { secondFactor, details } = call.player;
    secondFactor.appKey = createAppKey();
    // The step remembered for the old key means nothing for the new one; left in place, it could
    // reject the first code of the new key.
    secondFactor.usedStep = undefined;
    showAppCode(call);
    const account = `Poker Club:${details.nick}`;
    const query = new URLSearchParams({ secret: secondFactor.appKey, issuer: "Poker Club", algorithm: "SHA1" });
    const picture = renderSVG(`otpauth://totp/${encodeURIComponent(account)}?${query}&digits=6&period=30`);
    const url = `data:image/svg+xml;base64,${Buffer.from(picture).toString("base64")}`;
    return { data: resource("tfa-google", { url, accessToken: secondFactor.appKey }, 1) };
  },
};
