// Pictures that belong to one popup or overlay each.

import { Bust } from "../drawing/bust.tsx";
import { Coin, CoinPile } from "../drawing/coin.tsx";
import { letters } from "../drawing/lettering.ts";
import { Bokeh, Confetti, Glow, Rays, Sparkles } from "../drawing/light.tsx";
import {
  amethyst,
  emerald,
  gold,
  ivory,
  onyx,
  polishedGold,
  rose,
  ruby,
  sapphire,
  silver,
} from "../drawing/materials.ts";
import { falling, roundAt, type Stop } from "../drawing/paint.tsx";
import { box, ellipse, star } from "../drawing/paths.ts";
import { repeat } from "../drawing/repeat.ts";
import { NeonFloor } from "../drawing/scenery.tsx";
import { Solid } from "../drawing/solid.tsx";
import { FlatSymbol, SolidSymbol, WhiteSymbol } from "../drawing/symbol.tsx";
import { Thing } from "../drawing/thing.tsx";
import { TreasureChest } from "../drawing/treasure-chest.tsx";
import { type Picture, picture } from "../picture.ts";

/** A calendar's sheet with its rings; the day is written on it by the screen. */
const Calendar = ({ x, y, width, height }: { x: number; y: number; width: number; height: number }) => (
  <g>
    <Solid
      path={box(x, y + height * 0.08, width, height * 0.88, width * 0.12)}
      material={ivory}
      outline={3}
      gloss={0}
    />
    <path
      d={box(x, y + height * 0.08, width, height * 0.24, [width * 0.12, width * 0.12, 0, 0])}
      fill={falling(...ruby.body.slice(1))}
    />
    {[0.27, 0.73].map((share) => (
      <Solid
        key={share}
        path={box(x + width * share - 4, y, 8, height * 0.2, 4)}
        material={silver}
        outline={1.5}
        rim={1}
        gloss={0}
        shadow={0}
      />
    ))}
  </g>
);

/** The arcade's popups: a dark room with a neon floor. */
const arcade = (width: number, height: number, neon: Stop) =>
  picture(width, height, () => (
    <g>
      <rect
        width={width}
        height={height}
        fill={roundAt(width / 2, height * 0.35, width * 0.75, "#6a2ad0", "#2a0f6e 55%", "#0b0329")}
      />
      <NeonFloor width={width} height={height} y={height * 0.68} colour={neon} />
      <Glow x={width / 2} y={height * 0.68} radius={width * 0.45} colour={neon} strength={0.45} />
      <Bokeh width={width} height={height * 0.6} count={18} seed={4} size={14} colours={[neon, "#4fe0ff"]} />
    </g>
  ));

/**
 * A round note with the info symbol, sized by one number. For 64 the disc is centred at 32, 31
 * with a radius of 28, which leaves 3 above it and 5 below; the symbol has the same centre and a
 * size of about 40. The outline and the rim do not scale, so they look heavier on a smaller note,
 * and a size of 8 or less would leave the disc no radius at all.
 */
const blueNote = (size: number) =>
  picture(size, size, () => (
    <g>
      <Solid path={ellipse(size / 2, size / 2 - 1, size / 2 - 4)} material={sapphire} outline={2.5} rim={2} />
      <WhiteSymbol name="info-bold" x={size / 2} y={size / 2 - 1} size={size * 0.62} />
    </g>
  ));

/**
 * Makes two separate pictures that belong side by side: the same size, with opposite tilts of 6,
 * so that they mirror each other. A thing of 112 in a square of 128 leaves 8 on each side, which
 * gives the tilted corners some room. Both names are plain strings, so the compiler does not
 * notice one that is misspelt.
 */
const pair = (left: string, right: string) =>
  ({
    left: picture(128, 128, () => <Thing name={left} x={64} y={64} size={112} turn={-6} />),
    right: picture(128, 128, () => <Thing name={right} x={64} y={64} size={112} turn={6} />),
  }) as const;
/**
 * Has to stand before popupPictures, which reads both halves while its object is being built;
 * declared after it, the constant would throw on loading. One call serves both entries, so the two
 * sides keep matching sizes and tilts.
 */
const arcadeLoading = pair("joystick", "trophy");

/**
 * Within a picture, later elements cover earlier ones, and several entries rely on it: the middle
 * bust stands before its neighbours, and the white x of 82 must precede the red one of 68 to
 * remain as its border. In slotbattle-default-bg the stroked path repeats the blue half's jagged
 * edge, so both change together. The pinwall's dots are scattered by remainders, not by chance:
 * index 5 lands at 745 % 614 = 131 and 415 % 360 = 55 with radius 2. Its notes use their paper
 * colour as key, so each needs a different one. Where oneFile is wanted, it is added around the
 * result of picture().
 */
