import { storedKey } from "#core/storage/local-store.ts";
import { isNumber } from "#core/utils/shapes.ts";

/** The bet that the player has chosen last, in whichever game. */
export const GAME_LAST_BET = storedKey("GAME_LAST_BET", isNumber);
