/*
 * Shows where to send a payment, as a QR code and as a read-only field with a copy button. Picture
 * and address are resolved separately for the current currency, and either one is enough to show
 * something. With neither, a text tells the player so once a currency is chosen.
 */
import { bindCache } from "../../../../runtime/bind-cache";
import { pictureStyle } from "../../../../runtime/components/css-url";
import type { PaymentMethod } from "../../../../webapi/parsers/payment-method";
import { PaymentContentContainer } from "./method-content";
import { QrCode } from "./qr-code";

const ADDRESS = "address";

/** The address to which the player sends their coins. There may be one for each currency. */
export class CryptoContentContainer extends PaymentContentContainer {
  private pick(value: unknown): string {
    // Object() turns null and undefined into an empty object, so the lookup below cannot throw. A
    // plain string holds for all currencies, while { BTC: "abc" } gives "abc" for BTC and an empty
    // text for others.
    const byCurrency = Object(value) as Record<string, string | undefined>;
    return typeof value === "string" ? value : (byCurrency[this.state.screenModel?.currentCurrency ?? ""] ?? "");
  }

  private renderCode(picture: string, address: string) {
    // A picture that comes with the method wins over a code drawn here. The caller has already
    // ruled out that both are empty, so the drawn code has an address to encode.
    return picture ? (
      <div class="qr-code" role="img" aria-label={address} style={pictureStyle(picture)} />
    ) : (
      <div class="pw-cashier-qr-code">
        <div class="qr-code-content">
          <QrCode text={address} />
        </div>
      </div>
    );
  }

  protected override renderOwnContent(method: PaymentMethod) {
    const [picture, address] = [this.pick(method.qrCode), this.pick(method.address)];
    if (!picture && !address) {
      const { currentCurrency, paymentCurrencies = [] } = this.state.screenModel ?? {};
      // With no other currency to switch to, the text is the general error of the method. A
      // missing list counts as empty and so gives the same text.
      const isOnly = paymentCurrencies.length < 2;
      // Before the player has chosen a currency nothing is missing.
      return (
        currentCurrency && (
          <div class="no-address">
            {this.getLocalizedString(isOnly ? "pw-cashier-deposit-request-method-error" : "pw-cashier-no-address")}
          </div>
        )
      );
    }
    return this.renderGiven(
      <>
        {this.renderCode(picture, address)}
        {address &&
          this.fields.renderText({
            name: ADDRESS,
            className: "address",
            label: this.getLocalizedString("pw-cashier-bitcoin-address"),
            value: address,
            readOnly: true,
            // The input is stored under the same key that the copy button hands to onCopy. With
            // different keys the button would not find its field.
            onChange: () => undefined,
            componentRef: bindCache(this, this.setInput, ADDRESS),
            buttons: this.renderCopyButton(this.getLocalizedString("pw-cashier-copy-address-button"), ADDRESS),
          })}
      </>,
    );
  }
}
