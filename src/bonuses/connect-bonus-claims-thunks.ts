/** Claims after which something else follows, and the bonuses for signing in. */
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { BetThunks } from "#game/session/bets/bet-thunks.ts";
import { isGameEmbedded } from "#game/session/game-play-state.ts";
import type { PopupData } from "#overlays/ui-records.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { PlayerProfileThunks } from "#profile/player-profile-thunks.ts";
import { BonusClaims, claim } from "./bonus-claims-thunks.ts";
import type { ConnectBonusType } from "./bonus-records.ts";

/** Rejects when the server didn't answer. A player who has had this bonus gets none. */
const award =
  (type: ConnectBonusType): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { bonus } = await ApiClient.awardConnectBonus(type);
    if (bonus) dispatch(BonusClaims.receive(bonus));
  };

/** The player may go on with the highest bet of the new level. Gives whether the bonus is the player's now. */
const claimLevelUpAndSetMaxBet =
  (bonusId: number, shouldSetMaxBet: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isClaimed = await dispatch(claim(bonusId));
    if (isClaimed && shouldSetMaxBet && isGameEmbedded(getState())) dispatch(BetThunks.setMaxBetInGame());
    return isClaimed;
  };

/** From the story of a recipe, which gives way to the avatars when one of them is new. Who has left it isn't called back. */
const claimAndShowAvatars =
  (bonusId: number, hasAvatar: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isClaimed = await dispatch(claim(bonusId));
    if (!isClaimed || !hasAvatar || !popupTypesAsList(getState()).includes("bonus-recipe-story")) return;
    dispatch(UiActions.hidePopup("bonus-recipe-story", { bonusId }));
    dispatch(PlayerProfileThunks.showOverlay("avatars"));
  };

type ClaimSuccess = PopupData["bonus-claim-success"];

const hideClaimSuccess = (bonusId: number, rateMeOrigin: ClaimSuccess["rateMeOrigin"]) =>
  UiActions.hidePopup("bonus-claim-success", { bonusId, rateMeOrigin });

export const ConnectBonusClaims = {
  award,
  claimLevelUpAndSetMaxBet,
  claimAndShowAvatars,
  hideClaimSuccess,
};
