/*
 * Tells the player that a screenshot can't be shown, and offers its game instead. Both ways out
 * hide the popup; the main button then also highlights or starts the game, with the lobby as its
 * origin.
 */
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch } from "#core/store/hooks.ts";
import { GameCard } from "#lobby/cards/game-card.tsx";
import { GameHighlight } from "#lobby/highlight/game-highlight-thunks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import classes from "./screenshot-unavailable-popup.module.css";

/** The picture is gone. The game that it showed is still there. */
export default function ScreenshotUnavailablePopup({ gameId }: PopupProps<"screenshot-unavailable">) {
  const dispatch = useAppDispatch();
  // The popup is hidden by its name together with the `gameId` that it was given.
  const close = () => dispatch(UiActions.hidePopup("screenshot-unavailable", { gameId }));
  // The popup is told to go first, so that it doesn't stay behind when the lobby moves to the game
  // or the game starts.
  const play = () => {
    close();
    dispatch(GameHighlight.highlightOrStartGame({ gameId, gameStartOrigin: "lobby" }));
  };
  return (
    <PopupShellNew
      styleCSS="popup-custom-bg"
      styles={classes}
      buttonTextKey="common.playNow"
      onAction={play}
      onActionCloseBtn={close}
    >
      <h1>{t("popups.screenshotPinwall.screenshotNotAvailable.header")}</h1>
      <div className={classes.row}>
        <div>
          <GameCard gameId={gameId} />
        </div>
        <p>
          <Markup text="popups.screenshotPinwall.screenshotNotAvailable.body" />
        </p>
      </div>
    </PopupShellNew>
  );
}
