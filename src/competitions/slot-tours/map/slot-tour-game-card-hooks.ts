/** What a goal's card on the map looks like, and whether it leads into its game. */
import { useAppSelector } from "#core/store/hooks.ts";
import { useSelectIsPlayingInGameMode } from "#game/session/use-select-is-playing-in-game-mode.ts";
import type { TourGoalRecord } from "../../competition-records.ts";
import { SlotTourSelectors } from "../slot-tour-selectors.ts";

/**
 * A waiting bonus means that the tour is over, so the card stops glowing even while the session
 * still runs.
 */
export function useSelectShouldGameCardGlow(gameId: number) {
  const isTourSession = useAppSelector(
    (state) => !SlotTourSelectors.hasBonus(state) && SlotTourSelectors.isPlayingSlotTourGame(state),
  );
  // Narrows the glow to the card of the game being played; the check above holds for the tour as a
  // whole.
  const isPlayed = useSelectIsPlayingInGameMode(gameId, "slot-tour");
  return isTourSession && isPlayed;
}

export function useSelectShouldStartGame({ completed }: TourGoalRecord) {
  const isOver = useAppSelector(SlotTourSelectors.hasBonus);
  return !isOver && !completed;
}

export function useSelectIconConclusionCSS({ completed }: TourGoalRecord) {
  const isOver = useAppSelector(SlotTourSelectors.hasBonus);
  // Reached is asked first, so a reached goal keeps its check when the tour ends with others open.
  if (completed) return "checked-stroke";
  return isOver ? "fail-stroke" : undefined;
}
