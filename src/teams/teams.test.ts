// @vitest-environment jsdom
import { beforeEach, expect, it, vi } from "vitest";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import type { ServerErrorType, ServerInfo } from "#core/api/server-errors.ts";
import type { MemberRole } from "#core/data/profile-records.ts";
import { I18n } from "#core/i18n/i18n.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { RootState } from "#core/store/root-state.ts";
import { createFreeStore } from "#core/store/store-fixture.tsx";
import { NamedTimers } from "#core/time/named-timers.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import { possibleActionsOf } from "./member-actions.ts";
import { kickMember, promoteMember } from "./team-member-thunks.ts";
import { leaveTeam } from "./team-membership-thunks.ts";
import { mapApiTeam, mapApiTeamMember } from "./team-records.ts";
import { TeamSelectors } from "./team-selectors.ts";
import { TeamUiThunks } from "./team-ui-thunks.ts";
import { memberOf, teamOf } from "./teams-fixture.ts";
import {
  selectMemberOfTeamByUserId,
  selectMembersForTeam,
  selectTeamById,
  TeamsSlice,
} from "./teams-state.ts";
import { LAST_TEAM_DETAILS } from "./teams-storage.ts";
import { TeamOperations } from "./teams-thunks.ts";

// The top-level await holds the tests back until this has finished.
await I18n.initialize("en-US");

/**
 * The ids all differ, so that a mixed-up player or team shows in the assertions, as in the
 * arguments of switchTeam.
 */
const ME = 1;
const OTHER = 2;
const OWN = 5;
const NEW = 7;

/**
 * An undefined type stands for a refusal that gives no reason the code could know. The info is
 * spread last and adds fields such as secondsRemaining.
 */
const refusal = (type: ServerErrorType | undefined, info: ServerInfo = {}, status = 422) =>
  new ApiError("refused", status, { type, ...info });
/**
 * In contrast to a refusal this one carries no server info at all.
 */
const lost = new ApiError("lost", 0);

/**
 * The spies are made once for the whole module; beforeEach gives them their default answer. A
 * request that is missing here isn't reset between tests.
 */
const api = {
  fetchTeam: vi.spyOn(ApiClient, "fetchTeam"),
  fetchTeamMembers: vi.spyOn(ApiClient, "fetchTeamMembers"),
  fetchSuitableTeams: vi.spyOn(ApiClient, "fetchSuitableTeams"),
  joinTeam: vi.spyOn(ApiClient, "joinTeam"),
  switchTeam: vi.spyOn(ApiClient, "switchTeam"),
  createTeam: vi.spyOn(ApiClient, "createTeam"),
  updateTeam: vi.spyOn(ApiClient, "updateTeam"),
  leaveTeam: vi.spyOn(ApiClient, "leaveTeam"),
  kickMember: vi.spyOn(ApiClient, "kickMember"),
  promoteMember: vi.spyOn(ApiClient, "promoteMember"),
  fetchTeamOfInviteLink: vi.spyOn(ApiClient, "fetchTeamOfInviteLink"),
  fetchCurrentTeamMission: vi.spyOn(ApiClient, "fetchCurrentTeamMission"),
  fetchLevel: vi.spyOn(ApiClient, "fetchLevel"),
  fetchFriends: vi.spyOn(ApiClient, "fetchFriends"),
};
// Not part of the api object, so this answer outlasts the reset before each test.
vi.spyOn(ApiClient, "fetchUserProfile").mockRejectedValue(new ApiError("gone", 404));

// The reset drops answers and recorded calls of the test before, so that call counts start at
// zero. Afterwards each listed request fails as lost, and a test has to set the answers on which
// it depends.
beforeEach(() => {
  localStorage.clear();
  for (const request of Object.values(api)) request.mockReset().mockRejectedValue(lost);
});

/** A player with a role in the own team, which has another member; or without a team. */
function play(role?: MemberRole, others: readonly [number, MemberRole][] = [[OTHER, "member"]]) {
  // Without a role, teamId becomes undefined, which is a player without a team.
  const { store } = createFreeStore(withPlayer({ id: ME, credits: 1000, teamId: role && OWN }));
  const { teamReceive, teamMembersReceive } = TeamsSlice.actions;
  if (role) {
    // The player always comes first in the list. With play("admin") it holds player 1 as admin and
    // player 2 as member.
    const members = [memberOf(ME, role), ...others.map(([id, each]) => memberOf(id, each))];
    store.dispatch(teamReceive({ team: mapApiTeam(teamOf(OWN)) }));
    store.dispatch(teamMembersReceive({ teamId: OWN, members: members.map(mapApiTeamMember) }));
    // The server gives the same list as the store holds. Otherwise a new fetch during a test would
    // fail, or change the members unasked.
    api.fetchTeamMembers.mockResolvedValue({ teamMembers: members });
  }
  // Reads the state anew at each call, so a test can compare before and after a dispatch with the
  // same function.
  const select = <Value>(selector: (state: RootState) => Value) => selector(store.getState());
  // Lists all overlays first and then all popups, whichever was opened first. The expected lists
  // have to follow this order.
  const shown = () => {
    const ui = select(selectUi);
    return [...ui.get("overlays"), ...ui.get("popups")].map(({ type }) => type);
  };
  return { store, select, shown };
}

