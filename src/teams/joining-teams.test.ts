// @vitest-environment jsdom
import { beforeEach, expect, it, vi } from "vitest";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import type { ServerErrorType } from "#core/api/server-errors.ts";
import { I18n } from "#core/i18n/i18n.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { TeamSelectors } from "./team-selectors.ts";
import { TeamUiThunks } from "./team-ui-thunks.ts";
import { memberOf, OTHER, OWN, play, refusal, teamOf } from "./teams-fixture.ts";
import { selectMembersForTeam } from "./teams-state.ts";
import { TeamOperations } from "./teams-thunks.ts";

// Awaited at the top level, so that the translations are there before any test runs.
await I18n.initialize("en-US");

/**
 * The team that players try to get into, whereas OWN is the one that play("member") starts them
 * in.
 */
const NEW = 7;

/**
 * Status 0 stands for a request that got no answer. It has no type from the server, so the thunks
 * have to find out for themselves what has happened.
 */
const lost = new ApiError("lost", 0);
/**
 * Only the part of a profile that these tests need; the cast lets it pass for a whole one.
 */
const profileIn = (teamId: number) => ({ teamProfile: { teamId } }) as never;

/**
 * Collected in one object so that beforeEach can reset them all in a loop.
 */
const api = {
  fetchTeam: vi.spyOn(ApiClient, "fetchTeam"),
  fetchTeamMembers: vi.spyOn(ApiClient, "fetchTeamMembers"),
  fetchSuitableTeams: vi.spyOn(ApiClient, "fetchSuitableTeams"),
  joinTeam: vi.spyOn(ApiClient, "joinTeam"),
  switchTeam: vi.spyOn(ApiClient, "switchTeam"),
  createTeam: vi.spyOn(ApiClient, "createTeam"),
  fetchTeamOfInviteLink: vi.spyOn(ApiClient, "fetchTeamOfInviteLink"),
  fetchCurrentTeamMission: vi.spyOn(ApiClient, "fetchCurrentTeamMission"),
  fetchPlayerProfile: vi.spyOn(ApiClient, "fetchPlayerProfile"),
};
vi.spyOn(ApiClient, "fetchUserProfiles").mockRejectedValue(new ApiError("gone", 404));

beforeEach(() => {
  localStorage.clear();
  // mockReset drops calls and answers left from the test before, including unused "once" answers.
  // Every request then fails as lost unless a test says otherwise, so none reaches a server.
  for (const request of Object.values(api)) request.mockReset().mockRejectedValue(lost);
});

/**
 * A row without a third entry expects that no teamJoinError is stored.
 */
type Refused = [type: ServerErrorType | undefined, shown: string[], error?: object];

it.each<Refused>([
  ["no_coadmin_available", ["team", "team-leave-no-co-admin"], { type: "no_coadmin_available" }],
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
  // Only the two cooldown rows give the server's refusal a remaining time, and the same 60 has to
  // arrive in the store.
  const secondsRemaining = error && "secondsRemaining" in error ? 60 : undefined;
  api.joinTeam.mockRejectedValue(refusal(type, { secondsRemaining }));
  expect(await store.dispatch(TeamUiThunks.joinOrSwitchTeam({ type: "join", teamId: NEW }))).toBe(false);
  expect(shown()).toEqual(expected);
  expect(select((state) => state.get("uiTeams").get("teamJoinError"))).toEqual(error);
  // Whatever the refusal, the player must be able to try again.
  expect(select((state) => state.get("uiTeams").get("teamJoinOrSwitchStatus"))).not.toBe("LOADING");
  // This holds for already_team_member too: the look-up of the player's own team fails here, as
  // fetchPlayerProfile is rejected by default.
  expect(select(selectCurrentUser).teamId).toBeUndefined();
  expect(api.fetchCurrentTeamMission).not.toHaveBeenCalled();
});

