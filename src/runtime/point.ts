/** A place on the page, as pointer events tell it. */
export class Point {
  constructor(
    public x: number,
    public y: number,
  ) {}

  clone(): Point {
    return new Point(this.x, this.y);
  }

  plus(point: Point): void {
    this.x += point.x;
    this.y += point.y;
  }

  sub(point: Point): void {
    this.x -= point.x;
    this.y -= point.y;
  }

  isEqual(point: Point): boolean {
    return this.x === point.x && this.y === point.y;
  }
}
