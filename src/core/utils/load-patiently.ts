import { wait } from "#core/time/wait.ts";
import { GameWrapperNetworkEvents } from "#device/network-events.ts";

const RETRY_MS = 2000;

/** Fetches a part of the app's code. One lost answer mustn't cost the player a screen: it is asked for once more. */
export async function loadPatiently<Module>(load: () => Promise<Module>): Promise<Module> {
  try {
    return await load();
  } catch {
    do await wait(RETRY_MS);
    while (!GameWrapperNetworkEvents.isOnline());
    return load();
  }
}
