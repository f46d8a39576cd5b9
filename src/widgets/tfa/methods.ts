import { TfaType } from "../../runtime/enums/tfa-type";

/** Codes of these methods are sent to the player. Apps make theirs by themselves. */
export const isSent = (type: number | null | undefined): boolean => type === TfaType.SMS || type === TfaType.EMAIL;

export const isEnabled = (type: number | null | undefined): boolean => Boolean(type) && type !== TfaType.UNKNOWN;
