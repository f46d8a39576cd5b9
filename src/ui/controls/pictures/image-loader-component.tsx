import { type ComponentChildren, cloneElement, type VNode } from "preact";
import { BaseComponent } from "../../../runtime/components/base-component";
import { cssUrl } from "../../../runtime/components/css-url";
import { View } from "../../../runtime/components/view";
import type { ImageLoadState } from "../../../runtime/enums/image-load-state";
import { loadImage } from "./load-image";

export interface ImageLoaderProps {
  src?: string | null;
  /** File types to try before the address itself, such as "webp". */
  alternativeExtension?: readonly string[];
  className?: string;
  /** The element that gets the picture as its background; an empty block when left out. */
  imageComponent?: VNode;
  /** What stands in the picture's place without an address, during the load and after a failure. */
  pendingComponent?: ComponentChildren;
  preloaderComponent?: ComponentChildren;
  errorComponent?: ComponentChildren;
  onLoad?: (event: Event) => void;
  onError?: (event: Event) => void;
  children?: ComponentChildren;
}

interface ImageLoaderState {
  status: ImageLoadState;
  alternativeExtensionIndex: number;
}

/**
 * Pictures that have been here before, and when they were loaded last. The browser has them at hand: who waited for them again
 * would see a list flicker with each letter of a search. So they stand there at once. Whether an older one is still to be had
 * turns out beneath.
 */
const known = new Map<string, number>();

/** So many milliseconds nobody doubts that a picture is still there. */
const FRESH_TIME = 60_000;

/** Addresses come from servers: what is no text is none. */
const getSource = ({ src }: ImageLoaderProps): string => (typeof src === "string" ? src : "");

/** The addresses in the order in which they are tried: those of other file types, then the given one. */
const getAddresses = (props: ImageLoaderProps): string[] => {
  const { alternativeExtension = [] } = props;
  const address = getSource(props);
  const name = address.substring(0, address.lastIndexOf("."));
  return [...alternativeExtension.map((extension) => `${name}.${extension}`), address];
};

function begin(props: ImageLoaderProps): ImageLoaderState {
  // Somebody may want to hear of the load.
  const index = props.onLoad ? -1 : getAddresses(props).findIndex((address) => known.has(address));
  if (index >= 0) {
    return { status: "loaded", alternativeExtensionIndex: index };
  }
  return { status: getSource(props) ? "loading" : "pending", alternativeExtensionIndex: 0 };
}

/** A remote picture that is shown once it is there. Style sheets give it its size and fit. */
export class ImageLoaderComponent extends BaseComponent<ImageLoaderProps, ImageLoaderState> {
  static readonly defaultProps = { alternativeExtension: [] };

  override state = begin(this.props);

  /** Ends the load in progress. */
  private drop?: () => void;
  /** Nobody has looked yet whether the known picture is still there. */
  private isNew = true;

  override componentDidMount(): void {
    this.load();
  }

  override componentWillReceiveProps(next: Readonly<ImageLoaderProps>): void {
    const { src, alternativeExtension } = this.props;
    if (src !== next.src || String(alternativeExtension) !== String(next.alternativeExtension)) {
      this.begin(next);
    }
  }

  override componentDidUpdate(): void {
    this.load();
  }

  override componentWillUnmount(): void {
    this.dropLoad();
  }

  private begin(props: ImageLoaderProps): void {
    this.dropLoad();
    this.isNew = true;
    this.setState(begin(props));
  }

  private load(): void {
    const { status } = this.state;
    const isOld = () => performance.now() - (known.get(this.getAddress()) ?? 0) > FRESH_TIME;
    const isDoubted = this.isNew && status === "loaded" && isOld();
    this.isNew = false;
    if (!this.drop && (status === "loading" || isDoubted)) {
      this.drop = loadImage(this.getAddress(), { onLoad: this.onLoad, onError: this.onError });
    }
  }

  private dropLoad(): void {
    this.drop?.();
    this.drop = undefined;
  }

  private getAddress(): string {
    return getAddresses(this.props)[this.state.alternativeExtensionIndex] ?? "";
  }

  private readonly onLoad = (event: Event): void => {
    this.dropLoad();
    known.set(this.getAddress(), performance.now());
    if (this.state.status === "loading") {
      this.setState({ status: "loaded" });
      this.props.onLoad?.(event);
    }
  };

  private readonly onError = (event: Event): void => {
    const { alternativeExtension = [], onError } = this.props;
    const { alternativeExtensionIndex, status } = this.state;
    this.dropLoad();
    if (status === "loaded") {
      known.delete(this.getAddress());
      this.begin(this.props);
    } else if (alternativeExtensionIndex < alternativeExtension.length) {
      this.setState({ alternativeExtensionIndex: alternativeExtensionIndex + 1 });
    } else {
      this.setState({ status: "failed" });
      onError?.(event);
    }
  };

  private renderImage() {
    const style = this.state.status === "loaded" ? { backgroundImage: cssUrl(this.getAddress()) } : {};
    // An element of the page knows only the first name.
    return cloneElement(this.props.imageComponent ?? <View />, { class: "image", className: "image", style });
  }

  override render() {
    const { className, pendingComponent, preloaderComponent, errorComponent, children } = this.props;
    const placeholder = {
      pending: pendingComponent,
      loading: preloaderComponent,
      failed: errorComponent,
      loaded: undefined,
    }[this.state.status];
    return (
      <View className={className}>
        {placeholder === undefined ? this.renderImage() : placeholder}
        {children}
      </View>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    IMAGE_LOADER_COMPONENT: typeof ImageLoaderComponent;
  }
}
