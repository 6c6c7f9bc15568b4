/*
 * Shows team pieces side by side for looking at: the level star at several levels, and three form
 * fragments built straight from the style sheets that the team forms use. Both groups go through
 * Specimens, whose child function receives a key and looks up the value or the finished element in
 * the same object. The fragments are markup alone, and the button has no handler, so nothing here
 * creates or changes a team.
 */
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { Specimens } from "#gallery/specimens.tsx";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { LoaderContent } from "#ui-kit/status/loader-content.tsx";
import { WarningWithInfo } from "#ui-kit/status/warning-with-info.tsx";
import avatarAndName from "./avatar-and-name.module.css";
import createOrEditTeam from "./create-or-edit-team.module.css";
import { TeamLevelStar } from "./identity/team-level-star.tsx";
import newTeamInfo from "./new-team-info.module.css";
import visibility from "./visibility.module.css";

/**
 * Each key is the label and each value the level handed to the star. The undefined entry covers a
 * team whose level hasn't arrived. Keys that look like whole numbers are enumerated first and in
 * ascending order, so listing this object gives 7, 42, 120 and then "not known yet", whatever the
 * order written here.
 */
const levels = { "not known yet": undefined, "7": 7, "42": 42, "120": 120 };

export default function TeamFormsGallery() {
  // Built during rendering, so that t() runs when the gallery is drawn. At module level it would
  // run on import, perhaps before the texts are loaded.
  const forms = {
    "creating a team": (
      <div className={createOrEditTeam["content-container"]}>
        <div className={createOrEditTeam.warning}>
          <h2>
            <Markup text="overlays.teamMissionsNoMember.create.leaveGame" />
          </h2>
          <div className={createOrEditTeam["warning-info"]}>
            <WarningWithInfo message={t("overlays.teamMissionsNoMember.create.not.enough.credits")} />
          </div>
          <Button>{t("popups.tooLittleMoney.shop")}</Button>
        </div>
        <div className={createOrEditTeam["inactive-content"]}>
          <div className={avatarAndName.box}>
            <h2>{t("overlays.teamMissionsNoMember.create.accessability.title")}</h2>
            <div className={avatarAndName["avatar-loader"]}>
              <LoaderContent styleCSS="loader" />
            </div>
          </div>
          <div className={createOrEditTeam["create-team-info-bottom"]}>
            <Markup
              text="overlays.teamMissionsNoMember.create.costs.title2"
              spans={{ credits: () => <CreditsWithCoin credits={2_500_000} styleCSS="medium-coin" /> }}
            />
          </div>
        </div>
      </div>
    ),
    "who may join": (
      <div className={createOrEditTeam["content-container"]}>
        <div className={visibility.box}>
          <h2>{t("overlays.teamMissionsNoMember.create.accessability.title")}</h2>
          <div className={visibility.list}>
            <div className={visibility["icon-lock-open"]}>
              {t("overlays.teamMissionsNoMember.create.accessability.open.text")}
            </div>
          </div>
          <div className={visibility.list}>
            <div className={visibility["icon-lock-closed"]}>
              {t("overlays.teamMissionsNoMember.create.accessability.closed.text")}
              <div className={visibility.subtext}>
                {t("overlays.teamMissionsNoMember.create.not.enough.credits")}
              </div>
            </div>
          </div>
        </div>
      </div>
    ),
    "what a team brings": (
      <div className={createOrEditTeam["content-container"]}>
        <div className={newTeamInfo.box}>
          <div className={newTeamInfo.list}>
            <div className={newTeamInfo.bullet}>
              <div className={newTeamInfo["icon-members"]} />
            </div>
            <div>{t("overlays.teamMissionsNoMember.create.accessability.open.text")}</div>
          </div>
        </div>
      </div>
    ),
  };
  // Every level is drawn twice, at the default size and as the small variant, so that a change to
  // the star's styles can be compared at both.
  return (
    <>
      <Specimens title="A team's level" of={levels}>
        {(level) => (
          <>
            <TeamLevelStar levelId={levels[level]} />
            <TeamLevelStar levelId={levels[level]} styleCSS="small" />
          </>
        )}
      </Specimens>
      <Specimens title="Forms" of={forms}>
        {(form) => forms[form]}
      </Specimens>
    </>
  );
}
