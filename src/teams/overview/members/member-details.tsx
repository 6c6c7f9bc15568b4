/*
 * Draws the left part of a member's row: the avatar, and beside it the name, the tags and the time
 * since joining. Name and tags form one tap target that dispatches the thunk for the player's
 * profile. The profile comes from the store by user id, while role and days come from the member
 * record.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { PlayerProfileThunks } from "#profile/player-profile-thunks.ts";
import { useSelectUserProfile } from "#profile/use-select-user-profile.ts";
import { UserProfile } from "#ui-kit/avatars/user-profile.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { TeamRoleTag } from "../../identity/team-role-tag.tsx";
import type { TeamMemberRecord } from "../../team-records.ts";
import classes from "./member-details.module.css";

/** A member's face, name and standing, which lead to the profile. */
export function MemberDetails({ member, isFriend }: { member: TeamMemberRecord; isFriend: boolean }) {
  const dispatch = useAppDispatch();
  const { userId, role, daysSinceJoined } = member;
  // Until the profile is there the name is empty, but the row and its tap target are drawn all the
  // same.
  const name = useSelectUserProfile(userId)?.name ?? "";
  return (
    <div className={classes.user}>
      <UserProfile userId={userId} styleCSS="extra-small" />
      <TouchClick nodeName="span" onAction={() => dispatch(PlayerProfileThunks.show(userId))}>
        <span className={classes["user-infos"]}>
          <span className={classes.name}>{name}</span>
          {(role !== "member" || isFriend) && (
            <span>
              <TeamRoleTag memberRole={role} />
              {isFriend && <span className={classes.friend}>{t("friend")}</span>}
            </span>
          )}
          <span className={classes.days}>{getJoinedText(daysSinceJoined)}</span>
        </span>
      </TouchClick>
    </div>
  );
}

/**
 * 0 and 1 have texts of their own, and other values are filled in: 12 goes into the text for
 * several days.
 */
function getJoinedText(days: number) {
  if (days === 0) return t("overlays.teamMissionsOverview.team.member.sinceToday");
  return days === 1
    ? t("overlays.teamMissionsOverview.team.member.sinceDay")
    : t("overlays.teamMissionsOverview.team.member.sinceDays", { days });
}
