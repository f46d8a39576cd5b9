/*
 * Opens the cashier on its status page and adds the payments part to its controller by hand, so
 * that a test decides when payments are asked for. The helpers that it returns put the cashier's
 * scope before each name, and what is listened to is collected in one list.
 */
import { getProvidersAddress } from "../playground/providers/address";
import { Facade } from "../src/runtime/facade/facade";
import type { NotificationName, SendArguments } from "../src/runtime/names/notifications";
import type { ModelName, ModelOf } from "../src/runtime/names/registry";
import { createPayments } from "../src/widgets/cashier/payments/part";
import { addPart } from "../src/widgets/shared/widget-part";
import { openCashier } from "./open-cashier";

const SCOPE = "PokerWidgets--cashier";

/** Opens the cashier with its payments, but on another page, so that nobody asks for anything but the test. */
export async function openPayments() {
  const session = await openCashier();
  await session.whenOpen("status");
  // The controller has to be registered by now, which is why the status page is awaited first.
  addPart(Facade.instance().getController(`${SCOPE}--POKER_WIDGET_CASHIER_CONTROLLER`) as never, createPayments(SCOPE));
  const heard: [name: string, data: unknown][] = [];
  return {
    ...session,
    heard,
    providers: getProvidersAddress(new URL(session.world.url).host, session.world.name),
    getModel: <N extends ModelName>(name: N) => Facade.instance().getModel(`${SCOPE}--${name}`) as ModelOf<N>,
    notify: <N extends NotificationName>(name: N, ...[data]: SendArguments<N>) =>
      Facade.instance().sendNotification(`${SCOPE}--${name}`, data),
    // Notes down what is sent after this call, in order, under the name without its scope.
    listen: (...names: NotificationName[]) => {
      for (const name of names) {
        Facade.instance().addNotificationListener(`${SCOPE}--${name}`, (data: unknown) => heard.push([name, data]));
      }
    },
  };
}
