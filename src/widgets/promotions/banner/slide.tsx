/*
 * Draws one banner and reports taps and failures to the parent through callbacks. `BannerSlide`
 * chooses between text, picture and video, and works out from the link flags whether the whole
 * panel or a button takes the tap. `BannerPicture` shows a spinner until an image has loaded,
 * while `BannerVideo` starts and pauses with `isOnStage`. Both report a failure without saying
 * whose it is; the slide adds the banner.
 */
import clsx from "clsx";
import { type ComponentChildren, createRef } from "preact";
import { BaseComponent } from "../../../runtime/components/base-component";
import { pictureStyle } from "../../../runtime/components/css-url";
import { prefersCalm } from "../../../ui/controls/carousel/carousel";
import { loadImage } from "../../../ui/controls/pictures/load-image";
import type { BannerImage } from "../../../webapi/parsers/banners-data-parser";

const BLOCK = "WidgetBannerRootContainer";

interface BannerSlideProps {
  banner: BannerImage;
  /** The player sees it. */
  isOnStage: boolean;
  /** What it leads to is about to open. */
  isOpening: boolean;
  onTap: (event: MouseEvent | undefined, banner: BannerImage) => void;
  /** Its picture or video cannot be had. */
  onFail: (banner: BannerImage) => void;
}

/** One banner: a text, a picture or a video. It may lead somewhere. */
export class BannerSlide extends BaseComponent<BannerSlideProps> {
  /**
   * Both handlers are made once per instance but read the props when called, so they report the
   * banner of the latest render.
   */
  private readonly onTap = (event?: MouseEvent): void => this.props.onTap(event, this.props.banner);
  private readonly onFail = (): void => this.props.onFail(this.props.banner);

  private renderContent(): ComponentChildren {
    const { banner, isOnStage } = this.props;
    const { isText, text, resourceType, bannerImageUrl, gifFirstFrame } = banner;
    if (isText) {
      const LineClamp = this.getComponent("CALCULATE_LINE_CLAMP_COMPONENT");
      return (
        <div class={`${BLOCK}__banner_text_body`}>
          <LineClamp>{text}</LineClamp>
        </div>
      );
    }
    const isVideo = resourceType === "video";
    // The address is the key, so a new address mounts a new child. `BannerPicture` loads only on
    // mount and would otherwise go on showing the old picture.
    return (
      <div class="bannerSlide" key={bannerImageUrl}>
        {isVideo ? (
          <BannerVideo banner={banner} isOnStage={isOnStage} onFail={this.onFail} />
        ) : (
          <BannerPicture
            address={bannerImageUrl}
            still={resourceType === "gif" ? gifFirstFrame : null}
            onFail={this.onFail}
          />
        )}
      </div>
    );
  }

  override render() {
    const { banner, isOpening } = this.props;
    const { name, isText, isDeepLink, isLink, linkUrl } = banner;
    const Panel = this.getComponent("Panel");
    const Button = this.getComponent("Button");
    // A deep link counts whatever the other two fields hold; a plain link is dropped when its
    // `linkUrl` is empty.
    const leads = isDeepLink || (isLink && linkUrl !== "");
    // What has controls of its own takes the taps on it.
    const hasControls = !isText && banner.resourceType === "video" && banner.videoControls;
    // A banner with both flags gets `isDeepLink` alone, and clsx leaves out the entries that are
    // false.
    const kind = [isText && "isText", isDeepLink && "isDeepLink", leads && !isDeepLink && "isLink"];
    // Panel and button never both hold `onTap`. With a text, the panel has it and the button is
    // only a label; with a video that has controls, the button has it, so that pressing pause does
    // not open the link.
    return (
      <Panel
        className={clsx(`${BLOCK}__banner_content`, kind)}
        role={leads ? "link" : isText ? undefined : "img"}
        aria-label={isText ? undefined : name}
        onTouchTap={leads && !hasControls ? this.onTap : undefined}
      >
        {this.renderContent()}
        {leads && (isText || hasControls) && (
          <Button className={`${BLOCK}__read_more`} onTouchTap={hasControls ? this.onTap : undefined}>
            {this.getLocalizedString("pw-read-more")}
          </Button>
        )}
        {isOpening && <div class="poker-widget-spinner" />}
      </Panel>
    );
  }
}

