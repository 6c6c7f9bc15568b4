/*
 * Shows what a deal brings, in coins or in tickets. First extractDealContent drops what doesn't
 * count, then DealContent picks the main figure from the rest: coins if there are some, otherwise
 * tickets. A discount adds the old credits, struck through, and a badge. VIP points, and tickets
 * that come along with coins, go into the line below.
 */
import type { ReactNode } from "react";
import { BILLION, formatCredits } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import type { LookOf } from "#styles/looks.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { TicketAmount } from "#ui-kit/amounts/ticket-amount.tsx";
import type badges from "#ui-kit/badges/badge-star.module.css";
import { BadgeStar } from "#ui-kit/badges/badge-star.tsx";
import type { SpecialDealRecord } from "../shop-records.ts";
import { BenefitAppendix } from "./benefit-appendix.tsx";
import classes from "./deal-content.module.css";

/** What the popups need to know of a hot or special deal. */
export type Deal = Pick<
  SpecialDealRecord,
  "vipPoints" | "credits" | "dealCredits" | "dealDiscount" | "dealTickets"
>;

/** A deal without credits is one for tickets: nothing that it says of coins counts. */
function extractDealContent(deal: Deal): Deal {
  const { dealTickets, vipPoints, credits, dealCredits, dealDiscount } = deal;
  // Asks for the key, not for its value: credits of 0 keep the coin fields, a missing key drops
  // them. So a deal with dealCredits 7500, dealTickets 25 and no credits comes out with its 25
  // tickets and its VIP points.
  return "credits" in deal
    ? { dealTickets, vipPoints, credits, dealCredits, dealDiscount }
    : { dealTickets, vipPoints };
}

type DealContentProps = {
  deal: Deal;
  badgeStarCSS: LookOf<typeof badges>;
  /** Stands above the figures. */
  children?: ReactNode;
};

/** What a deal brings: the greatest part large, what comes with it below. */
export function DealContent({ deal, badgeStarCSS, children }: DealContentProps) {
  const { dealTickets, vipPoints, credits, dealCredits, dealDiscount } = extractDealContent(deal);
  // With || a dealCredits of 0, null or undefined falls back to credits; 5,000 credits with
  // dealCredits of 7,500 show 7,500.
  const shownCredits = dealCredits || credits;
  // From BILLION on, the figure gets the class for long amounts. The appendix is given the tickets
  // just beside coins; when they are the main figure, they would be told twice.
  return (
    <>
      {children}
      {!!dealDiscount && (
        <>
          <del className={classes["old-credits"]}>{formatCredits(credits ?? 0)}</del>
          <div className={classes.badge}>
            <BadgeStar
              styleCSS={badgeStarCSS}
              badgeTextKey={t("popups.specialdeal.percentage", { percent: dealDiscount })}
            />
          </div>
        </>
      )}
      <div className={classes[(shownCredits ?? 0) < BILLION ? "amount" : "long-amount"]}>
        {shownCredits ? (
          <CreditsWithCoin credits={shownCredits} styleCSS="xs-coin" />
        ) : (
          <TicketAmount value={dealTickets ?? 0} styleCSS="noble" />
        )}
      </div>
      <p className={classes.appendix}>
        <BenefitAppendix vipPoints={vipPoints} tickets={shownCredits ? dealTickets : undefined} />
      </p>
    </>
  );
}
