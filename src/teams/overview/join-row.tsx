/*
 * Draws the warning about a team and the button that joins it or switches to it. Selectors gather
 * the player's own membership and the outcome of the last join request, and `getJoinWarning` and
 * `canJoin` turn these into a text and the decision about the button. A tap dispatches
 * `joinOrSwitchTeam`, whose result comes back through the `uiTeams` state. That state names one
 * team at a time, so its error counts here only while `teamToJoinId` is the id of the team shown.
 */
import { t } from "#core/i18n/i18n.ts";
import { getTeamJoinErrorText } from "#core/i18n/text-builders.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { WarningWithInfo } from "#ui-kit/status/warning-with-info.tsx";
import type { TeamRecord } from "../team-records.ts";
import { TeamSelectors } from "../team-selectors.ts";
import { TeamUiThunks } from "../team-ui-thunks.ts";
import classes from "./join-row.module.css";
import { canJoin, getJoinWarning } from "./join-warning.ts";
import type { TeamView } from "./team-overview-wrapper.tsx";

type JoinRowProps = Omit<TeamView, "teamId"> & { team: TeamRecord };

/** The way into a team, or why there is none. */
export function JoinRow({ team, isInvite, shouldShowBackButton }: JoinRowProps) {
  const dispatch = useAppDispatch();
  const hasTeam = Boolean(useAppSelector(selectCurrentUserTeamId));
  // Without a current team the comparison is with undefined and gives false, so the text about the
  // last member stays away.
  const isLastMember = useAppSelector((state) => TeamSelectors.current(state)?.currentMemberCount === 1);
  const status = useAppSelector((state) => state.get("uiTeams").get("teamJoinOrSwitchStatus"));
  // A late answer may be about the team that the player looked at before.
  const isAnswered = useAppSelector((state) => state.get("uiTeams").get("teamToJoinId") === team.id);
  const refusal = useAppSelector((state) =>
    isAnswered ? state.get("uiTeams").get("teamJoinError") : undefined,
  );
  // `canJoin` and `getJoinWarning` both read this one object, so the text and the button can't
  // disagree about the facts.
  const situation = { team, isInvite, hasTeam, isLastMember, refusal };
  // Of an error that the server doesn't explain the player hears as well, and may try again.
  const hasFailed = isAnswered && status === "ERROR" && !refusal;
  // The general failure isn't part of `situation`, so `canJoin` doesn't see it and can leave the
  // button in place, whereas a refusal takes the button away.
  const warning = hasFailed ? getTeamJoinErrorText("") : getJoinWarning(situation);
  const join = () =>
    dispatch(TeamUiThunks.joinOrSwitchTeam({ type: hasTeam ? "switch" : "join", teamId: team.id, isInvite }));
  return (
    <div className={classes["action-container"]}>
      {shouldShowBackButton && (
        <TouchClick nodeName="div" onAction={() => dispatch(TeamUiThunks.hideTeamOverviewNoMember())}>
          <div className={classes.back}>
            <span className={classes["back-icon"]} />
            {t("overlays.teamMissionsNoMember.join.backToTeamSelection")}
          </div>
        </TouchClick>
      )}
      {warning && <WarningWithInfo styles={classes} message={warning} />}
      {canJoin(situation) && (
        <div className={classes["btn-container"]}>
          <Button styleCSS={status === "LOADING" ? "medium-loading" : "medium"} onAction={join}>
            {t(`overlays.teamMissionsNoMember.join.button.${hasTeam ? "switch" : "join"}`)}
          </Button>
        </div>
      )}
    </div>
  );
}
