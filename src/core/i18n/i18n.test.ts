/*
 * Runs the real `I18n` on small mocked tables, from choosing a start language to filling
 * placeholders and switching locale. Language, allowed list and loaded tables are module state
 * that outlives a test, so the hook sets the list and starts in Austrian German each time.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { I18n, t } from "./i18n.ts";

vi.mock("./text-files.ts", () => ({
  textFiles: {
    de: async () => ({ "common.ok": "Gut", "common.creditsInMio": "{{credits}} Mio., ja {{credits}}" }),
    en: async () => ({ "common.ok": "OK", "error.title": "Oops!" }),
    es: async () => ({ "common.ok": "Vale", "error.title": "¡Uy!" }),
    "es-MX": async () => ({ "common.ok": "Sale" }),
  },
}));

beforeEach(async () => {
  I18n.setAllowedServerLanguages(["es", "de", "pt", "en"]);
  await I18n.initialize("de-AT");
});

it("starts in the first language that it knows", async () => {
  // Portuguese is allowed but has no texts, so the second locale wins. The order of the arguments
  // decides, which is why German isn't reached.
  await I18n.initialize("pt-BR", "en-US", "de-DE");
  expect(t("common.ok")).toBe("OK");
});

it("fills a placeholder everywhere, and each value just as it is", () => {
  // As a replacement string, `$&` would insert the matched placeholder. The value's own braces
  // stay because the text is filled in a single pass.
  expect(t("common.creditsInMio", { credits: "$& {{credits}}" })).toBe(
    "$& {{credits}} Mio., ja $& {{credits}}",
  );
});

it("has no text for a key that the language lacks", () => {
  expect(t("error.title")).toBe("");
});

it("prefers the words of the player's country to those of the language", async () => {
  // Loading fetches both "es" and "es-MX". The country's table is laid over the language's, so a
  // text that it lacks still comes from "es".
  await I18n.load("es-MX");
  I18n.setLocale("es-MX");
  expect([t("common.ok"), t("error.title")]).toEqual(["Sale", "¡Uy!"]);
  I18n.setLocale("es-ES");
  expect(t("common.ok")).toBe("Vale");
});

it("keeps its language when the new one is unknown, not allowed or not loaded", async () => {
  const heard = vi.fn();
  // Subscribing after the hook has run keeps the event of its own start out of the count.
  I18n.on("LOCALE_UPDATED", heard);
  I18n.setAllowedServerLanguages(["de", "pt", "fr"]);
  await I18n.load("en-US");
  for (const locale of ["pt-BR", "en-US", "fr-FR"]) I18n.setLocale(locale);
  expect(t("common.ok")).toBe("Gut");
  expect(heard).not.toHaveBeenCalled();
  expect(I18n.getAvailableLanguages()).toEqual(["de"]);
});

// "419" is a region of three digits, not a country of two letters, so the likeliest country for
// Spanish is taken: ES.
it.each([
  ["de", "de-DE"],
  ["en_GB", "en-GB"],
  ["es-419", "es-ES"],
])("tells the locale of a device that says %s as %s", async (deviceLocale, locale) => {
  const heard = vi.fn();
  I18n.on("LOCALE_UPDATED", heard);
  await I18n.initialize(deviceLocale);
  expect(heard).toHaveBeenCalledExactlyOnceWith(locale);
});
