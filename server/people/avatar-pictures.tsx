/** The faces among which players choose, and the icons of the house's other apps. */
import { Glow, Rays, Sparkles } from "#assets/pictures/drawing/light.tsx";
import { falling, round } from "#assets/pictures/drawing/paint.tsx";
import { svgOf } from "#assets/pictures/drawing/svg.ts";
import { Thing } from "#assets/pictures/drawing/thing.tsx";
import { compression, paint } from "#assets/pictures/painting.ts";
import { lookUp } from "#core/utils/shapes.ts";
import { colour } from "../lobby/game-art/colours.ts";
import { faces } from "./avatars.ts";

export function drawAvatar(name: string) {
  const hue = lookUp(faces, name);
  return hue === undefined ? undefined : drawEmblem(name, hue);
}

/** One thing on a ground of that colour. Safari would show the drawing itself coarse, and phones would take their time. */
export async function drawEmblem(name: string, hue: number) {
  const draw = () => (
    <>
      <Ground hue={hue} />
      <Thing name={name} x={140} y={148} size={196} />
    </>
  );
  const painted = await paint(svgOf({ width: 280, height: 280, draw }), 1);
  return painted.webp(compression).toBuffer();
}

function Ground({ hue }: { hue: number }) {
  // Towards the dark, warm colours turn to red and cold ones to blue.
  const turn = hue < 90 ? -1 : 1;
  const dark = colour(hue + 40 * turn, 75, 13);
  const night = round(0.5, 0.46, 0.75, colour(hue, 85, 58), colour(hue + 15 * turn, 80, 34), dark);
  return (
    <>
      <rect width={280} height={280} fill={night} />
      <Rays x={140} y={130} radius={396} count={14} colour={colour(hue, 100, 82)} strength={0.4} seed={hue} />
      <Glow x={140} y={130} radius={119} colour={colour(hue, 100, 85)} />
      <Sparkles width={280} height={196} count={9} seed={hue} size={10} />
      <rect y={140} width={280} height={140} fill={falling(`${dark}00`, dark)} />
    </>
  );
}
