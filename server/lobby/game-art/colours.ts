import type { Stop } from "#assets/pictures/drawing/paint.tsx";

/** A colour by its place on the colour wheel, in the hexadecimal form that drawings are written in. */
export function colour(hue: number, saturation: number, lightness: number): Stop {
  const spread = (saturation * Math.min(lightness, 100 - lightness)) / 100;
  const channel = (offset: number) => {
    const turn = (offset + (((hue % 360) + 360) % 360) / 30) % 12;
    const share = lightness - spread * Math.max(-1, Math.min(turn - 3, 9 - turn, 1));
    return Math.round(2.55 * share)
      .toString(16)
      .padStart(2, "0");
  };
  return `#${channel(0)}${channel(8)}${channel(4)}`;
}
