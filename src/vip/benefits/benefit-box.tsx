/*
 * Pairs an icon with words for one benefit. The map translates a benefit's key into a class name,
 * which the box then takes as its look.
 */
import type { ReactNode } from "react";
import type { LookOf } from "#styles/looks.ts";
import classes from "./benefit-item.module.css";
import type { VipBenefitKey } from "./vip-benefits.ts";

type BenefitLook = LookOf<typeof classes>;

/**
 * The Record type demands an entry for each benefit key. BenefitRow uses the same names in its own
 * icon stylesheet, so a renamed class must change there too.
 */
export const VipBenefitStyles: Record<VipBenefitKey, BenefitLook> = {
  cashBackPercent: "cashback",
  freeGames: "slots-for-free",
  timedBonusIntervalMinutes: "timed-bonus",
  timedBonusMaxFriends: "max-friends",
  dailyBonusFactor: "daily-bonus",
};

/** Something that VIPs get: its icon above the words. */
export const BenefitBox = ({ styleCSS, children }: { styleCSS: BenefitLook; children: ReactNode }) => (
  <div className={classes[styleCSS]}>
    <span>{children}</span>
  </div>
);
