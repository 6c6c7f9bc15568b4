/** What the player is asked before something happens in the team. */
import { SPACE } from "#core/constants.ts";
import { t } from "#core/i18n/i18n.ts";
import type { PlainTextKey } from "#core/i18n/text-keys.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { getTeamNameLimits, hasValidTeamNameLength, matchesTeamNameRegex } from "#core/utils/validators.ts";
import { FriendsSelectors } from "#friends/friends-selectors.ts";
import { FriendsThunks } from "#friends/friends-thunks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { showConfirmDialog, showPromptDialog } from "#ui-kit/dialogs/dialogs.ts";
import { checkTeamName } from "./create/team-name-thunks.ts";
import { leaveTeam } from "./join/team-membership-thunks.ts";
import {
  demoteMember,
  kickMember,
  promoteMember,
  sendFriendRequestToMember,
} from "./overview/members/team-member-thunks.ts";
import { showTeamMissionsNoMemberOverlay } from "./team-screens-thunks.ts";
import { TeamSelectors } from "./team-selectors.ts";
import { teamEditNameReceive } from "./teams-actions.ts";

/** Asks until the name can be taken, or the player gives up. What was typed last stays in the field. */
export const promptTeamName =
  (message?: string, name?: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const title = t("overlays.teamMissionsNoMember.create.teamname.tooltip.empty");
    // Closing the dialog rejects, which becomes undefined here. The next line compares with
    // undefined rather than testing for a falsy value, because an empty text is an answer to be
    // checked and not a retreat.
    const typed = await showPromptDialog(title, message, name).catch(() => undefined);
    if (typed === undefined) return;
    // Read after the dialog has closed, since the team and the limits may have changed while it
    // was open.
    const state = getState();
    // The team's present name needs no check. Without a team the left side is compared with
    // undefined, so every name is checked.
    if (typed !== TeamSelectors.current(state)?.name) {
      const fault = findFault(typed, state);
      // Asks again with the fault as message and the typed text in the field. Returning the inner
      // promise keeps the caller waiting for the last round, and the faulty name never reaches the
      // dispatch below.
      if (fault) return dispatch(promptTeamName(fault, typed));
      // Not awaited: the name goes into the form at once, and the outcome of this check arrives
      // separately.
      dispatch(checkTeamName(typed));
    }
    dispatch(teamEditNameReceive({ name: typed }));
  };

/**
 * Gives the text of the first fault, or undefined for a good name. Characters are checked before
 * length, so a name that fails both is told about its characters.
 */
function findFault(name: string, state: RootState) {
  if (!matchesTeamNameRegex(name, state)) {
    return t("overlays.teamMissionsNoMember.create.teamname.validationError.invalidCharacters");
  }
  if (hasValidTeamNameLength(name, state)) return;
  // The limits fill the places in the text, so the message follows the same state as the check.
  return t("overlays.teamMissionsNoMember.create.teamname.validationError", getTeamNameLimits(state));
}

/** Gives whether the player has agreed. */
const confirm = (title: PlainTextKey, message: string, confirmLabel?: PlainTextKey) =>
  showConfirmDialog(t(title), message, confirmLabel && t(confirmLabel)).then(
    () => true,
    () => false,
  );

/**
 * Waits for the removal too, so the promise settles after the request has been dealt with and not
 * when the dialog closes. This is the one prompt here with its own label on the confirm button.
 */
export const promptKickMember =
  (userId: number, name: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const message = t("overlays.teamMissionsOverview.team.menu.kick.confirm", { name });
    const hasAgreed = await confirm(
      "overlays.teamMissionsOverview.team.menu.kick2",
      message,
      "overlays.teamMissionsOverview.team.menu.kick.button",
    );
    if (hasAgreed) await dispatch(kickMember(userId));
  };

export const promptPromoteMember =
  (userId: number, name: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // Two texts in one message: the question with the member's name, then what a co-admin is.
    const message = [
      t("overlays.teamMissionsOverview.team.menu.promote.confirm", { name }),
      t("overlays.teamMissionsOverview.team.coAdmin.info"),
    ].join(SPACE);
    if (await confirm("overlays.teamMissionsOverview.team.menu.promote", message)) {
      await dispatch(promoteMember(userId));
    }
  };

export const promptDemoteMember =
  (userId: number, name: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const message = t("overlays.teamMissionsOverview.team.menu.demote.confirm", { name });
    if (await confirm("overlays.teamMissionsOverview.team.menu.demote", message)) {
      await dispatch(demoteMember(userId));
    }
  };

export const promptSendFriendInviteToMember =
  (userId: number, name: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const message = t("overlays.teamMissionsOverview.team.friendRequest.text", { name });
    if (await confirm("overlays.teamMissionsOverview.team.friendRequest.title", message)) {
      await dispatch(sendFriendRequestToMember(userId));
    }
  };

/** Who hasn't asked, or has been answered meanwhile, isn't accepted. */
export const promptAcceptFriendRequest =
  (userId: number, name: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Requests are found by their sender, who may be absent from a request, but are accepted by
    // their own id. With no match the function ends before any dialog opens.
    const request = FriendsSelectors.pendingRequests(getState()).find(
      ({ senderAsFriend }) => senderAsFriend?.userId === userId,
    );
    if (!request) return;
    const message = t("friend.request.accept.text", { name });
    if (await confirm("overlays.teamMissionsOverview.team.friendRequest.title", message)) {
      await dispatch(FriendsThunks.acceptFriendRequest(request.id));
    }
  };

/** Somebody has to lead the others when the admin goes. */
export const promptLeaveTeam = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const state = getState();
  // An unknown team gives undefined here, which doesn't count as being the last.
  const isLast = TeamSelectors.current(state)?.currentMemberCount === 1;
  // An admin among three members without a co-admin gets the popup instead of a question. With one
  // member the condition is skipped, because nobody is left behind who needs a lead.
  if (!isLast && TeamSelectors.isUserAdmin(state) && !TeamSelectors.hasCurrentTeamCoAdmin(state)) {
    dispatch(UiActions.showPopup("team-leave-no-co-admin"));
    return;
  }
  // For the last member this text is the title, with a special message below it; for others it is
  // the message under the usual title.
  const question = "overlays.teamMissionsOverview.team.menu.leave.confirm";
  const hasAgreed = isLast
    ? await confirm(question, t("popup.team.leave.last"))
    : await confirm("overlays.teamMissionsOverview.team.menu.leave", t(question));
  // The leave is dispatched only after consent, and gives false when the player is still in the
  // team. Then the screens stay as they are.
  if (!hasAgreed || !(await dispatch(leaveTeam()))) return;
  dispatch(showTeamMissionsNoMemberOverlay());
};
