import type { AnimationType } from "../names/components";
import { withRegistry } from "../registry-access";

/** The base of animations. Whoever creates one destroys it when done with it. */
export class BaseAnimation extends withRegistry(Object) {
  static readonly kind = "animation";

  constructor(readonly _type: AnimationType = "NONE") {
    super();
  }

  init(): void {}

  start(_options?: unknown): void {}

  stop(): void {}

  destroy(): void {
    this.stop();
  }
}
