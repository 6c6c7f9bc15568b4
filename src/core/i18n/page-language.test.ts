// @vitest-environment jsdom
import { expect, it } from "vitest";
import { setPageLanguage } from "./page-language.ts";

it("lets all faces of another font stand in for one that can't write a language, as long as it is spoken", () => {
  // Two faces of one family, as with one for each script. The italic one must not be taken along,
  // though its name starts the same: the search includes the semicolon after the name.
  const families = ["SourceSansPro-Regular", "SourceSansPro-Regular", "SourceSansPro-RegularItalic"];
  const faces = families.map((family) => `@font-face { font-family: ${family}; }`);
  document.head.innerHTML = `<style id="fonts">${faces.join("")}</style>`;
  const standIns = () =>
    document.querySelector("#font-language-fallback")?.textContent?.match(/[\w-]+(?=;)/g);
  setPageLanguage("ro");
  expect(standIns()).toEqual(["Arbutus-Regular", "Arbutus-Regular"]);
  setPageLanguage("en");
  expect(standIns()).toBeNull();
});
