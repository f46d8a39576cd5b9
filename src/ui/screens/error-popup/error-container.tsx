/*
 * Draws the inside of an error popup: a header with title and close button, a scrolling text, and
 * a bottom row with the OK button and, if asked for, the version. Both buttons end in the onClose
 * prop, so the owner decides what closing means. Texts come from the data prop or from localized
 * strings, and the theme can restyle the buttons.
 */
import clsx from "clsx";
import { blockClasses } from "../../../runtime/components/block-classes";
import { PokerWidgetBaseContainer } from "../../../runtime/components/scope-container";
import { Text, View } from "../../../runtime/components/view";
import type { SimpleButtonContainerProps } from "../../controls/buttons/simple-button-container";

/**
 * All fields are optional: without a title a localized one is used, without a text the body stays
 * empty, and without showAppVersion the version is left out. The controller sets that flag to true
 * unless the request has its own value.
 */
export type ErrorContent = {
  text?: string;
  title?: string;
  showAppVersion?: boolean;
};

interface ErrorProps {
  baseClassName?: string;
  className?: string;
  data?: ErrorContent;
  onClose?: () => void;
}

/** What an error popup says, and the buttons that close it. */
export class WidgetErrorContainer extends PokerWidgetBaseContainer<ErrorProps> {
  /**
   * The empty data object lets the content render even when the owner passes none.
   */
  static readonly defaultProps = {
    t: "WIDGET_ERROR_CONTAINER",
    baseClassName: "WidgetErrorContainer",
    className: "",
    variant: "default",
    color: "dark",
    data: {},
  } as const;

  /**
   * Reads the prop at the time of the tap, and does nothing if the owner gave no handler.
   */
  readonly onClose = (): void => this.props.onClose?.();

  /**
   * The order of the spreads matters, as later ones win: the caller's props override the defaults
   * above them, the theme's common button style overrides both, and the style for this key
   * overrides everything.
   */
  renderButton(key: "top_close" | "ok_button", props: SimpleButtonContainerProps) {
    const SimpleButton = this.getComponent("SIMPLE_BUTTON");
    return (
      <SimpleButton
        className={`${this.props.baseClassName}__button ${key}`}
        tabIndex={0}
        onTouchTap={this.onClose}
        {...props}
        {...this.getThemeStyle("buttons")}
        {...this.getThemeStyle(key)}
      />
    );
  }

  /**
   * An empty title counts as missing, too, and gives way to the localized one.
   */
  renderHeader() {
    const { baseClassName, data } = this.props;
    return (
      <View className={`${baseClassName}__header`}>
        <View className={`${baseClassName}__title`}>
          <Text className={`${baseClassName}__title__text`}>{data?.title || this.getLocalizedString("pw-error")}</Text>
        </View>
        {this.renderButton("top_close", { useText: false, useIcon: true, icon: "close_popup" })}
      </View>
    );
  }

  /**
   * Only the text lies in the scroll panel, so a long message leaves the header and the OK button
   * in place.
   */
  renderBody() {
    const { baseClassName, data } = this.props;
    const ScrollPanel = this.getComponent("ScrollPanel");
    return (
      <View className={`${baseClassName}__body`}>
        <View className={`${baseClassName}__error_content`}>
          <ScrollPanel className={`${baseClassName}__scroll`}>
            <Text className={`${baseClassName}__text`}>{data?.text}</Text>
          </ScrollPanel>
        </View>
      </View>
    );
  }

  /**
   * The localized string gets its arguments by position: the app version first, then the revision.
   */
  renderVersion() {
    const { baseClassName } = this.props;
    const version = [this.getParam("appVersion"), this.getParam("revision")];
    return (
      <View className={`${baseClassName}__app_version`}>
        <Text className={`${baseClassName}__app_version_text`}>
          {this.getLocalizedString("w-about-version", version)}
        </Text>
      </View>
    );
  }

  override render() {
    const { baseClassName, className, data } = this.props;
    return (
      <View className={clsx(blockClasses(this.props), className)}>
        <View className={`${baseClassName}__content`}>
          {this.renderHeader()}
          {this.renderBody()}
          <View className={`${baseClassName}__bottom`}>
            <View className={`${baseClassName}__actions`}>
              {this.renderButton("ok_button", { text: this.getLocalizedString("pw-confirm-ok") })}
            </View>
            {data?.showAppVersion && this.renderVersion()}
          </View>
        </View>
      </View>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_ERROR_CONTAINER: typeof WidgetErrorContainer;
  }
}
