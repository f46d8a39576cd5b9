/** A record's fields as an answer of the web API holds them: any of them may be missing. */
export type Attributes<T> = { [K in keyof T]?: T[K] | null };
