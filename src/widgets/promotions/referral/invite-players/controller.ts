/*
 * Runs the referral page on which a player gets links for campaigns and invites a friend.
 * Notifications from the view come in here, requests go out through load, and the results are
 * written to the model that the view draws from. The campaigns themselves are loaded by the
 * widget's main controller, whose need is reused with another way of asking. Failures of all three
 * requests pass through showFailure, which splits them into alerts and errors of single fields.
 */
import type { Need } from "../../../../launcher/session/needs";
import type { SessionChange } from "../../../../runtime/entries/widget-state-commands";
import { HandledError, SessionOverError } from "../../../../runtime/errors";
import type { TextKey } from "../../../../runtime/names/texts";
import { sayDone } from "../../../../ui/say";
import type { InviteInfo } from "../../../../webapi/parsers/users-data-parser";
import { AnswerError, load } from "../../../../webapi/request";
import { type FieldErrors, isUnclear, readFormErrors, readLastName } from "../../../shared/field-errors";
import type { WidgetReferralController } from "../controller";
import { ReferralPageController } from "../page-controller";
import { createInvitation, getOpenCampaigns, type Invitation, type InvitationField } from "./invitation";

/** The player's campaigns with the links by which friends come, and the invitation of a single friend. */
export class WidgetReferralInvitePlayersController extends ReferralPageController {
  /** Each visit brings the newest ones. Those that there are stay in sight, so an alert has to say that none came. */
  private readonly campaigns: Need = {
    ...this.shell.campaigns,
    // The spread copies the shell's need and only ask is replaced. As a field initializer this
    // runs before the constructor's own statements, so the shell controller has to exist by then.
    ask: (_screen, isQuiet) => this.renewCampaigns(isQuiet),
  };

  constructor(scope: string) {
    super(scope, "WIDGET_REFERRAL_INVITE_PLAYERS_CONTROLLER", "invite-players");
    this.setScopeNoteHandler("GENERATE_INVITE_LINK", ({ campaignId }) => this.generateLink(campaignId));
    this.setScopeNoteHandler("INVITE_FORM_CHANGE_VALUE", ({ key, value }) =>
      this.model.setInviteForm({ ...this.model.getInviteForm(), [key]: value }),
    );
    this.setScopeNoteHandler("W_REFERRAL_INVITE_FORM_SEND", () => this.invite());
  }

  private get shell(): WidgetReferralController {
    return this.getScopeController("WIDGET_REFERRAL_CONTROLLER")!;
  }

  protected override getNeeds(): readonly Need[] {
    return [this.campaigns];
  }

  /** What is written stays until it is sent, whatever page the player looks at meanwhile. */
  override resetWidget(change?: SessionChange): void {
    if (change?.playerIdChanged) {
      // Only a change of player empties the draft and its errors; any other reset leaves both
      // alone.
      this.model.setParams({ inviteForm: createInvitation(), inviteFormErrors: {} });
    }
    super.resetWidget(change);
  }

  private async renewCampaigns(isQuiet = false): Promise<void> {
    try {
      await this.shell.campaigns.ask(this);
    } catch (error) {
      // An alert appears only if the request isn't quiet, the page is still there and older
      // campaigns are on show. The error is thrown on in every case, so the caller learns of the
      // failure too.
      if (!isQuiet && !this.isGone && this.model.getReferralCampaigns()) {
        const failure = "w-ref-campaigns-request-failed";
        this.showFailure(isUnclear(error) ? new HandledError(this.getLocalizedString(failure)) : error, failure);
      }
      throw error;
    }
  }

  // Links

  private async generateLink(campaignId: number): Promise<void> {
    const failure = "w-ref-generate-code-request-failed";
    try {
      await load(this, {
        kind: "write",
        flag: [this.model, "generateReferralCodeRequest"],
        key: campaignId,
        // The campaign's id is also the key of the request, and the view disables the button of a
        // campaign whose id is in generateReferralCodeRequest.
        call: () => this.getWidgetsScopeParam("userWebService").getGenerateReferralCode(campaignId),
        parse: (document) => this.getParam("usersDataParser").parseInviteInfoData(document),
        store: (info) => this.updateCampaign(info),
        // Whoever asks once more gets the link that was made.
        lostText: this.getLocalizedString(failure),
      });
      sayDone(this);
    } catch (error) {
      this.showFailure(error, failure);
    }
  }

