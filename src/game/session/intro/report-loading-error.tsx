/*
 * Waits unseen for a delay taken from the settings, then shows a button that sends an error report
 * and opens a popup about it.
 */
import { useEffect, useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import classes from "./report-loading-error.module.css";

/** Offers to tell the makers when a game takes too long to load. */
export function ReportLoadingError() {
  const dispatch = useAppDispatch();
  const { gameLoadingReportErrorDelaySeconds } = useAppSelector(selectSettings).application;
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    // The setting is in seconds and the timer takes milliseconds: 20 becomes 20000.
    const timer = setTimeout(() => setIsLate(true), 1000 * gameLoadingReportErrorDelaySeconds);
    // An intro that closes in time takes its timer with it, and a changed delay starts the wait
    // anew.
    return () => clearTimeout(timer);
  }, [gameLoadingReportErrorDelaySeconds]);
  if (!isLate) return null;
  const report = () => {
    // Nothing has been thrown at this point, so the error is made just to carry the message into
    // the report.
    dispatch(GameListThunks.submitGameErrorReport(new Error("Loading takes too long")));
    dispatch(UiActions.showPopup("game-loading-error-submitted"));
  };
  return (
    <div className={classes["report-container"]}>
      {t("overlays.gameIntro.reportLoading")}
      <div className={classes["button-container"]}>
        <Button onAction={report}>{t("popups.blacklisted.game.report.button")}</Button>
      </div>
    </div>
  );
}
