// @vitest-environment jsdom
import { expect, it, vi } from "vitest";
import { getUrlVars } from "../page-protocol.ts";
import { makeResponsive, type StageSizing } from "./make-responsive.ts";
import { playFilm } from "./play-film.ts";
import { createPlayhead } from "./playhead.ts";
import { animate } from "./timeline.ts";

// A key without `x` holds the last one: frame 10 keeps 170. From there to frame 14 the curve
// covers 100: a quarter of the way gives 4 × 0.25³ = 0.0625, so 176.25. "evenly" gives 100 + 80 /
// 4 = 120 at frame 3. There is no pose before the first key, nor at frame 20, the length itself.
it("moves what is told by keys, and leaves in its place what has none", () => {
  const poseAt = animate(
    [
      { frame: 2, x: 100, y: 7 },
      { frame: 6, x: 180, by: "evenly" },
      { frame: 7, x: 170 },
      { frame: 10 },
      { frame: 14, x: 270, by: "cubicInOut" },
    ],
    20,
  );
  const places = [1, 2, 3, 6, 7, 10, 11, 12, 13, 14, 19, 20].map((frame) => poseAt(frame)?.x);
  expect(places).toEqual([undefined, 100, 120, 180, 170, 170, 176.25, 220, 263.75, 270, 270, undefined]);
  expect(poseAt(12)).toMatchObject({ y: 7, alpha: 1 });
});

// Of the first five ticks, three lead to the halt at frame 2 and two are waited there.
it("waits for a tap at each halt, and takes none ahead", () => {
  const playhead = createPlayhead([2, 4]);
  const run = (ticks: number) => {
    for (let tick = 0; tick < ticks; tick++) playhead.tick();
    return [playhead.frame, playhead.waited];
  };
  expect(run(5)).toEqual([2, 2]);
  playhead.resume();
  expect(run(1)).toEqual([3, 0]);
  // This tap comes at frame 3, between the halts. If it were kept, the film would run through the
  // halt at 4.
  playhead.resume();
  expect(run(3)).toEqual([4, 2]);
});

const fitted: Partial<StageSizing> = { useTabletLayoutScaling: false, maxScaling: 1.25 };

// The place is the canvas size in device pixels, then scale, x and y. On the first phone 375 × 3 =
// 1125, and 1125 / 640 = 1.7578125. The stage is then 2000.390625 wide, and half of what remains
// of 2436 is 217.8046875. A negative x means that the stage is wider than the canvas: (2048 −
// 2276) / 2 = −114.
it.each([
  ["fills a phone", "width=812&height=375", 3, fitted, [2436, 1125, 1.7578125, 217.8046875, 0]],
  ["grows only so far", "width=1920&height=1080", 1, fitted, [1920, 1080, 1.25, 248.75, 140]],
  ["is as small as all else on a phone", "width=812&height=375", 3, {}, [2436, 1125, 1.5, 364.5, 82.5]],
  ["is cut at its sides", "width=1024&height=768&hasTabletLayout=true", 2, {}, [2048, 1536, 2, -114, 128]],
])("gives the stage its place: it %s", (_, query, pixelRatio, options, place) => {
  // The size is read from the address, so it has to be there before `makeResponsive` runs.
  history.replaceState(null, "", `?${query}`);
  Object.assign(window, { devicePixelRatio: pixelRatio });
  const canvas = document.createElement("canvas");
  const stage = { canvas, x: 0, y: 0, scale: 0, redraw: () => {} };
  makeResponsive(stage, { originalWidth: 1138, originalHeight: 640, ...options });
  expect([canvas.width, canvas.height, stage.scale, stage.x, stage.y]).toEqual(place);
});

it("reads the texts in the address, also when one is damaged", () => {
  // A plus sign stays one, where `URLSearchParams` would read a space. The last text ends within a
  // character, which `decodeURIComponent` refuses with an error, so it is kept undecoded.
  expect(getUrlVars("https://quillora.example/?lang=de&vipPoints=+%2040%20VIP&credits=2%E2%80")).toEqual({
    lang: "de",
    vipPoints: "+ 40 VIP",
    credits: "2%E2%80",
  });
});

it("shows its picture again when the phone has wiped the canvas while the film waits", async () => {
  const canvas = document.body.appendChild(document.createElement("canvas"));
  // Stands in for a drawing context: whatever is asked of it is a function that does nothing.
  vi.spyOn(canvas, "getContext").mockReturnValue(new Proxy({}, { get: () => () => {} }) as never);
  Object.assign(document, { fonts: new EventTarget() });
  const draw = vi.fn();
  await playFilm({
    sizing: { originalWidth: 1138, originalHeight: 640 },
    pictures: {},
    // The key at frame −1 gives the layer a pose before the film halts at frame 0.
    layersOf: () => [{ poseAt: animate([{ frame: -1 }]), draw }],
    halts: [0],
    messages: {},
  });
  // Forgets what was drawn up to the halt, so the one call counted below comes from the event.
  draw.mockClear();
  canvas.dispatchEvent(new Event("contextrestored"));
  expect(draw).toHaveBeenCalledOnce();
});
