/**
 * The base of the tables of codes. A table's members are constants of its class; one instance is registered as
 * the param `<name>Enum` and turns codes into texts and back.
 */
export abstract class BaseEnum {}

/** A table whose codes have a text form: part of the web API's resource types, of text keys or of class names. */
export abstract class TextEnum extends BaseEnum {
  /** Text form by code. */
  protected abstract readonly texts: Readonly<Record<number, string>>;

  /** The text form of a code, "" for a code without one. */
  override toString(value?: number): string {
    return (value !== undefined && this.texts[value]) || "";
  }

  /** The code of a text form, 0 for any other text. */
  fromString(text: string): number {
    return Number(Object.entries(this.texts).find(([, form]) => form === text)?.[0] ?? 0);
  }
}
