import { LevelStarXpBar } from "../avatars/level-star-xp-bar.tsx";

/** The player's level and experience in the top bar. */
export const Xp = () => <LevelStarXpBar />;
