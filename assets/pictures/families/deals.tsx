// The grounds of the popups that offer a deal: light from behind, and in the lower corners what there is to get.

import type { ReactNode } from "react";
import { CoinPile } from "../drawing/coin.tsx";
import { Rays, Sparkles } from "../drawing/light.tsx";
import { gold, tangerine } from "../drawing/materials.ts";
import { roundAt, type Stop } from "../drawing/paint.tsx";
import { Ticket } from "../drawing/ticket.tsx";
import { picture } from "../picture.ts";

/**
 * Builds popup grounds in layers: a round gradient, rays from the same centre, a heap in each
 * lower corner, and sparkles on top. What fills a corner is a function, so deal can combine coins
 * and tickets freely and tells each one only its middle, its ground and its room.
 */
type Tones = readonly [Stop, Stop, Stop];
type Corner = (x: number, ground: number, width: number) => ReactNode;

/**
 * The foot lies 6 below the ground, so the lowest coins are cut by the picture's edge.
 */
const coins: Corner = (x, ground, width) => (
  <CoinPile x={x} y={ground + 6} width={width} height={width * 0.31} radius={24} seed={Math.round(x) % 7} />
);

/** A fan of them. */
const tickets: Corner = (x, ground, width) =>
  [-52, 48, -22, 20].map((turn) => (
    <Ticket
      key={turn}
      x={x + width * 0.005 * turn}
      y={ground - width * 0.12 + Math.abs(turn) * 0.5}
      width={width * 0.42}
      turn={turn}
      material={tangerine}
      mark={gold}
    />
  ));

/**
 * At 560 by 360 the corners are centred at x 56 and 504, each 280 wide, so they run past the
 * sides.
 */
const deal = (width: number, height: number, tones: Tones, [left, right]: readonly [Corner, Corner]) =>
  picture(width, height, () => (
    <g>
      <rect width={width} height={height} fill={roundAt(width / 2, height * 0.45, width * 0.75, ...tones)} />
      <Rays
        x={width / 2}
        y={height * 0.45}
        radius={width * 0.8}
        count={20}
        colour="#ffd84a"
        strength={0.35}
      />
      {left(width * 0.1, height, width * 0.5)}
      {right(width * 0.9, height, width * 0.5)}
      <Sparkles width={width} height={height * 0.6} count={8} seed={7} size={22} />
    </g>
  ));

/**
 * From the middle outwards, the second tone at half the radius.
 */
const violet: Tones = ["#a45cff", "#5a22c4 50%", "#1e0a5c"];
const blue: Tones = ["#48b4ff", "#1b55d0 50%", "#0a1560"];

export const deals = {
  "bg-hot-deal": deal(560, 360, ["#ff9a4a", "#d4202c 50%", "#5c0420"], [coins, coins]),
  "bg-popup-out-of-credits": deal(642, 426, violet, [coins, coins]),
  "bg-special-deal-coins": deal(560, 360, blue, [coins, coins]),
  "bg-special-deal-tickets": deal(560, 360, blue, [tickets, tickets]),
  "bg-special-deal-dual": deal(560, 360, blue, [coins, tickets]),
};
