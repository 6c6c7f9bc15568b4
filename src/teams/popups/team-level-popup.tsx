/*
 * Shows the current team's progress to its next level, or congratulates it when there is none.
 * Both views read the same team from the store, so new points appear while the popup is open.
 * Without a team nothing is drawn.
 */
import { formatCredits } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { LevelUpProgressBar } from "#ui-kit/frames/level-up-progress-bar.tsx";
import { PopupFooter } from "#ui-kit/popups/footers/popup-footer.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { TeamLevelStar } from "../identity/team-level-star.tsx";
import { TeamSelectors } from "../team-selectors.ts";
import classes from "./team-level-popup.module.css";

/** How far it is to the team's next level, and what that brings. */
export default function TeamLevelPopup() {
  const dispatch = useAppDispatch();
  const team = useAppSelector(TeamSelectors.current);
  const close = () => dispatch(UiActions.hidePopup("team-level"));
  // Placed after the hooks, which must run on every render, and before the team's fields are read.
  if (!team) return null;
  const { levelId, nextLevel, missionPointsRequired, missionPointsNeeded } = team;
  // A missing next level stands for the highest one. This return also narrows the type, so the
  // code below can read the rewards without a check. This view is closed by its close button, the
  // other by its main button.
  if (!nextLevel) {
    return (
      <PopupShellNew
        styles={classes}
        styleCSS="popup-yellow"
        onActionCloseBtn={close}
        footer={<PopupFooter footerType="TEAM_LEAGUE" />}
      >
        <h1>{t("common.congratulations")}</h1>
        <div className={classes["max-level-container"]}>
          <span className={classes["max-level-rays-1"]} />
          <span className={classes["max-level-rays-2"]} />
          <TeamLevelStar levelId={levelId} />
        </div>
        <div className={classes["info-max-level"]}>{t("popups.xp.team.maxLevel.description")}</div>
      </PopupShellNew>
    );
  }
  // The reward is the new total of places, not the increase: from 20 members to 25 gives a gain of
  // 5. At 0 the whole reward section is left out.
  const gain = nextLevel.rewards.maxMemberCount - team.maxMemberCount;
  // The store holds the points still missing, whereas the bar wants those already earned: 120
  // required and 30 needed give 90.
  return (
    <PopupShellNew styles={classes} styleCSS="popup-custom-bg" buttonTextKey="common.ok" onAction={close}>
      <h1>{t("popup.level.progress.title")}</h1>
      <LevelUpProgressBar
        type="team"
        levelId={levelId}
        nextLevelId={nextLevel.id}
        pointsRequired={missionPointsRequired}
        points={missionPointsRequired - missionPointsNeeded}
      />
      <div className={classes["needed-points"]}>
        {t("popup.level.progress.remaining.points", { number: formatCredits(missionPointsNeeded) })}
      </div>
      {gain !== 0 && (
        <>
          <div className={classes["sub-headline"]}>{t("popup.level.progress.reward")}</div>
          <div className={classes["info-row"]}>
            <span>{t("popup.teamLevel.progress.member.slots")}</span>
            <span className={classes.value}>+ {gain}</span>
          </div>
        </>
      )}
    </PopupShellNew>
  );
}
