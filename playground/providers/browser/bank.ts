/** Whether a window shows a page of ours. Others do not let us look. */
function isOwn({ location }: Window): boolean {
  try {
    return location.pathname.startsWith("/providers/");
  } catch {
    return false;
  }
}

/** The page that has led here: it has opened this window, or shows us in a frame, at whatever depth. */
function findShop(): Window | null {
  let shop: Window = window;
  while (isOwn(shop)) {
    if (shop.parent === shop) {
      return shop.opener;
    }
    shop = shop.parent;
  }
  return shop;
}

const form = document.querySelector("form")!;
// Before, a button would only load the page again.
form.hidden = false;
form.addEventListener("submit", async (event) => {
  event.preventDefault();
  const body = new URLSearchParams(new FormData(form) as never);
  // Older browsers leave the button out of the form's data, and each payment would be declined.
  const { name, value } = event.submitter as HTMLButtonElement;
  body.set(name, value);
  form.hidden = true;
  const { state } = await (await fetch("decide", { method: "POST", body })).json();
  document.querySelector("[role=status]")!.textContent =
    state === "confirmed" ? "Paid. You can go back now." : "Not paid. You can go back now.";
  const eventName = state === "confirmed" ? "PAYMENT_CONFIRMED" : "PAYMENT_DECLINED";
  findShop()?.postMessage(JSON.stringify({ eventName }), "*");
});
