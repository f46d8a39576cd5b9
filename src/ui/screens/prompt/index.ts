/*
 * Puts the container, the controller and the stylesheet of the prompt into one control set,
 * together with the sets that it draws on. With this set registered, PW_SHOW_PROMPT_SCREEN brings
 * up a prompt.
 */
import { withCommonContext, withThemeContext } from "../../../runtime/components/contexts";
import { themedButtons } from "../../controls/buttons/themed-buttons";
import type { ControlSet } from "../../controls/control-set";
import { formFrames } from "../../controls/forms/form-frames";
import { textFields } from "../../controls/text-fields";
import { popups } from "../popups";
import styles from "./prompt.scss?inline";
import { PokerWidgetPromptContainer } from "./prompt-container";
import { PokerWidgetPromptScreenController } from "./prompt-screen-controller";

/**
 * The name in params has to equal PROTOTYPE in the controller, by which the screen finds its
 * container.
 */
export const prompts: ControlSet = {
  needs: [popups, themedButtons, textFields, formFrames],
  shared: {
    params: { POKER_WIDGET_PROMPT_CONTAINER: withThemeContext(withCommonContext(PokerWidgetPromptContainer)) },
    controllers: { POKER_WIDGET_PROMPT_SCREEN_CONTROLLER: PokerWidgetPromptScreenController },
  },
  styles: { prompt: styles },
  layer: "core",
};
