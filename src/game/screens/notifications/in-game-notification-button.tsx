import type { LookOf } from "#styles/looks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import classes from "./in-game-notification-button.module.css";

type InGameNotificationButtonProps = { type: LookOf<typeof classes>; onAction: () => void };

/** The sign at the right end of a notification: what has happened, or what to do about it. */
export const InGameNotificationButton = ({ type, onAction }: InGameNotificationButtonProps) => (
  <TouchClick nodeName="div" sound="button" onAction={onAction}>
    <div className={classes[type]} />
  </TouchClick>
);
