import { operator } from "#operator";
import { WidgetsScopeCmd } from "../../runtime/commands/scope-cmd";
import { HandledError } from "../../runtime/errors";
import type { PageHelper } from "../../runtime/helper/page-helper";
import { withPatience } from "../../runtime/timing";
import type { SupportChatProvider } from "./model";
import { type ChatServiceController, type ChatStart, SilentServiceError } from "./services/chat-service";

interface ForProvider {
  provider: string | null;
}

/** What is done with the service that the native client or the operator names. */
abstract class SupportChatCmd extends WidgetsScopeCmd {
  protected getProviderController(provider: string | null): ChatServiceController | undefined {
    const names = Object.entries(operator.wireNames.chatProviders) as [SupportChatProvider, string][];
    const known = names.find(([, name]) => name === provider);
    return known && this.getScopeController(`WIDGET_SUPPORT_CHAT_${known[0]}_PROVIDER_CONTROLLER`);
  }
}

/** The scripts that are being asked whether they can be reached. */
const checks = new Map<string, Promise<boolean>>();

/** A browser asks the same address once at a time: a start would wait for the questions of all that it has overtaken. */
function checkAccess(helper: PageHelper, address: string): Promise<boolean> {
  const check =
    checks.get(address) ??
    withPatience(helper.checkAccessUrl(address), new SilentServiceError()).finally(() => checks.delete(address));
  checks.set(address, check);
  return check;
}

/** Starts the service. The answer is false when it cannot be reached. */
export class InitSupportChatCmd extends SupportChatCmd {
  override async execute({ provider, ...start }: ForProvider & Omit<ChatStart, "key">): Promise<boolean> {
    const service = this.getProviderController(provider);
    if (!service) {
      throw new HandledError("Unknown provider!");
    }
    const options = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getLobbyOptions()?.customOptions;
    const key = String(options?.[service.keyName] ?? "");
    if (!key) {
      throw new HandledError("WebWidget key is missing!");
    }
    try {
      if (!(await checkAccess(this.getParam("helperModel"), service.getScriptAddress(key)))) {
        return false;
      }
      await service.initChat({ ...start, key });
      return true;
    } catch (error) {
      if (error instanceof SilentServiceError) {
        return false;
      }
      throw error;
    }
  }
}

export class OpenSupportChatCmd extends SupportChatCmd {
  override async execute({ provider }: ForProvider): Promise<void> {
    this.getProviderController(provider)?.openChat();
  }
}

export class CloseSupportChatCmd extends SupportChatCmd {
  override async execute({ provider }: ForProvider): Promise<void> {
    this.getProviderController(provider)?.closeChat();
  }
}

declare module "../../runtime/names/registry" {
  interface Commands {
    INIT_SUPPORT_CHAT: { data: ForProvider & Omit<ChatStart, "key">; result: boolean };
    OPEN_SUPPORT_CHAT: { data: ForProvider };
    CLOSE_SUPPORT_CHAT: { data: ForProvider };
  }
}
