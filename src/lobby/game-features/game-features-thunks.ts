/** Fetches game features as their time comes, and counts down to their end. */
import { selectSpinOff } from "#competitions/spin-off/spin-off-selectors.ts";
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import type { AvailabilityRecord } from "#shop/shop-records.ts";
import { GameListThunks } from "../state/game-list-thunks.ts";
import { getCountdownKey, mapApiGameFeature } from "./game-feature-records.ts";
import { GameFeatureSelectors } from "./game-features-selectors.ts";
import { GameFeaturesSlice } from "./game-features-state.ts";

const { receive, reset, setDisabled } = GameFeaturesSlice.actions;

/**
 * The selector leaves out features already stored or switched off, so a repeated call asks only
 * for the rest. A request still under way isn't known to the state, and a second call in that time
 * asks again.
 */
const fetchGameFeatures = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const missing = GameFeatureSelectors.notFetchedGameFeatures(getState());
  // Each fetch handles its own failure, so one that fails doesn't keep the others from being
  // awaited.
  await Promise.all(missing.map((availability) => dispatch(fetchGameFeature(availability))));
};

/** One that doesn't come is tried again when the offers change. */
const fetchGameFeature =
  ({ targetId, targetUpdatedAt }: AvailabilityRecord): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Whatever is thrown in this block, even after `receive`, ends in `reset`, which takes the
    // stored record out again. The feature then counts as not fetched.
    try {
      const answer = await ApiClient.fetchGameFeature(targetId, targetUpdatedAt);
      const gameFeature = mapApiGameFeature(
        answer.gameFeature,
        selectSystem(getState()).display?.imageFactor,
      );
      // The record has to be stored before the countdowns are registered, since they are read from
      // the state and not from this answer.
      dispatch(receive({ gameFeature }));
      await dispatch(GameListThunks.fetchGamesByIds({ gameIds: [gameFeature.gameId] }));
      dispatch(registerGameFeatureCountdowns());
    } catch {
      dispatch(reset({ id: targetId }));
    }
  };

/** The server has switched it off before its time. */
const disableGameFeature =
  (gameFeatureId: number): AppThunk =>
  (dispatch) => {
    // The selector compares this moment with the offer's `targetUpdatedAt`, so it must come from
    // the server's clock. An offer changed at or before it stays ignored; a later change makes it
    // count again.
    dispatch(setDisabled({ gameFeatureId, now: ApiClient.getServerDate() }));
    dispatch(registerGameFeatureCountdowns());
  };

const registerGameFeatureCountdowns = (): AppThunk => (_, getState) => {
  const countDownTo = (end: string | number, feature: { gameId: number }) =>
    CountdownRegistry.register(getCountdownKey(feature), ApiClient.calculateSecondsUntil(end));

  // Going through `perGameId` gives each game one end, that of its first feature by priority. Two
  // features of one game would otherwise register under the same key.
  for (const feature of GameFeatureSelectors.perGameId(getState()).values())
    countDownTo(feature.endingAt, feature);
  const spinOff = selectSpinOff(getState());
  const spinOffFeature = GameFeatureSelectors.fakeSpinOffFeature(getState());
  // Registered last, under the same kind of key, so for the winning game it follows that game's
  // own feature.
  if (spinOff && spinOffFeature) countDownTo(spinOff.retiresAt, spinOffFeature);
};

export const GameFeatureThunks = { fetchGameFeatures, disableGameFeature, registerGameFeatureCountdowns };
