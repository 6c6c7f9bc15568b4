// The lobby's own pictures: top bar, footer, and what lies on and around the cards of the games.

import type { ReactNode } from "react";
import { ButtonBody } from "../drawing/button-body.tsx";
import { CoinStack } from "../drawing/coin.tsx";
import { Laurel } from "../drawing/laurel.tsx";
import { letters } from "../drawing/lettering.ts";
import { Glow, Rays, Sparkles } from "../drawing/light.tsx";
import {
  amethyst,
  emerald,
  gold,
  ivory,
  type Material,
  onyx,
  polishedGold,
  ruby,
  sapphire,
  silver,
  tangerine,
} from "../drawing/materials.ts";
import { falling, roundAt } from "../drawing/paint.tsx";
import { box, ellipse, polygon } from "../drawing/paths.ts";
import { rows } from "../drawing/rows.tsx";
import { Solid } from "../drawing/solid.tsx";
import { SolidSymbol, WhiteSymbol } from "../drawing/symbol.tsx";
import { Thing } from "../drawing/thing.tsx";
import { Ticket } from "../drawing/ticket.tsx";
import { Title } from "../drawing/title.tsx";
import { type Picture, picture } from "../picture.ts";

/** Buttons at both sides of the logo. What they sell stands at their left end. */
const headerButton = (material: Material, ware?: ReactNode) =>
  rows(132, 60, 2, (pressed) => (
    <ButtonBody
      x={4}
      y={3}
      width={124}
      height={44}
      corner={14}
      depth={7}
      material={material}
      pressed={pressed === 1}
    >
      {ware}
    </ButtonBody>
  ));

const coins = <CoinStack x={26} y={46} radius={14} count={4} />;
const ticket = <Ticket x={26} y={26} width={34} material={tangerine} mark={gold} />;

const barIcon = (name: string) =>
  picture(50, 50, () => <SolidSymbol name={name} x={25} y={24} size={46} material={gold} outline={2.5} />);

const footerIcon = (name: string) => picture(72, 72, () => <Thing name={name} x={36} y={36} size={64} />);

/** The half disc in the middle of the footer: waiting, ready, ready and lit. */
const bonusButton = (material: readonly [Material, Material, Material]) =>
  rows(208, 104, 3, (row) => {
    const dome = "M10 98C10 42 50 8 104 8S198 42 198 98Z";
    const inner = "M26 98C26 54 60 24 104 24S182 54 182 98Z";
    return (
      <g>
        <Solid path={dome} material={polishedGold} outline={4} rim={2.5} gloss={0} shadow={0} />
        <Solid path={inner} material={material[row] ?? gold} outline={2} rim={3} shadow={0} gloss={0.3} />
        {row === 2 && <Glow x={104} y={70} radius={80} colour="#ffffff" strength={0.5} />}
      </g>
    );
  });

/** The strip over a card of a linked jackpot. */
const ribbon = (material: Material) =>
  picture(120, 28, () => (
    <g>
      <Solid
        path={polygon(
          [
            [3, 3],
            [117, 3],
            [109, 13],
            [117, 23],
            [3, 23],
            [11, 13],
          ],
          3,
        )}
        material={material}
        outline={2}
        rim={1.2}
        shadow={1}
        gloss={0.2}
      />
      <path d={letters({ text: "JACKPOT", font: "heavyItalic", size: 17, x: 60, y: 19 })} fill="#00000080" />
      <path d={letters({ text: "JACKPOT", font: "heavyItalic", size: 17, x: 60, y: 18 })} fill="#ffffff" />
    </g>
  ));

/** Frames around a game that can be bought. */
const giftWrap = (paper: Material, band: Material) =>
  picture(300, 300, () => (
    <g>
      <path
        d={`${box(14, 22, 272, 264, 30)}${box(32, 40, 236, 228, 20)}`}
        fillRule="evenodd"
        fill={falling(...paper.body)}
        stroke={paper.outline}
        strokeWidth={4}
      />
      <Solid path={box(134, 268, 32, 18, 4)} material={band} outline={2} gloss={0} />
      <Solid path="M150 34C120 -6 70 -2 78 22S128 40 150 34Z" material={band} outline={3} rim={2} />
      <Solid path="M150 34C180 -6 230 -2 222 22S172 40 150 34Z" material={band} outline={3} rim={2} />
      <Solid path={ellipse(150, 32, 15)} material={band} outline={3} rim={2} />
    </g>
  ));

