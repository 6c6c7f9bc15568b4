/*
 * Looks up the slot tour goal of the game being played and draws its text in a bubble. Both the
 * game and the goals come from the store, so the caller passes only the alignment.
 */
import { getSlotTourGoalText } from "#competitions/slot-tours/slot-tour-goal-text.tsx";
import { SlotTourSelectors } from "#competitions/slot-tours/slot-tour-selectors.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectGamePlayGameId } from "#game/session/game-play-state.ts";
import { Label } from "../label.tsx";
import type { TooltipAlignment } from "../tooltip-records.ts";
import classes from "./slot-tour-goal-tooltip.module.css";

/** What the tour asks of the player in this game. */
export function SlotTourGoalTooltip({ labelAlignment }: { labelAlignment: TooltipAlignment }) {
  const gameId = useAppSelector(selectGamePlayGameId);
  // A game without a goal gives undefined here, and then not even an empty bubble is drawn.
  const goal = useAppSelector(SlotTourSelectors.goalsPerGameId).get(gameId);
  return (
    goal && (
      <Label styles={classes} styleCSS={labelAlignment}>
        <div className={classes[goal.type]}>
          <p>{getSlotTourGoalText(goal)}</p>
        </div>
      </Label>
    )
  );
}
