// Short films, frame under frame: a sheet steps through them.

import type { ReactNode } from "react";
import { Coin } from "../drawing/coin.tsx";
import { Sparkle } from "../drawing/light.tsx";
import { gold, ivory, polishedGold } from "../drawing/materials.ts";
import { clippedTo, round } from "../drawing/paint.tsx";
import { box, ellipse } from "../drawing/paths.ts";
import { chances } from "../drawing/random.ts";
import { repeat } from "../drawing/repeat.ts";
import { Solid } from "../drawing/solid.tsx";
import type { Picture } from "../picture.ts";

/** `draw` is told how far the film is, from 0 to 1. Nothing reaches into a neighbour's frame. */
const film = (width: number, height: number, frames: number, draw: (time: number) => ReactNode): Picture => ({
  width,
  height: height * frames,
  draw: () => {
    const frame = clippedTo(box(0, 0, width, height));
    return repeat(frames, (index) => (
      <g transform={`translate(0 ${index * height})`}>
        <g clipPath={frame}>{draw(index / frames)}</g>
      </g>
    ));
  },
});

/**
 * Three coins drop into the slot on the pig's back, each with a glint. The pig itself is the icon below. Its sheet cuts
 * off 6 pixels above, where nothing may be: they show below the frame before.
 */
const piggyFill = (time: number) =>
  repeat(3, (index) => {
    const since = time * 4 - index;
    if (since <= 0 || since >= 1.6) return null;
    const y = -10 + 34 * since ** 2;
    return since < 1 ? (
      <g clipPath={clippedTo(box(0, 6, 64, 19))}>
        <Coin x={39} y={y} radius={9} open={0.3 + 0.7 * Math.abs(Math.cos(since * 5))} />
      </g>
    ) : (
      <Sparkle x={39} y={20} radius={Math.round(20 * Math.sin(((since - 1) / 0.6) * Math.PI)) + 0.1} />
    );
  });

/** A coin jumps, turns twice and lands. */
const bouncingCoin = (time: number) => {
  const height = Math.sin(time * Math.PI);
  return (
    <g>
      <path d={ellipse(32, 56, 15 - 6 * height, 3)} fill="#00000066" />
      <Coin
        x={32}
        y={41 - 22 * height}
        radius={16}
        open={Math.max(0.15, Math.abs(Math.cos(time * 2 * Math.PI)))}
      />
      {time > 0.4 && time < 0.62 && <Sparkle x={43} y={12} radius={11} />}
    </g>
  );
};

/** A stopwatch made of a coin. Its hand runs round once; the middle is free for a text. */
const stopwatch = (time: number) => {
  const angle = 2 * Math.PI * time;
  const at = (radius: number) => `${48 + radius * Math.sin(angle)} ${50 - radius * Math.cos(angle)}`;
  return (
    <g>
      <Solid path={box(41, 3, 14, 10, 3)} material={gold} outline={2} rim={1} />
      <Solid path={ellipse(48, 50, 41)} material={polishedGold} outline={2.5} gloss={0} />
      <Solid path={ellipse(48, 50, 34)} material={ivory} outline={1} shadow={0} gloss={0} />
      {time > 0 && (
        <path d={`M48 50V16A34 34 0 ${time > 0.5 ? 1 : 0} 1 ${at(34)}Z`} fill="#ff7a3c" fillOpacity={0.35} />
      )}
      <path d={`M${at(24)}L${at(35)}`} stroke="#c4302a" strokeWidth={5} strokeLinecap="round" />
    </g>
  );
};

/** A band of light that runs over the button. */
const shine = (time: number) => {
  const x = -50 + time * 232;
  return (
    <g clipPath={clippedTo(box(4, 4, 124, 46, 14))}>
      <path d={`M${x} 0h34l-20 60h-34Z`} fill="#ffffff" fillOpacity={0.55} />
      <path d={`M${x + 42} 0h9l-20 60h-9Z`} fill="#ffffff" fillOpacity={0.4} />
    </g>
  );
};

const lilacPuff = round(0.5, 0.5, 0.5, "#c9a0ff", "#b07cf0b0 55%", "#a45cff00");
const whitePuff = round(0.5, 0.5, 0.5, "#ffffff", "#f0e4ffb0 55%", "#e6c4ff00");

/** A cloud that bursts, spreads and thins out. */
const smoke = (time: number) => {
  const chance = chances(19);
  return repeat(22, (index) => {
    const [direction, speed, size] = [chance() * 2 * Math.PI, 0.35 + 0.65 * chance(), 20 + 26 * chance()];
    const way = 74 * speed * (1 - (1 - time) ** 2.4);
    const [x, y] = [98 + way * Math.cos(direction), 98 + way * Math.sin(direction) - 10 * time];
    const radius = size * (0.35 + 1.1 * time ** 0.6);
    const strength = Math.min(1, time * 9 + 0.2) * (1 - time) ** 1.3;
    return (
      <circle
        cx={x.toFixed(1)}
        cy={y.toFixed(1)}
        r={radius.toFixed(1)}
        fill={index % 3 ? lilacPuff : whitePuff}
        fillOpacity={strength.toFixed(3)}
      />
    );
  });
};

/** Bubbles of light rise along the winner's bar; after the last frame the first follows without a jump. */
const bubbles = (time: number) => {
  const chance = chances(31);
  return repeat(26, (index) => {
    const [x, start, size] = [8 + 128 * chance(), chance(), 3 + 9 * chance()];
    const way = (start + time * (index % 2 ? 1 : 2)) % 1;
    const y = 326 - way * 340;
    const sway = 5 * Math.sin((way + start) * 4 * Math.PI);
    return (
      <g
        fillOpacity={(0.75 * Math.sin(way * Math.PI)).toFixed(2)}
        strokeOpacity={Math.sin(way * Math.PI).toFixed(2)}
      >
        <circle
          cx={(x + sway).toFixed(1)}
          cy={y.toFixed(1)}
          r={size.toFixed(1)}
          fill="#ffe98a"
          stroke="#ffffff"
          strokeWidth={1.2}
        />
        <circle
          cx={(x + sway - size * 0.3).toFixed(1)}
          cy={(y - size * 0.35).toFixed(1)}
          r={(size * 0.28).toFixed(1)}
          fill="#ffffff"
        />
      </g>
    );
  });
};

/** Glints that fly off the end of a growing bar, and fade on their way. */
const sparkles = (time: number) => {
  const chance = chances(7);
  return repeat(9, (index) => {
    const [start, height, reach, size] = [chance(), 4 + 32 * chance(), 26 + 22 * chance(), 4 + 6 * chance()];
    const age = (time + start) % 1;
    const radius = Number((size * Math.sin(age * Math.PI)).toFixed(1));
    const colour = index % 2 ? "#ffffff" : "#fff3b8";
    return (
      radius > 0.5 && (
        <Sparkle x={Math.round(52 - reach * age)} y={Math.round(height)} radius={radius} colour={colour} />
      )
    );
  });
};

export const filmStrips = {
  "piggy-fill-animation": { ...film(64, 64, 36, piggyFill), oneFile: true },
  "lobby-bonus-notification": film(64, 62, 30, bouncingCoin),
  "bonus-stopwatch": film(96, 96, 45, stopwatch),
  "special-deal-btn-shine": { ...film(132, 60, 15, shine), oneFile: true },
  "mystery-smoke": { ...film(196, 196, 38, smoke), oneFile: true, soft: true },
  "spin-off-winner-animation": { ...film(144, 312, 60, bubbles), oneFile: true },
  "xp-bar-sparkles": film(56, 40, 45, sparkles),
} satisfies Record<string, Picture>;
