/*
 * Keeps unfinished registrations and walks an applicant through the steps of a form. begin finds
 * or adds the applicant, and describeStep shows the step that applicant.taken points at. takeStep
 * checks what comes back, stores it in applicant.values, moves taken on, and then either describes
 * the next step or lets openAccount turn the collected values into a player. The token in a form
 * ties the answer to its applicant and step. The login gives an applicant a session with which
 * begin picks up the same registration.
 */
import { PromotionMemberState } from "../../../src/runtime/enums/promotion-member-state";
import type { FieldDescription } from "../../../src/runtime/names/form-fields";
import type { ApiDocument } from "../../../src/webapi/json-api";
import {
  addApplicant,
  findBySession,
  findByValues,
  getId,
  getSteps,
  sendActivationCode,
  translate,
} from "../applicants";
import { createCampaigns } from "../data/referral";
import type { Applicant } from "../data/registration";
import { Refusal, refuseFields, resource, result } from "../documents";
import { type Call, createCode, type Endpoints, fillIn } from "./endpoint";
import { findProblems, getMeaning } from "./registration-rules";
import { describePlayer, NO_PHONE_NUMBER, PHONE_NUMBER } from "./users";

const ACTION = "v2/registration";

/** Whoever goes on after a login has a page that knows nothing of the steps before: the site says what it would copy. */
function withKnownValue(field: FieldDescription, { values }: Applicant): FieldDescription {
  // An entry with a place or a condition is passed over, and a source that is missing or empty
  // leaves the field as it was. Values are kept as text, so a country is turned back into a
  // number.
  const source = field.depends?.find(({ place, condition }) => !place && !condition);
  const known = source && values[getMeaning({ name: source.name })];
  return known ? { ...field, value: field.resourceType === "country" ? Number(known) : known } : field;
}

/** The step that an applicant has come to. */
function describeStep(call: Call, applicant: Applicant): ApiDocument {
  const steps = getSteps(call, applicant);
  // The cap keeps a finished applicant on the last step. With three steps and taken at 1,
  // currentAct is 1, remainActs is 3 - 1 - 1 = 1 and the token starts with step-1-of.
  const currentAct = Math.min(applicant.taken, steps.length - 1);
  const { fields, buttons, action = ACTION, address, hasToken = true, state, errors, ...form } = steps[currentAct]!;
  const attributes = {
    name: "registration",
    attributes: {
      ...form,
      ...(!address && { action }),
      ...(hasToken && { token: `step-${currentAct}-of-${getId(call, applicant)}` }),
    },
    currentAct,
    remainActs: steps.length - currentAct - 1,
    totalActs: steps.length,
    state: state ?? (currentAct === 0 ? "start" : "progress"),
    parameters: fields.map((field) => withKnownValue(field, applicant)),
    buttons,
  };
  const links = { self: [{ href: address ?? `{api}/${ACTION}` }] };
  const data = [{ ...resource("multi-step-form", attributes, 1), links }];
  return fillIn(translate(call, { data, errors }), call.addresses);
}

/**
 * Who sends a step, and which one. Steps can be taken once more: the answer may have been lost. Without a token a site
 * knows its visitors by a cookie; here it is the one who has come last.
 */
function findStep(call: Call): { applicant: Applicant; index: number } {
  const { applicants } = call.data.registration;
  // step-2-of-7 yields index 2 and id 7. Without such a token both are undefined, and the
  // comparison with taken is then false because Number(undefined) is NaN.
  const [, index, id] = /^step-(\d+)-of-(\d+)$/.exec(call.query.formToken ?? "") ?? [];
  // Number-like keys are listed in ascending order, so the last value is the applicant with the
  // highest id.
  const applicant = id ? applicants[Number(id)] : (findBySession(call) ?? Object.values(applicants).at(-1));
  if (!applicant || Number(index) > applicant.taken) {
    const detail = "This registration has ended. If you have an account already, please log in.";
    throw new Refusal({ status: 410, title: "Nothing to go on with", detail });
  }
  return { applicant, index: Number(index ?? applicant.taken) };
}

function takeStep(call: Call, values: Record<string, string>): ApiDocument {
  const { applicant, index } = findStep(call);
  const steps = getSteps(call, applicant);
  const step = steps[index]!;
  const problems = findProblems(step, { call, applicant, values });
  // Refused before anything is stored, so a form with a mistake leaves values and taken as they
  // were. A field called birth_date is pointed to as /data/attributes/birth-date.
  refuseFields(translate(call, problems), (name) => `/data/attributes/${name.replace(/_/g, "-")}`);
  for (const field of step.fields) {
    applicant.values[getMeaning(field)] = values[field.name] ?? "";
  }
  // Set from the step that was sent, not counted up: when step 0 comes again while taken is 2,
  // taken drops to 1 and the applicant goes through step 1 once more. The search for the next step
  // and describeStep both read it, so it has to be set first.
  applicant.taken = index + 1;
  const next = steps[applicant.taken];
  // For those who have logged in, the page orders the code itself.
  if (next?.fields.some(({ subtype }) => subtype === "activationCode") && !Object.keys(applicant.sessions).length) {
    sendActivationCode(call, applicant);
  }
  return next ? describeStep(call, applicant) : openAccount(call, applicant);
}

