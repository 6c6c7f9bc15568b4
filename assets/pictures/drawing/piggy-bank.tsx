// The piggy bank: round, content, and with a slot on its back. 460 wide and 420 high.

import { gold, type Material } from "./materials.ts";
import { falling } from "./paint.tsx";
import { box, ellipse, polygon } from "./paths.ts";
import { Solid } from "./solid.tsx";

/**
 * Paints the pig from back to front, so the order of the elements decides what covers what: tail,
 * legs, one ear, body, the other ear, then slot and face. The larger parts go through Solid for
 * their outline and light, while small marks are plain paths. All coordinates are fixed in the
 * space of the whole drawing, so moving one part means moving by hand whatever sits on it.
 */
const skin: Material = {
  body: ["#ffe6ee", "#ffb4cb 32%", "#f884ab 68%", "#d85584"],
  outline: "#571030",
  shine: 0.9,
};
/**
 * Only the body colours differ; outline and shine come from the skin.
 */
const snout: Material = { ...skin, body: ["#ffd0de", "#f98bb0 45%", "#e2628f"] };

/**
 * x and y are the upper left corner. The lower corners are rounder, and two short strokes rising
 * from near the foot part the toes.
 */
const Leg = ({ x, y }: { x: number; y: number }) => (
  <g>
    <Solid path={box(x, y, 62, 74, [10, 10, 22, 22])} material={skin} outline={6} gloss={0} />
    <path d={`M${x + 20} ${y + 72}v-12M${x + 42} ${y + 72}v-12`} stroke={skin.outline} strokeWidth={5} />
  </g>
);

/**
 * The large highlight sits up and to the right, the faint one down and to the left, in both eyes
 * alike.
 */
const Eye = ({ x, y }: { x: number; y: number }) => (
  <g>
    <path d={ellipse(x, y, 15, 19)} fill="#3a0a20" />
    <path d={ellipse(x + 5, y - 7, 6, 7)} fill="#ffffff" />
    <path d={ellipse(x - 5, y + 8, 3)} fill="#ffffff" fillOpacity={0.8} />
  </g>
);

/**
 * The inner shape is not clipped to the ear, so its points must lie within the outer path.
 */
const Ear = ({ path, inside }: { path: string; inside: string }) => (
  <g>
    <Solid path={path} material={skin} outline={6} gloss={0.1} />
    <path d={inside} fill={falling("#f06a98", "#ffa8c4")} />
  </g>
);

/**
 * The tail is an open line, which Solid cannot outline, so it is stroked twice: 13 over 25 leaves
 * a dark edge of 6 on each side, as on legs and ears.
 */
export const PiggyBank = () => (
  <g strokeLinecap="round">
    <path
      d="M52 214C14 206 10 164 34 162C58 160 52 196 28 190"
      fill="none"
      stroke={skin.outline}
      strokeWidth={25}
    />
    <path
      d="M52 214C14 206 10 164 34 162C58 160 52 196 28 190"
      fill="none"
      stroke="#f992b4"
      strokeWidth={13}
    />
    <Leg x={92} y={330} />
    <Leg x={318} y={330} />
    <Leg x={158} y={338} />
    <Leg x={252} y={338} />
    <Ear
      path={polygon(
        [
          [384, 128],
          [432, 48],
          [338, 82],
        ],
        16,
      )}
      inside={polygon(
        [
          [386, 110],
          [414, 66],
          [360, 88],
        ],
        10,
      )}
    />
    <Solid path={ellipse(232, 232, 196, 150)} material={skin} outline={7} rim={7} gloss={0.32} shadow={9} />
    <Ear
      path={polygon(
        [
          [232, 132],
          [246, 40],
          [318, 96],
        ],
        16,
      )}
      inside={polygon(
        [
          [246, 112],
          [256, 62],
          [298, 96],
        ],
        10,
      )}
    />
    <Solid path={box(122, 84, 96, 22, 11)} material={gold} outline={5} gloss={0} />
    <path d={box(134, 91, 72, 8, 4)} fill="#3d0c08" />
    <path d={ellipse(268, 214, 22, 13)} fill="#ff5c8e" fillOpacity={0.45} />
    <path d={ellipse(408, 206, 15, 12)} fill="#ff5c8e" fillOpacity={0.45} />
    <Eye x={296} y={166} />
    <Eye x={386} y={162} />
    <path d="M312 240Q346 268 384 238" fill="none" stroke={skin.outline} strokeWidth={6} />
    <Solid path={ellipse(346, 204, 42, 31)} material={snout} outline={5} gloss={0.3} shadow={3} />
    <path d={ellipse(332, 204, 6, 10) + ellipse(360, 204, 6, 10)} fill="#7a1c44" />
  </g>
);
