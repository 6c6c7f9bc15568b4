// The full-screen places that the player is in: the fair, and what belongs to it.

import { CoinPile } from "../drawing/coin.tsx";
import { BigWheel, Bulbs, Curtain, Tent } from "../drawing/fair.tsx";
import { Bokeh, Confetti, Glow, Rays, Sparkles } from "../drawing/light.tsx";
import { falling, roundAt } from "../drawing/paint.tsx";
import { repeat } from "../drawing/repeat.ts";
import { Beam, Ground, Haze, Skyline, Stars } from "../drawing/scenery.tsx";
import { Thing } from "../drawing/thing.tsx";
import type { Picture } from "../picture.ts";
import { Company } from "./characters.tsx";

/**
 * Spread both into the pictures and into Ground. The places and sizes within Fair and Ring are
 * plain numbers made for 1366 by 768 and do not follow a change here.
 */
const screen = { width: 1366, height: 768, quality: 75 };

/** The fair by night, under which the lobby lies. */
const Fair = () => (
  <g>
    <Ground
      {...screen}
      colours={["#0b0329", "#230b5e 38%", "#5a1a8c 62%", "#b13a86 78%", "#2a0b4a 79%", "#12042a"]}
    />
    <Stars width={1366} height={420} count={170} seed={3} />
    <Glow x={683} y={590} radius={620} colour="#ff8fb4" strength={0.5} />
    <Rays x={683} y={600} radius={900} count={26} colour="#ffc9e0" strength={0.16} seed={9} />
    <Skyline width={1366} y={606} tallest={190} broadest={88} colours={["#4a1c86", "#7a2a92"]} seed={12} />
    <Haze width={1366} y={470} height={170} colour="#c44a94" />
    <BigWheel x={1085} y={352} radius={212} foot={610} colour="#2c0f5c" />
    <BigWheel x={196} y={452} radius={120} foot={610} colour="#3a1470" />
    <Tent x={520} y={622} width={270} height={220} colours={["#e8335f", "#ffe9c9"]} />
    <Tent x={330} y={634} width={220} height={170} colours={["#7a3df0", "#ffd84a"]} />
    <Tent x={790} y={634} width={250} height={190} colours={["#1f8fe0", "#fff2dc"]} />
    <Tent x={1290} y={640} width={270} height={230} colours={["#e8335f", "#ffd84a"]} />
    <Tent x={60} y={646} width={280} height={230} colours={["#1fa89a", "#fff2dc"]} />
    <rect
      y={618}
      width={1366}
      height={150}
      fill={roundAt(683, 600, 800, "#8a2f8f", "#3d1266 45%", "#14052e")}
    />
    <Bokeh
      y={610}
      width={1366}
      height={150}
      count={60}
      seed={5}
      size={16}
      colours={["#ffd84a", "#ff6fae", "#6fd6ff"]}
    />
    <Bulbs from={[-20, 60]} to={[470, 40]} sag={46} count={13} size={6} />
    <Bulbs from={[470, 40]} to={[930, 46]} sag={52} count={13} size={6} />
    <Bulbs from={[930, 46]} to={[1390, 66]} sag={46} count={13} size={6} />
  </g>
);

/** Within the big tent: stripes that meet above, spotlights on the ring. */
const Ring = () => (
  <g>
    <Ground {...screen} colours={["#1c0530", "#4a1266 55%", "#2a0b4a"]} />
    {repeat(22, (index) => {
      // Both feet of a stripe at y = 560, measured from the middle: index 11 runs from 683 to 833.
      // One stripe's right foot is the next one's left, so no gaps arise. The feet go far beyond
      // the picture, up to 2333, because the stripes start at y = -160 and at the top edge have
      // covered only two ninths of their way outwards.
      const [a, b] = [(index - 11) * 150 + 683, (index - 10) * 150 + 683];
      // Only odd stripes are painted, eleven of them; between them the ground shows through as the
      // second colour.
      return index % 2 ? (
        <path d={`M683 -160L${a} 560H${b}Z`} fill={falling("#a8326e", "#6e1a5e 60%", "#380b2e")} />
      ) : null;
    })}
    <Bulbs from={[-30, 250]} to={[683, 120]} sag={70} count={17} size={7} colours={["#ffd84a"]} />
    <Bulbs from={[683, 120]} to={[1396, 250]} sag={70} count={17} size={7} colours={["#ffd84a"]} />
    <Haze width={1366} y={380} height={260} colour="#c42a94" />
    <ellipse cx={683} cy={690} rx={760} ry={150} fill={falling("#d98a2e", "#6e2a12")} />
    <ellipse
      cx={683}
      cy={682}
      rx={720}
      ry={128}
      fill={roundAt(683, 670, 700, "#ffd98a", "#c4701c 45%", "#5c2210")}
    />
    <Beam from={[200, -20]} to={[560, 690]} spread={170} colour="#ffe9a0" />
    <Beam from={[1166, -20]} to={[806, 690]} spread={170} colour="#ffe9a0" />
    <Beam from={[683, -40]} to={[683, 700]} spread={230} colour="#ffffff" strength={0.3} />
    <Curtain width={210} height={768} colours={["#e8335f", "#6e0a2e"]} />
    <g transform="translate(1366 0) scale(-1 1)">
      <Curtain width={210} height={768} colours={["#e8335f", "#6e0a2e"]} />
    </g>
  </g>
);

