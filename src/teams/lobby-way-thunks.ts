import type { AppThunk } from "#core/store/root-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";

/** From the lobby, whose first page does without the code of the teams. */
export const showTeamOverlayFromLobby =
  (tab: "team" | "league"): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const code = await import("./team-ui-thunks.ts").catch(() => undefined);
    dispatch(code ? code.TeamUiThunks.showTeamOverlay(tab) : UiActions.showPopup("unexpected-error"));
  };
