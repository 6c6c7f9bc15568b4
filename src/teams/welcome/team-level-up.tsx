/*
 * Celebrates the new level of the player's current team, with its picture and name, a star for the
 * level and the number of members it may now have. All of it is read from the store at render
 * time, and no level is passed in, so the screen shows whatever the store holds then. The button,
 * also reached by the space bar, is the only control here and does no more than hide the overlay.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { AnimatedRays } from "#ui-kit/effects/animated-rays.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import { TeamAvatarImage } from "../identity/team-avatar-image.tsx";
import { TeamLevelStar } from "../identity/team-level-star.tsx";
import { TeamSelectors } from "../team-selectors.ts";
import classes from "./team-level-up.module.css";

/** The player's team has risen, and has room for more members. */
export default function TeamLevelUp() {
  const dispatch = useAppDispatch();
  // There may be no team in the store, hence the `?.` below: the name and the member count then
  // stay empty and the button still works. The picture takes undefined but not null, so `??
  // undefined` turns a null address into a missing one.
  const team = useAppSelector(TeamSelectors.current);
  return (
    <Background styleCSS="level-up">
      <VerticallyCenteredBox>
        <div className={classes["content-container"]}>
          <div className={classes.team}>
            <div className={classes.avatar}>
              <TeamAvatarImage avatarUrl={team?.avatarUrl ?? undefined} />
            </div>
            <div className={classes["team-name"]}>{team?.name}</div>
          </div>
          <div className={classes["title-container"]}>
            <span className={classes["title-left"]}>{t("overlays.levelUp.titleLeft")}</span>
            <div className={classes.star}>
              <AnimatedRays styleCSS="yellow-rotated" />
              <TeamLevelStar levelId={team?.levelId} />
            </div>
            <span className={classes["title-right"]}>{t("overlays.levelUp.titleRight")}</span>
          </div>
          <h2 className={classes["members-hl"]}>{t("popup.teamLevel.progress.member.slots")}</h2>
          <div className={classes.members}>{team?.maxMemberCount}</div>
          <Button
            styleCSS="medium"
            alternateKey="SPACEBAR"
            onAction={() => dispatch(UiActions.hideOverlay("team-level-up"))}
          >
            {t("common.ok")}
          </Button>
        </div>
      </VerticallyCenteredBox>
    </Background>
  );
}
