// What things are made of here: the run of colours from the lit upper side down, and the dark line around.

import type { Stop } from "./paint.tsx";

/**
 * Describes surfaces as plain data, with no drawing of its own. Solid turns a material into paint:
 * the body becomes a run from top to bottom, the outline gives both the dark line and the shade
 * inside the lower edge, and the shine becomes the alpha of the white upper edge.
 */
export interface Material {
  /**
   * A stop without a place gets one from its index, so the first of a list falls at 0% and the
   * last at 100%.
   */
  body: readonly Stop[];
  /**
   * Six-digit hex only, since Solid appends "99" as alpha for the shade.
   */
  outline: Stop;
  /** How bright the light lies on the upper edge, from 0 to 1. */
  shine: number;
}

export const gold: Material = {
  body: ["#fff4a8", "#ffd83d 35%", "#ffae0a 68%", "#e07800"],
  outline: "#5c2200",
  shine: 0.95,
};

/** Bands of reflection, for rims and frames. */
export const polishedGold: Material = {
  body: ["#fffbd6", "#ffdc5c 22%", "#d98306 46%", "#ffc93a 52%", "#fff2a6 78%", "#c36a00"],
  outline: "#4a1a00",
  shine: 0.9,
};

export const silver: Material = {
  body: ["#ffffff", "#d9e0ee 35%", "#98a5bf 68%", "#66718f"],
  outline: "#20263c",
  shine: 1,
};

export const bronze: Material = {
  body: ["#ffdfb8", "#e8a066 35%", "#b8652c 68%", "#813c12"],
  outline: "#381400",
  shine: 0.8,
};

export const platinum: Material = {
  body: ["#ffffff", "#e9dcff 35%", "#b79ae6 68%", "#8560c4"],
  outline: "#2a1254",
  shine: 1,
};

export const ruby: Material = {
  body: ["#ffb0a0", "#ff4a4a 32%", "#d4102c 66%", "#8e0022"],
  outline: "#3d0010",
  shine: 0.8,
};

export const diamond: Material = {
  body: ["#ffffff", "#ffc8f6 32%", "#ee6fe0 66%", "#a92fb4"],
  outline: "#3d0546",
  shine: 1,
};

/**
 * The shine of 0.55 becomes alpha 8c (140 of 255), so the edge stays duller than on the other
 * materials.
 */
export const onyx: Material = {
  body: ["#77728a", "#3d394c 32%", "#1d1a28 66%", "#0c0a12"],
  outline: "#000000",
  shine: 0.55,
};

export const emerald: Material = {
  body: ["#d6ff8a", "#6fdc2b 32%", "#2fa314 66%", "#12700c"],
  outline: "#06300a",
  shine: 0.85,
};

export const sapphire: Material = {
  body: ["#b5dcff", "#3f97ff 32%", "#1c5fe0 66%", "#1038a0"],
  outline: "#071a4a",
  shine: 0.85,
};

export const amethyst: Material = {
  body: ["#e6c4ff", "#a45cff 32%", "#7228e0 66%", "#47109c"],
  outline: "#1e0548",
  shine: 0.85,
};

export const tangerine: Material = {
  body: ["#ffe0a0", "#ff9d2e 32%", "#f06a0c 66%", "#ad3a00"],
  outline: "#471400",
  shine: 0.85,
};

export const turquoise: Material = {
  body: ["#c8fff4", "#35dcd0 32%", "#0da6ac 66%", "#066a78"],
  outline: "#00303a",
  shine: 0.85,
};

export const rose: Material = {
  body: ["#ffd0e4", "#ff6fae 32%", "#e8337f 66%", "#a01055"],
  outline: "#430022",
  shine: 0.85,
};

/**
 * Its middle stops lie lower, at 40% and 72%, which keeps more of the shape pale.
 */
export const ivory: Material = {
  body: ["#ffffff", "#fbf6ff 40%", "#ddd3ee 72%", "#b3a5cf"],
  outline: "#2b1f49",
  shine: 1,
};
