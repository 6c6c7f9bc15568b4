/** Tells the page which language it speaks. Upper case, line breaks and fonts depend on it. */
import type { Language } from "./locale-data.ts";

/** Families that read badly in a language or can't write it, and the upright cut that stands in. */
const fontFallbacks: Partial<Record<Language, Record<string, string>>> = {
  el: {
    "SourceSansPro-BlackItalic": "SourceSansPro-Black",
    "SourceSansPro-BoldItalic": "SourceSansPro-Bold",
    "SourceSansPro-Italic": "SourceSansPro-Regular",
    "SourceSansPro-SemiboldItalic": "SourceSansPro-Semibold",
    "Caveat-Bold": "SourceSansPro-Regular",
  },
  // It has no ț, and one borrowed letter in a title would stand out.
  ro: { "Arbutus-Regular": "SourceSansPro-Regular" },
};

const STYLE_ID = "font-language-fallback";

export function setPageLanguage(language: Language) {
  if (typeof document === "undefined") return;
  document.documentElement.lang = language;

  // The last face of a family counts, so this element stands at the end of the head.
  const style =
    document.getElementById(STYLE_ID) ?? document.head.appendChild(document.createElement("style"));
  style.id = STYLE_ID;
  const faces = Object.entries(fontFallbacks[language] ?? {})
    .flatMap(([family, standIn]) => facesOf(standIn).map((face) => face.replace(standIn, family)))
    .join("");
  // New faces, even the same, let the browser lay out the whole page anew.
  if (style.textContent !== faces) style.textContent = faces;
}

/** The rules of a family, one for each script, from the page's own fonts. */
function facesOf(family: string) {
  const fonts = document.querySelector<HTMLStyleElement>("#fonts")?.sheet?.cssRules ?? [];
  return Array.from(fonts, ({ cssText }) => cssText).filter((face) => face.includes(`${family};`));
}
