/*
 * Checks `getFrameSize` with three screens and three kinds of game, by supplier and `uiType`. Each
 * row names a rule and gives the width and height that follow from it.
 */
import { expect, test } from "vitest";
import { getFrameSize } from "./frame-size.ts";

const coreArea = (coreAreaDesignedHeight: number) => ({
  coreAreaDesignedHeight,
  coreAreaDesignedWidth: 900,
  coreAreaX: 0,
  coreAreaY: 0,
});
const phone = { width: 800, height: 360, scale: 0.56 };
const tablet = { width: 1280, height: 800, scale: 1.13 };
const highTablet = { width: 1024, height: 768, scale: 0.9 };
const branded = { supplier: "brassmoor", uiType: "branded" } as const;
const classic = { supplier: "brassmoor", uiType: "classic" } as const;
const wide = { supplier: "tessaline_play", uiType: "branded" } as const;

test.each([
  ["fills the screen behind the app's console", { ...branded, ...phone }, [800, 360]],
  ["takes the room that its reels leave", { ...branded, ...tablet, coreArea: coreArea(700) }, [1280, 823.16]],
  ["stays when there is hardly any", { ...branded, ...tablet, coreArea: coreArea(724) }, [1280, 800]],
  ["ends in time on high screens", { ...branded, ...highTablet }, [1024, 744.19]],
  ["ends where the app's footer begins", { ...classic, ...phone }, [800, 321.92]],
  ["keeps above a footer that stands higher", { ...classic, ...highTablet }, [1024, 684.67]],
  ["keeps its shape beside its backdrop", { ...wide, ...phone }, [572.3, 321.92]],
])("a game %s", (_, surroundings, [width, height]) => {
  const size = getFrameSize(surroundings);
  expect([size.width, size.height]).toEqual([expect.closeTo(width ?? 0, 1), expect.closeTo(height ?? 0, 1)]);
});
