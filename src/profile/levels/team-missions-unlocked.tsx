/*
 * Fills the shared screen for unlocked features with the team missions: going in shows the team
 * overlay at its missions and then hides this one.
 */
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { TeamUiThunks } from "#teams/team-ui-thunks.ts";
import { UnlockedFeature } from "./unlocked-feature.tsx";

export default function TeamMissionsUnlocked() {
  const dispatch = useAppDispatch();
  const hide = () => dispatch(UiActions.hideOverlay("team-missions-unlocked"));
  return (
    <UnlockedFeature
      type="team-missions"
      onAction={() => {
        dispatch(TeamUiThunks.showTeamOverlay("mission"));
        hide();
      }}
      onClose={hide}
    />
  );
}
