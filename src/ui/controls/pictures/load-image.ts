interface ImageLoad {
  onLoad: (event: Event, image: HTMLImageElement) => void;
  onError: (event: Event) => void;
  /** The picture will be drawn on a canvas and read from there. */
  forCanvas?: boolean;
}

/** Loads a picture in the background. The result drops it: nobody hears then how the load ends. */
export function loadImage(address: string, { onLoad, onError, forCanvas }: ImageLoad): () => void {
  const image = new Image();
  const end = new AbortController();
  const onReady = async (event: Event) => {
    if (forCanvas) {
      // Decoded beside the page: a photo would stop it for the better part of a second when first drawn.
      await image.decode().catch(() => undefined);
    }
    if (!end.signal.aborted) {
      onLoad(event, image);
    }
  };
  image.addEventListener("load", onReady, end);
  image.addEventListener("error", onError, end);
  // Another host has to agree that its pixels are read.
  image.crossOrigin = forCanvas ? "anonymous" : null;
  image.src = address;
  return () => end.abort();
}
