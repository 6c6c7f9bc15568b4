/*
 * Shows one goal as a row of icon, game title and task. A reached goal swaps both its icon and its
 * text, whatever its type; an open one takes its icon from the type and its text from the
 * remaining amount.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import type { TourGoalRecord } from "../../competition-records.ts";
import { getSlotTourGoalText } from "../slot-tour-goal-text.tsx";
import { GoalIcon } from "./goal-icon.tsx";
import classes from "./tour-goal-row.module.css";

/** What the goal still asks for, and in which game. */
export function TourGoalRow({ tourGoal }: { tourGoal: TourGoalRecord }) {
  const { gameId, type, completed } = tourGoal;
  // A game that isn't in the store leaves the title empty.
  const gameTitle = useAppSelector((state) => selectGameById(gameId)(state)?.title);
  return (
    <div className={classes.goal}>
      <GoalIcon styleCSS={completed ? "complete" : type} />
      <div className={classes.title}>{gameTitle}</div>
      <div className={classes.task}>
        {completed ? t("popups.slotTours.goalAlreadyCompleted.title") : getSlotTourGoalText(tourGoal)}
      </div>
    </div>
  );
}
