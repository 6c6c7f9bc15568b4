import { useEffect, useEffectEvent, useRef, useState } from "react";
import { selectBonusEntities } from "#bonuses/bonuses-state.ts";
import { selectCollectedBonusId } from "#bonuses/timed/ui-bonuses-state.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import { selectPurchaseToCollect } from "#shop/purchase/purchase-to-collect-selectors.ts";
import { CoinFlock, type Flight, type Point } from "./coin-flock.tsx";

/** With all credits that the player collects, coins fly from the button that was pressed into the balance. */
export function FlyingCoins() {
  const pressed = useRef<Point>(undefined);
  const [flight, setFlight] = useState<Flight>();

  // The button may be gone by the time the bonus is there.
  useEffect(() => {
    const remember = ({ target }: MouseEvent) => {
      const button = target instanceof Element && target.closest("button, [role=button]");
      if (button) pressed.current = centreOf(button);
    };
    window.addEventListener("click", remember, { capture: true });
    return () => window.removeEventListener("click", remember, { capture: true });
  }, []);

  const start = useEffectEvent((source: Flight["source"]) => {
    const balance = findBalance();
    if (!balance || !pressed.current) return;
    SoundPlayer.playAppSound("count_up");
    setFlight({ source, from: pressed.current, to: centreOf(balance) });
  });

  const bonusId = useAppSelector(selectCollectedBonusId);
  const hasCredits = useAppSelector((state) =>
    Boolean(selectBonusEntities(state).get(bonusId ?? 0)?.credits),
  );
  const lastBonusId = useRef(bonusId);
  useEffect(() => {
    if (bonusId === undefined || bonusId === lastBonusId.current) return;
    lastBonusId.current = bonusId;
    if (hasCredits) start(bonusId);
  }, [bonusId, hasCredits]);

  // A purchase is collected when its popup goes.
  const purchaseReference = useAppSelector(selectPurchaseToCollect);
  useEffect(() => (purchaseReference ? () => start(purchaseReference) : undefined), [purchaseReference]);

  return flight && <CoinFlock key={flight.source} {...flight} onArrival={() => setFlight(undefined)} />;
}

const centreOf = (element: Element): Point => {
  const { x, y, width, height } = element.getBoundingClientRect();
  return { x: x + width / 2, y: y + height / 2 };
};

/** The coin before the player's credits, or where there is no room for it, the credits. What lies above comes last. */
function findBalance() {
  const balance = [...document.querySelectorAll("[data-balance]")].at(-1);
  return balance?.firstElementChild ?? balance;
}