const parcel = (paper: Material) =>
  picture(176, 176, () => (
    <g>
      <Solid
        path={polygon(
          [
            [16, 84],
            [160, 84],
            [148, 168],
            [28, 168],
          ],
          8,
        )}
        material={paper}
        outline={4}
        rim={3}
        gloss={0.1}
      />
      <Solid
        path={polygon(
          [
            [78, 84],
            [98, 84],
            [97, 168],
            [79, 168],
          ],
          1,
        )}
        material={gold}
        outline={2}
        gloss={0}
        shadow={0}
      />
      <Solid path={box(8, 66, 160, 26, 6)} material={paper} outline={4} rim={2} />
      <Solid path={box(76, 66, 24, 26, 2)} material={gold} outline={2} gloss={0} shadow={0} />
    </g>
  ));

/** How much faster one gains experience, or how much higher one may bet: a disc and a frame for each. */
const boost = (size: number, materials: readonly Material[]) =>
  rows(size, size, materials.length * 2, (row) => {
    const material = materials[row >> 1] ?? gold;
    const [middle, radius] = [size / 2, size / 2 - size * 0.05];
    return row % 2 === 0 ? (
      <path d={ellipse(middle, middle, radius * 0.86)} fill={falling(...material.body.slice(1))} />
    ) : (
      <path
        d={`${ellipse(middle, middle, radius)}${ellipse(middle, middle, radius * 0.84)}`}
        fillRule="evenodd"
        fill={falling(...polishedGold.body)}
        stroke={polishedGold.outline}
        strokeWidth={size * 0.02}
      />
    );
  });

