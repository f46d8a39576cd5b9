/** Says what comes next in a carousel: one slide after the other or, after the first round, each round in another order. */
export class Rounds {
  /** What is still to be shown of this round. */
  private rest?: string[];

  getNext(keys: readonly string[], current: string, isRandom: boolean): string {
    const others = keys.filter((key) => key !== current);
    const following = keys[(keys.indexOf(current) + 1) % keys.length]!;
    if (!isRandom || others.length === 0) {
      return following;
    }
    this.rest = (this.rest ?? others).filter((key) => others.includes(key));
    if (this.rest.length === 0) {
      this.rest = shuffle(others);
    }
    return this.rest[0]!;
  }
}

function shuffle<T>(list: readonly T[]): T[] {
  return list
    .map((item) => ({ item, place: Math.random() }))
    .sort((a, b) => a.place - b.place)
    .map(({ item }) => item);
}
