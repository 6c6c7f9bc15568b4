/*
 * Lays out the contents of a purchase by what it holds. Credits take the main place if there are
 * some, and tickets move to a box below; without credits the tickets are the main thing. So
 * 2,000,000 credits with 10 tickets fill both places, and 25 tickets alone only the first.
 */
import { PiggyIcon } from "#shop/piggy-bank/piggy-icon.tsx";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { RewardBox } from "#ui-kit/amounts/reward-box.tsx";
import { TicketAmount } from "#ui-kit/amounts/ticket-amount.tsx";
import type { PurchaseRecord } from "../../shop-records.ts";
import classes from "./purchase-items-content.module.css";
import { PurchasedVipPoints } from "./purchased-vip-points.tsx";

type PurchaseItemsContentProps = Pick<PurchaseRecord, "credits" | "tickets" | "vipPoints"> & {
  purchasableType: string;
};

/** All that a purchase brings: the greatest first, and what comes with it below. */
export function PurchaseItemsContent(props: PurchaseItemsContentProps) {
  const { credits, tickets, vipPoints, purchasableType } = props;
  const CreditsAmount = purchasableType === "piggy_bank" ? PiggyIcon : CoinAmount;
  // The double negation matters: React draws nothing for false, but would print a plain 0.
  const ticketAmount = !!tickets && <TicketAmount value={tickets} styleCSS="noble" />;
  return (
    <div className={classes.items}>
      <div className={classes.main}>{credits ? <CreditsAmount credits={credits} /> : ticketAmount}</div>
      {credits && ticketAmount ? (
        <div className={classes.extra}>
          <RewardBox styleCSS="tickets">{ticketAmount}</RewardBox>
        </div>
      ) : null}
      <PurchasedVipPoints vipPoints={vipPoints} />
    </div>
  );
}

/**
 * It takes the same credits prop as the piggy icon, so either can be put in the main place.
 */
const CoinAmount = ({ credits }: { credits: number }) => (
  <CreditsWithCoin credits={credits} styleCSS="xs-coin" />
);
