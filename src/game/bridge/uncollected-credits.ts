/** The game has a win, or free games, that the player hasn't got yet. A restart of the app doesn't forget it. */
import { LocalStore } from "#core/storage/local-store.ts";

export const hasUncollectedCredits = () => LocalStore.getBoolean("GAME_HAS_UNCOLLECTED_CREDITS", false);

export function setUncollectedCredits(value: boolean) {
  if (value !== hasUncollectedCredits()) LocalStore.setBoolean("GAME_HAS_UNCOLLECTED_CREDITS", value);
}
