// @vitest-environment jsdom
import { beforeEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import type { ServerErrorType } from "#core/api/server-errors.ts";
import { I18n, t } from "#core/i18n/i18n.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import { NamedTimers } from "#core/time/named-timers.ts";
import { wrapperGameBeforeSpin } from "#game/bridge/wrapper-actions.ts";
import { withGameInPlay } from "#game/screens/game-in-play-fixture.ts";
import { popup } from "#overlays/shown-selectors.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import type { MemberRole } from "#profile/profile-records.ts";
import { OpenDialogs } from "#ui-kit/dialogs/dialogs.ts";
import { editTeam } from "./create/edit-team-thunks.ts";
import { leaveTeam } from "./join/team-membership-thunks.ts";
import { TeamMissionOperations } from "./missions/team-mission-thunks.ts";
import { possibleActionsOf } from "./overview/members/member-actions.ts";
import { kickMember, promoteMember } from "./overview/members/team-member-thunks.ts";
import { handleUserKick } from "./team-closing-thunks.ts";
import { teamLeaveSuccess } from "./teams-actions.ts";
import { ME, memberOf, OTHER, OWN, play, refusal, teamOf } from "./teams-fixture.ts";
import { selectMemberOfTeamByUserId, selectTeamById } from "./teams-state.ts";
import { LAST_TEAM_DETAILS, teamsStorage } from "./teams-storage.ts";
import { TeamOperations } from "./teams-thunks.ts";

// Must finish before the tests are collected: a table further down calls t() while it is being
// built, not inside a running test.
await I18n.initialize("en-US");

/**
 * One shared error with status 0, used as the default answer of every request in `api` and for a
 * leave whose answer never arrives.
 */
const lost = new ApiError("lost", 0);

/**
 * Gathered in one object so that the hook below can reset them in a loop. A request added here
 * gets the default failure without further work.
 */
const api = {
  fetchTeam: vi.spyOn(ApiClient, "fetchTeam"),
  fetchTeamMembers: vi.spyOn(ApiClient, "fetchTeamMembers"),
  updateTeam: vi.spyOn(ApiClient, "updateTeam"),
  leaveTeam: vi.spyOn(ApiClient, "leaveTeam"),
  kickMember: vi.spyOn(ApiClient, "kickMember"),
  promoteMember: vi.spyOn(ApiClient, "promoteMember"),
  fetchPlayerProfile: vi.spyOn(ApiClient, "fetchPlayerProfile"),
};
// Not part of `api`, so the loop before each test leaves this refusal in place.
vi.spyOn(ApiClient, "fetchUserProfiles").mockRejectedValue(new ApiError("gone", 404));

beforeEach(() => {
  // Several tests store details of the player's last team, and a later test would otherwise find
  // them and could show a popup that it doesn't expect.
  localStorage.clear();
  // The reset also drops answers queued with the "Once" variants that a test didn't use up. After
  // it each request fails until a test prepares an answer, so a forgotten one can't reach the
  // network.
  for (const request of Object.values(api)) request.mockReset().mockRejectedValue(lost);
});

/**
 * Undefined means that the member has left the list; an empty object means still listed, without a
 * failed status.
 */
type Kept = { role?: MemberRole; status?: "ERROR" } | undefined;

// Each row gives the refusal, what is on screen at the end, and what remains of the member. With
// "unknown_team" the player's own membership is over too, so the team's overlay gives way to the
// notice.
it.each<[ServerErrorType | undefined, shown: string[], member: Kept]>([
  ["kick_cooldown", ["team-overview-tabs", "team-kick-cooldown"], { status: "ERROR" }],
  ["not_a_team_member", ["team-overview-tabs"], undefined],
  ["unknown_team", ["team-mission-kicked-information"], undefined],
  ["forbidden", ["team-overview-tabs", "unexpected-error"], {}],
  [undefined, ["team-overview-tabs"], { status: "ERROR" }],
])("ends a refused removal: %s", async (type, expected, member) => {
  const { store, select, shown } = play("admin");
  store.dispatch(UiActions.showOverlay("team-overview-tabs"));
  api.kickMember.mockRejectedValue(refusal(type, { secondsRemaining: 60 }));
  // The member list has to agree with the refusal: when the server says that the other player is
  // no member, a fetched list must not bring them back.
  const others = type === "not_a_team_member" ? [] : [memberOf(OTHER)];
  api.fetchTeamMembers.mockResolvedValue({ teamMembers: [memberOf(ME, "admin"), ...others] });
  await store.dispatch(kickMember(OTHER));
  // Polls, because the member list may still change after the removal itself has settled.
  await vi.waitFor(() => {
    const kept = select(selectMemberOfTeamByUserId(OWN, OTHER));
    // Both sides are reduced in the same way. For "forbidden" the expected {} becomes { status:
    // undefined }, which matches a listed member without a status; for "unknown_team" both sides
    // are undefined, which demands that the member is gone.
    expect(kept && { status: kept.kickMemberStatus }).toEqual(member && { status: member.status });
  });
  expect(shown()).toEqual(expected);
});

it("takes a role that another admin has given before", async () => {
  const { store, select } = play("admin");
  api.promoteMember.mockRejectedValue(refusal("already_promoted"));
  await store.dispatch(promoteMember(OTHER));
  // The refusal counts as success here, since it says that the role is already given. Fetching the
  // members still fails by default, so the role can't have come from a fresh list.
  expect(select(selectMemberOfTeamByUserId(OWN, OTHER))).toMatchObject({ role: "coadmin" });
});

// The actions are one string joined by spaces, so their order is tested as well. An empty string
// means that the role allows nothing towards that member.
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
  const friend = { userRole, role, isCurrentUser: false, isFriend: true, hasRequested: false };
  // What is passed in overrides the friend above, because it is spread last.
  const actionsOf = (more: object) => possibleActionsOf({ ...friend, ...more }).join(" ");
  expect(actionsOf({})).toBe(actions);
  // A friend request comes before the role's actions: an admin facing a member gets
  // "SEND_FRIEND_REQUEST PROMOTE KICK". For a role without actions the trim removes the space left
  // at the end.
  expect(actionsOf({ isFriend: false })).toBe(`SEND_FRIEND_REQUEST ${actions}`.trim());
  expect(actionsOf({ isFriend: false, hasRequested: true })).toBe(`ACCEPT_FRIEND_REQUEST ${actions}`.trim());
  // On the player's own entry leaving is the sole action, whatever the two roles in the row.
  expect(actionsOf({ isCurrentUser: true })).toBe("LEAVE");
});

