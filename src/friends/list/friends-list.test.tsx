// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { afterEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { BonusClaims } from "#bonuses/bonus-claims-thunks.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { I18n, t } from "#core/i18n/i18n.ts";
import { settingsReceive } from "#core/settings/settings-actions.ts";
import { settingsFixture } from "#core/settings/settings-fixture.ts";
import { mapApiSettings } from "#core/settings/settings-records.ts";
import { PlayerProfileThunks } from "#profile/player-profile-thunks.ts";
import { OpenDialogs } from "#ui-kit/dialogs/dialogs.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { somePlayers, withPlayer, withProfiles } from "#ui-kit/player-fixture.ts";
import { Friends } from "../friends.tsx";
import { friendsReceive } from "../friends-actions.ts";
import type { ApiFriend } from "../friends-records.ts";
import { mapApiFriend } from "../friends-records.ts";
import { alignmentOf } from "./friend-item.tsx";

// The expectations compare with translated texts, so the language must be there before any test
// runs.
await I18n.initialize("en-US");
// Lists are drawn with delays; `pass` moves this clock by hand.
vi.useFakeTimers();
afterEach(() => document.body.replaceChildren());

/**
 * The player is 1, so none of these ids is the player's own.
 */
const friends: ApiFriend[] = [2, 3, 4].map((id) => ({ id, state: "active" }));
const fetchFriends = vi.spyOn(ApiClient, "fetchFriends");
// The request's id, 10, differs from the friend's, 3, so a test can tell which of them is
// acknowledged.
vi.spyOn(ApiClient, "fetchFriendRequests").mockResolvedValue({
  friendRequests: [{ id: 10, state: "accepted", receiverId: 3 }],
});
const acknowledgeNewFriends = vi.spyOn(ApiClient, "acknowledgeNewFriends").mockResolvedValue();
/**
 * Gives a thunk that does nothing, since the caller dispatches the result and awaits it.
 */
const reconfigureTimedBonus = vi.spyOn(BonusClaims, "reconfigureTimedBonus").mockReturnValue(async () => {});
const removeFriend = vi.spyOn(ApiClient, "removeFriend").mockResolvedValue();

/** Long enough for answers, and for a list to be drawn frame by frame. */
async function pass() {
  // Several short steps instead of one long one: each `act` lets React finish its work, and that
  // may set the timers for the next step.
  for (let step = 0; step < 4; step += 1) await act(() => vi.advanceTimersByTimeAsync(100));
}

function open(state: ApiFriend["state"] = "active") {
  // The spy has no answer of its own, so this has to come before anything asks for friends.
  fetchFriends.mockResolvedValue({ friends: friends.map((friend) => ({ ...friend, state })) });
  const { store } = createFreeStore((state) => withProfiles(somePlayers)(withPlayer({ id: 1 })(state)));
  store.dispatch(settingsReceive({ settings: mapApiSettings(settingsFixture, "browser") }));
  store.dispatch(PlayerProfileThunks.showOverlayWithFriendsTab());
  // Can be called again for the same store: what one visit left in the state is there for the
  // next.
  const enter = () =>
    show(
      <Provider store={store}>
        <Friends isInEnterTransition={false} />
      </Provider>,
    );
  return { store, enter };
}

it("takes the new friends for seen when the player has seen them, not before", async () => {
  const { enter } = open();
  const first = enter();
  await pass();
  expect(first.page.textContent).toContain(t("common.new"));
  // The acknowledgement made on leaving fails once, so the request must still count as new later
  // on.
  acknowledgeNewFriends.mockRejectedValueOnce(new Error("lost"));
  first.leave();
  await pass();

  acknowledgeNewFriends.mockClear();
  // Entered and left without any time passing: nothing has been drawn that the player could have
  // seen.
  const second = enter();
  second.leave();
  await pass();
  expect(acknowledgeNewFriends).not.toHaveBeenCalled();
  // The earlier failure has not used up the news: a visit that lasts long enough acknowledges
  // request 10 again.
  const third = enter();
  await pass();
  third.leave();
  expect(acknowledgeNewFriends).toHaveBeenCalledExactlyOnceWith([10]);
});

it("also does so when none of the friends is active any more", async () => {
  // The spies are shared by all tests here, and calls from the test before would spoil the count.
  acknowledgeNewFriends.mockClear();
  const { page, leave } = open("inactive").enter();
  await pass();
  // The badge for new friends belongs to the active tab, so here the news has to appear in words.
  expect(page.textContent).toContain("accepted your invitation.");
  leave();
  expect(acknowledgeNewFriends).toHaveBeenCalledExactlyOnceWith([10]);
});

it("lets the player part of friends, and think twice", async () => {
  const { store, enter } = open();
  const { page } = enter();
  await pass();
  // An element that isn't found is silently not clicked; the expectations that follow have to
  // reveal it.
  const press = async (selector: string, index = 0) => {
    act(() => page.querySelectorAll<HTMLElement>(selector)[index]?.click());
    await pass();
  };
  const selected = () => page.querySelectorAll("[class*=micro-radio-checked]").length;
  await press("[class*=mini-edit]");
  await press("[class*=friend-item_target] [role=button]", 0);
  await press("[class*=friend-item_target] [role=button]", 2);
  expect(selected()).toBe(2);

  await press("[class*=mini-trash]");
  act(() => OpenDialogs.current()?.cancel());
  await pass();
  // Cancelling leaves both edit mode and the selection as they were.
  expect(selected()).toBe(2);

  // Somebody has gone meanwhile: the player shall look again.
  act(() => void store.dispatch(friendsReceive({ friends: friends.slice(0, 2).map(mapApiFriend) })));
  // Three friends have become two, and a shrinking list drops the selection.
  expect(selected()).toBe(0);
  await press("[class*=friend-item_target] [role=button]", 1);
  await press("[class*=mini-trash]");
  act(() => OpenDialogs.current()?.confirm(""));
  await pass();
  // Only friend 3, chosen after the change: nothing of the discarded selection may be removed.
  expect(removeFriend).toHaveBeenCalledExactlyOnceWith(3);
  expect(reconfigureTimedBonus).toHaveBeenCalledOnce();
  // Of the two friends left after the change one has been removed, and the pencil is back because
  // edit mode has ended.
  expect(page.querySelectorAll("[class*=friend-item_name]")).toHaveLength(1);
  expect(page.querySelector("[class*=mini-edit]")).not.toBeNull();
});

// With 8 friends the first line holds 6, so its half is 3. Index 6 begins the second line and
// counts from 0 again, which gives "right".
it.each([
  [1, ["right"]],
  [4, ["right", "right", "left", "left"]],
  [8, ["right", "right", "right", "left", "left", "left", "right", "right"]],
])("explains each of %d friends towards the middle of the line", (count, alignments) => {
  expect(alignments.map((_, index) => alignmentOf(index, count))).toEqual(alignments);
});
