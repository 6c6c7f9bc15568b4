// @vitest-environment jsdom
import { act, type ReactNode } from "react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { withBonuses } from "#bonuses/bonus-fixture.ts";
import { selectTooltip } from "#chrome/tooltips/tooltip-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import { withExperience, withMission, withTour } from "./indicators-fixture.ts";
import { SlotToursIndicator } from "./slot-tours-indicator.tsx";
import { TeamMissionIndicator } from "./team-mission-indicator.tsx";

/**
 * Set anew by each `draw`. The empty function lets the clean-up run even if a test fails before it
 * has drawn anything.
 */
let leave = () => {};
beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  // The page goes while the false clock still runs, so timers that the components clear on leaving
  // are cleared on the clock that set them.
  leave();
  vi.useRealTimers();
});

type Change = (state: RootState) => RootState;

/**
 * Draws one indicator on a store of its own and gives back the means to change the state and to
 * read the outcome. `withExperience` comes first here, so `first` can override the level.
 */
function draw(indicator: ReactNode, first: Change) {
  const { store, changeState } = createFreeStore((state) => first(withExperience(state)));
  const shown = show(<Provider store={store}>{indicator}</Provider>);
  leave = shown.leave;
  return {
    change: (by: Change) => act(() => changeState(by)),
    explained: () => [...selectTooltip(store.getState()).get("registeredPositions").keys()],
    /** What lies in the frame, such as "slot-tours track 30". */
    parts: () =>
      [...shown.page.querySelectorAll<HTMLElement>("[class*=_indicator_] > *")]
        .map(({ className, firstElementChild: fill }) => {
          // Cuts the plain name out of a CSS module's class: "_track_3fa9_12" gives "track".
          const name = className.match(/_([\w-]+?)_[0-9a-f]{4}/)?.[1];
          // Undoes what `GoalProgress` does: 30 percent is drawn as a shift of -70%, and -70 + 100
          // is 30 again.
          const percent = fill instanceof HTMLElement && Number.parseFloat(fill.style.translate) + 100;
          return name === "track" ? `track ${percent}` : name;
        })
        .join(" "),
  };
}

const bonus = { credits: 1, claimState: "CLAIMABLE" } as const;
const tourBonus = withBonuses({
  ...bonus,
  id: 1,
  type: "slot_tour",
  slotTourId: 1,
  goals: [],
  completed: true,
});

// The second rise comes 900 ms after the first. Another 900 ms later the glow is still there, so
// the first one's end hasn't put it out; at 1100 ms it is gone. From 55 to 100 just the amounts
// change, `completed` stays false, and yet the track goes. The bonus brings a glow without any
// rise.
it("glows for a moment when the tour's goal has come nearer, and as long as a bonus waits", () => {
  const { change, parts } = draw(<SlotToursIndicator />, withTour(0, 5));
  expect(parts()).toBe("slot-tours flag-4 track 0");
  change(withTour(40, 5));
  expect(parts()).toBe("slot-tours flag-4 track 40");
  change(withTour(55, 5));
  expect(parts()).toBe("slot-tours glow flag-4 track 55");
  act(() => vi.advanceTimersByTime(900));
  change(withTour(100, 5));
  expect(parts()).toBe("slot-tours glow flag-4");
  act(() => vi.advanceTimersByTime(900));
  expect(parts()).toContain("glow");
  act(() => vi.advanceTimersByTime(200));
  expect(parts()).toBe("slot-tours flag-4");
  change(tourBonus);
  expect(parts()).toBe("slot-tours glow bonus-notification");
});

it("has a place for what the goal still asks for while the drawer is open, and the goal, too", () => {
  const { change, explained } = draw(<SlotToursIndicator />, withTour(40));
  const foldOut: Change = (state) => state.update("uiGame", (ui) => ({ ...ui, isDrawerFoldedOut: true }));
  expect(explained()).toEqual([]);
  change(foldOut);
  expect(explained()).toEqual(["SLOT_TOUR_GOAL"]);
  // `withTour` puts a game in play again but leaves `uiGame` as it was, so the drawer is still
  // open. The empty list thus comes from the goal being reached.
  change(withTour(100));
  expect(explained()).toEqual([]);
});

// Progress is counted between two goals: 150 is 50 of the 200 credits from 100 to 300, hence 25,
// as for 25 of the first 100. In "cut off", `set` replaces the whole `sorvak` record, and the
// "OPEN" that `withMission` wrote goes with it. An amount of 900 is past the last goal and still
// belongs to it.
it.each<[string, Change, string]>([
  ["nothing yet", (state) => state, "created"],
  ["begun", withMission(25), "firstGoal-started track 25"],
  ["on the way to the second goal", withMission(150), "secondGoal-started track 25"],
  ["a goal reached just now", withMission(300, "started", "secondGoal"), "secondGoal-completed"],
  ["completed", withMission(900, "completed"), "finalGoal-completed"],
  ["failed", withMission(150, "failed"), "secondGoal-failed"],
  [
    "cut off",
    (state) => withMission(25)(state).set("sorvak", { hasTrackedError: false }),
    "firstGoal-started track 25 no-points",
  ],
  ["too early for the player", withPlayer({ levelId: 1 }), "locked"],
])("tells of a mission: %s", (_, change, look) => {
  expect(draw(<TeamMissionIndicator />, change).parts()).toBe(look);
});
