/*
 * Offers a press that opens the "report-team-name" popup with the team's id. Once the store's
 * reportedTeamIds holds that id, plain text takes its place, so a second report can't be started
 * here.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import classes from "./report-name-button.module.css";

/** Lets the house know of a name that hurts somebody: once, until the app begins anew. */
export function ReportNameButton({ teamId }: { teamId: number }) {
  // Both hooks stand before the early return, because React needs the same hooks in the same order
  // on every render.
  const dispatch = useAppDispatch();
  const hasReported = useAppSelector((state) => state.get("uiTeams").get("reportedTeamIds").includes(teamId));
  if (hasReported) {
    return (
      <span className={classes["reported-name"]}>
        {t("overlays.teamMissionsOverview.team.teamname.reported")}
      </span>
    );
  }
  return (
    <TouchClick
      nodeName="span"
      onAction={() => dispatch(UiActions.showPopup("report-team-name", { teamId }))}
    >
      <span className={classes["report-name"]}>
        {t("overlays.teamMissionsOverview.team.teamname.report")}
      </span>
    </TouchClick>
  );
}
