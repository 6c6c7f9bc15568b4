/*
 * Lets the player choose one kind of error and report it for the given game and version. The
 * choice lives in the component alone, and until there is one the button looks inactive and does
 * nothing. Reporting leaves the rest to `reportErrorFromPopup`, which also hides this popup and
 * opens the next; the close button just hides it.
 */
import { useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { selectGameVersions } from "#lobby/state/game-versions-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { RadioClick } from "#ui-kit/toggles/radio-click.tsx";
import classes from "./report-game-error-popup.module.css";
import { GAME_ERROR_TEXTS, type GameErrorCode, reportErrorFromPopup } from "./report-game-error-thunks.ts";

/**
 * The order of the keys is the order of the radio buttons. `Object.keys` gives plain strings,
 * hence the cast.
 */
const ERROR_CODES = Object.keys(GAME_ERROR_TEXTS) as GameErrorCode[];

/** The player tells what is wrong with the running game. */
export default function ReportGameErrorPopup({ gameId, gameVersionId }: PopupProps<"report-game-error">) {
  const dispatch = useAppDispatch();
  const game = useAppSelector(selectGameById(gameId));
  // There may be no versions for the game, or none with this id. Then the line with title and
  // version is left out, and the report can still be sent.
  const version = useAppSelector(selectGameVersions)[gameId]?.find(({ id }) => id === gameVersionId);
  const [errorCode, setErrorCode] = useState<GameErrorCode>();
  return (
    <PopupShellNew
      styleCSS="popup-yellow"
      buttonTextKey="popups.blacklisted.game.report.button"
      buttonStyle={errorCode ? "small" : "small-inactive"}
      onAction={() => errorCode && dispatch(reportErrorFromPopup({ gameId, errorCode, gameVersionId }))}
      onActionCloseBtn={() => dispatch(UiActions.hidePopup("report-game-error", { gameId, gameVersionId }))}
    >
      <h1>{t("game.slotui.settings.reportError")}</h1>
      {game && version?.slotClientVersion && (
        <p>
          {game.title} ({version.slotClientVersion})
        </p>
      )}
      {ERROR_CODES.map((code) => (
        <div key={code} className={classes.row}>
          <RadioClick id={code} checked={code === errorCode} onChange={() => setErrorCode(code)}>
            {t(GAME_ERROR_TEXTS[code])}
          </RadioClick>
        </div>
      ))}
    </PopupShellNew>
  );
}
