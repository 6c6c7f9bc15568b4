/** The game has a win, or free games, that the player hasn't got yet. A restart of the app doesn't forget it. */
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import { isBoolean } from "#core/utils/shapes.ts";

const GAME_HAS_UNCOLLECTED_CREDITS = storedKey("GAME_HAS_UNCOLLECTED_CREDITS", isBoolean);

export const hasUncollectedCredits = () => LocalStore.getBoolean(GAME_HAS_UNCOLLECTED_CREDITS, false);

export function setUncollectedCredits(value: boolean) {
  if (value !== hasUncollectedCredits()) LocalStore.setBoolean(GAME_HAS_UNCOLLECTED_CREDITS, value);
}
