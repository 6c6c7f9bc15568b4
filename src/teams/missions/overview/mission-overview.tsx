/*
 * Draws the team's current mission from the store: the briefing on top, then the progress and the
 * ranking. As long as the store has no mission, a loader takes their place, or a warning with a
 * retry if an answer was lost. Data comes in through selectors and requests go out through
 * dispatch, so a new answer shows up once the selectors return something else. What stands below
 * the ranking depends on the player's role, the room in the team and the mission's state.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { BackgroundSplitter } from "#ui-kit/frames/background-splitter.tsx";
import { BackgroundWithDividingLine } from "#ui-kit/frames/background-with-dividing-line.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { Scroller } from "#ui-kit/scrolling/scroller.tsx";
import { WarningContent } from "#ui-kit/status/warning-content.tsx";
import type { TeamMissionRecord } from "../../team-contest-records.ts";
import { TeamSelectors } from "../../team-selectors.ts";
import { TeamUiThunks } from "../../team-ui-thunks.ts";
import { LoadedRanking } from "../ranking/loaded-ranking.tsx";
import { Poke } from "../ranking/poke.tsx";
import { RankingInvite } from "../ranking/ranking-invite.tsx";
import { teamMissionActions } from "../team-mission-actions.ts";
import { TeamMissionSelectors } from "../team-mission-selectors.ts";
import { selectIsCurrentMissionLost } from "../team-mission-state.ts";
import { TeamMissionOperations } from "../team-mission-thunks.ts";
import { MissionBriefing } from "./mission-briefing.tsx";
import classes from "./mission-overview.module.css";
import { MissionProgress } from "./mission-progress.tsx";

/** What the team works for, how far it has come, and who has done how much of it. */
export function MissionOverview() {
  const mission = useAppSelector(TeamMissionSelectors.current);
  // From here on the mission is there, and the parts below take it as a prop without checking.
  if (!mission) return <MissingMission />;
  return (
    <Scroller>
      <BackgroundSplitter>
        <MissionBriefing mission={mission} />
        <BackgroundWithDividingLine styleCSS="mission-bg">
          <div className={classes["content-container"]}>
            <MissionProgress mission={mission} />
            <Ranking mission={mission} />
          </div>
        </BackgroundWithDividingLine>
      </BackgroundSplitter>
    </Scroller>
  );
}

/** It may be a while before there is one; only a lost answer leaves the player to ask again. */
function MissingMission() {
  const dispatch = useAppDispatch();
  // Neither request waits for the other, and nothing is reset here: the warning stays until the
  // selectors report a change.
  const retry = () => {
    dispatch(teamMissionActions.fetchNext());
    dispatch(TeamMissionOperations.fetchLastMission());
  };
  // The hook runs on each render, ahead of both returns, so the order of hooks stays the same
  // whichever is taken.
  if (useAppSelector(selectIsCurrentMissionLost)) {
    return (
      <WarningContent
        messageKey="overlays.partnerApps.error"
        buttonTextKey="warning.retry"
        onAction={retry}
      />
    );
  }
  return (
    <>
      <LoaderContent />
      <p>{t("overlays.teamMissionsOverview.mission.loading")}</p>
    </>
  );
}

/** Below it those who lead the team can call the others to play; who can't may bring somebody new. */
function Ranking({ mission: { id, state, summoned } }: { mission: TeamMissionRecord }) {
  const dispatch = useAppDispatch();
  const contributors = useAppSelector(TeamMissionSelectors.currentContributors);
  const role = useAppSelector(TeamSelectors.userRole);
  const missingCount = useAppSelector(TeamMissionSelectors.numbersOfUsersNotContributed);
  // The level is undefined while the current team isn't known.
  const teamLevel = useAppSelector(TeamSelectors.current)?.levelId;
  const isTeamFull = useAppSelector(TeamSelectors.isFull);
  // All three must hold. With 9 members and 2 of them in the ranking, an admin has 7 to call. Once
  // nobody is missing, the invitation can take this place.
  const canPokeMembers = (role === "admin" || role === "coadmin") && missingCount > 0 && state === "started";
  // Inviting is possible before the mission has started, unlike calling the members.
  const isOpen = state === "created" || state === "started";
  // Another mission id means another key, so React mounts LoadedRanking afresh and carries over no
  // state from the former ranking. Poke and the invitation exclude each other, and a leader with
  // members to call doesn't get the invitation even if the team has room.
  return (
    <>
      <LoadedRanking
        key={id}
        load={() => dispatch(TeamMissionOperations.awaitContributors({ id, state }))}
        missionContributors={contributors}
        missionFailed={state === "failed"}
        teamLevel={teamLevel}
        renderDelayedType="TEAM_RANKING_LIST"
      />
      {canPokeMembers && (
        <Poke
          summoned={summoned}
          numbersOfUsersNotContributed={missingCount}
          onPoke={() => dispatch(TeamMissionOperations.summonTeamMembers(id))}
        />
      )}
      {!canPokeMembers && !isTeamFull && isOpen && (
        <RankingInvite onOpenTeamInvite={() => dispatch(TeamUiThunks.openTeamInvitePopup())} />
      )}
    </>
  );
}
