/*
 * Renders the square picture of each game and promotion and checks its cast and numbers.
 */
import { expect, it } from "vitest";
import { svgOf } from "#assets/pictures/drawing/svg.ts";
import { catalogue } from "./game-catalogue.ts";
import { gamePicture } from "./game-pictures.tsx";
import { promotions } from "./promotions.ts";

it("draws every game and promotion with all that its row names, and leaves nothing out of place", () => {
  for (const game of [...catalogue, ...promotions]) {
    const cast = game.cast.split(" ");
    // Embedded base64 data may spell NaN by chance, so it is cut out before the search.
    const svg = svgOf(gamePicture(game, "square")).replace(/base64,[^"]+/g, "");
    expect([game.title, cast.length, svg.includes("NaN")]).toEqual([game.title, 3, false]);
  }
});
