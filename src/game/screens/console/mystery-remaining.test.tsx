// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { I18n } from "#core/i18n/i18n.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { selectIngameNotificationsQueue } from "#game/session/ui-game-play-state.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { withGameInPlay } from "../game-in-play-fixture.ts";
import { MysteryRemaining } from "./mystery-remaining.tsx";

/**
 * The mock below is lifted above the imports, so the object it returns has to be created up there
 * too. The test later changes the expiry on this same object.
 */
const mystery = vi.hoisted(() => ({ id: 5, expiresAt: 0 }));
// Replaces one selector and keeps the rest of the module as it is.
vi.mock("#bonuses/mysteries/mysteries-selectors.ts", async (importOriginal) => ({
  ...(await importOriginal<object>()),
  mysteryForTheCurrentGame: () => mystery,
}));

// The mystery lasts 3600 seconds in both cases. With a countdown of 3600 both end together, and
// with 3601 the mystery ends while one second is still to be counted.
it.each([
  ["its countdown", 3600],
  ["the mystery itself", 3601],
])(
  "counts down in the last hour, and tells once that the time is up when %s has ended",
  async (_, seconds) => {
    await I18n.initialize("en");
    vi.useFakeTimers();
    mystery.expiresAt = Date.now() + 3_600_000;
    CountdownRegistry.register("MYSTERY_5", seconds);
    const { store } = createFreeStore(withGameInPlay());
    const { page, leave } = show(
      <Provider store={store}>
        <MysteryRemaining />
      </Provider>,
    );
    const wait = (seconds: number) => act(() => void vi.advanceTimersByTime(1000 * seconds));
    expect(page.textContent).toBe("Mystery Bonus");
    // Waits one second or two, which leaves 3599 in both cases, the first value shown as a time.
    wait(seconds - 3599);
    expect(page.textContent).toBe("59:59");
    // Jumps to the last second without running the timers in between; the wait then reaches the
    // expiry.
    vi.setSystemTime(mystery.expiresAt - 1000);
    wait(1);
    // Leaving must tell of the end if the countdown hasn't, and must not repeat it if it has.
    leave();
    expect(selectIngameNotificationsQueue(store.getState()).toJS()).toEqual([
      { type: "MYSTERY_EVENT_ENDED", id: "MYSTERY_5", data: undefined },
    ]);
    vi.useRealTimers();
  },
);
