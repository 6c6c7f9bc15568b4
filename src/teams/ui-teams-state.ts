import { List, Map } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { TeamTabs } from "./team-records.ts";
import { lastDivisorSeenRestore, teamMissionsNavigationTabChange } from "./teams-actions.ts";

/** The form in which a team is created or changed. */
export interface EditTeam {
  name?: string;
  nameValidationError?: "name_required" | "name_already_exists" | "name_not_allowed";
  showLoadingButton?: boolean;
}

/** What the team screens show. */
const initialState = Map<{
  navigationTab: TeamTabs;
  hasSeenTutorial: boolean;
  teamJoinOrSwitchStatus: "READY" | "LOADING" | "ERROR";
  /** Why the player could not join, and how long that lasts. */
  teamJoinError: { type: string; secondsRemaining?: number } | undefined;
  teamCreateErrorType: string | undefined;
  /** The team shown in place of the list of teams. */
  showTeamDetailsId: number | undefined;
  editTeam: EditTeam;
  /** The member whose menu is open. */
  editMemberId: number | undefined;
  /** The next season of the league has begun since the last one was fetched. */
  hasNextMissionStarted: boolean;
  reportedTeamIds: List<number>;
  lastSeenLeaguePointsDivisor: number | undefined;
}>({
  navigationTab: { member: "mission", noMember: "join" },
  hasSeenTutorial: false,
  teamJoinOrSwitchStatus: "READY",
  teamJoinError: undefined,
  teamCreateErrorType: undefined,
  showTeamDetailsId: undefined,
  editTeam: {},
  editMemberId: undefined,
  hasNextMissionStarted: false,
  reportedTeamIds: List(),
  lastSeenLeaguePointsDivisor: undefined,
});

export const uiTeamsReducer = immutableReducer(initialState, (on) => {
  on(teamMissionsNavigationTabChange, (state, { target, tab }) => {
    const tabs = state.update("navigationTab", (tabs) => ({ ...tabs, [target]: tab }));
    return target === "member" ? tabs.set("editMemberId", undefined) : tabs;
  });
  on(lastDivisorSeenRestore, (state, { lastSeenLeaguePointsDivisor }) =>
    state.set("lastSeenLeaguePointsDivisor", lastSeenLeaguePointsDivisor),
  );
});
