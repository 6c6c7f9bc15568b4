import { MISSION_GOALS, type TeamMissionRecord } from "#core/data/team-records.ts";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { getMissionTimeText } from "#core/i18n/text-builders.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { GameCard } from "#lobby/cards/game-card.tsx";
import { KeyedCountdown } from "#lobby/cards/keyed-countdown.tsx";
import { GameHighlight } from "#lobby/highlight/game-highlight-thunks.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { PromotionCredits } from "#ui-kit/amounts/promotion-credits.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { MissionGameBackgroundHeader } from "#ui-kit/frames/mission-game-background-header.tsx";
import { getTask, MissionTask } from "../mission-task.tsx";
import { getMissionGameId } from "../team-mission-selectors.ts";
import classes from "./mission-briefing.module.css";
import { usePromotedCredits } from "./use-promoted-credits.ts";

type MissionProps = { mission: TeamMissionRecord };

/** The task, and the way to work on it. */
export function MissionBriefing({ mission }: MissionProps) {
  const dispatch = useAppDispatch();
  const { game, state } = mission;
  const gameId = getMissionGameId(mission);
  const isOpen = state === "created" || state === "started";
  const startMission = () => {
    if (gameId === undefined) return;
    const way = { gameStartOrigin: "teamMission", gameMode: "team-mission" } as const;
    dispatch(GameHighlight.highlightOrStartGame({ gameId, ...way }));
  };
  return (
    <MissionGameBackgroundHeader game={game}>
      <div className={classes.game}>
        <GameCard gameId={gameId} onAction={isOpen ? startMission : undefined} />
      </div>
      <div className={classes.header}>
        <div className={classes["mission-hl"]}>{t("overlays.teamMissionsOverview.mission.yourMission")}</div>
        {state === "failed" ? <FailedTitle mission={mission} /> : <Title mission={mission} />}
      </div>
      {game && isOpen && (
        <div className={classes["timer-and-button"]}>
          <Button styleCSS="green" onAction={startMission}>
            {t("overlays.teamMissionsOverview.mission.button.play")}
          </Button>
          {state === "started" && (
            <KeyedCountdown
              countdownKey="TEAM_MISSION"
              styleCSS="team-mission-briefing"
              secondsRemaining={mission.secondsRemaining ?? 0}
            />
          )}
        </div>
      )}
    </MissionGameBackgroundHeader>
  );
}

function Title({ mission }: MissionProps) {
  const teamBonus = MISSION_GOALS.reduce((sum, goal) => sum + mission[goal].creditReward, 0);
  const promotedBonus = usePromotedCredits(teamBonus);
  return (
    <>
      <h1>
        <Markup text="overlays.teamMissionsOverview.mission.goal.title2" values={getTask(mission)} />
      </h1>
      <div className={classes["team-bonus"]}>
        <span className={classes.text}>{t("overlays.teamMissionsOverview.mission.teamBonusColon")}</span>
        {promotedBonus ? (
          <PromotionCredits
            baseCredits={teamBonus}
            promotionCredits={promotedBonus}
            oldValuePosition="bottom"
          />
        ) : (
          <CreditsWithCoin credits={teamBonus} />
        )}
      </div>
    </>
  );
}

const FailedTitle = ({ mission }: MissionProps) => (
  <>
    <h1>
      {t("overlays.teamMissionsOverview.mission.failed.title")}
      <span className={classes.note}>{getMissionTimeText(mission.endedSecondsAgo ?? 0)}</span>
    </h1>
    <div className={classes["mission-title-small"]}>
      <MissionTask mission={mission} />
    </div>
  </>
);
