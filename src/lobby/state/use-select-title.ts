import { useAppSelector } from "#core/store/hooks.ts";
import { selectGameById } from "./game-state.ts";

/** Nothing until the game is loaded. */
export const useSelectTitle = (gameId: number) => useAppSelector(selectGameById(gameId))?.title;
