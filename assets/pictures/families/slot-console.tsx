// The console under a game and the messages that come over it. Its pixels are the same on phone and tablet.

import { ButtonBody } from "../drawing/button-body.tsx";
import { Coin, CoinStack } from "../drawing/coin.tsx";
import { Glow, Rays } from "../drawing/light.tsx";
import {
  amethyst,
  emerald,
  gold,
  ivory,
  type Material,
  onyx,
  polishedGold,
  ruby,
  tangerine,
} from "../drawing/materials.ts";
import { clippedTo, falling, roundAt, type Stop } from "../drawing/paint.tsx";
import { box, ellipse } from "../drawing/paths.ts";
import { chances } from "../drawing/random.ts";
import { repeat } from "../drawing/repeat.ts";
import { rows } from "../drawing/rows.tsx";
import { Solid } from "../drawing/solid.tsx";
import { EngravedSymbol, FlatSymbol, SolidSymbol } from "../drawing/symbol.tsx";
import { Thing } from "../drawing/thing.tsx";
import { Ticket } from "../drawing/ticket.tsx";
import { type Picture, picture } from "../picture.ts";

/**
 * One white symbol for each row, in the order of the names. The row count comes from the list, so
 * a name added at the end adds a row, while one put in between moves those after it. Positions are
 * those within a single row: at size 56 the symbol measures 53.76 and leaves 1.12 at each side.
 */
const icons = (size: number, names: readonly string[]) =>
  rows(size, size, names.length, (row) => (
    <FlatSymbol
      name={names[row] ?? ""}
      x={size / 2}
      y={size / 2}
      size={size * 0.96}
      colour="#ffffff"
      halo="#00000080"
    />
  ));

/**
 * `pressed` is the row number, 0 at rest and 1 pressed, hence the comparison. Face and depth end
 * at 3 + 38 + 6 = 47, which leaves 5 of the row's 52 free below. The body gets no children, so the
 * text has to come from elsewhere.
 */
const textButton = (material: Material) =>
  rows(240, 52, 2, (pressed) => (
    <ButtonBody
      x={3}
      y={3}
      width={234}
      height={38}
      corner={12}
      depth={6}
      material={material}
      pressed={pressed === 1}
    />
  ));

/** At rest, pressed, and lit from within when the player should think of it. */
const shopButton = (material: Material, ware: "coins" | "tickets" | "both" | "cart" | "flame") =>
  rows(56, 56, 3, (row) => (
    <g>
      {row === 2 && <Glow x={28} y={26} radius={28} colour="#ffffff" strength={1} />}
      <ButtonBody
        x={4}
        y={3}
        width={48}
        height={42}
        corner={13}
        depth={6}
        material={material}
        pressed={row === 1}
      >
        {ware === "cart" && <EngravedSymbol name="shopping-cart-fill" x={28} y={24} size={34} />}
        {ware === "flame" && <Thing name="fire" x={28} y={23} size={34} />}
        {ware === "coins" && <CoinStack x={28} y={42} radius={13} count={4} />}
        {ware === "tickets" && <Ticket x={28} y={24} width={34} material={tangerine} mark={gold} />}
        {ware === "both" && (
          <g>
            <CoinStack x={22} y={42} radius={11} count={4} />
            <Ticket x={34} y={28} width={28} material={tangerine} mark={gold} />
          </g>
        )}
      </ButtonBody>
    </g>
  ));

/** The coloured plate behind a message, which may have its sign at the left. White letters lie on it. */
const plate = (lit: Stop, deep: Stop, thing?: string) =>
  picture(300, 64, () => (
    <g>
      <path d={box(0, 0, 300, 64, 32)} fill={roundAt(44, 32, 110, lit, deep)} />
      <g clipPath={clippedTo(box(0, 0, 300, 64, 32))}>
        <Rays x={44} y={32} radius={150} count={14} strength={0.16} />
      </g>
      {thing && <Thing name={thing} x={44} y={32} size={52} />}
    </g>
  ));

/**
 * One end of the paytable button. In a row of 240 the left one covers 3 to 51 and the right one
 * 189 to 237, with a gap of 6 to the middle part at 57 to 183. The symbol sits 24 from its
 * button's left edge, so both x values have to move together. All three parts get the same pressed
 * state, as they look like one button.
 */
