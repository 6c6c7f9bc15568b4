import { useEffect, useState } from "react";
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { useAppSelector } from "#core/store/hooks.ts";
import type { RootState } from "#core/store/root-state.ts";
import {
  selectGameStateName,
  selectGameWrapper,
  selectIsInBonusGame,
} from "#game/bridge/game-wrapper-state.ts";
import { selectLevel } from "#profile/level-state.ts";
import { TeamMissionSelectors } from "#teams/missions/team-mission-selectors.ts";

/** What a player should hear once of playing for a team. The next touch takes it away, so it comes between two spins. */
export function TeamHints() {
  const hasContributed = useHasCome(useAppSelector(isContributor));
  const hasFailed = useHasCome(useAppSelector(isMissionOver));
  const hasLeaguePoints = useAppSelector(hasWonLeaguePoints);
  if (!useAppSelector(isBetweenSpins)) return null;
  return (
    <>
      {hasContributed && <TooltipPosition type="TEAM_MISSIONS_FIRST_CONTRIBUTION" />}
      {hasFailed && <TooltipPosition type="TEAM_MISSIONS_MISSION_FAILED" />}
      {hasLeaguePoints && <TooltipPosition type="TEAM_LEAGUE_FIRST_CONTRIBUTION" />}
    </>
  );
}

/** True once it has become so while the player was in the game. What was so before is no news. */
function useHasCome(isSo: boolean | undefined) {
  const [wasOtherwise, setWasOtherwise] = useState(false);
  useEffect(() => {
    if (isSo === false) setWasOtherwise(true);
  }, [isSo]);
  return wasOtherwise && isSo === true;
}

const isBetweenSpins = (state: RootState) =>
  selectGameStateName(state) === "BeforeSpin" &&
  !selectGameWrapper(state).brandedUI.isAutoPlay &&
  !selectIsInBonusGame(state);

/** Of the mission that the game belongs to. Nothing as long as that isn't known. */
const isContributor = (state: RootState) =>
  TeamMissionSelectors.isPlayingMissionGame(state) && TeamMissionSelectors.currentContributors(state)
    ? TeamMissionSelectors.userContributor(state) !== undefined
    : undefined;

const isMissionOver = (state: RootState) =>
  TeamMissionSelectors.isPlayingMissionGame(state)
    ? TeamMissionSelectors.current(state)?.state === "failed"
    : undefined;

/** The server tells of the points of all members. These are the player's own if a win was worth one. */
const hasWonLeaguePoints = (state: RootState) => {
  const { leaguePointsDivisor = Number.POSITIVE_INFINITY } = selectLevel(state);
  const statistics = state.get("gameStatistics");
  return (
    statistics.get("hasGainedLeaguePoints") &&
    (statistics.get("biggestSessionWin") ?? 0) >= leaguePointsDivisor
  );
};
