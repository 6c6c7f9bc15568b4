import { List, Map } from "immutable";
import {
  profileAppleReceive,
  profileEmailReceive,
  profileFacebookReceive,
  profileGoogleReceive,
} from "#accounts/connect/profiles-actions.ts";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import { overlayHide, overlayShow } from "#overlays/ui-actions.ts";
import { levelReceive } from "#profile/level-actions.ts";
import { shopPurchaseSuccess } from "#shop/purchase/purchase-actions.ts";
import { currentSeasonReceive, notifyNextSeasonStarted } from "./league/team-league-actions.ts";
import type { TeamNameError, TeamTabs } from "./team-records.ts";
import {
  editMemberHide,
  editMemberShow,
  lastDivisorSeenRestore,
  noSuitableAvailable,
  teamChangeStart,
  teamChangeSuccess,
  teamCreateError,
  teamCreateStart,
  teamCreateSuccess,
  teamEditAvatarReceive,
  teamEditNameReceive,
  teamEditNameValidationError,
  teamJoinError,
  teamJoinStatusError,
  teamLeaveSuccess,
  teamMissionsNavigationTabChange,
  teamNameReported,
  teamOverviewHide,
  teamOverviewShow,
  teamTutorialSeen,
  teamTutorialSeenRestore,
  teamUpdateError,
  teamUpdateStart,
  teamUpdateSuccess,
  teamUserKicked,
  userTeamUnknownError,
} from "./teams-actions.ts";

/** The form in which a team is created or changed. */
export interface EditTeam {
  name?: string;
  avatarKey?: string;
  nameValidationError?: TeamNameError;
  showLoadingButton?: boolean;
  /** The server hasn't taken it. */
  hasFailed?: boolean;
}

const FIRST_TABS: TeamTabs = { member: "mission", noMember: "join" };

/** What the team screens show. */
const initialState = Map<{
  navigationTab: TeamTabs;
  hasSeenTutorial: boolean;
  teamJoinOrSwitchStatus: "READY" | "LOADING" | "ERROR";
  /** The team that the player wanted to join last. What came of it says nothing of the others. */
  teamToJoinId: number | undefined;
  /** Why the player could not join, and how long that lasts. */
  teamJoinError: { type: string; secondsRemaining?: number } | undefined;
  teamCreateErrorType: string | undefined;
  /** The team shown in place of the list of teams. */
  showTeamDetailsId: number | undefined;
  editTeam: EditTeam;
  /** The member whose menu is open. */
  editMemberId: number | undefined;
  /** The next season of the league has begun since the last one was fetched. */
  hasNextSeasonStarted: boolean;
  reportedTeamIds: List<number>;
  lastSeenLeaguePointsDivisor: number | undefined;
}>({
  navigationTab: FIRST_TABS,
  hasSeenTutorial: false,
  teamJoinOrSwitchStatus: "READY",
  teamToJoinId: undefined,
  teamJoinError: undefined,
  teamCreateErrorType: undefined,
  showTeamDetailsId: undefined,
  editTeam: {},
  editMemberId: undefined,
  hasNextSeasonStarted: false,
  reportedTeamIds: List(),
  lastSeenLeaguePointsDivisor: undefined,
});

type UiTeamsState = typeof initialState;

const editForm = (state: UiTeamsState, changes: EditTeam) =>
  state.update("editTeam", (form) => ({ ...form, ...changes }));

/** Only one that still waits for the answer: it may have closed meanwhile, or have told what is wrong with the name. */
const failForm = (state: UiTeamsState) =>
  state.get("editTeam").showLoadingButton
    ? editForm(state, { showLoadingButton: false, hasFailed: true })
    : state;

/** It was another team's. */
const forgetRefusal = (state: UiTeamsState) =>
  state
    .set("teamJoinError", undefined)
    .update("teamJoinOrSwitchStatus", (status) => (status === "ERROR" ? "READY" : status));

const beginAnew = (state: UiTeamsState) =>
  forgetRefusal(state)
    .set("teamCreateErrorType", undefined)
    .set("showTeamDetailsId", undefined)
    .set("navigationTab", FIRST_TABS)
    .set("editTeam", {});

