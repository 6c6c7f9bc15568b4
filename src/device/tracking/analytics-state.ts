import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import {
  profileConnectError,
  profileEmailConnectActivationLinkInvalidError,
  profileEmailConnectSuccess,
  profileEmailManualConnectStart,
  profileEmailSwitchConfirmationAbort,
  profileEmailSwitchStart,
  profileTooManyConnectsError,
} from "#accounts/connect/profiles-actions.ts";
import { ConnectType } from "#accounts/connect/profiles-records.ts";
import { endsBonus } from "#bonuses/bonus-actions.ts";
import { wrapperOutOfCredits } from "#game/bridge/wrapper-actions.ts";
import { GamePlayActions } from "#game/session/game-play-actions.ts";
import { shopPurchaseSuccess } from "#shop/purchase/purchase-actions.ts";

/** What is worth an analytics event only once. */
export interface AnalyticsState {
  /** Running out of credits counts again after the player got some, or entered another game. */
  shouldTrackOutOfCredits: boolean;
  /** The player has asked for an e-mail login by hand and has not got it yet. */
  shouldTrackManualEmailActivation: boolean;
}

const initialState: AnalyticsState = {
  shouldTrackOutOfCredits: true,
  shouldTrackManualEmailActivation: false,
};

export const analyticsReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(wrapperOutOfCredits, (state) => {
      state.shouldTrackOutOfCredits = false;
    })
    .addCase(profileEmailManualConnectStart, (state) => {
      state.shouldTrackManualEmailActivation = true;
    })
    .addMatcher(isAnyOf(endsBonus, shopPurchaseSuccess, GamePlayActions.enter), (state) => {
      state.shouldTrackOutOfCredits = true;
    })
    .addMatcher(isAnyOf(profileTooManyConnectsError, profileConnectError), (state, { payload }) => {
      if (payload.connectType === ConnectType.EMAIL) state.shouldTrackManualEmailActivation = false;
    })
    .addMatcher(
      isAnyOf(
        profileEmailConnectSuccess,
        profileEmailSwitchStart,
        profileEmailSwitchConfirmationAbort,
        profileEmailConnectActivationLinkInvalidError,
      ),
      (state) => {
        state.shouldTrackManualEmailActivation = false;
      },
    );
});
