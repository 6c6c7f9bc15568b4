/*
 * Puts together the screen for a new team: a warning if something stands in the way, the form with
 * its price, and general information. It reads the store and passes the results down, while the
 * form and the warning bring the actions. Too few credits or a running game make the form
 * inactive.
 */
import { useEffect, useRef } from "react";
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppSelector } from "#core/store/hooks.ts";
import { CurrentGameSelectors } from "#game/session/current-game-selectors.ts";
import { selectLevel } from "#profile/level-state.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { Scroller } from "#ui-kit/scrolling/scroller.tsx";
import { TeamSelectors } from "../team-selectors.ts";
import { CreateTeamWarning } from "./create-team-warning.tsx";
import { NewTeamInfo } from "./new-team-info.tsx";
import classes from "./team-form.module.css";
import { TeamForm } from "./team-form.tsx";

/** Founds a team, which is open to everybody at first. */
export function CreateTeam() {
  const scroller = useRef<HTMLDivElement>(null);
  // `undefined` when no game is running. A game blocks the form whatever the credits are.
  const game = useAppSelector(CurrentGameSelectors.currentlyPlaying);
  // `showLoadingButton` is true while the wish is under way. In the next statement the selector's
  // hook has to stay to the left of `&&`: on the right it would be skipped while loading, and
  // React needs the same hooks on every render.
  const { nameValidationError: fault, showLoadingButton } = useAppSelector((state) =>
    state.get("uiTeams").get("editTeam"),
  );
  // The price may be gone before the answer to the player's wish has come.
  const hasNotEnoughCredits =
    useAppSelector(TeamSelectors.hasNotEnoughCreditsForCreating) && !showLoadingButton;
  const isCreatingForFree = useAppSelector(TeamSelectors.isCreatingForFree);
  // Without a known price, 0 is shown. This value is for display alone; whether the credits
  // suffice is up to the selector above.
  const { teamCreationCosts = 0 } = useAppSelector(selectLevel);
  // Where the name is, with the word on what is wrong with it.
  useEffect(() => {
    // Runs when the fault changes, not on each render, so the player can scroll away while it
    // lasts. Once the fault is cleared, the screen stays where it is.
    if (fault) scroller.current?.scrollTo({ top: 0 });
  }, [fault]);
  return (
    <Scroller ref={scroller} styleCSS="scroller-with-extra-top-bar">
      <div className={classes["content-container"]}>
        <CreateTeamWarning gameTitle={game?.title} hasNotEnoughCredits={hasNotEnoughCredits} />
        <TeamForm
          mode="create"
          isPublic
          isCreatingForFree={isCreatingForFree}
          isInactive={hasNotEnoughCredits || game !== undefined}
          label={t("overlays.teamMissionsNoMember.create.costs.button")}
        >
          <div className={classes["create-team-info-bottom"]}>
            {isCreatingForFree ? (
              <>
                {t("overlays.teamMissionsNoMember.join.create.for.free")}
                <TooltipPosition type="TEAM_MISSIONS_CREATE_TEAM_FOR_FREE">
                  <span className={classes.questionmark} />
                </TooltipPosition>
              </>
            ) : (
              <Markup
                text="overlays.teamMissionsNoMember.create.costs.title2"
                spans={{
                  credits: () => <CreditsWithCoin credits={teamCreationCosts} styleCSS="medium-coin" />,
                }}
              />
            )}
          </div>
        </TeamForm>
        <NewTeamInfo />
      </div>
    </Scroller>
  );
}
