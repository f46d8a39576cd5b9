/** Whether a native client listens to this window. On Android it may listen to the frames of strangers, too. */
export const hasNativeClient = (): boolean => typeof globalThis.PokerInterface?.sendPokerCommand === "function";

/** Whether a page of ours stands around this one or has opened it, be it by way of somebody else's page. */
export function isInsideOurs(): boolean {
  const pages = new Set<Window>([window]);
  // What is added meanwhile has its turn, too.
  for (const { parent, opener } of pages) {
    [parent, opener].filter(Boolean).forEach((page) => pages.add(page));
  }
  pages.delete(window);
  return [...pages].some(isOurs);
}

function isOurs(page: Window): boolean {
  try {
    return "pokerWidgets" in page;
  } catch {
    // Somebody else's shows nothing of itself.
    return false;
  }
}
