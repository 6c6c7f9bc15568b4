/*
 * Lays out a team's league medal, mission count and members in one row, for a profile or for a
 * list of teams. The type given also names the CSS class, and only the list adds the rewarded
 * credits.
 */
import type { TeamProfileRecord } from "#profile/profile-records.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import type { TeamRecord } from "../team-records.ts";
import { LeagueMedal } from "./league-medal.tsx";
import classes from "./team-details-stats.module.css";

/**
 * The teamDetailsType tells the two records apart, so rewardedCredits can be read once it is known
 * to be "team-list".
 */
type TeamDetailsStatsProps =
  | { teamDetailsType: "profile"; teamDetails: TeamProfileRecord }
  /** Among other teams, where it also counts what the missions have brought. */
  | { teamDetailsType: "team-list"; teamDetails: TeamRecord };

/** Where a team stands: its place in the league, its missions, its members. */
export function TeamDetailsStats({ teamDetailsType, teamDetails }: TeamDetailsStatsProps) {
  // The default covers only an undefined count. Three members of twenty show as "3/20".
  const { tierKey, rank, missionCompletedCount = 0, currentMemberCount, maxMemberCount } = teamDetails;
  return (
    <div className={classes[teamDetailsType]}>
      <LeagueMedal tierKey={tierKey} rank={rank} styleCSS="medium" />
      <span className={classes.missions}>{missionCompletedCount}</span>
      <span className={classes.members}>{`${currentMemberCount}/${maxMemberCount}`}</span>
      {teamDetailsType === "team-list" && (
        <span className={classes.credits}>
          <CreditsWithCoin
            credits={teamDetails.rewardedCredits ?? 0}
            styleCSS="medium-coin"
            formatCreditsInMio
          />
        </span>
      )}
    </div>
  );
}
