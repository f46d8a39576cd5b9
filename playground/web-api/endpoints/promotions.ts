import { refuseFields, resources } from "../documents";
import type { Endpoints } from "./endpoint";

export const promotions: Endpoints = {
  "POST promotions/confirm-membership": ({ player, fields, query, data }) => {
    const code = fields.joinCode?.trim().toUpperCase() ?? "";
    const { isUsedUp, promotions = [] } = (Object.hasOwn(data.joinCodes, code) && data.joinCodes[code]) || {};
    const { promotion: joined = [] } = player.included;
    refuseFields({
      joinCode:
        (promotions.length === 0 && "There is no such code.") ||
        ((isUsedUp || promotions.some(({ id }) => joined.some((other) => other.id === id))) &&
          "This code has already been used."),
    });
    player.included.promotion = [...joined, ...promotions];
    return {
      data: resources(
        "promotion-membership",
        promotions.map(({ id }) => ({ id })),
      ),
      included: query.include === "promotion" ? resources("promotion", promotions) : [],
    };
  },
};