// The first two refusals mean that the player is out already, so leaving counts as done. The last
// two keep the player in the team.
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
  // The optional chaining lets undefined stand for a member who is no longer listed; a player who
  // stays must carry the error.
  expect(select(selectMemberOfTeamByUserId(OWN, ME))?.leaveMemberStatus).toBe(isOut ? undefined : "ERROR");
  expect(shown()).toEqual(expected);
});

it("tells a player who was sent away at once, and once", async () => {
  const { store, select, shown } = play("member");
  // The popup's team name is expected to be this stored one.
  LocalStore.setObject(LAST_TEAM_DETAILS, { teamId: OWN, levelId: 3, name: "Owls" });
  store.dispatch(UiActions.showOverlay("team-overview-tabs"));
  store.dispatch(UiActions.showOverlay("team-missions-joined", { teamId: OWN }));
  // Two signs of the same event: a member list without the player, then a 403 for the list. Either
  // could raise the notice, but it may appear once only.
  api.fetchTeamMembers.mockResolvedValueOnce({ teamMembers: [memberOf(OTHER, "admin")] });
  api.fetchTeamMembers.mockRejectedValueOnce(refusal("forbidden", {}, 403));
  // Both fetches are started before either is awaited, so the second is under way when the first
  // answer is handled. The queued answers are used in the order of the calls.
  await Promise.all([1, 2].map(() => store.dispatch(TeamOperations.fetchMembers(OWN))));
  expect(shown()).toEqual(["team-mission-kicked-information"]);
  expect(select(selectUi).get("popups").first()?.data).toEqual({ teamName: "Owls" });
  expect(select(selectCurrentUser).teamId).toBeUndefined();
});

it.each(["BeforeSpin", "Spinning"] as const)(
  "tells why the team's screens have gone from over a game as soon as its reels stand still: %s",
  (gameState) => {
    const { store } = createFreeStore(withGameInPlay({ gameState: { name: gameState } }));
    store.dispatch(UiActions.showOverlay("team-overview-tabs"));
    store.dispatch(handleUserKick());
    const reason = "team-mission-kicked-information";
    // While the reels spin the notice is held back; before a spin it comes at once.
    expect(popup(store.getState())?.type).toBe(gameState === "Spinning" ? undefined : reason);
    // Releases the held notice in the "Spinning" case. In the other case the notice is open
    // already and has to stay.
    store.dispatch(wrapperGameBeforeSpin({ balance: 100 }));
    expect(popup(store.getState())?.type).toBe(reason);
  },
);