it("asks for what belongs to the new team only once the player is in", async () => {
  const { store, select, shown } = play("member");
  let join = (_: { team: ReturnType<typeof teamOf> }) => {};
  // Keeps the answer back until join is called, so that both taps fall into the time of waiting.
  api.switchTeam.mockReturnValue(new Promise((resolve) => (join = resolve)));
  const joining = store.dispatch(TeamUiThunks.joinOrSwitchTeam({ type: "switch", teamId: NEW }));
  const secondTap = store.dispatch(TeamUiThunks.joinOrSwitchTeam({ type: "switch", teamId: NEW }));
  // Asking this early would be for a team that the player isn't in yet.
  expect(api.fetchTeamMembers).not.toHaveBeenCalled();
  join({ team: teamOf(NEW) });
  expect(await Promise.all([joining, secondTap])).toEqual([true, true]);
  // One call for two taps. It names the team being left, and the token is undefined because no
  // invitation was followed.
  expect(api.switchTeam.mock.calls).toEqual([[NEW, OWN, undefined]]);
  expect(api.fetchCurrentTeamMission).toHaveBeenCalledWith(NEW);
  expect(select(selectCurrentUser).teamId).toBe(NEW);
  expect(shown()).toEqual(["team-missions-joined"]);
});

// The overlays expected are those left at the end: a form that stays open is listed, one that has
// closed is not. Only the name errors are also shown at the field.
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
  const avatars = vi.spyOn(ApiClient, "fetchTeamAvatars").mockRejectedValue(lost);
  // This spy isn't among those that beforeEach resets, so the calls of earlier rows have to be
  // dropped before they are counted below.
  avatars.mockClear();
  store.dispatch(UiActions.showOverlay("team-missions-no-member"));
  api.createTeam.mockRejectedValue(refusal(type));
  const form = { name: "Owls", avatarKey: "owl", isPublic: true, mode: "create" } as const;
  expect(await store.dispatch(TeamUiThunks.createOrEditTeam(form))).toBe(false);
  const ui = select((state) => state.get("uiTeams"));
  expect(shown()).toEqual(expected);
  expect(ui.get("editTeam").nameValidationError).toBe(nameError);
  expect(ui.get("editTeam").showLoadingButton).toBeFalsy();
  expect(ui.get("teamCreateErrorType")).toBe(type);
  // An avatar that the server doesn't know makes the form load the avatars again; no other refusal
  // does.
  expect(avatars).toHaveBeenCalledTimes(type === "unknown_avatar" ? 1 : 0);
});

// Each tap is a thunk that can be dispatched repeatedly. The name in the second one is that of the
// team found later, which is what earns the welcome for a created team.
it.each([
  {
    way: "joins",
    tap: TeamUiThunks.joinOrSwitchTeam({ type: "join", teamId: NEW }),
    welcome: "team-missions-joined",
  },
  {
    way: "creates",
    tap: TeamUiThunks.createOrEditTeam({
      mode: "create",
      name: teamOf(NEW).name,
      avatarKey: "owl",
      isPublic: true,
    }),
    welcome: "team-missions-created",
  },
])("leads a player who $way a team once more, after a lost answer, into it", async ({ tap, welcome }) => {
  const { store, select, shown } = play();
  store.dispatch(UiActions.showOverlay("team-missions-no-member"));
  const isMember = refusal("already_team_member");
  // The first request is lost although the server has acted on it, so each later one is told that
  // the player is a member already.
  api.joinTeam.mockRejectedValueOnce(lost).mockRejectedValue(isMember);
  api.createTeam.mockRejectedValueOnce(lost).mockRejectedValue(isMember);
  // The look-up after the first tap is lost as well, so nothing is known and the form stays. After
  // the second tap it gives team 7, which is then fetched and entered.
  api.fetchPlayerProfile.mockRejectedValueOnce(lost).mockResolvedValue(profileIn(NEW));
  api.fetchTeam.mockResolvedValue({ team: teamOf(NEW) });
  await store.dispatch(tap);
  expect(shown()).toEqual(["team-missions-no-member"]);
  await store.dispatch(tap);
  await vi.waitFor(() => expect(select(selectCurrentUser).teamId).toBe(NEW));
  expect(shown()).toEqual([welcome]);
});

