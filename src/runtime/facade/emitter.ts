import type { MessageSender } from "./own-window";

/** An event's listeners get its data and, for messages of other windows, who sent it. */
// biome-ignore lint/suspicious/noExplicitAny: a listener knows what the event it asked for carries
export type Listener = (data: any, sender?: MessageSender) => unknown;

/** More listeners than this under one name is nearly always a leak. */
const LISTENER_WARNING = 500;

export class Emitter {
  // A list is never changed, only replaced: a delivery goes over the listeners as they stood when it began.
  readonly #listeners = new Map<string, readonly Listener[]>();
  readonly #warned = new Set<string>();

  addListener(event: string, listener: Listener): void {
    const listeners = [...(this.#listeners.get(event) ?? []), listener];
    this.#listeners.set(event, listeners);
    if (listeners.length > LISTENER_WARNING && !this.#warned.has(event)) {
      this.#warned.add(event);
      logger.warn("core:notifications", `More than ${LISTENER_WARNING} listeners of "${event}"`);
    }
  }

  /** Takes away one registration of the listener. */
  removeListener(event: string, listener: Listener): void {
    const listeners = this.#listeners.get(event) ?? [];
    const index = listeners.indexOf(listener);
    if (index < 0) {
      return;
    }
    if (listeners.length === 1) {
      this.#listeners.delete(event);
    } else {
      this.#listeners.set(event, [...listeners.slice(0, index), ...listeners.slice(index + 1)]);
    }
  }

  removeAllListeners(): void {
    this.#listeners.clear();
  }

  emit(event: string, data?: unknown, sender?: MessageSender): void {
    for (const listener of this.#listeners.get(event) ?? []) {
      listener(data, sender);
    }
  }

  /** Calls the others too when a listener fails; the first error reaches the caller when all have heard. */
  emitToAll(event: string, data?: unknown): void {
    const errors: unknown[] = [];
    for (const listener of this.#listeners.get(event) ?? []) {
      try {
        listener(data);
      } catch (error) {
        errors.push(error);
      }
    }
    if (errors.length > 0) {
      throw errors[0];
    }
  }
}
