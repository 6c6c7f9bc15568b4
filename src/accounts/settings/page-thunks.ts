/** The pages on which the player agrees to what the law asks for, before anything else happens. */
import { selectSettings } from "#core/settings/settings-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { Emitter } from "#core/utils/emitter.ts";
import {
  ageGatePageShow,
  termsAndConditionsPageHide,
  termsAndConditionsPageShow,
} from "#overlays/ui-actions.ts";
import { ConsentThunks } from "./consent-thunks.ts";
import type { ConsentType } from "./consents-records.ts";
import { hasAcceptedLatest } from "./consents-state.ts";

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

export const PageThunks = { showPage, passAgeGate, acceptConsents };
