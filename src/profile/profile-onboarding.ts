/** After their first game, players are led to their own profile: its name, its avatars. */
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import { isBoolean } from "#core/utils/shapes.ts";

const PROFILE_ONBOARDING_DONE = storedKey("PROFILE_ONBOARDING_DONE", isBoolean);

export const ProfileOnboarding = {
  isDone: () => LocalStore.getBoolean(PROFILE_ONBOARDING_DONE, false),
  /** The player is on the way, and won't be led there again. */
  finish: () => LocalStore.setBoolean(PROFILE_ONBOARDING_DONE, true),
};
