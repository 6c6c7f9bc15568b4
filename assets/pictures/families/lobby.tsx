// The lobby's own pictures: top bar, footer, and what stands where no game does.

import type { ReactNode } from "react";
import { ButtonBody } from "../drawing/button-body.tsx";
import { CoinStack } from "../drawing/coin.tsx";
import { letters } from "../drawing/lettering.ts";
import { Glow, Sparkles } from "../drawing/light.tsx";
import {
  amethyst,
  emerald,
  gold,
  type Material,
  onyx,
  polishedGold,
  ruby,
  sapphire,
  silver,
  tangerine,
} from "../drawing/materials.ts";
import { roundAt } from "../drawing/paint.tsx";
import { box, ellipse, polygon } from "../drawing/paths.ts";
import { rows } from "../drawing/rows.tsx";
import { Solid } from "../drawing/solid.tsx";
import { SolidSymbol, WhiteSymbol } from "../drawing/symbol.tsx";
import { Thing } from "../drawing/thing.tsx";
import { Ticket } from "../drawing/ticket.tsx";
import { Title } from "../drawing/title.tsx";
import { picture } from "../picture.ts";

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

/**
 * Stands on y 46, near the lower edge of a body that runs from 3 to 47. The same element goes into
 * both rows of its button, so the coins stay put when it is pressed unless ButtonBody moves them.
 */
const coins = <CoinStack x={26} y={46} radius={14} count={4} />;
/**
 * Shares x 26 with the coins, so the two offers line up when their buttons stand side by side. The
 * dual button has no room for both at this size and draws smaller ones of its own.
 */
const ticket = <Ticket x={26} y={26} width={34} material={tangerine} mark={gold} />;

/**
 * Size 46 in a picture of 50 leaves four pixels across for the outline of 2.5. The symbol sits at
 * y 24, one pixel above the middle.
 */
const barIcon = (name: string) =>
  picture(50, 50, () => <SolidSymbol name={name} x={25} y={24} size={46} material={gold} outline={2.5} />);

/**
 * Takes a Thing, which gets no material here, unlike the gold symbols of the bar. Size 64 around
 * the middle of 72 leaves 4 pixels on each side; the hand-built footer icons keep to the same 72
 * by 72.
 */
const footerIcon = (name: string) => picture(72, 72, () => <Thing name={name} x={36} y={36} size={64} />);

/** The half disc in the middle of the footer: waiting, ready, ready and lit. */
const bonusButton = (material: readonly [Material, Material, Material]) =>
  rows(208, 104, 3, (row) => {
    // Symmetric about x 104, the middle of 208: it runs from 10 to 198. The S mirrors the control
    // point 50 8 to 158 8, so the top stays smooth, and Z closes the flat base at y 98.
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

/**
 * Painted from back to front: body, its ribbon, lid, the lid's ribbon. The lid covers y 66 to 92
 * and so hides the top edge of the body at 84, which it also overhangs by 8 on each side. Both
 * ribbons are centred on x 88, half of 176; the upper one is 24 wide against 20, so it seems to
 * lie nearer.
 */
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

/**
 * The width of 112 is the same for the Greek title of seven letters and the Spanish one of four.
 * Centred on x 65 it leaves 9 pixels at each side.
 */
const bonusTitle = (text: string) =>
  picture(130, 44, () => (
    <Title
      text={text}
      font="heavyItalic"
      size={36}
      x={65}
      y={34}
      width={112}
      material={gold}
      frame="#12062e"
    />
  ));

/**
 * Maps the name of a picture to its drawing. Where parts overlap, the later one lies on top: the
 * middle gift comes last to stand before its two neighbours. Pictures made with rows pick their
 * look by the row number from 0 on, so "reached-goals" gives row 0 a silver flag with a 1 and row
 * 3 a golden flag with a 4. The order of a material list is therefore the order of the states.
 */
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
    <SolidSymbol name="tag-fill" x={14} y={17} size={28} material={gold} outline={1.5} />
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
  "timed-bonus-title": bonusTitle("BONUS"),
  "timed-bonus-title-el": bonusTitle("ΜΠΟΝΟΥΣ"),
  "timed-bonus-title-es": bonusTitle("BONO"),
  package: parcel(ruby),
  "package-blue": parcel(sapphire),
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
