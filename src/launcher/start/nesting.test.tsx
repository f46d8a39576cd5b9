/*
 * Mounts a promo widget that draws a casino game inside itself and checks what the two share: the
 * page's styles and portals, the fetching of their modules and a change of player. The outer
 * widget takes the key of the game from its root model, so a set-props message to it mounts,
 * replaces or removes the inner one. Both widgets write their resets and inits into one list,
 * which is emptied before a page is launched.
 */
import { expect, test, vi } from "vitest";
import { launchPage } from "../../../tests/launch-page";
import { PokerWidgetBaseContainer } from "../../runtime/components/scope-container";
import { WidgetRootController } from "../../runtime/entries/widget-root-controller";
import { type WidgetRootData, WidgetRootModel } from "../../runtime/entries/widget-root-model";
import type { RestartableScreen } from "../../runtime/entries/widget-state-commands";
import { Facade } from "../../runtime/facade/facade";
import { PokerWidgetBaseInitializer } from "../../runtime/initializers/poker-widget-base-initializer";
import type { PageModule } from "./page-modules";

/** What happens to the screens of the widgets, in this order. */
let events: string[];

interface OuterData extends WidgetRootData {
  /** The key of the game that the widget shows inside it, if any. */
  game: string;
  /** A change of player takes the game away. */
  closes: boolean;
}

class OuterModel extends WidgetRootModel<OuterData> {
  constructor(scope: string) {
    super(scope, { game: "", closes: false });
  }
}

/**
 * Both widgets get this controller, so the type in each event tells whose screen it was.
 */
class Screen extends WidgetRootController implements RestartableScreen {
  resetWidget(): void {
    events.push(`reset ${this._widgetType}`);
    // The inner widget has the same model, but closes is sent to promo only and stays false in the
    // game.
    if ((this.model as OuterModel | undefined)?.getData().closes) {
      // Emptying the key during the reset makes the outer widget draw without the game, so the
      // inner one is gone before its own turn comes.
      this.setProps({ game: "" });
    }
  }

  initWidget(): void {
    events.push(`init ${this._widgetType}`);
  }
}

class Outer extends PokerWidgetBaseContainer<object, { root: OuterData | null }> {
  override models() {
    return { root: { model: "WIDGET_ROOT_MODEL", scope: true } } as const;
  }

  override render() {
    // The game is undefined while the root state is null and "" when none is wanted; both are
    // falsy, so nothing is drawn inside.
    const game = this.state.root?.game;
    const Page = this.getWidgetsScopePrototypeComponent("PokerWidgetPageContainer");
    return (
      <Page scopeName={this.getScopeName()} width={innerWidth / 2}>
        <p>outer</p>
        {game && this.getParam("pokerWidgets").render("casino-game", { widgetKey: game })}
      </Page>
    );
  }
}

/**
 * Prints its scope name in an i element, which is how change learns which game is mounted.
 */
class Inner extends PokerWidgetBaseContainer {
  override render() {
    const Page = this.getWidgetsScopePrototypeComponent("PokerWidgetPageContainer");
    return (
      <Page scopeName={this.getScopeName()} width={innerWidth / 4}>
        <i>{this.getScopeName()}</i>
      </Page>
    );
  }
}

/** A module with one small widget. */
const moduleOf = (type: string, name: "WIDGET_PROMO_INITIALIZER" | "WIDGET_CASINO_GAME_INITIALIZER", View: unknown) =>
  ({
    default: class extends PokerWidgetBaseInitializer {
      constructor(widgetsScope: string) {
        super(`${widgetsScope}--${type}`, name);
      }

      /**
       * Both types get the same model and controller under the same names; only the View differs.
       */
      override initEntryWidgetDefault(scope: string): void {
        super.initEntryWidgetDefault(scope);
        this.registerScopeParam(scope, "contentContainer", View as never);
        this.registerScopeParam(scope, "widgetScreenController", "WIDGET_ROOT_CONTROLLER");
        this.registerScopeModel(scope, "WIDGET_ROOT_MODEL", OuterModel);
        this.registerScopeController(scope, "WIDGET_ROOT_CONTROLLER", Screen);
      }
    },
  }) satisfies PageModule;

