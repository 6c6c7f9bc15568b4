/** Which name a team can have, as the server says. */
import { TooltipActions } from "#chrome/tooltips/tooltip-thunks.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import { t } from "#core/i18n/i18n.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { generateCaptcha } from "#core/utils/random-utils.ts";
import { isOneOf } from "#core/utils/shapes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { showMessageDialog, showPromptDialog } from "#ui-kit/dialogs/dialogs.ts";
import type { TeamNameError } from "../team-records.ts";
import { teamEditNameValidationError, teamNameReported } from "../teams-actions.ts";
import { selectTeamById } from "../teams-state.ts";
import { fetchTeamAvatars } from "./team-avatars-thunks.ts";

const isTeamNameError = isOneOf<TeamNameError>("name_already_exists", "name_required", "name_not_allowed");

export const teamNameFaults = {
  name_required: "overlays.teamMissionsNoMember.create.teamname.tooltip.empty",
  name_already_exists: "overlays.teamMissionsNoMember.create.teamname.tooltip.inuse",
  name_not_allowed: "overlays.teamMissionsNoMember.create.teamname.validationError.offensive",
} as const satisfies Record<TeamNameError, string>;

export const showTeamNameError =
  (errorType: TeamNameError): AppThunk =>
  (dispatch) => {
    dispatch(teamEditNameValidationError({ errorType }));
    dispatch(TooltipActions.show("TEAM_MISSIONS_TEAM_NAME_VALIDATION_ERROR"));
  };

/** Tells what is wrong with a name or a picture; of other errors it says nothing. */
const handleTeamNameError =
  (errorType: unknown): AppThunk =>
  (dispatch) => {
    if (isTeamNameError(errorType)) dispatch(showTeamNameError(errorType));
    else if (errorType === "unknown_avatar") dispatch(fetchTeamAvatars());
  };

/** The form shows why it wasn't taken. Whoever has closed it meanwhile is told in another way. */
export const handleTeamFormError =
  (errorType: unknown): AppThunk =>
  (dispatch, getState) => {
    if (getState().get("uiTeams").get("editTeam").showLoadingButton) dispatch(handleTeamNameError(errorType));
    else if (isTeamNameError(errorType)) showMessageDialog("", t(teamNameFaults[errorType]));
    else dispatch(UiActions.showPopup("unexpected-error"));
  };

export const checkTeamName =
  (name: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      await ApiClient.checkTeamName(name);
    } catch (error) {
      // The player may have typed another one since.
      const isInForm = getState().get("uiTeams").get("editTeam").name === name;
      if (isApiError(error) && isInForm) dispatch(handleTeamNameError(error.serverInfo.type));
    }
  };

/** Whoever reports a name types a code first, so that nobody does it by a slip. */
export const reportName =
  (teamId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(UiActions.hidePopup("report-team-name", { teamId }));
    const captcha = generateCaptcha();
    const typed = await showPromptDialog(
      t("overlays.teamMissionsOverview.team.teamname.report"),
      t("overlays.teamMissionsOverview.team.teamname.report.captchaText", { captcha }),
      "",
      t("popups.report.teamname.button"),
    ).catch(() => undefined);
    if (typed === undefined) return;
    if (typed !== captcha) return dispatch(reportName(teamId));
    try {
      await ApiClient.reportTeamName(teamId, selectTeamById(teamId)(getState())?.name ?? "");
      dispatch(teamNameReported({ teamId }));
      showMessageDialog("", t("popups.report.teamname.thankyou.description"));
    } catch {
      dispatch(UiActions.showPopup("unexpected-error"));
    }
  };
