/** In milliseconds and in pixels: two taps so close to each other are a double tap. */
export const DOUBLE_TAP_TIME = 300;
const DOUBLE_TAP_DISTANCE = 20;

/**
 * Players in a hurry tap twice. When the first tap has shown or hidden something, the second one must not press what
 * has come to lie under the finger.
 */
export function ignoreSecondTap(first: MouseEvent, isTouchScreen: boolean): void {
  const onClick = (event: MouseEvent): void => {
    const distance = Math.hypot(event.clientX - first.clientX, event.clientY - first.clientY);
    // Not every phone counts taps as browsers count the clicks of a mouse. A script's click has no count at all.
    const isSecondTap = isTouchScreen && event.detail > 0 && distance < DOUBLE_TAP_DISTANCE;
    if (isSecondTap || event.detail > 1) {
      event.preventDefault();
      event.stopPropagation();
    }
  };
  document.addEventListener("click", onClick, true);
  setTimeout(() => document.removeEventListener("click", onClick, true), DOUBLE_TAP_TIME);
}
