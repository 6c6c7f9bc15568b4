// @vitest-environment jsdom
import { beforeEach, expect, it, vi } from "vitest";
import { handleRealtimeMessage, setRealtimeDispatch } from "#app/realtime/realtime-events.ts";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { I18n, t } from "#core/i18n/i18n.ts";
import { settingsFixture } from "#core/settings/settings-fixture.ts";
import { mapApiSettings } from "#core/settings/settings-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import { selectUi } from "#overlays/ui-state.ts";
import type { CurrentUser } from "#profile/current-user-state.ts";
import { OpenDialogs } from "#ui-kit/dialogs/dialogs.ts";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import { teamMissionActions } from "./missions/team-mission-actions.ts";
import { selectTeamMissionById } from "./missions/team-mission-state.ts";
import { mapApiTeam, mapApiTeamMember } from "./team-records.ts";
import { TeamUiThunks } from "./team-ui-thunks.ts";
import { teamTutorialSeen } from "./teams-actions.ts";
import { memberOf, teamOf } from "./teams-fixture.ts";
import { TeamsSlice } from "./teams-state.ts";

// Has to be done before the tables below are built: they call t() while the tests are being
// collected, which is earlier than a beforeAll would run.
await I18n.initialize("en-US");

const ME = 1;
const OWN = 5;
const MISSION = 8;
/**
 * Taken from the same fixture that fills the store's settings, so the levels in the rows move
 * along with it.
 */
const { minLevel } = settingsFixture.teamMissions;

const lost = new ApiError("lost", 0);
// No test reaches the network: a request without a mock of its own fails here.
vi.stubGlobal(
  "fetch",
  vi.fn(() => Promise.reject(new Error("lost"))),
);
const checkTeamName = vi.spyOn(ApiClient, "checkTeamName");
const leaveTeam = vi.spyOn(ApiClient, "leaveTeam");
// The reset also forgets the calls of the test before, on which the checks of checkTeamName's and
// leaveTeam's calls rely. It drops the rejection too, so that is set again.
beforeEach(() => {
  checkTeamName.mockReset().mockRejectedValue(lost);
  leaveTeam.mockReset().mockRejectedValue(lost);
});

/**
 * The flag comes last, so the logins count as known even when there are none, as for a guest.
 */
const withLogins = (logins: object) => (state: RootState) =>
  state.update("profiles", (profiles) => ({ ...profiles, ...logins, areKnown: true }));

/**
 * The player's own fields come after the defaults, so a row can lower levelId below the minimum.
 * One login, even an empty record, makes the difference between a player and a guest.
 */
function play(player: Partial<CurrentUser> = {}, isGuest = false) {
  const { store } = createFreeStore((state) => {
    const known = state.update("settings", () => mapApiSettings(settingsFixture, "browser"));
    const user = withPlayer({ id: ME, levelId: minLevel, ...player })(known);
    return withLogins(isGuest ? {} : { emailProfile: {} })(user);
  });
  // Reads the store at each call, so it shows what is open at that moment: overlays first, then
  // popups.
  const shown = () => {
    const ui = selectUi(store.getState());
    return [...ui.get("overlays"), ...ui.get("popups")].map(({ type }) => type);
  };
  return { store, shown };
}

const welcome = ["team-missions-no-member", "team-missions-tutorial"];

it.each([
  { who: "a beginner", player: { levelId: minLevel - 1 }, tab: "team", screens: ["team-locked"] },
  { who: "a guest", isGuest: true, player: { teamId: OWN }, tab: "mission", screens: ["team-locked"] },
  { who: "a member", player: { teamId: OWN }, tab: "league", screens: ["team-overview-tabs"] },
  { who: "a newcomer", tab: "league", screens: welcome },
  { who: "a player", hasSeen: true, tab: "team", screens: ["team-missions-no-member"] },
  { who: "a player", hasSeen: true, tab: "mission", screens: ["team-missions-info-screen"] },
  { who: "a player", hasSeen: true, tab: "league", screens: ["league-ladder-overview"] },
] as const)("leads $who who wants to see the $tab to $screens", ({ tab, screens, ...who }) => {
  // Only the presence of isGuest and hasSeen counts, not their value: a row with isGuest set to
  // false would still play a guest.
  const { store, shown } = play("player" in who ? who.player : {}, "isGuest" in who);
  if ("hasSeen" in who) store.dispatch(teamTutorialSeen());
  store.dispatch(TeamUiThunks.showTeamOverlay(tab));
  // Both sides are sorted, as the order among overlays and popups doesn't matter here. The row's
  // list is copied first because it is readonly.
  expect(shown().sort()).toEqual([...screens].sort());
  const { member } = store.getState().get("uiTeams").get("navigationTab");
  if (screens[0] === "team-overview-tabs") expect(member).toBe(tab);
});

