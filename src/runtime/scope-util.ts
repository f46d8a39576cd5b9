const SEPARATOR = "--";

/**
 * The algebra of scoped names. A scope is a path such as `PokerWidgets--cashier--0`; what belongs to it is
 * registered and announced as `<scope>--<name>`.
 */
export const ScopeUtil = {
  getName(scope: string | undefined, name: string | number): string {
    return scope ? scope + SEPARATOR + name : String(name);
  },

  getSeparator(): string {
    return SEPARATOR;
  },

  /** Everything before the last separator, "" when there is none. */
  getParentScope(name: string): string {
    return ScopeUtil.getScopeName(name) ?? "";
  },

  /** Everything before the last separator, nothing when there is none. */
  getScopeName(name: string): string | undefined {
    const end = name.lastIndexOf(SEPARATOR);
    return end < 0 ? undefined : name.slice(0, end);
  },

  getLastSegment(name: string): string {
    const end = name.lastIndexOf(SEPARATOR);
    return end < 0 ? name : name.slice(end + SEPARATOR.length);
  },
};

/** What belongs to a widget cannot work without its scope: better to fail at once, by name. */
export function requireScope(scope: string | undefined, owner: { name: string }): void {
  if (!scope) {
    throw new Error(`Scope name is not defined in "${owner.name}"!`);
  }
}