it("tells a player who was sent away while the app was closed, but not one who has left", async () => {
  // A fresh store for every start, so what one start knows of the previous one has to come from
  // storage.
  const closeAndOpen = async () => {
    const { store, shown } = play();
    await store.dispatch(TeamOperations.catchUp());
    return shown();
  };
  const details = { teamId: OWN, levelId: 3, name: "Owls" };
  LocalStore.setObject(LAST_TEAM_DETAILS, details);
  const { store } = play("member");
  // Hands the leave to the storage directly, as no store does it here. If this had no effect, the
  // details written above would still be there and the next start would show the notice.
  teamsStorage.persist?.(store.getState(), teamLeaveSuccess({ teamId: OWN, userId: ME }));
  expect(await closeAndOpen()).toEqual([]);
  // The same details again, this time without a leave after them: now their presence means that
  // the player was sent away.
  LocalStore.setObject(LAST_TEAM_DETAILS, details);
  expect(await closeAndOpen()).toEqual(["team-mission-kicked-information"]);
});

it("tells an admin who changes the team that it is no longer theirs", async () => {
  const { store, select, shown } = play("admin");
  store.dispatch(UiActions.showOverlay("edit-team"));
  api.updateTeam.mockRejectedValue(refusal("not_a_team_member"));
  await store.dispatch(editTeam({ name: "Owls", avatarKey: "owl", isPublic: true }));
  // The notice replaces the edit form, and the checks below make sure that neither the draft nor
  // the membership outlives it.
  expect(shown()).toEqual(["team-mission-kicked-information"]);
  expect(select((state) => state.get("uiTeams").get("editTeam"))).toEqual({});
  expect(select(selectCurrentUser).teamId).toBeUndefined();
});

// A refusal with a known cause is told in a dialog with its own message, one without a type in the
// general error popup. Each row expects one and rules out the other.
it.each([
  { type: undefined, popups: ["unexpected-error"] },
  {
    type: "name_already_exists",
    popups: [],
    message: t("overlays.teamMissionsNoMember.create.teamname.tooltip.inuse"),
  },
] as const)(
  "tells an admin who has closed the form why it wasn't taken: $type",
  async ({ type, ...told }) => {
    const { store, select, shown } = play("admin");
    store.dispatch(UiActions.showOverlay("edit-team"));
    api.updateTeam.mockRejectedValue(refusal(type));
    // Not awaited, so that the form is closed in the next line while the request is still pending.
    // Even a mock that rejects at once is handled only after this synchronous stretch.
    const edit = store.dispatch(editTeam({ name: "Owls", avatarKey: "owl", isPublic: true }));
    store.dispatch(UiActions.hideOverlay("edit-team"));
    await edit;
    expect(shown()).toEqual(told.popups);
    // The first row has no message property, so there no dialog may be open at all.
    expect(OpenDialogs.current()?.message).toBe("message" in told ? told.message : undefined);
    // Answers the dialog if there is one; after that the draft of the edit must be empty in both
    // rows.
    OpenDialogs.current()?.confirm("");
    expect(select((state) => state.get("uiTeams").get("editTeam"))).toEqual({});
  },
);

it("doesn't tell a player who leaves that they were sent away", async () => {
  const { store, shown } = play("member");
  let go = () => {};
  // A promise runs its function immediately, so `go` is the real resolver before the leave is
  // dispatched, and the test decides when the server answers.
  api.leaveTeam.mockReturnValue(new Promise((resolve) => (go = resolve)));
  const leaving = store.dispatch(leaveTeam());
  // Somebody else comes before the server lets the player go.
  for (const members of [[memberOf(ME), memberOf(OTHER, "admin")], [memberOf(OTHER, "admin")]]) {
    // The first list still has the player, the second doesn't. Seen alone, the second would mean
    // being sent away; with a leave under way it must stay silent.
    api.fetchTeamMembers.mockResolvedValue({ teamMembers: members });
    await store.dispatch(TeamOperations.fetchMembers(OWN));
  }
  go();
  expect(await leaving).toBe(true);
  expect(shown()).toEqual([]);
});

