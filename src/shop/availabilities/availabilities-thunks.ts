/** Follows the offers as they open and close. */
import { ApiClient } from "#core/api/api-client.ts";
import { FirstScreen } from "#core/start/first-screen.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { GameFeatureThunks } from "#lobby/game-features/game-features-thunks.ts";
import { mapApiAvailability } from "../shop-records.ts";
import { availabilitiesReceive, availabilitiesUpdateTime } from "./availabilities-actions.ts";
import { AvailabilitySelectors } from "./availability-selectors.ts";

/** Without an answer the old ones count. */
export const loadAvailabilities = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    const { availabilities } = await ApiClient.fetchAvailabilities();
    dispatch(availabilitiesReceive({ availabilities: availabilities.map(mapApiAvailability) }));
    dispatch(updateAvailabilities());
  } catch {}
};

/** Runs again at the next change. Each of what follows sees for itself what is missing. */
export const updateAvailabilities = (): AppThunk => (dispatch, getState) => {
  dispatch(availabilitiesUpdateTime({ now: ApiClient.getServerDate() }));
  const seconds = AvailabilitySelectors.selectSecondsUntilNextAvailabilityChange(getState());
  if (seconds) CountdownRegistry.register("AVAILABILITIES", seconds);
  dispatch(GameFeatureThunks.fetchGameFeatures());
  dispatch(fetchAvailabilityTargets());
};

let takeVouchers = async (): Promise<void> => {};

/** Vouchers open much that is built on the offers, so their code can't be fetched from here. */
export const handOverVouchers = (take: typeof takeVouchers) => {
  takeVouchers = take;
};

/** What the shop has for sale: the lobby is there before it shows any of that. */
const fetchAvailabilityTargets = (): AppThunk<Promise<void>> => async (dispatch) => {
  await FirstScreen.isThere();
  try {
    const { fetchMissingOffers } = await import("./missing-offers-thunks.ts");
    await Promise.all([dispatch(fetchMissingOffers()), takeVouchers()]);
  } catch {
    // The next change asks again.
  }
};
