// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { afterEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { I18n, t } from "#core/i18n/i18n.ts";
import type { ApiFriend } from "#friends/friends-records.ts";
import type { ApiTeam } from "#teams/team-records.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import type { ApiPlayerProfile, ApiTeamProfile } from "../profile-records.ts";
import { CountryFlag } from "./country-flag.tsx";
import { ProfileBoxes } from "./profile-boxes.tsx";

// The texts have to be there before the calls of t() below, since those at module level and in the
// tables of it.each run while the tests are still being collected.
await I18n.initialize("en-US");
// Time stands still from here on; only pass() moves it, so waiting for a button costs no real
// time.
vi.useFakeTimers();
afterEach(() => document.body.replaceChildren());

const OWN_TEAM = 5;
const friend = (id: number): ApiFriend => ({ id, state: "active" });

/**
 * Player 2 is both a friend and the sender of a pending request, player 3 has only asked. A
 * request's id is ten times its sender's id, so request 30 comes from player 3.
 */
const api = {
  fetchFriends: vi.spyOn(ApiClient, "fetchFriends").mockResolvedValue({ friends: [friend(2)] }),
  fetchFriendRequests: vi.spyOn(ApiClient, "fetchFriendRequests").mockResolvedValue({
    friendRequests: [2, 3].map((id) => ({
      id: 10 * id,
      state: "pending",
      receiverId: 1,
      senderAsFriend: friend(id),
    })),
  }),
  fetchPlayerProfile: vi.spyOn(ApiClient, "fetchPlayerProfile"),
  acceptFriendRequest: vi.spyOn(ApiClient, "acceptFriendRequest").mockResolvedValue(),
  sendFriendRequestToMember: vi.spyOn(ApiClient, "sendFriendRequestToMember").mockResolvedValue(),
};
vi.spyOn(ApiClient, "fetchFriendRequestsCount").mockResolvedValue({ friendRequestsCount: 2 });
vi.spyOn(ApiClient, "fetchUserProfiles").mockRejectedValue(new ApiError("gone", 404));
vi.spyOn(ApiClient, "fetchGame").mockRejectedValue(new ApiError("gone", 404));
vi.spyOn(ApiClient, "fetchTeam").mockResolvedValue({ team: { id: OWN_TEAM, name: "Owls" } as ApiTeam });
// Player 4 is in the own team along with the signed-in player 1, which is what allows a friend
// request from 1 to 4.
vi.spyOn(ApiClient, "fetchTeamMembers").mockResolvedValue({
  teamMembers: [1, 4].map((userId) => ({
    userId,
    role: "member",
    daysSinceJoined: 1,
    activityPercentage: 1,
    missionPoints: 1,
  })),
});

const team = (teamId: number): ApiTeamProfile => ({
  teamId,
  name: "Owls",
  levelId: 2,
  memberRole: "admin",
  currentMemberCount: 3,
  maxMemberCount: 20,
});
/**
 * Whatever stands in more is spread last and so replaces the empty wins or adds a team; without it
 * the player has no team.
 */
const profileOf = (userId: number, more: Partial<ApiPlayerProfile> = {}): ApiPlayerProfile => ({
  userProfile: { userId, name: "Jo", levelId: 7, birthdayDate: "2026-03-02", countryCode: "DE" },
  biggestWins: [],
  ...more,
});

/** As long as a button takes to answer. */
const pass = () => act(() => vi.advanceTimersByTimeAsync(100));

/**
 * Renders the boxes over a fresh store where player 1 is signed in, in team teamId if one is
 * given, and waits for the first answers. The id in the profile decides the view: 1 gets the
 * overlay, anybody else the popup.
 */
async function open(profile: ApiPlayerProfile, teamId?: number) {
  // This answer holds for every later call too, until a test sets another one.
  api.fetchPlayerProfile.mockResolvedValue(profile);
  const { store } = createFreeStore(withPlayer({ id: 1, name: "Me", teamId }));
  const { userId } = profile.userProfile;
  const { page } = show(
    <Provider store={store}>
      <ProfileBoxes userId={userId} viewType={userId === 1 ? "overlay" : "popup"} />
    </Provider>,
  );
  await pass();
  // A selector that finds nothing is passed over silently by the optional chaining, so a missing
  // button shows only in the expectations after the press.
  const press = (button: string) => {
    act(() => page.querySelector<HTMLElement>(button)?.click());
    return pass();
  };
  return { page, press };
}

const befriended = t("popups.profile.befriended", { name: "Jo" });
const wantsToBeFriends = t("popups.profile.wantsToBeFriends");
const mayAsk = t("profile.sendFriendRequest");
const hasAsked = t("popups.profile.friendrequest.sent");

