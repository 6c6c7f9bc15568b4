/*
 * Tells the player that a bet was too high, and shows that bet as formatted credits. It corrects
 * nothing itself: its button merely hides the popup again.
 */
import { formatCredits } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import classes from "./unlimited-maxbet-error-popup.module.css";

/** The game has let the player bet more than the level allows. The app has lowered the bet already. */
export default function UnlimitedMaxbetErrorPopup({ currentBet }: PopupProps<"unlimited-maxbet-error">) {
  // `currentBet` serves twice: as the sum in the title, and as part of what `hidePopup` is given,
  // so both have to stay the same value.
  const dispatch = useAppDispatch();
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-multicolour"
      buttonTextKey="popups.maxBetError.button"
      onAction={() => dispatch(UiActions.hidePopup("unlimited-maxbet-error", { currentBet }))}
    >
      <div className={classes.lock} />
      <h2>
        {t("popups.maxBetError.title")}
        <span className={classes.maxbet}>{formatCredits(currentBet)}</span>
      </h2>
      <p>{t("popups.maxBetError.description")}</p>
    </PopupShellNew>
  );
}