export const uiTeamsReducer = immutableReducer(initialState, (on) => {
  on(teamTutorialSeen, (state) => state.set("hasSeenTutorial", true));
  on(teamTutorialSeenRestore, (state, { hasSeenTutorial }) => state.set("hasSeenTutorial", hasSeenTutorial));
  on(lastDivisorSeenRestore, (state, { lastSeenLeaguePointsDivisor }) =>
    state.set("lastSeenLeaguePointsDivisor", lastSeenLeaguePointsDivisor),
  );

  // where the player is
  on(overlayShow, (state, { type }) =>
    type === "team" || type === "team-missions-invited" ? forgetRefusal(state) : state,
  );
  on(overlayHide, (state, { type }) => {
    if (type === "edit-team" || type === "team-missions-no-member") return state.set("editTeam", {});
    return type === "team-overview-tabs" ? state.set("editMemberId", undefined) : state;
  });
  on(teamMissionsNavigationTabChange, (state, { target, tab }) => {
    const tabs = state.update("navigationTab", (tabs) => ({ ...tabs, [target]: tab }));
    return target === "member" ? tabs.set("editMemberId", undefined) : tabs;
  });
  on(noSuitableAvailable, (state, { shouldChangeNavigationTab }) =>
    shouldChangeNavigationTab
      ? state.update("navigationTab", (tabs) => ({ ...tabs, noMember: "create" }))
      : state,
  );
  on(teamOverviewShow, (state, { teamId }) => forgetRefusal(state).set("showTeamDetailsId", teamId));
  on(editMemberShow, (state, { editMemberId }) => state.set("editMemberId", editMemberId));
  on(editMemberHide, (state) => state.set("editMemberId", undefined));
  on(teamOverviewHide, beginAnew);
  on([teamChangeSuccess, teamCreateSuccess, teamLeaveSuccess], (state) =>
    beginAnew(state).set("teamJoinOrSwitchStatus", "READY"),
  );
  // The screens of the old team have closed over them.
  on([teamUserKicked, userTeamUnknownError], (state) =>
    state.set("editTeam", {}).set("editMemberId", undefined),
  );

  // joining
  on(teamChangeStart, (state, { teamId }) =>
    state
      .set("teamJoinOrSwitchStatus", "LOADING")
      .set("teamJoinError", undefined)
      .set("teamToJoinId", teamId),
  );
  on(teamJoinStatusError, (state) => state.set("teamJoinOrSwitchStatus", "ERROR"));
  on(teamJoinError, (state, error) => state.set("teamJoinError", error));
  on([profileAppleReceive, profileEmailReceive, profileFacebookReceive, profileGoogleReceive], (state) =>
    state.get("teamJoinError")?.type === "profile_required" ? forgetRefusal(state) : state,
  );

  // the form
  on(teamEditNameReceive, (state, { name }) => editForm(state, { name, nameValidationError: undefined }));
  on(teamEditAvatarReceive, (state, { avatarKey }) => editForm(state, { avatarKey }));
  on([teamCreateStart, teamUpdateStart], (state) =>
    editForm(state, { showLoadingButton: true, hasFailed: false }),
  );
  on(teamCreateError, (state, { errorType }) => failForm(state).set("teamCreateErrorType", errorType));
  // Whoever had too few credits may have enough now, or may have been told an old price.
  on([shopPurchaseSuccess, levelReceive], (state) =>
    state.get("teamCreateErrorType") === "insufficient_credits"
      ? editForm(state, { hasFailed: false }).set("teamCreateErrorType", undefined)
      : state,
  );
  on(teamUpdateError, failForm);
  on(teamEditNameValidationError, (state, { errorType }) =>
    editForm(state, { showLoadingButton: false, nameValidationError: errorType }),
  );
  on(teamUpdateSuccess, (state) => state.set("editTeam", {}));
  on(teamNameReported, (state, { teamId }) =>
    state.update("reportedTeamIds", (teamIds) => teamIds.push(teamId)),
  );

  on(notifyNextSeasonStarted, (state) => state.set("hasNextSeasonStarted", true));
  on(currentSeasonReceive, (state) => state.set("hasNextSeasonStarted", false));
});
