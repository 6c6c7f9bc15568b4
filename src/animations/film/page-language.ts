import { LANGUAGES, type Language } from "#core/i18n/locale-data.ts";
import { isOneOf } from "#core/utils/shapes.ts";
import { getUrlVars } from "../page-protocol.ts";

const isLanguage = isOneOf<Language>(...LANGUAGES);

/** The one that the app has asked for; a film that doesn't speak it speaks English. */
export function getPageLanguage(): Language {
  const { lang } = getUrlVars();
  return isLanguage(lang) ? lang : "en";
}
