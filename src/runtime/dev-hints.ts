import { Facade } from "./facade/facade";
import type { TextSource } from "./registry-access";
import { ScopeUtil } from "./scope-util";
import { warnOnce } from "./warn-once";

/**
 * What a look-up says in the console when it finds nothing. Everything here is called behind `import.meta.env.DEV`, so
 * no build carries it.
 */

interface Miss {
  owner: object;
  name: string;
  scope: string;
  isComponent: boolean;
  /** Where it stands, if anywhere. */
  right?: Place;
}

/** A scope, and the word for it in the names of the look-ups. */
type Place = readonly [scope: string, word: string];

/** Tells which set of controls has a component. Those who know the sets put it here. */
export const controlSets: { find?: (name: string) => Promise<string | undefined> } = {};

let misses: Miss[] = [];
let lastFound: Pick<Miss, "owner" | "name"> | undefined;

/** Some look in one scope and then in another one: it is enough that one of them has the name, be it with nothing. */
export function checkParam(owner: object, name: string, scope = "", isComponent = false): void {
  const isSame = (other?: typeof lastFound) => other?.owner === owner && other.name === name;
  if (has(scope, name)) {
    lastFound = { owner, name };
    misses = misses.filter((miss) => !isSame(miss));
    return;
  }
  if (isSame(lastFound)) {
    return;
  }
  const right = getPlaces(owner).find(([other]) => has(other, name));
  if (right || isComponent) {
    if (misses.length === 0) {
      queueMicrotask(() => misses.splice(0).forEach(explain));
    }
    misses.push({ owner, name, scope, isComponent, right });
  }
}

/** A key that stands for itself has no text. While not even the page's own texts are there, it is too early to tell. */
export function checkText(texts: TextSource | undefined, key: string, text: string): void {
  if (text === key && texts?.getLocalizedString("pw-error") !== "pw-error") {
    warnOnce(`There is no text "${key}", so players read the key: add it to texts/en.ts and to the other languages.`);
  }
}

const has = (scope: string, name: string) =>
  Facade.instance().getParamsManager().hasValue(ScopeUtil.getName(scope, name));

async function explain({ owner, name, scope, isComponent, right }: Miss): Promise<void> {
  if (has(scope, name)) {
    return;
  }
  if (right) {
    const method = `get${right[1]}${isComponent ? `${right[1] && "Prototype"}Component` : "Param"}`;
    const where = `${describe(scope)}, but it stands in ${describe(right[0])}`;
    const help = method in owner ? `: use ${method}` : "";
    warnOnce(`${owner.constructor.name} looks for "${name}" in ${where}${help}.`);
  } else if (isComponent) {
    const set = await controlSets.find?.(name);
    const help = set ? `add registerControls(${set}) to` : "register it in";
    warnOnce(`There is no component "${name}", so nothing is drawn: ${help} the widget's initializer.`);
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
