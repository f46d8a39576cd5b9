import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { openCashier } from "../../../tests/open-cashier";
import { notify } from "../../../tests/open-session";
import { PermissionId } from "../../launcher/session/permissions";

const REDEEM = "POST promotions/confirm-membership";

/** The tabs, with a mark at the current one. */
const readTabs = (root: HTMLElement) =>
  [...root.querySelectorAll(".cashier-tab")].map((tab) => `${tab.textContent}${tab.matches(".selected") ? "*" : ""}`);

test.each([
  { remembers: undefined, tabs: ["Status*", "History", "Codes"] },
  { remembers: "redeem-codes", tabs: ["Status", "History", "Codes*"] },
  // Somebody has chosen it in another build of the page.
  { remembers: "deposit", tabs: ["Status*", "History", "Codes"] },
] as const)("a client that remembers the page $remembers", async ({ remembers, tabs }) => {
  const { root, sent } = await openCashier({ page: remembers });
  await vi.waitFor(() => expect(readTabs(root)).toEqual(tabs), 3000);
  const views = sent.filter((command) => command.includes("screenview"));
  expect(views).toEqual([expect.stringContaining(`cashier/${tabs[0] === "Status*" ? "status" : "redeem-codes"}`)]);
});
