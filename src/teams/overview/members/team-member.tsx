/*
 * Draws one row of the member list with details, activity bar, points and, in the own team, the
 * controls. The row combines the member record with the player's role, the pending friend requests
 * and the id of the member being edited, all from the store. From these it works out the possible
 * actions once and hands them to `EditMember`, so the menu and the look of the row rest on the
 * same list.
 */
import { formatCredits } from "#core/i18n/formats.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { FriendsSelectors } from "#friends/friends-selectors.ts";
import type { TeamMemberRecord } from "../../team-records.ts";
import { TeamSelectors } from "../../team-selectors.ts";
import { EditMember } from "./edit-member.tsx";
import { needMenu, possibleActionsOf } from "./member-actions.ts";
import { MemberDetails } from "./member-details.tsx";
import classes from "./team-member.module.css";

type TeamMemberProps = {
  member: TeamMemberRecord;
  isOwnTeam: boolean;
  isCurrentUser: boolean;
  isFriend: boolean;
};

export function TeamMember({ member, isOwnTeam, isCurrentUser, isFriend }: TeamMemberProps) {
  const { userId, role, activityPercentage, missionPoints } = member;
  const userRole = useAppSelector(TeamSelectors.userRole);
  const hasRequested = useAppSelector((state) =>
    FriendsSelectors.pendingRequestUserIds(state).includes(userId),
  );
  // In another team the list is empty, so `needMenu` is false and the row can't enter edit mode,
  // even if its id is still stored as the edited one.
  const actions = isOwnTeam
    ? possibleActionsOf({ userRole, role, isCurrentUser, isFriend, hasRequested })
    : [];
  // The menu may have lost its last entry while it was open.
  const isInEditMode =
    useAppSelector((state) => state.get("uiTeams").get("editMemberId") === userId) && needMenu(actions);
  // The player's own row adds a suffix to either look, so the style sheet needs four classes:
  // `member-row-edit` becomes `member-row-edit-self-indicator`.
  const look = isInEditMode ? "member-row-edit" : "member-row";
  return (
    <div className={classes[isCurrentUser ? (`${look}-self-indicator` as const) : look]}>
      <MemberDetails member={member} isFriend={isFriend} />
      <div className={classes.activity}>
        <div className={classes["progress-bar"]} style={{ width: `${activityPercentage}%` }} />
      </div>
      <div className={classes.points}>
        <span className={classes["points-icon"]}>{formatCredits(missionPoints)}</span>
      </div>
      {isOwnTeam && <EditMember member={member} actions={actions} isInEditMode={isInEditMode} />}
    </div>
  );
}
