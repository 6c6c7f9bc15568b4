/*
 * Shows one mission bonus, lets the player claim it and leads on from there. The bonus is read
 * from the store by its id and handed down; the parts look up the mission, the contributors and
 * the player's team themselves, by the ids it carries. Claiming runs through the store as well:
 * `Action` dispatches the claim, and the bonus comes back with another `claimState`, which changes
 * the button. If the id leads to no mission bonus, the overlay hides itself, so the parts are
 * drawn only with a bonus at hand.
 */
import { useEffect } from "react";
import { BonusClaims } from "#bonuses/bonus-claims-thunks.ts";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import { selectBonusEntities } from "#bonuses/bonuses-state.ts";
import { t } from "#core/i18n/i18n.ts";
import { getTeamMissionGoalText } from "#core/i18n/text-builders.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { BonusReward } from "#ui-kit/amounts/bonus-reward.tsx";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { ButtonBar } from "#ui-kit/controls/button-bar.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { BackgroundSplitter } from "#ui-kit/frames/background-splitter.tsx";
import { BackgroundWithDividingLine } from "#ui-kit/frames/background-with-dividing-line.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { Scroller } from "#ui-kit/scrolling/scroller.tsx";
import { TitleBar } from "#ui-kit/title-bars/title-bar.tsx";
import { TeamUiThunks } from "../../team-ui-thunks.ts";
import { MissionHeader } from "../mission-header.tsx";
import { MissionOutcome } from "../mission-outcome.tsx";
import { LoadedRanking } from "../ranking/loaded-ranking.tsx";
import { TeamMissionSelectors } from "../team-mission-selectors.ts";
import { selectMissionContributors, selectTeamMissionById } from "../team-mission-state.ts";
import { TeamMissionOperations } from "../team-mission-thunks.ts";
import { OwnResult } from "./own-result.tsx";
import { ReachedGoals } from "./reached-goals.tsx";
import classes from "./team-mission-bonus.module.css";

/** The player's part of what a goal has brought the team. Those of later goals lie below. */
export default function TeamMissionBonus({
  bonusId,
  isInEnterTransition,
}: OverlayProps<"team-mission-bonus">) {
  const dispatch = useAppDispatch();
  const bonus = useAppSelector((state) => selectBonusEntities(state).get(bonusId));
  // An unknown id gives undefined, so this one check covers both a bonus that isn't there and one
  // of another type. It also narrows `bonus` for the markup below.
  const isMissing = bonus?.type !== "team_mission";
  // The `bonusId` goes along because several of these overlays may lie on top of each other, and
  // the type alone wouldn't tell which one to hide.
  const close = () => dispatch(UiActions.hideOverlay("team-mission-bonus", { bonusId }));
  // Hiding changes the store, which must not happen during rendering. The call is written out
  // instead of using `close`, which is a new function at each render and would start the effect
  // again each time.
  useEffect(() => {
    if (isMissing) dispatch(UiActions.hideOverlay("team-mission-bonus", { bonusId }));
  }, [dispatch, isMissing, bonusId]);
  // Until the overlay has come in, only the loader is drawn. `Ranking` isn't mounted before that,
  // so its loading doesn't start during the transition.
  return (
    <Background>
      <TitleBar currencyType="credits" onClose={close}>
        {t("overlays.teamMissions.bonus.titleBar")}
      </TitleBar>
      {isMissing || isInEnterTransition ? (
        <LoaderContent />
      ) : (
        <Scroller>
          <BackgroundSplitter>
            <Goal bonus={bonus} />
            <BackgroundWithDividingLine styleCSS="mission-bg">
              <div className={classes["content-container"]}>
                <OwnResult {...bonus} />
                <div className={classes.action}>
                  <Action bonus={bonus} onClose={close} />
                </div>
                <Ranking bonus={bonus} />
              </div>
            </BackgroundWithDividingLine>
          </BackgroundSplitter>
        </Scroller>
      )}
    </Background>
  );
}

type BonusProps = { bonus: BonusRecord<"team_mission"> };

function Goal({ bonus: { missionId, goalKey, awardedSecondsAgo } }: BonusProps) {
  // May be undefined, as the bonus can outlive what the store knows of its mission. Title and time
  // come from the bonus itself and are shown anyway.
  const mission = useAppSelector(selectTeamMissionById(missionId));
  return (
    <MissionHeader game={mission?.game}>
      <MissionOutcome
        title={getTeamMissionGoalText(goalKey)}
        secondsAgo={awardedSecondsAgo}
        mission={mission}
      />
      <ReachedGoals goalKey={goalKey} />
    </MissionHeader>
  );
}

function Action({ bonus, onClose }: BonusProps & { onClose: () => void }) {
  const dispatch = useAppDispatch();
  const { id, claimState, credits, baseCredits, missionId, goalKey } = bonus;
  // Without a current mission this compares undefined with the id and is false, so the player gets
  // the plain OK.
  const isCurrentMission = useAppSelector(TeamMissionSelectors.current)?.id === missionId;
  // Covers the time before the claim and the claim under way: the same bar stays and only turns to
  // loading at "CLAIMING".
  if (claimState !== "CLAIMED") {
    return (
      <ButtonBar
        label={t("common.claim")}
        loading={claimState === "CLAIMING"}
        onAction={() => dispatch(BonusClaims.claimMission(id))}
      >
        <BonusReward credits={credits} baseCredits={baseCredits} />
      </ButtonBar>
    );
  }
  // The next mission is offered only for the final goal of the mission that is still the current
  // one. For the second goal, or for the final goal of an older mission, the button just closes
  // the overlay.
  return (
    <div className={classes.claimed}>
      <CreditsWithCoin credits={credits} styleCSS="medium-coin" />
      {isCurrentMission && goalKey === "finalGoal" ? (
        <Button
          styleCSS="medium"
          onAction={() => dispatch(TeamUiThunks.getNextMissionAfterFinalGoalBonus(id))}
        >
          {t("overlays.teamMissionsOverview.mission.button.nextMission")}
        </Button>
      ) : (
        <Button styleCSS="medium" onAction={onClose}>
          {t("common.ok")}
        </Button>
      )}
    </div>
  );
}

function Ranking({ bonus: { missionId, goalKey, teamId } }: BonusProps) {
  const dispatch = useAppDispatch();
  // Kept by mission and then by goal, so the bonuses of one mission each have their own list. It
  // is undefined until that mission's contributors are known.
  const contributors = useAppSelector(selectMissionContributors(missionId))?.[goalKey];
  // Compared with the team that won the bonus, which need not be the player's team any more. After
  // a change of team, or without one, the hint appears above the ranking.
  const isCurrentTeam = useAppSelector(selectCurrentUserTeamId) === teamId;
  return (
    <>
      {!isCurrentTeam && (
        <p className={classes.hint}>{t("overlays.teamMissionsOverview.mission.win.old.hint")}</p>
      )}
      <LoadedRanking
        load={() => dispatch(TeamMissionOperations.fetchMissionContributorsByGoal(missionId, goalKey))}
        missionContributors={contributors}
        missionFailed={false}
        renderDelayedType="TEAM_RANKING_LIST"
      />
    </>
  );
}