// The teamId of a row is the team of the player looked at. Player 2 proves that friendship goes
// before a pending request, and teams 5 and 6 that only a shared team brings the offer to ask.
it.each([
  { who: "a friend, who has asked as well", id: 2, teamId: undefined, sees: befriended },
  { who: "one who asks to be a friend", id: 3, teamId: undefined, sees: wantsToBeFriends },
  { who: "somebody of the own team", id: 4, teamId: OWN_TEAM, sees: mayAsk },
  { who: "somebody of another team", id: 4, teamId: 6, sees: undefined },
  { who: "a stranger without a team", id: 4, teamId: undefined, sees: undefined },
])("tells how the player stands to $who", async ({ id, teamId, sees }) => {
  const { page } = await open(profileOf(id, { teamProfile: teamId ? team(teamId) : null }), OWN_TEAM);
  // All four texts are looked for, not just the expected one, so a second status beside the right
  // one fails the test as well.
  const shown = [befriended, wantsToBeFriends, mayAsk, hasAsked].filter((text) =>
    page.textContent?.includes(text),
  );
  expect(shown).toEqual(sees ? [sees] : []);
});

it("makes a friend of one who has asked, and asks one of the team", async () => {
  const asking = await open(profileOf(3));
  await asking.press("[class*=round-check]");
  expect(asking.page.textContent).toContain(befriended);
  // The call takes the id of the request, 30, and not the id 3 of the player who sent it.
  expect(api.acceptFriendRequest).toHaveBeenCalledExactlyOnceWith(30);

  const member = await open(profileOf(4, { teamProfile: team(OWN_TEAM) }), OWN_TEAM);
  // Only the first request gets lost. The offer must still be there afterwards, and the second
  // press meets the mock's lasting answer and succeeds.
  api.sendFriendRequestToMember.mockRejectedValueOnce(new ApiError("lost", 0));
  await member.press("[class*=round-email-invite]");
  expect(member.page.textContent).toContain(mayAsk);
  await member.press("[class*=round-email-invite]");
  expect(member.page.textContent).toContain(hasAsked);
});

// Here teamId is the team of the signed-in player, while the profile looked at has none in any
// row.
it.each([
  { who: "the player", id: 1, teamId: undefined, sees: t("popups.profile.mission.becomeMember") },
  { who: "others", id: 4, teamId: undefined, sees: t("popups.profile.mission.playNow") },
  { who: "others", id: 4, teamId: OWN_TEAM, sees: t("popups.profile.inviteToTeam", { name: "Jo" }) },
])("offers a team where $who have none, own team: $teamId", async ({ id, teamId, sees }) => {
  const { page } = await open(profileOf(id), teamId);
  expect(page.textContent).toContain(sees);
});

// The answer of the server says Jo and the store says Me; for the signed-in player the store has
// to win.
it("shows players their own name as it is now, with the way to another", async () => {
  const { page } = await open(profileOf(1));
  expect(page.textContent).toContain("Me");
  expect(page.querySelector("[class*=mini-edit]")).not.toBeNull();
});

// Nine digits still fit, ten don't. With 1,000,000,000 in front both wins get the small class,
// even the one of 5.
it.each([
  [999_999_999, false],
  [1_000_000_000, true],
])("writes all wins smaller when the first is as long as %d", async (credits, areSmall) => {
  // The index in the list serves as the game's id, so the two wins belong to games 0 and 1.
  const biggestWins = [credits, 5].map((win, gameId) => ({ credits: win, gameProfile: { gameId } }));
  const { page } = await open(profileOf(4, { biggestWins }));
  expect(page.querySelectorAll("[class*=win-long]")).toHaveLength(areSmall ? 2 : 0);
});

it("says that a profile isn't shown to anybody, and asks once more when the answer got lost", async () => {
  // Drops the lasting answer that open() has left behind in earlier tests, so that the answers set
  // here count.
  api.fetchPlayerProfile.mockReset().mockRejectedValueOnce(new ApiError("blocked", 404));
  const { store } = createFreeStore(withPlayer({ id: 1 }));
  // The key makes React build a new component for another player, so the refusal for player 8
  // isn't carried over to player 9.
  const boxes = (userId: number) => (
    <Provider store={store}>
      <ProfileBoxes key={userId} userId={userId} viewType="popup" />
    </Provider>
  );
  const { page, render } = show(boxes(8));
  await pass();
  expect(page.textContent).toBe(t("popups.profile.notAvailable"));

  // The first answer for player 9 gets lost, which brings up the retry button; the press on it
  // meets the second answer and shows the name.
  api.fetchPlayerProfile.mockRejectedValueOnce(new ApiError("lost", 0)).mockResolvedValue(profileOf(9));
  render(boxes(9));
  await pass();
  act(() => page.querySelector("button")?.click());
  await pass();
  expect(page.querySelector("h1")?.textContent).toBe("Jo");
});

it("shows parts of France under the French flag, and no flag for a country without one", () => {
  // The position of the background tells the flags apart, so equal positions mean the same flag,
  // and undefined means that no span was drawn or that it has no such style.
  const placeOf = (countryCode: string) =>
    show(<CountryFlag countryCode={countryCode} />).page.querySelector("span")?.style.backgroundPosition;
  expect(placeOf("RE")).toBe(placeOf("fr"));
  expect(placeOf("DE")).not.toBe(placeOf("fr"));
  expect(placeOf("UM")).toBeUndefined();
});
