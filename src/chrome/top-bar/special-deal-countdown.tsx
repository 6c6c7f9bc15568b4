/*
 * Turns the expiry time of a deal into a ticking display with a caption below it. The hook holds
 * the remaining seconds, and the view only formats them.
 */
import { ApiClient } from "#core/api/api-client.ts";
import { t } from "#core/i18n/i18n.ts";
import { SpecialDealHelpers } from "#shop/deals/special-deal-selectors.ts";
import type { ActiveSpecialDeal } from "#shop/shop-records.ts";
import type { LookOf } from "#styles/looks.ts";
import { CountdownView } from "#ui-kit/status/countdown-view.tsx";
import { useCountdown } from "#ui-kit/status/use-countdown.ts";
import classes from "./special-deal-countdown.module.css";

type SpecialDealCountdownProps = { styleCSS: LookOf<typeof classes>; specialDeal: ActiveSpecialDeal };

/** How long the deal is still on. */
export function SpecialDealCountdown({ styleCSS, specialDeal }: SpecialDealCountdownProps) {
  // The key is derived from the deal, so each deal has its own countdown. The start value is
  // computed from expiresAt: an expiry one hour ahead starts at about 3600 seconds.
  const secondsRemaining = useCountdown({
    countdownKey: SpecialDealHelpers.getCountdownKey(specialDeal),
    initialValue: ApiClient.calculateSecondsUntil(specialDeal.expiresAt),
  });
  return (
    <div>
      <div className={classes[styleCSS]}>
        <CountdownView secondsRemaining={secondsRemaining} shortFormat />
      </div>
      <div>{t("topbar.deal")}</div>
    </div>
  );
}
