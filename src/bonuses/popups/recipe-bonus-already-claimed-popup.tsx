/*
 * Tells the player that a voucher's bonus was collected before, and when. Nothing is claimed here:
 * the bonus comes in through the props, not from the store, and the one button just closes the
 * popup. The bonus may be missing; then the title and the button are all that is left. The date
 * has a condition of its own, as a bonus can come without claimedAt.
 */
import { formatDate } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { readServerDate } from "#core/time/server-dates.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { bonusHasAvatar } from "../bonus-records.ts";
import { BonusPopupHooks } from "../rewards/bonus-popup-hooks.ts";
import { ExtendBonusReward } from "../rewards/extend-bonus-reward.tsx";
import classes from "./recipe-bonus-already-claimed-popup.module.css";

type ClaimedProps = PopupProps<"recipe-bonus-already-claimed">;

/** The player has had what the voucher is for. */
export default function RecipeBonusAlreadyClaimedPopup({ bonusId, bonusType, bonus }: ClaimedProps) {
  const dispatch = useAppDispatch();
  // Called before it is known whether there is a bonus, because a hook has to run on each render.
  const { popupStyleCSS, sideDecorationCSS } = BonusPopupHooks.useSelectPopupShellStyles(bonus);
  // Passes on all three props that the popup was opened with, the whole bonus included.
  const close = () =>
    dispatch(UiActions.hidePopup("recipe-bonus-already-claimed", { bonusId, bonusType, bonus }));
  return (
    <PopupShellNew
      styles={classes}
      styleCSS={popupStyleCSS}
      sideDecorationCSS={sideDecorationCSS}
      buttonTextKey="common.ok"
      onAction={close}
    >
      <h1>{t("popups.linkBonusAlreadyClaimed.title")}</h1>
      {bonus && (
        <div className={classes.box}>
          <div className={classes.shrink}>
            <ExtendBonusReward
              credits={bonus.credits}
              levelXp={bonus.levelXp}
              tickets={bonus.tickets}
              hasAvatar={bonusHasAvatar(bonus)}
            />
          </div>
        </div>
      )}
      {bonus?.claimedAt && (
        <p className={classes.timestamp}>
          {t("popups.linkBonusAlreadyClaimed.onDate", { date: formatDate(readServerDate(bonus.claimedAt)) })}
        </p>
      )}
    </PopupShellNew>
  );
}
