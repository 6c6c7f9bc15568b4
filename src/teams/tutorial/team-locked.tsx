/*
 * Shows what teams do and, below it, the one thing that still keeps the player out. While the
 * feature is locked that is the needed level; after that it is a button to register. Both the
 * button and the close button end in the same closing of the overlay.
 */
import { isGuestAccount } from "#accounts/connect/profiles-state.ts";
import { wayTo } from "#chrome/inbound/inbound-records.ts";
import { t } from "#core/i18n/i18n.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { LevelStar } from "#ui-kit/avatars/level-star.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import { TeamMissionSelectors } from "../missions/team-mission-selectors.ts";
import classes from "./team-locked.module.css";
import { WhatTeamsDo } from "./what-teams-do.tsx";

/** What teams are like, for a player who is still too new or has no account to keep. */
export default function TeamLocked() {
  const dispatch = useAppDispatch();
  const isLocked = useAppSelector(TeamMissionSelectors.isFeatureLocked);
  const isGuest = useAppSelector(isGuestAccount);
  const { minLevel } = useAppSelector(selectSettings).teamMissions;
  const close = () => dispatch(UiActions.hideOverlay("team-locked"));
  // Opens the popup first and then closes this overlay. The way back leads to the team missions
  // rather than here, so the player can go on there after registering.
  const register = () => {
    const wayBack = wayTo("overlay", "team-missions");
    dispatch(UiActions.showPopup("profile-connect", { type: "REGISTER", wayBack }));
    close();
  };
  // The lock comes before the account: a guest below the level gets no button, only the
  // ".register" variant of the level text. Once the lock is gone, the button shows without another
  // check for a guest.
  return (
    <Background styleCSS="league-funfair">
      <CloseButton styleCSS="overlay" shouldUseSimpleButton onAction={close} />
      <VerticallyCenteredBox>
        <div className={classes.content}>
          <WhatTeamsDo styleCSS="locked-tutorial" />
          {isLocked ? (
            <div className={classes.lock}>
              {t(`overlays.teamMissionsNoMember.tutorial.locked.level${isGuest ? ".register" : ""}`)}
              <span className={classes.star}>
                <LevelStar levelId={minLevel} styleCSS="small" />
              </span>
            </div>
          ) : (
            <Button styleCSS="medium" onAction={register}>
              {t("overlays.teamMissionsNoMember.tutorial.locked.register.button")}
            </Button>
          )}
        </div>
      </VerticallyCenteredBox>
    </Background>
  );
}
