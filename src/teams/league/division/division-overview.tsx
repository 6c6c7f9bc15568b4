/*
 * Lays out one division: badge, bonus table and the caller's own content in the header, with the
 * ranking and the season's dates below. It serves both the player's own division and the elite
 * one, and the optional props make the difference between them. The division, tier and team come
 * in as props, but the season is read from the store, so the dates are those of the current season
 * whichever division is passed.
 */
import type { ReactNode } from "react";
import { useAppSelector } from "#core/store/hooks.ts";
import { BackgroundSplitter } from "#ui-kit/frames/background-splitter.tsx";
import { BackgroundWithDividingLine } from "#ui-kit/frames/background-with-dividing-line.tsx";
import { Scroller } from "#ui-kit/scrolling/scroller.tsx";
import { TierBadge } from "../../identity/tier-badge.tsx";
import { type LeagueDivisionRecord, readTierKey } from "../../team-contest-records.ts";
import { selectCurrentLeague } from "../team-league-state.ts";
import { BonusConfigurationTable } from "./bonus-configuration-table.tsx";
import classes from "./division-overview.module.css";
import { DivisionRanking } from "./division-ranking.tsx";
import { SeasonInfo } from "./season-info.tsx";

type DivisionOverviewProps = {
  division: LeagueDivisionRecord;
  tierKey?: string;
  /** Of the player's team, if it plays here. */
  currentRank?: number;
  /**
   * Goes to the bonus table and to the ranking, which each look for the matching team. Without it,
   * as in the elite view, nothing is highlighted.
   */
  ownTeamId?: number;
  /** What stands beside the bonuses. */
  children: ReactNode;
};

/** A division of the running season: what there is to win, and who is ahead. */
export function DivisionOverview({
  division,
  tierKey,
  currentRank,
  ownTeamId,
  children,
}: DivisionOverviewProps) {
  const { season } = useAppSelector(selectCurrentLeague);
  // A key that yields no tier name falls back to "novice", which picks both the page's class and
  // the badge. The bonus table and the ranking still get the raw key, so getDirection sees
  // undefined there and not the fallback.
  const { tierName = "novice", divider } = readTierKey(tierKey);
  return (
    <Scroller>
      <BackgroundSplitter>
        <div className={classes[tierName]}>
          <div className={classes.header}>
            <div className={classes.medal}>
              <TierBadge
                tierName={tierName}
                divider={divider}
                rank={currentRank}
                dividerPosition="border"
                shouldRenderTitle
              />
            </div>
            <BonusConfigurationTable division={division} tierKey={tierKey} ownTeamId={ownTeamId} />
            <div className={classes.aside}>{children}</div>
          </div>
        </div>
        <BackgroundWithDividingLine styleCSS="league-bg">
          <div className={classes.ranking}>
            <DivisionRanking division={division} tierKey={tierKey} ownTeamId={ownTeamId} />
            <SeasonInfo season={season} />
          </div>
        </BackgroundWithDividingLine>
      </BackgroundSplitter>
    </Scroller>
  );
}
