/** The faces among which players choose. */
import { svgOf } from "#assets/pictures/drawing/svg.ts";
import { Thing } from "#assets/pictures/drawing/thing.tsx";
import { Ground } from "./game-pictures.tsx";

/** Each with the colour of its ground. */
const hues: Partial<Record<string, number>> = {
  lion: 275,
  fox: 165,
  panda: 340,
  "tiger-face": 205,
  koala: 30,
  owl: 225,
  unicorn: 185,
  "monkey-face": 120,
  "cat-face": 300,
  "dragon-face": 15,
};

/**
 * A name without a hue gives undefined instead of a picture. The check is for undefined, so that a
 * hue of 0 would count. The hue is also the seed of the ground, so changing it may change more
 * than the colour.
 */
export function drawAvatar(name: string) {
  const hue = hues[name];
  if (hue === undefined) return undefined;
  const draw = () => (
    <>
      <Ground hue={hue} seed={hue} width={280} height={280} x={140} y={130} />
      <Thing name={name} x={140} y={148} size={196} />
    </>
  );
  return svgOf({ width: 280, height: 280, draw });
}
