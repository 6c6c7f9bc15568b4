/**
 * Asks for what the server may have told while the line was lost. After a restart of the server all players come back at
 * once: what a player looks at comes first, and all else is spread over a while.
 */
import { type ServerThing, serverThings } from "#app/lists/server-things.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { wait } from "#core/time/wait.ts";
import { randomBetween } from "#core/utils/random-utils.ts";

const LONGEST_DELAY_SECONDS = 20;

let latest = 0;

/** What isn't asked for yet when the line goes again, or the player is logged in anew, comes with that. */
export const endCatchingUp = () => {
  latest += 1;
};

export const catchUp = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  endCatchingUp();
  const mine = latest;
  await Promise.all(
    Object.values<ServerThing>(serverThings).map(async ({ missed, isSeen }) => {
      if (!missed) return;
      if (!isSeen?.(getState())) await wait(1000 * randomBetween(0, LONGEST_DELAY_SECONDS));
      // Without an answer it stays as it was known until the next login.
      if (mine === latest) await dispatch(missed()).catch(() => {});
    }),
  );
};
