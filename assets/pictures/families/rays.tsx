// Light without a ground: it lies behind things that are worth it.

import { Glow, Rays, Sparkles } from "../drawing/light.tsx";
import type { Stop } from "../drawing/paint.tsx";
import type { Picture } from "../picture.ts";

/** Half of the rays of a fan that shimmers: the halves fade in turns. */
const half = (colour: Stop, seed: number): Picture => ({
  width: 488,
  height: 376,
  oneFile: true,
  soft: true,
  // The group moves the origin to the centre and flattens the fan: 244 * 0.77 is just under 188,
  // half the height, so the rays end at the edges. The seed also sets the turn, 3/22 or 8/22,
  // which keeps the two halves of a colour from lying on each other. The 22 is twice the ray
  // count, so the two belong together.
  draw: () => (
    <g transform="translate(244 188) scale(1 0.77)">
      <Rays x={0} y={0} radius={244} count={11} colour={colour} strength={0.9} seed={seed} turn={seed / 22} />
      <Glow x={0} y={0} radius={120} colour={colour} strength={0.5} />
    </g>
  ),
});

/**
 * `colour` fills the wide outer glow and fan, `core` the smaller ones laid over them and the
 * sparkles. The inner fan has its own count and seed, so its rays do not simply repeat the outer
 * ones.
 */
const burst = (colour: Stop, core: Stop): Picture => ({
  width: 648,
  height: 640,
  oneFile: true,
  draw: () => (
    <g>
      <Glow x={324} y={320} radius={320} colour={colour} strength={0.95} />
      <Rays x={324} y={320} radius={324} count={20} colour={colour} strength={0.8} />
      <Rays x={324} y={320} radius={250} count={14} colour={core} strength={0.6} seed={4} />
      <Glow x={324} y={320} radius={170} colour={core} strength={0.8} />
      <Sparkles x={70} y={70} width={508} height={500} count={16} seed={5} size={20} colour={core} />
    </g>
  ),
});

/**
 * Both halves of a colour need different seeds, here 3 and 8; with the same seed their rays would
 * coincide and the fan would not seem to move.
 */
export const rays = {
  sunbeams: {
    width: 640,
    height: 640,
    oneFile: true,
    soft: true,
    draw: () => <Rays x={320} y={320} radius={320} count={18} strength={1} />,
  },
  "rays1-blue": half("#4fb8ff", 3),
  "rays2-blue": half("#9fdcff", 8),
  "rays1-red": half("#ff4a3a", 3),
  "rays2-red": half("#ff8a4a", 8),
  "rays1-yellow": half("#ffc21a", 3),
  "rays2-yellow": half("#ffe98a", 8),
  "rays-white": {
    width: 1136,
    height: 64,
    oneFile: true,
    // The fan's centre lies 20 below the picture, so only rays going upwards and sideways show.
    draw: () => (
      <g>
        <Rays x={568} y={84} radius={568} count={64} strength={0.75} width={0.45} />
        <Glow x={568} y={64} radius={230} colour="#ffffff" strength={0.6} />
      </g>
    ),
  },
  "rays-and-shine": {
    width: 940,
    height: 640,
    // The fan is drawn as a circle in a square of 940 and then flattened by 640 / 940. That brings
    // its centre from 470 to 320, where the glow already is, and its radius to half the height.
    draw: () => (
      <g>
        <Glow x={470} y={320} radius={320} colour="#ffc21a" strength={0.9} />
        {/* Flattened, so that the rays fade out before the picture ends. */}
        <g transform={`scale(1 ${640 / 940})`}>
          <Rays x={470} y={470} radius={470} count={26} colour="#ffd84a" strength={0.85} seed={6} />
        </g>
        <Sparkles x={60} y={40} width={820} height={560} count={20} seed={3} size={26} />
      </g>
    ),
  },
  "overlay-rays-bg": {
    width: 1366,
    height: 884,
    oneFile: true,
    soft: true,
    // The radius is half the width, so the fan just meets both sides and is cut off above and
    // below.
    draw: () => <Rays x={683} y={371} radius={683} count={28} colour="#d6ff8a" strength={0.3} />,
  },
  "level-up-blue-bg": burst("#2f7df2", "#b5e4ff"),
  "level-up-brown-bg": burst("#d97a12", "#ffe98a"),
  "level-up-red-bg": burst("#d4102c", "#ffb08a"),
} satisfies Record<string, Picture>;