/** From now on there is a player who can log in. */
function openAccount(call: Call, applicant: Applicant): ApiDocument {
  const { email = "", login = email, password, countryId, preferredCurrencyIso, ...values } = applicant.values;
  const { firstName = "", familyName = "", phoneNumber = "", birthDate = "" } = values;
  const currency = call.data.currencies.find(({ isoCode }) => isoCode === preferredCurrencyIso);
  const player = call.addPlayer({
    about: "has just registered",
    details: {
      ...{ nick: login.toLowerCase(), displayName: login, email, firstName, familyName, phoneNumber, birthDate },
      ...{ city: "", address: "", zipCode: "", countryId: Number(countryId), playerLevel: 1 },
      ...(currency && { preferedCurrencyId: currency.id }),
      registerStamp: new Date().toISOString().slice(0, 19).replace("T", " "),
    },
    password,
    isActivated: true,
    avatars: [],
    avatarId: 0,
    tickets: [],
    transactions: [],
    referral: { campaigns: createCampaigns(2, login.toUpperCase()), invitations: [] },
  });
  player.balance = {};
  // The id 21 here and the key 21 below belong together: one describes the promotion, the other
  // holds the player's state in it.
  player.included = { promotion: [{ id: 21, name: "Welcome bonus" }] };
  player.promotions = { 21: { status: PromotionMemberState.ACTIVE, progress: 0 } };
  // The applicant goes once the player exists, so a token of this registration then finds nobody
  // and findStep answers with 410.
  delete call.data.registration.applicants[Number(getId(call, applicant))];
  return describePlayer({ player, query: call.query, data: call.data });
}

/** Begins a registration, or goes on with the one that the session is for. */
function begin(call: Call, identityProvider?: string): ApiDocument {
  const applicant = findBySession(call);
  // An auth that fits no applicant is refused instead of starting a fresh registration, which
  // would hide that the session is gone.
  if (!applicant && call.query.auth) {
    throw new Refusal({ status: 401, title: "Unauthorized", detail: "There is no such session." });
  }
  return describeStep(call, applicant ?? addApplicant(call, identityProvider));
}

export const registration: Endpoints = {
  // Forms that are sent by GET have their token in the query, as all others do.
  "GET v2/registration": (call) => (call.query.formToken === undefined ? begin(call) : takeStep(call, call.query)),
  "POST v2/registration": (call) => takeStep(call, call.fields),
  "PUT v2/registration": (call) => takeStep(call, call.fields),

  "GET v2/registration/:provider": (call) => {
    const [provider = ""] = call.ids;
    if (!call.data.registration.identityProviders.includes(provider)) {
      throw new Refusal({ status: 404, title: "Not found", detail: "There is no such provider." });
    }
    return begin(call, provider);
  },

  "POST v2/registration/phone-code": (call) => {
    const { phoneNumber = "" } = call.fields;
    refuseFields(translate(call, { phoneNumber: !PHONE_NUMBER.test(phoneNumber) && NO_PHONE_NUMBER }));
    const { codes } = findStep(call).applicant;
    codes.phoneCode = createCode();
    call.sendTextMessage(phoneNumber, `Your code for the registration: ${codes.phoneCode}`);
    return result();
  },

  /** For those who go on with their registration. Players log in elsewhere. */
  "POST v2/login": (call) => {
    const { login, password, identityProvider, accessToken } = call.fields;
    // With a provider the access token is looked up, otherwise login and password. The comparison
    // below keeps the two ways apart: without a provider in the request, the applicant must have
    // none either.
    const applicant = findByValues(call, identityProvider ? { accessToken } : { login, password });
    if (!applicant || applicant.identityProvider !== identityProvider) {
      throw new Refusal({ status: 403, title: "Unknown", detail: "There is no registration to go on with." });
    }
    const { tokenLifeTime } = call.data.registration;
    const token = `registration-${createCode()}`;
    // The end of the session is kept in milliseconds, while the site is told the lifetime in
    // seconds: 600 becomes now plus 600,000.
    applicant.sessions[token] = Date.now() + tokenLifeTime * 1000;
    return { data: [resource("token", { token, lifeTime: tokenLifeTime }, 1)] };
  },
};
