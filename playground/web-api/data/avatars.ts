/** A picture that players can choose. */
export interface AvatarPreset {
  /**
   * Counted from 1, while the drawing functions count from 0.
   */
  avatarId: number;
  url: string;
  /** The club logo that it stands for. */
  slotId: number;
}

/** One that a player has sent. */
export interface OwnAvatar {
  id: number;
  /**
   * Made here as a data address that holds the whole picture, so no file has to be served for it.
   */
  url: string;
  /** Nobody sees it before the site has looked at it. */
  isApproved: boolean;
  /**
   * Left out by `createOwnAvatars`, so readers have to cope with undefined.
   */
  deletable?: boolean;
}

export interface Club {
  /** "" for none. */
  logo: string;
}

/** So many pictures a player may have. */
export const UPLOAD_LIMIT = 12;

/**
 * Starts again at the end of the list: index 7 in a list of 6 gives the second entry. The list
 * must not be empty and the index must be a whole number from 0 on, or the result is undefined in
 * spite of its type.
 */
const pick = <T>(list: readonly T[], index: number): T => list[index % list.length]!;

/**
 * The encoding is needed because a bare # of a colour would end the address and begin a fragment.
 * It also takes care of the suit signs in the logos.
 */
const draw = (content: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" width="200" height="200">${content}</svg>`)}`;

/**
 * Has to come first in a drawing, since later shapes are painted over it. The id "g" can be the
 * same everywhere because each picture is a document of its own and calls this once.
 */
const ground = (from: string, to: string) =>
  `<defs><linearGradient id="g" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs><path fill="url(#g)" d="M0 0h100v100H0z"/>`;

const SKINS = ["#f2c9a5", "#8d5a3b", "#e0a878", "#5f3b28", "#fbdcc4", "#b97a50"];
/**
 * Seven hairs against six skins: the same pair comes back after 42 faces. Lists of equal length
 * would always pair the same entries.
 */
const HAIRS = ["#2b2118", "#c8502a", "#e9c46a", "#5b3a8c", "#14161c", "#e8e6e3", "#7a4a25"];

/** What is worn on the head, and how the hair falls. */
const HEADS = [
  (hair: string) =>
    `<path fill="${hair}" d="M27 47c-3-27 12-34 24-34s26 8 22 34c-4-12-8-17-13-19-10 5-24 4-28 5-3 3-4 8-5 14z"/>`,
  (hair: string) =>
    `<path fill="${hair}" d="M29 36c0-16 10-22 21-22s21 6 21 22z"/><path fill="#fff" fill-opacity=".85" d="M25 35h50a4 4 0 0 1 0 7H25a4 4 0 0 1 0-7z"/>`,
  (hair: string) =>
    `<g fill="${hair}"><circle cx="32" cy="30" r="10"/><circle cx="44" cy="22" r="11"/><circle cx="58" cy="22" r="11"/><circle cx="69" cy="31" r="10"/></g>`,
  () =>
    `<path fill="#22252e" d="M33 33l3-21q14-5 28 0l3 21z"/><path fill="#c3313c" d="M33 27h34l1 6H32z"/><path fill="#22252e" d="M18 33h64q-4 7-32 7t-32-7z"/>`,
  (hair: string) =>
    `<path fill="${hair}" d="M24 74c-4-40 2-60 26-60s30 20 26 60l-9-4c3-18 3-30-3-38-9 2-20 0-27-4-5 8-6 24-4 42z"/>`,
];

/** What can be seen of a player's thoughts. */
const EYES = [
  '<g fill="#1c1d22"><circle cx="42" cy="48" r="2.6"/><circle cx="58" cy="48" r="2.6"/></g>',
  '<path fill="#15161b" d="M31 43h38v4q-1 8-9 8-7 0-8-7h-4q-1 7-8 7-8 0-9-8z"/><path stroke="#fff" stroke-opacity=".5" stroke-width="2" d="M37 50l5-5M56 50l5-5"/>',
  '<g fill="none" stroke="#1c1d22" stroke-width="2"><circle cx="41" cy="48" r="6.5"/><circle cx="59" cy="48" r="6.5"/><path d="M47.5 47h5"/></g><circle cx="41" cy="48" r="2"/><circle cx="59" cy="48" r="2"/>',
  '<path fill="none" stroke="#1c1d22" stroke-width="2.6" stroke-linecap="round" d="M38 49q4-5 8 0M54 49q4-5 8 0"/>',
];

/**
 * There are as many mouths as eyes, which is why `drawFace` shifts the eyes by one more after
 * every five faces. Index 1 has the second eyes and the second mouth, index 5 the third eyes and
 * the second mouth.
 */
const MOUTHS = ["M43 62q7 6 14 0", "M44 63h12", "M43 62q8 4 14-2", "M45 64q5-3 10 0"];

/** A face like no other one. */
function drawFace(index: number): string {
  // 67 and 360 have no common divisor, so a hue comes back after 360 faces. Index 6 gives 402 %
  // 360 = 42. The sums below may pass 360, as hues go round in a circle.
  const hue = (index * 67) % 360;
  return draw(
    `${ground(`hsl(${hue} 62% 62%)`, `hsl(${hue + 30} 58% 34%)`)}
    <path fill="hsl(${hue + 180} 45% 30%)" d="M14 100q2-24 36-24t36 24z"/>
    <path fill="${pick(SKINS, index)}" d="M42 66h16v14q-8 6-16 0zM29 42q0-20 21-20t21 20q0 30-21 30T29 42z"/>
    ${pick(HEADS, index)(pick(HAIRS, index))}${pick(EYES, index + Math.floor(index / 5))}
    <path fill="none" stroke="#5a2a22" stroke-width="2.4" stroke-linecap="round" d="${pick(MOUTHS, index)}"/>`,
  );
}

/** What players photograph: a sky, a sun and hills. */
function drawView(index: number): string {
  // The same idea with another step, beginning at a blue: index 0 gives 200, index 4 gives 388 %
  // 360 = 28.
  const hue = (200 + index * 47) % 360;
  return draw(
    `${ground(`hsl(${hue} 70% 45%)`, `hsl(${hue + 40} 90% 80%)`)}
    <circle cx="${20 + ((index * 23) % 60)}" cy="${25 + ((index * 7) % 20)}" r="9" fill="#fff8d8"/>
    <path fill="hsl(${hue + 150} 30% 38%)" d="M0 70l22-${20 + ((index * 9) % 20)} 20 22 18-${14 + ((index * 5) % 14)} 40 26v30H0z"/>
    <path fill="hsl(${hue + 130} 35% 22%)" d="M0 84q30-18 60-4t40-6v26H0z"/>`,
  );
}

/**
 * The shield and the suit share one gold; the hue colours nothing but the ground.
 */
function drawLogo(suit: string, hue: number): string {
  return draw(
    `${ground(`hsl(${hue} 50% 24%)`, `hsl(${hue} 60% 12%)`)}
    <path fill="none" stroke="#e5c36a" stroke-width="4" d="M50 10l34 11v27q0 28-34 42-34-14-34-42V21z"/>
    <text x="50" y="65" font-size="46" text-anchor="middle" fill="#e5c36a">${suit}</text>`,
  );
}

/**
 * Ids run from 1 to `count`. They have to stay below 900, the id of the default avatar, and 1001,
 * where the players' own pictures begin.
 */
export const createPresets = (count: number): AvatarPreset[] =>
  Array.from({ length: count }, (_, index) => ({ avatarId: index + 1, url: drawFace(index), slotId: index + 1 }));

/** Their ids begin where no preset's are. */
export const createOwnAvatars = (count: number): OwnAvatar[] =>
  Array.from({ length: count }, (_, index) => ({ id: 1001 + index, url: drawView(index), isApproved: true }));

/** For who has chosen none. A site can do without one. */
export const defaultAvatar: { id: number; url: string } | null = {
  id: 900,
  url: draw(
    `${ground("#6d7488", "#3a3f4e")}<g fill="#d5d9e4"><circle cx="50" cy="40" r="17"/><path d="M16 100q0-36 34-36t34 36z"/></g>`,
  ),
};

/**
 * Club 2 is the case without a logo.
 */
export const clubs: Record<number, Club> = {
  1: { logo: drawLogo("♠", 220) },
  2: { logo: "" },
  3: { logo: drawLogo("♥", 350) },
};
