/** The two symbols that every slot game has, each 160 wide and high. */
import type { FontName } from "#assets/pictures/drawing/lettering.ts";
import { Rays, Sparkles } from "#assets/pictures/drawing/light.tsx";
import { gold, polishedGold, ruby } from "#assets/pictures/drawing/materials.ts";
import { falling } from "#assets/pictures/drawing/paint.tsx";
import { box, ellipse, star } from "#assets/pictures/drawing/paths.ts";
import { Solid } from "#assets/pictures/drawing/solid.tsx";
import { Title } from "#assets/pictures/drawing/title.tsx";
import type { PicturedGame } from "../game-catalogue.ts";
import { colour } from "./colours.ts";

/**
 * The gold frame reaches from 12 to 148 and the panel from 27 to 133, which leaves a rim of 15.
 * Only the panel takes the game's hue: 120 runs from 120 at the top to 150. The word is painted
 * last and may be 124 wide, more than the panel but less than the frame, so it can overlap the
 * rim. The game's id seeds the sparkles, which ties their pattern to the game.
 */
export const Wild = ({ game, font }: { game: PicturedGame; font: FontName }) => (
  <>
    <Solid path={box(12, 12, 136, 136, 22)} material={polishedGold} />
    <path
      d={box(27, 27, 106, 106, 12)}
      fill={falling(colour(game.hue, 80, 34), colour(game.hue + 30, 85, 14))}
    />
    <Rays x={80} y={80} radius={75} count={12} strength={0.35} />
    <Sparkles x={30} y={30} width={100} height={100} count={5} seed={game.id} size={13} />
    <Title text="WILD" font={font} size={62} x={80} y={100} width={124} material={gold} />
  </>
);

/** On a seal, so that nobody takes it for a star of the cast. */
export const Star = () => (
  <>
    <Rays x={80} y={80} radius={80} count={14} colour="#fff6c0" strength={0.8} />
    <Solid path={star(80, 80, 70, 8, 12, 0.86)} material={polishedGold} outline={4} />
    <Solid path={ellipse(80, 80, 51)} material={ruby} outline={2} />
    <Solid path={star(80, 83, 46, 7)} material={gold} outline={3} />
  </>
);
