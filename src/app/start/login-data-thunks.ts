/** What is fetched with every login: at the start, and again when the app comes back after a while. */
import { LoginFlow } from "#accounts/connect/login-flow.ts";
import { type ServerThing, serverThings } from "#app/lists/server-things.ts";
import { endCatchingUp } from "#app/realtime/catch-up-thunks.ts";
import { insistOnAnswers } from "#core/api/request.ts";
import type { AppThunk } from "#core/store/root-state.ts";

const fetchLoginData = (): AppThunk<Promise<void>> => async (dispatch) => {
  endCatchingUp();
  const things: readonly ServerThing[] = Object.values(serverThings);
  const start = (when: "needed" | "awaited" | "later") =>
    things.flatMap(({ [when]: fetch }) => (fetch ? [dispatch(fetch())] : []));
  await Promise.all([...start("needed"), Promise.allSettled(start("awaited"))]);
  // A browser asks for six things at a time: these would hold up the games.
  insistOnAnswers(Promise.allSettled(start("later")));
};

const loginWithDeviceIdentifierAndFetchInitialData = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(LoginFlow.enter(await dispatch(LoginFlow.tryLogin())));
  await dispatch(fetchLoginData());
};

export const LoginData = {
  fetchLoginData,
  loginWithDeviceIdentifierAndFetchInitialData,
  /** After a while the login has grown old as well, and its answer brings the player's balance. */
  fetchDataOnAppResume: loginWithDeviceIdentifierAndFetchInitialData,
};
