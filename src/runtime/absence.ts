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
 * Phones cut the connections of an app that the player has left, and tell the page so when it is seen again at the latest.
 * What was on its way then is fetched once more for whoever comes back.
 */
export async function fetchThroughAbsence<T>(fetch: () => T | Promise<T>): Promise<T> {
  for (;;) {
    const before = countReturns();
    try {
      return await fetch();
    } catch (error) {
      if (!document.hidden && before === countReturns()) {
        throw error;
      }
      await whenSeen();
    }
  }
}

function whenSeen(): Promise<unknown> {
  return new Promise<unknown>((resolve) => {
    if (document.hidden) {
      document.addEventListener("visibilitychange", resolve, { once: true });
    } else {
      resolve(undefined);
    }
  });
}
