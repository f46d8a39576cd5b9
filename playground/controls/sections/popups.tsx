/*
 * Opens prompts, error popups and framed popups by sending notifications, and shows what comes
 * back from them. The notifications carry callbacks as well as texts; a callback writes into the
 * holder around the buttons, which then displays the answer or the number of closings. The last
 * example differs: it renders the error screen directly in the page, without a notification.
 */
import { Facade } from "../../../src/runtime/facade/facade";
import { errorPopups } from "../../../src/ui/screens/error-popup";
import { prompts } from "../../../src/ui/screens/prompt";
import { control, Held, type Section, screen } from "../section";

/** The widget that shows this page, which asks as every widget does. */
const WIDGET = "PokerWidgets--template--0";

/**
 * Puts the shared prefix before the name, so "PW_HIDE_SCREEN" is sent as
 * "PokerWidgets--PW_HIDE_SCREEN".
 */
const ask = (name: string, data: object) => Facade.instance().sendNotification(`PokerWidgets--${name}`, data);

export default {
  controls: [prompts, errorPopups],
  examples: {
    Prompts: () => {
      const SimpleButton = control("SIMPLE_BUTTON");
      return (
        <Held initial="Nothing yet">
          {(answer, change) => {
            // Returns a handler and sends nothing until the tap. The data is spread last, so a
            // button can replace any default; with an empty object the prompt gets neither title
            // nor label.
            const show = (data: object) => () =>
              ask("PW_SHOW_PROMPT_SCREEN", {
                widgetScope: WIDGET,
                // The entered values arrive as an object and are shown as JSON, so their field
                // names can be seen too.
                confirm: ({ values }: { values: object }) => change(JSON.stringify(values)),
                cancel: () => change("cancelled"),
                ...data,
              });
            return (
              <div class="row">
                <SimpleButton
                  text="Join code"
                  onTouchTap={show({ title: "Enter the code to join", mainInputLabel: "Join code" })}
                />
                <SimpleButton text="Without a title" onTouchTap={show({})} />
                <SimpleButton
                  text="With long texts"
                  onTouchTap={show({
                    title: "This promotion is for invited players alone: enter the code of your invitation",
                    mainInputLabel: "The code that stands in your invitation",
                    confirmText: "Join this promotion now",
                    cancelText: "Rather another time",
                  })}
                />
                <span>{answer}</span>
              </div>
            );
          }}
        </Held>
      );
    },
    "Error popups": () => {
      const SimpleButton = control("SIMPLE_BUTTON");
      return (
        <Held initial={0}>
          {(count, change) => {
            // The callback keeps the count of the render in which the button was tapped: a popup
            // opened at 2 sets 3 when it closes. The long example joins 12 numbered lines with
            // line breaks, to try a text of many lines under a long title.
            const show = (data: object) => () =>
              ask("W_ERROR_SHOW_SCREEN", { parentScopeName: WIDGET, closeCallback: () => change(count + 1), ...data });
            return (
              <div class="row">
                <SimpleButton text="An error" onTouchTap={show({ text: "The game could not be started." })} />
                <SimpleButton
                  text="A long one"
                  onTouchTap={show({
                    title: "The game could not be started because of a fault that nobody has seen before",
                    text: Array.from({ length: 12 }, (_, line) => `${line + 1}. Something else went wrong.`).join("\n"),
                    showAppVersion: false,
                  })}
                />
                <span>{`Closed ${count} times`}</span>
              </div>
            );
          }}
        </Held>
      );
    },
    "The frame of widgets' own popups": () => {
      const SimpleButton = control("SIMPLE_BUTTON");
      // Within this example the name hides the imported screen function, so a screen cannot be
      // looked up here.
      const screen = {
        prototype: "PokerWidgetsPopupComponent",
        containerScopeName: "PokerWidgets",
        widgetScope: WIDGET,
      };
      // Hiding names the same prototype as showing, taken from the one object so that the two
      // cannot drift apart.
      const close = () => ask("PW_HIDE_SCREEN", { prototype: screen.prototype });
      // Built after close, which it uses at once as its handler.
      const children = <SimpleButton text="Close" tabIndex={0} onTouchTap={close} />;
      // The button inside the popup and onClose share one handler, so both ways of closing send
      // the same notification. The props come last and add modal or the variant to the plain box.
      const show = (props: object) => () => ask("PW_SHOW_SCREEN", { ...screen, onClose: close, children, ...props });
      return (
        <div class="row">
          <SimpleButton text="Box" onTouchTap={show({})} />
          <SimpleButton text="Modal" onTouchTap={show({ modal: true })} />
          <SimpleButton text="Fullscreen" onTouchTap={show({ variant: "fullscreen" })} />
        </div>
      );
    },
    "In place of what could not be loaded": () => {
      // Both handlers just record which one ran, and the word appears below the screen. The
      // positioned box of fixed height gives the screen an area of its own within the page.
      const ScreenError = screen("PokerWidgetScreenErrorContainer");
      return (
        <Held initial="">
          {(pressed, change) => (
            <div style="position: relative; height: 26em">
              <ScreenError
                scopeName={WIDGET}
                allowCloseButton
                onRefresh={() => change("refresh")}
                onClose={() => change("close")}
              />
              {pressed}
            </div>
          )}
        </Held>
      );
    },
  },
} satisfies Section;
