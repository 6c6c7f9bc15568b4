import { Animation } from "#animations/animation.tsx";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";

/** The team has done it while the player was in the mission's game. A short film, then the game goes on. */
export default function TeamMissionCompleted() {
  const dispatch = useAppDispatch();
  return (
    <Animation
      animation="mission-finished"
      onFinished={() => dispatch(UiActions.hideOverlay("team-mission-completed"))}
    />
  );
}
