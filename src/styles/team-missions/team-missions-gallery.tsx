/*
 * Shows the looks of the team missions with fixed sample values: reached goals, goal boxes, the
 * tour's picture, reward bubbles, the column of the team screens and role tags. Each section
 * passes a map to `Specimens` and looks up classes by the key that comes back. Most maps are the
 * sheets' own, but goals and bubbles need one made here, since their sheets also hold the classes
 * of inner parts.
 */
import { formatCredits } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { Specimens } from "#gallery/specimens.tsx";
import stats from "./progress-stats.module.css";
import goalBox from "./shared-box.module.css";
import container from "./shared-team-missions-container.module.css";
import checkedIcon from "./team-mission-checked-icon.module.css";
import classes from "./team-missions-gallery.module.css";
import roleTag from "./team-role-tag.module.css";

/**
 * Each key is itself a class of `progress-stats.module.css`, for the bubble as a whole. Its pair
 * names the classes for the coins and the points inside, in that order. `as const` keeps the names
 * as literal types, so that `stats[coins]` is checked against the sheet's keys.
 */
const bubbles = {
  "progress-stats-firstGoal": ["coins-icon", "points-icon"],
  "progress-stats-secondGoal": ["promotion-coin", "points-icon"],
  "progress-stats-finalGoal": ["coins-icon-failed", "points-icon-failed"],
} as const;

/**
 * Only the six keys that stand for a whole box. The same sheet has parts such as `progress-bar`,
 * `description` and `point`, which would make no sense as goals.
 */
const { firstGoal, secondGoal, finalGoal, spin_more, win_more, bet_more } = goalBox;
/**
 * A map again, as `Specimens` takes one and the function below looks up the class with the key. A
 * new goal has to be added in both lines.
 */
const goals = { firstGoal, secondGoal, finalGoal, spin_more, win_more, bet_more };

/**
 * The goal boxes are all shown with the bar at 60% and one of three points completed. For the
 * tour, the map passed on serves for its key alone, and the class comes from `goalBox`.
 */
export default function TeamMissionsGallery() {
  return (
    <>
      <Specimens title="Goals that a team has reached" of={checkedIcon}>
        {(goal) => <div className={checkedIcon[goal]} />}
      </Specimens>
      <Specimens title="Goals while the game loads" of={goals}>
        {(goal) => (
          <div className={classes.loading}>
            <div className={goals[goal]}>
              <div className={goalBox["progress-bar"]}>
                <span style={{ width: "60%" }} />
              </div>
              <div className={goalBox.description}>
                {t("overlays.teamMissionsOverview.mission.yourMission")}
              </div>
            </div>
            <div className={goalBox["points-container"]}>
              <div className={goalBox["point-completed"]} />
              <div className={goalBox.point} />
              <div className={goalBox.point} />
            </div>
          </div>
        )}
      </Specimens>
      <Specimens title="The way of a tour" of={{ "tour-progress-image": "" }}>
        {(look) => <div className={goalBox[look]} />}
      </Specimens>
      <Specimens title="What a mission brings" of={bubbles}>
        {(bubble) => {
          // The sample amounts belong together: 12.5% of 999,999,999 is 124,999,999.875, which is
          // given below without its fraction. They are written out, so a change to one needs a
          // change to the others.
          const [coins, points] = bubbles[bubble];
          return (
            <div className={`${stats[bubble]} ${classes.stats}`}>
              <div className={stats.flexbox}>
                <div className={stats.bonus}>
                  {t("overlays.teamMissionsOverview.mission.teamBonusColon")}{" "}
                  <span className={stats[coins]}>{formatCredits(999_999_999)}</span>
                </div>
                <div className={stats.points}>
                  {t("overlays.teamMissionsOverview.mission.missionPointsColon")}{" "}
                  <span className={stats[points]}>1200</span>
                </div>
              </div>
              <div className={stats["own-stats"]}>
                <div className={stats.flexbox}>
                  <div className={stats.bonus}>
                    {t("overlays.teamMissionsOverview.mission.personal.share.bonus", { percentage: "12.5" })}{" "}
                    <span className={stats["own-coins"]}>{formatCredits(124_999_999)}</span>
                  </div>
                  <div className={stats.points}>
                    <span className={stats["own-points"]}>240</span>
                  </div>
                </div>
              </div>
            </div>
          );
        }}
      </Specimens>
      <Specimens title="The column of the team screens" of={container}>
        {(look) => (
          <div className={container[look]}>
            <h1>{t("overlays.teamMissionsOverview.mission.yourMission")}</h1>
            <h2>{t("overlays.teamMissionsOverview.mission.nextMission")}</h2>
          </div>
        )}
      </Specimens>
      <Specimens title="Who a member is" of={roleTag}>
        {(look) => (
          <div>
            <span className={roleTag[look]}>{t("overlays.teamMissionsOverview.team.coAdmin.title")}</span>
            Maximiliane von Hohenstein
          </div>
        )}
      </Specimens>
    </>
  );
}