/** Opens a page whose widget can draw a game inside it. */
async function openOuter() {
  events = [];
  const page = await launchPage("widgetType=promo", {
    content: {
      promo: {
        controllerType: "WIDGET_PROMO_INITIALIZER",
        load: async () => moduleOf("promo", "WIDGET_PROMO_INITIALIZER", Outer),
      },
      "casino-game": {
        controllerType: "WIDGET_CASINO_GAME_INITIALIZER",
        load: async () => moduleOf("casino-game", "WIDGET_CASINO_GAME_INITIALIZER", Inner),
      },
    },
  });
  await page.hear("on-rendered");
  const find = (selector: string) => [...page.root.querySelectorAll(selector)];
  return {
    ...page,
    find,
    // Sends the props to the outer widget and waits until the page shows the matching game: "2"
    // expects PokerWidgets--casino-game--2, "" expects none. Props without a game also expect
    // none, so a caller that changes only closes has to repeat the key.
    change: async (widgetProps: Partial<OuterData>) => {
      page.send("set-props", { widgetType: "promo", widgetProps });
      const games = widgetProps.game ? [`PokerWidgets--casino-game--${widgetProps.game}`] : [];
      await vi.waitFor(() => expect(find("i").map(({ textContent }) => textContent)).toEqual(games));
    },
  };
}

test("a widget inside another one leaves the page to that one", async () => {
  const { find, change } = await openOuter();
  // The menu has to be there before the page is recorded, or its later arrival would count as a
  // change.
  await vi.waitFor(() => expect(find(".poker-widget-context-menu")).toHaveLength(1));
  const getPage = () => [
    document.documentElement.style.fontSize,
    ...find(".tooltip-portals, .portals, .pw-context-menu-root, .poker-widget-context-menu"),
  ];
  const before = getPage();
  // The font size of the document and four elements make five.
  expect(before).toHaveLength(5);
  expect(before[0]).toBe("200%");
  const entries = () => [...Facade.instance().getModels().keys()].filter((name) => /casino-game--.*ROOT/.test(name));
  // Mounts a game, replaces it by another, removes it, and mounts a key that was there before.
  for (const game of ["1", "2", "", "2"]) {
    await change({ game });
    expect(getPage()).toEqual(before);
    // One after the other on the same place: the former leaves nothing behind.
    expect(entries()).toEqual(game ? [`PokerWidgets--casino-game--${game}--WIDGET_ROOT_MODEL`] : []);
  }
});

test("both widgets are fetched side by side, and the page waits for neither", async () => {
  const asked: string[] = [];
  const load = (type: string) => () => {
    asked.push(type);
    // A promise that never settles: the second request cannot be a result of the first module's
    // arrival, and on-ready has to come without either.
    return new Promise<PageModule>(() => {});
  };
  const content = {
    promo: { controllerType: "WIDGET_PROMO_INITIALIZER", load: load("promo") },
    "casino-game": { controllerType: "WIDGET_CASINO_GAME_INITIALIZER", load: load("casino-game") },
  } as const;
  const { hear } = await launchPage("widgetType=promo", { content, nested: { promo: ["casino-game", "form"] } });
  await hear("on-ready");
  expect(asked).toEqual(["promo", "casino-game"]);
});

test("another player reaches the outer widget first, and the inner one only if it is still there", async () => {
  const { change, send } = await openOuter();
  await change({ game: "1" });
  send("change-player-id", { playerId: 1 });
  await vi.waitFor(() => expect(events).toHaveLength(4));
  // Both resets come before the first init, and the outer widget leads in each round.
  expect(events).toEqual(["reset promo", "reset casino-game", "init promo", "init casino-game"]);

  await change({ game: "1", closes: true });
  events = [];
  send("change-player-id", { playerId: 2 });
  // An event that must not come cannot be waited for, so a fixed pause gives a late reset of the
  // game time to show up.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(events).toEqual(["reset promo", "init promo"]);
});
