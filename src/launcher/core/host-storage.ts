/** How long the native client may take to find a stored value. */
const TIMEOUT_MS = 5000;

interface Read {
  succeed: (value: unknown) => void;
  timer: ReturnType<typeof setTimeout>;
}

/** The reads of the native client's storage that have no answer yet. One answer settles all reads of its key. */
export class PendingReads {
  readonly #reads = new Map<string, Read[]>();

  /** `ask` runs when the read is noted down, so that an answer given at once is not lost. */
  add(key: string, ask: () => void): Promise<unknown> {
    return new Promise((succeed, fail) => {
      const timer = setTimeout(() => fail(new Error("Failed to get data from storage")), TIMEOUT_MS);
      this.#reads.set(key, [...(this.#reads.get(key) ?? []), { succeed, timer }]);
      ask();
    });
  }

  settle(key: string, value: unknown): void {
    const reads = this.#reads.get(key) ?? [];
    this.#reads.delete(key);
    for (const { succeed, timer } of reads) {
      clearTimeout(timer);
      succeed(value);
    }
  }
}
