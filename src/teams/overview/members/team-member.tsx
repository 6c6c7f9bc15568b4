import { useAppSelector } from "#core/store/hooks.ts";
import type { TeamMemberRecord } from "../../team-records.ts";
import { EditMember } from "./edit-member.tsx";
import { MemberDetails } from "./member-details.tsx";
import classes from "./team-member.module.css";

type TeamMemberProps = {
  member: TeamMemberRecord;
  isOwnTeam: boolean;
  isCurrentUser: boolean;
  isFriend: boolean;
};

export function TeamMember({ member, isOwnTeam, isCurrentUser, isFriend }: TeamMemberProps) {
  const { userId, activityPercentage, missionPoints } = member;
  const isInEditMode = useAppSelector((state) => state.get("uiTeams").get("editMemberId") === userId);
  const look = isInEditMode && isOwnTeam ? "member-row-edit" : "member-row";
  return (
    <div className={classes[isCurrentUser ? (`${look}-self-indicator` as const) : look]}>
      <MemberDetails member={member} isFriend={isFriend} />
      <div className={classes.activity}>
        <div className={classes["progress-bar"]} style={{ width: `${activityPercentage}%` }} />
      </div>
      <div className={classes.points}>
        <span className={classes["points-icon"]}>{missionPoints}</span>
      </div>
      {isOwnTeam && <EditMember {...{ member, isCurrentUser, isFriend, isInEditMode }} />}
    </div>
  );
}
