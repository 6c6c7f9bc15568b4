// The frames of buttons with a text. They stretch in their middle, so nothing there may change from left to
// right; the sign of a sign-in service stands at the left end.

import { ButtonBody } from "../drawing/button-body.tsx";
import {
  emerald,
  gold,
  ivory,
  type Material,
  onyx,
  polishedGold,
  ruby,
  sapphire,
} from "../drawing/materials.ts";
import { box } from "../drawing/paths.ts";
import { repeat } from "../drawing/repeat.ts";
import { rows } from "../drawing/rows.tsx";
import { type Service, ServiceSign } from "../drawing/service-signs.tsx";
import { Solid } from "../drawing/solid.tsx";
import type { Picture } from "../picture.ts";

interface Frame {
  width: number;
  /** Of one row. */
  height: number;
  depth: number;
  corner: number;
}

const small: Frame = { width: 240, height: 52, depth: 6, corner: 14 };
const medium: Frame = { width: 264, height: 76, depth: 8, corner: 20 };
const big: Frame = { width: 320, height: 104, depth: 11, corner: 28 };
const slim: Frame = { width: 228, height: 68, depth: 8, corner: 18 };

interface Look {
  material: Material;
  sign?: Service;
}

/** For each look two rows: at rest and pressed. */
function button({ width, height, depth, corner }: Frame, ...looks: Look[]) {
  const faceHeight = height - depth - 8;
  return rows(width, height, 2 * looks.length, (row) => {
    const { material, sign } = looks[row >> 1] ?? { material: gold };
    return (
      <ButtonBody
        x={3}
        y={3}
        width={width - 6}
        height={faceHeight}
        corner={corner}
        depth={depth}
        material={material}
        pressed={row % 2 === 1}
      >
        {sign && (
          <ServiceSign service={sign} x={faceHeight * 0.62} y={3 + faceHeight / 2} size={faceHeight * 0.62} />
        )}
      </ButtonBody>
    );
  });
}

const yellow = { material: gold };
const facebook: Look = { material: sapphire, sign: "facebook" };

/** The button of an event's card. The card shows the upper or the lower part of the picture, never both. */
const cardButton: Picture = {
  width: 240,
  height: 276,
  draw: () =>
    repeat(2, (pressed) => (
      <g transform={`translate(0 ${pressed ? 160 : 52})`}>
        <ButtonBody
          x={4}
          y={3}
          width={232}
          height={58}
          corner={18}
          depth={8}
          material={gold}
          pressed={pressed === 1}
        />
      </g>
    )),
};

/** The red bar behind a reward and its button. */
const rewardBar: Picture = {
  width: 520,
  height: 104,
  draw: () => (
    <g>
      <Solid path={box(4, 4, 512, 92, 30)} material={polishedGold} outline={3.5} rim={2} gloss={0} />
      <Solid
        path={box(11, 11, 498, 78, 23)}
        material={{ ...ruby, body: ["#7d0018", "#c9102c 55%", "#ee2f3c"] }}
        outline={1.5}
        rim={3}
        shadow={0}
        gloss={0}
      />
    </g>
  ),
};

export const textButtons = {
  "btn-small": button({ ...small, width: 400 }, yellow),
  "btn-small-green": button(small, { material: emerald }),
  "btn-small-long-apple": button(small, { material: onyx, sign: "apple" }),
  "btn-small-long-fb": button(small, facebook),
  "btn-small-long-google": button(small, { material: ivory, sign: "google" }),
  "btn-medium": button(medium, facebook, yellow),
  "btn-medium-borderless": button(medium, facebook, yellow),
  "btn-medium-google": button(medium, { material: ivory, sign: "google" }),
  "btn-medium-green": button(medium, { material: emerald }),
  "btn-green": button(slim, { material: emerald }),
  "btn-big": button(big, yellow),
  "btn-skyscraper": cardButton,
  "btn-bg-red": rewardBar,
};
