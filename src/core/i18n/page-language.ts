/** Tells the page which language it speaks. Upper case, line breaks and fonts depend on it. */
import uprightFont from "source-sans-pro/WOFF2/VAR/SourceSansVariable-Roman.ttf.woff2?url";
import type { Language } from "./locale-data.ts";

/** Families that read badly in a language or can't write it, and the weight of the upright cut that stands in. */
const fontFallbacks: Partial<Record<Language, Record<string, number>>> = {
  el: {
    "SourceSansPro-BlackItalic": 900,
    "SourceSansPro-BoldItalic": 700,
    "SourceSansPro-Italic": 400,
    "SourceSansPro-SemiboldItalic": 600,
    "Caveat-Bold": 400,
  },
  // It has no ț, and one borrowed letter in a title would stand out.
  ro: { "Arbutus-Regular": 400 },
};

const STYLE_ID = "font-language-fallback";

export function setPageLanguage(language: Language) {
  if (typeof document === "undefined") return;
  document.documentElement.lang = language;

  // The last face of a family counts, so this element stands at the end of the head.
  const style =
    document.getElementById(STYLE_ID) ?? document.head.appendChild(document.createElement("style"));
  style.id = STYLE_ID;
  style.textContent = Object.entries(fontFallbacks[language] ?? {})
    .map(
      ([family, weight]) =>
        `@font-face { font-family: "${family}"; font-weight: ${weight}; src: url("${uprightFont}"); }`,
    )
    .join("");
}
