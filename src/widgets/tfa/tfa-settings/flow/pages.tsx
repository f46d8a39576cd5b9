import type { ComponentChildren } from "preact";
import { type TextKey, uncheckedTextKey } from "../../../../runtime/names/texts";
import { hasCode, type TfaFlow, type TfaPageName, TfaSettingsWidgetState } from "../flows";
import { Frame } from "../pages";
import type { TfaPageProps } from "../view";

const { ENABLE_TFA, DISABLE_TFA, CHANGE_TFA_OPERATION } = TfaSettingsWidgetState;

function getTitle({ state, method: { name } }: TfaFlow): TextKey {
  if (state === ENABLE_TFA) {
    return `pw-ts-enable-${name}-title`;
  }
  return state === DISABLE_TFA && name !== "google" ? `pw-ts-disable-${name}-title` : "pw-ts-title";
}

interface FlowPageProps extends Pick<TfaPageProps, "form"> {
  flow: TfaFlow;
}

/** Whoever begins with such a page, as an operator may want it, has to be in its flow. */
const inFlow =
  (Page: (props: FlowPageProps) => ComponentChildren) =>
  ({ form }: TfaPageProps) => {
    const flow = form.getFlow();
    return flow ? <Page form={form} flow={flow} /> : null;
  };

interface FlowFrameProps extends FlowPageProps {
  children?: ComponentChildren;
  /** The page has a text of its own below the fields. */
  note?: boolean;
  buttons: ComponentChildren;
}

/** One step of switching a method on or off, or the code that confirms a change. */
function FlowFrame({ form, flow, children, note, buttons }: FlowFrameProps) {
  return (
    <Frame
      title={form.getLocalizedString(getTitle(flow))}
      buttons={
        <>
          {buttons}
          {form.renderCloseButton()}
          {form.renderCancelButton()}
        </>
      }
    >
      {flow.state === ENABLE_TFA && <Steps form={form} flow={flow} />}
      {flow.state !== CHANGE_TFA_OPERATION && (
        <div class="desc">
          <div class="desc-text">{form.getLocalizedString(uncheckedTextKey(`${flow.page}-desc`))}</div>
        </div>
      )}
      {children}
      {note && (
        <div class="note">
          <div class="note-text">{form.getLocalizedString(uncheckedTextKey(`${flow.page}-note`))}</div>
        </div>
      )}
    </Frame>
  );
}

function Steps({ form, flow }: FlowPageProps) {
  const Component = form.getScopePrototypeComponent("PokerWidgetTfaStepsComponent");
  const current = flow.pages.indexOf(flow.page);
  const items = flow.pages.map((id, index) => ({
    id,
    text: form.getLocalizedString(uncheckedTextKey(`${id}-step`)),
    selected: index === current,
    completedStage: index < current,
    disabled: index > current,
  }));
  return <Component className="steps" items={items} onItemClick={(id) => form.onChangePage(id as TfaPageName)} />;
}

/** Nothing is to be filled in: Enter goes on. Phones have no such key, and would scroll to the button. */
const renderOnlyButton = (form: TfaPageProps["form"], text: TextKey, className: string) =>
  form.renderMainButton(text, className, true, !form.getParam("isTouchScreen"));

/** Where the codes go. The player cannot change it here. */
function AddressField({ form, flow }: FlowPageProps) {
  const isPhone = flow.method.name === "sms";
  const label = form.getLocalizedString(isPhone ? "pw-ts-sms-phone-number-field" : "pw-ts-email-address-field");
  return form.renderTextField("address", {
    className: "address-field not-editable",
    label: form.getLocalizedString("pw-ts-label-format", [label]),
    readOnly: true,
  });
}

/** A code is sent to an address, and asked for on the next page. */
export const AddressPage = inFlow(({ form, flow }) => (
  <FlowFrame
    form={form}
    flow={flow}
    note={flow.state === ENABLE_TFA}
    buttons={renderOnlyButton(form, "pw-ts-send-code", "send-code")}
  >
    <div class="fields">
      <AddressField form={form} flow={flow} />
    </div>
  </FlowFrame>
));

