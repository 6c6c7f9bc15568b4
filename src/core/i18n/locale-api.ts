import { path, sendRequest } from "#core/api/request.ts";

export const localeApi = {
  /** The languages that the server allows. */
  fetchLocales: () => sendRequest<{ locales: string[] }>("GET", path`v2/locales`),

  /** Keeps the language with the player's account. */
  setLanguage: (language: string) => sendRequest("PUT", path`v2/user/language`, { language }),
};
