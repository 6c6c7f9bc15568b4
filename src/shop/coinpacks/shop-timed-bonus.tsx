/*
 * Draws the free timed bonus as a row like those of the coin packs. Its claimState decides what
 * the player can do: press a button that claims the bonus by its id, or watch a countdown while it
 * is UNCLAIMABLE. Being shown while ready also marks the bonus as seen in the store, and a valid
 * promotion background changes the look of the row.
 */
import { useEffect } from "react";
import { BonusClaims } from "#bonuses/bonus-claims-thunks.ts";
import { type BonusRecord, toBonus } from "#bonuses/bonus-records.ts";
import { markShopTimedAsSeen } from "#bonuses/timed/timed-bonus-actions.ts";
import { formatCredits } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { CountdownView } from "#ui-kit/status/countdown-view.tsx";
import { useCountdown } from "#ui-kit/status/use-countdown.ts";
import { isShopBackgroundValid, selectShopPromotion } from "../shop-promotion-state.ts";
import { Discount } from "./discount.tsx";
import { ShopRow } from "./shop-row.tsx";
import classes from "./shop-timed-bonus.module.css";

type ShopTimedBonusProps = { bonus: BonusRecord<"shop_timed">; buttonWidth?: number };

/** The shop's gift, again and again. The top bar points out each one that is ready, until it has been seen here. */
export function ShopTimedBonus({ bonus, buttonWidth }: ShopTimedBonusProps) {
  const dispatch = useAppDispatch();
  const isInPromotion = isShopBackgroundValid(useAppSelector(selectShopPromotion));
  // CLAIMING is still ready: the button stays, in its loading look, while the claim is under way.
  const isReady = bonus.claimState !== "UNCLAIMABLE";
  // Runs on mount, and again when the bonus turns ready or another takes its place, so one that
  // gets ready before the player's eyes is marked too. While it counts down it stays unmarked, so
  // that it can be pointed out later.
  useEffect(() => {
    if (isReady) dispatch(markShopTimedAsSeen(bonus.id));
  }, [isReady, bonus.id, dispatch]);
  return (
    <ShopRow
      styleCSS={isInPromotion ? "coin-pack-row-gift-promotion" : "coin-pack-row-gift"}
      discount={<Discount labeltext={t("overlays.shop.timedbonus.bonus")} />}
      buttonWidth={buttonWidth}
      action={
        isReady ? (
          <Button
            styleCSS={bonus.claimState === "CLAIMING" ? "small-loading" : "small"}
            onAction={() => dispatch(BonusClaims.claimById(bonus.id))}
          >
            {t("overlays.shop.timedbonus.free")}
          </Button>
        ) : (
          <ShopCountdown secondsRemaining={toBonus(bonus).secondsRemaining} />
        )
      }
    >
      <div className={classes.gifts} />
      <span className={classes.amount}>{formatCredits(bonus.credits)}</span>
    </ShopRow>
  );
}

/**
 * A component of its own, so that the hook runs just while there is something to wait for;
 * ShopTimedBonus couldn't call it in one branch alone.
 */
const ShopCountdown = ({ secondsRemaining }: { secondsRemaining: number }) => (
  <div className={classes.countdown}>
    <CountdownView
      secondsRemaining={useCountdown({ countdownKey: "SHOP_TIMED_BONUS", initialValue: secondsRemaining })}
    />
  </div>
);