/**
 * Fair is the backdrop of three scenes and Ring of one, so a change to Fair shows in the lobby,
 * the login and the daily bonus alike.
 */
export const scenes = {
  "lobby-bg": { ...screen, draw: () => <Fair /> },
  "bg-login": {
    ...screen,
    // The sheet over the fair is half opaque in the middle, clear halfway out and dark at the rim.
    // The glow and Company come after it, so they are not dimmed.
    draw: () => (
      <g>
        <Fair />
        <rect
          width={1366}
          height={768}
          fill={roundAt(683, 330, 780, "#1a063880", "#1a063800 50%", "#0b0329b0")}
        />
        <Glow x={683} y={700} radius={560} colour="#ffb0d0" strength={0.6} />
        <Company />
      </g>
    ),
  },
  "daily-bonus-bg": {
    ...screen,
    oneFile: true,
    // Here the sheet is clear at its centre and almost opaque at the rim. The rays and the glow
    // share that centre, 683, 420, and like the piles and gifts they must follow the sheet to keep
    // their full brightness.
    draw: () => (
      <g>
        <Fair />
        <rect
          width={1366}
          height={768}
          fill={roundAt(683, 420, 820, "#2a0b4a00", "#1a0638b0 60%", "#0b0329f0")}
        />
        <Rays x={683} y={420} radius={760} count={24} colour="#ffab1f" strength={0.55} />
        <Glow x={683} y={420} radius={420} />
        <CoinPile x={170} y={768} width={480} height={150} radius={30} seed={4} />
        <CoinPile x={1196} y={768} width={480} height={150} radius={30} seed={7} />
        <Thing name="wrapped-gift" x={120} y={590} size={150} turn={-8} />
        <Thing name="wrapped-gift" x={1250} y={600} size={130} turn={8} />
        <Confetti width={1366} height={620} count={90} seed={8} size={13} />
        <Sparkles width={1366} height={500} count={14} seed={2} size={28} />
      </g>
    ),
  },
  "team-tutorial-bg": { ...screen, oneFile: true, draw: () => <Ring /> },
  "highroller-bundle-header": {
    width: 1366,
    height: 240,
    // Flattening by 0.46 brings the glow's radius of 520 to 239, just within the height of 240.
    // Its centre is at y = 0, so the scaling does not move it. The gold bar comes last and covers
    // the upper ends of the cloth.
    draw: () => (
      <g>
        <g transform="scale(1 0.46)">
          <Glow x={683} y={0} radius={520} colour="#ffc21a" strength={0.45} />
        </g>
        {repeat(9, (index) => {
          // Nine pieces of cloth stand 152 apart but are 153 wide, so each overlaps the next by
          // one and no seam shows. They run from -1 to 1368, a little past both edges.
          const x = index * 152 - 1;
          // The curve starts at 44 and is pulled towards 150, so it hangs down to 97 in the
          // middle. The gold line repeats the cloth's lower edge, and both must change together.
          // Cord and knob are drawn at the left end only, where they cover the joint with the
          // piece before.
          return (
            <g>
              <path
                d={`M${x} 0H${x + 153}V44Q${x + 76} ${150} ${x} 44Z`}
                fill={roundAt(x + 76, 10, 120, "#e8335f", "#8e0022 70%", "#5c0018")}
              />
              <path d={`M${x} 44Q${x + 76} 150 ${x + 153} 44`} fill="none" stroke="#ffc93a" strokeWidth={6} />
              <path d={`M${x} 44v58`} stroke="#ffc93a" strokeWidth={7} />
              <circle cx={x} cy={46} r={9} fill="#ffe98a" stroke="#8a4a00" strokeWidth={2} />
            </g>
          );
        })}
        <rect width={1366} height={12} fill={falling("#fff2a6", "#d98306")} />
      </g>
    ),
  },
} satisfies Record<string, Picture>;
