/*
 * Asks for confirmation before a team's name is reported. The popup carries only the team's id and
 * looks the name up in the store, and the report goes out by id as well.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { PopupTemplate } from "#ui-kit/popups/popup-template.tsx";
import { selectTeamById } from "../teams-state.ts";
import { TeamOperations } from "../teams-thunks.ts";

/** Asks whether the house shall look at the name of a team. */
export default function ReportTeamNamePopup({ teamId }: PopupProps<"report-team-name">) {
  const dispatch = useAppDispatch();
  // A team that is not in the store gives an empty name, so the question can still be shown.
  const name = useAppSelector(selectTeamById(teamId))?.name ?? "";
  // The main button only starts the report and leaves what follows to the thunk. The close button
  // hides the popup without reporting.
  return (
    <PopupTemplate
      titleKey="overlays.teamMissionsOverview.team.teamname.report"
      message={t("popups.report.teamname.description", { name })}
      buttonTextKey="popups.report.teamname.button"
      onAction={() => dispatch(TeamOperations.reportName(teamId))}
      onActionCloseBtn={() => dispatch(UiActions.hidePopup("report-team-name", { teamId }))}
    />
  );
}
