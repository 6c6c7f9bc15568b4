/*
 * Carries the consents between the server and the store: it loads the texts and the given answers,
 * sends new answers, and opens the popups around them. An answer is sent between a start action
 * and a success or error action, which switch the busy flags in the state. Loads and sent answers
 * share one AnswerOrder, so that an old list can't overwrite a newer choice. The texts have an
 * order of their own, since they depend on the language alone.
 */
import { ApiClient } from "#core/api/api-client.ts";
import { LocaleCodes } from "#core/i18n/locale-codes.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { AnswerOrder } from "#core/utils/answer-order.ts";
import { isWebAddress } from "#device/url-opener.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import {
  consentsAcceptError,
  consentsAcceptStart,
  consentsAcceptSuccess,
  consentsReceive,
  consentsRevokeError,
  consentsRevokeStart,
  consentsRevokeSuccess,
  consentsTextUrlsReceive,
} from "./consents-actions.ts";
import type { ConsentType } from "./consents-records.ts";

const textAnswers = new AnswerOrder();

/** The player may choose another language meanwhile. */
const fetchTextUrls = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // Taken before the request goes out, so that this call has its place in the order before
  // anything newer is asked.
  const takeAnswer = textAnswers.ask();
  const { locale = "" } = selectSystem(getState());
  const { consentTextUrls } = await ApiClient.fetchConsentTextUrls(LocaleCodes.getLanguageCode(locale));
  if (takeAnswer()) dispatch(consentsTextUrlsReceive({ consentTextUrls }));
};

const answers = new AnswerOrder();

const fetchConsents = (): AppThunk<Promise<void>> => async (dispatch) => {
  const takeAnswer = answers.ask();
  const { consents } = await ApiClient.fetchConsents();
  if (takeAnswer()) dispatch(consentsReceive({ consents }));
};

/** Rejects when the server hasn't taken the answer. */
const accept =
  (type: ConsentType, origin?: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(consentsAcceptStart({ type }));
    try {
      await ApiClient.setConsent(type, true);
      // Makes a list that was asked for earlier count as out of date. If fetchConsents is still
      // waiting and then brings isAccepted false, takeAnswer() refuses it and the new true stays.
      answers.hear();
      dispatch(consentsAcceptSuccess({ type, origin }));
    } catch (error) {
      dispatch(consentsAcceptError({ type }));
      // Thrown on so that the caller can react; acceptMarketing turns it into the error popup.
      throw error;
    }
  };

/** Opens the page of a consent. Its address has come with the start, or with the language. */
const showText = (consentTextUrl: string | undefined) =>
  consentTextUrl && isWebAddress(consentTextUrl)
    ? UiActions.showPopup("consent-text", { consentTextUrl })
    : UiActions.showPopup("unexpected-error");

const showMarketingPopup = (origin: string | undefined) =>
  UiActions.showPopup("consent-marketing", { origin });

/** The popups that ask stay open when the server doesn't take the answer, so that the player may give it again. */
const acceptMarketing =
  (origin: string | undefined): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await dispatch(accept("marketing", origin));
    } catch {
      dispatch(UiActions.showPopup("unexpected-error"));
    }
  };

/**
 * Unlike accept, this deals with a failure itself: the promise resolves either way, and the caller
 * learns the outcome from the store.
 */
const revokeMarketing = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(consentsRevokeStart({ type: "marketing" }));
  try {
    await ApiClient.setConsent("marketing", false);
    answers.hear();
    dispatch(consentsRevokeSuccess({ type: "marketing" }));
  } catch {
    dispatch(consentsRevokeError({ type: "marketing" }));
    dispatch(UiActions.showPopup("unexpected-error"));
  }
};

export const ConsentThunks = {
  fetchTextUrls,
  fetchConsents,
  accept,
  showText,
  showMarketingPopup,
  acceptMarketing,
  revokeMarketing,
};
