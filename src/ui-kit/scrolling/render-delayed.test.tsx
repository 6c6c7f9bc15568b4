// @vitest-environment jsdom
import { act } from "react";
import { expect, it, vi } from "vitest";
import { show } from "../page-fixture.tsx";
import { type RenderDelayed, withRenderDelayed } from "./render-delayed.tsx";

/**
 * Holds the props of the latest render, so the checks read what the wrapper hands down now.
 */
let list: RenderDelayed;
const List = withRenderDelayed((props: RenderDelayed) => {
  list = props;
  return null;
});

it("draws a list bit by bit up to its limit, and further when asked", () => {
  vi.useFakeTimers();
  // Returns the index before any frame has run, then the index and the limit after twenty frames.
  // At two elements a frame that is enough for 40, more than any case here needs.
  const draw = (size: Parameters<RenderDelayed["renderDelayed"]>[0]) => {
    act(() => list.renderDelayed(size));
    const atFirst = list.renderUntilIndex;
    for (let frame = 0; frame < 20; frame++) act(() => vi.advanceTimersToNextFrame());
    return [atFirst, list.renderUntilIndex, list.currentRenderLimit];
  };
  show(<List renderDelayedType="TEAM_RANKING_LIST" />);

  expect(draw({ elementsCount: 3, maxRenderLimit: 3 })).toEqual([-1, 2, 3]);
  // Index 9 is the tenth element: the first limit of 10 holds back the other eight.
  expect(draw({ elementsCount: 18, maxRenderLimit: 18 })).toEqual([2, 9, 10]);
  expect(draw({ elementsCount: 18, maxRenderLimit: 18, increaseRenderLimitBy: 5 })).toEqual([9, 14, 15]);
  // 15 + 5 would be 20, but `maxRenderLimit` cuts it to 18.
  expect(draw({ elementsCount: 18, maxRenderLimit: 18, increaseRenderLimitBy: 5 })).toEqual([14, 17, 18]);
  // A shorter list shrinks in a single frame, from 18 to 4, while the limit stays.
  expect(draw({ elementsCount: 4, maxRenderLimit: 18 })).toEqual([17, 3, 18]);
});
