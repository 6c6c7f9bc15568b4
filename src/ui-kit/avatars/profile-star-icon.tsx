import { addLegendaryPostfix } from "#core/utils/app-utils.ts";
import xpStar from "#styles/icons/xp-star.module.css";

type ProfileStarIconProps = { styleCSS: "big" | "small" | "small-top-bar"; isLegendary?: boolean };

/** A star that stands for the player's profile, without a level in it. */
export const ProfileStarIcon = ({ styleCSS, isLegendary = false }: ProfileStarIconProps) => (
  <span className={xpStar[`${styleCSS}${addLegendaryPostfix(isLegendary)}`]} />
);