interface PictureProps {
  address: string;
  /** Shown until an animated picture is there, and in place of it to players who want calm. */
  still: string | null;
  onFail: () => void;
}

interface PictureState {
  shown?: string;
  ratio?: number;
}

/**
 * Loads in one step, or in two when there is a still frame: that one first, then the animated
 * picture in its place. `shown` is the address that loaded last, and the spinner stays until there
 * is one.
 */
class BannerPicture extends BaseComponent<PictureProps, PictureState> {
  /**
   * What the latest `loadImage` call returned. The second load starts in the first one's `onLoad`,
   * so the two do not run side by side.
   */
  private drop?: () => void;

  override componentDidMount(): void {
    const { address, still } = this.props;
    if (still) {
      // For a player who wants calm, `||` stops here and the animated picture is not even
      // requested.
      this.load(still, () => prefersCalm() || this.load(address));
    } else {
      this.load(address);
    }
  }

  override componentWillUnmount(): void {
    this.drop?.();
  }

  private load(address: string, onLoad?: () => void): void {
    this.drop = loadImage(address, {
      onLoad: (_event, { naturalWidth, naturalHeight }) => {
        // A picture of 1200 by 400 gives 3. When both sizes are 0 the division gives NaN, and
        // `ratio` becomes undefined instead.
        this.setState({ shown: address, ratio: naturalWidth / naturalHeight || undefined });
        onLoad?.();
      },
      // A still picture is better than none.
      onError: () => this.state.shown || this.props.onFail(),
    });
  }

  override render() {
    const { shown, ratio } = this.state;
    if (!shown) {
      return (
        <div class={`${BLOCK}__spinner_block`}>
          <div class="poker-widget-spinner" />
        </div>
      );
    }
    return <div class="image" style={{ ...pictureStyle(shown), "--ratio": ratio }} />;
  }
}

interface VideoProps {
  banner: BannerImage;
  isOnStage: boolean;
  onFail: () => void;
}

/** Plays only while it is seen. */
class BannerVideo extends BaseComponent<VideoProps> {
  private readonly video = createRef<HTMLVideoElement>();

  override componentDidMount(): void {
    this.play();
  }

  /**
   * Acts only when the stage flag flips. A render for another reason must not start a video that
   * the player has paused.
   */
  override componentDidUpdate({ isOnStage }: VideoProps): void {
    if (isOnStage !== this.props.isOnStage) {
      this.play();
    }
  }

  /** It is as wide as it wants to be for its height, like a picture. */
  private readonly takeShape = (): void => {
    const { style, videoWidth, videoHeight } = this.video.current!;
    // A video of 1920 by 1080 gives about 1.78. One without a picture, such as a file with sound
    // only, reports 0 by 0, and the NaN falls back to 3.
    style.setProperty("--ratio", String(videoWidth / videoHeight || 3));
  };

  /**
   * Leaving the stage pauses the video however it was started, by the player too. Entering it
   * starts the video only if the banner asks for that and the player does not want calm.
   */
  private play(): void {
    const { banner, isOnStage } = this.props;
    const video = this.video.current!;
    if (!isOnStage) {
      video.pause();
    } else if (banner.videoAutoplay && !prefersCalm()) {
      // Rejections of other kinds end here without effect, such as the one that `pause()` causes
      // while a start is still pending.
      video.play().catch(({ name }: DOMException) => {
        // Browsers let a page make a noise only after a tap.
        if (name === "NotAllowedError" && !video.muted) {
          // The retry goes through `play` to check the stage again, as the banner may have left it
          // meanwhile. A second refusal finds the video muted, so there is no endless loop.
          video.muted = true;
          this.play();
        }
      });
    }
  }

  override render() {
    const { bannerImageUrl, videoMuted, videoControls } = this.props.banner;
    return (
      <video
        ref={this.video}
        src={bannerImageUrl}
        muted={videoMuted}
        controls={videoControls}
        loop
        playsInline
        onLoadedMetadata={this.takeShape}
        onError={this.props.onFail}
      />
    );
  }
}
