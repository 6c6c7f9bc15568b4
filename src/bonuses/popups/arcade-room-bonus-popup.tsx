/*
 * Shows the game, the rank and the credits of a bonus won in an arcade room. The claim hook
 * supplies both the bonus and the popup's controls, and gets the action that hides this very
 * popup. The title is drawn even while the bonus isn't there.
 */
import { Rank } from "#competitions/arcade-room/overlay/rank.tsx";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import type { BonusRecord } from "../bonus-records.ts";
import { ExtendBonusReward } from "../rewards/extend-bonus-reward.tsx";
import classes from "./arcade-room-bonus-popup.module.css";
import { useClaim } from "./use-claim.ts";

/** One of the player's scores has won in an arcade room. */
export default function ArcadeRoomBonusPopup({ bonusId }: PopupProps<"arcade-room-bonus">) {
  const hide = UiActions.hidePopup("arcade-room-bonus", { bonusId });
  const { bonus, controls } = useClaim(bonusId, hide);
  return (
    <PopupShellNew styles={classes} styleCSS="popup-custom-bg" {...controls}>
      <h1>{t("popups.ArcadeRoom.bonus.title")}</h1>
      {bonus?.type === "arcade_room" && <Result {...bonus} />}
    </PopupShellNew>
  );
}

/**
 * A component of its own, so that its hook runs only once there is a bonus with a gameId. All
 * fields other than gameId and credits are passed on to Rank.
 */
const Result = ({ gameId, credits, ...place }: BonusRecord<"arcade_room">) => (
  <>
    <div className={classes["game-title"]}>{useAppSelector(selectGameById(gameId))?.title}</div>
    <Rank {...place} />
    <ExtendBonusReward credits={credits} />
  </>
);
