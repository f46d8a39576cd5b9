import { BaseComponent } from "../../runtime/components/base-component";

/** What somebody else's page may do in a frame of ours: all that payments and games need, but not lead the player away from our page. */
export const FRAME_SANDBOX = "allow-same-origin allow-scripts allow-popups allow-forms";

interface OutsideFrameProps {
  className?: string;
  spinnerClassName?: string;
  /** What it holds, for whoever does not see it. */
  title: string;
  /** The address of the page. */
  src?: string;
  name?: string;
}

/** A page of somebody else's in ours, with a spinner until it is there. */
export class OutsideFrame<P = object> extends BaseComponent<P & OutsideFrameProps, { isLoaded: boolean }> {
  override state = { isLoaded: false };

  /** A frame that waits for its form begins with an empty page. */
  private readonly onLoad = ({ currentTarget }: { currentTarget: HTMLIFrameElement }): void => {
    if (currentTarget.contentDocument?.URL !== "about:blank") {
      this.setState({ isLoaded: true });
    }
  };

  override render() {
    const { className, spinnerClassName = "pw-spinner-holder", title, src, name } = this.props;
    return (
      <>
        <iframe class={className} title={title} name={name} sandbox={FRAME_SANDBOX} src={src} onLoad={this.onLoad} />
        {!this.state.isLoaded && (
          <div class={spinnerClassName}>
            <div class="poker-widget-spinner" />
          </div>
        )}
      </>
    );
  }
}
