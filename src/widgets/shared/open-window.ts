import type { RegistryAccess } from "../../runtime/registry-access";
import { checkAddress } from "./outside-address";
import { getOpener } from "./window-opener";

/** The page in it reports to us how it went, so it keeps its opener. */
export function openWindow(page: RegistryAccess, address: unknown): void {
  window.open.call(getOpener(), checkAddress(page, address, "window"), "_blank");
}
