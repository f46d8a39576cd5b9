import { isRecord } from "./deep-equal";
import { Facade } from "./facade/facade";
import type { TextSource } from "./registry-access";
import { ScopeUtil } from "./scope-util";
import { warnOnce } from "./warn-once";

/**
 * What a look-up says in the console when it finds nothing. Everything here is called behind `import.meta.env.DEV`, so
 * no build carries it.
 */

type Kind = "Param" | "Component" | "Model" | "Controller";

interface Miss {
  owner: object;
  name: string;
  scope: string;
  kind: Kind;
  /** Where it stands, if anywhere. */
  right?: Place;
}

/** A scope, and the word for it in the names of the look-ups. */
type Place = readonly [scope: string, word: string];

/** Tells which set of controls has a component. Those who know the sets put it here. */
export const controlSets: { find?: (name: string) => Promise<string | undefined> } = {};

/** What has come after the first picture, since no initializer has asked for it. On a slow line it is missed until then. */
export const lateServices = new Set<string>();

let misses: Miss[] = [];
let lastFound: Pick<Miss, "owner" | "name"> | undefined;

/** Some look in one scope and then in another one: it is enough that one of them has the name, be it with nothing. */
export function checkLookUp(owner: object, name: string, scope = "", kind: Kind = "Param"): void {
  const isSame = (other?: typeof lastFound) => other?.owner === owner && other.name === name;
  if (has(kind, scope, name)) {
    if (lateServices.has(name)) {
      warnOnce(`"${name}" may come too late for ${owner.constructor.name}: ${explainService(name)}.`);
    }
    lastFound = { owner, name };
    misses = misses.filter((miss) => !isSame(miss));
    return;
  }
  if (isSame(lastFound)) {
    return;
  }
  const right = getPlaces(owner).find(([other]) => has(kind, other, name));
  if (right || kind === "Component" || kind === "Controller" || SERVICE.test(name)) {
    if (misses.length === 0) {
      queueMicrotask(() => misses.splice(0).forEach(explain));
    }
    misses.push({ owner, name, scope, kind, right });
  }
}

/** A key that stands for itself has no text. While not even the page's own texts are there, it is too early to tell. */
export function checkText(texts: TextSource | undefined, key: string, text: string): void {
  if (text === key && texts?.getLocalizedString("pw-error") !== "pw-error") {
    warnOnce(`There is no text "${key}", so players read the key: add it to texts/en.ts and to the other languages.`);
  }
}

/** No widget does without a service that it asks for. */
const SERVICE = /(WebService|DataParser|Formatter|(?<=^currency)Helper)$/;

/** What brings those services that not every page has; most stand in src/launcher/core. */
const SERVICE_MAKERS: Readonly<Record<string, string | undefined>> = {
  avatars: "registerAvatarServices",
  banners: "registerBannerServices",
  casino: "registerCasinoServices",
  clubs: "registerAvatarServices",
  currency: "registerControls(formatters)",
  data: "registerControls(formatters)",
  payments: "registerPaymentServices",
  promotions: "registerPromotionServices",
  tfa: "registerTfaServices",
  tournament: "registerTournamentServices",
};

function has(kind: Kind, scope: string, name: string): boolean {
  const facade = Facade.instance();
  const fullName = ScopeUtil.getName(scope, name);
  switch (kind) {
    case "Model":
      return facade.hasModel(fullName);
    case "Controller":
      return facade.hasController(fullName);
    default:
      return facade.getParamsManager().hasValue(fullName);
  }
}

async function explain({ owner, name, scope, kind, right }: Miss): Promise<void> {
  if (has(kind, scope, name)) {
    return;
  }
  const isComponent = kind === "Component";
  if (right) {
    const method = `get${right[1]}${isComponent && right[1] ? "Prototype" : ""}${kind}`;
    const where = `${describe(scope)}, but it stands in ${describe(right[0])}`;
    const help = method in owner ? `: use ${method}` : "";
    warnOnce(`${owner.constructor.name} looks for "${name}" in ${where}${help}.`);
  } else if (isComponent) {
    await explainComponent(scope, name);
  } else {
    warnOnce(`There is no "${name}" yet: ${explainService(name)}.`);
  }
}

