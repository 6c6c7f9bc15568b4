// The frames of buttons with a text. They stretch in their middle, so nothing there may change from left to
// right; the sign of a sign-in service stands at the left end.

import { ButtonBody } from "../drawing/button-body.tsx";
import { emerald, gold, ivory, type Material, onyx, sapphire } from "../drawing/materials.ts";
import { rows } from "../drawing/rows.tsx";
import { type Service, ServiceSign } from "../drawing/service-signs.tsx";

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
};
