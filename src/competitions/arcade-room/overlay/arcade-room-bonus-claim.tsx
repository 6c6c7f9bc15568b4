/*
 * Draws the claim button for one submission's bonus, or nothing while the store holds no such
 * bonus. A press dispatches the claim with the bonus's id, and the button's loading look comes
 * back from the bonus's claim state in the store, not from local state.
 */
import { BonusClaims } from "#bonuses/bonus-claims-thunks.ts";
import { BonusGroupSelectors } from "#bonuses/bonus-group-selectors.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { BonusReward } from "#ui-kit/amounts/bonus-reward.tsx";
import { ButtonBar } from "#ui-kit/controls/button-bar.tsx";

type ArcadeRoomBonusClaimProps = { submissionId: number; arcadeRoomId: number };

/** Under a submission that has won, until its bonus is collected. */
export function ArcadeRoomBonusClaim({ submissionId, arcadeRoomId }: ArcadeRoomBonusClaimProps) {
  const dispatch = useAppDispatch();
  // Bonuses are grouped by room. A room without an entry gives undefined, which ends like a failed
  // search.
  const bonus = useAppSelector(BonusGroupSelectors.arcadeRoomBonusesPerRoomId)
    .get(arcadeRoomId)
    ?.find(({ arcadeRoomUserSubmissionId }) => arcadeRoomUserSubmissionId === submissionId);
  if (!bonus) return null;
  return (
    <ButtonBar
      buttonType="medium"
      buttonBarDisplayCSS="left"
      label={t("common.claim")}
      loading={bonus.claimState === "CLAIMING"}
      onAction={() => dispatch(BonusClaims.claimById(bonus.id))}
    >
      <BonusReward credits={bonus.credits} bonusValueStyleCSS="medium" coinStyleCSS="small-coin" />
    </ButtonBar>
  );
}
