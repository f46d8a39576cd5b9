/** The helpers of the styling hooks that containers offer to a native renderer. */

type NativeProps = Record<string, unknown> & { style?: unknown[] };

const MAX_NESTING = 5;

/** Taken over as they are, not merged member by member. */
const WHOLE_MEMBERS = new Set(["animation", "dotStyle", "containerStyle", "inactiveDotStyle", "slideStyle"]);

/** Every combination of the modifiers: a, b and c give a, b, a_b, c, a_c, b_c, a_b_c. */
export function createDeepModifiers(modifiers: readonly string[], base: readonly string[] = []): string[] {
  const result = [...base];
  for (const modifier of modifiers.filter(Boolean)) {
    const others = result.filter((other) => other !== modifier);
    if (!result.includes(modifier)) {
      result.push(modifier);
    }
    for (const other of others) {
      result.push(`${other}_${modifier}`);
    }
  }
  return result;
}

/** Merges native props deeply; styles are gathered in a list, what lies too deep is left out. */
export function createDeepNativeProps(target: NativeProps, source: object, level = 0): NativeProps {
  for (const [name, value] of Object.entries(source)) {
    if (name === "style") {
      target.style = [...(target.style ?? []), value];
    } else if (typeof value !== "object" || value === null || Array.isArray(value) || WHOLE_MEMBERS.has(name)) {
      target[name] = value;
    } else if (level < MAX_NESTING) {
      target[name] = createDeepNativeProps((target[name] as NativeProps) ?? { style: [] }, value, level + 1);
    }
  }
  return target;
}
