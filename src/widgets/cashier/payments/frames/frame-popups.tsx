import clsx from "clsx";
import type { VNode } from "preact";
import { PokerWidgetBaseContainer } from "../../../../runtime/components/scope-container";
import { PaymentFrame } from "./payment-frame";
import type { PaymentForm } from "./server-form";

export interface PaymentPopupProps<D = object> {
  baseClassName?: string;
  /** The number of the popup among all screens. */
  id?: number;
  modal?: boolean;
  data: D;
}

/** Somebody else's page over the whole screen, below a strip with the button that closes it. */
abstract class FramePopup<D> extends PokerWidgetBaseContainer<PaymentPopupProps<D>> {
  private readonly onClose = (): void => {
    this.sendWidgetsScopeNotification("PW_HIDE_SCREEN", { id: this.props.id });
  };

  protected abstract renderFrame(className: string, title: string): VNode;

  override render() {
    const { baseClassName, modal } = this.props;
    const Popup = this.getWidgetsScopePrototypeComponent("PokerWidgetsPopupComponent");
    const Button = this.getComponent("Button");
    const title = this.getLocalizedString("pw-cashier-payment-page");
    return (
      <Popup
        className={clsx(baseClassName, "payment-frame-popup")}
        aria-label={title}
        variant="fullscreen"
        modal={modal}
      >
        <div class={`${baseClassName}__iframe_block`}>{this.renderFrame(`${baseClassName}__iframe`, title)}</div>
        <div class={`${baseClassName}__close_button_block`}>
          <Button className={`${baseClassName}__close_button`} tabIndex={0} onTouchTap={this.onClose}>
            {this.getLocalizedString("pw-cashier-close-button")}
          </Button>
        </div>
      </Popup>
    );
  }
}

export class PokerWidgetCashierIFrameContainer extends FramePopup<{ src: string }> {
  static readonly defaultProps = { baseClassName: "PokerWidgetCashierIFrameContainer" };

  /** Another address is another payment. */
  protected renderFrame(className: string, title: string) {
    const { src } = this.props.data;
    return <PaymentFrame key={src} className={className} title={title} src={src} />;
  }
}

/** The provider's page is the answer to a form. */
export class PokerWidgetCashierAutoSendingFormIFrameContainer extends FramePopup<{ formData: PaymentForm }> {
  static readonly defaultProps = { baseClassName: "PokerWidgetCashierAutoSendingFormIFrameContainer" };

  /** The form is posted with its frame: only one that holds something else gets a new one. */
  protected renderFrame(className: string, title: string) {
    const { id, data } = this.props;
    const key = JSON.stringify(data);
    return <PaymentFrame key={key} className={className} title={title} name={`iframe_${id}`} form={data.formData} />;
  }
}

declare module "../../../../runtime/names/components" {
  interface Components {
    PokerWidgetCashierIFrameContainer: typeof PokerWidgetCashierIFrameContainer;
    PokerWidgetCashierAutoSendingFormIFrameContainer: typeof PokerWidgetCashierAutoSendingFormIFrameContainer;
  }
}
