import { useEffect, useEffectEvent, useRef } from "react";
import classes from "./coin-flock.module.css";
import { FIRST_COIN_MS, LAST_COIN_MS } from "./use-counted-credits.ts";

/** In the window. */
export interface Point {
  x: number;
  y: number;
}

export interface Flight {
  /** What the coins come from. */
  source: number | string;
  from: Point;
  to: Point;
}

const COINS_COUNT = 18;
/** All jump up together, and then leave one by one. */
const JUMP_MS = 240;
const WAY_MS = 340;

export function CoinFlock({ from, to, onArrival }: Flight & { onArrival: () => void }) {
  const flock = useRef<HTMLDivElement>(null);
  const arrive = useEffectEvent(onArrival);
  useEffect(() => {
    const coins = [...(flock.current?.children ?? [])];
    for (const [index, coin] of coins.entries()) fly(coin, index / (coins.length - 1), from, to);
    const timer = setTimeout(arrive, LAST_COIN_MS);
    return () => clearTimeout(timer);
  }, [from, to]);
  return (
    <div ref={flock} className={classes.flock}>
      {Array.from({ length: COINS_COUNT }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a coin is nothing but its place in the flock
        <span key={index} />
      ))}
    </div>
  );
}

/** `place` is the coin's place in the flock, from 0 for the first to 1 for the last. */
function fly(coin: Element, place: number, from: Point, to: Point) {
  const duration = FIRST_COIN_MS + place * (LAST_COIN_MS - FIRST_COIN_MS);
  // As wide as a button, and not so high.
  const reach = window.innerHeight / 4;
  const x = from.x + (Math.random() - 0.5) * 2 * reach;
  const y = from.y - Math.random() * 0.6 * reach;
  const at = (point: Point, size: number) => `translate(${point.x}px, ${point.y}px) scale(${size})`;
  coin.animate(
    [
      { transform: at(from, 0.3), easing: "ease-out" },
      { transform: at({ x, y }, 1), offset: JUMP_MS / duration },
      { transform: at({ x, y: y + reach / 20 }, 1), offset: 1 - WAY_MS / duration, easing: "ease-in" },
      { transform: at(to, 0.5) },
    ],
    { duration, fill: "backwards" },
  );
}
