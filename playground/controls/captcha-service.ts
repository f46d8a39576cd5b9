/** Stands in for the service behind captchas: one press passes. What the page loads is the source of this function. */
function service(): void {
  interface Widget {
    box: HTMLButtonElement;
    options: { callback?(token: string): void; "expired-callback"?(): void };
  }
  const widgets: Widget[] = [];
  const waiting: Array<() => void> = [];

  const show = ({ box }: Widget, text: string) => {
    box.textContent = text;
  };
  const pass = (widget: Widget) => {
    show(widget, "Passed. Press to let it expire");
    // Each answer is good for one request: no two are the same.
    widget.options.callback?.(`token ${widgets.indexOf(widget)}, ${Math.random()}`);
  };
  const operations = {
    render(element: HTMLElement, options: Widget["options"]) {
      if (element.childElementCount > 0) {
        throw new Error("There is a captcha in this element");
      }
      const widget = { box: document.createElement("button"), options };
      widget.box.type = "button";
      widget.box.style.cssText = "width: 304px; height: 78px";
      widget.box.onclick = () => {
        if (widget.box.textContent?.startsWith("Passed")) {
          show(widget, "Expired. I am no robot");
          options["expired-callback"]?.();
        } else {
          pass(widget);
        }
      };
      show(widget, "I am no robot");
      element.append(widget.box);
      return widgets.push(widget) - 1;
    },
    reset: (id: number) => show(widgets[id]!, "I am no robot"),
    execute: (id: number) => pass(widgets[id]!),
  };

  // Like the true one, the script fetches its larger half before it can draw.
  const api = { ready: (callback: () => void) => waiting.push(callback) };
  Object.assign(globalThis, { grecaptcha: api });
  setTimeout(() => {
    Object.assign(api, operations, { ready: (callback: () => void) => callback() });
    for (const callback of waiting) {
      callback();
    }
  }, 200);
}

export const captchaSource = `(${service})()`;

/** The address of its script, for pages that take scripts from anywhere. */
export const captchaScript = `data:text/javascript,${encodeURIComponent(captchaSource)}//`;
