import { ShrinkAnimation } from "#ui-kit/controls/shrink-animation.tsx";
import { type TouchAnimation, withTouchAnimation } from "#ui-kit/controls/touch-animation.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { TeamLevelStar } from "../identity/team-level-star.tsx";
import type { TeamRecord } from "../team-records.ts";
import classes from "./team-progress-tab.module.css";

type TeamProgressTabProps = { team?: TeamRecord; onAction: () => void };

/** The team's level in the title bar, and how far it is to the next one. */
export const TeamProgressTab = withTouchAnimation(
  ({
    team,
    onAction,
    shouldShowTouchAnimation,
    setShouldShowTouchAnimation,
  }: TeamProgressTabProps & TouchAnimation) => (
    <TouchClick
      nodeName="div"
      sound="button_toggle"
      onAction={onAction}
      touchAnimationCallback={setShouldShowTouchAnimation}
    >
      <ShrinkAnimation styleCSS={shouldShowTouchAnimation ? "shrink-transparent" : "idle"}>
        <div className={classes[team?.nextLevel ? "level-with-progress" : "level"]}>
          <TeamLevelStar levelId={team?.levelId} styleCSS="small" />
          {team?.nextLevel && <Progress {...team} />}
        </div>
      </ShrinkAnimation>
    </TouchClick>
  ),
);

const Progress = ({ missionPointsNeeded, missionPointsRequired }: TeamRecord) => (
  <div className={classes.track}>
    <div
      className={classes.bar}
      style={{ transform: `translateX(-${(100 * missionPointsNeeded) / missionPointsRequired}%)` }}
    />
  </div>
);
