import { createHash } from "node:crypto";
import { readdirSync, readFileSync } from "node:fs";
import { basename, dirname, join, resolve } from "node:path";
import { minifySync, type Plugin, type Rolldown } from "vite";
import { nestedWidgets } from "../src/nested-widgets.ts";
import { toLanguage } from "../src/runtime/text/module-texts.ts";

/** A language file: its module and its language. Each one becomes a chunk of its own. */
const TEXTS = /([\w-]+)\/texts\/([\w-]+)\.ts$/;
/** What knows the language files beside it. */
const TEXTS_OWNER = /([\w-]+)\/texts\.ts$/;
const PROGRAM = /\/src\/widgets\/.+\/index\.ts$/;
/** A widget in the table of modules: its type, and the folder of its program. */
const WIDGET = /"?([\w-]+)"?: (?:\{\s*controllerType: "\w+",\s*load: )?\(\) => import\("\.(\/widgets\/[\w/-]+)"\)/g;

/** What wraps each import in code that fetches style sheets and further chunks. */
const IMPORT_WRAPPER = "native:import-analysis-build";

type Chunks = Record<string, { fileName: string; imports?: string[] }>;

/**
 * Lets the page fetch all that a widget needs side by side. The program runs its modules one after another and learns
 * of each one only when the one before has run; but the page's address names the widget and the language, so a few
 * lines in the head ask for their files while the program itself is still on its way.
 *
 * The names of chunks carry hashes, so those lines hold a list of them. The many language files would make it long:
 * they have names that can be worked out.
 */
export function earlyFetch(): Plugin {
  const files = readdirSync("src", { recursive: true, encoding: "utf8" })
    .map((file) => join("src", file).replaceAll("\\", "/"))
    .filter((file) => TEXTS.test(file))
    .sort();
  const hash = createHash("sha256");
  const languages: Record<string, string[]> = {};
  for (const file of files) {
    const [, owner = "", locale = ""] = TEXTS.exec(file) ?? [];
    hash.update(readFileSync(file));
    // English comes with the program.
    languages[owner] = [...(languages[owner] ?? []), ...(locale === "en" ? [] : [locale])];
  }
  const getLanguages = (owners: string[]) =>
    Object.fromEntries(owners.map((owner) => [owner, languages[owner]?.join(" ") ?? ""]));
  const folder = `assets/texts-${hash.digest("hex").slice(0, 8)}`;
  const types = new Map(
    [...readFileSync("src/modules.ts", "utf8").matchAll(WIDGET)].map(([, type = "", program]) => [
      resolve(`src${program}/index.ts`).replaceAll("\\", "/"),
      type,
    ]),
  );

  return {
    name: "early-fetch",
    apply: "build",
    enforce: "pre",

    // Ours carry their styles, the lines in the head fetch what a widget begins with, and `fetchTogether` sees to the rest.
    configResolved({ plugins, logger }) {
      const index = plugins.findIndex(({ name }) => name === IMPORT_WRAPPER);
      if (index < 0) {
        logger.warn(
          `The page is larger than it has to be: the build tool has no plugin "${IMPORT_WRAPPER}" to leave out.`,
        );
      } else {
        (plugins as Plugin[]).splice(index, 1);
      }
    },

    renderChunk: (code, chunk, _options, { chunks }) => fetchTogether(code, chunk, chunks),

    config: () => ({
      build: {
        rolldownOptions: {
          output: {
            chunkFileNames: ({ facadeModuleId }) => {
              const [, owner, locale] = TEXTS.exec(facadeModuleId ?? "") ?? [];
              return owner ? `${folder}/${owner}.${locale}.js` : "assets/[name]-[hash].js";
            },
          },
        },
      },
    }),

    transformIndexHtml: {
      order: "post",
      handler(html, { bundle = {}, chunk: main }) {
        /** The page fetches these anyway. */
        const always = main ? [main.fileName, ...main.imports] : [];
        const widgets: Record<string, string[]> = {};
        /** Whose texts a widget speaks with, its own among them, and the languages of each. */
        const texts: Record<string, Record<string, string>> = { core: getLanguages(["core"]) };
        for (const chunk of Object.values(bundle)) {
          // A chunk that others import from is no longer known by its first module.
          for (const id of chunk.type === "chunk" ? chunk.moduleIds : []) {
            if (PROGRAM.test(id)) {
              const type = types.get(id);
              if (!type) {
                throw new Error(`src/modules.ts does not say whose program this is: ${id}`);
              }
              widgets[type] = withImports(chunk.fileName, bundle, new Set(always));
              const modules = widgets[type].flatMap((file) => (bundle[file] as Rolldown.OutputChunk).moduleIds);
              texts[type] = getLanguages(modules.flatMap((module) => TEXTS_OWNER.exec(module)?.[1] ?? []));
            }
          }
        }
        const nested = Object.fromEntries(Object.entries(nestedWidgets).filter(([type]) => type in widgets));
        const lists = JSON.stringify({ widgets, nested, texts, folder });
        const children = minify(`(${fetchWidget})(${lists}, ${toLanguage})`);
        return { html: shorten(html), tags: [{ tag: "script", children, injectTo: "head" }] };
      },
    },
  };
}

/** Of a script with a mistake the tool would leave nothing, and say nothing. */
function minify(script: string): string {
  const { code, errors } = minifySync("inline.js", script);
  if (errors[0]) {
    throw new Error(errors[0].codeframe ?? errors[0].message);
  }
  return code.trim();
}

/** Everything waits for the page itself: what only who develops reads stays behind. The version does not. */
const shorten = (html: string) =>
  html
    .replace(/\s*<!-- (?!version).*?-->/gs, "")
    .replace(/<script>(.*?)<\/script>/gs, (_all, script: string) => `<script>${minify(script)}</script>`);

/** A file with all that it imports, however deep, except what has been found before. */
function withImports(file: string, chunks: Chunks, found: Set<string>): string[] {
  if (found.has(file)) {
    return [];
  }
  found.add(file);
  return [file, ...(chunks[file]?.imports ?? []).flatMap((other) => withImports(other, chunks, found))];
}

/**
 * A part that arrives later imports from other chunks, and these from others still. The browser would learn of each only
 * from the one before, and a player with a slow connection waits for each. So the import of a part names them all.
 */
function fetchTogether(code: string, chunk: Rolldown.RenderedChunk, chunks: Record<string, Rolldown.RenderedChunk>) {
  const main = Object.values(chunks).find(({ isEntry }) => isEntry);
  const here = new Set<string>();
  for (const { fileName } of [main ?? chunk, chunk]) {
    withImports(fileName, chunks, here);
  }
  return code.replace(/import\("\.\/([^"]+)"\)/g, (all, name: string) => {
    const file = `${dirname(chunk.fileName)}/${name}`;
    const [, ...others] = withImports(file, chunks, new Set(here));
    if (others.length === 0 || chunks[file]?.moduleIds.some((id) => PROGRAM.test(id))) {
      return all;
    }
    const imports = others.map((other) => `import("./${basename(other)}")`);
    return `Promise.all([${[all, ...imports].join(", ")}]).then(([part]) => part)`;
  });
}

/** Runs in the page. What the address says only chooses from the lists that it is given. */
function fetchWidget(
  lists: {
    widgets: Record<string, string[]>;
    nested: Record<string, readonly string[]>;
    texts: Record<string, Record<string, string>>;
    folder: string;
  },
  toLanguage: (locale: unknown) => string,
): void {
  const query = new URLSearchParams(location.search);
  const widget = query.get("widgetType") ?? "";
  const locale = query.get("locale") || query.get("lang") || "";
  const find = <T>(list: Record<string, T>, name: string) => (Object.hasOwn(list, name) ? list[name] : undefined);
  const files: string[] = [];
  for (const type of ["core", widget, ...(find(lists.nested, widget) ?? [])]) {
    files.push(...(find(lists.widgets, type) ?? []));
    for (const [owner, locales] of Object.entries(find(lists.texts, type) ?? {})) {
      const name = [locale, toLanguage(locale)].find((name) => name && locales.split(" ").includes(name));
      if (name) {
        files.push(`${lists.folder}/${owner}.${name}.js`);
      }
    }
  }
  for (const href of files) {
    document.head.append(
      Object.assign(document.createElement("link"), { rel: "modulepreload", crossOrigin: "", href }),
    );
  }
}
