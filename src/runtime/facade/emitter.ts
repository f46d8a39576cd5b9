import type { MessageSender } from "./own-window";

/** An event's listeners get its data and, for messages of other windows, who sent it. */
// biome-ignore lint/suspicious/noExplicitAny: a listener knows what the event it asked for carries
export type Listener = (data: any, sender?: MessageSender) => unknown;

/** More listeners than this under one name is nearly always a leak. */
const LISTENER_WARNING = 500;

export class Emitter {
  readonly #listeners = new Map<string, Listener[]>();
  readonly #warned = new Set<string>();

  addListener(event: string, listener: Listener): void {
    const listeners = this.#listeners.get(event) ?? [];
    listeners.push(listener);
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
    if (index >= 0) {
      listeners.splice(index, 1);
    }
    if (listeners.length === 0) {
      this.#listeners.delete(event);
    }
  }

  removeAllListeners(): void {
    this.#listeners.clear();
  }

  emit(event: string, data?: unknown, sender?: MessageSender): void {
    for (const listener of this.#current(event)) {
      listener(data, sender);
    }
  }

  /** Calls the others too when a listener fails; the first error reaches the caller when all have heard. */
  emitToAll(event: string, data?: unknown): void {
    const errors: unknown[] = [];
    for (const listener of this.#current(event)) {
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

  /** A delivery goes over the listeners as they stood when it began. */
  #current(event: string): Listener[] {
    return [...(this.#listeners.get(event) ?? [])];
  }
}
