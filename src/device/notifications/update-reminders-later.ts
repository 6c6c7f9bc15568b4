import { FirstScreen } from "#core/start/first-screen.ts";
import type { AppThunk } from "#core/store/root-state.ts";

/** Something has changed that the phone reminds of. The first screen comes before that, and before the code for it. */
export const updateRemindersLater = (): AppThunk<Promise<void>> => async (dispatch) => {
  await FirstScreen.isThere();
  const code = await import("./reminders-thunks.ts").catch(() => undefined);
  if (code) dispatch(code.Reminders.update());
};