it("lets a player go whose leave was never answered, or try again", async () => {
  const { store, select } = play("member");
  let lose = () => {};
  // For the first attempt only. The second attempt falls back to the default failure, so its
  // request is lost as well.
  api.leaveTeam.mockReturnValueOnce(new Promise((_, reject) => (lose = () => reject(lost))));
  api.fetchTeamMembers.mockResolvedValue({ teamMembers: [memberOf(OTHER, "admin")] });
  const leaving = store.dispatch(leaveTeam());
  await store.dispatch(TeamOperations.fetchMembers(OWN));
  lose();
  // With the answer lost and the profile request failing too, nothing confirms the leave, although
  // the member list has come without the player. The player's entry must survive with an error so
  // that another try is possible.
  expect(await leaving).toBe(false);
  expect(select(selectMemberOfTeamByUserId(OWN, ME))?.leaveMemberStatus).toBe("ERROR");
  // An empty profile names no team. That makes the next attempt succeed even though its own
  // request fails.
  api.fetchPlayerProfile.mockResolvedValue({} as never);
  expect(await store.dispatch(leaveTeam())).toBe(true);
  expect(select(selectCurrentUser).teamId).toBeUndefined();
});

it("takes no mission any more of a team that the player has left meanwhile", async () => {
  const { store, select } = play("member");
  let answer = (_: Awaited<ReturnType<typeof ApiClient.fetchLastTeamMission>>) => {};
  vi.spyOn(ApiClient, "fetchLastTeamMission").mockReturnValue(new Promise((resolve) => (answer = resolve)));
  vi.spyOn(ApiClient, "fetchGame").mockRejectedValue(lost);
  // The mission is asked for while the player is still a member, and answered further down, after
  // the leave has completed.
  const look = store.dispatch(TeamMissionOperations.fetchLastMission());
  api.leaveTeam.mockResolvedValue();
  await store.dispatch(leaveTeam());
  const goal = { amountRequired: 5000, creditReward: 1, missionPoints: 1 };
  const goals = { firstGoal: goal, secondGoal: goal, finalGoal: goal };
  const mission = { id: 8, teamId: OWN, gameId: 2, collectedAmount: 0, summoned: false, ...goals };
  answer({ mission: { ...mission, state: "created" } });
  await look;
  // The late answer belongs to a team that the player no longer has, so it must not set the
  // player's last mission.
  expect(select(selectCurrentUser).lastMissionId).toBeUndefined();
});

it("celebrates a team's new level once", async () => {
  const { store, shown } = play("member");
  const see = async (levelId: number) => {
    api.fetchTeam.mockResolvedValue({ team: teamOf(OWN, { levelId }) });
    await store.dispatch(TeamOperations.fetchCurrent());
    const seen = shown();
    // Closes the overlay after noting what was shown; otherwise the next look would still find it
    // and report a second celebration.
    store.dispatch(UiActions.hideOverlay("team-level-up"));
    return seen;
  };
  // The elements are evaluated from left to right, each waiting for the one before. Level 3 shows
  // nothing, the step to 4 celebrates, and 4 again stays quiet.
  expect([await see(3), await see(4), await see(4)]).toEqual([[], ["team-level-up"], []]);
});

it.each([
  { switches: [false, true, false], requests: [[OWN, { isPublic: false }]] },
  { switches: [false, true], requests: [] },
])("sends only the last of $switches, and takes a failed one back", async ({ switches, requests }) => {
  // Has to come before the switches, so that the delayed update is scheduled on the fake clock.
  vi.useFakeTimers();
  const { store, select } = play("admin");
  // Passes the update back to this test's store when its timer fires; without a listener nothing
  // would be sent.
  NamedTimers.on("TEAM_VISIBILITY_UPDATE_ON_SERVER", (update) => store.dispatch(update));
  for (const isPublic of switches) store.dispatch(TeamOperations.changeVisibility(isPublic));
  // The server tells of the team as it still knows it.
  api.fetchTeam.mockResolvedValue({ team: teamOf(OWN) });
  await store.dispatch(TeamOperations.fetchCurrent());
  // The local choice has to outlast a fetched team that is still public: after false, true, false
  // it reads false until the update is settled.
  expect(select(selectTeamById(OWN))?.isPublic).toBe(switches.at(-1));
  await vi.runAllTimersAsync();
  vi.useRealTimers();
  // False, true, false leads to a single request with false. False, true ends where the server
  // already is, so nothing is sent.
  expect(api.updateTeam.mock.calls).toEqual(requests);
  // The request fails by default, so the first row goes from false back to true; the second never
  // left true in the end.
  expect(select(selectTeamById(OWN))?.isPublic).toBe(true);
});
