/*
 * Fills a whole overlay with three fixed texts, about missions, points and the bonus, and offers
 * two ways out. The close button only hides the overlay, while the main button, also reached by
 * the space bar, opens the team overlay and then hides this one. The component reads nothing from
 * the store and takes no props, so whoever opens it decides whether the player should see it.
 */
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import { TeamUiThunks } from "../team-ui-thunks.ts";
import classes from "./team-missions-info-screen.module.css";

/** In the place of a mission, for a player without a team: why one is worth it, and the way there. */
export default function TeamMissionsInfoScreen() {
  const dispatch = useAppDispatch();
  const close = () => dispatch(UiActions.hideOverlay("team-missions-info-screen"));
  // Reuses `close`, so both ways out hide the overlay by the same name. The team overlay is asked
  // for first, so it has been requested before this screen is told to go.
  const findTeam = () => {
    dispatch(TeamUiThunks.showTeamOverlay("team"));
    close();
  };
  return (
    <Background styleCSS="league-funfair">
      <CloseButton styleCSS="overlay" shouldUseSimpleButton onAction={close} />
      <VerticallyCenteredBox>
        <div className={classes["content-container"]}>
          <div className={classes["info-container"]}>
            <div className={classes.missions}>
              <h2>{t("overlays.teamMissionsNoMember.infoScreen.missions")}</h2>
            </div>
            <div className={classes.points}>
              <h2>
                <Markup text="overlays.teamMissionsNoMember.introduction.text2.title" />
              </h2>
              <p>{t("overlays.teamMissionsNoMember.introduction.text2")}</p>
            </div>
            <div className={classes.bonus}>
              <h2>{t("overlays.teamMissionsNoMember.infoScreen.bonus")}</h2>
            </div>
          </div>
          <Button styleCSS="medium" alternateKey="SPACEBAR" onAction={findTeam}>
            {t("overlays.teamMissionsNoMember.tab.join.title")}
          </Button>
        </div>
      </VerticallyCenteredBox>
    </Background>
  );
}
