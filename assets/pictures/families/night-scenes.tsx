// Places of single features: the arcade, the city, the arena, the sea chart, the stars.

import { Bokeh, Glow, Rays, Sparkles } from "../drawing/light.tsx";
import { gold } from "../drawing/materials.ts";
import { falling, roundAt, type Stop } from "../drawing/paint.tsx";
import { repeat } from "../drawing/repeat.ts";
import { Beam, Firs, Ground, Haze, Hills, NeonFloor, Skyline, Stars } from "../drawing/scenery.tsx";
import { SolidSymbol } from "../drawing/symbol.tsx";
import { Thing } from "../drawing/thing.tsx";
import type { Picture } from "../picture.ts";

/**
 * Spread both into the pictures, as their size, and into Ground and NeonFloor, as properties.
 * Other shapes below repeat 1366 and 768 as plain numbers, so a change here alone would not resize
 * the scenes.
 */
const screen = { width: 1366, height: 768 };

/** Neon lines under a sun that sets behind a city. */
const arcade = (sky: readonly Stop[], neon: Stop, sun: readonly [Stop, Stop]): Picture => ({
  ...screen,
  // The bars across the sun take the second colour of the sky, so the sun seems cut into strips.
  // That stop may read "#3a0f6e 40%"; a fill takes no position, so the part before the space is
  // used, and the sky needs at least two stops. Bars begin 24 apart and grow from 4 by 2.2 each.
  // The floor is painted later from y 498 down and hides the lower ones together with the bottom
  // of the sun, which reaches 610.
  draw: () => (
    <g>
      <Ground {...screen} colours={sky} />
      <Stars width={1366} height={380} count={120} seed={8} />
      <Glow x={683} y={430} radius={430} colour={sun[1]} strength={0.6} />
      <circle cx={683} cy={410} r={200} fill={falling(...sun)} />
      {repeat(7, (index) => (
        <rect
          x={480}
          y={400 + index * 24}
          width={406}
          height={4 + index * 2.2}
          fill={sky[1]?.split(" ")[0]}
        />
      ))}
      <Skyline
        width={1366}
        y={500}
        tallest={230}
        broadest={96}
        colours={["#1a0838", "#2c0f5c"]}
        windows={[neon, "#ffd84a"]}
        seed={21}
      />
      <rect y={498} width={1366} height={270} fill={falling("#2c0f5c", "#0b0329")} />
      <NeonFloor {...screen} y={500} colour={neon} />
      <Glow x={683} y={500} radius={520} colour={neon} strength={0.35} />
    </g>
  ),
});

/**
 * Each scene is a size and a draw function that paints from the back to the front, so the order of
 * the elements is the depth of the scene. The two arcades share their measures and seeds and
 * differ in colours alone. The satisfies at the end checks each entry as a Picture but keeps the
 * exact names known to the type.
 */
