import type { UnknownAction } from "@reduxjs/toolkit";
import { ExtendBonusReward } from "../rewards/extend-bonus-reward.tsx";
import { BonusClaimPopupLayout, type BonusClaimPopupLayoutProps } from "./bonus-claim-popup-layout.tsx";
import { useClaim } from "./use-claim.ts";

type ClaimBonusPopupProps = Pick<
  BonusClaimPopupLayoutProps,
  "bonusId" | "footerType" | "rateMeOrigin" | "title" | "description"
> & {
  /** Closes the popup that this is the body of. */
  hide: UnknownAction;
};

/** Tells what the bonus is for, and lets the player collect it. */
export function ClaimBonusPopup({ hide, ...layout }: ClaimBonusPopupProps) {
  const { bonus, controls } = useClaim(layout.bonusId, hide);
  return (
    <BonusClaimPopupLayout
      {...layout}
      {...controls}
      renderReward={
        bonus && <ExtendBonusReward credits={bonus.credits} levelXp={bonus.levelXp} tickets={bonus.tickets} />
      }
    />
  );
}
