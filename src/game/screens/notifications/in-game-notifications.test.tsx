// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { I18n } from "#core/i18n/i18n.ts";
import { InGameThunks } from "#game/session/in-game/in-game-thunks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { show, tap } from "#ui-kit/page-fixture.tsx";
import { withGameInPlay } from "../game-in-play-fixture.ts";
import { InGameNotifications } from "./in-game-notifications.tsx";

/**
 * As long as the component's own SHOWS_MS, which isn't exported: the two must change together.
 */
const SHOWS_MS = 7500;
/** So long a notification is on its way in or out. */
const SLIDES_MS = 700;

/**
 * play() puts the unmounting of its page here, so that afterEach reaches it even when an assertion
 * has failed.
 */
let leave = () => {};
beforeEach(async () => {
  // Comes before the fake clock, so that no timer it may use stands still.
  await I18n.initialize("en");
  vi.useFakeTimers();
});
afterEach(() => {
  leave();
  document.body.replaceChildren();
  vi.useRealTimers();
});

function play() {
  const { store } = createFreeStore(withGameInPlay());
  const shown = show(
    <Provider store={store}>
      <InGameNotifications />
    </Provider>,
  );
  leave = shown.leave;
  return {
    dispatch: (action: Parameters<typeof store.dispatch>[0]) => act(() => void store.dispatch(action)),
    // The value serves as the id too, so the wins of one test must differ: the component removes
    // by id.
    win: (...wins: number[]) =>
      act(async () => {
        for (const win of wins) {
          const notification = { type: "HIGHEST_WIN", id: `${win}`, data: { highestWinValue: win } } as const;
          await store.dispatch(InGameThunks.addIngameNotification(notification));
        }
      }),
    /** What is there once nothing moves any more, the oldest first. */
    shown() {
      // Lets a slide end before the page is read. Each call moves the clock on by 700 ms, which
      // the sums below take into account.
      act(() => void vi.advanceTimersByTime(SLIDES_MS));
      return [...shown.page.querySelectorAll("strong")].map(({ textContent }) => textContent);
    },
  };
}

it("shows two at a time, each until it is tapped or its time is over", async () => {
  const { win, shown } = play();
  await win(1, 2, 3, 4);
  expect(shown()).toEqual(["1", "2"]);
  tap("#in-game-notifications [role=button]");
  act(() => void vi.advanceTimersByTime(50));
  expect(shown()).toEqual(["2", "3"]);
  // The clock gets to 700 + 50 + 700 + 6100 = 7550 ms, just past the 7500 of win 2, which came at
  // 0. Win 4 takes its place.
  act(() => void vi.advanceTimersByTime(SHOWS_MS - 2 * SLIDES_MS));
  expect(shown()).toEqual(["3", "4"]);
  // Win 4 came at about 7550 and the clock stands at 8250, so this outlasts it; shown() then waits
  // for its slide.
  act(() => void vi.advanceTimersByTime(SHOWS_MS));
  expect(shown()).toEqual([]);
});

it("brings nothing new while something covers the game, but for a celebration", async () => {
  const { win, shown, dispatch } = play();
  dispatch(UiActions.showOverlay("big-win", { step: 1, win: 900 }));
  await win(1);
  dispatch(UiActions.showPopup("quit-app"));
  // Stays in the queue behind the popup, while win 1 keeps its place on the screen.
  await win(2);
  expect(shown()).toEqual(["1"]);
  dispatch(UiActions.hidePopup("quit-app"));
  expect(shown()).toEqual(["1", "2"]);
});
