/** Stands in index.html itself and needs no other file: so there are words for the player, whatever doesn't come. */
import { askEarly } from "#core/api/early-answers.ts";
import { AccountLanguage } from "#core/i18n/account-language.ts";
import { LocaleCodes } from "#core/i18n/locale-codes.ts";
import type { Language } from "#core/i18n/locale-data.ts";
import { setPageLanguage } from "#core/i18n/page-language.ts";
import { beginAgain, beginAgainNow } from "#core/start/begin-again.ts";
import { catchOpenUrl } from "#core/start/pending-url.ts";

declare global {
  interface Window {
    /** The app can't start without what has failed: says so, and begins again. */
    failStart(error: unknown): void;
  }
}

export interface FirstWords {
  loading: string;
  serverDown: string;
  clientOffline: string;
  retry: string;
  /** The address of all other texts. */
  file: string;
}

/** The build puts them in. */
declare const FIRST_WORDS: Record<Language, FirstWords>;

/** A line that has come to a stop tells of no failure for minutes. */
const LONG_START_MS = 20_000;

const allWords = FIRST_WORDS;
const code = AccountLanguage.read() ?? LocaleCodes.getLanguageCode(navigator.language);
const language = code in allWords ? (code as Language) : "en";
const words = allWords[language];
const heading = document.querySelector("h1");

window.failStart = (error) => {
  console.error(error);
  const explanation = document.createElement("p");
  explanation.textContent = navigator.onLine ? words.serverDown : words.clientOffline;
  document.querySelector("h1 + p")?.remove();
  heading?.after(explanation);
  beginAgain();
};

/** The player's own way out of a start that takes long. It goes with this page. */
function offerToBeginAgain() {
  const button = document.createElement("button");
  button.textContent = words.retry;
  button.onclick = async () => {
    if (!(await beginAgainNow())) window.failStart("The page can't be had");
  };
  heading?.parentElement?.append(button);
}

/** They are needed as soon as the app's script is there, which alone would know where they are. */
function fetchTexts() {
  const link = document.createElement("link");
  document.head.append(Object.assign(link, { rel: "modulepreload", href: words.file }));
}

catchOpenUrl();
askEarly("v2/settings", "v2/locales", `v2/consents/texts?language=${code}`);
setPageLanguage(language);
if (heading) heading.textContent = words.loading;
if (words.file) fetchTexts();
setTimeout(offerToBeginAgain, LONG_START_MS);
