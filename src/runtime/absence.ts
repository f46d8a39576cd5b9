let returns: number | undefined;

/** How often the player has come back to the page since somebody first wanted to know. */
export function countReturns(): number {
  if (returns === undefined) {
    returns = 0;
    document.addEventListener("visibilitychange", () => {
      returns! += Number(!document.hidden);
    });
  }
  return returns;
}

/**
 * Whether what has failed was on its way while the player was away: phones cut the connections of an app that they have left,
 * and tell the page so when it is seen again at the latest. Says so to whoever is back, and can have it fetched once more.
 */
export async function isCutByAbsence(returnsBefore: number): Promise<boolean> {
  if (document.hidden) {
    await new Promise((resolve) => document.addEventListener("visibilitychange", resolve, { once: true }));
  }
  return returnsBefore !== countReturns();
}

/** What the player's absence has cut is fetched once more. */
export async function fetchThroughAbsence<T>(fetch: () => T | Promise<T>): Promise<T> {
  for (;;) {
    const before = countReturns();
    try {
      return await fetch();
    } catch (error) {
      if (!(await isCutByAbsence(before))) {
        throw error;
      }
    }
  }
}
