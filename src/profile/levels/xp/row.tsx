/*
 * Draws one line of the xp popup: a label, then an optional chest, an amount and an optional info
 * icon. Row takes the fields of the amount as optional props and passes them to Value only when
 * credits is neither missing nor 0, so tickets without credits are not drawn either.
 */
import type { ReactNode } from "react";
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { PromotionCredits } from "#ui-kit/amounts/promotion-credits.tsx";
import { TicketAmount } from "#ui-kit/amounts/ticket-amount.tsx";
import classes from "./row.module.css";

interface ValueProps {
  credits: number;
  tickets?: number;
  /** What a promotion makes of the credits. */
  levelUpPromotionCredits?: number;
}

type RowProps = Partial<ValueProps> & {
  label: ReactNode;
  shouldShowChestIcon?: boolean;
  shouldShowInfoIcon?: boolean;
};

/** One line of what the player's level means. Without credits there is no amount. */
export const Row = ({ label, shouldShowChestIcon, shouldShowInfoIcon, credits, ...value }: RowProps) => (
  <div className={classes.row}>
    <span>{label}</span>
    {shouldShowChestIcon && <IconChest />}
    {credits ? <Value credits={credits} {...value} /> : null}
    {shouldShowInfoIcon && <InfoIcon />}
  </div>
);

/**
 * A promotion amount that is missing or 0 falls back to the plain credits. The tickets are tested
 * with a ternary, since `tickets && …` would make React write a bare 0 for zero tickets.
 */
const Value = ({ credits, tickets, levelUpPromotionCredits }: ValueProps) => (
  <span className={classes.value}>
    {levelUpPromotionCredits ? (
      <PromotionCredits
        baseCredits={credits}
        promotionCredits={levelUpPromotionCredits}
        oldValuePosition="top"
      />
    ) : (
      <CreditsWithCoin credits={credits} />
    )}
    {tickets ? <TicketAmount value={tickets} styleCSS="noble" /> : null}
  </span>
);

const IconChest = () => (
  <span className={classes.chest}>
    <span />
  </span>
);

/** Tells on what else the highest bet depends. */
const InfoIcon = () => (
  <TooltipPosition type="HIGHROLLER_LEVELS_XP_POPUP">
    <span className={classes.info} />
  </TooltipPosition>
);