function explainService(name: string): string {
  const maker = SERVICE_MAKERS[name.replace(SERVICE, "")];
  return `${maker ? `call ${maker}` : "register it"} in the widget's initializer`;
}

async function explainComponent(scope: string, name: string): Promise<void> {
  // An alias leads to the component that the widget has named.
  const target = Facade.instance().getParamsManager().aliases.get(ScopeUtil.getName(scope, name));
  if (name === "contentContainer" && !target) {
    warnOnce(`Nobody has set up the widget in ${describe(scope)}: name its folder in src/modules.ts.`);
    return;
  }
  const component = target ? ScopeUtil.getLastSegment(target) : name;
  const set = await controlSets.find?.(component);
  const help = set ? `add registerControls(${set}) to` : "register it in";
  warnOnce(`There is no component "${component}", so nothing is drawn: ${help} the widget's initializer.`);
}

/** A widget says in its settings which of its models and controllers is the screen's. */
export function checkScreen(scope: string): void {
  for (const kind of ["Model", "Controller"] as const) {
    const param = `widgetScreen${kind}`;
    const name = Facade.instance().getParam(ScopeUtil.getName(scope, param)) as string | undefined;
    if (!name || !has(kind, scope, name)) {
      warnOnce(`The widget in ${describe(scope)} has no ${name ?? param}: register it in its initializer.`);
    }
  }
}

/** The player sees an error screen then, although nothing has failed. */
export function explainMissingNeed(owner: object): void {
  const name = owner.constructor.name;
  warnOnce(`${name} has an answer, but isThere() finds nothing: it is empty, or nobody keeps it with \`store\`.`);
}

/** A view that shows a model waits for it, however long that takes. */
export function checkShownModel(owner: object, name: string): void {
  const type = ScopeUtil.getLastSegment(name);
  // It comes with the widget, which may be on its way: the launcher tells of one that never comes.
  if (type === "WIDGET_SCREENS_MODEL") {
    return;
  }
  const right = getPlaces(owner).find(([scope]) => has("Model", scope, type));
  const help = right ? `it stands in ${describe(right[0])}` : "register it in the widget's initializer";
  warnOnce(`${owner.constructor.name} shows ${type} of ${describe(ScopeUtil.getParentScope(name))}: ${help}.`);
}

/** A container follows its models from the moment it stands on the page, unless a hook of its own is in the way. */
export function checkMount(container: { isMounted: boolean; componentDidMount(): void }): void {
  const mount = container.componentDidMount;
  container.componentDidMount = () => {
    mount.call(container);
    if (!container.isMounted) {
      const name = container.constructor.name;
      warnOnce(`${name} never draws again: call \`super\` in its componentDidMount() or afterMount().`);
    }
  };
}

/** A field that `models()` does not name is not there, and nothing is drawn when it changes. */
export function markMissingFields(
  owner: object,
  state: Readonly<Record<string, unknown>>,
  declared: Iterable<readonly [key: string, model: string, ...unknown[]]>,
): void {
  for (const [key, name] of declared) {
    const shown = state[key];
    const fields = isRecord(shown) ? Object.keys(Facade.instance().getModel(name)?._data ?? {}) : [];
    for (const field of fields.filter((field) => !(field in (shown as object)))) {
      const model = ScopeUtil.getLastSegment(name);
      const get = () => warnOnce(`${owner.constructor.name} reads "${field}" of ${model}: name it in models().`);
      Object.defineProperty(shown, field, { get, configurable: true });
    }
  }
}

/** Models have all their fields from the beginning. */
export function checkField(model: { _type: string; _data: object }, field: string): void {
  if (!(field in model._data)) {
    warnOnce(`${model._type} has no field "${field}".`);
  }
}

/** The scopes that concern somebody. */
function getPlaces(owner: object): Place[] {
  const own = (owner as { getScopeName?(): string }).getScopeName?.() ?? "";
  return [
    ["", ""],
    [Facade.instance().getParam("pokerWidgetScopeName") as string, "WidgetsScope"],
    [own, "Scope"],
    [ScopeUtil.getParentScope(own), "ParentScope"],
  ];
}

const describe = (scope: string) => (scope ? `the scope "${scope}"` : "no scope");
