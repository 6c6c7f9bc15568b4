/*
 * Asks whether the player wants to go on with a game that is still open, and serves two popup
 * types that differ in their texts and in what a "no" does. Either answer first hides the popup
 * and then hands the game over to a session thunk.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { CachedImage } from "#ui-kit/pictures/cached-image.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { GameSessionThunks } from "../game-session-thunks.ts";
import classes from "./resume-game-session-popup.module.css";

type ResumeGameSessionProps = PopupProps<"resume-game-session" | "error-game-session-already-exists">;

/** A game is still open, from an earlier time or on another device. */
export default function ResumeGameSessionPopup({ gameId, popupType }: ResumeGameSessionProps) {
  const dispatch = useAppDispatch();
  // The game may be missing from the store. The card then has no picture address, while the cache
  // path still works out, since it needs the id alone.
  const game = useAppSelector(selectGameById(gameId));
  const isOpenElsewhere = popupType === "error-game-session-already-exists";
  // `popupType` is passed on because the popup may be open under either type; a fixed name would
  // miss the other one.
  const resume = () => {
    dispatch(UiActions.hidePopup(popupType, { gameId }));
    dispatch(GameSessionThunks.resumeOpenGame(gameId));
  };
  // For a game open elsewhere, "no" just leaves. Otherwise it gives the unfinished session up: the
  // game is stopped, the open session is forgotten, and the server is asked whether it has
  // finished the game.
  const decline = () => {
    dispatch(UiActions.hidePopup(popupType, { gameId }));
    dispatch(
      isOpenElsewhere ? GameSessionThunks.leave() : GameSessionThunks.closeResumeableGameSession(gameId),
    );
  };
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-custom-bg"
      buttonTextKey="common.no"
      onAction={decline}
      buttonSecondTextKey="common.yes"
      onSecondAction={resume}
    >
      {isOpenElsewhere && <h1>{t("popups.error.gameSessionAlreadyExists.headline")}</h1>}
      <div className={classes.content}>
        <div className={classes.card}>
          <CachedImage
            src={game?.iconSquareUrl ?? undefined}
            cachePath={replaceToken(ImageCachePaths.GAME_ICON, "gameId", gameId)}
          />
        </div>
        <div className={classes.text}>
          {isOpenElsewhere
            ? t("popups.error.gameSessionAlreadyExists.description", { break: "\n" })
            : t("popups.resumeGameSession.description")}
        </div>
      </div>
    </PopupShellNew>
  );
}
