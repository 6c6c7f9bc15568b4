/*
 * Builds the sentence for an open goal: the goal's type picks a phrase, and the phrase's `value`
 * token becomes a component with the remaining amount.
 */
import { phrase } from "#core/i18n/i18n.ts";
import { replaceTokensWithComponents } from "#core/i18n/markup.tsx";
import { getRemainingAmount } from "#core/i18n/text-builders.ts";
import { lookUp } from "#core/utils/shapes.ts";
import type { TourGoalRecord } from "../competition-records.ts";
import { SlotTourGoalValue } from "./slot-tour-goal-value.tsx";

const slotTourGoals = {
  spin_more: "common.slotTours.spin",
  bet_more: "common.slotTours.stake",
  win_more: "common.slotTours.win",
} as const;

/** Nothing for a goal of a kind that only a newer app knows. */
export const getSlotTourGoalText = (goal: TourGoalRecord) => {
  const key = lookUp(slotTourGoals, goal.type);
  // The phrase stays raw until here, as the token is filled with an element and not with a string.
  return (
    key &&
    replaceTokensWithComponents(phrase(key), {
      value: { component: SlotTourGoalValue, props: { value: getRemainingAmount(goal) } },
    })
  );
};
