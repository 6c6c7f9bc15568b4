import { t } from "#core/i18n/i18n.ts";
import { NewAvatarFigure } from "../../avatars/new-avatar-figure.tsx";
import classes from "./avatar-drop-available.module.css";

/** A new avatar waits in the player's profile. */
export const AvatarDropAvailable = () => (
  <div className={classes.container}>
    <NewAvatarFigure styleCSS="regular" />
    <p>{t("popups.recipeBonus.avatar.description")}</p>
  </div>
);