export const lobby = {
  "btn-header-green": headerButton(emerald),
  "btn-header-red": headerButton(ruby),
  "btn-special-deal-coins": headerButton(amethyst, coins),
  "btn-special-deal-tickets": headerButton(amethyst, ticket),
  "btn-special-deal-dual": headerButton(
    amethyst,
    <g>
      <CoinStack x={20} y={46} radius={12} count={4} />
      <Ticket x={34} y={30} width={30} material={tangerine} mark={gold} />
    </g>,
  ),
  "icon-notifications": barIcon("bell-fill"),
  "icon-settings": barIcon("gear-fill"),
  "icon-home": barIcon("house-fill"),
  "icon-deal": picture(28, 36, () => (
    <SolidSymbol name="tag-fill" x={14} y={17} size={32} material={gold} outline={1.5} />
  )),
  "warning-icon-in-bar": picture(24, 24, () => (
    <SolidSymbol name="wifi-slash-bold" x={12} y={12} size={22} material={ruby} outline={1.2} />
  )),
  "shop-gifts-header": picture(100, 46, () => (
    <g>
      <Thing name="wrapped-gift" x={24} y={26} size={36} turn={-8} />
      <Thing name="wrapped-gift" x={76} y={26} size={36} turn={8} />
      <Thing name="wrapped-gift" x={50} y={23} size={42} />
    </g>
  )),
  "icon-events": footerIcon("party-popper"),
  "icon-fan-page": picture(72, 72, () => (
    <g>
      <Solid path={ellipse(36, 35, 29)} material={sapphire} outline={3} rim={2.5} />
      <WhiteSymbol name="thumbs-up-fill" x={36} y={35} size={40} />
    </g>
  )),
  "icon-partner-apps": picture(72, 72, () => (
    <g>
      <Solid path={box(7, 7, 27, 27, 8)} material={ruby} outline={2.5} rim={1.5} />
      <Solid path={box(38, 7, 27, 27, 8)} material={gold} outline={2.5} rim={1.5} />
      <Solid path={box(7, 38, 27, 27, 8)} material={emerald} outline={2.5} rim={1.5} />
      <Solid path={box(38, 38, 27, 27, 8)} material={amethyst} outline={2.5} rim={1.5} />
    </g>
  )),
  "icon-team-mission": picture(96, 96, () => <Thing name="bullseye" x={48} y={48} size={84} />),
  "timed-bonus-button": bonusButton([sapphire, emerald, gold]),
  "timed-bonus-button-dark": bonusButton([onyx, ruby, gold]),
  "timed-bonus-title": picture(130, 44, () => (
    <Title
      text="BONUS"
      font="heavyItalic"
      size={36}
      x={65}
      y={34}
      width={112}
      material={gold}
      frame="#12062e"
    />
  )),
  "jackpot-ribbon": ribbon(ruby),
  "jackpot-ribbon-prism": ribbon(sapphire),
  "jackpot-ribbon-rune": ribbon(tangerine),
  "jackpot-ribbon-ember": ribbon(ruby),
  "jackpot-ribbon-harbor": ribbon(sapphire),
  "beta-label": picture(130, 48, () => (
    <g>
      <Solid path={box(4, 4, 122, 37, 18)} material={amethyst} outline={3} rim={2} />
      <path d={letters({ text: "BETA", font: "heavyItalic", size: 29, x: 64, y: 33 })} fill="#ffffff" />
    </g>
  )),
  "slot-download-badge": picture(30, 24, () => (
    <SolidSymbol name="cloud-arrow-down-fill" x={15} y={11} size={28} material={ivory} outline={1.5} />
  )),
  "slot-update-badge": picture(30, 30, () => (
    <SolidSymbol name="arrows-clockwise-bold" x={15} y={14} size={26} material={ivory} outline={1.5} />
  )),
  "boost-badges": boost(66, [sapphire, ruby]),
  "boost-badges-skyscraper": {
    ...rows(160, 160, 2, (row) => (
      <g>
        <Solid path={ellipse(80, 77, 70)} material={polishedGold} outline={5} rim={4} gloss={0} />
        <Solid path={ellipse(80, 77, 58)} material={row ? ruby : sapphire} outline={2} rim={4} shadow={0} />
      </g>
    )),
    oneFile: true,
  } satisfies Picture,
  "card-laurel": picture(420, 420, () => (
    <g>
      <Laurel x={210} y={206} radius={178} material={gold} leaves={13} outline={3} />
      <SolidSymbol name="crown-simple-fill" x={210} y={40} size={84} material={gold} outline={4} />
    </g>
  )),
  "card-purchase-regular": giftWrap(ruby, gold),
  "card-purchase-special": giftWrap(sapphire, gold),
  "sale-sticker": picture(150, 76, () => (
    <g>
      <Solid path={box(5, 6, 140, 58, 16)} material={ruby} outline={4} rim={3} />
      <path d={letters({ text: "SALE", font: "heavyItalic", size: 46, x: 74, y: 52 })} fill="#00000066" />
      <path
        d={letters({ text: "SALE", font: "heavyItalic", size: 46, x: 74, y: 50 })}
        fill={falling(...gold.body)}
      />
    </g>
  )),
  package: parcel(ruby),
  "package-blue": parcel(sapphire),
  "default-game": picture(300, 300, () => (
    <g>
      <rect width={300} height={300} fill={roundAt(150, 140, 220, "#8a4af0", "#4a1e9e 55%", "#1e0a5c")} />
      <Rays x={150} y={140} radius={220} count={16} colour="#e6c4ff" strength={0.3} />
      <Thing name="slot-machine" x={150} y={146} size={180} />
      <Sparkles width={300} height={260} count={6} seed={4} size={18} />
    </g>
  )),
  "coming-soon": picture(300, 300, () => (
    <g>
      <rect width={300} height={300} fill={roundAt(150, 120, 220, "#3a2a6e", "#1e1248")} />
      <Thing name="construction" x={150} y={110} size={130} />
    </g>
  )),
  "no-favorites": picture(510, 290, () => (
    <g>
      <Glow x={255} y={150} radius={200} colour="#ff6fae" strength={0.5} />
      <Thing name="slot-machine" x={170} y={160} size={170} turn={-5} />
      <Thing name="red-heart" x={340} y={140} size={170} turn={8} />
      <Sparkles x={60} y={20} width={390} height={230} count={7} seed={3} size={22} />
    </g>
  )),
  "reached-goals": rows(60, 60, 4, (row) => (
    <g>
      <SolidSymbol
        name="flag-fill"
        x={30}
        y={28}
        size={54}
        material={[silver, sapphire, emerald, gold][row] ?? gold}
        outline={2.5}
      />
      <path d={letters({ text: `${row + 1}`, font: "heavy", size: 24, x: 32, y: 33 })} fill="#12062e" />
    </g>
  )),
};
