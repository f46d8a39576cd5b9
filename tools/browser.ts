import { execFileSync } from "node:child_process";
import { accessSync, constants } from "node:fs";
import { delimiter, join } from "node:path";

const NAMES = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable"];

function onPath(): string | undefined {
  for (const folder of (process.env.PATH ?? "").split(delimiter)) {
    for (const name of NAMES) {
      try {
        accessSync(join(folder, name), constants.X_OK);
        return join(folder, name);
      } catch {
        // Not here.
      }
    }
  }
  return undefined;
}

/**
 * The browser that the tests run in: the one named in CHROMIUM, else the one on the path, else Debian's, which is
 * installed when we may install.
 */
export function findBrowser(): string {
  const found = process.env.CHROMIUM || onPath();
  if (found) {
    return found;
  }
  if (process.getuid?.() === 0) {
    console.log("No Chromium found: installing Debian's.");
    execFileSync("apt-get", ["update"], { stdio: "inherit" });
    execFileSync("apt-get", ["install", "--yes", "--no-install-recommends", "chromium"], { stdio: "inherit" });
    const installed = onPath();
    if (installed) {
      return installed;
    }
  }
  throw new Error("The tests need Chromium: install it, or name its program in the variable CHROMIUM.");
}
