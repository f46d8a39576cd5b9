import clsx from "clsx";
import { AccountFormContainer } from "../shared/account-form-container";

/** What the forms for getting into an account have in common to see. */
export abstract class AccessFormContainer<F extends object> extends AccountFormContainer<F> {
  /** What the page calls a field. */
  protected abstract getTitle(name: string): string;

  private getRefused(): string[] {
    return Object.keys(this.state.screenModel?.errors ?? {});
  }

  protected override getErrorId(name: string): string | undefined {
    const refused = this.getRefused();
    if (!refused.includes(name)) {
      return undefined;
    }
    return refused[0] === name ? "access-error" : "";
  }

  /** The first thing that is wrong. */
  protected renderErrorBar() {
    const [name] = this.getRefused();
    return (
      <div id="access-error" class={clsx("errors", name && "active with-error")} role="alert">
        {name && <div class="errors-content">{this.getError(name, this.getTitle(name))}</div>}
      </div>
    );
  }
}
