/*
 * Lists what a purchase brings, leaving out credits or tickets that are zero or absent; the VIP
 * points decide that for themselves.
 */
import type { PurchaseRecord } from "#core/data/shop-records.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { RewardBox } from "#ui-kit/amounts/reward-box.tsx";
import { TicketAmount } from "#ui-kit/amounts/ticket-amount.tsx";
import classes from "./purchased-items.module.css";
import { PurchasedVipPoints } from "./purchased-vip-points.tsx";

/**
 * With 5000 credits and 20 tickets, the tickets sit boxed in the "extras" row. With 0 credits, the
 * same 20 take the "credits" style, unboxed. Without tickets that row is still rendered, but
 * empty.
 */
type PurchaseItemsContentProps = Pick<PurchaseRecord, "credits" | "tickets" | "vipPoints">;

/** All that a purchase brings: the greatest first, and what comes with it in a second row. */
export const PurchaseItemsContent = ({ credits, tickets, vipPoints }: PurchaseItemsContentProps) => (
  <div className={classes.items}>
    {!!credits && (
      <div className={classes.credits}>
        <CreditsWithCoin credits={credits} styleCSS="xs-coin" />
      </div>
    )}
    <div className={classes[credits ? "extras" : "credits"]}>
      {!!tickets &&
        (credits ? (
          <RewardBox styleCSS="tickets">
            <TicketAmount value={tickets} styleCSS="noble" />
          </RewardBox>
        ) : (
          <TicketAmount value={tickets} styleCSS="noble" />
        ))}
    </div>
    <PurchasedVipPoints vipPoints={vipPoints} />
  </div>
);