  /**
   * Builds a new list in which only the matching campaign is a new object. A missing name keeps
   * the old one, but a missing url or code becomes an empty string. With a code the campaign also
   * counts as open and can be chosen in the form.
   */
  private updateCampaign({ campaignId, campaignName, url, referralCode }: Partial<InviteInfo>): void {
    const campaigns = this.model.getReferralCampaigns() ?? [];
    this.model.setReferralCampaigns(
      campaigns.map((campaign) =>
        campaign.id === campaignId
          ? { ...campaign, name: campaignName ?? campaign.name, url: url ?? "", referralCode: referralCode ?? "" }
          : campaign,
      ),
    );
  }

  // The invitation

  private async invite(): Promise<void> {
    const { model } = this;
    // While an invitation is on its way, a further send notification does nothing.
    if (model.getInviteFormRequested()) {
      return;
    }
    const { name, email, promoId } = model.getInviteForm();
    // A campaign may have ended since it was chosen.
    const campaign = getOpenCampaigns(model.getReferralCampaigns()).find(({ id }) => id === promoId);
    // A campaign that is no longer open turns into null here and is then reported like a field
    // left blank.
    const invitation = { name: name.trim(), email: email.trim(), promoId: campaign?.id ?? null };
    // With the name " ace ", a blank email and an open campaign 7, the invitation is "ace", "" and
    // 7, so missing holds only the email, and only that field gets the required error.
    const missing = Object.entries(invitation).filter(([, value]) => !value);
    // This runs even when nothing is missing, and then clears the errors of the attempt before.
    model.setInviteFormErrors(
      Object.fromEntries(missing.map(([field]) => [field, { type: "pw-fe-required-error" } as const])),
    );
    if (campaign && missing.length === 0) {
      await this.send(campaign.id, invitation);
    }
  }

  private async send(campaignId: number, invitation: Invitation): Promise<void> {
    const { model } = this;
    try {
      await load(this, {
        kind: "write",
        flag: [model, "inviteFormRequested"],
        key: invitation,
        call: () => this.getWidgetsScopeParam("userWebService").sendInviteForm(campaignId, invitation),
        // The answer's content isn't used; getting through load without an error is what counts as
        // success.
        parse: () => undefined,
      });
      // The form is emptied only after success, so a failed attempt leaves the player's words in
      // place.
      model.setInviteForm(createInvitation());
      this.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_ALERT", {
        text: this.getLocalizedString("w-ref-invite-request-success"),
      });
    } catch (error) {
      const errors = this.showFailure(error, "w-ref-invite-request-failed", Object.keys(invitation));
      // Nothing comes back when the session is over, and the errors then stay as they are.
      if (errors) {
        model.setInviteFormErrors(errors);
      }
    }
  }

  /** Gives the errors that belong to one of the fields; an alert tells all else. What is for nobody any more changes nothing. */
  private showFailure(error: unknown, fallback: TextKey, fieldNames: readonly string[] = []): FieldErrors | undefined {
    // Anything but a HandledError is thrown on, so that a programming error isn't passed off as a
    // failed request.
    if (!(error instanceof HandledError)) {
      throw error;
    }
    if (error instanceof SessionOverError) {
      return undefined;
    }
    // Each reason counts, in whatever order the web API names them.
    const reasons = (error instanceof AnswerError && error.document.errors) || [];
    // Splits an answer with several reasons into one error for each, so that every reason is read
    // by itself. An error without reasons is read as it is.
    const errors = reasons.length > 0 ? reasons.map((reason) => new AnswerError({ errors: [reason] }, "")) : [error];
    const getName = readLastName(this.getParam("helperModel"));
    const answers = errors.map((one) => readFormErrors(one, fieldNames, getName));
    // The set shows equal texts once. An undefined text gives no alert, while an empty one gives
    // the fallback.
    for (const text of new Set(answers.map((answer) => answer.text))) {
      if (text !== undefined) {
        this.showError(text || this.getLocalizedString(fallback));
      }
    }
    // If two reasons concern the same field, the later one wins.
    return Object.assign({}, ...answers.map(({ fields }) => fields));
  }
}

declare module "../../../../runtime/names/registry" {
  interface Controllers {
    WIDGET_REFERRAL_INVITE_PLAYERS_CONTROLLER: WidgetReferralInvitePlayersController;
  }
}

declare module "../../../../runtime/names/notifications" {
  interface Notifications {
    GENERATE_INVITE_LINK: { campaignId: number };
    INVITE_FORM_CHANGE_VALUE: { key: InvitationField; value: string | number };
    W_REFERRAL_INVITE_FORM_SEND: undefined;
  }
}
