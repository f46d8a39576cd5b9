/*
 * Takes a request to have a player's identity checked. POST checks the form and either marks the
 * request at once or, with data.verifiesByCode, sends a code that PUT has to confirm before
 * verifyRequest is set.
 */
import { Refusal, refuseFields, result } from "../documents";
import { WRONG_CODE } from "./access";
import { createCode, type Endpoints } from "./endpoint";

const PASSPORT_NUMBER = /^(?=.*\d)[a-z\d ]{6,12}$/i;

const FILES = ["passportFile", "registrationFile", "utilityBillFile", "otherFile"];

export const verification: Endpoints = {
  /** Nothing of it gets into the account before somebody has looked at it. */
  "POST users/me/verify": (call) => {
    const { player, fields, data } = call;
    const { verified, verifyRequest, passportFile, phoneNumber, email } = player.details;
    if (verified || verifyRequest) {
      const detail = verified
        ? "Your identity has been verified already."
        : "We are still checking your first request.";
      throw new Refusal({ status: 409, title: "Nothing to verify", detail });
    }
    const { passportNum } = fields;
    // The passport number may be left out, but a photo is needed: either one in the details
    // already or one of FILES in this request.
    refuseFields({
      passportNum: passportNum !== undefined && !PASSPORT_NUMBER.test(passportNum) && "This is not a passport number.",
      passportFile: !passportFile && !FILES.some((name) => fields[name]) && "Please add a photo of a document.",
    });
    if (data.verifiesByCode) {
      player.verificationCode = createCode();
      call.sendTextMessage(phoneNumber || email, `Your verification code: ${player.verificationCode}`);
    } else {
      player.details.verifyRequest = true;
    }
    return result();
  },

  "PUT users/me/verify": ({ player, fields }) => {
    // The first test is needed because undefined would equal undefined when there is no code on
    // either side, and the request would pass without a POST.
    refuseFields({
      phoneCode: (!player.verificationCode || player.verificationCode !== fields.phoneCode) && WRONG_CODE,
    });
    player.verificationCode = undefined;
    player.details.verifyRequest = true;
    return result();
  },
};
