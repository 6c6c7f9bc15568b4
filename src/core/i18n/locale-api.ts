import { path, sendRequest } from "#core/api/request.ts";
import { sendUntilHeard } from "#core/api/send-until-heard.ts";
import { isList } from "#core/utils/shapes.ts";

export const localeApi = {
  /** The languages that the server allows. */
  fetchLocales: () => sendRequest("GET", path`v2/locales`, {}, { locales: isList<string> }),

  /** Keeps the language with the player's account. */
  setLanguage: (language: string) => sendUntilHeard("PUT", path`v2/user/language`, { language }),
};
