import type { ApiDocument } from "../../../src/webapi/json-api";
import type { Player } from "../data/players";
import { Refusal, resource, resources } from "../documents";
import type { Call, Endpoints } from "./endpoint";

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

function describePlayer({ player, query, data }: Call): ApiDocument {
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
    const { countryId } = fields;
    if (countryId !== undefined) {
      const country = data.countries.find(({ id }) => id === Number(countryId));
      if (!country) {
        const source = { pointer: "/data/attributes/country-id" };
        throw new Refusal({ status: 422, title: "Invalid country", detail: "There is no such country.", source });
      }
      player.details.countryId = country.id;
    }
    for (const name of CHANGEABLE) {
      player.details[name] = fields[name] ?? player.details[name];
    }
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
};
