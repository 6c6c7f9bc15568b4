import type { PurchaseRecord } from "#core/data/shop-records.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { RewardBox } from "#ui-kit/amounts/reward-box.tsx";
import { TicketAmount } from "#ui-kit/amounts/ticket-amount.tsx";
import classes from "./purchase-items-content.module.css";
import { PurchasedVipPoints } from "./purchased-vip-points.tsx";

type PurchaseItemsContentProps = Pick<PurchaseRecord, "credits" | "tickets" | "vipPoints">;

/** All that a purchase brings: the greatest first, and what comes with it below. */
export function PurchaseItemsContent({ credits, tickets, vipPoints }: PurchaseItemsContentProps) {
  const ticketAmount = !!tickets && <TicketAmount value={tickets} styleCSS="noble" />;
  return (
    <div className={classes.items}>
      <div className={classes.main}>
        {credits ? <CreditsWithCoin credits={credits} styleCSS="xs-coin" /> : ticketAmount}
      </div>
      {credits && ticketAmount ? (
        <div className={classes.extra}>
          <RewardBox styleCSS="tickets">{ticketAmount}</RewardBox>
        </div>
      ) : null}
      <PurchasedVipPoints vipPoints={vipPoints} />
    </div>
  );
}
