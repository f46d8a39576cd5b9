import { Component } from "preact";

interface Props {
  /** What it holds. */
  text: string;
}

interface State {
  encode?: (text: string) => { data: boolean[][]; size: number };
}

/** A text for the camera of another device. */
export class QrCode extends Component<Props, State> {
  override componentDidMount(): void {
    void this.load();
  }

  /** The text stands beside it: without a code the player copies that. */
  private async load(): Promise<void> {
    try {
      const { encode } = await import("uqr");
      this.setState({ encode });
    } catch (error) {
      console.error(error);
    }
  }

  override render({ text }: Props, { encode }: State) {
    const { data, size } = encode?.(text) ?? { data: [], size: 1 };
    const squares = data.flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : "")));
    return (
      <svg viewBox={`0 0 ${size} ${size}`} shape-rendering="crispEdges" role="img" aria-label={text}>
        <path d={squares.join("")} />
      </svg>
    );
  }
}