/**
 * A row without the third entry expects that no join error is left in the state.
 */
type Refused = [type: ServerErrorType | undefined, shown: string[], error?: object];

it.each<Refused>([
  ["no_coadmin_available", ["team", "team-leave-no-co-admin"]],
  ["kick_cooldown_active", ["team"], { type: "kick_cooldown_active", secondsRemaining: 60 }],
  ["rejoin_cooldown_active", ["team"], { type: "rejoin_cooldown_active", secondsRemaining: 60 }],
  ["profile_required", ["team", "profile-connect"], { type: "profile_required" }],
  ["invite_token_required", ["team"], { type: "invite_token_required" }],
  ["invalid_invite_token", ["team"], { type: "invalid_invite_token" }],
  ["team_full", ["team"], { type: "team_full" }],
  ["unknown_team", ["team", "unexpected-error"]],
  ["already_team_member", ["team"]],
  [undefined, ["team"]],
])("tells a player whom a team doesn't take why: %s", async (type, expected, error) => {
  const { store, select, shown } = play();
  store.dispatch(UiActions.showOverlay("team", { teamId: NEW }));
  // Only the two cooldown rows have a time, 60 seconds. For the others it is undefined, which
  // toEqual treats like a missing field, so { type: "team_full" } still matches.
  const secondsRemaining = error && "secondsRemaining" in error ? 60 : undefined;
  api.joinTeam.mockRejectedValue(refusal(type, { secondsRemaining }));
  expect(await store.dispatch(TeamUiThunks.joinOrSwitchTeam({ type: "join", teamId: NEW }))).toBe(false);
  expect(shown()).toEqual(expected);
  expect(select((state) => state.get("uiTeams").get("teamJoinError"))).toEqual(error);
  // Whatever the reason, the status must not stay at loading, or the player would seem to be
  // joining still.
  expect(select((state) => state.get("uiTeams").get("teamJoinOrSwitchStatus"))).not.toBe("LOADING");
  expect(select(selectCurrentUser).teamId).toBeUndefined();
  expect(api.fetchCurrentTeamMission).not.toHaveBeenCalled();
});

it("asks for what belongs to the new team only once the player is in", async () => {
  const { store, select, shown } = play("member");
  // The placeholder is replaced as soon as the promise is made, because its executor runs at once.
  // The test then decides when the server answers.
  let join = (_: { team: ReturnType<typeof teamOf> }) => {};
  api.switchTeam.mockReturnValue(new Promise((resolve) => (join = resolve)));
  const joining = store.dispatch(TeamUiThunks.joinOrSwitchTeam({ type: "switch", teamId: NEW }));
  // The first request still waits for its answer, so a second attempt gives false. That it sends
  // nothing shows below, where switchTeam has a single call.
  expect(await store.dispatch(TeamUiThunks.joinOrSwitchTeam({ type: "switch", teamId: NEW }))).toBe(false);
  expect(api.fetchTeamMembers).not.toHaveBeenCalled();
  join({ team: teamOf(NEW) });
  expect(await joining).toBe(true);
  // The new team comes first, then the one that the player leaves; there is no invite token.
  expect(api.switchTeam.mock.calls).toEqual([[NEW, OWN, undefined]]);
  expect(api.fetchCurrentTeamMission).toHaveBeenCalledWith(NEW);
  expect(select(selectCurrentUser).teamId).toBe(NEW);
  expect(shown()).toEqual(["team-missions-joined"]);
});

