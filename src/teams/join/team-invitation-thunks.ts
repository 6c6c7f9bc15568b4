/** The links by which players bring others into their team. */
import { isGuestAccount } from "#accounts/connect/profiles-state.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError, isServerOut } from "#core/api/request.ts";
import { t } from "#core/i18n/i18n.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { isOptional, isRecordWith, isText } from "#core/utils/shapes.ts";
import { ShareService } from "#device/share-service.ts";
import { fetchFriends } from "#friends/friends-lists-thunks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { fetchMembers, toTeamRecord } from "../fetch-teams-thunks.ts";
import { TeamMissionSelectors } from "../missions/team-mission-selectors.ts";
import type { TeamInviteRecord } from "../team-records.ts";
import { selectTeamInvite, TeamsSlice } from "../teams-state.ts";

const {
  inviteLinkFetchStart,
  inviteLinkReceive,
  inviteLinkFetchError,
  invitedTeamReceive,
  teamInviteReceive,
} = TeamsSlice.actions;

/** The link known already does until the next time. */
export const createInviteLink = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const teamId = selectCurrentUserTeamId(getState());
  if (!teamId) return;
  dispatch(inviteLinkFetchStart());
  try {
    const { branchUrl } = (await ApiClient.createTeamInviteLink(teamId)).inviteLink;
    // It leads to the team that it was made for.
    if (selectCurrentUserTeamId(getState()) === teamId)
      dispatch(inviteLinkReceive({ inviteLink: branchUrl }));
  } catch {
    dispatch(inviteLinkFetchError());
  }
};

export const openTeamInvitePopup = (): AppThunk => (dispatch) => {
  dispatch(createInviteLink());
  dispatch(UiActions.showPopup("team-invite"));
};

/** Each link is for one round of invitations: the next one gets another. */
export const shareInviteLink =
  (inviteLink: string): AppThunk =>
  (dispatch) => {
    dispatch(createInviteLink());
    ShareService.share(t("popup.teamInvite.message"), inviteLink);
  };

/** Who has made the link, as the link tells it. */
const isInviter = isRecordWith<Omit<TeamInviteRecord, "inviteToken">>({
  userName: isOptional(isText),
  avatarUrl: isOptional(isText),
  teamName: isOptional(isText),
  facebookId: isOptional(isText),
});

/** The player has opened the link of somebody, who needn't be named there. What is missing to join, the popup says. */
export const handleTeamInvite =
  (inviteToken: string | undefined, link: unknown): AppThunk =>
  (dispatch, getState) => {
    const inviter = link ?? {};
    if (!inviteToken || !isInviter(inviter)) return;
    dispatch(teamInviteReceive({ teamInvite: { ...inviter, inviteToken } }));
    const footerType = findObstacle(getState());
    dispatch(UiActions.showPopup("team-invitation-received", { footerType, showLogin: false }));
  };

/** Which footer says what the player can't join without. */
function findObstacle(state: RootState) {
  if (TeamMissionSelectors.isFeatureLocked(state)) return "TEAM_MISSIONS_MIN_LEVEL";
  return isGuestAccount(state) ? "TEAM_MISSIONS_CONNECT_PROFILE" : undefined;
}

/** Whoever has closed the invitation, or reads another one by now, waits for no answer. */
const isOpen = (inviteToken: string, state: RootState) =>
  selectTeamInvite(state)?.inviteToken === inviteToken;

/**
 * Leads the player to the team of the invitation, which can be looked at before it is joined.
 * Gives whether the invitation is dealt with: without an answer it stays open, and can be followed once more.
 */
export const activateInviteLink =
  (inviteToken: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    try {
      if (inviteToken) await dispatch(showTeamOfInvitation(inviteToken));
      else dispatch(UiActions.showPopup("team-invite-link-invalid"));
      return true;
    } catch (error) {
      if (!isOpen(inviteToken, getState())) return true;
      if (isServerOut(error)) return false;
      const type = isApiError(error) ? error.serverInfo.type : undefined;
      const isMember = type === "can_not_accept_own_request" || type === "already_member";
      dispatch(UiActions.showPopup(isMember ? "team-already-member" : "team-invite-link-invalid"));
      return true;
    }
  };

const showTeamOfInvitation =
  (inviteToken: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { team } = await ApiClient.fetchTeamOfInviteLink(inviteToken);
    const { id: teamId } = team;
    const state = getState();
    if (!isOpen(inviteToken, state)) return;
    if (teamId === selectCurrentUserTeamId(state)) {
      dispatch(UiActions.showPopup("team-already-member"));
      return;
    }
    dispatch(invitedTeamReceive({ team: toTeamRecord(team, state), inviteToken }));
    dispatch(fetchMembers(teamId));
    dispatch(fetchFriends());
    dispatch(UiActions.showOverlay("team-missions-invited", { teamId }));
    if (!state.get("uiTeams").get("hasSeenTutorial")) {
      dispatch(UiActions.showOverlay("team-missions-tutorial"));
    }
  };
