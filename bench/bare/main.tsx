import { render } from "preact";

/** The frame of the template widget and nothing else: what any page of this kind has to do at least. */
render(
  <div class="poker-root widget-root">
    <div class="poker-widget template">
      <div class="panel poker-widget-content">
        <div class="poker-widget-wrapper">
          <div class="poker-widget-page">
            <div class="WidgetTemplateRootContainer__content" />
          </div>
        </div>
      </div>
      <div class="tooltip-portals" />
      <div class="portals" />
      <div class="pw-context-menu-root" />
    </div>
  </div>,
  document.getElementById("rootUI") as HTMLElement,
);
globalThis.PokerInterface?.sendPokerCommand?.("poker://on-rendered");