// The third entry is the error shown at the name field. Rows without it expect none there, though
// the type is still kept as teamCreateErrorType.
it.each<[ServerErrorType | undefined, shown: string[], nameError?: string]>([
  ["insufficient_min_level", ["team-locked"]],
  ["insufficient_credits", ["team-missions-no-member", "team-create-not-enough-credits"]],
  ["already_team_member", []],
  ["name_already_exists", ["team-missions-no-member"], "name_already_exists"],
  ["name_required", ["team-missions-no-member"], "name_required"],
  ["name_not_allowed", ["team-missions-no-member"], "name_not_allowed"],
  ["unknown_avatar", ["team-missions-no-member"]],
  [undefined, ["team-missions-no-member"]],
])("says why a team can't be created, and leaves the form: %s", async (type, expected, nameError) => {
  const { store, select, shown } = play();
  // This spy isn't among those that beforeEach resets. Spying again on the same method gives the
  // same spy with the calls of earlier rows, so they are cleared here.
  const avatars = vi.spyOn(ApiClient, "fetchTeamAvatars").mockRejectedValue(lost);
  avatars.mockClear();
  store.dispatch(UiActions.showOverlay("team-missions-no-member"));
  api.createTeam.mockRejectedValue(refusal(type));
  const form = { name: "Owls", avatarKey: "owl", isPublic: true, mode: "create" } as const;
  expect(await store.dispatch(TeamUiThunks.createOrEditTeam(form))).toBe(false);
  const ui = select((state) => state.get("uiTeams"));
  expect(shown()).toEqual(expected);
  expect(ui.get("editTeam").nameValidationError).toBe(nameError);
  // Falsy, since the flag may be false or not set at all.
  expect(ui.get("editTeam").showLoadingButton).toBeFalsy();
  expect(ui.get("teamCreateErrorType")).toBe(type);
  // Only an unknown avatar makes the list of avatars worth asking for again.
  expect(avatars).toHaveBeenCalledTimes(type === "unknown_avatar" ? 1 : 0);
});

it("creates a team for free only when the server has said that none suits the player", async () => {
  const { store, select } = play();
  const isFree = () => select(TeamSelectors.isCreatingForFree);
  const fetch = () => store.dispatch(TeamOperations.fetchSuitableTeams(true));
  // This fetch fails as lost. Not knowing of any team must not count as there being none.
  await fetch();
  expect(isFree()).toBe(false);
  // Only this answer makes isNoneSuitable true in the slice.
  api.fetchSuitableTeams.mockRejectedValueOnce(refusal("no_suitable_teams_available", {}, 404));
  await fetch();
  expect(isFree()).toBe(true);
  expect(select((state) => state.get("uiTeams").get("navigationTab").noMember)).toBe("create");
  // The ids come unsorted, so that the order 3, 5, 7 below must be the selector's work; the slice
  // keeps 7, 3, 5.
  api.fetchSuitableTeams.mockResolvedValueOnce({ teams: [7, 3, 5].map((id) => teamOf(id)) });
  await fetch();
  api.fetchTeam.mockResolvedValue({ team: teamOf(9) });
  // Team 9 lands among the entities but not in suitableIds, so it must not turn up among the
  // suitable ones.
  await store.dispatch(TeamOperations.fetch(9));
  expect(isFree()).toBe(false);
  expect(select(TeamSelectors.suitable).map(({ id }) => id)).toEqual([3, 5, 7]);
});

/**
 * Undefined means that the member is no longer listed. An empty object means that the member is
 * still there, without an error.
 */
type Kept = { role?: MemberRole; status?: "ERROR" } | undefined;

it.each<[ServerErrorType | undefined, shown: string[], member: Kept]>([
  ["kick_cooldown", ["team-overview-tabs", "team-kick-cooldown"], { status: "ERROR" }],
  ["not_a_team_member", ["team-overview-tabs"], undefined],
  ["unknown_team", [], undefined],
  ["forbidden", ["team-overview-tabs", "unexpected-error"], {}],
  [undefined, ["team-overview-tabs"], { status: "ERROR" }],
])("ends a refused removal: %s", async (type, expected, member) => {
  const { store, select, shown } = play("admin");
  store.dispatch(UiActions.showOverlay("team-overview-tabs"));
  api.kickMember.mockRejectedValue(refusal(type, { secondsRemaining: 60 }));
  // The answer set by play still lists the other member, so a new fetch would bring them back.
  // Here the server's list has to agree with its refusal.
  if (type === "not_a_team_member") {
    api.fetchTeamMembers.mockResolvedValue({ teamMembers: [memberOf(ME, "admin")] });
  }
  await store.dispatch(kickMember(OTHER));
  // Retries until the member's state fits, so it doesn't matter whether a follow-up fetch ends
  // with the thunk or after it.
  await vi.waitFor(() => {
    const kept = select(selectMemberOfTeamByUserId(OWN, OTHER));
    // Both sides are cut down to the status. A member who is gone stays undefined, and so differs
    // from one whose status is undefined.
    expect(kept && { status: kept.kickMemberStatus }).toEqual(member && { status: member.status });
  });
  expect(shown()).toEqual(expected);
});

