/*
 * Checks which locale the app ends up with after the server's list of languages, the account's
 * language or the player's choice has come in. The thunks run against a real store and the real
 * I18n, while the server calls and the restart are mocked. One store serves all tests, so the
 * language is set back to "de-AT" before each of them.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { wireSystem } from "#app/system/system-wiring.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { I18n } from "#core/i18n/i18n.ts";
import { LANGUAGES } from "#core/i18n/locale-data.ts";
import { handOverTo } from "#core/storage/account-values.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { appRestart } from "#device/app-restart-thunks.ts";
import { currentUserReceive } from "#profile/current-user-actions.ts";
import { LocaleThunks } from "./locale-thunks.ts";

vi.stubGlobal("window", { addEventListener: () => {} });
vi.spyOn(ApiClient, "fetchConsentTextUrls").mockResolvedValue({ consentTextUrls: [] });
const setLanguage = vi.spyOn(ApiClient, "setLanguage");
// The mocked restart never settles, so a test can see that it was called without anything starting
// anew.
vi.mock("#device/app-restart-thunks.ts", () => ({ appRestart: vi.fn(() => () => new Promise(() => {})) }));

const { dispatch, getState } = createAppStore([]);
wireSystem(dispatch);
const spokenLocale = () => selectSystem(getState()).locale;

// fetchAllowed narrows the allowed languages, so the full list has to be restored before the
// locale is initialized.
beforeEach(async () => {
  vi.clearAllMocks();
  I18n.setAllowedServerLanguages(LANGUAGES);
  await I18n.initialize("de-AT");
});

// "de-AT" stays when "de" is allowed. With only "en" and "fr" the app falls back to its default
// locale, and a failed request, written here as undefined, changes nothing.
it.each([
  { locales: ["en", "de"], expected: "de-AT" },
  { locales: ["en", "fr"], expected: "en-US" },
  { locales: undefined, expected: "de-AT" },
])("speaks $expected when the server allows $locales", async ({ locales, expected }) => {
  const answer = locales ? Promise.resolve({ locales }) : Promise.reject(new Error("no answer"));
  vi.spyOn(ApiClient, "fetchLocales").mockReturnValue(answer);
  await dispatch(LocaleThunks.fetchAllowed());
  expect(spokenLocale()).toBe(expected);
});

/**
 * The user has to be in the store first, because the thunk reads the account's language from
 * there.
 */
const logIn = (language: string | undefined) => {
  const user = { id: 7, supportId: "Q7", levelId: 1, credits: 0, tickets: 0, language };
  dispatch(currentUserReceive({ user, userDevice: {} }));
  return dispatch(LocaleThunks.receiveServerLanguageOnBootup());
};

// Only the language part changes: "fr" together with the country of "de-AT" gives "fr-AT".
it.each([
  { language: "de", expected: "de-AT" },
  { language: "fr", expected: "fr-AT" },
  { language: undefined, expected: "de-AT" },
])("speaks $expected to a player whose account says $language", async ({ language, expected }) => {
  await logIn(language);
  expect(spokenLocale()).toBe(expected);
  // The server isn't told, since the language came from the account or the account names none.
  expect(setLanguage).not.toHaveBeenCalled();
});

it("tells the server its own language when it can't speak the account's, and starts anew if it could", async () => {
  setLanguage.mockRejectedValueOnce(new Error("no answer"));
  await logIn("xx");
  expect(appRestart).not.toHaveBeenCalled();

  setLanguage.mockResolvedValueOnce();
  // Not awaited, because the thunk never settles once the restart has begun; the test waits for
  // the call instead.
  logIn("xx");
  await vi.waitFor(() => expect(appRestart).toHaveBeenCalledOnce());
  // "xx" can't be spoken, so the language part of the current "de-AT" is what the server gets.
  expect(setLanguage).toHaveBeenLastCalledWith("de");
});

it("starts nobody anew whose browser keeps nothing: the account would be gone", async () => {
  // The server would agree, so it is the check for a kept account that prevents the restart.
  setLanguage.mockResolvedValue();
  // There is no storage here.
  handOverTo("Q7");
  await dispatch(LocaleThunks.updateLocaleLanguage("fr"));
  expect(appRestart).not.toHaveBeenCalled();
});
