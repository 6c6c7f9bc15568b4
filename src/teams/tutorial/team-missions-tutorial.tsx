/*
 * Puts the paged tutorial into a full-screen frame and gives it the means to end. The close button
 * and the end of the tutorial share one handler, so leaving early and reading to the last page
 * dispatch the same thunk.
 */
import { useAppDispatch } from "#core/store/hooks.ts";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import { TeamUiThunks } from "../team-ui-thunks.ts";
import { TeamTutorial } from "./team-tutorial.tsx";

/** Lies over the first team screen that a player opens, and never comes again. */
export default function TeamMissionsTutorial() {
  const dispatch = useAppDispatch();
  // Goes through a thunk of its own rather than the plain `hideOverlay`, so anything tied to the
  // end of the tutorial belongs in that thunk.
  const close = () => dispatch(TeamUiThunks.hideTeamMissionsTutorialOverlay());
  return (
    <Background styleCSS="league-funfair">
      <CloseButton styleCSS="overlay" shouldUseSimpleButton onAction={close} />
      <VerticallyCenteredBox>
        <TeamTutorial onClose={close} />
      </VerticallyCenteredBox>
    </Background>
  );
}