const paytableArrow = (pressed: boolean, isRight: boolean) => (
  <ButtonBody
    x={isRight ? 189 : 3}
    y={3}
    width={48}
    height={42}
    corner={13}
    depth={6}
    material={gold}
    pressed={pressed}
  >
    <EngravedSymbol
      name={isRight ? "caret-right-fill" : "caret-left-fill"}
      x={isRight ? 213 : 27}
      y={24}
      size={32}
    />
  </ButtonBody>
);

/**
 * Left open on purpose of use: the wing adds "H0Z" to close it along y = 66 and fill it, while the
 * texture strokes it as it is, so the rim follows the upper edge alone. Sharing it keeps form and
 * rim in line. The S takes its first control point by mirroring the last one of the C before it,
 * here (730, 58), so a command put between them would change the bend.
 */
const WING_EDGE = "M0 14C240 14 460 2 630 2C690 2 702 14 716 36S738 66 760 66";

/**
 * Frames put two boxes into one path, and the evenodd rule turns the inner one into a hole. The
 * hole of "notification-background" is 300 by 64 at (12, 12), just the size of what `plate` draws,
 * so the plates and this frame must change together. In "footer-texture" the strokes of 11, 8 and
 * 2 lie on one line, widest first: 1.5 of dark and 3 of gold stay visible on either side of the
 * light middle.
 */
