/*
 * Gets players back into their accounts: a forgotten password is reset in two requests, and an
 * account is activated with a code or a link. The request that sends a code stores it on the
 * player, and the later request compares it and clears it. Wrong fields are refused before
 * anything is changed.
 */
import { findBySession, findByValues, sendActivationCode } from "../applicants";
import type { Player } from "../data/players";
import type { Applicant } from "../data/registration";
import { Refusal, refuseFields, result } from "../documents";
import { type Call, createCode, type Endpoints } from "./endpoint";

export const WRONG_CODE = "This code is wrong.";

/**
 * Keeps the digits alone, so that "+49 170-12" and "4917012" count as the same number.
 */
export const digitsOf = (phoneNumber: string) => phoneNumber.replace(/\D/g, "");

/** Whose nick the field with this name has; one that nobody has is refused. */
function findNamed(call: Call, name: string): Player {
  const player = call.findByNick(call.fields[name]);
  // The field's own name is the key, so the error points at the field that the form showed,
  // "identity" or "nick". It throws when nobody is found, which is why the player can be returned
  // as present below.
  refuseFields({ [name]: !player && "There is no such player." });
  return player!;
}

/** Whoever registers without a login is called by their e-mail address or phone number. */
function findNamedApplicant(call: Call): Applicant | undefined {
  const names = ["login", "email", "phoneNumber"];
  // A login that fits wins over an e-mail address, and that over a phone number.
  return names.map((name) => findByValues(call, { [name]: call.fields.identity })).find(Boolean);
}

/** For players who cannot log in. */
export const access: Endpoints = {
  "POST users/me/password-restore": (call) => {
    const { value = "", type } = call.fields;
    const byPhone = type === "phone";
    const player = Object.values(call.data.players).find(({ details: { email, phoneNumber } }) =>
      byPhone ? value && digitsOf(phoneNumber) === digitsOf(value) : email.toLowerCase() === value.toLowerCase(),
    );
    refuseFields({ value: !player && `There is no account with this ${byPhone ? "phone number" : "e-mail address"}.` });
    if (byPhone) {
      player!.restoreCode = createCode();
      call.sendTextMessage(player!.details.phoneNumber, `Your code for a new password: ${player!.restoreCode}`);
    } else {
      call.sendTextMessage(player!.details.email, "Choose a new password here: https://example.com/new-password");
    }
    return result();
  },

  /** A right code without a password is told by what is missing. It works once. */
  "PUT users/me/password-restore": ({ fields, data }) => {
    const { code, password = "", confirmPassword } = fields;
    // Most players have no code. Without the first check, a request without a code would equal
    // their undefined one and find one of them.
    const player = Object.values(data.players).find(({ restoreCode }) => restoreCode && restoreCode === code);
    refuseFields({
      code: !player && WRONG_CODE,
      password: password.length < 8 && "A password has at least 8 characters.",
      confirmPassword: password !== confirmPassword && "Both passwords must be the same.",
    });
    player!.password = password;
    player!.restoreCode = undefined;
    return result();
  },

  "PUT users/code": (call) => {
    // Applicants come first, by session and then by name. Only when there is none is the identity
    // looked up among players, where an unknown one is refused.
    const applicant = findBySession(call) ?? findNamedApplicant(call);
    if (applicant) {
      sendActivationCode(call, applicant);
      return result();
    }
    const player = findNamed(call, "identity");
    const { email, phoneNumber } = player.details;
    // Nothing is sent or changed for an active account.
    if (player.isActivated) {
      return { message: "This account is active already." };
    }
    if (call.data.lobbyOptions.other.userActivationType === "email") {
      call.sendTextMessage(email, "Activate your account here: https://example.com/activate");
    } else if (phoneNumber) {
      // Stored so that "PUT users" can compare it. A newer code replaces the one before.
      player.activationCode = createCode();
      call.sendTextMessage(phoneNumber, `Your activation code: ${player.activationCode}`);
    } else {
      throw new Refusal({ status: 422, title: "No phone number", detail: "This account has no phone number." });
    }
    return result();
  },

  "PUT users": (call) => {
    const player = findNamed(call, "nick");
    // A player without a stored code is refused as well, or a request without phoneCode would
    // match undefined and activate the account.
    refuseFields({
      phoneCode: (!player.activationCode || player.activationCode !== call.fields.phoneCode) && WRONG_CODE,
    });
    player.activationCode = undefined;
    player.isActivated = true;
    return result();
  },
};