export const nightScenes = {
  "arcade-bg": arcade(["#0b0329", "#3a0f6e 40%", "#c42a94 66%", "#0b0329"], "#ff5ad0", [
    "#ffe14d",
    "#ff4a8f",
  ]),
  "arcade-guide-bg": arcade(["#04062e", "#0f2a7a 40%", "#1f9fd0 66%", "#04062e"], "#4fe0ff", [
    "#d6ffe8",
    "#2f9cf2",
  ]),
  "bg-events": {
    ...screen,
    draw: () => (
      <g>
        <Ground {...screen} colours={["#0b0329", "#1c0f66 45%", "#5a2ac4 78%", "#c45aa8"]} />
        <Stars width={1366} height={400} count={140} seed={6} />
        <Thing name="full-moon" x={1130} y={130} size={120} />
        <Glow x={1130} y={130} radius={230} colour="#fff6c2" strength={0.45} />
        <Skyline
          width={1366}
          y={768}
          tallest={560}
          broadest={120}
          colours={["#3f22a0", "#7a3fb4"]}
          seed={4}
        />
        <Haze width={1366} y={380} height={400} colour="#a04ac4" />
        <Skyline
          width={1366}
          y={768}
          tallest={430}
          broadest={130}
          colours={["#2a1478", "#4a2294"]}
          windows={["#ffd84a", "#ff9d6f"]}
          seed={7}
        />
        <Skyline
          width={1366}
          y={768}
          tallest={270}
          broadest={150}
          colours={["#150848", "#230f5c"]}
          windows={["#ffe98a", "#6fd6ff"]}
          seed={15}
        />
        <Beam from={[260, 768]} to={[60, -60]} spread={130} colour="#b5c4ff" strength={0.35} />
        <Beam from={[860, 768]} to={[1010, -60]} spread={130} colour="#b5c4ff" strength={0.35} />
      </g>
    ),
  },
  "bg-leagues": {
    ...screen,
    oneFile: true,
    // Each tier is a bank with its crowd of lights, and the next bank covers the lower part of the
    // one before, so bank and crowd have to be painted in turn. Banks step down by 62 and are
    // wider than the picture even in the last row, where the half width is 790 against 683. Each
    // beam lands at a quarter of its lamp's distance from the middle: the lamp at 120 shines to
    // 683 - 563 * 0.25 = 542.25. The lamps mirror each other, as 120 and 1246 add up to 1366.
    draw: () => (
      <g>
        <Ground {...screen} colours={["#0a0420", "#2a0f5e 50%", "#12062e"]} />
        <Rays x={683} y={430} radius={820} count={28} colour="#a45cff" strength={0.32} seed={4} />
        {repeat(4, (row) => (
          <g>
            <ellipse
              cx={683}
              cy={470 + row * 62}
              rx={880 - row * 30}
              ry={130}
              fill={falling("#3a1a78", "#1a0a48")}
            />
            <Bokeh
              y={352 + row * 62}
              width={1366}
              height={56}
              count={90}
              seed={row + 2}
              size={7}
              colours={["#ffd84a", "#ff6fae", "#ffffff"]}
            />
          </g>
        ))}
        <ellipse
          cx={683}
          cy={720}
          rx={640}
          ry={120}
          fill={roundAt(683, 700, 620, "#c9a0ff", "#6a2ad0 50%", "#2a0f5e")}
        />
        {([120, 400, 966, 1246] as const).map((x) => (
          <g key={x}>
            <Beam
              from={[x, 20]}
              to={[683 + (x - 683) * 0.25, 720]}
              spread={120}
              colour="#e6d4ff"
              strength={0.45}
            />
            <Glow x={x} y={22} radius={60} colour="#ffffff" strength={1} />
          </g>
        ))}
      </g>
    ),
  },
  "quivara-bg": {
    ...screen,
    // The background's radius of 1100 reaches past the farthest corner, about 984 away from its
    // centre. The orbits share a centre and one ratio of width to height, so they seem to lie in
    // one plane: a reach of 400 gives 500 by 168. The outermost is 700 wide to each side and
    // leaves the picture by 17. The planets come later and cover the dashes.
    draw: () => (
      <g>
        <rect width={1366} height={768} fill={roundAt(500, 300, 1100, "#3a1fa0", "#1c0f66 45%", "#080322")} />
        <Glow x={1040} y={560} radius={520} colour="#c42a94" strength={0.6} />
        <Glow x={240} y={160} radius={420} colour="#2f9cf2" strength={0.5} />
        <Stars width={1366} height={768} count={380} seed={12} />
        {[560, 400, 250].map((reach) => (
          <ellipse
            key={reach}
            cx={683}
            cy={400}
            rx={reach * 1.25}
            ry={reach * 0.42}
            fill="none"
            stroke="#b5c4ff"
            strokeOpacity={0.35}
            strokeWidth={2}
            strokeDasharray="3 9"
          />
        ))}
        <Thing name="ringed-planet" x={100} y={540} size={190} turn={-12} />
        <Thing name="globe-showing-europe-africa" x={1270} y={560} size={130} />
        <Thing name="full-moon" x={1250} y={700} size={74} />
        <Thing name="rocket" x={1262} y={150} size={110} turn={20} />
        <Sparkles width={1366} height={768} count={16} seed={5} size={22} />
      </g>
    ),
  },
  "tours-bg": {
    ...screen,
    // The sky changes sharply between 64 and 65 percent, which is y 492 to 499, just above the
    // water at 500. Hills and firs reach a little below that line, and the water painted after
    // them hides their feet. The glints need no random numbers: index * 97 % 41 scatters them, and
    // the spread grows towards the viewer. Index 0 lies at 683 - 20 * 6 = 563, index 1 at 683 - 5
    // * 7 = 648. Their opacity falls by 0.008 each and would reach zero at index 40, so 26 stays
    // clear of it.
    draw: () => (
      <g>
        <Ground {...screen} colours={["#06283c", "#0f6a7a 42%", "#5ac4b0 64%", "#0d5a66 65%", "#042430"]} />
        <Glow x={683} y={480} radius={520} colour="#ffe9a0" strength={0.75} />
        <Rays x={683} y={490} radius={900} count={24} colour="#fff2c0" strength={0.2} seed={3} />
        <Hills width={1366} y={500} height={190} foot={520} colours={["#1c7a80", "#3a9c98"]} seed={5} />
        <Firs width={1366} y={506} tallest={62} colour="#0d4a54" seed={8} />
        <rect y={500} width={1366} height={268} fill={falling("#3a9c98", "#0d4a5c 40%", "#042430")} />
        {repeat(26, (index) => (
          <ellipse
            cx={683 + (((index * 97) % 41) - 20) * (6 + index)}
            cy={512 + index * 9.5}
            rx={26 + index * 5}
            ry={1.5 + index * 0.12}
            fill="#fff2c0"
            fillOpacity={0.32 - index * 0.008}
          />
        ))}
        <Thing name="sailboat" x={1060} y={470} size={170} />
        <Thing name="desert-island" x={240} y={490} size={220} />
      </g>
    ),
  },
  "mystery-bonus-highlight": {
    width: 302,
    height: 502,
    // Background, rays and glow share the centre 151, 210, so the light seems to come from behind
    // the question mark. The lower corners are about 329 away from it, just within the radii of
    // 330 and 340; a taller picture needs larger ones.
    draw: () => (
      <g>
        <rect width={302} height={502} fill={roundAt(151, 210, 330, "#a45cff", "#4a1e9e 50%", "#12062e")} />
        <Rays x={151} y={210} radius={340} count={18} colour="#e6c4ff" strength={0.35} />
        <Glow x={151} y={210} radius={150} colour="#ffd84a" strength={0.8} />
        <SolidSymbol name="question-mark-bold" x={151} y={205} size={320} material={gold} outline={7} />
        <Sparkles x={20} y={40} width={262} height={330} count={12} seed={9} size={20} />
      </g>
    ),
  },
  "mystery-bonus-bg": {
    ...screen,
    // Each question mark is turned about its own centre. A rotate without x and y would swing it
    // round the upper left corner of the picture and away from its place. The x serves as key too,
    // so two marks may not share one. Rays and glow are centred low, at 640 and 600, and shine
    // upwards behind the marks.
    draw: () => (
      <g>
        <rect width={1366} height={768} fill={roundAt(683, 700, 1000, "#8a44f0", "#3a1488 50%", "#0d0426")} />
        <Rays x={683} y={640} radius={1150} count={28} colour="#e6c4ff" strength={0.3} />
        <Glow x={683} y={600} radius={460} colour="#ffd84a" strength={0.7} />
        {[
          { x: 150, y: 470, size: 210, turn: -18 },
          { x: 340, y: 190, size: 120, turn: 14 },
          { x: 1040, y: 200, size: 130, turn: -12 },
          { x: 1220, y: 450, size: 220, turn: 16 },
        ].map(({ x, y, size, turn }) => (
          <g key={x} transform={`rotate(${turn} ${x} ${y})`}>
            <SolidSymbol name="question-mark-bold" x={x} y={y} size={size} material={gold} outline={6} />
          </g>
        ))}
        <Sparkles width={1366} height={740} count={26} seed={9} size={26} />
      </g>
    ),
  },
  "skyscraper-footer": {
    width: 302,
    height: 170,
    // No ground is painted, so the picture stays clear above the roofs. The fade begins at y 96
    // and ends at 170, the lower edge, in full #12062e. Its upper stop is the same colour with no
    // opacity, so no other tint shows on the way. It must come last to cover the feet of both
    // rows.
    draw: () => (
      <g>
        <Skyline
          width={302}
          y={170}
          tallest={150}
          broadest={40}
          colours={["#5a2ac4", "#3a1478"]}
          seed={11}
          windows={["#ffd84a"]}
        />
        <Skyline
          width={302}
          y={170}
          tallest={100}
          broadest={46}
          colours={["#2a1068", "#12062e"]}
          seed={3}
          windows={["#ffe98a"]}
        />
        <rect y={96} width={302} height={74} fill={falling("#12062e00", "#12062e")} />
      </g>
    ),
  },
} satisfies Record<string, Picture>;
