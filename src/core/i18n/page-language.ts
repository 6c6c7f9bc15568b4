/** Tells the page which language it speaks. Upper case, line breaks and fonts depend on it. */
import blackFont from "source-sans-pro/WOFF2/TTF/SourceSansPro-Black.ttf.woff2?url";
import boldFont from "source-sans-pro/WOFF2/TTF/SourceSansPro-Bold.ttf.woff2?url";
import regularFont from "source-sans-pro/WOFF2/TTF/SourceSansPro-Regular.ttf.woff2?url";
import semiboldFont from "source-sans-pro/WOFF2/TTF/SourceSansPro-Semibold.ttf.woff2?url";
import type { Language } from "./locale-data.ts";

/** Families that read badly in a language or can't write it, and the files that stand in for them. */
const fontFallbacks: Partial<Record<Language, Record<string, string>>> = {
  el: {
    "SourceSansPro-BlackItalic": blackFont,
    "SourceSansPro-BoldItalic": boldFont,
    "SourceSansPro-Italic": regularFont,
    "SourceSansPro-SemiboldItalic": semiboldFont,
    "Caveat-Bold": regularFont,
  },
  // It has no ț, and one borrowed letter in a title would stand out.
  ro: { "Arbutus-Regular": regularFont },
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
    .map(([family, file]) => `@font-face { font-family: "${family}"; src: url("${file}"); }`)
    .join("");
}
