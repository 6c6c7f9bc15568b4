/*
 * Lists the contributors row by row under a headline, in portions rather than all at once.
 * `withRenderDelayed` supplies two bounds, the limit of rows wanted and the index up to which they
 * may be drawn, and the rows shown are those within both. While the index lags behind the limit a
 * loader stands below the rows; once it has caught up, a button for more takes its place if
 * contributors remain. The first record sets the scale for all bars and for the points in the
 * headline, so the list has to arrive sorted.
 */
import { useEffect } from "react";
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectCurrentUserId } from "#profile/current-user-state.ts";
import { ShowMoreContributors } from "#ui-kit/lists/show-more-contributors.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { type RenderDelayed, withRenderDelayed } from "#ui-kit/scrolling/render-delayed.tsx";
import type { MissionContributorRecord } from "../../team-contest-records.ts";
import { ContributorRow } from "./contributor-row.tsx";
import classes from "./mission-ranking.module.css";

/** So many rows come with each tap. */
const STEP = 5;

type MissionRankingProps = {
  /** From the most to the least. */
  missionContributors: readonly MissionContributorRecord[];
  missionFailed: boolean;
  /**
   * Without it the headline leaves out the tooltip on the points.
   */
  teamLevel?: number;
};

/** Who has done how much for the mission. A player who is alone in it needs no ranking. */
export const MissionRanking = withRenderDelayed(
  ({
    missionContributors,
    missionFailed,
    teamLevel,
    renderDelayed,
    currentRenderLimit,
    renderUntilIndex,
  }: MissionRankingProps & RenderDelayed) => {
    const userId = useAppSelector(selectCurrentUserId);
    const elementsCount = missionContributors.length;
    // Asks for the first portion, and again whenever the number of contributors changes. It has to
    // stand above the early return, since React needs the same hooks in the same order on each
    // render.
    useEffect(
      () => renderDelayed({ elementsCount, maxRenderLimit: elementsCount }),
      [renderDelayed, elementsCount],
    );
    const [first] = missionContributors;
    // An empty list has no first place to measure by. A single contributor who isn't the player is
    // still shown.
    if (!first || (elementsCount === 1 && first.userId === userId)) return null;

    // The index counts from 0, hence the minus 1. With a limit of 5 and 12 contributors the last
    // wanted index is 4: at index 2 three rows are drawn and the loader shows, at index 4 all five
    // are there and the button follows, as 12 is more than 5.
    const isLoading = renderUntilIndex < Math.min(currentRenderLimit, elementsCount) - 1;
    const showMore = () =>
      renderDelayed({ elementsCount, maxRenderLimit: elementsCount, increaseRenderLimitBy: STEP });
    return (
      <div className={classes.ranking}>
        <Headline maxPoints={first.missionPoints} missionFailed={missionFailed} teamLevel={teamLevel} />
        {missionContributors.slice(0, Math.min(currentRenderLimit, renderUntilIndex + 1)).map((each) => (
          <ContributorRow
            key={each.userId}
            missionContributor={each}
            maxContributedCredits={first.contributedCredits}
            isCurrentUser={each.userId === userId}
            missionFailed={missionFailed}
          />
        ))}
        {isLoading && (
          <div className={classes["show-more-loader-positioner"]}>
            <LoaderContent styleCSS="loader" />
          </div>
        )}
        {!isLoading && elementsCount > currentRenderLimit && (
          <ShowMoreContributors
            text={t("overlays.teamMissionsOverview.mission.ranking.showAll")}
            showMore={showMore}
          />
        )}
      </div>
    );
  },
);

type HeadlineProps = Pick<MissionRankingProps, "missionFailed" | "teamLevel"> & {
  /** For the first place. */
  maxPoints: number;
};

/**
 * The double negations turn 0 into `false`, because React would print a bare 0. The tooltip needs
 * both values, so it is missing when the level is unknown or the first place earns no points.
 */
const Headline = ({ missionFailed, teamLevel, maxPoints }: HeadlineProps) => (
  <div className={classes["headline-row"]}>
    <div className={classes["ranking-hl"]}>{t("overlays.teamMissionsOverview.mission.ranking.title")}</div>
    <div className={classes.percentage}>
      {t("overlays.teamMissionsOverview.mission.ranking.contribution")}
      {!missionFailed && (
        <TooltipPosition type="TEAM_MISSIONS_BONUS_PERCENTAGE">
          <div className={classes.questionmark} />
        </TooltipPosition>
      )}
    </div>
    {!missionFailed && (
      <div className={classes.points}>
        {t("overlays.teamMissionsOverview.mission.ranking.points")}
        {!!teamLevel && !!maxPoints && (
          <TooltipPosition type="TEAM_MISSIONS_POINTS" data={{ teamLevel, maxPoints }}>
            <div className={classes.questionmark} />
          </TooltipPosition>
        )}
      </div>
    )}
  </div>
);
