// Rows of small pictures for what runs beside the games: missions, tours, the arcade, the piggy bank.

import type { ReactNode } from "react";
import { Coin, CoinStack } from "../drawing/coin.tsx";
import { Glow } from "../drawing/light.tsx";
import {
  bronze,
  emerald,
  gold,
  ivory,
  type Material,
  onyx,
  ruby,
  sapphire,
  silver,
  turquoise,
} from "../drawing/materials.ts";
import { box, ellipse, star } from "../drawing/paths.ts";
import { rows } from "../drawing/rows.tsx";
import { Solid } from "../drawing/solid.tsx";
import { FlatSymbol, SolidSymbol } from "../drawing/symbol.tsx";
import { Thing } from "../drawing/thing.tsx";
import type { Picture } from "../picture.ts";

/**
 * The grey look of everything not yet open, shared by missions, league, tours and unreached goals.
 * It keeps the rest of onyx and replaces body and outline.
 */
const locked: Material = { ...onyx, body: ["#8a859c", "#5d586e 45%", "#3d394c"], outline: "#17131f" };

/**
 * The outline is a twentieth of the size, so padlocks of 30 and 32 get lines of 1.5 and 1.6 and
 * look alike.
 */
const Padlock = ({ x, y, size }: { x: number; y: number; size: number }) => (
  <SolidSymbol name="lock-simple-fill" x={x} y={y} size={size} material={gold} outline={size * 0.05} />
);

/** A sign laid over the lower right of an icon. */
const Mark = ({
  name,
  material,
  x = 48,
  y = 42,
}: {
  name: string;
  material: Material;
  x?: number;
  y?: number;
}) => <SolidSymbol name={name} x={x} y={y} size={34} material={material} outline={2.2} />;

/**
 * The position in the list is the row in the sheet: 0 created, 1 locked, 2 to 4 the cups, 5
 * started, 6 completed, 7 failed, 8 no points, 9 bonus. Inserting a cell shifts all those after
 * it, and the row count of 10 at the export has to follow. The four marks have no icon beneath
 * them in their cells, so that they can be laid over another one.
 */
const mission = (row: number) => {
  const cup = (material: Material) => (
    <SolidSymbol name="trophy-fill" x={34} y={29} size={56} material={material} outline={2.5} />
  );
  const cells = [
    <Thing key="created" name="bullseye" x={34} y={30} size={52} />,
    <g key="locked">
      <SolidSymbol name="target-bold" x={34} y={29} size={56} material={locked} outline={2.5} />
      <Padlock x={46} y={41} size={32} />
    </g>,
    cup(bronze),
    cup(silver),
    cup(gold),
    <Mark key="started" name="play-circle-fill" material={sapphire} />,
    <Mark key="completed" name="check-fat-fill" material={emerald} />,
    <Mark key="failed" name="x-circle-fill" material={ruby} />,
    <Mark key="no-points" name="prohibit-bold" material={ruby} />,
    <g key="bonus">
      <Thing name="wrapped-gift" x={32} y={29} size={50} />
      <Coin x={50} y={46} radius={10} />
    </g>,
  ];
  // A row past the list gives undefined, hence no drawing.
  return cells[row];
};

/**
 * The star shares the shield's centre and casts no shadow, so it reads as part of the shield; its
 * own material lets the locked shield carry a silver one.
 */
const Shield = ({ material, mark }: { material: Material; mark: Material }) => (
  <g>
    <SolidSymbol name="shield-fill" x={30} y={29} size={60} material={material} outline={2.5} />
    <Solid path={star(30, 29, 14, 2, 5, 0.55)} material={mark} outline={1.5} rim={1} shadow={0} />
  </g>
);

/**
 * Row 2 is a sign without a shield: its disc reaches from x 28 to 58 and leaves the left of the
 * cell empty, ready to be laid over one of the other two.
 */
const league = (row: number) =>
  [
    <Shield key="open" material={gold} mark={ruby} />,
    <g key="locked">
      <Shield material={locked} mark={silver} />
      <Padlock x={42} y={42} size={30} />
    </g>,
    <g key="disconnected">
      <Solid path={ellipse(43, 42, 15)} material={ruby} outline={2} rim={1.5} />
      <FlatSymbol name="wifi-slash-bold" x={43} y={42} size={22} colour="#ffffff" />
    </g>,
  ][row];

/**
 * Row 0 is the open state, and any other row gives the locked one.
 */
const tours = (row: number) =>
  row === 0 ? (
    <Thing name="compass" x={30} y={30} size={54} />
  ) : (
    <g>
      <SolidSymbol name="compass-fill" x={30} y={29} size={58} material={locked} outline={2.5} />
      <Padlock x={42} y={42} size={30} />
    </g>
  );

/**
 * Made for cells of 180: the glow of radius 88 around 90 ends 2 short of the edges. The ivory disc
 * of 54 on the coloured one of 66 leaves a ring of 12, and the emblem comes last so that it lies
 * on top.
 */
const goal = (material: Material, emblem: ReactNode) => (
  <g>
    <Glow x={90} y={90} radius={88} colour="#ffe26a" />
    <Solid path={ellipse(90, 88, 66)} material={material} outline={5} rim={4} gloss={0.2} />
    <Solid path={ellipse(90, 88, 54)} material={ivory} outline={2} rim={3} shadow={0} gloss={0} />
    {emblem}
  </g>
);

