// Controls that stand on or off: the first row is off, the second on.

import { ButtonBody } from "../drawing/button-body.tsx";
import { emerald, ivory, type Material, onyx, ruby, silver } from "../drawing/materials.ts";
import { falling } from "../drawing/paint.tsx";
import { box, ellipse, heart } from "../drawing/paths.ts";
import { rows } from "../drawing/rows.tsx";
import { Solid } from "../drawing/solid.tsx";
import { FlatSymbol, SolidSymbol, WhiteSymbol } from "../drawing/symbol.tsx";

/** A hollow in which a tick can stand. */
const Hollow = ({ path }: { path: string }) => (
  <g>
    <path d={path} fill="#2b1f49" stroke="#2b1f49" strokeWidth={5} strokeLinejoin="round" />
    <path d={path} fill={falling("#b9aed2", "#f3eefb 45%", "#ffffff")} stroke="#ffffff" strokeWidth={1.5} />
  </g>
);

/**
 * The path is given in the cell's own coordinates and has to fit the size by itself; only the tick
 * scales. At size 50 the tick is 43 large and centred on 27, 22, a little up and to the right of
 * the middle. The hollow is drawn the same in both rows, so nothing but the tick changes when the
 * state does.
 */
const tick = (size: number, path: string) =>
  rows(size, size, 2, (on) => (
    <g>
      <Hollow path={path} />
      {on === 1 && (
        <SolidSymbol
          name="check-fat-fill"
          x={size * 0.54}
          y={size * 0.44}
          size={size * 0.86}
          material={emerald}
          outline={2}
        />
      )}
    </g>
  ));

/**
 * The hollow keeps a fixed margin of 5, of which its dark stroke takes 2.5, while the dot grows
 * with the size. At 50 the hollow has a radius of 20 and the dot one of 12, both about 25, 25.
 */
const dot = (size: number) =>
  rows(size, size, 2, (on) => (
    <g>
      <Hollow path={ellipse(size / 2, size / 2, size / 2 - 5)} />
      {on === 1 && (
        <Solid path={ellipse(size / 2, size / 2, size * 0.24)} material={emerald} outline={1.5} shadow={0} />
      )}
    </g>
  ));

/**
 * The row number itself serves as the state: 0 counts as off, 1 as on. A corner of 26 is half of
 * 52 and makes the body round; its middle is 6 + 26 = 32 and 3 + 26 = 29, where the symbol stands.
 * Move the body and the symbol has to move with it. Both states stay unpressed and differ in
 * material and symbol colour.
 */
const option = (symbol: string) =>
  rows(64, 64, 2, (on) => (
    <ButtonBody
      x={6}
      y={3}
      width={52}
      height={52}
      corner={26}
      depth={5}
      material={on ? emerald : silver}
      pressed={false}
    >
      {on ? (
        <WhiteSymbol name={symbol} x={32} y={29} size={34} />
      ) : (
        <FlatSymbol name={symbol} x={32} y={29} size={34} colour="#4a4f66" halo="#ffffffb0" />
      )}
    </ButtonBody>
  ));

/**
 * The order of painting matters: first the shadow, 3 lower, then the outline, then the gradient,
 * which has no stroke and covers the inner half of the 6 wide outline so that 3 stay visible, and
 * the knob last, over them all.
 */
const flipSwitch = rows(114, 66, 2, (on) => {
  // The corner of 23 is half the height of 46, which gives round ends. The track's middle is 5 +
  // 52 = 57, and the knob stands 26 to either side of it, at 31 and 83; a change of the track's
  // width has to move both.
  const track = box(5, 9, 104, 46, 23);
  // The track takes only its outline from the material. Its stroke and gradient are chosen by
  // state below, so another material here would not recolour the whole track.
  const material: Material = on ? emerald : onyx;
  return (
    <g>
      <path d={track} fill="#00000059" transform="translate(0 3)" stroke="#00000059" strokeWidth={5} />
      <path d={track} fill={material.outline} stroke={on ? "#06300a" : "#191623"} strokeWidth={6} />
      <path
        d={track}
        fill={
          on ? falling("#157a0c", "#4ec81c 55%", "#8bea4a") : falling("#2c2838", "#5b566c 55%", "#7d788f")
        }
      />
      <Solid path={ellipse(on ? 83 : 31, 31, 25)} material={ivory} outline={3} />
    </g>
  );
});

const favourite = (width: number, height: number) =>
  rows(width, height, 2, (on) => {
    // Both rows use this one path, so the heart does not jump when it fills. Its size follows the
    // height alone, and the width only centres it: 32 by 28 gives a heart of 25.2 about 16, 13.5.
    // In the empty heart the dark line of 4.5 lies under the white one of 2.2 and shows 1.15 on
    // either side.
    const path = heart(width / 2, height / 2 - 0.5, height * 0.9);
    return on ? (
      <Solid path={path} material={ruby} outline={1.8} rim={1.5} shadow={1} />
    ) : (
      <g strokeLinejoin="round">
        <path d={path} fill="#1b0b2ecc" stroke="#1b0b2ecc" strokeWidth={4.5} />
        <path d={path} fill="#00000040" stroke="#ffffff" strokeWidth={2.2} />
      </g>
    );
  });

/**
 * The paths given to tick leave a margin of 5 in their cell: the box takes 5 + 40 + 5 = 50, the
 * circle 20 + 15 + 5 = 40. A new size needs a new path as well.
 */
export const toggles = {
  checkbox: tick(50, box(5, 5, 40, 40, 9)),
  radiobutton: dot(50),
  "radiobutton-micro-check": tick(40, ellipse(20, 20, 15)),
  toggle_push: option("chat-circle-dots-fill"),
  toggle_mail: option("envelope-simple-fill"),
  toggle_check: option("check-fat-fill"),
  "flip-switch": flipSwitch,
  favorite: favourite(32, 28),
  "ui-favorite": favourite(42, 36),
};