it("finds a player in the new team when the answer was lost, and doesn't call them sent away from the old one", async () => {
  const { store, select, shown } = play("member");
  store.dispatch(UiActions.showOverlay("team-overview-tabs"));
  // Both the switch and the look-up after it are lost, so the player still counts as a member of
  // the old team here.
  expect(await store.dispatch(TeamUiThunks.joinOrSwitchTeam({ type: "switch", teamId: NEW }))).toBe(false);
  api.fetchPlayerProfile.mockResolvedValue(profileIn(NEW));
  api.fetchTeam.mockResolvedValue({ team: teamOf(NEW) });
  // The old team's list no longer has the player in it. That alone could mean being sent away, so
  // their own team has to be asked for first.
  api.fetchTeamMembers.mockResolvedValue({ teamMembers: [memberOf(OTHER, "admin")] });
  await store.dispatch(TeamOperations.fetchMembers(OWN));
  expect(select(selectCurrentUser).teamId).toBe(NEW);
  expect(shown()).toEqual(["team-missions-joined"]);
});

it("creates a team for free only when the server has said that none suits the player", async () => {
  const { store, select } = play();
  const isFree = () => select(TeamSelectors.isCreatingForFree);
  const fetch = () => store.dispatch(TeamOperations.fetchSuitableTeams(true));
  // The default lost answer: an empty list without word from the server isn't free.
  await fetch();
  expect(isFree()).toBe(false);
  api.fetchSuitableTeams.mockRejectedValueOnce(refusal("no_suitable_teams_available", {}, 404));
  await fetch();
  expect(isFree()).toBe(true);
  // The same answer also moves the player on to the tab for creating a team.
  expect(select((state) => state.get("uiTeams").get("navigationTab").noMember)).toBe("create");
  api.fetchSuitableTeams.mockResolvedValueOnce({ teams: [7, 3, 5].map((id) => teamOf(id)) });
  await fetch();
  api.fetchTeam.mockResolvedValue({ team: teamOf(9) });
  // Puts a team into the store that wasn't offered as suitable. It must not turn up in the list
  // below.
  await store.dispatch(TeamOperations.fetch(9));
  expect(isFree()).toBe(false);
  // Team 9 is missing, and the others come as 3, 5, 7 although the server sent 7, 3, 5.
  expect(select(TeamSelectors.suitable).map(({ id }) => id)).toEqual([3, 5, 7]);
});

it("doesn't take a newcomer for sent away whom an earlier answer doesn't know yet", async () => {
  const { store, select, shown } = play();
  let answer = (_: { teamMembers: ReturnType<typeof memberOf>[] }) => {};
  // Only this first request is held back; those sent after joining fall to the default rejection.
  api.fetchTeamMembers.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const look = store.dispatch(TeamOperations.fetchMembers(NEW));
  api.joinTeam.mockResolvedValue({ team: teamOf(NEW) });
  await store.dispatch(TeamUiThunks.joinOrSwitchTeam({ type: "join", teamId: NEW }));
  // The answer dates from before the player joined, so their absence from it says nothing about
  // now.
  answer({ teamMembers: [memberOf(OTHER, "admin")] });
  await look;
  expect(shown()).toEqual(["team-missions-joined"]);
  expect(select(selectCurrentUser).teamId).toBe(NEW);
});

// The second entry is either the id of the team that the link leads to or the type of the server's
// refusal.
it.each<[string, team: number | ServerErrorType | undefined, shown: string[]]>([
  ["token", NEW, ["team-missions-tutorial", "team-missions-invited"]],
  ["token", OWN, ["team-already-member"]],
  ["token", "can_not_accept_own_request", ["team-already-member"]],
  ["token", undefined, ["team-invite-link-invalid"]],
  ["", NEW, ["team-invite-link-invalid"]],
])("follows the invitation '%s' to %s", async (token, team, expected) => {
  const { store, select, shown } = play("member");
  store.dispatch(TeamUiThunks.handleTeamInvite(token, {}));
  if (typeof team === "number") api.fetchTeamOfInviteLink.mockResolvedValue({ team: teamOf(team) });
  else api.fetchTeamOfInviteLink.mockRejectedValue(refusal(team));
  await store.dispatch(TeamOperations.activateInviteLink(token));
  // Both sides are sorted, so the order in which the layers lie doesn't matter here.
  expect(shown().sort()).toEqual(expected.sort());
  const isInvited = expected.includes("team-missions-invited");
  // The thunk asks for the members by team id alone. The token gets into the request because it
  // was stored with the team just before.
  expect(api.fetchTeamMembers.mock.calls).toEqual(isInvited ? [[NEW, "token"]] : []);
  // Looking at another team leaves the members of the player's own one as they were.
  expect(select(selectMembersForTeam(OWN))).toHaveLength(2);
});

