import type { Looks } from "#styles/looks.ts";
import classes from "./bonus-notification.module.css";
import { BouncingCredits } from "./bouncing-credits.tsx";

type BonusNotificationProps = Pick<Looks<typeof classes>, "styles">;

/** Tells on a button or a tab that a bonus waits there. */
export const BonusNotification = ({ styles = classes }: BonusNotificationProps) => (
  <span className={styles["bonus-notification"]} data-testid="bonus-notification-positioner">
    <BouncingCredits />
  </span>
);
