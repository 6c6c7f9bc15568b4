/** The pages on which the player agrees to what the law asks for, before anything else happens. */
import { selectSettings } from "#core/settings/settings-state.ts";
import { selectBootupErrorType, selectIsPassingLoginPage } from "#core/start/bootup-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { Emitter } from "#core/utils/emitter.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import {
  ageGatePageShow,
  termsAndConditionsPageHide,
  termsAndConditionsPageShow,
} from "#overlays/ui-actions.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { ConsentThunks } from "../consents/consent-thunks.ts";
import { consentsAcceptSuccess } from "../consents/consents-actions.ts";
import type { ConsentType } from "../consents/consents-records.ts";
import { hasAcceptedLatest, selectHasAcceptedTermsBeforeLogin } from "../consents/consents-state.ts";

const passed = new Emitter<{ AGE_GATE: []; TERMS_AND_CONDITIONS: [] }>();
const playerPasses = (page: "AGE_GATE" | "TERMS_AND_CONDITIONS") =>
  new Promise<void>((resolve) => passed.once(page, resolve));

/** Settles when the player has agreed to everything that is due. */
const showPage = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { shouldShowAgeGate } = selectSettings(getState()).application;
  if (shouldShowAgeGate && !hasAcceptedLatest("age_gate")(getState())) {
    dispatch(ageGatePageShow());
    await playerPasses("AGE_GATE");
  }
  if (!hasAcceptedLatest("terms_and_conditions")(getState())) {
    dispatch(termsAndConditionsPageShow());
    await playerPasses("TERMS_AND_CONDITIONS");
  }
};

/**
 * The player may have accepted them on the login page, before there was an account. If it can't hear of that, they are
 * asked once more.
 */
const tellAccountOfTerms = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!selectHasAcceptedTermsBeforeLogin(getState())) return;
  await dispatch(ConsentThunks.accept("terms_and_conditions")).catch(() => {});
};

const passAgeGate = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(ConsentThunks.accept("age_gate"));
  passed.emit("AGE_GATE");
};

/** The terms, and what the player has agreed to besides. */
const acceptConsents =
  (types: readonly ConsentType[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await Promise.all(types.map((type) => dispatch(ConsentThunks.accept(type))));
    dispatch(termsAndConditionsPageHide());
    passed.emit("TERMS_AND_CONDITIONS");
  };

const termsBeforeLogin = new Emitter<{ ANSWER: [isAccepted: boolean] }>();

/**
 * Whoever comes by the login page accepts the terms before anything is sent. Rejects when they are left instead.
 * Everywhere else there is nothing to ask.
 */
const showOverlay = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // A second tap, maybe on another way in.
  if (selectIsPassingLoginPage(getState())) throw new UserCancelledError();
  if (selectBootupErrorType(getState()) !== "USER_LOGIN_REQUIRED") return;
  if (selectHasAcceptedTermsBeforeLogin(getState())) return;
  // On a slow line the player may tap again before they show: only the last tap goes on.
  leaveTerms();
  dispatch(UiActions.showOverlay("terms-and-conditions"));
  const isAccepted = await new Promise((resolve) => termsBeforeLogin.once("ANSWER", resolve));
  if (!isAccepted) throw new UserCancelledError();
};

const acceptTermsBeforeLogin = (): AppThunk => (dispatch) => {
  termsBeforeLogin.emit("ANSWER", true);
  dispatch(consentsAcceptSuccess({ type: "terms_and_conditions", hasAcceptedBeforeLogin: true }));
};

const leaveTerms = () => termsBeforeLogin.emit("ANSWER", false);

export const PageThunks = {
  showPage,
  tellAccountOfTerms,
  passAgeGate,
  acceptConsents,
  showOverlay,
  acceptTermsBeforeLogin,
  leaveTerms,
};
