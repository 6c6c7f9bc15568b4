// @vitest-environment jsdom
import { expect, it } from "vitest";
import { setPageLanguage } from "./page-language.ts";

const fontFaces = () => document.getElementById("font-language-fallback")?.textContent?.match(/@font-face/g);

it("replaces the fonts that can't write a language, and gives them back to the others", () => {
  setPageLanguage("el");
  expect(fontFaces()).toHaveLength(5);
  setPageLanguage("ro");
  expect(fontFaces()).toHaveLength(1);
  setPageLanguage("en");
  expect(fontFaces()).toBeNull();
});
