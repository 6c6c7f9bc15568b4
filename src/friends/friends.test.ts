// @vitest-environment jsdom
import { expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { bonusReceive } from "#bonuses/bonus-actions.ts";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import type { ServerErrorType } from "#core/api/server-errors.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { PlayerProfileThunks } from "#profile/player-profile-thunks.ts";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import { friendsReceive, inviteLinkReceive } from "./friends-actions.ts";
import { type ApiFriend, type ApiFriendRequest, mapApiFriend } from "./friends-records.ts";
import { FriendsSelectors } from "./friends-selectors.ts";
import { friendsStorage } from "./friends-storage.ts";
import { FriendsThunks } from "./friends-thunks.ts";

/**
 * The player's own id. Pending requests are addressed to it, accepted ones to somebody else.
 */
const ME = 1;
/**
 * An answer with a reason that the thunks can tell apart. The errors made from a message and a
 * status alone take their general path.
 */
const refusal = (type: ServerErrorType) => new ApiError("refused", 422, { type });
const friend = (id: number, state: ApiFriend["state"] = "active"): ApiFriend => ({ id, state });
/**
 * There is no senderAsFriend here, so the new friend has to be found among the friends by
 * receiverId.
 */
const accepted = (id: number, receiverId: number): ApiFriendRequest => ({
  id,
  state: "accepted",
  receiverId,
});
/**
 * Carries the sender as the friend whom accepting would add to the list.
 */
const pending = (id: number, senderId: number): ApiFriendRequest => ({
  id,
  state: "pending",
  receiverId: ME,
  senderAsFriend: friend(senderId),
});

/**
 * Kept by name so that a test can compare which requests were made. The order of the keys matters:
 * the names expected in the first table must stand in the same one.
 */
const api = {
  fetchFriends: vi.spyOn(ApiClient, "fetchFriends"),
  fetchFriendRequests: vi.spyOn(ApiClient, "fetchFriendRequests"),
  createInviteLink: vi.spyOn(ApiClient, "createInviteLink"),
  createFriendRequest: vi.spyOn(ApiClient, "createFriendRequest"),
  acknowledgeNewFriends: vi.spyOn(ApiClient, "acknowledgeNewFriends"),
  pokeFriend: vi.spyOn(ApiClient, "pokeFriend"),
  removeFriend: vi.spyOn(ApiClient, "removeFriend"),
};
// Not part of api, so open() doesn't reset it and the first table doesn't compare it.
vi.spyOn(ApiClient, "fetchFriendRequestsCount").mockResolvedValue({ friendRequestsCount: 2 });
/**
 * Profiles answer 404 unless a test says otherwise, and the friends become READY all the same. A
 * lost line in the same place gives ERROR.
 */
const fetchUserProfiles = vi
  .spyOn(ApiClient, "fetchUserProfiles")
  .mockRejectedValue(new ApiError("gone", 404));

type Tab = "active" | "inactive" | "find";

/**
 * Gives a case fresh answers and a new store, by default with friend 2 active and friend 3
 * inactive. Without a tab no overlay opens, and fetchCurrentTabData then has nothing to ask for.
 */
function open(tab?: Tab, friends = [friend(2), friend(3, "inactive")]) {
  // Has to come before the answers below, which it would erase. It also drops single answers that
  // an earlier test left unused.
  for (const request of Object.values(api)) request.mockReset().mockResolvedValue(undefined as never);
  api.fetchFriends.mockResolvedValue({ friends });
  api.fetchFriendRequests.mockResolvedValue({ friendRequests: [accepted(10, 2), pending(11, 4)] });
  api.createInviteLink.mockResolvedValue({ inviteLink: { branchUrl: "https://new" } });
  const { store } = createFreeStore(withPlayer({ id: ME }));
  if (tab) store.dispatch(PlayerProfileThunks.showOverlayWithFriendsTab(tab));
  // Reads the state at the moment of the call, so what is checked after an await is the new state.
  const select = <Value>(selector: (state: ReturnType<typeof store.getState>) => Value) =>
    selector(store.getState());
  return { store, select, status: () => select((state) => state.get("friends").get("initializationStatus")) };
}

// Names the requests that belong to each tab. With no tab open nothing is asked, yet the status
// still becomes READY.
it.each<[Tab | undefined, (keyof typeof api)[]]>([
  ["active", ["fetchFriends", "fetchFriendRequests"]],
  ["inactive", ["fetchFriends"]],
  ["find", ["fetchFriends", "createInviteLink"]],
  [undefined, []],
])("asks for what the tab %s shows, and only once", async (tab, requests) => {
  const { store, status } = open(tab);
  for (const _ of [1, 2]) await store.dispatch(FriendsThunks.fetchCurrentTabData());
  expect(status()).toBe("READY");
  // Exactly one call counts: a request repeated in the second round would have two, drop out of
  // the names and fail the case.
  const asked = Object.entries(api).filter(([, request]) => request.mock.calls.length === 1);
  expect(asked.map(([name]) => name)).toEqual(requests);
});

it("says that friends or requests can't be had, and does with the friends known already", async () => {
  const { store, status, select } = open("active");
  const lost = new ApiError("lost", 0);
  const load = async () => {
    await store.dispatch(FriendsThunks.fetchCurrentTabData());
    return { status: status(), friendIds: select(FriendsSelectors.friendIds) };
  };
  api.fetchFriends.mockRejectedValueOnce(lost);
  expect(await load()).toEqual({ status: "ERROR", friendIds: [] });
  // The list arrives this time but the profiles are lost, and no friend shows until both have been
  // had.
  fetchUserProfiles.mockRejectedValueOnce(lost);
  expect(await load()).toEqual({ status: "ERROR", friendIds: [] });
  expect(await load()).toEqual({ status: "READY", friendIds: [2, 3] });

  // Friends 2 and 3 are known from here on, so a failed refetch keeps them and stays READY. Lost
  // friend requests give ERROR even then.
  api.fetchFriends.mockRejectedValue(lost);
  store.dispatch(FriendsThunks.notifyUpdate("friend_added"));
  expect(await load()).toEqual({ status: "READY", friendIds: [2, 3] });
  store.dispatch(FriendsThunks.notifyUpdate("friend_request_created"));
  api.fetchFriendRequests.mockRejectedValue(lost);
  expect((await load()).status).toBe("ERROR");
});

it("tells nobody of a part of the friends that was left meanwhile", async () => {
  const { store, status } = open("active");
  // The promise below runs its function at once, so fail already holds reject when the thunk asks;
  // the empty function just gives it a value until then.
  let fail = (_: ApiError) => {};
  api.fetchFriendRequests.mockReturnValue(
    new Promise((_, reject) => {
      fail = reject;
    }),
  );
  // Can't be awaited here, as its requests stay open until fail is called. The find tab loads to
  // its end in between, and the late error must not turn its READY into ERROR.
  const left = store.dispatch(FriendsThunks.fetchCurrentTabData());
  store.dispatch(PlayerProfileThunks.showOverlayWithFriendsTab("find"));
  await store.dispatch(FriendsThunks.fetchCurrentTabData());
  fail(new ApiError("lost", 0));
  await left;
  expect(status()).toBe("READY");
});

it("says that there is no invite link to share, until there is one", async () => {
  const { store, status, select } = open("find");
  // Fails once and then falls back to the answer from open(), so the second call plays the retry
  // and shows that a failed link isn't taken for a fetched one.
  api.createInviteLink.mockRejectedValueOnce(new ApiError("lost", 0));
  await store.dispatch(FriendsThunks.fetchCurrentTabData());
  expect(status()).toBe("ERROR");
  await store.dispatch(FriendsThunks.fetchCurrentTabData());
  expect([status(), select(FriendsSelectors.inviteLink)]).toEqual(["READY", "https://new"]);
});

it("shows a new friend to whom the server tells of one", async () => {
  const { store, select } = open("active");
  await store.dispatch(FriendsThunks.fetchCurrentTabData());
  // Request 10 was accepted by friend 2, who is therefore new. The pending request 11 from 4 adds
  // nobody.
  expect(
    select(FriendsSelectors.acceptedRequestFriends)
      .map(({ userId }) => userId)
      .toArray(),
  ).toEqual([2]);
  api.fetchFriends.mockResolvedValue({ friends: [friend(2), friend(5)] });
  store.dispatch(FriendsThunks.notifyUpdate("friend_added"));
  // Nothing else asks for friends after the notice, so the fetch it starts must bring 5 and drop
  // 3. The test holds no promise for that fetch, hence the waiting.
  await vi.waitFor(() => expect(select(FriendsSelectors.friendIds)).toEqual([2, 5]));
});

it("hears of the requests that came while the line was lost", async () => {
  const { store, select } = open();
  // The count starts at 0 and the mocked answer is 2, so catchUp has to ask for it even with no
  // tab open.
  store.dispatch(FriendsThunks.catchUp());
  await vi.waitFor(() => expect(select((state) => state.get("friends").get("requestsCount"))).toBe(2));
});

it("remembers that a new friend was seen once the server has heard it", async () => {
  const { store, select } = open("active");
  await store.dispatch(FriendsThunks.fetchCurrentTabData());
  // Sets the count to 2, so that there is something to count down from.
  await store.dispatch(FriendsThunks.fetchFriendRequestsCount());
  api.acknowledgeNewFriends.mockRejectedValueOnce(new ApiError("lost", 0));
  // The first round fails and leaves request 10 to be acknowledged; the second is heard and
  // removes it.
  for (const left of [[10], []]) {
    await store.dispatch(FriendsThunks.acknowledge());
    expect(select(FriendsSelectors.acceptedRequestIds).toArray()).toEqual(left);
  }
  // 2 less the one acknowledged. Had the failed round been counted too, this would be 0.
  expect(select((state) => state.get("friends").get("requestsCount"))).toBe(1);
});

it.each([
  { bonus: "timed", friends: 2, isStale: false },
  { bonus: "timed", friends: 3, isStale: true },
  { bonus: "welcome", friends: 3, isStale: false },
])("asks anew after a $bonus bonus with $friends friends: $isStale", ({ bonus, friends, isStale }) => {
  const { store, select } = open();
  // Also clears the mark for friends, which starts as true; otherwise the two cases that expect
  // false would fail.
  store.dispatch(friendsReceive({ friends: [friend(2), friend(3)].map(mapApiFriend) }));
  // One record for each index, so 3 friends get the user ids 0, 1 and 2. They needn't match the
  // known 2 and 3, as the reducer compares numbers of friends alone.
  const activeFriends = Array.from({ length: friends }, (_, userId) => ({ userId }));
  const record = { id: 1, type: bonus, activeFriends, inactiveFriends: [] } as unknown as BonusRecord;
  store.dispatch(bonusReceive({ bonus: record }));
  expect(select((state) => state.get("friends").get("shouldFetch").friends)).toBe(isStale);
});

it.each([
  { answer: undefined, status: "POKED" },
  { answer: new ApiError("lost", 0), status: "ERROR" },
  { answer: refusal("user_not_inactive"), status: undefined },
])("marks a friend who was called back as $status", async ({ answer, status }) => {
  const { store, select } = open("inactive");
  await store.dispatch(FriendsThunks.fetchCurrentTabData());
  // Without an answer of its own the spy resolves as open() left it, which is a successful poke.
  if (answer) api.pokeFriend.mockRejectedValue(answer);
  await store.dispatch(FriendsThunks.poke(mapApiFriend(friend(3))));
  expect(select(FriendsSelectors.inactive).first()?.pokeStatus).toBe(status);
  // The refusal shows that the list is out of date, so the thunk fetches it at once: two calls,
  // against one for POKED and ERROR.
  expect(api.fetchFriends).toHaveBeenCalledTimes(status ? 1 : 2);

  // Who couldn't be reached can be called again when the player comes back.
  await store.dispatch(FriendsThunks.fetchCurrentTabData());
  // ERROR goes because friendPokeError marked the friends as stale and the new list has no such
  // status. POKED stays because nothing asks for a new list.
  expect(select(FriendsSelectors.inactive).first()?.pokeStatus).toBe(status === "POKED" ? status : undefined);
});

it("gives a friend back whom the server hasn't removed, as soon as the line is back", async () => {
  const { store, select } = open("active");
  await store.dispatch(FriendsThunks.fetch());
  api.removeFriend.mockRejectedValue(new ApiError("lost", 0));
  // Set after the first fetch, which would otherwise use it up. Now both the removal and the fetch
  // meant to undo it fail, and friend 2 stays away until the mark left by friendAddedNotice makes
  // the next load ask again.
  api.fetchFriends.mockRejectedValueOnce(new ApiError("lost", 0));
  await store.dispatch(FriendsThunks.remove(2));
  expect(select(FriendsSelectors.friendIds)).toEqual([3]);
  await store.dispatch(FriendsThunks.fetchCurrentTabData());
  expect(select(FriendsSelectors.friendIds)).toEqual([2, 3]);
});

it("says why nobody can be accepted when the list is full", async () => {
  const { store } = open();
  vi.spyOn(ApiClient, "acceptFriendRequest").mockRejectedValue(refusal("current_user_reached_friend_limit"));
  // No requests have been loaded, so there is no entry to carry a status; the popup appears all
  // the same.
  await store.dispatch(FriendsThunks.acceptFriendRequest(11));
  expect(popupTypesAsList(store.getState()).toArray()).toEqual([
    "invite-link-current-user-reached-friend-limit",
  ]);
});

/**
 * The id is text here, and the already_friends case expects it back as the number 2.
 */
const inviter = { userId: "2", name: "Kofi", avatarUrl: "https://picture" };

// Being friends already, or having asked already, leads to the friends just as success does,
// without a popup. Each of the other refusals opens its own popup and no overlay.
it.each<[string, ServerErrorType | undefined, object]>([
  ["the friends", undefined, { overlays: ["player-profile"], popups: [] }],
  ["the friends", "already_friends", { overlays: ["player-profile"], popups: [], alreadyFriend: 2 }],
  ["the friends", "friend_request_already_exists", { overlays: ["player-profile"], popups: [] }],
  ["why not", "invalid_invite_link", { overlays: [], popups: ["invite-link-invalid"] }],
  [
    "why not",
    "can_not_accept_own_request",
    { overlays: [], popups: ["invite-link-cannot-accept-own-request"] },
  ],
  [
    "why not",
    "current_user_reached_friend_limit",
    { overlays: [], popups: ["invite-link-current-user-reached-friend-limit"] },
  ],
  [
    "why not",
    "sender_reached_friend_limit",
    { overlays: [], popups: ["invite-link-sender-reached-friend-limit"] },
  ],
])("shows %s to whom has followed an invite link: %s", async (_, type, shown) => {
  const { store, select } = open();
  if (type) api.createFriendRequest.mockRejectedValue(refusal(type));
  // The link may have started the app, which knows of no friends by then.
  await store.dispatch(FriendsThunks.followInviteLink("a/b", inviter));
  // The refusal leaves an id in the state; the friend it belongs to can be found once this list
  // has brought friend 2.
  await store.dispatch(FriendsThunks.fetch());
  const ui = select(selectUi);
  expect({
    overlays: ui
      .get("overlays")
      .map((open) => open.type)
      .toArray(),
    popups: ui
      .get("popups")
      .map((open) => open.type)
      .toArray(),
    alreadyFriend: select(FriendsSelectors.alreadyFriendsFriendRequestFriend)?.userId,
  }).toEqual({ alreadyFriend: undefined, ...shown });
});

it("keeps an invitation for later while the server is out, and says so", async () => {
  const { store } = open();
  api.createFriendRequest.mockRejectedValue(new ApiError("lost", 0));
  // A lost line is thrown on to the caller as well as shown, unlike the refusals above, after
  // which the thunk resolves.
  await expect(store.dispatch(FriendsThunks.followInviteLink("token", inviter))).rejects.toThrow("lost");
  expect(popupTypesAsList(store.getState()).toArray()).toEqual(["unexpected-error"]);
});

it("follows no link that doesn't tell who invites", async () => {
  const { store } = open();
  // No parameters, no name, and an id that isn't text: each has to end quietly, before a request
  // is sent.
  for (const params of [null, { ...inviter, name: undefined }, { ...inviter, userId: {} }]) {
    await store.dispatch(FriendsThunks.followInviteLink("token", params));
  }
  expect(api.createFriendRequest).not.toHaveBeenCalled();
});

it("offers the invite link of the last run until there is a new one", () => {
  // Writes the link through a store that is then dropped. The next open() starts from an empty
  // state, so the old link can come from storage alone.
  friendsStorage.persist?.(open().store.getState(), inviteLinkReceive({ inviteLink: "https://old" }));
  const { store, select } = open();
  if (friendsStorage.afterLogin) store.dispatch(friendsStorage.afterLogin);
  expect(select(FriendsSelectors.inviteLink)).toBe("https://old");
  // The reducer doesn't clear the old link when a new one arrives, so the selector has to prefer
  // the new one.
  store.dispatch(inviteLinkReceive({ inviteLink: "https://new" }));
  expect(select(FriendsSelectors.inviteLink)).toBe("https://new");
});
