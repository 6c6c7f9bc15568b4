import { path, sendRequest } from "#core/api/request.ts";
import { isList } from "#core/utils/shapes.ts";

export const localeApi = {
  /** The languages that the server allows. */
  fetchLocales: () => sendRequest("GET", path`v2/locales`, {}, { locales: isList<string> }),

  /** Keeps the language with the player's account. */
  setLanguage: (language: string) => sendRequest("PUT", path`v2/user/language`, { language }),
};
