/**
 * Whether a message comes from this page, from a frame inside it at any depth or from a window that it opened.
 * Any other window that got hold of a reference to ours may post messages too, and is not to be believed.
 */
export function isOwnWindow(source: MessageEventSource | null): boolean {
  if (!source || !("parent" in source)) {
    return false;
  }
  if (source.opener === window) {
    return true;
  }
  // A frame that was taken from the page after it had sent its message has no parent any more.
  let frame: Window | null = source;
  while (frame && frame !== window && frame !== frame.parent) {
    frame = frame.parent;
  }
  return frame === window;
}
