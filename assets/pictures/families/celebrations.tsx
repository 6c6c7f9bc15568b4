// What appears over the game when something great happened. Letters are set for each language.

import { Coin, CoinPile } from "../drawing/coin.tsx";
import { inLanguages } from "../drawing/in-languages.ts";
import type { FontName } from "../drawing/lettering.ts";
import { Glow, Rays, Sparkles } from "../drawing/light.tsx";
import { diamond, emerald, gold, type Material, ruby, sapphire, tangerine } from "../drawing/materials.ts";
import type { Stop } from "../drawing/paint.tsx";
import { repeat } from "../drawing/repeat.ts";
import { rows } from "../drawing/rows.tsx";
import { SolidSymbol } from "../drawing/symbol.tsx";
import { Thing } from "../drawing/thing.tsx";
import { Title } from "../drawing/title.tsx";
import { type Picture, picture } from "../picture.ts";

/** Two lines, the second larger; a bar in the text parts them. */
const twoLines = (text: string, width: number, height: number, material: Material, font: FontName) => {
  // Only the first two parts are used, so text after a second bar would be lost. Without a bar,
  // below is undefined and the whole text is in above; the default for above merely satisfies the
  // type checker, since split with a bar yields at least one part.
  const [above = "", below] = text.split("|");
  // An empty second part, as in a text that ends with its bar, counts as one line. For a height of
  // 150, two lines get sizes 54 and 75 at y 54 and 120, while a single line gets size 75 at y 99.
  return below ? (
    <g>
      <Title
        text={above}
        font={font}
        size={height * 0.36}
        x={width / 2}
        y={height * 0.36}
        width={width * 0.8}
        material={material}
      />
      <Title
        text={below}
        font={font}
        size={height * 0.5}
        x={width / 2}
        y={height * 0.8}
        width={width * 0.88}
        material={material}
      />
    </g>
  ) : (
    <Title
      text={above}
      font={font}
      size={height * 0.5}
      x={width / 2}
      y={height * 0.66}
      width={width * 0.88}
      material={material}
    />
  );
};

/** The amount, or the next line, covers what lies below. */
const ABOVE_AMOUNT = 142;
/**
 * Handed to twoLines as the height, although the picture is 200 high. All sizes and places derive
 * from it, so the second line stands at 156 * 0.8 = 124.8 and the space below stays free.
 */
const ABOVE_TITLE = 156;

/** Five steps, each greater than the one before, and the line below the amount. */
const bigWin = (...steps: string[]) => {
  // Matched to the texts by position, so the order here must follow the order of the steps. The
  // last two are both gold: the fifth step and the line below the amount.
  const materials = [sapphire, emerald, tangerine, ruby, gold, gold];
  // Each text is drawn at the same coordinates, whatever its step; placing the steps within the
  // whole picture is left to rows.
  return rows(440, 200, steps.length, (step) => {
    const text = steps[step] ?? "";
    const material = materials[step] ?? gold;
    // Texts with a bar leave here, before the size is chosen, so the smaller size of the last text
    // applies only while that text has no bar.
    if (text.includes("|")) return twoLines(text, 440, ABOVE_AMOUNT, material, "heavyItalic");
    // Steps count from 0, so 5 is the sixth text, the line below the amount. It is set at 62 in
    // the same width of 404 in which the single-line steps are set at 112.
    const size = step === 5 ? 62 : 112;
    return <Title text={text} font="heavyItalic" {...{ size, material }} x={220} y={116} width={404} />;
  });
};

/**
 * Built as a plain object because it also carries the soft flag, which none of the calls to
 * picture here pass. The outer radius of 320 is half of 640, so the light just reaches the edges;
 * the core comes second to lie over it.
 */
const glow = (colour: Stop, core: Stop): Picture => ({
  width: 640,
  height: 640,
  soft: true,
  draw: () => (
    <g>
      <Glow x={320} y={320} radius={320} colour={colour} strength={1} />
      <Glow x={320} y={320} radius={190} colour={core} strength={0.8} />
    </g>
  ),
});

/**
 * The results of inLanguages are spread in beside the fixed names, so a later entry of the same
 * name would replace an earlier one. Languages may differ in having a bar, since twoLines decides
 * for each text; newcomer-title goes straight to Title, where no bar is split off. In coin-bag the
 * loose coins get their disorder from remainders of the index, so it is the same at every drawing:
 * coin 4 lies at x 90 + 272 = 362 and y 296 + 148 % 30 = 324, open 0.7 and turned by 2.
 */
