import type { AppThunk } from "#core/store/root-state.ts";

/** Runs one of the `Announcements`. The lobby can do without their code; when that can't be had, there is no news. */
export const runAnnouncements =
  (name: "fetchAndFilterClicked" | "fetchAllTypes" | "update"): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const code = await import("./announcements-thunks.ts").catch(() => undefined);
    if (code) await dispatch(code.Announcements[name]());
  };
