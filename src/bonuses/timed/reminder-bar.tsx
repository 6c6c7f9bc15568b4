/*
 * Frames a waiting time given as children, with a promotion before it and a reminder button after
 * it. Both are optional and leave no gap in the markup when absent.
 */
import type { ReactNode } from "react";
import type { LookOf } from "#styles/looks.ts";
import type { BonusPromotionRecord } from "../promotion-records.ts";
import classes from "./reminder-bar.module.css";
import { ReminderButton, type ReminderButtonProps } from "./reminder-button.tsx";
import { TimedBonusPromotion } from "./timed-bonus-promotion.tsx";

interface ReminderBarProps {
  /**
   * Limited to the class names of the style module, so a look without a style doesn't compile.
   */
  styleCSS?: LookOf<typeof classes>;
  /** Lets the app remind the player when the time has come. */
  button?: ReminderButtonProps;
  /**
   * Doesn't change the look by itself; the caller sets styleCSS to match.
   */
  timedBonusPromotion?: BonusPromotionRecord;
  children: ReactNode;
}

/** Tells how long something will take. */
export const ReminderBar = ({
  styleCSS = "general",
  button,
  timedBonusPromotion,
  children,
}: ReminderBarProps) => (
  <div className={classes[styleCSS]}>
    {timedBonusPromotion && <TimedBonusPromotion promotion={timedBonusPromotion} />}
    <div>{children}</div>
    {button && <ReminderButton {...button} />}
  </div>
);
