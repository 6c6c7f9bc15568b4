/**
 * The language of the account, kept on the device: so the next start speaks it from the first word on. That word stands
 * in index.html, which can't carry the whole storage.
 */
const NAME = "LANGUAGE";

export const AccountLanguage = {
  read() {
    try {
      return localStorage.getItem(NAME);
    } catch {
      return null;
    }
  },
  keep(language: string) {
    try {
      localStorage.setItem(NAME, language);
    } catch {
      // The next start begins in the device's language.
    }
  },
};
