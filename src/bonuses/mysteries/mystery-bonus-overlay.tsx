/*
 * Shows the celebration over the reels, plays its sound and places the claim box in it. The
 * overlay doesn't watch the bonus itself: the box calls onHide once the bonus is claimed or gone,
 * or when the player closes it after a failed claim.
 */
import { useEffect } from "react";
import { useAppDispatch } from "#core/store/hooks.ts";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import { ReelsMiddle } from "#game/screens/celebrations/reels-middle.tsx";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { MysteryBonusAmountBox } from "./mystery-bonus-amount-box.tsx";
import classes from "./mystery-bonus-overlay.module.css";

/** The player has found the hidden bonus. Only collecting it ends the celebration. */
export default function MysteryBonusOverlay({ bonusId }: OverlayProps<"mystery-bonus">) {
  const dispatch = useAppDispatch();
  // Runs on mounting and not on each render. What playAppSound returns goes to React as the
  // effect's cleanup, so it has to be a function or undefined.
  useEffect(() => SoundPlayer.playAppSound("mystery_bonus"), []);
  return (
    <ReelsMiddle>
      <div className={classes.rays}>
        <div />
      </div>
      <div className={classes.glow} />
      <div className={classes.gift} />
      <div className={classes.header} />
      <div className={classes.title} />
      <div className={classes.smoke}>
        <div />
      </div>
      <div className={classes["amount-box"]}>
        <MysteryBonusAmountBox
          bonusId={bonusId}
          onHide={() => dispatch(UiActions.hideOverlay("mystery-bonus", { bonusId }))}
        />
      </div>
    </ReelsMiddle>
  );
}
