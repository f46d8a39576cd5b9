import { dataModel } from "../../../runtime/models/data-model";
import { accountFormModel } from "../../shared/account-form-model";
import { resendModel } from "../../shared/resend-countdown";
import { createValue, DOCUMENT_NAMES, type DocumentName, FIELD_NAMES, type FieldValues } from "./fields";

export const UserVerificationState = {
  SEND_FORM: "send-form",
  VALIDATE_CODE: "validate-code",
  VERIFICATION_COMPLETE: "verification-complete",
} as const;

interface VerificationProgress {
  state: (typeof UserVerificationState)[keyof typeof UserVerificationState];
  phoneCode: string;
  /** The operator knows who the player is. */
  verified: boolean;
  /** The operator has a request and looks at it. */
  verifyRequest: boolean;
}

type DocumentReading = Record<`${DocumentName}Read`, boolean>;

/** What is sent: the file itself or, from the native client, its content as a data address. */
type DocumentContents = Record<`${DocumentName}Data`, File | string | null>;

export type VerificationFields = FieldValues & VerificationProgress & DocumentReading & DocumentContents;

/** For all documents. */
export const forDocuments = <S extends "Read" | "Data", V>(part: S, value: V) =>
  Object.fromEntries(DOCUMENT_NAMES.map((name) => [`${name}${part}`, value])) as Record<`${DocumentName}${S}`, V>;

const createShownFields = () => ({
  ...(Object.fromEntries(FIELD_NAMES.map((name) => [name, createValue(name)])) as unknown as FieldValues),
  state: UserVerificationState.SEND_FORM,
  phoneCode: "",
  verified: false,
  verifyRequest: false,
  ...forDocuments("Read", false),
});

/** The documents are not among them: each has up to 10 MB, and views copy and compare what they show. */
export const SHOWN_FIELDS = Object.keys(createShownFields()) as (keyof ReturnType<typeof createShownFields>)[];

export class PokerWidgetUserVerificationScreenModel extends accountFormModel(
  "POKER_WIDGET_USER_VERIFICATION_SCREEN_MODEL",
  (): VerificationFields => ({ ...createShownFields(), ...forDocuments("Data", null) }),
) {}

export class PokerWidgetUserVerificationModel extends dataModel("POKER_WIDGET_USER_VERIFICATION_MODEL", () => ({
  verifyRequested: false,
  validateCodeRequested: false,
})) {}

export class PokerWidgetUserVerificationTimerModel extends resendModel("POKER_WIDGET_USER_VERIFICATION_TIMER_MODEL") {}

/** There is nothing to send any more, whatever older details say. */
export const isSettled = ({ state, verified, verifyRequest }: VerificationProgress) =>
  verified || verifyRequest || state === UserVerificationState.VERIFICATION_COMPLETE;

/** A document is not there yet. */
export const isReading = (fields: DocumentReading) => DOCUMENT_NAMES.some((name) => fields[`${name}Read`]);

declare module "../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_USER_VERIFICATION_MODEL: PokerWidgetUserVerificationModel;
    POKER_WIDGET_USER_VERIFICATION_SCREEN_MODEL: PokerWidgetUserVerificationScreenModel;
    POKER_WIDGET_USER_VERIFICATION_TIMER_MODEL: PokerWidgetUserVerificationTimerModel;
  }
}
