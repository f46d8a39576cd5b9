import { resolve } from "node:path";
import { defineConfig } from "vitest/config";
import { BaseSequencer, type TestSpecification } from "vitest/node";
import { findBrowser } from "../tools/browser.ts";

/** The table of all widgets comes last, where it is found at once. */
class TableLast extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const isTable = ({ moduleId }: TestSpecification) => Number(moduleId.endsWith("/start.bench.ts"));
    return files.sort((a, b) => isTable(a) - isTable(b) || a.moduleId.localeCompare(b.moduleId));
  }
}

/** Measuring runs through the test runner for its TypeScript; nothing here can fail for being slow. */
export default defineConfig({
  resolve: { alias: { "#operator": resolve("src/operator.ts") } },
  test: {
    include: ["bench/**/*.bench.ts"],
    env: { CHROMIUM: findBrowser() },
    testTimeout: 1_200_000,
    // Nobody measures while another one works.
    fileParallelism: false,
    sequence: { sequencer: TableLast },
    reporters: ["dot"],
  },
});
