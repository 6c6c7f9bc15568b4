// What the film of the accomplished mission is played with.

import { gold, ivory, type Material, ruby, sapphire, silver } from "../drawing/materials.ts";
import { falling } from "../drawing/paint.tsx";
import { box, ellipse, polygon } from "../drawing/paths.ts";
import { repeat } from "../drawing/repeat.ts";
import { Solid } from "../drawing/solid.tsx";
import { type Picture, picture } from "../picture.ts";

/**
 * Fills a whole ellipse, not a hollow band, so rings must be painted from the largest to the
 * smallest; a larger one painted later would cover those inside it. The radius counts upwards and
 * 0.9 of it sideways: 60 gives 54 by 60.
 */
const ring = (radius: number, material: Material) => (
  <Solid
    path={ellipse(83, 89, radius * 0.9, radius)}
    material={material}
    outline={1.5}
    rim={1.5}
    shadow={0}
    gloss={0}
  />
);

/**
 * The target's rings have neither gloss nor shadow, because one pale ellipse, fading from about 30
 * percent white to none, lights them together at the end. The dart is built around y 38: the
 * feathers end at 37 and begin again at 39, and shaft and barrel are centred there too. Its needle
 * is a dark line with a thinner light one on top, which leaves a dark edge. Move these parts
 * together, or the point leaves the axis.
 */
export const missionFilm = {
  "mission-target": picture(166, 183, () => (
    <g>
      <Solid path={ellipse(83, 89, 76, 85)} material={gold} outline={4} rim={3} shadow={4} gloss={0} />
      {ring(76, ruby)}
      {ring(60, ivory)}
      {ring(45, ruby)}
      {ring(30, ivory)}
      {ring(15, ruby)}
      <path d={ellipse(83, 56, 58, 44)} fill={falling("#ffffff4d", "#ffffff00")} />
    </g>
  )),
  /** Its point lies at the right edge, 38 pixels down. */
  "mission-dart": picture(167, 80, () => (
    <g>
      <path d="M128 38H166" stroke="#20263c" strokeWidth={7} strokeLinecap="round" />
      <path d="M128 38H165" stroke="#e6ecf8" strokeWidth={3} strokeLinecap="round" />
      <Solid path={box(40, 34, 50, 8, 3)} material={silver} outline={2.5} gloss={0} shadow={2} />
      <Solid path={box(82, 29, 54, 18, 8)} material={gold} outline={3} gloss={0.2} shadow={3} />
      {repeat(5, (index) => (
        <path d={`M${92 + 8 * index} 30v16`} stroke="#8a4200" strokeWidth={2} />
      ))}
      <Solid
        path={polygon(
          [
            [8, 6],
            [34, 6],
            [62, 37],
            [22, 37],
          ],
          5,
        )}
        {...{ material: sapphire, outline: 3, gloss: 0.3, shadow: 2 }}
      />
      <Solid
        path={polygon(
          [
            [22, 39],
            [62, 39],
            [34, 70],
            [8, 70],
          ],
          5,
        )}
        {...{ material: ruby, outline: 3, gloss: 0.2, shadow: 2 }}
      />
    </g>
  )),
} satisfies Record<string, Picture>;
