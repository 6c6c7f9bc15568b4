/*
 * Shows the game's card beside an explanation, under a single button. What that button does
 * depends on whether the game named by the popup is also the one in play.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { GameCard } from "#lobby/cards/game-card.tsx";
import { goToLobby } from "#lobby/state/go-to-lobby-thunks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { selectGamePlayGameId } from "../session/game-play-state.ts";
import classes from "./game-not-supported-popup.module.css";

/** The player has tapped a game that this device can't run. */
export default function GameNotSupportedPopup({ gameId }: PopupProps<"game-not-supported">) {
  const dispatch = useAppDispatch();
  // The popup can also come up for a game that isn't being played, so the ids are compared; that
  // some game is in play isn't enough.
  const isInPlay = useAppSelector(selectGamePlayGameId) === gameId;
  // From the game itself the way leads to the lobby, with the reason and the id. Elsewhere the
  // player stays put, and the popup is hidden by its name and `gameId`.
  const close = () =>
    dispatch(
      isInPlay
        ? goToLobby({ type: "game-not-supported", data: { gameId } })
        : UiActions.hidePopup("game-not-supported", { gameId }),
    );
  return (
    <PopupShellNew styleCSS="popup-yellow" styles={classes} buttonTextKey="common.ok" onAction={close}>
      <div className={classes.row}>
        <div>
          <GameCard gameId={gameId} isShowingDeviceNotSupportedAllowed />
        </div>
        <p>{t("popups.blacklisted.game.start.error")}</p>
      </div>
    </PopupShellNew>
  );
}
