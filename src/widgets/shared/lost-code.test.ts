/*
 * Sends each form while the answer to its request is cut off once, and expects the player to be
 * told so and still reach the step where the code is entered.
 */
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { openForm } from "../../../tests/open-form";
import { Facade } from "../../runtime/facade/facade";

test.each([
  ["forgot-password", "POST users/me/password-restore", ".ok-button", "phone", ".resend-button"],
  ["user-activation", "PUT users/code", ".send-codes", undefined, ".send-codes"],
  ["change-phone", "POST users/me/phone-change", ".send-codes", "new-number", ".send-codes"],
] as const)(
  "%s goes on to the code that is on the phone although the answer was lost",
  async (type, request, send, field, again) => {
    Facade.instance().registerParam("PokerWidgets--widget-forgot-password[passwordRestoreType]", "phone", 5);
    const { press, control, find, heard, texts, world, whenReady } = await openForm(type, {
      playerId: type === "change-phone" ? 1 : 0,
      data: { lobbyOptions: { other: { userActivationType: "phone" } } },
    });
    await whenReady();
    // The activation form has no number to fill in, so it is sent as it stands.
    if (field) {
      await userEvent.selectOptions(find(".country select"), "Ireland");
      await userEvent.click(control(field));
      await userEvent.keyboard("085 012 3456");
    }
    await world.setTroubles({ kind: "cut", request, times: 1 });
    await press(send);
    await vi.waitFor(() => expect(heard()).toEqual([expect.stringContaining("may have been carried out")]));
    await whenReady();
    // Two of the forms send and resend with the same button, so only its text shows that the step
    // has changed.
    expect(texts(again)).toEqual([expect.stringMatching(/^Resend codes?$/i)]);
    // The player can type the code without a tap.
    expect(document.activeElement).toBe(find('[autocomplete="one-time-code"]'));
  },
);
