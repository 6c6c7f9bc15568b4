import { useEffect, useEffectEvent, useState } from "react";
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { isPurchaseOnTheWay } from "#shop/purchase/purchase-to-collect-selectors.ts";

/** When the first coins reach the balance, and when all are there. */
export const FIRST_COIN_MS = 600;
export const LAST_COIN_MS = 2400;

/**
 * The balance as the player sees it. What a bonus or a purchase brings stays out until its coins arrive, and counts up
 * with them; all else shows at once. In the end it is always the balance itself.
 */
export function useCountedCredits(credits: number, isCounted: boolean) {
  const isClaiming = useAppSelector(
    (state) => isCounted && (BonusSelectors.isClaiming(state) || isPurchaseOnTheWay(state)),
  );
  /** Only while it is behind the balance. */
  const [shown, setShown] = useState<number>();
  if (isClaiming && shown === undefined) setShown(credits);
  const isCounting = !isClaiming && shown !== undefined;

  const getShown = useEffectEvent(() => shown ?? credits);
  const show = useEffectEvent((from: number, progress: number) => {
    const gain = credits - from;
    setShown(gain > 0 && progress < 1 ? from + Math.floor(gain * progress) : undefined);
  });
  useEffect(() => {
    if (!isCounting) return;
    const from = getShown();
    const start = performance.now() + FIRST_COIN_MS;
    const advance = () => {
      frame = requestAnimationFrame(advance);
      show(from, Math.max(0, performance.now() - start) / (LAST_COIN_MS - FIRST_COIN_MS));
    };
    let frame = requestAnimationFrame(advance);
    return () => cancelAnimationFrame(frame);
  }, [isCounting]);

  return shown ?? credits;
}
