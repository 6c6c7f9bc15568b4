/*
 * Picks the texts for the intro from the session's mode, the slot tour's goals and the game's
 * tags. The first case that fits wins, and an empty list means that there is nothing to tell.
 */
import { SlotTourSelectors } from "#competitions/slot-tours/slot-tour-selectors.ts";
import { t } from "#core/i18n/i18n.ts";
import { getSlotTourGameIntroText } from "#core/i18n/text-builders.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import type { GameRecord } from "#lobby/state/game-records.ts";
import { selectGameSessionData } from "../game-play-state.ts";

/** What this session is played for. */
export function useSessionNotes({ id, tags }: GameRecord) {
  const gameMode = useAppSelector(selectGameSessionData)?.gameMode;
  const goals = [...useAppSelector(SlotTourSelectors.goalsPerGameId).values()];
  const goal = goals.find(({ gameId }) => gameId === id);
  // Counts over the whole tour, not this game alone: 2 of 5 gives the goal's text and the count, 5
  // of 5 a single text.
  const goalsReached = goals.filter(({ completed }) => completed).length;

  // Without a goal for this game, a tour session falls through to the tags.
  if (gameMode === "slot-tour" && goal) {
    return goalsReached === goals.length
      ? [t("overlays.gameIntro.slotTours.allGoals")]
      : [
          getSlotTourGameIntroText(goal),
          t("overlays.gameIntro.slotTours.goalsToGo", { number1: goalsReached, number2: goals.length }),
        ];
  }
  if (gameMode === "arcade-room") {
    return [t("overlays.gameIntro.ArcadeRoom.title"), t("overlays.gameIntro.ArcadeRoom.rule")];
  }
  return tags.includes("beta") ? [t("overlays.gameIntro.beta.description")] : [];
}