export const popupPictures = {
  "calendar-bg": picture(94, 94, () => <Calendar x={7} y={4} width={80} height={82} />),
  friends: picture(100, 96, () => (
    <g>
      <Bust x={30} y={38} size={62} material={sapphire} />
      <Bust x={70} y={38} size={62} material={rose} />
      <Bust x={50} y={52} size={84} material={amethyst} />
    </g>
  )),
  "partner-apps": picture(140, 84, () => (
    <g>
      <Solid path={box(8, 20, 42, 42, 11)} material={ruby} outline={3} rim={2} />
      <Solid path={box(90, 20, 42, 42, 11)} material={sapphire} outline={3} rim={2} />
      <Solid path={box(41, 10, 58, 58, 14)} material={amethyst} outline={3} rim={2.5} />
    </g>
  )),
  "mobile-icon": picture(44, 64, () => <Thing name="mobile-phone" x={22} y={32} size={60} />),
  "rng-badge": picture(88, 92, () => (
    <g>
      <SolidSymbol name="shield-check-fill" x={44} y={44} size={92} material={emerald} outline={3} />
    </g>
  )),
  "idfa-badge": picture(84, 110, () => (
    <g>
      <SolidSymbol name="shield-fill" x={42} y={52} size={108} material={sapphire} outline={3} />
      <WhiteSymbol name="fingerprint-bold" x={42} y={50} size={52} />
    </g>
  )),
  "league-points-bigger": picture(55, 70, () => (
    <g>
      <Solid path="M14 3h27l4 28H10Z" material={amethyst} outline={2.5} rim={1.5} gloss={0} />
      <Solid path={ellipse(27.5, 44, 21)} material={gold} outline={2.5} rim={2} />
      <FlatSymbol name="trophy-fill" x={27.5} y={44} size={25} colour="#a24a00" halo="#fff6c2" />
    </g>
  )),
  // The words stand between them.
  "game-outro-calendar": picture(540, 236, () => (
    <g>
      <Glow x={66} y={118} radius={80} />
      <Calendar x={4} y={58} width={124} height={136} />
      <Thing name="wrapped-gift" x={66} y={140} size={74} />
      <Glow x={478} y={118} radius={80} />
      <Thing name="bell" x={478} y={122} size={116} />
      <Sparkles x={0} y={40} width={130} height={150} count={4} seed={3} size={16} />
      <Sparkles x={420} y={50} width={116} height={130} count={3} seed={5} size={16} />
    </g>
  )),
  "rate-stars": {
    ...picture(280, 50, () =>
      repeat(5, (index) => (
        <Solid path={star(28 + 56 * index, 26, 22, 4, 5, 0.57)} material={gold} outline={2.5} rim={1.8} />
      )),
    ),
    oneFile: true,
  },
  "arcade-loading-left": arcadeLoading.left,
  "arcade-loading-right": arcadeLoading.right,
  "arcade-popup-info-background": arcade(800, 370, "#4fe0ff"),
  "arcade-popup-background": arcade(620, 340, "#ff5ad0"),
  "arcade-bonus-popup-bg": picture(560, 340, () => (
    <g>
      <rect width={560} height={340} fill={roundAt(280, 190, 420, "#ff8fe0", "#a42ac4 45%", "#2a0f6e")} />
      <Rays x={280} y={190} radius={440} count={20} colour="#ffe26a" strength={0.4} />
      <Confetti width={560} height={220} count={40} seed={9} size={11} />
      <CoinPile x={280} y={346} width={600} height={76} radius={24} seed={5} />
    </g>
  )),
  "slotbattle-default-bg": {
    ...picture(900, 600, () => (
      <g>
        <rect width={900} height={600} fill="#b34e05" />
        <path d="M520 0L470 210L530 220L430 380L490 390L380 600H900V0Z" fill="#1c5fe0" />
        <rect
          width={900}
          height={600}
          fill={roundAt(450, 300, 620, "#ffffff50", "#ffffff00 45%", "#0b0329a0")}
        />
        <Rays x={450} y={300} radius={620} count={22} strength={0.2} />
        {/* Dark enough for white letters to run across it. */}
        <path
          d="M520 0L470 210L530 220L430 380L490 390L380 600"
          fill="none"
          stroke="#c97a12"
          strokeWidth={12}
          strokeLinejoin="bevel"
        />
      </g>
    )),
    oneFile: true,
  },
  "bg-pinwall-default": {
    ...picture(614, 360, () => (
      <g>
        <rect width={614} height={360} fill={falling("#c98a52", "#9a5c2a")} />
        {repeat(260, (index) => (
          <circle
            cx={(index * 149) % 614}
            cy={(index * 83) % 360}
            r={1 + (index % 4)}
            fill={index % 2 ? "#7a4418" : "#e0aa70"}
            fillOpacity={0.4}
          />
        ))}
        {(
          [
            [70, 70, -10, "#ffe98a"],
            [540, 64, 8, "#b5e4ff"],
            [82, 292, 7, "#ffc8f6"],
            [530, 288, -8, "#c9f76a"],
          ] as const
        ).map(([x, y, turn, paper]) => (
          <g key={paper} transform={`translate(${x} ${y}) rotate(${turn})`}>
            <rect x={-40} y={-36} width={84} height={80} fill="#00000040" />
            <rect x={-44} y={-40} width={84} height={80} fill={paper} />
            <Thing name="round-pushpin" x={0} y={-36} size={30} />
          </g>
        ))}
      </g>
    )),
    oneFile: true,
  },
  "bg-yellow-no-connection": {
    ...picture(500, 170, () => (
      <g>
        <rect width={500} height={170} fill={roundAt(250, 120, 330, "#ffe14d", "#ffa801 60%", "#e07800")} />
        <FlatSymbol name="wifi-slash-bold" x={250} y={128} size={64} colour="#8f3d00" />
      </g>
    )),
    oneFile: true,
  },
  "yellow-rays": picture(520, 260, () => (
    <g>
      <Glow x={260} y={60} radius={240} colour="#fff6b0" />
      <Rays x={260} y={60} radius={300} count={20} colour="#fff6b0" strength={0.7} />
    </g>
  )),
  "icon-downgrade": picture(56, 58, () => (
    <SolidSymbol name="arrow-fat-lines-down-fill" x={28} y={28} size={58} material={ruby} outline={2.5} />
  )),
  "mega-maxbet-lock-icon": picture(412, 412, () => (
    <g>
      <Glow x={206} y={180} radius={206} />
      <SolidSymbol name="lock-simple-fill" x={206} y={112} size={330} material={gold} outline={6} />
      <path d={letters({ text: "MAX", font: "heavyItalic", size: 76, x: 206, y: 212 })} fill="#5c2200" />
    </g>
  )),
  "bet-icon-mini": picture(28, 28, () => <Coin x={14} y={13.5} radius={12} />),
  "google-play-point": picture(80, 80, () => (
    <g>
      <Solid path={ellipse(40, 38, 33)} material={emerald} outline={3} rim={2.5} />
      <WhiteSymbol name="star-four-fill" x={40} y={38} size={50} />
    </g>
  )),
  "icon-flag": picture(36, 36, () => (
    <SolidSymbol name="flag-fill" x={18} y={17} size={34} material={ruby} outline={1.8} />
  )),
  "notifications-reminder": picture(230, 110, () => (
    <g>
      <Glow x={115} y={55} radius={55} />
      <Thing name="alarm-clock" x={50} y={60} size={76} turn={-8} />
      <Thing name="wrapped-gift" x={180} y={60} size={76} turn={8} />
      <Thing name="bell" x={115} y={54} size={96} />
    </g>
  )),
  "icon-info-blue": blueNote(64),
  "marketing-consent-offers": picture(576, 140, () => (
    <g>
      <Thing name="money-bag" x={96} y={66} size={104} />
      <Thing name="label" x={288} y={66} size={104} />
      <Thing name="party-popper" x={480} y={66} size={104} />
    </g>
  )),
  "icon-x": picture(78, 78, () => (
    <SolidSymbol name="x-bold" x={39} y={37} size={74} material={ruby} outline={4} />
  )),
  "icon-x-white-stroke": picture(78, 78, () => (
    <g>
      <FlatSymbol name="x-bold" x={39} y={39} size={82} colour="#ffffff" />
      <FlatSymbol name="x-bold" x={39} y={39} size={68} colour="#d4102c" />
    </g>
  )),
  safe: picture(170, 116, () => (
    <g>
      <Solid path={box(37, 8, 96, 92, 12)} material={silver} outline={4} rim={3} />
      <Solid path={ellipse(85, 54, 27)} material={onyx} outline={2.5} rim={2} />
      <SolidSymbol name="steering-wheel-bold" x={85} y={54} size={48} material={polishedGold} outline={1.5} />
    </g>
  )),
  devices: picture(170, 116, () => (
    <g>
      <Thing name="laptop" x={72} y={58} size={104} />
      <Thing name="mobile-phone" x={130} y={66} size={70} />
    </g>
  )),
  "treasure-chest": picture(170, 116, () => (
    <g>
      <Glow x={85} y={56} radius={58} />
      <TreasureChest />
    </g>
  )),
} satisfies Record<string, Picture>;
