/** The address of a page's own program. It follows from all other files: each version has another one. */
const findProgram = (page: Document) => page.querySelector<HTMLScriptElement>("script[type=module][src]")?.src;

/**
 * Whether the server has a newer page, and no longer the files of this one: what has not arrived of them never will. Without a
 * network nobody knows, and an app that brings its files along always has them.
 */
export async function hasNewerPage(): Promise<boolean> {
  const program = findProgram(document);
  if (!program) {
    return false;
  }
  try {
    const former = await fetch(program, { method: "HEAD", cache: "no-store" });
    // Some servers give a page in place of whatever is missing.
    if (former.ok && !former.headers.get("Content-Type")?.includes("html")) {
      return false;
    }
    const answer = await fetch(location.href, { cache: "no-store" });
    const newer = findProgram(new DOMParser().parseFromString(await answer.text(), "text/html"));
    return answer.ok && newer !== undefined && newer !== program;
  } catch {
    return false;
  }
}
