import type { FieldDescription } from "../../src/runtime/names/form-fields";
import { type Applicant, createApplicant, type RegistrationStep } from "./data/registration";
import { registrationTexts } from "./data/registration-texts";
import { Refusal } from "./documents";
import { type Call, createCode } from "./endpoints/endpoint";

/** Whose account elsewhere it is. They need no password. */
const accessToken: FieldDescription = {
  name: "access_token",
  type: "hidden",
  subtype: "accessToken",
  required: true,
  hidden: true,
};

export function getSteps({ data }: Call, { identityProvider }: Applicant): readonly RegistrationStep[] {
  const { steps } = data.registration;
  const forProvider = ({ fields, ...step }: RegistrationStep, index: number): RegistrationStep => ({
    ...step,
    fields: [...(index === 0 ? [accessToken] : []), ...fields.filter(({ type }) => type !== "password")],
  });
  return identityProvider ? steps.map(forProvider) : steps;
}

export function addApplicant({ data }: Call, identityProvider?: string): Applicant {
  const { applicants } = data.registration;
  const applicant = createApplicant({ identityProvider });
  applicants[Math.max(0, ...Object.keys(applicants).map(Number)) + 1] = applicant;
  return applicant;
}

export const getId = ({ data }: Call, applicant: Applicant): string =>
  Object.entries(data.registration.applicants).find(([, other]) => other === applicant)![0];

/** Whoever goes on after a login. The session of a player is none of a registration; one that has ended is refused. */
export function findBySession({ data, query: { auth = "" } }: Call): Applicant | undefined {
  const applicant = Object.values(data.registration.applicants).find(({ sessions }) => Object.hasOwn(sessions, auth));
  if (applicant && Date.now() > applicant.sessions[auth]!) {
    throw new Refusal({ status: 401, title: "Unauthorized", detail: "This session has ended." });
  }
  return applicant;
}

/** The newest one with all of these values. */
export const findByValues = ({ data }: Call, values: Record<string, string | undefined>): Applicant | undefined =>
  Object.values(data.registration.applicants)
    .reverse()
    .find((applicant) => Object.entries(values).every(([name, value]) => value && applicant.values[name] === value));

export function sendActivationCode(call: Call, { values, codes }: Applicant): void {
  codes.activationCode = createCode();
  call.sendTextMessage(values.phoneNumber || values.email || "", `Your activation code: ${codes.activationCode}`);
}

/** The texts in it in the language of the request, as far as there are any. */
export function translate<T>({ language }: Call, content: T): T {
  const texts = registrationTexts[language];
  return texts
    ? JSON.parse(JSON.stringify(content), (_name, value) => (Object.hasOwn(texts, value) ? texts[value] : value))
    : content;
}
