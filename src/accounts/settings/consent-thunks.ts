/*
 * Loads the consent texts and answers into the store and sends an acceptance to the server.
 * Nothing is dispatched for a load that fails: its promise rejects and the state stays as it was.
 */
import { ApiClient } from "#core/api/api-client.ts";
import { LocaleCodes } from "#core/i18n/locale-codes.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import {
  consentsAcceptError,
  consentsAcceptStart,
  consentsAcceptSuccess,
  consentsReceive,
  consentsTextUrlsReceive,
} from "./consents-actions.ts";
import type { ConsentType } from "./consents-records.ts";

/**
 * The language is taken from the store at the moment of the call.
 */
const fetchTextUrls = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { locale = "" } = selectSystem(getState());
  const { consentTextUrls } = await ApiClient.fetchConsentTextUrls(LocaleCodes.getLanguageCode(locale));
  dispatch(consentsTextUrlsReceive({ consentTextUrls }));
};

const fetchConsents = (): AppThunk<Promise<void>> => async (dispatch) => {
  const { consents } = await ApiClient.fetchConsents();
  dispatch(consentsReceive({ consents }));
};

/** Rejects when the server hasn't taken the answer. */
const accept =
  (type: ConsentType): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(consentsAcceptStart({ type }));
    try {
      await ApiClient.setConsent(type, true);
      // Reached only after the server has taken the answer, so the store doesn't show an
      // acceptance in advance.
      dispatch(consentsAcceptSuccess({ type }));
    } catch (error) {
      // Comes before the rethrow, so the busy flag is already off when the caller sees the
      // rejection.
      dispatch(consentsAcceptError({ type }));
      throw error;
    }
  };

export const ConsentThunks = { fetchTextUrls, fetchConsents, accept };
