// The bonuses that come again and again, and the hints how to get more of them.

import type { ReactNode } from "react";
import { Coin, CoinPile } from "../drawing/coin.tsx";
import { Glow, Rays, Sparkles } from "../drawing/light.tsx";
import { gold, type Material, polishedGold, ruby, sapphire, silver } from "../drawing/materials.ts";
import type { Stop } from "../drawing/paint.tsx";
import { ellipse } from "../drawing/paths.ts";
import { Solid } from "../drawing/solid.tsx";
import { SolidSymbol, WhiteSymbol } from "../drawing/symbol.tsx";
import { Thing } from "../drawing/thing.tsx";
import { type Picture, picture } from "../picture.ts";

/** As large as the picture of coins and friends, beside which they take turns. */
const hint = (colour: Stop, draw: () => ReactNode) =>
  picture(162, 134, () => (
    <g>
      <Rays x={81} y={67} radius={66} count={14} colour={colour} strength={0.35} />
      <Glow x={81} y={67} radius={60} colour={colour} strength={0.6} />
      {draw()}
    </g>
  ));

/** A friend's place in the bonus. */
const friend = (material: Material, face: string) =>
  picture(80, 80, () => (
    <g>
      <Solid path={ellipse(40, 38, 34)} material={polishedGold} outline={3} rim={2} gloss={0} />
      <Solid path={ellipse(40, 38, 29)} material={material} outline={1} rim={2} shadow={0} gloss={0.2} />
      <Thing name={face} x={40} y={38} size={46} />
    </g>
  ));

/**
 * Each hint hands over only its foreground: hint paints rays and glow in the given colour first,
 * so whatever draw returns stands before them. Inside a foreground the order matters too: a white
 * symbol must follow the solid one it lies on, and the fire follows the coins to stand in front of
 * the pile. Both friends share one build, a golden disc of radius 34 under one of 29, which leaves
 * a ring 5 wide; only material and face differ. The face is a plain string, so the type checker
 * does not catch a misspelt name.
 */
export const bonuses = {
  "hint-fan-page": hint("#9fd0ff", () => (
    <g>
      <SolidSymbol name="chat-circle-fill" x={78} y={68} size={112} material={sapphire} outline={4} />
      <WhiteSymbol name="thumbs-up-fill" x={78} y={66} size={58} />
      <Thing name="red-heart" x={130} y={30} size={34} turn={14} />
      <Coin x={124} y={106} radius={16} open={0.8} turn={12} />
    </g>
  )),
  "hint-faster-bonus": hint("#ffd98a", () => (
    <g>
      <Thing name="alarm-clock" x={76} y={68} size={100} turn={-8} />
      <Thing name="high-voltage" x={128} y={42} size={52} turn={12} />
      <Coin x={34} y={108} radius={16} open={0.75} turn={-15} />
      <Coin x={118} y={108} radius={18} open={0.85} turn={14} />
    </g>
  )),
  "hint-hot-deal": hint("#ffb05a", () => (
    <g>
      <CoinPile x={81} y={122} width={140} height={52} radius={13} seed={4} />
      <Thing name="fire" x={81} y={56} size={92} />
      <SolidSymbol name="tag-fill" x={122} y={84} size={52} material={ruby} outline={3} />
      <WhiteSymbol name="percent-bold" x={124} y={86} size={20} />
    </g>
  )),
  "hint-team": hint("#c9b0ff", () => (
    <g>
      <SolidSymbol name="shield-fill" x={81} y={70} size={124} material={sapphire} outline={4} />
      <SolidSymbol name="users-three-fill" x={81} y={62} size={72} material={gold} outline={2.5} />
      <Thing name="trophy" x={128} y={100} size={46} turn={8} />
      <Sparkles x={16} y={16} width={130} height={60} count={4} seed={6} size={10} />
    </g>
  )),
  "friend-active": friend(sapphire, "smiling-face-with-smiling-eyes"),
  "friend-inactive": friend(silver, "sleeping-face"),
} satisfies Record<string, Picture>;
