/*
 * Draws the top of the mission screen: the game, the words on the mission and, while it can be
 * played, the way into the game. The mission's state settles which parts appear. In "created" and
 * "started" the game card and the button both run startMission; in the other states neither is
 * offered. A failed mission shows its outcome, while the rest show the task and the credits of all
 * the goals together.
 */
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch } from "#core/store/hooks.ts";
import { KeyedCountdown } from "#lobby/cards/keyed-countdown.tsx";
import { GameHighlight } from "#lobby/highlight/game-highlight-thunks.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { PromotionCredits } from "#ui-kit/amounts/promotion-credits.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { MISSION_GOALS, type TeamMissionRecord } from "../../team-contest-records.ts";
import { MissionHeader } from "../mission-header.tsx";
import { getTask, MissionOutcome } from "../mission-outcome.tsx";
import { getMissionGameId } from "../team-mission-selectors.ts";
import { usePromotedCredits } from "../use-promoted-credits.ts";
import classes from "./mission-briefing.module.css";

type MissionProps = { mission: TeamMissionRecord };

/** The task, and the way to work on it. */
export function MissionBriefing({ mission }: MissionProps) {
  const dispatch = useAppDispatch();
  const { game, state } = mission;
  const gameId = getMissionGameId(mission);
  // The card can be tapped on this alone. The button needs a known game besides, and the countdown
  // stands under it only once the mission is "started".
  const isOpen = state === "created" || state === "started";
  const startMission = () => {
    // The card takes a tap even when the mission has no game yet, so the id may be missing here.
    // The check is for undefined alone, and an id of 0 would pass.
    if (gameId === undefined) return;
    // "as const" keeps both strings as literal types; otherwise they would widen to string when
    // spread into the call.
    const way = { gameStartOrigin: "teamMission", gameMode: "team-mission" } as const;
    dispatch(GameHighlight.highlightOrStartGame({ gameId, ...way }));
  };
  return (
    <MissionHeader
      game={game}
      onAction={isOpen ? startMission : undefined}
      aside={
        game &&
        isOpen && (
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
        )
      }
    >
      <div className={classes["mission-hl"]}>{t("overlays.teamMissionsOverview.mission.yourMission")}</div>
      {state === "failed" ? (
        <MissionOutcome
          title={t("overlays.teamMissionsOverview.mission.failed.title")}
          secondsAgo={mission.endedSecondsAgo ?? 0}
          mission={mission}
        />
      ) : (
        <Title mission={mission} />
      )}
    </MissionHeader>
  );
}

function Title({ mission }: MissionProps) {
  // Each goal counts, reached or not: rewards of 5, 10 and 20 millions make 35 millions.
  const teamBonus = MISSION_GOALS.reduce((sum, goal) => sum + mission[goal].creditReward, 0);
  // When this is undefined or 0 the plain sum is shown. Otherwise PromotionCredits gets both
  // amounts, with the plain sum as the base.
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
