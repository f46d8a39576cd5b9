import { resolve, sep } from "node:path";
import { stripVTControlCharacters } from "node:util";
import type { Plugin } from "vite";

/**
 * Says what the compiler finds in the operator's file, and in their own components, before the page is built. It is built
 * all the same: a setting that means nothing has never been in the way.
 */
export function checkOperator(operatorFile: string): Plugin {
  let findings: Promise<string>;
  return {
    name: "check-operator",
    apply: "build",
    buildStart() {
      findings = findMistakes(operatorFile).catch(
        (error) => `Nobody has checked the types of ${operatorFile}: ${error}`,
      );
    },
    // Side by side with the bundler, which does not wait for it.
    async buildEnd() {
      const text = await findings;
      if (text) {
        this.environment.logger.warn(text);
      }
    },
  };
}

async function findMistakes(operatorFile: string): Promise<string> {
  // A plain import is looked for when the build is configured, and without it there would be no build.
  const compiler: string = "typescript/async";
  const { API, formatDiagnosticsWithColorAndContext }: typeof import("typescript/async") = await import(compiler);
  const api = new API();
  try {
    const { options } = await api.parseConfigFile(resolve("tsconfig.json"));
    // The page's own files say what settings there are. To check them, too, takes ten times as long.
    const program = await api.createProgram([operatorFile, resolve("src/main.ts")], options);
    const ours = resolve("src") + sep;
    const files = (await program.getSourceFileNames()).filter(
      (file) => resolve(file) === operatorFile || !(file.includes("/node_modules/") || resolve(file).startsWith(ours)),
    );
    const mistakes = [
      ...(await program.getSyntacticDiagnostics(files)),
      ...(await program.getSemanticDiagnostics(files)),
    ];
    const text = formatDiagnosticsWithColorAndContext(mistakes, program);
    return process.stderr.isTTY ? text : stripVTControlCharacters(text);
  } finally {
    await api.close();
  }
}
