/*
 * Renders one team of a ranking with its rank, avatar, name, members and points, all taken from
 * the ranking record. The own team gets the highlighted class and a plain name, while the name of
 * another team is wrapped in a control that dispatches showTeam.
 */
import { formatCredits } from "#core/i18n/formats.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { TeamAvatarImage } from "../../identity/team-avatar-image.tsx";
import type { LeagueRankingRecord } from "../../team-contest-records.ts";
import { TeamUiThunks } from "../../team-ui-thunks.ts";
import { getLuckyMark } from "../league-division.ts";
import classes from "./ranking-row.module.css";

type RankingRowProps = { ranking: LeagueRankingRecord; ownTeamId?: number };

/** A team's place in its division. A tap on another team shows it. */
export function RankingRow({ ranking, ownTeamId }: RankingRowProps) {
  const dispatch = useAppDispatch();
  const { rank, leaguePoints, currentMemberCount, maxMemberCount, teamProfile } = ranking;
  // The plain id decides whether the row is the player's own; showTeam is given both ids.
  const { teamId, hashedTeamId, name, avatarUrl } = teamProfile;
  // False for each row when no own id is given, so in the elite division every team can be tapped.
  const isOwn = teamId === ownTeamId;
  // Built once, as it is used either bare or inside TouchClick. TouchClick is told to be a span
  // too, since a block element isn't allowed within the span around it.
  const team = (
    <span>
      <span className={classes.avatar}>
        <TeamAvatarImage avatarUrl={avatarUrl ?? undefined} />
      </span>
      <span className={classes.name}>{name}</span>
    </span>
  );
  return (
    <div className={classes[isOwn ? "team-row-self-indicator" : "team-row"]}>
      <span className={classes.rank}>
        {rank}
        <sup>{getLuckyMark(ranking)}</sup>
      </span>
      <span className={classes.team}>
        {isOwn ? (
          team
        ) : (
          <TouchClick nodeName="span" onAction={() => dispatch(TeamUiThunks.showTeam(teamId, hashedTeamId))}>
            {team}
          </TouchClick>
        )}
      </span>
      <span className={classes.members}>{`${currentMemberCount}/${maxMemberCount}`}</span>
      <span className={classes.points}>{formatCredits(leaguePoints)}</span>
    </div>
  );
}
