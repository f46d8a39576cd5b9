/*
 * Lets the player pick a picture, turn it and cut a square out of it. A picked file goes out as a
 * change of the field "image", comes back through the screen model as the source of the cropper,
 * and counts as usable once the cropper has loaded it. Applying takes a detour: the button only
 * sends WA_OK, the screen model's SEND_FORM_DATA starts the cut, and the cropper hands the result
 * to onCrop, which sends it on for upload. Files that cannot be read and pictures that cannot be
 * loaded end in the same error notification.
 */
import clsx from "clsx";
import { createRef } from "preact";
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import type { CropImageComponent } from "../../../ui/controls/crop/crop-image-component";
import { AvatarsPageContainer, type AvatarsPageState, CloseButton } from "./pages";

/** The margin around the picture: room for the handles of the frame, in pixels. */
const MARGIN = 10;

/**
 * Two values tell whether a picture is ready: the picked one in screenModel.image and the loaded
 * one in shownImage. They differ while a new picture loads.
 */
interface State extends AvatarsPageState {
  /** The picture that can be seen. A large photo takes a while. */
  shownImage: string | null;
}

/** The player cuts an avatar from a picture of their own. */
export class PokerWidgetCustomizeAvatarsContainer extends AvatarsPageContainer<State> {
  /**
   * Empty until the cropper is mounted, which is why the calls through it use the optional form
   * and then do nothing.
   */
  private readonly crop = createRef<CropImageComponent>();

  /**
   * The keys are the names under which the values turn up in this.state: getPickedImage reads
   * state.screenModel.image.
   */
  override models(): ModelDeclarations {
    return {
      screenModel: { model: "POKER_WIDGET_CHANGE_AVATAR_SCREEN_MODEL", fields: ["image"], scope: true },
      requestModel: {
        model: "POKER_WIDGET_CHANGE_AVATAR_MODEL",
        fields: ["avatarPresetsRequested", "changeAvatarRequested", "uploadMyAvatarRequested"],
        scope: true,
      },
    };
  }

  /**
   * onSendForm is an arrow function kept in a field, so the very same function can be handed over
   * again when unsubscribing.
   */
  override afterMount(): void {
    super.afterMount();
    this.subscribeScopeModel("POKER_WIDGET_CHANGE_AVATAR_SCREEN_MODEL", "SEND_FORM_DATA", this.onSendForm);
  }

  /**
   * Mirrors afterMount in reverse order: the own subscription goes first, then the base class
   * cleans up.
   */
  override beforeUnmount(): void {
    this.unsubscribeScopeModel("POKER_WIDGET_CHANGE_AVATAR_SCREEN_MODEL", "SEND_FORM_DATA", this.onSendForm);
    super.beforeUnmount();
  }

  /**
   * An empty string stands for "no picture", whether the model is not there yet or its image is
   * null.
   */
  private getPickedImage(): string {
    return this.state.screenModel?.image ?? "";
  }

  /**
   * With picture A loaded and B just picked, shownImage is still A, so this is false until onLoad
   * has run for B. The first test keeps an empty source from counting as a picture.
   */
  private hasPicture(): boolean {
    return this.getPickedImage() !== "" && this.state.shownImage === this.getPickedImage();
  }

  /** The native client's OK, or a tap on the button. */
  private readonly onSendForm = (): void => {
    // Both conditions are checked again here because the client's OK does not pass through the
    // button, which would be disabled. The cut picture is not returned by crop(); it arrives in
    // onCrop.
    if (this.hasPicture() && this.allowEdit()) {
      this.crop.current?.crop();
    }
  };

  /**
   * Sends the general OK instead of cutting at once, so that the tap and the client's OK end in
   * the same handler.
   */
  private readonly onApply = (event?: MouseEvent): void =>
    this.taps.press(event, this.getParam("isTouchScreen"), () => this.sendScopeNotification("WA_OK", undefined));

  private readonly onCrop = (avatar: string): void => this.sendScopeNotification("PW_CH_AV_UPLOAD_AVATAR", { avatar });

  /**
   * An empty value from the file input is treated as an unreadable file and leaves the picked
   * image as it was.
   */
  private readonly onPicked = (value: string): void =>
    value ? this.sendScopeNotification("WA_CHANGE_FIELD", { name: "image", value }) : this.onUnreadable();

  private readonly onError = (error: { text: string }): void =>
    this.sendScopeNotification("PW_CH_AV_READ_FILE_ERROR", error);

  /**
   * Setting the state draws the page again, and that is what enables the buttons for turning and
   * applying.
   */
  private readonly onLoad = (): void => this.setState({ shownImage: this.getPickedImage() });

  /**
   * Serves two cases: the file gave no content, or the cropper could not load what it was given.
   */
  private readonly onUnreadable = (): void => this.onError({ text: this.getLocalizedString("pw-file-unreadable") });

  private readonly rotateToLeft = (): void => this.crop.current?.rotateToLeft();

  private readonly rotateToRight = (): void => this.crop.current?.rotateToRight();

  /**
   * Turning needs only a loaded picture, while applying also needs allowEdit. So the player can
   * still turn the picture while editing is locked.
   */
  override render() {
    const Crop = this.getComponent("CropImageComponent");
    const FileInput = this.getWidgetsScopePrototypeComponent("PokerWidgetFileInputFieldContainer");
    const Button = this.getComponent("SimpleButton");
    const hasPicture = this.hasPicture();
    return (
      <div class="poker-widget-customize-avatars">
        <div class="poker-widget-customize-avatars-content">
          <div class={clsx("crop-avatar-block", { "with-picture": hasPicture })}>
            <Crop
              ref={this.crop}
              className="crop-image"
              aria-label={this.getLocalizedString("pw-change-avatar-customize-page")}
              src={this.getPickedImage()}
              borderWidth={MARGIN}
              ratio={1}
              allowRotation
              onCrop={this.onCrop}
              onLoad={this.onLoad}
              onError={this.onUnreadable}
            />
          </div>
          <div class="buttons">
            <FileInput
              scopeName={this.getWidgetsScopeName()}
              fileInputKey="customize-avatar-file-input"
              buttonText={this.getLocalizedString("pw-select-file")}
              tabIndex={0}
              onCompleteReadFile={this.onPicked}
              onReadFileError={this.onError}
              // Without a listener a page that reads the file itself takes none.
              onChange={() => undefined}
            />
            <Button
              className="pw-ch-av-button rotate-to-left"
              aria-label={this.getLocalizedString("pw-change-avatar-rotate-left")}
              tabIndex={0}
              disable={!hasPicture}
              onTouchTap={this.rotateToLeft}
            />
            <Button
              className="pw-ch-av-button rotate-to-right"
              aria-label={this.getLocalizedString("pw-change-avatar-rotate-right")}
              tabIndex={0}
              disable={!hasPicture}
              onTouchTap={this.rotateToRight}
            />
            <Button
              className="pw-ch-av-button apply-button success-button"
              tabIndex={0}
              disable={!hasPicture || !this.allowEdit()}
              onTouchTap={this.onApply}
            >
              {this.getLocalizedString("pw-change-avatar-apply")}
            </Button>
            <CloseButton scopeName={this.getScopeName()} />
          </div>
        </div>
      </div>
    );
  }
}

/**
 * Adds the class to the shared list of component names, so that its name is checked by type where
 * it is used as a string, as in the CONTAINERS table of view.tsx.
 */
declare module "../../../runtime/names/components" {
  interface Components {
    PokerWidgetCustomizeAvatarsContainer: typeof PokerWidgetCustomizeAvatarsContainer;
  }
}
