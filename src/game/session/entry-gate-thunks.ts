/** What keeps a player out of a game, and what tells it. */
import { isGuestAccount } from "#accounts/connect/profiles-state.ts";
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { wayTo } from "#chrome/inbound/inbound-records.ts";
import { FORCE_LEVEL } from "#core/constants.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { LocalGameSelectors } from "#device/local-games/local-game-selectors.ts";
import { GameFeatureSelectors } from "#lobby/game-features/game-features-selectors.ts";
import { presentGame } from "#lobby/highlight/present-game-thunks.ts";
import { GameSelectors } from "#lobby/state/game-selectors.ts";
import { overlay, popup } from "#overlays/shown-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUser, selectCurrentUserLevel } from "#profile/current-user-state.ts";
import { BetLimits } from "./bets/bet-limits.ts";
import type { GameStart } from "./game-session-records.ts";

/** A tour's games count only when they are entered by its map. */
const wayBackTo = ({ gameId, gameMode }: GameStart) =>
  gameMode === "slot-tour" ? wayTo("overlay", "slot-tours-hub") : wayTo("in_app_link", `games/${gameId}`);

/** A gift whose screen is on its way comes before the deal, and the welcome also when the player has gone on without it. */
const offerCredits = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const welcome = BonusSelectors.welcome(state);
  const shown = popup(state) ?? overlay(state);
  if (welcome && welcome.claimState !== "CLAIMED") dispatch(UiActions.showPopup("welcome-bonus"));
  else if (!shown || !("bonusId" in shown.data))
    dispatch(UiActions.showPopup("shop-hot-deal", { shopType: "INSTANT_DEAL" }));
};

/** Tells whether the player may enter. */
export const checkGameEntryGates =
  (start: GameStart, highrollerLevel: number): AppThunk<boolean> =>
  (dispatch, getState) => {
    const { gameId } = start;
    const state = getState();
    if (GameSelectors.notSupportedGameIds(state).includes(gameId)) {
      dispatch(UiActions.showPopup("game-not-supported", { gameId }));
      return false;
    }
    const { minBet = 0 } = BetLimits.selectBetLimitsPerHighrollerLevel(state)[highrollerLevel] ?? {};
    if (selectCurrentUser(state).credits < minBet) {
      dispatch(offerCredits());
      return false;
    }
    if (isGuestAccount(state) && selectCurrentUserLevel(state) >= FORCE_LEVEL) {
      dispatch(
        UiActions.showPopup("profile-connect", { type: "REGISTER_LEVEL_UP", wayBack: wayBackTo(start) }),
      );
      return false;
    }
    const isOpen =
      GameSelectors.playable(state).includes(gameId) || GameFeatureSelectors.perGameId(state).has(gameId);
    if (LocalGameSelectors.status(state)[gameId] !== "AVAILABLE" || !isOpen) {
      dispatch(presentGame(start));
      return false;
    }
    return true;
  };
