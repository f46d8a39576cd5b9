/*
 * Albanian wording for the change-avatar screen, covering its captions, its buttons and the
 * messages that follow a request.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The 48 hours are plain text here, not a value put in at run time, so a different approval period
 * means editing this sentence in each language.
 */
export default {
  "pw-change-avatar-title": "Ndrysho avatarin",
  "pw-change-avatar-predefined-page": "Të gatshëm",
  "pw-change-avatar-customize-page": "Personalizo",
  "pw-change-avatar-my-avatars-page": "Avatarët e mi",
  "pw-change-avatar-select": "Zgjidh",
  "pw-change-avatar-apply": "Zbato",
  "pw-change-avatar-rotate-left": "Rrotullo majtas",
  "pw-change-avatar-rotate-right": "Rrotullo djathtas",
  "pw-change-avatar-remove": "Fshi",
  "pw-change-avatar-close": "Mbyll",
  "pw-change-avatar-need-approve":
    "Keni kërkuar të ndryshoni foton e profilit. Shërbimi i klientit do ta shqyrtojë kërkesën brenda 48 orësh.",
  "pw-change-avatar-request-failed": "Kërkesa dështoi",
  "pw-change-avatar-confirm-remove": "Doni ta fshini avatarin?",
} satisfies TextTable;
