import type { ScopeAccess } from "../../runtime/registry-access";
import { wait } from "../../runtime/timing";

/** The milliseconds in which a client hands over what has been chosen. Some say nothing when it was nothing. */
const PATIENCE = 2000;

/** A photo that the player has just chosen may still be on its way from the native client. */
export async function whenFilesAreHere(widget: ScopeAccess): Promise<void> {
  const files = widget.getWidgetsScopeModel("POKER_WIDGET_FILE_INPUT_MODEL");
  for (let left = PATIENCE; files?.hasRequests() && left > 0; left -= 50) {
    await wait(50);
  }
}

/** A photo that has not been saved or fetched whole may have a name and a type, and nothing in it. */
export function withContent<T extends File | string>(file: T): T | null {
  const isEmpty = typeof file === "string" ? !file || file.endsWith(",") : file.size === 0;
  return isEmpty ? null : file;
}

/** A file out of what the native client has handed over: a data address, or its text. */
export function toFile(content: string, name: string): File {
  const [, type, data] = /^data:([^;,]*)[^,]*;base64,(.*)$/s.exec(content) ?? [];
  return data === undefined
    ? new File([content], name)
    : new File([Uint8Array.from(atob(data), (byte) => byte.charCodeAt(0))], name, { type });
}
