import clsx from "clsx";
import { bindCache } from "../../../../runtime/bind-cache";
import { BaseComponent } from "../../../../runtime/components/base-component";

interface Step {
  /** Its page. */
  id: string;
  text?: string;
  selected?: boolean;
  /** The player has been there. Brands may show it. */
  completedStage?: boolean;
  /** The player has not come so far yet. */
  disabled?: boolean;
}

interface StepsProps {
  items?: readonly Step[];
  className?: string;
  onItemClick?: (id: string) => void;
}

/** The way ahead, and back to what the player has seen already. */
export class PokerWidgetTfaStepsComponent extends BaseComponent<StepsProps> {
  onStepClick(id: string): void {
    this.props.onItemClick?.(id);
  }

  override render() {
    const { items = [], className } = this.props;
    const Button = this.getComponent("Button");
    return (
      <div class={clsx("poker-widget-tfa-steps-component", className)}>
        <div class="poker-widget-tfa-steps-component-content">
          {items.map(({ id, text = "", selected, disabled }, index) => (
            <Button
              key={id}
              className={clsx("item", { selected })}
              tabIndex={0}
              disable={disabled}
              states={{ "aria-current": selected && "step" }}
              onTouchTap={bindCache(this, this.onStepClick, id)}
            >
              {`${index + 1}. ${text}`}
            </Button>
          ))}
        </div>
      </div>
    );
  }
}
