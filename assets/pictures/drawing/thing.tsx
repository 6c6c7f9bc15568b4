import { define, definitionsOf, stamp } from "./definitions.tsx";
import { thingMarkup } from "./glyphs.ts";
import { remembered } from "./remembered.ts";

/** Room around the glyph for its outline, in its own measure of 32. */
const margin = 3;

/** The glyph with the thick dark line that everything here has around it. */
const outlined = define(
  <filter x="-0.2" y="-0.2" width="1.4" height="1.4">
    <feGaussianBlur in="SourceAlpha" stdDeviation="0.55" />
    <feComponentTransfer result="wider">
      <feFuncA type="linear" slope="9" intercept="-0.5" />
    </feComponentTransfer>
    <feFlood floodColor="#35103a" />
    <feComposite in2="wider" operator="in" />
    <feMerge>
      <feMergeNode />
      <feMergeNode in="SourceGraphic" />
    </feMerge>
  </filter>,
);

function thingSvg(name: string): string {
  const side = 32 + 2 * margin;
  const body = `<g filter="${outlined}">${thingMarkup(name)}</g>`;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${-margin} ${-margin} ${side} ${side}" width="${side}" height="${side}"><defs>${definitionsOf(body)}</defs>${body}</svg>`;
}

/**
 * The glyph is a drawing within the drawing, because its many filters would cost too much on the canvas of a
 * whole scene.
 */
const imageOf = remembered((name: string) =>
  stamp(
    <image
      href={`data:image/svg+xml;base64,${Buffer.from(thingSvg(name)).toString("base64")}`}
      x={-16 - margin}
      y={-16 - margin}
      width={32 + 2 * margin}
      height={32 + 2 * margin}
    />,
  ),
);

interface ThingProps {
  name: string;
  /** The middle. */
  x: number;
  y: number;
  size: number;
  turn?: number;
}

/** A painted thing: a pig, cherries, a trophy. */
export const Thing = ({ name, x, y, size, turn = 0 }: ThingProps) => (
  <use href={imageOf(name)} transform={`translate(${x} ${y}) rotate(${turn}) scale(${size / 32})`} />
);
