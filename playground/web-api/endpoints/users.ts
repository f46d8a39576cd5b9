/*
 * Lets players read and change their own account, and gives other endpoints describePlayer and the
 * rule for phone numbers. Changes follow one pattern: the fields are checked together in
 * refuseFields, and the player's details are written after that, so a refused request changes
 * nothing. A phone change takes two requests: POST notes the new number with two codes in
 * player.phoneChange, and PUT applies it when both codes are right.
 */
import type { ApiDocument } from "../../../src/webapi/json-api";
import type { Player } from "../data/players";
import { refuseFields, resource, resources } from "../documents";
import { digitsOf, WRONG_CODE } from "./access";
import { findAvatar, NO_AVATAR } from "./avatars";
import { type Call, createCode, type Endpoints } from "./endpoint";

/** The details that players may change themselves. */
const CHANGEABLE = [
  "firstName",
  "familyName",
  "phoneNumber",
  "state",
  "city",
  "address",
  "zipCode",
] as const satisfies (keyof Player["details"])[];

const DISPLAY_NAME = /^[\p{L}\p{M}\d &'’._-]+$/u;
/**
 * The lookahead asks for at least one digit: D02 passes, ABC does not.
 */
const ZIP_CODE = /^(?=.*\d)[a-z\d -]{3,10}$/i;
/** With the dial code. None of our countries has shorter numbers, and no network longer ones. */
export const PHONE_NUMBER = /^\+?([ ().-]*\d){10,15}$/;

export const NO_PHONE_NUMBER = "This is not a whole phone number.";

/**
 * Takes just the three parts it needs, so that a registration can pass the player it has just
 * added. Lists kept in player.included are sent along when their type is named in the
 * comma-separated include; without it, none are.
 */
export function describePlayer({ player, query, data }: Pick<Call, "player" | "query" | "data">): ApiDocument {
  const { details, included } = player;
  const country = data.countries.find(({ id }) => id === details.countryId);
  const wanted = query.include?.split(",") ?? [];
  return {
    data: resource("player", { ...details, country: country?.name }),
    included: Object.entries(included)
      .filter(([type]) => wanted.includes(type))
      .flatMap(([type, list]) => resources(type, list)),
  };
}

export const users: Endpoints = {
  "GET users/me": describePlayer,

  "PUT users/me": (call) => {
    const { player, fields, data } = call;
    const { countryId, zipCode, phoneNumber, avatarId } = fields;
    const avatar = findAvatar(call, Number(avatarId));
    const isCountry = data.countries.some(({ id }) => id === Number(countryId));
    // Fields that are left out pass. An empty postal code or phone number passes too and clears
    // the old one, since ?? further down falls back for undefined alone.
    refuseFields({
      countryId: countryId !== undefined && !isCountry && "There is no such country.",
      zipCode: !!zipCode && !ZIP_CODE.test(zipCode) && "This is not a postal code.",
      phoneNumber: !!phoneNumber && !PHONE_NUMBER.test(phoneNumber) && NO_PHONE_NUMBER,
      avatarId: avatarId !== undefined && !avatar && NO_AVATAR,
    });
    player.details.countryId = Number(countryId ?? player.details.countryId);
    // Other names in the request are not copied, so a detail such as verified cannot be set here
    // by adding it as a field.
    for (const name of CHANGEABLE) {
      player.details[name] = fields[name] ?? player.details[name];
    }
    // With an avatar the answer is just its id and address; other details sent in the same request
    // have been stored by then.
    if (avatar) {
      player.avatarId = Number(avatarId);
      return { data: resource("player", { avatarId: player.avatarId, avatarUrl: avatar.url }, player.details.id) };
    }
    return describePlayer(call);
  },

  "PUT users/me/display-name": (call) => {
    const { player, fields, data } = call;
    const displayName = fields.displayName?.trim() ?? "";
    // The player's own entry is left out, so that a name can be changed in upper and lower case
    // alone.
    const isTaken = Object.values(data.players).some(
      (other) => other !== player && other.details.displayName.toLowerCase() === displayName.toLowerCase(),
    );
    refuseFields({
      displayName:
        (displayName.length < 3 && "A name has at least 3 characters.") ||
        (displayName.length > 20 && "A name has at most 20 characters.") ||
        (!DISPLAY_NAME.test(displayName) && "Please use letters, digits, blanks and & ' . _ - only.") ||
        (isTaken && "Another player has this name."),
    });
    player.details.displayName = displayName;
    return describePlayer(call);
  },

  "POST users/me/phone-change": (call) => {
    const { player, fields, data } = call;
    const { phoneNumber = "" } = fields;
    const isNumberOf = ({ details }: Player) => digitsOf(details.phoneNumber) === digitsOf(phoneNumber);
    // The player's own number is compared first, because the search over all players includes this
    // one and would call it another player's.
    refuseFields({
      phoneNumber:
        (!PHONE_NUMBER.test(phoneNumber) && NO_PHONE_NUMBER) ||
        (isNumberOf(player) && "This is your current number.") ||
        (Object.values(data.players).some(isNumberOf) && "Another player has this number."),
    });
    const [oldPhoneCode, newPhoneCode] = [createCode(), createCode()];
    // The number in the details stays as it is until both codes are confirmed. A second request
    // replaces the pending change together with its codes.
    player.phoneChange = { phoneNumber, oldPhoneCode, newPhoneCode };
    // Who has no number yet gets both codes on the new phone: the form asks for both.
    call.sendTextMessage(
      player.details.phoneNumber || phoneNumber,
      `Current number verification code: ${oldPhoneCode}`,
    );
    call.sendTextMessage(phoneNumber, `New number verification code: ${newPhoneCode}`);
    return describePlayer(call);
  },

  "PUT users/me/phone-change": (call) => {
    const { player, fields } = call;
    const { phoneChange } = player;
    if (!phoneChange) {
      const message = "There is no change of your phone number to confirm.";
      return { data: resource("phone-change", { message }, player.details.id) };
    }
    refuseFields({
      oldPhoneCode: fields.oldPhoneCode !== phoneChange.oldPhoneCode && WRONG_CODE,
      newPhoneCode: fields.newPhoneCode !== phoneChange.newPhoneCode && WRONG_CODE,
    });
    player.details.phoneNumber = phoneChange.phoneNumber;
    // Ends the change, so the same two codes cannot confirm it twice.
    player.phoneChange = undefined;
    return describePlayer(call);
  },

  "GET v2/users/permissions": ({ player }) => ({
    data: resources(
      "permission",
      player.permissions.map((permissionId) => ({ permissionId })),
    ),
  }),

  "GET v2/users/me/balance": ({ player }) => ({
    data: resources(
      "balance",
      Object.entries(player.balance).map(([currency, amounts]) => ({ currency, ...amounts })),
    ),
  }),

  "GET v2/users/me/tickets": ({ player }) => ({
    data: player.tickets.map(({ id, ...ticket }) => resource("ticket", ticket, id)),
  }),
};
