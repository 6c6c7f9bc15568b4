import { path, sendRequest } from "#core/api/request.ts";
import { sendUntilHeard } from "#core/api/send-until-heard.ts";
import { isList, isNullable, isRecordOf } from "#core/utils/shapes.ts";
import type { PopupFooterType } from "#overlays/ui-records.ts";
import type { UserBalances } from "#profile/player-records.ts";
import type { ApiBonus, ConnectBonusType } from "./bonus-records.ts";
import type { ApiBonusRecipe } from "./promotion-records.ts";

export interface ClaimAnswer {
  user: UserBalances;
  /** What lies under the popup that confirms the claim. */
  footerType?: PopupFooterType;
  /** What the player waits for from now on, in the place of what was claimed. */
  nextBonus?: ApiBonus;
}

export const bonusesApi = {
  /** All that wait for the player, and what the player has without them. */
  fetchBonuses: () =>
    sendRequest<{
      bonuses: ApiBonus[];
      user: UserBalances;
      /** The next day's; a date. */
      nextDailyBonusAt?: string;
    }>("GET", path`v2/bonuses`, {}, { bonuses: isList, user: isRecordOf }),

  claimBonus: (bonusId: number) =>
    sendRequest<ClaimAnswer>("POST", path`v2/bonuses/${bonusId}/claim`, {}, { user: isRecordOf }),

  /** Gives none when the player has had it. */
  awardConnectBonus: (type: ConnectBonusType) =>
    sendUntilHeard("POST", path`v2/bonuses/award`, { type }, { bonus: isNullable(isRecordOf<ApiBonus>) }),

  fetchBonusRecipe: (bonusRecipeId: number) =>
    sendRequest(
      "GET",
      path`v2/bonus_recipes/${bonusRecipeId}`,
      {},
      { bonusRecipe: isRecordOf<ApiBonusRecipe> },
    ),

  /** Gives the bonus for the voucher. */
  startBonusRecipe: (bonusRecipeId: number, userVoucherId: number) =>
    sendUntilHeard(
      "POST",
      path`v2/bonus_recipes/${bonusRecipeId}/bonus`,
      {
        userVoucherId,
      },
      { bonus: isRecordOf<ApiBonus> },
    ),
};
