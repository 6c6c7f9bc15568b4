// The flags of players' countries, all on one sheet.

import { markupOf } from "../drawing/definitions.tsx";
import { flagMarkup } from "../drawing/glyphs.ts";
import { star } from "../drawing/paths.ts";
import { repeat } from "../drawing/repeat.ts";
import { FLAG_CELL, FLAGS_IN_ROW, flagCodes } from "../flag-codes.ts";
import type { Picture } from "../picture.ts";

/** The set lacks this one, whose country is no more. */
const NetherlandsAntilles = () => (
  <g>
    <path d="M0 0H640V480H0Z" fill="#fff" />
    <path d="M256 0H384V480H256Z" fill="#dc171d" />
    <path d="M0 160H640V320H0Z" fill="#012a87" />
    {repeat(5, (index) => (
      <path
        d={star(
          320 + 56 * Math.sin((index / 2.5) * Math.PI),
          240 - 44 * Math.cos((index / 2.5) * Math.PI),
          24,
          0,
          5,
          0.4,
        )}
        fill="#fff"
      />
    ))}
  </g>
);

/** A drawing within the drawing: what one flag calls its parts, others call theirs. */
const flagSvg = (code: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 640 480" width="30" height="20" preserveAspectRatio="xMidYMid slice">${
    code === "an" ? markupOf(<NetherlandsAntilles />) : flagMarkup(`${code}-4x3`)
  }</svg>`;

export const flags = {
  flags: {
    width: FLAGS_IN_ROW * FLAG_CELL.width,
    height: Math.ceil(flagCodes.length / FLAGS_IN_ROW) * FLAG_CELL.height,
    draw: () =>
      flagCodes.map((code, index) => (
        <image
          key={code}
          href={`data:image/svg+xml;base64,${Buffer.from(flagSvg(code)).toString("base64")}`}
          x={(index % FLAGS_IN_ROW) * FLAG_CELL.width}
          y={Math.floor(index / FLAGS_IN_ROW) * FLAG_CELL.height}
          width={30}
          height={20}
        />
      )),
  },
} satisfies Record<string, Picture>;
