import clsx from "clsx";
import type { ClientData } from "../../../../launcher/session/client-model";
import { bindCache } from "../../../../runtime/bind-cache";
import type { ModelDeclarations } from "../../../../runtime/components/base-container";
import { pictureStyle } from "../../../../runtime/components/css-url";
import { RadioGroup, showInRow } from "../../../../ui/controls/radio-group";
import { ignoreSecondTap } from "../../../../ui/controls/second-tap";
import type { PaymentMethod } from "../../../../webapi/parsers/payment-method";
import { isAllowedIn } from "../screen/payment";
import { PaymentContainer } from "./payment-container";

interface State {
  clientModel: Pick<ClientData, "userCountryCode"> | null;
}

/** The ways to pay, as a row of tiles. There may be hundreds: it draws again only when one of them changes. */
export class PaymentMethodList extends PaymentContainer<State> {
  /** The tile that the player has tapped last, or found chosen. */
  private chosen: string | null = null;
  /** The one that has been brought into sight. */
  private shown: string | null = null;

  protected getScreenFields() {
    return ["paymentMethodId", "paymentStep"] as const;
  }

  override models(): ModelDeclarations {
    const { fields, screenModel } = this.direction;
    return {
      screenModel: { model: screenModel, fields: this.getScreenFields(), scope: true },
      paymentsModel: {
        model: "POKER_WIDGET_CASHIER_PAYMENTS_MODEL",
        fields: [fields.methods, fields.list, fields.methodRequested],
        scope: true,
      },
      clientModel: {
        model: "POKER_WIDGET_CLIENT_MODEL",
        fields: ["userCountryCode"],
        scope: this.getWidgetsScopeName(),
      },
    };
  }

  private getMethods(): PaymentMethod[] {
    const { paymentsModel, clientModel } = this.state;
    const { methods, list } = this.direction.fields;
    const all = paymentsModel?.[methods] ?? {};
    const offered = (paymentsModel?.[list] ?? []).map((id) => all[id]);
    return offered.filter((method) => isAllowedIn(method, clientModel?.userCountryCode)) as PaymentMethod[];
  }

  /** A tap shows at once which method is on its way. The methods of a gateway have no tiles: the one that led there stays. */
  private getChosen(): string | null {
    const { screenModel, paymentsModel } = this.state;
    const isAhead = paymentsModel?.[this.direction.fields.methodRequested] || screenModel?.paymentStep;
    if (!isAhead || !this.chosen) {
      this.chosen = screenModel?.paymentMethodId ?? null;
    }
    return this.chosen;
  }

  /** The one that the operator prefers may stand far down the row. */
  private showChosen(): void {
    if (this.shown !== this.chosen) {
      this.shown = this.chosen;
      const tile = document.querySelector(".payment-method-item.selected");
      if (tile) {
        showInRow(tile);
      }
    }
  }

  /** The method may be there before the page is drawn. */
  override afterMount(): void {
    super.afterMount();
    this.showChosen();
  }

  override componentDidUpdate(): void {
    this.showChosen();
  }

  private readonly onMethod = (id: string, event?: MouseEvent): void => {
    const { fields, notes } = this.direction;
    const address = this.state.paymentsModel?.[fields.methods][id]?.redirectUrl;
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    if (address) {
      this.sendScopeNotification(notes.openPage, address);
    } else {
      this.chosen = id;
      this.sendScopeNotification(notes.changeMethod, id);
    }
  };

  private renderMethod({ id, label, logo }: PaymentMethod, isChosen: boolean) {
    const Panel = this.getComponent("Panel");
    return (
      <Panel
        key={id}
        className={clsx("payment-method-item", id, id.replace(":", "_"), isChosen && "selected")}
        role="radio"
        aria-checked={isChosen}
        // Those out of sight are not drawn, and would have none.
        aria-label={label}
        tabIndex={0}
        onTouchTap={bindCache(this, this.onMethod, id)}
      >
        <div class="ico" style={pictureStyle(logo)} />
        <div class="name">{label}</div>
      </Panel>
    );
  }

  override render() {
    const { page } = this.direction;
    const SnapScrollPanel = this.getComponent("SnapScrollPanel");
    const chosen = this.getChosen();
    const methods = this.getMethods();
    return methods.length > 0 ? (
      <RadioGroup class="scroll-panel-holder" aria-label={this.getLocalizedString(`pw-cashier-${page}-payment-header`)}>
        <SnapScrollPanel byView items={methods.map((method) => this.renderMethod(method, method.id === chosen))} />
      </RadioGroup>
    ) : (
      <div class="no-methods">{this.getLocalizedString(`pw-cashier-${page}-not-methods-list-error`)}</div>
    );
  }
}
