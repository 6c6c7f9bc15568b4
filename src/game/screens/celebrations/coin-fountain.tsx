import { useEffect, useRef, useState } from "react";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectHasTabletLayout } from "#core/system/system-state.ts";
import { wait } from "#core/time/wait.ts";
import classes from "./coin-fountain.module.css";

const COINS_IN_A_WAVE = 7;
const WAVE_MS = 350;
const FLIGHT_MS = 1700;
/** The first coins fly when the rays have opened. */
const FIRST_WAVE_MS = 450;

/** Coins spring up behind the amount, wave after wave. A device that doesn't keep pace leaves some waves out. */
export function CoinFountain({ wavesCount }: { wavesCount: number }) {
  const [waves, setWaves] = useState<readonly number[]>([]);
  useEffect(() => {
    let isOver = false;
    const throwWaves = async () => {
      await wait(FIRST_WAVE_MS);
      for (let wave = 0; wave < wavesCount && !isOver; wave++) {
        if (await keepsPace()) setWaves((flying) => [...flying.slice(-FLIGHT_MS / WAVE_MS), wave]);
        await wait(WAVE_MS);
      }
    };
    throwWaves();
    return () => {
      isOver = true;
    };
  }, [wavesCount]);
  return waves.map((wave) => <Wave key={wave} />);
}

const nextFrame = () => new Promise<number>(requestAnimationFrame);

/** A look at a few frames is enough. To count them all would cost the device frames itself. */
async function keepsPace() {
  const start = await nextFrame();
  await nextFrame();
  await nextFrame();
  return (await nextFrame()) - start < 3 * 20;
}

function Wave() {
  const wave = useRef<HTMLDivElement>(null);
  const pixel = useAppSelector(selectHasTabletLayout) ? 1 : 0.5;
  useEffect(() => {
    for (const coin of wave.current?.children ?? []) fly(coin, pixel);
  }, [pixel]);
  return (
    <div ref={wave} className={classes.wave}>
      {Array.from({ length: COINS_IN_A_WAVE }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a coin is nothing but its place in the wave
        <span key={index} />
      ))}
    </div>
  );
}

/** So many points make the curve of a flight. */
const POINTS = 8;

function fly(coin: Element, pixel: number) {
  const aside = (Math.random() - 0.5) * 1300 * pixel;
  const height = (150 + Math.random() * 150) * pixel;
  const size = 0.6 + Math.random() * 0.7;
  const turns = (Math.random() - 0.5) * 1440;
  const path = Array.from({ length: POINTS + 1 }, (_, point) => {
    const way = point / POINTS;
    // Up fast, over the top, and down below where it came from.
    const y = -height * (1 - (2.4 * way - 1) ** 2);
    return {
      transform: `translate(${aside * way}px, ${y}px) rotate(${turns * way}deg) rotateY(${2 * turns * way}deg) scale(${size})`,
      opacity: way === 1 ? 0.01 : 0.99,
    };
  });
  coin.animate(path, { duration: FLIGHT_MS * (0.85 + 0.15 * Math.random()), fill: "both" });
}
