import { checkLookUp, checkText } from "./dev-hints";
import { Facade } from "./facade/facade";
import type { NotificationName, SendArguments } from "./names/notifications";
import type { AnyParamName, ParamValue } from "./names/params";
import type {
  CommandData,
  CommandName,
  CommandResult,
  ControllerName,
  ControllerOf,
  ModelName,
  ModelOf,
} from "./names/registry";
import type { TextKey } from "./names/texts";
import { ScopeUtil } from "./scope-util";
import type { TextArguments } from "./text/fill";

/** What a localization model offers to everybody who shows texts. */
export interface TextSource {
  getLocale(): string;
  /** Takes any key; one without a text stands for itself. */
  getLocalizedString(key: string, args?: TextArguments): string;
}

// biome-ignore lint/suspicious/noExplicitAny: the compiler asks for exactly this of a class to be extended
export type Class<T = object> = abstract new (...args: any[]) => T;

/** Gives a class the look-ups of the page's registry, with one type for each name. */
export function withRegistry<B extends Class>(Base: B) {
  abstract class RegistryAccess extends Base {
    getParam<N extends AnyParamName>(name: N): ParamValue<N> {
      if (import.meta.env.DEV) {
        checkLookUp(this, name);
      }
      return Facade.instance().getParam(name) as ParamValue<N>;
    }

    getModel<N extends ModelName>(name: N): ModelOf<N> | undefined {
      if (import.meta.env.DEV) {
        checkLookUp(this, name, "", "Model");
      }
      return Facade.instance().getModel(name) as ModelOf<N> | undefined;
    }

    getController<N extends ControllerName>(name: N): ControllerOf<N> | undefined {
      if (import.meta.env.DEV) {
        checkLookUp(this, name, "", "Controller");
      }
      return Facade.instance().getController(name) as ControllerOf<N> | undefined;
    }

    sendNotification<N extends NotificationName>(name: N, ...[data]: SendArguments<N>): void {
      Facade.instance().sendNotification(name, data);
    }

    getLocalizationModel(): TextSource | undefined {
      return this.getModel("POKER_WIDGET_LOCALIZATION_PROXY_MODEL") as TextSource | undefined;
    }

    /** The text of a key in the player's language, "" while there is no localization. */
    getLocalizedString(key: TextKey, args?: TextArguments): string {
      const texts = this.getLocalizationModel();
      const text = texts?.getLocalizedString(key, args) ?? "";
      if (import.meta.env.DEV) {
        checkText(texts, key, text);
      }
      return text;
    }
  }
  return RegistryAccess;
}

/** What `withRegistry` adds to a class. */
export type RegistryAccess = InstanceType<ReturnType<typeof withRegistry<Class>>>;

interface Scoped extends RegistryAccess {
  getScopeName(): string;
}

const scopedName = (owner: Scoped, name: string, scope?: string) =>
  ScopeUtil.getName(scope || owner.getScopeName(), name);

/**
 * Gives a class that lives in a scope the look-ups relative to it. In every operation an empty scope means the own
 * one; therefore an object of the topmost scope, which has no parent, finds its own scope as the parent.
 */
export function withScope<B extends Class<Scoped>>(Base: B) {
  abstract class ScopeAccess extends Base {
    /** The scope above the given one, or above the own one. */
    getParentScopeName(scope?: string): string {
      return ScopeUtil.getParentScope(scope || this.getScopeName());
    }

    getWidgetsScopeName(): string {
      return this.getParam("pokerWidgetScopeName");
    }

    getScopeParam<N extends AnyParamName>(name: N, scope?: string): ParamValue<N> {
      if (import.meta.env.DEV) {
        checkLookUp(this, name, scope || this.getScopeName());
      }
      return Facade.instance().getParam(scopedName(this, name, scope)) as ParamValue<N>;
    }

    getScopeModel<N extends ModelName>(name: N, scope?: string): ModelOf<N> | undefined {
      if (import.meta.env.DEV) {
        checkLookUp(this, name, scope || this.getScopeName(), "Model");
      }
      return Facade.instance().getModel(scopedName(this, name, scope)) as ModelOf<N> | undefined;
    }

    getScopeController<N extends ControllerName>(name: N, scope?: string): ControllerOf<N> | undefined {
      if (import.meta.env.DEV) {
        checkLookUp(this, name, scope || this.getScopeName(), "Controller");
      }
      return Facade.instance().getController(scopedName(this, name, scope)) as ControllerOf<N> | undefined;
    }

    sendScopeNotification<N extends NotificationName>(
      name: N,
      ...[data, scope]: SendArguments<N, [scope?: string]>
    ): void {
      Facade.instance().sendNotification(scopedName(this, name, scope), data);
    }

    executeScopeCommand<N extends CommandName>(
      name: N,
      data?: CommandData<N>,
      scope?: string,
    ): Promise<CommandResult<N>> {
      return Facade.instance().executeCommand(scopedName(this, name, scope), data) as Promise<CommandResult<N>>;
    }

    getParentScopeParam<N extends AnyParamName>(name: N, scope?: string): ParamValue<N> {
      return this.getScopeParam(name, this.getParentScopeName(scope));
    }

    getParentScopeModel<N extends ModelName>(name: N, scope?: string): ModelOf<N> | undefined {
      return this.getScopeModel(name, this.getParentScopeName(scope));
    }

    sendParentScopeNotification<N extends NotificationName>(
      name: N,
      ...[data, scope]: SendArguments<N, [scope?: string]>
    ): void {
      Facade.instance().sendNotification(scopedName(this, name, this.getParentScopeName(scope)), data);
    }

    getWidgetsScopeParam<N extends AnyParamName>(name: N): ParamValue<N> {
      return this.getScopeParam(name, this.getWidgetsScopeName());
    }

    getWidgetsScopeModel<N extends ModelName>(name: N): ModelOf<N> | undefined {
      return this.getScopeModel(name, this.getWidgetsScopeName());
    }

    getWidgetsScopeController<N extends ControllerName>(name: N): ControllerOf<N> | undefined {
      return this.getScopeController(name, this.getWidgetsScopeName());
    }

    sendWidgetsScopeNotification<N extends NotificationName>(name: N, ...[data]: SendArguments<N>): void {
      Facade.instance().sendNotification(scopedName(this, name, this.getWidgetsScopeName()), data);
    }

    executeWidgetsScopeCommand<N extends CommandName>(name: N, data?: CommandData<N>): Promise<CommandResult<N>> {
      return this.executeScopeCommand(name, data, this.getWidgetsScopeName());
    }
  }
  return ScopeAccess;
}

/** What `withScope` adds to a class. */
export type ScopeAccess = InstanceType<ReturnType<typeof withScope<Class<Scoped>>>>;

declare module "./names/params" {
  interface Params {
    /** The scope that all widgets live in. */
    pokerWidgetScopeName: string;
  }
}
