/*
 * Lists one row for each entry of HIGHROLLER_LEVELS, with the bet limit read from the player's
 * level in the store. The sentence above the rows depends on whether a high-roller level is being
 * played.
 */
import { HIGHROLLER_LEVELS } from "#core/constants.ts";
import { formatCredits } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectGameSessionHighrollerLevel } from "#game/session/game-play-state.ts";
import { selectLevel } from "#profile/level-state.ts";
import { Label } from "../label.tsx";
import type { TooltipAlignment } from "../tooltip-records.ts";
import classes from "./highroller-levels-xp-tooltip.module.css";

/** The highest bet of each high-roller level at the player's own level. */
export function HighrollerLevelsXpTooltip({ labelAlignment }: { labelAlignment: TooltipAlignment }) {
  // The limits are separate fields named after the level number: number 2 reads
  // highrollerLevel2MaxBet. A field that is null or undefined is shown as a formatted 0, so its
  // row stays.
  const level = useAppSelector(selectLevel);
  // Any falsy value, 0 included, selects the lobby sentence.
  const playedLevel = useAppSelector(selectGameSessionHighrollerLevel);
  return (
    <Label styles={classes} styleCSS={labelAlignment}>
      <div className={classes.box}>
        <p className={classes.info}>
          {playedLevel
            ? t("popups.xp.maxBet.inGame.tooltip", { number: playedLevel })
            : t("popups.xp.maxBet.lobby.tooltip")}
        </p>
        {HIGHROLLER_LEVELS.map((number) => (
          <p key={number} className={classes["highroller-level"]}>
            {t("common.highrollerLevel.colons", { number })}
            <span className={classes.value}>
              {formatCredits(level[`highrollerLevel${number}MaxBet`] ?? 0)}
            </span>
          </p>
        ))}
      </div>
    </Label>
  );
}
