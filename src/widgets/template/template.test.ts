/*
 * Starts the template widget on a test page and plays the client's part. It checks the commands
 * that were sent, the prop that reached the root model and the markup of the page, then asks the
 * screen controller for the spinner.
 */
import { expect, test, vi } from "vitest";
import { launchPage } from "../../../tests/launch-page";
import { Facade } from "../../runtime/facade/facade";
import type { WidgetTemplateScreenController } from "./controller";
import type { WidgetTemplateRootModel } from "./model";

const ENTRY = "PokerWidgets--template--0";
const getProp = () =>
  (Facade.instance().getModel(`${ENTRY}--WIDGET_ROOT_MODEL`) as WidgetTemplateRootModel).getTemplateExampleParam();

test("the client hears each step of the start once, and the props that it answers with arrive", async () => {
  const { root, sent, send, hear } = await launchPage("widgetType=template&clientId=op1");
  globalThis.PokerInterface = {
    sendPokerCommand(command) {
      sent.push(command);
      if (command === "poker://on-ready") {
        send("set-props", { widgetType: "template", widgetKey: 0, widgetProps: { templateExampleParam: 5, other: 1 } });
      }
    },
  };
  await hear("on-rendered");

  // Taking the list apart also checks order and number: a repeated command would land in `others`
  // and fail the comparison below.
  const [ready, timing, ...others] = sent;
  expect(ready).toBe("poker://on-ready");
  expect(timing).toMatch(
    /^poker:\/\/analytics-send-timing\/\?timingVar=loading&timingCategory=pw:widgets&timingLabel=template&timingValue=[\d.]+$/,
  );
  expect(others).toEqual(["poker://on-rendered"]);
  expect(getProp()).toBe(5);

  const page = root.querySelector(".poker-widget .poker-widget-wrapper.screen-type-fullscreen .poker-widget-page");
  expect(page?.className).toBe(
    "poker-widget-page WidgetTemplateRootContainer WidgetTemplateRootContainer_v_default WidgetTemplateRootContainer_c_dark",
  );
  expect(page?.innerHTML).toBe('<div class="WidgetTemplateRootContainer__content"></div>');

  const screen = Facade.instance().getController(`${ENTRY}--WIDGET_TEMPLATE_SCREEN_CONTROLLER`);
  // The content block was empty until here; the spinner that follows from this call may come with
  // a later drawing, hence the wait.
  (screen as WidgetTemplateScreenController).checkScreenReady(true);
  await vi.waitFor(() => expect(page?.querySelectorAll(".poker-widget-spinner")).toHaveLength(1));
  expect(page?.classList).toContain("spinner-showed");
});
