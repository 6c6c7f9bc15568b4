/*
 * Keeps facts about the player's team in local storage and brings some of them back into the
 * store. What the first screen may need, the divisor last told and the tutorial flag, is restored
 * before it. The invite link waits until after login, because it counts only for the team that the
 * player is in now. The persist table works the other way: it turns actions into writes and
 * removals of keys.
 */
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import { isBoolean, isNumber, isOptional, isRecordWith, isText } from "#core/utils/shapes.ts";
import { selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import {
  lastDivisorSeenRestore,
  teamChangeSuccess,
  teamCreateSuccess,
  teamLeaveSuccess,
  teamTutorialSeen,
  teamTutorialSeenRestore,
  teamUserKicked,
} from "./teams-actions.ts";
import { TeamsSlice } from "./teams-state.ts";

const { inviteLinkReceive } = TeamsSlice.actions;

const TEAM_HAS_SEEN_TUTORIAL = storedKey("TEAM_HAS_SEEN_TUTORIAL", isBoolean);
/** The league's rate of points that the player has been told of. */
export const UI_TEAM_LEAGUES_LAST_DIVISOR_SEEN = storedKey("UI_TEAM_LEAGUES_LAST_DIVISOR_SEEN", isNumber);
/** The player's team as it was last seen: it may rise or send the player away meanwhile. Whoever leaves forgets it. */
export const LAST_TEAM_DETAILS = storedKey(
  "LAST_TEAM_DETAILS",
  isRecordWith({ teamId: isOptional(isNumber), levelId: isOptional(isNumber), name: isOptional(isText) }),
);
const TEAM_INVITE_LINK = storedKey(
  "TEAM_INVITE_LINK",
  isRecordWith({ teamId: isNumber, inviteLink: isText }),
);

export const teamsStorage: FeatureStorage = {
  beforeFirstScreen(dispatch) {
    const lastSeenLeaguePointsDivisor = LocalStore.getNumber(UI_TEAM_LEAGUES_LAST_DIVISOR_SEEN, undefined);
    dispatch(lastDivisorSeenRestore({ lastSeenLeaguePointsDivisor }));
    const hasSeenTutorial = LocalStore.getBoolean(TEAM_HAS_SEEN_TUTORIAL, false);
    dispatch(teamTutorialSeenRestore({ hasSeenTutorial }));
  },
  afterLogin(dispatch, getState) {
    const link = LocalStore.getObject(TEAM_INVITE_LINK, undefined);
    // A link saved for team 5 is ignored when the player is now in team 7 or in none.
    if (!link || link.teamId !== selectCurrentUserTeamId(getState())) return;
    dispatch(inviteLinkReceive({ inviteLink: link.inviteLink }));
  },
  persist: actionTable((on) => {
    on(teamTutorialSeen, () => LocalStore.setBoolean(TEAM_HAS_SEEN_TUTORIAL, true));
    // The action doesn't name a team, so the id comes from the state. Without one nothing is
    // written, since afterLogin would have nothing to compare.
    on(inviteLinkReceive, (state, { inviteLink }) => {
      const teamId = selectCurrentUserTeamId(state);
      if (teamId) LocalStore.setObject(TEAM_INVITE_LINK, { teamId, inviteLink });
    });
    // The saved link belongs to the former team, so it has to go.
    on([teamChangeSuccess, teamCreateSuccess], (_, { team: { id: teamId, levelId, name } }) => {
      LocalStore.removeKey(TEAM_INVITE_LINK);
      LocalStore.setObject(LAST_TEAM_DETAILS, { teamId, levelId, name });
    });
    on([teamLeaveSuccess, teamUserKicked], () => {
      LocalStore.removeKey(TEAM_INVITE_LINK);
      LocalStore.removeKey(LAST_TEAM_DETAILS);
    });
  }),
};
