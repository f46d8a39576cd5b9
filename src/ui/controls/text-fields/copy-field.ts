import { Facade } from "../../../runtime/facade/facade";
import type { RegistryAccess } from "../../../runtime/registry-access";
import { ScopeUtil } from "../../../runtime/scope-util";

/** Copies the text of a field. Players whose device does not allow that are told to do it themselves. */
export function copyField(page: RegistryAccess, element: HTMLInputElement | null | undefined): void {
  if (!element) {
    return;
  }
  const helper = page.getParam("helperModel");
  const { activeElement } = document;
  const { disabled } = element;
  // Nothing can be selected in a disabled field: something else would be copied, or nothing.
  element.disabled = false;
  // iPhones copy nothing out of a field without the focus, and say all the same that they have.
  element.focus({ preventScroll: true });
  helper.selectAllText(element);
  const isCopied = document.activeElement === element && helper.copyToClipboard();
  helper.blurAll();
  element.disabled = disabled;
  // Whoever has come here with the keyboard goes on from the button.
  if (activeElement instanceof HTMLElement && activeElement !== element) {
    activeElement.focus({ preventScroll: true });
  }
  if (!isCopied) {
    const name = ScopeUtil.getName(page.getParam("pokerWidgetScopeName"), "POKER_WIDGET_SHOW_ERROR");
    Facade.instance().sendNotification(name, { text: page.getLocalizedString("pw-copy-failed") });
  }
}
