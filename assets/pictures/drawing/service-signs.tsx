// The signs by which players know the services that they sign in with.

import { symbolPath } from "./glyphs.ts";

/**
 * Draws the sign of one service with its middle at x and y. The sign in several colours comes from
 * paths kept here, and the other two come as symbols by name and take a single colour.
 */
export type Service = "apple" | "facebook" | "google";

interface ServiceSignProps {
  service: Service;
  x: number;
  y: number;
  size: number;
  /** For signs of one colour. */
  colour?: string;
}

/**
 * Each path is drawn in a field of 48 by 48. The fill also serves as the key, so no two may be
 * equal.
 */
const quarters = [
  [
    "#ea4335",
    "M24 9.5c3.5 0 6.7 1.2 9.2 3.6l6.9-6.9C35.9 2.4 30.5 0 24 0 14.6 0 6.5 5.4 2.6 13.2l8 6.2C12.5 13.7 17.7 9.5 24 9.5z",
  ],
  [
    "#4285f4",
    "M47 24.6c0-1.6-.2-3.1-.4-4.6H24v9h12.9c-.6 3-2.2 5.5-4.8 7.200l7.7 6c4.5-4.2 7.2-10.4 7.2-17.600z",
  ],
  [
    "#fbbc05",
    "M10.5 28.600c-.5-1.5-.8-3-.8-4.600s.3-3.1.8-4.600l-8-6.200C.9 16.5 0 20.1 0 24s.9 7.5 2.6 10.800l7.9-6.200z",
  ],
  [
    "#34a853",
    "M24 48c6.5 0 11.9-2.1 15.9-5.800l-7.7-6c-2.2 1.5-4.9 2.3-8.2 2.3-6.3 0-11.6-4.2-13.5-9.900l-7.9 6.200C6.5 42.6 14.6 48 24 48z",
  ],
] as const;

export function ServiceSign({ service, x, y, size, colour = "#ffffff" }: ServiceSignProps) {
  if (service === "google") {
    // The given colour is not used here. At size 100 the sign is 88 wide, moved back by 44 to stay
    // centred.
    return (
      <g transform={`translate(${x - size * 0.44} ${y - size * 0.44}) scale(${(size * 0.88) / 48})`}>
        {quarters.map(([fill, path]) => (
          <path key={fill} d={path} fill={fill} />
        ))}
      </g>
    );
  }
  // Symbols fill a field of 256, hence the scale.
  const path = symbolPath(service === "apple" ? "apple-logo-fill" : "facebook-logo-fill");
  return (
    <path
      d={path}
      fill={colour}
      transform={`translate(${x - size / 2} ${y - size / 2}) scale(${size / 256})`}
    />
  );
}