export const slotConsole = {
  "ui-btn-icons": icons(56, ["repeat-bold", "stop-fill", "poker-chip-fill", "spade-fill"]),
  "ui-spin-icons": icons(88, ["arrows-clockwise-bold", "fast-forward-fill"]),
  "ui-btn-small": textButton(gold),
  "ui-btn-small-green": textButton(emerald),
  "ui-btn-small-close-simple": rows(64, 64, 2, (pressed) => (
    <ButtonBody
      x={7}
      y={3}
      width={50}
      height={50}
      corner={25}
      depth={6}
      material={onyx}
      pressed={pressed === 1}
    >
      <FlatSymbol name="x-bold" x={32} y={28} size={30} colour="#ffffff" />
    </ButtonBody>
  )),
  "btn-footer-maxbet": rows(56, 56, 2, (pressed) => (
    <ButtonBody
      x={4}
      y={3}
      width={48}
      height={42}
      corner={13}
      depth={6}
      material={gold}
      pressed={pressed === 1}
    />
  )),
  "btn-ingame-shop": shopButton(gold, "cart"),
  "btn-ingame-hot-deal": shopButton(ruby, "flame"),
  "btn-ingame-deal-coins": shopButton(amethyst, "coins"),
  "btn-ingame-deal-tickets": shopButton(amethyst, "tickets"),
  "btn-ingame-deal-dual": shopButton(amethyst, "both"),
  "deal-label": picture(128, 52, () => (
    <Solid path={box(3, 4, 122, 42, 10)} material={gold} outline={2.5} gloss={0} />
  )),
  "btn-paytable": rows(240, 56, 2, (row) => (
    <g>
      {paytableArrow(row === 1, false)}
      <ButtonBody
        x={57}
        y={3}
        width={126}
        height={42}
        corner={13}
        depth={6}
        material={gold}
        pressed={row === 1}
      />
      {paytableArrow(row === 1, true)}
    </g>
  )),
  "menu-icons": icons(36, [
    "spade-fill",
    "speaker-high-fill",
    "info-bold",
    "gear-fill",
    "sliders-horizontal-bold",
    "heart-fill",
    "flag-fill",
    "vibrate-fill",
    "diamond-fill",
    "question-bold",
  ]),
  /** The form of the footer's left wing, and what lies over its colour: light, shade and a golden rim. */
  "footer-wing": picture(760, 68, () => <path d={`${WING_EDGE}H0Z`} fill="#ffffff" />),
  "footer-texture": picture(760, 68, () => (
    <g>
      <rect
        width={760}
        height={68}
        fill={falling("#ffffff66", "#ffffff14 30%", "#00000000 60%", "#00000080")}
      />
      <path d={WING_EDGE} fill="none" stroke="#2a1500" strokeWidth={11} />
      <path d={WING_EDGE} fill="none" stroke={falling("#fff3b8", "#ffc933 40%", "#a85f00")} strokeWidth={8} />
      <path d={WING_EDGE} fill="none" stroke="#fff8d6" strokeWidth={2} />
    </g>
  )),
  "indicator-frame": picture(64, 64, () => (
    <path
      d={`${box(2, 2, 60, 60, 14)}${box(6, 6, 52, 52, 10)}`}
      fillRule="evenodd"
      fill={falling(...polishedGold.body)}
      stroke={polishedGold.outline}
      strokeWidth={1.5}
    />
  )),
  "indicator-glow": picture(72, 72, () => <Glow x={36} y={36} radius={36} strength={1} />),
  "notification-background": picture(324, 88, () => (
    <path
      d={`${box(4, 4, 316, 80, 40)}${box(12, 12, 300, 64, 32)}`}
      fillRule="evenodd"
      fill={falling(...polishedGold.body)}
      stroke={polishedGold.outline}
      strokeWidth={3}
    />
  )),
  "mission-notification": plate("#c78aff", "#4a1e9e", "bullseye"),
  "bonus-notification": plate("#ffd84a", "#9c4300", "money-bag"),
  "spinoff-notification": plate("#ff9dd0", "#a01055", "chequered-flag"),
  "tours-notification": plate("#7df0e0", "#066a78", "compass"),
  "pinwall-notification": plate("#2f6fe0", "#1038a0"),
  "mystery-notification-icon": picture(88, 88, () => (
    <SolidSymbol name="question-mark-bold" x={44} y={42} size={86} material={gold} outline={3} />
  )),
  "biggestwin-notification": picture(98, 78, () => (
    <g>
      <Thing name="trophy" x={48} y={38} size={68} />
      <Coin x={78} y={62} radius={13} open={0.8} turn={12} />
      <Coin x={20} y={64} radius={12} open={0.7} turn={-14} />
    </g>
  )),
  "time-bonus-btn": rows(88, 88, 2, (pressed) => (
    <ButtonBody
      x={8}
      y={4}
      width={72}
      height={70}
      corner={36}
      depth={8}
      material={emerald}
      pressed={pressed === 1}
    >
      <Thing name="alarm-clock" x={44} y={38} size={52} />
    </ButtonBody>
  )),
  "camera-icon-big": picture(68, 60, () => (
    <SolidSymbol name="camera-fill" x={34} y={29} size={66} material={ivory} outline={2.5} />
  )),
  "falling-coins-more": picture(820, 356, () => {
    // Made inside draw, so no numbers carry over from an earlier drawing. Each coin takes five in
    // a fixed order: distance, side, height, opening and turn. One more call in between would
    // change the coins that follow.
    const chance = chances(12);
    return repeat(46, (index) => {
      // Grows from 0.4 to 1 over the 46 coins, so radii run from 9.6 to 24. Later coins are
      // painted over earlier ones, which puts the large ones in front. The 45 is the count less
      // one and has to follow it.
      const near = 0.4 + 0.6 * (index / 45);
      // The distance from the left or right margin. With 100 a coin lands at x = 124 or 696. As
      // the distance stays within 235, coin centres keep out of the middle between 259 and 561,
      // and the margin of 24 fits the largest radius.
      const x = 235 * chance();
      return (
        <Coin
          x={chance() < 0.5 ? 24 + x : 796 - x}
          y={24 + 308 * chance()}
          radius={24 * near}
          open={0.2 + 0.8 * chance()}
          turn={(chance() - 0.5) * 120}
        />
      );
    });
  }),
  "xp-sparkles": {
    ...rows(56, 44, 45, (frame) =>
      repeat(9, (index) => {
        // How far the sparkle has come, from 0 up to but not including 1. The 45 frames make one
        // full pass, so frame 45 would equal frame 0 and the loop closes; the divisor must match
        // the row count. The 0.37 spreads the starts: 0, 0.37, 0.74, then 1.11, which wraps to
        // 0.11.
        const way = (index * 0.37 + frame / 45) % 1;
        // Moves from x = 54 to x = 4 while swaying by 4 up and down, as 6.3 is nearly a full wave.
        // Size and opacity follow half a sine wave: at either end the sparkle is clear, so its
        // jump back to the right isn't seen, and halfway it has radius 3.4 and opacity 0.90.
        return (
          <path
            d={ellipse(
              54 - 50 * way,
              6 + ((index * 17) % 32) + 4 * Math.sin(way * 6.3),
              1 + 2.4 * Math.sin(way * Math.PI),
            )}
            fill="#ffffff"
            fillOpacity={(0.9 * Math.sin(way * Math.PI)).toFixed(2)}
          />
        );
      }),
    ),
    oneFile: true,
  },
} satisfies Record<string, Picture>;
