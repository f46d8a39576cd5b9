/*
 * Serves the pictures of players and the logos of clubs: ready-made presets, and uploads that
 * arrive as data URLs. Uploads by a player who awaits approval are answered like others, but the
 * picture or logo in use stays as it was. Changes are written straight to the player or club in
 * the shared data, so later requests see them.
 */
import type { ApiDocument } from "../../../src/webapi/json-api";
import { type Club, type OwnAvatar, UPLOAD_LIMIT } from "../data/avatars";
import { Refusal, refuseFields, resource, resources, result } from "../documents";
import type { Call, Endpoints } from "./endpoint";

/**
 * Asks for an image type and at least one character of base64 content, so a missing field, which
 * is read as "", fails.
 */
const PICTURE = /^data:image\/[\w.+-]+;base64,[\w+/]/;

const NO_PICTURE = "This file is no picture.";
export const NO_AVATAR = "There is no such avatar.";

const isApproved = (avatar: OwnAvatar) => avatar.isApproved;

/** One that the player can choose, or has chosen. */
export function findAvatar({ player, data }: Call, id: number): { url: string } | undefined {
  // Presets are searched first and win if an id occurs in both lists. Own pictures count only once
  // they are approved.
  return (
    data.avatarPresets.find(({ avatarId }) => avatarId === id) ??
    player.avatars.filter(isApproved).find((avatar) => avatar.id === id)
  );
}

/** What others see of a player who uses no picture of their own. */
function describeDefault(call: Call): ApiDocument {
  const { player, data } = call;
  // The id of an own picture is normally not among the presets, and then the default avatar is
  // described.
  const preset = data.avatarPresets.find(({ avatarId }) => avatarId === player.avatarId);
  const avatar = preset ? { id: preset.avatarId, url: preset.url } : data.defaultAvatar;
  if (!avatar) {
    throw new Refusal({ status: 404, title: NO_AVATAR });
  }
  return { data: resources("avatar", [avatar]) };
}

function upload({ player, fields }: Call): ApiDocument {
  const { avatar = "" } = fields;
  refuseFields({
    avatar:
      (!PICTURE.test(avatar) && NO_PICTURE) ||
      (player.avatars.length >= UPLOAD_LIMIT && `You have ${UPLOAD_LIMIT} pictures already. Please delete one first.`),
  });
  // Own pictures are numbered from 1001 on. With 1001 and 1003 present the next is 1004; the floor
  // of 1000 also gives an empty list its first number.
  const id = Math.max(1000, ...player.avatars.map((other) => other.id)) + 1;
  player.avatars.push({ id, url: avatar, isApproved: !player.awaitsApproval });
  player.avatarId = player.awaitsApproval ? player.avatarId : id;
  // Counted after the new picture was added, so the last one that fits leaves 0 remaining.
  const state = {
    hasNotApprovedAvatar: player.awaitsApproval,
    uploadLimit: UPLOAD_LIMIT,
    remainingUploadLimit: UPLOAD_LIMIT - player.avatars.length,
  };
  return { data: [resource("avatar", { url: avatar }, id)], included: [resource("user-avatars-state", state, 1)] };
}

function findClub({ player, data, ids }: Call): Club {
  // Reading player from the call already refuses guests with 401, before a club is looked for.
  const club = player && data.clubs[Number(ids[0])];
  if (!club) {
    throw new Refusal({ status: 404, title: "There is no such club." });
  }
  return club;
}

const describeLogo = (call: Call): ApiDocument => ({
  data: resource("club-logo", { url: findClub(call).logo }, call.ids[0]),
});

export const avatars: Endpoints = {
  "GET v2/avatars/presets": ({ data }) => ({ data: resources("avatar-preset", data.avatarPresets) }),
  "GET v2/avatars/0": describeDefault,

  "GET v2/users/me/avatars": ({ player }) => ({
    data: player.avatars
      .filter(isApproved)
      .map(({ id, url, deletable }) => resource("avatar", { url, deletable, selected: id === player.avatarId }, id)),
  }),

  "POST v2/users/me/avatars": upload,

  "DELETE v2/users/me/avatars/:id": ({ player, ids }) => {
    const id = Number(ids[0]);
    // Only an explicit false protects a picture. Uploads have no such mark and can be deleted.
    if (!player.avatars.some((avatar) => avatar.id === id && avatar.deletable !== false)) {
      throw new Refusal({ status: 404, title: NO_AVATAR });
    }
    player.avatars = player.avatars.filter((avatar) => avatar.id !== id);
    // Deleting the picture in use must not leave its id behind. With 0, describeDefault takes the
    // default avatar unless a preset has that number.
    player.avatarId = player.avatarId === id ? 0 : player.avatarId;
    return result();
  },

  "GET clubs/:id/logo": describeLogo,

  "POST clubs/:id/logo": (call) => {
    const { logo = "" } = call.fields;
    refuseFields({ logo: !PICTURE.test(logo) && NO_PICTURE });
    const { awaitsApproval } = call.player;
    const club = findClub(call);
    // While approval is awaited the old logo stays, though the answer below shows the uploaded
    // one.
    club.logo = awaitsApproval ? club.logo : logo;
    const state = { hasNotApprovedLogo: awaitsApproval, uploadLimit: UPLOAD_LIMIT, remainingUploadLimit: UPLOAD_LIMIT };
    return {
      data: resource("club-logo", { url: logo }, call.ids[0]),
      included: [resource("logo-status", state, 1)],
    };
  },

  "POST clubs/:id/preset": (call) => {
    // Found by slotId, not by the avatarId that players choose by. A missing field becomes NaN,
    // which equals no slot.
    const preset = call.data.avatarPresets.find(({ slotId }) => slotId === Number(call.fields.slotId));
    refuseFields({ slotId: !preset && NO_AVATAR });
    findClub(call).logo = preset!.url;
    return describeLogo(call);
  },
};
