/*
 * Shows fixed texts, a row of stars and one button. The box reads nothing from the store and keeps
 * no state of its own: a tap dispatches the rate thunk with the game's id, and all that follows
 * from the tap is up to that thunk.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { MessageBox } from "#ui-kit/frames/message-box.tsx";
import { GameOutroBoxActions } from "../game-outro-box-thunks.ts";
import type { OutroBoxProps } from "./game-outro-box.tsx";
import classes from "./rate-me-reminder-box.module.css";

/** Asks a player in a good mood to rate the app. */
export function RateMeReminderBox({ gameId }: OutroBoxProps) {
  const dispatch = useAppDispatch();
  return (
    <MessageBox styleCSS="box-with-coins" title={t("overlays.gameOutro.rateMeReminderBox.title")}>
      <div className={classes["rate-me-stars"]} />
      <h3>{t("overlays.gameOutro.rateMeReminderBox.description")}</h3>
      <div className={classes["rate-me-buttons-container"]}>
        <Button styleCSS="medium" onAction={() => dispatch(GameOutroBoxActions.rate(gameId))}>
          {t("overlays.preferences.rate.title")}
        </Button>
      </div>
    </MessageBox>
  );
}
