/*
 * Renders one line of the ranking: place, name, picture, share, bar and points. All figures come
 * from the contributor's record, while name and picture are looked up by user id in the store and
 * may be absent at first. Two conditions change the line: a contributor who is no longer active
 * gets an icon and a dash for the points, and a failed mission drops the points column altogether.
 */
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { formatCredits, formatPercentage } from "#core/i18n/formats.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { PlayerProfileThunks } from "#profile/player-profile-thunks.ts";
import { useSelectUserProfile } from "#profile/use-select-user-profile.ts";
import { UserProfileImage } from "#ui-kit/avatars/user-profile-image.tsx";
import { TouchClickSelectableIcon } from "#ui-kit/controls/touch-click-selectable-icon.tsx";
import type { MissionContributorRecord } from "../../team-contest-records.ts";
import classes from "./contributor-row.module.css";

type ContributorRowProps = {
  missionContributor: MissionContributorRecord;
  /** Of the first place, which the bars are measured by. */
  maxContributedCredits: number;
  /**
   * Picks the highlighted background for the player's own row.
   */
  isCurrentUser: boolean;
  /**
   * The headline leaves out its points column under the same condition, so both have to change
   * together to keep the columns aligned.
   */
  missionFailed: boolean;
};

export function ContributorRow({
  missionContributor,
  maxContributedCredits,
  isCurrentUser,
  missionFailed,
}: ContributorRowProps) {
  const dispatch = useAppDispatch();
  // What remains in `contributed` are the amounts, among them `contributedCredits` for the bar and
  // `contributedPercentage` for the text.
  const { userId, memberState, position, missionPoints, ...contributed } = missionContributor;
  const profile = useSelectUserProfile(userId);
  // An unknown profile gives an empty name, so the row keeps its place and its figures.
  const name = profile?.name ?? "";
  const isMember = memberState === "active";
  // The bar is relative to the first place, unlike the printed percentage, which is the share of
  // the team's sum. With 300 credits against 400 for the first place the bar is 75 percent wide.
  // The check for 0 avoids a division that would yield `NaN` as a width.
  const barPercent = maxContributedCredits
    ? Math.floor((100 * contributed.contributedCredits) / maxContributedCredits)
    : 0;
  return (
    <div className={classes[isCurrentUser ? "contributor-row-bg" : "contributor-row"]}>
      <div className={classes.position}>{position}.</div>
      <div className={classes.name}>{name}</div>
      <div className={classes.profile}>
        <TouchClickSelectableIcon onAction={() => dispatch(PlayerProfileThunks.show(userId))}>
          <div className={classes["image-container"]}>
            <UserProfileImage
              styleCSS="simple"
              imageData={{ kind: "AvatarData", avatarUrl: profile?.avatar?.imageUrl }}
            />
          </div>
        </TouchClickSelectableIcon>
        {!isMember && (
          <TooltipPosition type="TEAM_MISSIONS_MISSION_OVERVIEW_MEMBER_LEFT" index={userId} data={{ name }}>
            <div className={classes["member-left-icon"]} />
          </TooltipPosition>
        )}
      </div>
      <div className={classes.percentage}>{formatPercentage(contributed.contributedPercentage)}%</div>
      <div className={classes["percentage-bar"]}>
        <div style={{ width: `${barPercent}%` }} />
      </div>
      {!missionFailed && (
        <div className={classes.points}>{isMember ? formatCredits(missionPoints) : "-"}</div>
      )}
    </div>
  );
}
