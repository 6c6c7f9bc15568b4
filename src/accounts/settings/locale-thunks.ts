/** Which language the app speaks: the device's, if the server allows it, until the player has chosen another. */
import { ConsentThunks } from "#accounts/consents/consent-thunks.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { clearApiResponseCache } from "#core/api/response-cache.ts";
import { LOCALE } from "#core/constants.ts";
import { AccountLanguage } from "#core/i18n/account-language.ts";
import { I18n } from "#core/i18n/i18n.ts";
import { LocaleCodes } from "#core/i18n/locale-codes.ts";
import { isAccountKept } from "#core/storage/account-values.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { NamedTimers } from "#core/time/named-timers.ts";
import { appRestart } from "#device/app-restart-thunks.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";

const fetchAllowed = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const answer = await ApiClient.fetchLocales().catch(() => undefined);
  if (!answer) return;
  I18n.setAllowedServerLanguages(answer.locales);
  const { locale = LOCALE } = selectSystem(getState());
  if (!I18n.hasLanguage(LocaleCodes.getLanguageCode(locale))) await dispatch(switchLocale(LOCALE));
};

/** The account keeps the language that the player has chosen. One that the app can't speak gives way to the device's. */
const receiveServerLanguageOnBootup = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { locale = LOCALE } = selectSystem(getState());
  const current = LocaleCodes.getLanguageCode(locale);
  const { language } = selectCurrentUser(getState());
  if (!language || language === current) return;
  if (I18n.hasLanguage(language)) {
    AccountLanguage.keep(language);
    await dispatch(switchLocale(`${language}-${LocaleCodes.getCountryCode(locale)}`));
  } else {
    await dispatch(updateLocaleLanguage(current));
  }
};

/**
 * Tells the server and starts the app anew, since much of what the server has sent is in the old language.
 * Doesn't settle then. When the server can't be told, everything stays as it is.
 */
const updateLocaleLanguage =
  (language: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // Neither the account nor its language would outlive the new start.
    if (!isAccountKept()) return;
    NamedTimers.endBursts();
    const isTold = await ApiClient.setLanguage(language).then(
      () => true,
      () => false,
    );
    if (!isTold) return;
    AccountLanguage.keep(language);
    clearApiResponseCache();
    dispatch(appRestart());
    await new Promise(() => {});
  };

/** Speaks another language from now on. */
const switchLocale =
  (locale: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await I18n.load(locale);
    } catch {
      return; // The old texts do until the next start.
    }
    I18n.setLocale(locale);
    dispatch(ConsentThunks.fetchTextUrls()).catch(() => {});
  };

export const LocaleThunks = { fetchAllowed, receiveServerLanguageOnBootup, updateLocaleLanguage };