/**
 * Ring and cup take the same metal, and the order bronze, silver, gold gives rows 0 to 2. The
 * drawings are made once, when the module loads, and the sheet just picks one by its row.
 */
const missionGoals = [bronze, silver, gold].map((metal) =>
  goal(metal, <SolidSymbol name="trophy-fill" x={90} y={88} size={92} material={metal} outline={4} />),
);

/** Spin more, win more, bet more. */
const tourGoals = [
  goal(turquoise, <Thing name="slot-machine" x={90} y={86} size={84} />),
  goal(emerald, <Thing name="money-bag" x={90} y={86} size={84} />),
  goal(gold, <CoinStack x={90} y={126} radius={30} count={6} />),
];

/** A pig seen from the side, with coins in it up to a level. */
const piggy = (full: boolean) => (
  <g>
    {full && <Glow x={32} y={30} radius={32} />}
    <Thing name="pig" x={32} y={32} size={54} />
    <Coin x={33} y={full ? 11 : 14} radius={full ? 10 : 8} />
    {full && <Coin x={48} y={14} radius={7.5} open={0.8} turn={20} />}
    {full && <Coin x={19} y={14} radius={7.5} open={0.8} turn={-20} />}
  </g>
);

/**
 * Sheets of two rows start with the lesser state: row 0 is the pig with a single coin, the
 * unreached goal, the open lock, the dark bulb. Row 0 also counts as false, which is what the
 * short conditions below rely on. The goal flags count from one, so row 0 takes the symbol
 * number-one-bold and row 3 number-four-bold.
 */
export const indicators = {
  "team-mission-header-icons": rows(68, 60, 10, mission),
  "team-league-header-icons": rows(60, 60, 3, league),
  "tours-drawer-icons": rows(60, 60, 2, tours),
  /** For the goals that are reached: one to four. */
  "tours-goal-flags": rows(60, 60, 4, (row) => (
    <g>
      <SolidSymbol name="flag-fill" x={42} y={20} size={38} material={ruby} outline={2} />
      <FlatSymbol
        name={`number-${["one", "two", "three", "four"][row]}-bold`}
        x={43}
        y={16}
        size={20}
        colour="#ffffff"
      />
    </g>
  )),
  "arcade-drawer-icon": {
    width: 60,
    height: 60,
    draw: () => <Thing name="joystick" x={30} y={30} size={54} />,
  },
  "piggy-bank-header-icons": rows(64, 60, 2, (row) => piggy(row === 1)),
  "icon-mission-loading-tileset": rows(180, 180, 3, (row) => missionGoals[row]),
  "icon-tours-loading-tileset": rows(180, 180, 3, (row) => tourGoals[row]),
  "tours-loading-right": {
    width: 180,
    height: 140,
    // The compass comes second because it overlaps the right part of the map and has to lie on it.
    draw: () => (
      <g>
        <Thing name="world-map" x={84} y={76} size={132} turn={-6} />
        <Thing name="compass" x={134} y={92} size={74} />
      </g>
    ),
  },
  "goal-check-loading": rows(36, 38, 2, (row) => (
    <g>
      <Solid path={ellipse(18, 18, 14)} material={row ? emerald : locked} outline={2} rim={1.5} />
      <FlatSymbol
        name={row ? "check-bold" : "circle-fill"}
        x={18}
        y={18}
        size={row ? 20 : 12}
        colour={row ? "#ffffff" : "#00000059"}
      />
    </g>
  )),
  "icon-lock": rows(44, 44, 2, (row) => (
    <SolidSymbol
      name={row ? "lock-simple-fill" : "lock-simple-open-fill"}
      x={22}
      y={21}
      size={42}
      material={row ? gold : emerald}
      outline={2}
    />
  )),
  lightbulb: rows(32, 34, 2, (row) => (
    <g>
      {row === 1 && <Glow x={16} y={17} radius={16} strength={1} />}
      <Solid path={ellipse(16, 17, 6)} material={row ? ivory : bronze} outline={1.5} rim={1} shadow={0} />
    </g>
  )),
  "progress-frame": {
    width: 892,
    height: 40,
    // Each path holds an outer and an inner box, and the even-odd rule leaves the inside open, so
    // a bar beneath shows through. The brown frame is 6 wide, from 1 to 7; the golden one covers
    // 2.5 to 6 of it, which leaves a brown line of 1.5 outside and 1 inside. The faint white strip
    // from y 9 to 18 lies in the upper half of the opening, as a gloss over the bar.
    draw: () => (
      <g>
        <path d={`${box(1, 1, 890, 38, 19)}${box(7, 7, 878, 26, 13)}`} fill="#5c2200" fillRule="evenodd" />
        <path
          d={`${box(2.5, 2.5, 887, 35, 17.5)}${box(6, 6, 880, 28, 14)}`}
          fill="#ffc93a"
          fillRule="evenodd"
        />
        <path d={box(12, 9, 868, 9, 5)} fill="#ffffff30" />
      </g>
    ),
  },
} satisfies Record<string, Picture>;