it("takes a role that another admin has given before", async () => {
  const { store, select } = play("admin");
  api.promoteMember.mockRejectedValue(refusal("already_promoted"));
  await store.dispatch(promoteMember(OTHER));
  // The refusal ends like a success: the member is coadmin already, so there is no error to show.
  expect(select(selectMemberOfTeamByUserId(OWN, OTHER))).toMatchObject({ role: "coadmin" });
});

// The actions are joined by spaces in the order in which they are returned; an empty text means
// none.
it.each<[userRole: MemberRole, role: MemberRole, actions: string]>([
  ["admin", "member", "PROMOTE KICK"],
  ["admin", "coadmin", "DEMOTE KICK"],
  ["admin", "admin", "KICK"],
  ["coadmin", "member", "KICK"],
  ["coadmin", "coadmin", ""],
  ["coadmin", "admin", ""],
  ["member", "member", ""],
  ["member", "coadmin", ""],
  ["member", "admin", ""],
])("lets a player who is %s do with a %s: %s", (userRole, role, actions) => {
  // A friend is the base case, because then no friend request is offered and only the actions that
  // depend on the roles remain.
  const friend = { userRole, role, isCurrentUser: false, isFriend: true, hasRequested: false };
  const actionsOf = (more: object) => possibleActionsOf({ ...friend, ...more }).join(" ");
  expect(actionsOf({})).toBe(actions);
  // Where the roles allow nothing, the template leaves a space at the end, which trim removes.
  expect(actionsOf({ isFriend: false })).toBe(`SEND_FRIEND_REQUEST ${actions}`.trim());
  expect(actionsOf({ isFriend: false, hasRequested: true })).toBe(`ACCEPT_FRIEND_REQUEST ${actions}`.trim());
  // For the player's own entry the roles don't matter: leaving is all there is.
  expect(actionsOf({ isCurrentUser: true })).toBe("LEAVE");
});

// The first two refusals say that the player is out already, so leaving counts as done. The others
// keep the player in the team.
it.each<[ServerErrorType | undefined, isOut: boolean, shown: string[]]>([
  ["not_a_team_member", true, []],
  ["unknown_team", true, []],
  ["no_coadmin_available", false, ["team-leave-no-co-admin"]],
  [undefined, false, []],
])("lets a player go, unless the server objects: %s", async (type, isOut, expected) => {
  const { store, select, shown } = play("admin");
  api.leaveTeam.mockRejectedValue(refusal(type));
  expect(await store.dispatch(leaveTeam())).toBe(isOut);
  expect(select(selectCurrentUser).teamId).toBe(isOut ? undefined : OWN);
  // Once out, the player's entry is gone from the list, and the optional chaining gives undefined.
  // Otherwise the entry stays and carries the error.
  expect(select(selectMemberOfTeamByUserId(OWN, ME))?.leaveMemberStatus).toBe(isOut ? undefined : "ERROR");
  expect(shown()).toEqual(expected);
});

it("tells a player who was sent away at once, and once", async () => {
  const { store, select, shown } = play("member");
  // The message is expected to name the team by these stored details.
  LocalStore.setObject(LAST_TEAM_DETAILS, { teamId: OWN, levelId: 3, name: "Owls" });
  store.dispatch(UiActions.showOverlay("team-overview-tabs"));
  // Two signs of the same thing: the first answer lacks the player, the second is a refusal. The
  // single popup below shows that they are told of it only once.
  api.fetchTeamMembers.mockResolvedValueOnce({ teamMembers: [memberOf(OTHER, "admin")] });
  api.fetchTeamMembers.mockRejectedValueOnce(refusal("forbidden", {}, 403));
  // Both fetches start before either is awaited, so the second can't profit from the first having
  // finished.
  await Promise.all([1, 2].map(() => store.dispatch(TeamOperations.fetchMembers(OWN))));
  expect(shown()).toEqual(["team-mission-kicked-information"]);
  expect(select(selectUi).get("popups").first()?.data).toEqual({ teamName: "Owls" });
  expect(select(selectCurrentUser).teamId).toBeUndefined();
});

it("doesn't take a newcomer for sent away whom an earlier answer doesn't know yet", async () => {
  const { store, select, shown } = play();
  // Held back until the player has joined, so that a list asked for before the join arrives after
  // it.
  let answer = (_: { teamMembers: ReturnType<typeof memberOf>[] }) => {};
  api.fetchTeamMembers.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const look = store.dispatch(TeamOperations.fetchMembers(NEW));
  api.joinTeam.mockResolvedValue({ team: teamOf(NEW) });
  await store.dispatch(TeamUiThunks.joinOrSwitchTeam({ type: "join", teamId: NEW }));
  // The list lacks the player, as it was true when asked for. Taken at face value it would look
  // like a removal.
  answer({ teamMembers: [memberOf(OTHER, "admin")] });
  await look;
  expect(shown()).toEqual(["team-missions-joined"]);
  expect(select(selectCurrentUser).teamId).toBe(NEW);
});

