/*
 * Shows one team as a row that opens its overview, and below it the player's friends in that team.
 * The avatar shrinks while the row is touched; the touch state comes from withTouchAnimation and
 * is set by TouchClick.
 */
import { useAppDispatch } from "#core/store/hooks.ts";
import { ShrinkAnimation } from "#ui-kit/controls/shrink-animation.tsx";
import { type TouchAnimation, withTouchAnimation } from "#ui-kit/controls/touch-animation.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { TeamAvatarAndLevel } from "../identity/team-avatar-and-level.tsx";
import { TeamDetailsStats } from "../identity/team-details-stats.tsx";
import type { TeamRecord } from "../team-records.ts";
import { TeamUiThunks } from "../team-ui-thunks.ts";
import { TeamFriends } from "./team-friends.tsx";
import classes from "./team-list-element.module.css";

/**
 * Leave friendIds out when there are none: an empty array is truthy and would still draw the row
 * of friends, with the number 0.
 */
type TeamListElementProps = {
  team: TeamRecord;
  /** The player's friends who are in it. */
  friendIds?: readonly number[];
};

export function TeamListElement({ team, friendIds }: TeamListElementProps) {
  const dispatch = useAppDispatch();
  // Shared by the box and the arrow, so both lead to the same overview.
  const show = () => dispatch(TeamUiThunks.showTeamOverviewNoMember(team.id));
  return (
    <div className={classes.box}>
      <div className={classes.row}>
        <TeamBox team={team} onAction={show} />
        <TouchClick styleCSS="round-arrow-right" onAction={show} />
      </div>
      {friendIds && <TeamFriends friendIds={friendIds} />}
    </div>
  );
}

type TeamBoxProps = { team: TeamRecord; onAction: () => void };

/**
 * The wrapper supplies the flag and its setter, so callers pass only team and onAction. TouchClick
 * calls the setter, and the flag then picks the look of ShrinkAnimation. Only the avatar is inside
 * it, so name and stats keep their size.
 */
const TeamBox = withTouchAnimation(
  ({
    team,
    onAction,
    shouldShowTouchAnimation,
    setShouldShowTouchAnimation,
  }: TeamBoxProps & TouchAnimation) => (
    <TouchClick
      nodeName="div"
      preventMouseMoveClicks
      onAction={onAction}
      touchAnimationCallback={setShouldShowTouchAnimation}
    >
      <div className={classes.team}>
        <div className={classes.avatar}>
          <ShrinkAnimation styleCSS={shouldShowTouchAnimation ? "shrink-transparent" : "idle"}>
            <div className={classes.picture}>
              <TeamAvatarAndLevel avatarUrl={team.avatarUrl} teamLevel={team.levelId} />
            </div>
          </ShrinkAnimation>
        </div>
        <div className={classes.about}>
          <h2>{team.name}</h2>
          <TeamDetailsStats teamDetailsType="team-list" teamDetails={team} />
        </div>
      </div>
    </TouchClick>
  ),
);
