/*
 * Follows one module's texts through loading with fake language files: one that arrives, one that
 * fails until `isOnline` is set, and a language without a file.
 */
import { expect, test, vi } from "vitest";
import { ModuleTexts } from "./module-texts";

test("a module has English and fetches the languages that it has files for", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  const german = vi.fn(async () => ({ default: { play: "Spielen" } }));
  let isOnline = false;
  const french = async () => (isOnline ? { default: { play: "Jouer" } } : Promise.reject(new Error("offline")));
  const texts = new ModuleTexts({ play: "Play" }, { "./texts/de.ts": german, "./texts/fr.ts": french });
  expect(ModuleTexts.all).toContain(texts);
  // "xx" has no file, so there is nothing to wait for and it counts as present.
  expect(["en", "de", "fr", "xx", ""].map((locale) => texts.has(locale))).toEqual([true, false, false, true, true]);

  await Promise.all(["en", "de", "fr", "xx"].map((locale) => texts.load(locale)));
  await texts.load("de");
  expect(german).toHaveBeenCalledTimes(1);
  expect(log).toHaveBeenCalledTimes(1);
  expect(texts.getLocales()).toEqual({ en: { play: "Play" }, de: { play: "Spielen" } });

  // The failed load stored no table, so the next one calls the French file again.
  isOnline = true;
  await texts.load("fr");
  expect(texts.getLocales().fr).toEqual({ play: "Jouer" });
  log.mockRestore();
});
