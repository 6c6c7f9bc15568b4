import { t } from "#core/i18n/i18n.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { LevelStar } from "../../avatars/level-star.tsx";
import classes from "./team-missions-min-level.module.css";

/** The level that the player still has to reach for team missions. */
export function TeamMissionsMinLevel() {
  const level = useAppSelector((state) => selectSettings(state).teamMissions.minLevel);
  // The server hasn't opened them for anybody yet.
  if (level === Infinity) return null;
  return (
    <div className={classes.container}>
      <div className={classes.star}>
        <LevelStar levelId={level} />
      </div>
      <p>{t("popup.teamInvite.levelRequired.text", { level })}</p>
    </div>
  );
}