export const celebrations = {
  "big-win-text-en": bigWin(
    "Big Win!",
    "Super Win!",
    "Mega Win!",
    "Epic Win!",
    "Legendary|Win!",
    "Congratulations!",
  ),
  "big-win-text-de": bigWin(
    "Großer|Gewinn!",
    "Super-|Gewinn!",
    "Mega-|Gewinn!",
    "Epischer|Gewinn!",
    "Legendärer|Gewinn!",
    "Glückwunsch!",
  ),
  ...inLanguages(
    "newcomer-header",
    {
      de: "Du hast|gewonnen!",
      el: "Κέρδισες!",
      en: "You|win!",
      es: "¡Has|ganado!",
      fr: "Tu as|gagné !",
      it: "Hai|vinto!",
      ro: "Ai|câștigat!",
      tr: "Kazandın!",
    },
    (text, font) => picture(440, 200, () => twoLines(text, 440, ABOVE_TITLE, gold, font)),
  ),
  ...inLanguages(
    "newcomer-title",
    {
      de: "Bonus der Neulings-Lotterie",
      el: "Μπόνους λοταρίας για νέους παίκτες",
      en: "Newcomer lottery bonus",
      es: "Bono de la lotería de novatos",
      fr: "Bonus de la loterie des débutants",
      it: "Bonus lotteria nuovi giocatori",
      ro: "Bonusul loteriei începătorilor",
      tr: "Yeni oyuncu piyangosu bonusu",
    },
    (text, font) =>
      picture(716, 64, () => (
        <Title text={text} font={font} size={46} x={358} y={45} width={670} material={diamond} />
      )),
  ),
  ...inLanguages(
    "tour-win-text",
    {
      de: "Tour|geschafft!",
      el: "Η περιοδεία|ολοκληρώθηκε!",
      en: "Tour|completed!",
      es: "¡Gira|completada!",
      fr: "Tournée|terminée !",
      it: "Tour|completato!",
      ro: "Tur|încheiat!",
      tr: "Tur|tamamlandı!",
    },
    (text, font) => picture(472, 148, () => twoLines(text, 472, 148, gold, font)),
  ),
  ...inLanguages(
    "piggy-title",
    {
      de: "Spar-|schwein",
      el: "Κουμπαράς",
      en: "Piggy|Bank",
      es: "Hucha",
      fr: "Tirelire",
      it: "Salvadanaio",
      ro: "Pușculița",
      tr: "Kumbara",
    },
    (text, font) => picture(280, 150, () => twoLines(text, 280, 150, gold, font)),
  ),
  "newcomer-glow": glow("#ff5ad0", "#ffd84a"),
  "tour-glow": glow("#12a0ac", "#c8fff4"),
  "mystery-glow": glow("#7228e0", "#e6c4ff"),
  "tour-win": picture(272, 192, () => (
    <g>
      <Rays x={136} y={96} radius={96} count={18} colour="#ffe26a" strength={0.7} />
      <Thing name="trophy" x={136} y={98} size={170} />
      <Thing name="compass" x={204} y={146} size={76} />
    </g>
  )),
  "mystery-text": picture(440, 200, () => (
    <SolidSymbol name="question-mark-bold" x={220} y={100} size={220} material={gold} outline={7} />
  )),
  "bonus-title": picture(240, 72, () => (
    <Title text="Bonus" font="heavyItalic" size={70} x={120} y={59} width={210} material={gold} />
  )),
  "mystery-box": picture(296, 296, () => (
    <g>
      <Glow x={148} y={148} radius={148} />
      <Thing name="wrapped-gift" x={148} y={150} size={230} />
      <Sparkles x={40} y={30} width={216} height={220} count={9} seed={6} size={24} />
    </g>
  )),
  "coin-bag": picture(720, 356, () => (
    <g>
      <Glow x={360} y={200} radius={320} />
      <CoinPile x={360} y={352} width={700} height={150} radius={30} seed={8} />
      <Thing name="money-bag" x={360} y={176} size={290} />
      <Thing name="money-bag" x={196} y={236} size={190} turn={-10} />
      <Thing name="money-bag" x={524} y={236} size={190} turn={10} />
      {repeat(9, (index) => (
        <Coin
          x={90 + index * 68}
          y={296 + ((index * 37) % 30)}
          radius={28}
          open={0.5 + ((index * 3) % 5) / 10}
          turn={((index * 53) % 60) - 30}
        />
      ))}
    </g>
  )),
};
