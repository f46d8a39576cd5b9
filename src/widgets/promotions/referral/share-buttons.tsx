import type { PokerWidgetBaseContainer } from "../../../runtime/components/scope-container";
import { fill } from "../../../runtime/text/fill";
import { ignoreSecondTap } from "../../../ui/controls/second-tap";

const SITES = [
  { name: "fb", setting: "fbSharing", template: "facebookShareUrlTemplate" },
  // It opens the app, which a desktop has not.
  { name: "wa", setting: "waSharing", template: "whatsAppShareUrlTemplate", isForPhones: true },
] as const;

/** The buttons that tell others of a link, where the operator offers them. */
export function renderShareButtons(owner: PokerWidgetBaseContainer, url: string) {
  const Button = owner.getComponent("SIMPLE_BUTTON");
  const offered = SITES.filter(
    (site) => owner.getScopeParam(site.setting) && !("isForPhones" in site && owner.getParam("isDesktop")),
  );
  return offered.map(({ name, template }) => (
    <Button
      key={name}
      className={`${name}Share`}
      text={owner.getLocalizedString(`w-ref-${name}-share`)}
      tabIndex={0}
      onTouchTap={(event) => {
        ignoreSecondTap(event, owner.getParam("isTouchScreen"));
        share(owner, owner.getParam(template), url);
      }}
      {...owner.getThemeStyle(`${name}Share`)}
    />
  ));
}

/** Both are encoded whole: a link has fields of its own, of which the site must take none for one of the template's. */
function share(owner: PokerWidgetBaseContainer, template: string, url: string): void {
  const address = fill(template, { url: encodeURIComponent(url), title: encodeURIComponent(getAppTitle(owner)) });
  // The site's page has no business with ours.
  window.open(address, "_blank", "noopener");
}

/** Operators may give one. */
function getAppTitle(owner: PokerWidgetBaseContainer): string {
  const key = "TITLE_APP";
  const title = owner.getLocalizationModel()?.getLocalizedString(key) ?? "";
  return title === key ? "" : title;
}

declare module "../../../runtime/names/params" {
  interface Params {
    /** Links can be shared on Facebook, and from phones on WhatsApp. */
    fbSharing: boolean;
    waSharing: boolean;
  }
}
