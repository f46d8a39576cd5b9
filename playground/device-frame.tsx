/*
 * Draws a device with the client's window in it: a bar of buttons, the page in an iframe and, when
 * there is one, a native dialog on top. The device keeps its real size in the layout and is only
 * scaled down to fit the parent element. Button presses and dialog answers go back to the owner
 * through callbacks.
 */
import type { RefObject } from "preact";
import { useEffect, useLayoutEffect, useRef, useState } from "preact/hooks";
import { DEVICES, type Design } from "./choices";

export interface Dialog {
  title: string;
  text: string;
  confirmText: string;
  /** An alert has none. */
  cancelText?: string;
  /**
   * True from the confirm button, false from the cancel button or Escape.
   */
  answer(confirmed: boolean): void;
}

interface DeviceFrameProps {
  frame: RefObject<HTMLIFrameElement | null>;
  design: Design;
  title: string;
  address: string;
  /** The size of the page in a window of its own; without one it fills the screen. */
  size?: [width: number, height: number];
  dialog?: Dialog;
  onButton(type: "ok" | "close" | "refresh"): void;
}

/** The client's own window, on a device that is shrunk until all of it can be seen. */
export function DeviceFrame({ frame, design, title, address, size, dialog, onButton }: DeviceFrameProps) {
  const device = DEVICES[design];
  const body = useRef<HTMLDivElement>(null);
  const [scale, setScale] = useState(1);

  useLayoutEffect(() => {
    // Offset sizes leave transforms out, so they give the device's full size whatever the scale.
    // They are read once, on mount.
    const { offsetWidth, offsetHeight, parentElement: room } = body.current!;
    // The tighter direction decides, and 1 is the limit, so a device is never enlarged: 400 by 800
    // in a room of 400 by 600 gets min(1, 1, 0.75) = 0.75.
    const observer = new ResizeObserver(() =>
      setScale(Math.min(1, room!.clientWidth / offsetWidth, room!.clientHeight / offsetHeight)),
    );
    // The parent is watched, since scaling doesn't change its size. Observing also reports once at
    // the start, which sets the first scale.
    observer.observe(room!);
    return () => observer.disconnect();
  }, []);

  // While a dialog is open the window is inert, so neither pointer nor keyboard gets to the page
  // behind it. A given page width is cut to that of the device; the height is taken as it is.
  return (
    <div class={`device ${design}`} ref={body} style={{ transform: `translate(-50%, -50%) scale(${scale})` }}>
      <div class="screen" style={{ width: `${device.width}px`, height: `${device.height}px` }}>
        <div class={`window ${size ? "small" : ""}`} inert={!!dialog}>
          <div class="bar">
            <button type="button" onClick={() => onButton("close")}>
              Close
            </button>
            <strong>{title}</strong>
            <button type="button" onClick={() => onButton("refresh")}>
              Refresh
            </button>
            <button type="button" onClick={() => onButton("ok")}>
              OK
            </button>
          </div>
          <iframe
            ref={frame}
            src={address}
            title="The page"
            allow="clipboard-read; clipboard-write; fullscreen"
            style={size && { flex: "none", width: `${Math.min(size[0], device.width)}px`, height: `${size[1]}px` }}
          />
        </div>
        {dialog && <NativeDialog {...dialog} />}
      </div>
    </div>
  );
}

function NativeDialog({ title, text, confirmText, cancelText, answer }: Dialog) {
  const confirm = useRef<HTMLButtonElement>(null);
  // Depends on `answer` so that a dialog that replaces another takes the focus too, while a mere
  // re-render with the same function leaves it where the user has moved it.
  useEffect(() => confirm.current!.focus(), [answer]);
  // An undefined `cancelText` leaves the button out, whereas an empty one keeps it with a default
  // label.
  return (
    <div class="cover">
      <div
        class="dialog"
        role="alertdialog"
        aria-labelledby="dialog-title"
        aria-describedby="dialog-text"
        onKeyDown={(event) => event.key === "Escape" && answer(false)}
      >
        <strong id="dialog-title">{title}</strong>
        <p id="dialog-text">{text}</p>
        {cancelText !== undefined && (
          <button type="button" onClick={() => answer(false)}>
            {cancelText || "Cancel"}
          </button>
        )}
        <button type="button" ref={confirm} onClick={() => answer(true)}>
          {confirmText || "OK"}
        </button>
      </div>
    </div>
  );
}
