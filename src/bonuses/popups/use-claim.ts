import type { UnknownAction } from "@reduxjs/toolkit";
import { useAppDispatch } from "#core/store/hooks.ts";
import type { PopupShellProps } from "#ui-kit/popups/popup-shell-new.tsx";
import { BonusClaims } from "../bonus-claims-thunks.ts";
import { BonusHooks } from "../rewards/bonus-hooks.ts";

/**
 * What the popup of a bonus stands on: the bonus, and the controls that claim it. The popup stays until the bonus is
 * the player's. Only when a claim has failed, and the next one may fail as well, is there another way out; the bonus
 * is offered again later.
 */
export function useClaim(bonusId: number, hide: UnknownAction, buttonSize: "small" | "medium" = "medium") {
  const dispatch = useAppDispatch();
  const bonus = BonusHooks.useSelectById(bonusId);
  const controls: Partial<PopupShellProps> = {
    buttonTextKey: "common.claim",
    buttonStyle: bonus?.claimState === "CLAIMING" ? `${buttonSize}-loading` : buttonSize,
    onAction: () => void dispatch(BonusClaims.claimById(bonusId)),
    onActionCloseBtn: !bonus || bonus.hasClaimFailed ? () => void dispatch(hide) : undefined,
  };
  return { bonus, controls };
}
