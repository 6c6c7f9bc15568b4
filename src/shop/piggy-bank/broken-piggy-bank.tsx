/*
 * Shows the credits and VIP points of a payout with an OK button, and plays the explosion as it
 * appears. What happens after the button is left to the caller through onFinished.
 */
import { useEffect } from "react";
import type { PurchaseRecord } from "#core/data/shop-records.ts";
import { t } from "#core/i18n/i18n.ts";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { BenefitAppendix } from "../deals/benefit-appendix.tsx";
import classes from "./broken-piggy-bank.module.css";

type BrokenPiggyBankProps = {
  /**
   * Either amount may be missing and is then shown as 0.
   */
  payout: Pick<PurchaseRecord, "credits" | "vipPoints">;
  onFinished: () => void;
};

/** All that was saved is the player's. */
export function BrokenPiggyBank({ payout, onFinished }: BrokenPiggyBankProps) {
  // The empty list ties the sound to mounting, so a new payout in the same component plays
  // nothing. React would run a function returned here as cleanup.
  useEffect(() => SoundPlayer.playAppSound("piggy_bank_explosion"), []);
  return (
    <div className={classes.bg}>
      <div className={classes.stage}>
        <div className={classes.rays} />
        <div className={classes.savings} />
        <div className={classes.credits}>
          <CreditsWithCoin credits={payout.credits ?? 0} styleCSS="xs-coin" />
        </div>
        <p className={classes.benefits}>
          <BenefitAppendix vipPoints={payout.vipPoints ?? 0} />
        </p>
        <div className={classes.button}>
          <Button onAction={onFinished}>{t("common.ok")}</Button>
        </div>
      </div>
    </div>
  );
}
