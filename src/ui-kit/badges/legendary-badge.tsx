import { ELEMENT_IDS } from "#core/constants.ts";
import classes from "./legendary-badge.module.css";

/** The emblem of a player who is past the last common level. */
export const LegendaryBadge = () => (
  <span id={ELEMENT_IDS["POPUPS.PLAYER_PROFILE.LEGENDARY_BADGE"]} className={classes["legendary-badge"]} />
);
