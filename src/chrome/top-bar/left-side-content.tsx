/*
 * Puts the inbox, the piggy bank, the balance and the VIP badge in a row. The store supplies the
 * unread count, and taps leave as dispatched thunks: the inbox icon opens the inbox, the balance
 * opens the shop at its coin packs. The other two children get no props from here.
 */
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { ShopOverlayActions } from "#shop/shop-overlay-thunks.ts";
import { NotificationCounter } from "#ui-kit/badges/notification-counter.tsx";
import { PiggyBankIcon } from "#ui-kit/badges/piggy-bank-icon.tsx";
import { Credits } from "#ui-kit/balance/credits.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { TopBarVip } from "#vip/badges/top-bar-vip.tsx";
import { selectInboxBadgeCount } from "../inbox/inbox-state.ts";
import { InboxOpener } from "../inbox/inbox-thunks.ts";
import { BarIcon } from "./bar-icon.tsx";
import classes from "./left-side-content.module.css";

/** From the edge of the screen to the shop: messages, savings, money. */
export function LeftSideContent() {
  const dispatch = useAppDispatch();
  // Feeds both the look and the counter, so they can't disagree: 3 gives the notification look
  // with a 3 on it, 0 the disabled look around a counter that is still mounted.
  const messageCount = useAppSelector(selectInboxBadgeCount);
  return (
    <>
      <BarIcon
        styleCSS={messageCount ? "notification" : "notification-disabled"}
        onAction={() => dispatch(InboxOpener.open())}
      >
        <NotificationCounter count={messageCount} />
      </BarIcon>
      <PiggyBankIcon />
      <div className={classes.credits}>
        <TouchClick
          nodeName="div"
          sound="button"
          onAction={() => dispatch(ShopOverlayActions.showCoinpacks())}
        >
          <Credits styleCSS="top-bar" />
        </TouchClick>
        <div className={classes.vip}>
          <TopBarVip />
        </div>
      </div>
    </>
  );
}
