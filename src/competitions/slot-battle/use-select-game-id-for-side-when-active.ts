import { useAppSelector } from "#core/store/hooks.ts";
import { activeSlotBattleGameIds } from "./slot-battle-selectors.ts";

/** The side on which a game fights in the running battle. */
export function useSelectGameIdForSideWhenActive(gameId: number) {
  const [leftGameId, rightGameId] = useAppSelector(activeSlotBattleGameIds);
  if (gameId === leftGameId) return "left";
  return gameId === rightGameId ? "right" : undefined;
}
