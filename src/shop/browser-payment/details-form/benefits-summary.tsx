import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { TicketAmount } from "#ui-kit/amounts/ticket-amount.tsx";
import type { PurchaseRecord } from "../../shop-records.ts";
import classes from "./benefits-summary.module.css";

/** What the player is about to pay for. */
export const BenefitsSummary = ({ credits, tickets }: Pick<PurchaseRecord, "credits" | "tickets">) => (
  <div className={classes.wrapper}>
    <div className={classes.container}>
      {!!credits && (
        <span className={classes.amount}>
          <CreditsWithCoin credits={credits} />
        </span>
      )}
      {!!tickets && (
        <span className={classes.tickets}>
          <TicketAmount value={tickets} styleCSS="noble" />
        </span>
      )}
    </div>
  </div>
);