it("asks for a name until it can be taken, and keeps what was typed", async () => {
  const { store } = play();
  // Not awaited yet, because the prompt stays open until the loop below has answered it.
  const prompt = store.dispatch(TeamUiThunks.promptTeamName(undefined, "Ow"));
  const answers: (string | undefined)[] = [];
  for (const name of ["", "a name that is too long", "Owls"]) {
    // Waits for the next dialog, which must offer what was typed last: "Ow" in the first round, ""
    // in the second, the long name in the third. The empty answer counts as typed, since ?? passes
    // over undefined alone.
    await vi.waitFor(() => expect(OpenDialogs.current()?.defaultText).toBe(answers.at(-1) ?? "Ow"));
    answers.push(name);
    OpenDialogs.current()?.confirm(name);
  }
  await prompt;
  expect(store.getState().get("uiTeams").get("editTeam").name).toBe("Owls");
  // The empty and the long name are turned down without asking the server. The check of "Owls"
  // fails with the lost connection, and the name is kept all the same.
  expect(checkTeamName.mock.calls).toEqual([["Owls"]]);
});

// The first of the members is the player. An admin alone is asked about leaving as the last one;
// an admin with only a plain member beside them gets an overlay and no dialog; the others get the
// usual question.
it.each([
  { members: ["admin"], asks: t("popup.team.leave.last"), shows: [] },
  { members: ["admin", "member"], asks: undefined, shows: ["team-leave-no-co-admin"] },
  {
    members: ["admin", "coadmin"],
    asks: t("overlays.teamMissionsOverview.team.menu.leave.confirm"),
    shows: [],
  },
  {
    members: ["member", "admin"],
    asks: t("overlays.teamMissionsOverview.team.menu.leave.confirm"),
    shows: [],
  },
] as const)("asks the first of $members before the player leaves", async ({ members, asks, shows }) => {
  const { store, shown } = play({ teamId: OWN });
  // Ids count up from the player's: place 0 becomes 1, which is ME, and place 1 becomes 2.
  const list = members.map((role, place) => mapApiTeamMember(memberOf(ME + place, role)));
  store.dispatch(TeamsSlice.actions.teamReceive({ team: mapApiTeam(teamOf(OWN)) }));
  store.dispatch(TeamsSlice.actions.teamMembersReceive({ teamId: OWN, members: list }));
  const prompt = store.dispatch(TeamUiThunks.promptLeaveTeam());
  // Checked without waiting, so the dialog has to open during the dispatch itself. Where none
  // opens, the message is undefined, as the row expects.
  expect(OpenDialogs.current()?.message).toBe(asks);
  OpenDialogs.current()?.cancel();
  await prompt;
  expect(shown()).toEqual(shows);
  expect(leaveTeam).not.toHaveBeenCalled();
});

// The team's median bet is 100: a win of 1000 is news and 999 is not. The player's own win and one
// in another mission are no news either.
it.each([
  { win: 1000, by: 2, missionId: MISSION, news: ["TEAM_BIG_WIN"] },
  { win: 999, by: 2, missionId: MISSION, news: [] },
  { win: 1000, by: ME, missionId: MISSION, news: [] },
  { win: 1000, by: 2, missionId: 9, news: [] },
])("tells of a win of $win by player $by in the mission $missionId: $news", async (row) => {
  const { store } = play({ teamId: OWN });
  // Messages from the server go to the store set here, so this must come before the first of them.
  setRealtimeDispatch(store.dispatch);
  const team = mapApiTeam(teamOf(OWN, { medianMaxBet: 100 }));
  store.dispatch(TeamsSlice.actions.teamReceive({ team }));
  const goal = { amountRequired: 5000, creditReward: 1, missionPoints: 1 };
  const teamMission = {
    id: MISSION,
    teamId: OWN,
    collectedAmount: 0,
    summoned: false,
    state: "started" as const,
    firstGoal: goal,
    secondGoal: goal,
    finalGoal: goal,
  };
  store.dispatch(teamMissionActions.receive({ teamMission, isCurrent: true }));
  const payload = { target_type: "Mission", target_id: row.missionId, user_id: row.by };
  // The two wins differ: data holds the mission's new total, change the single win. The collected
  // amount goes from 0 to 3000 whatever the row's win, while the news depends on the change.
  handleRealtimeMessage({
    event: "game_event_aggregator_updated",
    payload: { ...payload, data: { win: 3000 }, change: { win: row.win } },
  });
  await vi.dynamicImportSettled();
  const isOwnMission = row.missionId === MISSION;
  await vi.waitFor(() =>
    expect(selectTeamMissionById(MISSION)(store.getState())?.collectedAmount).toBe(isOwnMission ? 3000 : 0),
  );
  // For rows without news the check below would pass at once, so modules still loading get their
  // chance to add some first.
  await vi.dynamicImportSettled();
  const news = () => store.getState().get("uiGamePlay").get("ingameNotificationsQueue");
  await vi.waitFor(() => expect([...news()].map(({ type }) => type)).toEqual(row.news));
});
