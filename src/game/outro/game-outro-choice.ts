/** Chooses what the player is offered on leaving a game: one thing at most, and never the same twice in a row. */
import type { RootState } from "#core/store/root-state.ts";
import { GAME_OUTRO_BOX_TYPES, type GameOutroBoxType, isMiscBox } from "./game-outro-records.ts";
import { isMiscDue, outroRules } from "./game-outro-rules.ts";
import { selectGameOutro } from "./game-outro-state.ts";

export function chooseOutroBox(state: RootState, now: number): GameOutroBoxType | undefined {
  const outro = selectGameOutro(state);
  const suits = (type: GameOutroBoxType) => type !== outro.get("boxType") && outroRules[type](state, now);
  const first = GAME_OUTRO_BOX_TYPES.find((type) => !isMiscBox(type) && suits(type));
  if (first || !isMiscDue(state)) return first;

  // The others take turns. When all have had theirs, it begins again.
  const others = GAME_OUTRO_BOX_TYPES.filter(isMiscBox).filter(suits);
  return others.find((type) => !outro.get("shownMiscBoxTypes").has(type)) ?? others[0];
}
