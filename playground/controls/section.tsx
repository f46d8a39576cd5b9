import { Component, type ComponentChildren } from "preact";
import { Facade } from "../../src/runtime/facade/facade";
import type { Components } from "../../src/runtime/names/components";
import type { ControlSet } from "../../src/ui/controls/control-set";

/** Controls of one kind, each in its states. Every file in `sections/` is one. */
export interface Section {
  controls: readonly ControlSet[];
  /** By what they show. */
  examples: Readonly<Record<string, () => ComponentChildren>>;
}

/** A control as widgets find it. */
export const control = <N extends keyof Components>(name: N) => Facade.instance().getParam(name) as Components[N];

/** The container of a screen, which stands in the scope of all widgets. */
export const screen = <N extends keyof Components>(name: N) =>
  Facade.instance().getParam(`PokerWidgets--${name}`) as Components[N];

interface HeldProps<T> {
  initial: T;
  children: (value: T, change: (value: T) => void) => ComponentChildren;
}

/** Holds the value of a control, as its owner does. */
export class Held<T> extends Component<HeldProps<T>, { value: T }> {
  override state = { value: this.props.initial };

  override render() {
    return this.props.children(this.state.value, (value) => this.setState({ value }));
  }
}

interface HeldFileProps {
  children: (
    fileName: string,
    changeName: (name: string) => void,
    changeContent: (content: string) => void,
  ) => ComponentChildren;
}

/** Keeps name and content of a file, as forms do, and shows them. */
export const HeldFile = ({ children }: HeldFileProps) => (
  <Held initial="">
    {(fileName, changeName) => (
      <Held initial="">
        {(content, changeContent) => (
          <div class="row">
            {children(fileName, changeName, changeContent)}
            <code>{`${fileName} ${content.slice(0, 30)}`}</code>
          </div>
        )}
      </Held>
    )}
  </Held>
);
