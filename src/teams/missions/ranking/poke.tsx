import { t } from "#core/i18n/i18n.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import classes from "./invite-box.module.css";

type PokeProps = {
  /** For each mission the others can be reminded once. */
  summoned: boolean;
  numbersOfUsersNotContributed: number;
  onPoke: () => void;
};

/** Lets those who lead the team remind the members who haven't played yet. */
export const Poke = ({ summoned, numbersOfUsersNotContributed: count, onPoke }: PokeProps) => (
  <div className={classes["invite-box"]}>
    <div className={classes.info}>{getText(summoned, count)}</div>
    {summoned ? (
      <div className={classes["poked-icon"]} />
    ) : (
      <TouchClick nodeName="span" styleCSS="round-notify" onAction={onPoke} />
    )}
  </div>
);

const getText = (summoned: boolean, count: number) => {
  if (summoned) return t("mission.reminded");
  return count === 1 ? t("mission.reminder.single") : t("mission.reminder.many", { count });
};
