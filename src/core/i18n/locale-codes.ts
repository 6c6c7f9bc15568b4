/** A locale is a language and a country, as in "de-AT". Devices also say "en", "en_US" or "es-419". */
export const LocaleCodes = {
  getLanguageCode: (locale: string) => locale.split(/[-_]/, 1)[0] ?? "",

  /** The country, or where the device names none, the one where most speakers of the language live. */
  getCountryCode: (locale: string) => {
    const country = /[-_]([a-z]{2})$/i.exec(locale)?.[1];
    if (country) return country.toUpperCase();
    try {
      return new Intl.Locale(LocaleCodes.getLanguageCode(locale)).maximize().region ?? "";
    } catch {
      return "";
    }
  },

  /** Language and country, whatever form the device gave them. */
  normalize: (locale: string) =>
    `${LocaleCodes.getLanguageCode(locale)}-${LocaleCodes.getCountryCode(locale)}`,
};