it("doesn't tell a player who leaves that they were sent away", async () => {
  const { store, shown } = play("member");
  let go = () => {};
  api.leaveTeam.mockReturnValue(new Promise((resolve) => (go = resolve)));
  // The request to leave stays open while the list below arrives, which no longer has the player
  // in it.
  const leaving = store.dispatch(leaveTeam());
  api.fetchTeamMembers.mockResolvedValue({ teamMembers: [memberOf(OTHER, "admin")] });
  await store.dispatch(TeamOperations.fetchMembers(OWN));
  go();
  expect(await leaving).toBe(true);
  expect(shown()).toEqual([]);
});

it("celebrates a team's new level once", async () => {
  const { store, shown } = play("member");
  // Gives what was shown after the fetch and then hides the overlay, so that the next look doesn't
  // find the old one.
  const see = async (levelId: number) => {
    api.fetchTeam.mockResolvedValue({ team: teamOf(OWN, { levelId }) });
    await store.dispatch(TeamOperations.fetchCurrent());
    const seen = shown();
    store.dispatch(UiActions.hideOverlay("team-level-up"));
    return seen;
  };
  // The calls run one after the other. Level 3 has nothing to be compared with, 4 is higher than
  // 3, and the second 4 is no longer new.
  expect([await see(3), await see(4), await see(4)]).toEqual([[], ["team-level-up"], []]);
});

// The second row ends where the team began, so there is nothing to send.
it.each([
  { switches: [false, true, false], requests: [[OWN, { isPublic: false }]] },
  { switches: [false, true], requests: [] },
])("sends only the last of $switches, and takes a failed one back", async ({ switches, requests }) => {
  vi.useFakeTimers();
  const { store, select } = play("admin");
  const listener = vi.fn(({ teamId, isPublicBefore }: { teamId: number; isPublicBefore: boolean }) =>
    store.dispatch(TeamOperations.setVisibilityOnServer(teamId, isPublicBefore)),
  );
  NamedTimers.on("TEAM_VISIBILITY_UPDATE_ON_SERVER", listener);
  for (const isPublic of switches) store.dispatch(TeamOperations.changeVisibility(isPublic));
  // The choice shows at once, before any timer has run; storeTeam keeps it even if the team is
  // received meanwhile.
  expect(select(selectTeamById(OWN))?.isPublic).toBe(switches.at(-1));
  await vi.runAllTimersAsync();
  vi.useRealTimers();
  expect(api.updateTeam.mock.calls).toEqual(requests);
  expect(select(selectTeamById(OWN))?.isPublic).toBe(true);
});

// A number is the team that the token leads to, a text is the type of a refusal, and undefined is
// a refusal without a type.
it.each<[string, team: number | ServerErrorType | undefined, shown: string[]]>([
  ["token", NEW, ["team-missions-tutorial", "team-missions-invited"]],
  ["token", OWN, ["team-already-member"]],
  ["token", "can_not_accept_own_request", ["team-already-member"]],
  ["token", undefined, ["team-invite-link-invalid"]],
  ["", NEW, ["team-invite-link-invalid"]],
])("follows the invitation '%s' to %s", async (token, team, expected) => {
  const { store, select, shown } = play("member");
  store.dispatch(TeamUiThunks.handleTeamInvite(token, {}));
  // A popup left from the step before would appear in the list below.
  store.dispatch(UiActions.hideCurrentPopup());
  if (typeof team === "number") api.fetchTeamOfInviteLink.mockResolvedValue({ team: teamOf(team) });
  else api.fetchTeamOfInviteLink.mockRejectedValue(refusal(team));
  await store.dispatch(TeamOperations.activateInviteLink(token));
  // Sorted on both sides, because only what is shown counts here, not in which order.
  expect(shown().sort()).toEqual(expected.sort());
  const isInvited = expected.includes("team-missions-invited");
  // The members of the other team are asked for with the token, and only where the player is in
  // fact invited.
  expect(api.fetchTeamMembers.mock.calls).toEqual(isInvited ? [[NEW, "token"]] : []);
  // Looking at another team must leave the own team's two members as they were.
  expect(select(selectMembersForTeam(OWN))).toHaveLength(2);
});
