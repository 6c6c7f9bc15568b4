import type { UnknownAction } from "@reduxjs/toolkit";
import { useAppDispatch } from "#core/store/hooks.ts";
import { BonusClaims } from "../bonus-claims-thunks.ts";
import { BonusHooks } from "../rewards/bonus-hooks.ts";

/**
 * What the popup of a bonus stands on: the bonus, and the controls that claim it. The popup stays until the bonus is
 * the player's. Only when a claim has failed, and the next one may fail as well, is there another way out; the bonus
 * is offered again later.
 */
export function useClaim(bonusId: number, hide: UnknownAction) {
  const dispatch = useAppDispatch();
  const bonus = BonusHooks.useSelectById(bonusId);
  return {
    bonus,
    isClaiming: bonus?.claimState === "CLAIMING",
    onAction: () => void dispatch(BonusClaims.claimById(bonusId)),
    onActionCloseBtn: bonus?.hasClaimFailed ? () => void dispatch(hide) : undefined,
  };
}
