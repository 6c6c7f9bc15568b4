/*
 * Draws the button for one action on a team member, alone or with a label as a menu entry. A table
 * gives each action its look, its label, the thunk that a tap dispatches and the field of the
 * member record that holds its progress. The button keeps no state of its own: it reads that field
 * on each render, so it changes when the store delivers a new record.
 */
import { t } from "#core/i18n/i18n.ts";
import type { PlainTextKey } from "#core/i18n/text-keys.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { type IconButton, TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import type { TeamMemberRecord } from "../../team-records.ts";
import { TeamUiThunks } from "../../team-ui-thunks.ts";
import classes from "./edit-button.module.css";
import type { MemberAction } from "./member-actions.ts";

interface MemberButton {
  label: PlainTextKey;
  look: IconButton;
  /**
   * Gets the name as well as the id, and gives a thunk that the button still has to dispatch.
   */
  prompt: (userId: number, name: string) => AppThunk<Promise<void>>;
  /** Where the member tells how far it has come. */
  status?: "leaveMemberStatus" | "inviteStatus" | "changeMemberRoleStatus" | "kickMemberStatus";
}

/**
 * The `Record` type demands an entry for each `MemberAction`, so a new action doesn't compile
 * until it has one here. Promoting and demoting share a status field, so an error of either shows
 * on whichever of the two is offered.
 */
const memberButtons: Record<MemberAction, MemberButton> = {
  LEAVE: {
    label: "overlays.teamMissionsOverview.team.menu.leave",
    look: "round-x",
    prompt: TeamUiThunks.promptLeaveTeam,
    status: "leaveMemberStatus",
  },
  ACCEPT_FRIEND_REQUEST: {
    label: "friend.request.accept",
    look: "round-accept-request",
    prompt: TeamUiThunks.promptAcceptFriendRequest,
  },
  SEND_FRIEND_REQUEST: {
    label: "overlays.teamMissionsOverview.team.menu.friendRequest",
    look: "round-email-invite",
    prompt: TeamUiThunks.promptSendFriendInviteToMember,
    status: "inviteStatus",
  },
  PROMOTE: {
    label: "overlays.teamMissionsOverview.team.menu.promote",
    look: "round-coadmin-promote",
    prompt: TeamUiThunks.promptPromoteMember,
    status: "changeMemberRoleStatus",
  },
  DEMOTE: {
    label: "overlays.teamMissionsOverview.team.menu.demote",
    look: "round-coadmin-demote",
    prompt: TeamUiThunks.promptDemoteMember,
    status: "changeMemberRoleStatus",
  },
  KICK: {
    label: "overlays.teamMissionsOverview.team.menu.kick",
    look: "round-trash",
    prompt: TeamUiThunks.promptKickMember,
    status: "kickMemberStatus",
  },
};

type EditButtonProps = { actionType: MemberAction; member: TeamMemberRecord; memberName: string };

/** Does one thing with a member, and then shows what has come of it. What has failed can be tried again. */
export function EditButton({ actionType, member, memberName }: EditButtonProps) {
  const dispatch = useAppDispatch();
  const { look, prompt, status } = memberButtons[actionType];
  // An action without a status field, such as `ACCEPT_FRIEND_REQUEST`, gives undefined here and so
  // keeps its plain button.
  const buttonStatus = status && member[status];
  const act = () => dispatch(prompt(member.userId, memberName));
  if (!buttonStatus) return <TouchClick styleCSS={look} onAction={act} />;
  // While a request runs or an invitation is out, the status stands there without a tap target, so
  // the action can't be started twice from here.
  if (buttonStatus !== "ERROR") return <EditButtonStatus buttonStatus={buttonStatus} />;
  return (
    <TouchClick onAction={act}>
      <EditButtonStatus buttonStatus="ERROR" />
    </TouchClick>
  );
}

/**
 * The status doubles as the class name, so the style sheet needs a class for each of the three
 * values.
 */
const EditButtonStatus = ({ buttonStatus }: { buttonStatus: "LOADING" | "INVITED" | "ERROR" }) => (
  <div className={classes[buttonStatus]}>
    {buttonStatus === "LOADING" && <LoaderContent styleCSS="loader" />}
  </div>
);

/** An entry of a member's menu. */
export const EditEntry = (button: EditButtonProps) => (
  <div className={classes.entry}>
    <EditButton {...button} />
    {t(memberButtons[button.actionType].label)}
  </div>
);