// Covers both ways the answer can go, since the check for an open invitation stands in the success
// path and in the error path.
it.each([NEW, undefined])(
  "leads nowhere who has closed the invitation before the answer: %s",
  async (team) => {
    const { store, shown } = play();
    store.dispatch(TeamUiThunks.handleTeamInvite("token", {}));
    if (team) api.fetchTeamOfInviteLink.mockResolvedValue({ team: teamOf(team) });
    else api.fetchTeamOfInviteLink.mockRejectedValue(refusal("unknown_team"));
    const following = store.dispatch(TeamOperations.activateInviteLink("token"));
    // The request is already out at this point, as the thunk runs up to its first await when
    // dispatched. Closing the popup takes the invitation out of the store.
    store.dispatch(UiActions.hidePopup("team-invitation-received", { showLogin: false }));
    await following;
    expect(shown()).toEqual([]);
  },
);

it("doesn't lead to the team of one invitation who reads another one by then", async () => {
  const { store, shown } = play();
  store.dispatch(TeamUiThunks.handleTeamInvite("first", {}));
  api.fetchTeamOfInviteLink.mockResolvedValue({ team: teamOf(NEW) });
  const following = store.dispatch(TeamOperations.activateInviteLink("first"));
  // The second invitation takes the place of the first in the store, so the token no longer
  // matches when the first answer comes, and only the popup remains.
  store.dispatch(TeamUiThunks.handleTeamInvite("second", {}));
  await following;
  expect(shown()).toEqual(["team-invitation-received"]);
});

// A server that is out says nothing about the link. The thunk gives false and keeps the popup, so
// the player can follow the invitation once more.
it.each([0, 503])("leaves an invitation open to which the server had no answer (%i)", async (status) => {
  const { store, shown } = play("member");
  store.dispatch(TeamUiThunks.handleTeamInvite("token", {}));
  api.fetchTeamOfInviteLink.mockRejectedValue(new ApiError("no answer", status));
  expect(await store.dispatch(TeamOperations.activateInviteLink("token"))).toBe(false);
  expect(shown()).toEqual(["team-invitation-received"]);
});

it("lets a player into the team that they look at, though another invitation has come since", async () => {
  const { store } = play();
  store.dispatch(TeamUiThunks.handleTeamInvite("first", {}));
  api.fetchTeamOfInviteLink.mockResolvedValue({ team: teamOf(NEW, { isPublic: false }) });
  await store.dispatch(TeamOperations.activateInviteLink("first"));
  // Replaces the invitation being read, but not the token kept with the team that is on the
  // screen.
  store.dispatch(TeamUiThunks.handleTeamInvite("second", {}));
  await store.dispatch(TeamUiThunks.joinOrSwitchTeam({ type: "join", teamId: NEW, isInvite: true }));
  // The token of the first invitation belongs to this team; the second one would be for another.
  expect(api.joinTeam).toHaveBeenCalledWith(NEW, "first");
});

it("doesn't hold against one team what another one has refused", async () => {
  const { store, select } = play();
  const refused = () => select((state) => state.get("uiTeams").get("teamJoinError"));
  const status = () => select((state) => state.get("uiTeams").get("teamJoinOrSwitchStatus"));
  api.joinTeam.mockRejectedValue(refusal("rejoin_cooldown_active", { secondsRemaining: 60 }));
  // Both ways of opening another team's screen have to forget the refusal.
  for (const look of [
    () => store.dispatch(UiActions.showOverlay("team-missions-invited", { teamId: OWN })),
    () => store.dispatch(TeamUiThunks.showTeamOverviewNoMember(OWN)),
  ]) {
    // Refused anew in each round, because the look of the round before has cleared the error.
    await store.dispatch(TeamUiThunks.joinOrSwitchTeam({ type: "join", teamId: NEW }));
    expect(refused()).toBeDefined();
    look();
    // The error and the status are cleared together, so the other team can be joined at once.
    expect([refused(), status()]).toEqual([undefined, "READY"]);
  }
});
