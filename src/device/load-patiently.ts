import { wait } from "#core/time/wait.ts";
import { GameWrapperNetworkEvents } from "#device/network-events.ts";

const RETRY_MS = 2000;

/** For parts of the app's code, and for what a game needs. One lost answer mustn't cost the player a screen. */
export async function loadPatiently<Answer>(load: () => Promise<Answer>): Promise<Answer> {
  try {
    return await load();
  } catch {
    do await wait(RETRY_MS);
    while (!GameWrapperNetworkEvents.isOnline());
    return load();
  }
}
