/**
 * English wording for the change-avatar screen, keyed by the same names as the other languages'
 * tables. A key added or renamed here has to change in each of them too, since callers ask for a
 * text by its key.
 */
export default {
  "pw-change-avatar-title": "Change Avatar",
  "pw-change-avatar-predefined-page": "Predefined",
  "pw-change-avatar-customize-page": "Customize",
  "pw-change-avatar-my-avatars-page": "My Avatars",
  "pw-change-avatar-select": "Select",
  "pw-change-avatar-apply": "Apply",
  "pw-change-avatar-rotate-left": "Rotate left",
  "pw-change-avatar-rotate-right": "Rotate right",
  "pw-change-avatar-remove": "Delete",
  "pw-change-avatar-close": "Close",
  "pw-change-avatar-need-approve":
    "You have made a request to change the profile picture. The request will be processed within 48 hours by the Customer Support Service.",
  "pw-change-avatar-request-failed": "Request Failed",
  "pw-change-avatar-confirm-remove": "Are you sure you want to delete the avatar?",
};
