import { wait } from "#core/time/wait.ts";
import { GameWrapperNetworkEvents } from "#device/network-events.ts";

const RETRY_MS = 2000;

/** One lost answer mustn't cost the player a screen, or a game its bets. */
export async function loadPatiently<Answer>(load: () => Promise<Answer>): Promise<Answer> {
  try {
    return await load();
  } catch {
    do await wait(RETRY_MS);
    while (!GameWrapperNetworkEvents.isOnline());
    return load();
  }
}
