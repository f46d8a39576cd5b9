import { BaseComponent } from "../../../../runtime/components/base-component";
import { postForm } from "./post-form";
import { getFormValues, type PaymentForm } from "./server-form";

/** What somebody else's page may do in a frame of ours: all that payments need, but not lead the player away from our page. */
export const FRAME_SANDBOX = "allow-same-origin allow-scripts allow-popups allow-forms";

interface PaymentFrameProps {
  className?: string;
  /** What it holds, for whoever does not see it. */
  title: string;
  /** The address of the page, or a form whose answer it is. */
  src?: string;
  form?: PaymentForm;
  name?: string;
}

/** A page of somebody else's in ours, with a spinner until it is there. */
export class PaymentFrame extends BaseComponent<PaymentFrameProps, { isLoaded: boolean }> {
  override state = { isLoaded: false };

  /** Once: it is the frame that is new, whatever is drawn again around it. */
  override componentDidMount(): void {
    const { form, name } = this.props;
    if (form) {
      postForm(this, form, getFormValues(form), name);
    }
  }

  /** A frame that waits for its form begins with an empty page. */
  private readonly onLoad = ({ currentTarget }: { currentTarget: HTMLIFrameElement }): void => {
    if (currentTarget.contentDocument?.URL !== "about:blank") {
      this.setState({ isLoaded: true });
    }
  };

  override render() {
    const { className, title, src, name } = this.props;
    return (
      <>
        <iframe class={className} title={title} name={name} sandbox={FRAME_SANDBOX} src={src} onLoad={this.onLoad} />
        {!this.state.isLoaded && (
          <div class="pw-spinner-holder">
            <div class="poker-widget-spinner" />
          </div>
        )}
      </>
    );
  }
}
