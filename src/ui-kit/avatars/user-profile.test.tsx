// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { afterEach, expect, it, test, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { selectUi } from "#overlays/ui-state.ts";
import { PlayerProfileThunks } from "#profile/player-profile-thunks.ts";
import { TouchClick } from "../controls/touch-click.tsx";
import { show, tap } from "../page-fixture.tsx";
import { somePlayers, withPlayer, withProfiles } from "../player-fixture.ts";
import { UserProfile } from "./user-profile.tsx";

afterEach(() => {
  // Undoes the fake timers of the tap test, so that they don't leak into the next one.
  vi.useRealTimers();
  document.body.replaceChildren();
});

it("shows a player who isn't loaded yet, and then the player's marks", () => {
  // The state is left as it starts, without the profile of player 1.
  const { store, changeState } = createFreeStore((state) => state);
  const { page } = show(
    <Provider store={store}>
      <UserProfile userId={1} showLevelStar />
    </Provider>,
  );
  expect(page.textContent).toBe("");
  // act makes React finish redrawing before the page is looked at.
  act(() => changeState(withProfiles(somePlayers)));
  expect(page.querySelector("[class*=vip-badge]")).not.toBeNull();
  expect(page.textContent).toContain("999");
  expect(page.querySelector("img")?.src).toContain("lion");
});

test.each([
  { disableOpenProfile: false, opened: [1] },
  { disableOpenProfile: true, opened: [] },
])(
  "a tap opens the profile unless that is switched off: $disableOpenProfile",
  ({ disableOpenProfile, opened }) => {
    // Must come before the taps, so that timers they start are fake and can be run below.
    vi.useFakeTimers();
    // The spy still calls the real thunk. It isn't restored here, so mockClear drops the calls of
    // the previous row, which would spoil the expected [].
    const open = vi.spyOn(PlayerProfileThunks, "show").mockClear();
    const removeFriend = vi.fn();
    const { store } = createFreeStore((state) => state);
    show(
      <Provider store={store}>
        <UserProfile userId={1} disableOpenProfile={disableOpenProfile}>
          <TouchClick onAction={removeFriend} disableClickDelay />
        </UserProfile>
      </Provider>,
    );
    // The first tap hits the picture, the second the button laid over it. The button is a child
    // outside the picture's TouchClick, so it must not open the profile: one call in the first
    // row, none in the second.
    tap("[class*=ring]");
    tap("button");
    // Lets delayed click actions happen before the calls are counted.
    vi.runAllTimers();
    // flat turns the argument lists [[1]] into [1].
    expect(open.mock.calls.flat()).toEqual(opened);
    expect(removeFriend).toHaveBeenCalledTimes(1);
  },
);

it("opens one's own profile as a screen, and that of others as a popup", () => {
  // Makes player 1 the one who is playing, so that 1 is one's own profile and 2 somebody else's.
  const { store } = createFreeStore(withPlayer({ id: 1 }));
  for (const userId of [1, 2]) store.dispatch(PlayerProfileThunks.show(userId));
  const ui = selectUi(store.getState());
  expect([ui.get("overlays").toJS(), ui.get("popups").toJS()]).toEqual([
    [{ type: "player-profile", data: { userId: 1 } }],
    [{ type: "player-profile", data: { userId: 2 } }],
  ]);
});
