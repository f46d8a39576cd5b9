/** Who posted a message: the window, and whose page was in it at that moment. */
export type MessageSender = Pick<MessageEvent, "source" | "origin">;

/** Frames whose sandbox leaves their page no origin: strangers' pages, which are only to be looked at. */
const STRANGERS = 'iframe[sandbox]:not([sandbox~="allow-same-origin"])';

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
  const strangers = [...document.querySelectorAll<HTMLIFrameElement>(STRANGERS)];
  return isInside(source, window) && !strangers.some(({ contentWindow }) => isInside(source, contentWindow));
}

/** Whether a message comes from a window, such as that of a payment page's frame, or from a frame inside it. */
export function isInside(source: MessageEventSource | null, outer: Window | null): boolean {
  // A frame that was taken from the page after it had sent its message has no parent any more.
  let frame = source && "parent" in source ? source : null;
  while (frame && frame !== outer && frame !== frame.parent) {
    frame = frame.parent;
  }
  return frame !== null && frame === outer;
}