/** What the button does when the code is right, and its class. */
function getCodeButton({ state, method: { name } }: TfaFlow): [text: TextKey, className: string] {
  switch (state) {
    case CHANGE_TFA_OPERATION:
      return ["pw-ts-verify", "verify-button"];
    case DISABLE_TFA:
      return [`pw-ts-disable-${name}-auth-button`, "disable-tfa"];
    default:
      return name === "google"
        ? ["pw-ts-enable-google-authentication", "enable-tfa"]
        : [`pw-ts-${name}-check-code-button`, "check-code"];
  }
}

export const CodePage = inFlow(({ form, flow }) => {
  const { state, method } = flow;
  const isChange = state === CHANGE_TFA_OPERATION;
  const code = form.getValue("code") ?? "";
  return (
    <FlowFrame
      form={form}
      flow={flow}
      note={Boolean(method.address) && !isChange}
      buttons={
        <>
          {state === ENABLE_TFA && !method.address && form.renderBackButton(flow)}
          {form.renderMainButton(...getCodeButton(flow), hasCode(flow, code))}
          {method.address && form.renderSendButton(isChange ? "send-code-button" : "send-code")}
        </>
      }
    >
      <div class="fields">
        {isChange && method.address && <AddressField form={form} flow={flow} />}
        {form.renderCode(
          form.getLocalizedString(isChange ? "pw-ts-code-field" : `pw-ts-${method.name}-code-field`),
          form.getLocalizedString("pw-ts-code-field-placeholder"),
        )}
      </div>
    </FlowFrame>
  );
});

/** The code was right: the last word is the player's. */
export const CompletePage = inFlow(({ form, flow }) => (
  <FlowFrame
    form={form}
    flow={flow}
    buttons={renderOnlyButton(form, `pw-ts-enable-${flow.method.name}-authentication`, "enable-tfa")}
  />
));

/** The names are the same in all languages. */
const STORES = [
  ["app-store", "App Store", "gaAppStoreUrl"],
  ["google-play", "Google Play", "gaGooglePlayUrl"],
] as const;

export const DownloadPage = inFlow(({ form, flow }) => {
  const Button = form.getComponent("Button");
  return (
    <FlowFrame form={form} flow={flow} buttons={renderOnlyButton(form, "pw-ts-next-step", "next-step")}>
      <div class="download-block">
        {STORES.map(([className, name, address]) => (
          <Button
            key={className}
            className={`download-button ${className}`}
            tabIndex={0}
            onTouchTap={() => window.open(form.getScopeParam(address), "_blank", "noopener")}
          >
            {name}
          </Button>
        ))}
      </div>
    </FlowFrame>
  );
});

/** In fours, as people copy it by hand. The gaps are only drawn: whoever selects the key gets it without any. */
function renderKey(form: TfaPageProps["form"], accessToken: string) {
  const text = form.getLocalizedString("pw-ts-enable-google-qr-token-text", [accessToken]);
  const parts = accessToken.match(/.{1,4}/g)?.map((part) => <span class="key-part">{part}</span>);
  return text.split(accessToken).map((words, index) => [index > 0 && parts, words]);
}

export const ScanPage = inFlow(({ form, flow }) => {
  const { tfaGoogleInfo, tfaGoogleInfoRequested } = form.getAccount();
  const Picture = form.getComponent("IMAGE_LOADER_COMPONENT");
  const spinner = <div class="poker-widget-spinner" />;
  return (
    <FlowFrame
      form={form}
      flow={flow}
      buttons={
        <>
          {form.renderBackButton(flow)}
          {renderOnlyButton(form, "pw-ts-next-step", "next-step")}
        </>
      }
    >
      <div class="qr-block">
        <Picture
          className="qr-code"
          src={tfaGoogleInfo?.url}
          pendingComponent={tfaGoogleInfoRequested && spinner}
          preloaderComponent={spinner}
          errorComponent={null}
        />
        <div class="token-key">{tfaGoogleInfo?.accessToken && renderKey(form, tfaGoogleInfo.accessToken)}</div>
      </div>
      <div class="note">
        <div class="note-text">{form.getLocalizedString("pw-ts-enable-google-qr-note-text")}</div>
      </div>
    </FlowFrame>
  );
});
