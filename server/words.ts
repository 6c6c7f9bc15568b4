/** What only the server says, in the languages of those who look after it. */
import type { Player } from "./people/players.ts";

export interface Words {
  en: string;
  de: string;
}

/** Gives the function that chooses for the player: English for one who speaks neither. */
export const wordsFor =
  ({ user }: Player) =>
  (words?: Words) =>
    words?.[user.localeLanguage === "de" ? "de" : "en"];
