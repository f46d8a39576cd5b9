/*
 * Shows the banners of one place in a carousel, fed by the screen model. `getContentBody` decides
 * between nothing, a bare ground and the carousel, which calls back into `renderSlide` with a key.
 * A slide that fails lands in `failed` and is left out of the next render. A tap goes out as
 * `BANNER_CLICK`, and `openingBanners` in the model comes back down as the slide's spinner.
 */
import clsx from "clsx";
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import { ignoreSecondTap } from "../../../ui/controls/second-tap";
import type { BannerImage, BannerPlaceInfo } from "../../../webapi/parsers/banners-data-parser";
import { type RootContainerFullProps, WidgetBaseRootContainerFull } from "../../shared/root-containers";
import type { WidgetScreenData } from "../../shared/screen-model";
import { BannerSlide } from "./slide";

interface ScreenData extends WidgetScreenData {
  bannerPlaceInfo: BannerPlaceInfo | null;
  banners: BannerImage[];
  openingBanners: string[];
}

interface State {
  screenModel: ScreenData | null;
  /** The ids of the banners that cannot be shown. */
  failed: string[];
}

/** For how many seconds a banner is shown that does not say so. */
const DURATION = 5;

/** The banners of a place, one at a time. A place without any is empty: what the client has behind it is seen. */
export class WidgetBannerRootContainer extends WidgetBaseRootContainerFull<RootContainerFullProps, State> {
  static override defaultProps: Partial<RootContainerFullProps> = {
    ...WidgetBaseRootContainerFull.defaultProps,
    t: "WIDGET_BANNER_ROOT_CONTAINER",
    baseClassName: "WidgetBannerRootContainer",
  };

  override models(): ModelDeclarations {
    return {
      screenModel: {
        model: "WIDGET_BANNER_SCREEN_MODEL",
        fields: ["isShown", "screenReady", "screenError", "bannerPlaceInfo", "banners", "openingBanners"],
        scope: true,
      },
    };
  }

  override createInitialState(): State {
    return { ...super.createInitialState(), failed: [] };
  }

  override afterMount(): void {
    super.afterMount();
    addEventListener("online", this.forgetFailures);
  }

  override beforeUnmount(): void {
    super.beforeUnmount();
    removeEventListener("online", this.forgetFailures);
  }

  /**
   * A single function per instance, so that `removeEventListener` gets the same reference that was
   * added. Emptying the list puts the failed banners back among the slides once the browser is
   * online again.
   */
  private readonly forgetFailures = (): void => this.setState({ failed: [] });

  /**
   * Several slides can fail before the next render, so each update builds on the list before it:
   * `["a"]` and then `b` gives `["a", "b"]`.
   */
  private readonly onFail = ({ id }: BannerImage): void => this.setState(({ failed }) => ({ failed: [...failed, id] }));

  private readonly onTap = (event: MouseEvent | undefined, banner: BannerImage): void => {
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    this.sendScopeNotification("BANNER_CLICK", banner);
  };

  override getClassName(): string {
    return clsx(super.getClassName(), this.state.screenModel?.bannerPlaceInfo?.fullHeight && "fullHeight");
  }

  /**
   * Also true while there is no model yet. An error rules the spinner out, so the two are never
   * allowed together.
   */
  override allowSpinner(): boolean {
    return !this.state.screenModel?.screenReady && !this.allowScreenError();
  }

  override allowScreenError(): boolean {
    return Boolean(this.state.screenModel?.screenError);
  }

  override getContentBody() {
    const { screenModel, failed } = this.state;
    const place = screenModel?.bannerPlaceInfo;
    if (!place || screenModel.banners.length === 0) {
      return null;
    }
    const banners = screenModel.banners.filter(({ id }) => !failed.includes(id));
    // The place has banners but all of them have failed. That draws the ground, unlike a place
    // with none, which draws nothing.
    if (banners.length === 0) {
      return <div class="WidgetBannerRootContainer__ground" />;
    }
    const Carousel = this.getComponent("Carousel");
    // The place's id is the key, so another place gets a new carousel. A duration of 8 stays 8, a
    // 0 or something that is no number becomes 5, and 0.2 or -3 is raised to 1.
    return (
      <Carousel
        key={place.id}
        slides={banners.map(({ id, duration }) => ({ key: id, duration: Math.max(Number(duration) || DURATION, 1) }))}
        autoplay={place.autoplay}
        hoverPause={place.autoplayHoverPause}
        randomRepeat={place.autoplayRandomRepeat}
        lazyLoad={place.lazyLoad}
        buttons={place.controls || place.nav}
        mouseDrag={place.mouseDrag}
        touchDrag={place.touchDrag}
        hidden={!screenModel.isShown}
      >
        {(key, isOnStage) => this.renderSlide(key, isOnStage)}
      </Carousel>
    );
  }

  /**
   * The carousel hands back only a key, so the banner is looked up in the current model. If it has
   * gone from there meanwhile, the slide is left empty.
   */
  private renderSlide(key: string, isOnStage: boolean) {
    const { banners = [], openingBanners = [] } = this.state.screenModel ?? {};
    const banner = banners.find(({ id }) => id === key);
    return (
      banner && (
        <BannerSlide
          banner={banner}
          isOnStage={isOnStage}
          isOpening={openingBanners.includes(key)}
          onTap={this.onTap}
          onFail={this.onFail}
        />
      )
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_BANNER_ROOT_CONTAINER: typeof WidgetBannerRootContainer;
  }
}
