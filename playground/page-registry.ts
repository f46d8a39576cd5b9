import type { Facade } from "../src/runtime/facade/facade";

/** The page as the development server equips it. */
interface Page extends Window {
  JSON: JSON;
  importModule(path: string): Promise<{ Facade: typeof Facade }>;
}

const FACADE = "/src/runtime/facade/facade.ts";

/** The page's own registry: the same module, as the page has loaded it. Once edited, it has another address. */
export async function getRegistry(page: Window): Promise<Facade> {
  const { performance, importModule } = page as Page;
  const loaded = performance.getEntriesByType("resource").find(({ name }) => name.includes(FACADE));
  const module = await importModule(loaded?.name ?? FACADE);
  return module.Facade.instance();
}

/** Objects of this window would not be plain objects over there. */
export const toPageData = (page: Window, data: object): object => (page as Page).JSON.parse(JSON.stringify(data));
