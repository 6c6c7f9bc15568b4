/*
 * Draws the team name as a tap target that opens the prompt with the present name. The touch
 * wrapper supplies a flag and its setter: TouchClick gets the setter, and the flag picks the look
 * of the edit icon. A validation error changes the look of the name and picks the tooltip's text
 * from teamNameFaults.
 */
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { type TouchAnimation, withTouchAnimation } from "#ui-kit/controls/touch-animation.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import type { TeamNameError } from "../team-records.ts";
import { TeamUiThunks } from "../team-ui-thunks.ts";
import classes from "./name-input.module.css";
import { teamNameFaults } from "./team-name-thunks.ts";

/**
 * An empty name is no error by itself: the placeholder text shows in the normal look until
 * nameValidationError is set.
 */
type NameInputProps = { name: string; nameValidationError?: TeamNameError };

/** The team's name, or the place for one. A tap asks for it; a bubble says what is wrong with it. */
export const NameInput = withTouchAnimation(
  ({
    name,
    nameValidationError,
    shouldShowTouchAnimation,
    setShouldShowTouchAnimation,
  }: NameInputProps & TouchAnimation) => {
    const dispatch = useAppDispatch();
    return (
      <TouchClick
        nodeName="div"
        onAction={() => dispatch(TeamUiThunks.promptTeamName(undefined, name))}
        touchAnimationCallback={setShouldShowTouchAnimation}
      >
        <span className={classes[nameValidationError ? "miss-nickname" : "nickname"]}>
          {name || t("overlays.teamMissionsNoMember.create.teamname.placeholder")}
          <span className={classes[shouldShowTouchAnimation ? "edit-icon-active" : "edit-icon"]} />
          <TooltipPosition
            type="TEAM_MISSIONS_TEAM_NAME_VALIDATION_ERROR"
            data={{ description: t(teamNameFaults[nameValidationError ?? "name_required"]) }}
          />
        </span>
      </TouchClick>
    );
  },
);
