/*
 * Lists the members of a team below a header with counts and explained columns. The members come
 * from the store, and until they are there a loader or, after a failed fetch, a retry takes their
 * place. In the own team the player's row is taken out and drawn first, outside the gradual
 * rendering. The remaining rows appear step by step: `renderDelayed` is told how many there are,
 * and the limit and index that come back as props decide how many are drawn.
 */
import { type ReactNode, useEffect } from "react";
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { FriendsSelectors } from "#friends/friends-selectors.ts";
import { selectCurrentUserId } from "#profile/current-user-state.ts";
import { ShowMoreContributors } from "#ui-kit/lists/show-more-contributors.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { type RenderDelayed, withRenderDelayed } from "#ui-kit/scrolling/render-delayed.tsx";
import type { TeamRecord } from "../../team-records.ts";
import { selectMembersForTeam, selectTeamsState } from "../../teams-state.ts";
import { MissingTeam } from "../missing-team.tsx";
import { InviteHint } from "./invite-hint.tsx";
import { TeamMember } from "./team-member.tsx";
import classes from "./team-members.module.css";

/**
 * How many further rows one tap on the button below the list asks for.
 */
const MORE_ROWS = 5;

type TeamMembersProps = RenderDelayed & { team: TeamRecord; isOwnTeam: boolean };

/** Who is in the team, and how much each does for it. In the own team the player comes first. */
export const TeamMembers = withRenderDelayed(function TeamMembers({
  team,
  isOwnTeam,
  renderDelayed,
  currentRenderLimit,
  renderUntilIndex,
}: TeamMembersProps) {
  const members = useAppSelector(selectMembersForTeam(team.id));
  // Tells a failed fetch from one that is still running, since the members are undefined in both
  // cases.
  const isMissing = useAppSelector((state) => selectTeamsState(state).missing.has(team.id));
  const userId = useAppSelector(selectCurrentUserId);
  const friendIds = useAppSelector(FriendsSelectors.friendIds);
  // Stays undefined in another team, while the list is loading, and when the list doesn't hold the
  // player.
  const userMember = isOwnTeam ? members?.find((member) => member.userId === userId) : undefined;
  // Compares by identity with the record found above. If that is undefined nothing is taken out,
  // so no member gets lost or appears twice.
  const others = members?.filter((member) => member !== userMember) ?? [];
  // Counts without the player, whose row is drawn apart. With 12 members including the player it
  // is 11.
  const size = { elementsCount: others.length, maxRenderLimit: others.length };
  const { elementsCount } = size;
  // Starts the drawing again when the number of rows changes. The effect depends on the number and
  // not on `size`, which is a new object on each render and would run it every time.
  useEffect(
    () => renderDelayed({ elementsCount, maxRenderLimit: elementsCount }),
    [renderDelayed, elementsCount],
  );
  // The index counts from 0, hence the minus 1. With 20 others, a limit of 10 and an index of 4, 4
  // < 9 holds: five rows and a loader show. At index 9 the ten rows are complete, and since 20 >
  // 10 the button for more appears.
  const isDrawing = renderUntilIndex < Math.min(currentRenderLimit, elementsCount) - 1;
  return (
    <div className={classes["team-members-container"]}>
      <Headings team={team} isOwnTeam={isOwnTeam} />
      {!members && (
        <div className={classes["loader-position"]}>
          {isMissing ? <MissingTeam teamId={team.id} /> : <LoaderContent styleCSS="loader" />}
        </div>
      )}
      {userMember && <TeamMember member={userMember} isOwnTeam isCurrentUser isFriend={false} />}
      {others.slice(0, Math.min(currentRenderLimit, renderUntilIndex + 1)).map((member) => (
        <TeamMember
          key={member.userId}
          member={member}
          isOwnTeam={isOwnTeam}
          isCurrentUser={false}
          isFriend={friendIds.includes(member.userId)}
        />
      ))}
      {isDrawing && (
        <div className={classes["show-more-loader-positioner"]}>
          <LoaderContent styleCSS="loader" />
        </div>
      )}
      {!isDrawing && elementsCount > currentRenderLimit && (
        <ShowMoreContributors
          text={t("overlays.teamMissionsOverview.team.members.showAll")}
          showMore={() => renderDelayed({ ...size, increaseRenderLimitBy: MORE_ROWS })}
        />
      )}
    </div>
  );
});

/**
 * Stands above the list even while the members load, as its numbers come from the team record. The
 * range of levels is for players outside the team, the invitation for those in it.
 */
function Headings({ team, isOwnTeam }: Pick<TeamMembersProps, "team" | "isOwnTeam">) {
  // With 17 of 20 places taken the header shows 17/20, and in the own team the hint offers 3
  // places. In a full team the hint is left out.
  const { currentMemberCount, maxMemberCount, minUserLevelId, maxUserLevelId } = team;
  return (
    <>
      <div className={classes.header}>
        <h2>{t("overlays.teamMissionsOverview.team.Members")}</h2>
        <Explained type="TEAM_MISSIONS_MEMBERS_MEMBER_COUNT">
          <span className={classes.members}>{`${currentMemberCount}/${maxMemberCount}`}</span>
        </Explained>
        {!isOwnTeam && (
          <Explained type="TEAM_MISSIONS_MEMBERS_USER_LEVEL">
            <span className={classes.level}>{`${minUserLevelId}-${maxUserLevelId}`}</span>
          </Explained>
        )}
        {isOwnTeam && maxMemberCount > currentMemberCount && (
          <InviteHint remainingSlots={maxMemberCount - currentMemberCount} />
        )}
      </div>
      <div className={classes[isOwnTeam ? "headlines-with-actions" : "headlines"]}>
        <div className={classes.activity}>
          <Explained type="TEAM_MISSIONS_MEMBERS_ACTIVITY">
            {t("overlays.teamMissionsOverview.team.activity")}
          </Explained>
        </div>
        <div className={classes["mission-points"]}>
          <Explained type="TEAM_MISSIONS_MEMBERS_MISSION_POINTS">
            {t("overlays.teamMissionsOverview.team.missionPoints")}
          </Explained>
        </div>
      </div>
    </>
  );
}

type ExplainedProps = {
  /**
   * Spells out the four tooltip types, so a misspelt one doesn't compile.
   */
  type: `TEAM_MISSIONS_MEMBERS_${"MEMBER_COUNT" | "USER_LEVEL" | "ACTIVITY" | "MISSION_POINTS"}`;
  children: ReactNode;
};

/**
 * The question mark follows the content and carries the tooltip, so the content itself stays as it
 * is.
 */
const Explained = ({ type, children }: ExplainedProps) => (
  <>
    {children}
    <TooltipPosition type={type}>
      <span className={classes.questionmark} />
    </TooltipPosition>
  </>
);
