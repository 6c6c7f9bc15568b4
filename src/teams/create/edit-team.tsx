/*
 * Shows the overlay in which the current team is edited, with the team read from the store. The
 * form and the switch inside it go separate ways: name and picture are sent when the button is
 * pressed, while Visibility dispatches its change by itself. A loader takes the form's place
 * during the enter transition.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Background } from "#ui-kit/frames/background.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { Scroller } from "#ui-kit/scrolling/scroller.tsx";
import { TitleBar } from "#ui-kit/title-bars/title-bar.tsx";
import { TeamSelectors } from "../team-selectors.ts";
import classes from "./team-form.module.css";
import { TeamForm } from "./team-form.tsx";
import { Visibility } from "./visibility.tsx";

/** The admin gives the own team another name or picture, and opens it or closes it. */
export default function EditTeam({ isInEnterTransition }: OverlayProps<"edit-team">) {
  const dispatch = useAppDispatch();
  // Can be missing, and then the loader stays, so team.isPublic is read only once there is a team.
  const team = useAppSelector(TeamSelectors.current);
  return (
    <Background>
      <TitleBar currencyType="credits" onClose={() => dispatch(UiActions.hideOverlay("edit-team"))}>
        {t("overlays.teamMissionsOverview.team.edit.title")}
      </TitleBar>
      {isInEnterTransition || !team ? (
        <LoaderContent />
      ) : (
        <Scroller>
          <div className={classes["content-container"]}>
            <TeamForm mode="edit" isPublic={team.isPublic} label={t("overlays.editProfile.save")}>
              <Visibility isPublic={team.isPublic} />
            </TeamForm>
          </div>
        </Scroller>
      )}
    </Background>
  );
}
