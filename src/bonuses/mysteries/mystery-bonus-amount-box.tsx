import { useEffect, useEffectEvent } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { BonusReward } from "#ui-kit/amounts/bonus-reward.tsx";
import { ButtonBar } from "#ui-kit/controls/button-bar.tsx";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { BonusClaims } from "../bonus-claims-thunks.ts";
import { BonusHooks } from "../rewards/bonus-hooks.ts";

/** Closes itself when the bonus is the player's, also when it was collected elsewhere. */
export function MysteryBonusAmountBox({ bonusId, onHide }: { bonusId: number; onHide: () => void }) {
  const dispatch = useAppDispatch();
  const bonus = BonusHooks.useSelectById(bonusId);
  const isOver = !bonus || bonus.claimState === "CLAIMED";
  const hide = useEffectEvent(onHide);
  useEffect(() => {
    if (isOver) hide();
  }, [isOver]);
  return (
    <div>
      <ButtonBar
        label={t("common.claim")}
        loading={bonus?.claimState === "CLAIMING"}
        onAction={() => dispatch(BonusClaims.claimById(bonusId))}
      >
        <BonusReward credits={bonus?.credits ?? 0} />
      </ButtonBar>
      {/* Who can't collect it now can leave: it is offered again later. */}
      {bonus?.hasClaimFailed && <CloseButton styleCSS="popup" onAction={onHide} />}
    </div>
  );
}
