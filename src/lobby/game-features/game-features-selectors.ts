/** The game features whose time has come and isn't over. */
import { createSelector } from "@reduxjs/toolkit";
import { SpinOffSelectors, selectSpinOff } from "#competitions/spin-off/spin-off-selectors.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import { readServerTime } from "#core/time/server-dates.ts";
import { AvailabilitySelectors } from "#shop/availabilities/availability-selectors.ts";
import type { GameFeatureRecord } from "./game-feature-records.ts";
import { selectGameFeatureEntities, selectGameFeaturesDisabledAt } from "./game-features-state.ts";

const { selectActiveGameFeatureAvailabilitiesById } = AvailabilitySelectors;

export interface ActiveGameFeature extends GameFeatureRecord {
  endingAt: string;
  /** Badges that show two things in turn don't all turn at once. */
  timeoutDelay: number;
}

/** The one that matters most to the server comes first. */
const activeFeatures = createSelector(
  [selectGameFeatureEntities, selectActiveGameFeatureAvailabilitiesById],
  (features, availabilities): ActiveGameFeature[] =>
    [...availabilities.values()]
      .flatMap(({ targetId, endingAt }) => {
        const feature = features.get(targetId);
        return feature ? [{ ...feature, endingAt }] : [];
      })
      .sort((one, other) => other.priority - one.priority)
      .map((feature, place) => ({ ...feature, timeoutDelay: place })),
);

/** Of two features of one game the first counts. */
const perGameId = createSelector(
  [activeFeatures],
  (features) => new Map(features.map((feature) => [feature.gameId, feature] as const).reverse()),
);

/** No more of them than leave the carousel room for news. */
const skyscrapers = createSelector(
  [activeFeatures, (state: RootState) => selectSettings(state).application.maxSkyscraperFeatures],
  (features, maxCount = Infinity) =>
    features.filter(({ withSkyscraper }) => withSkyscraper).slice(0, maxCount),
);

/** What the winner of a spin-off gets until the contest retires. */
const fakeSpinOffFeature = createSelector(
  [SpinOffSelectors.winnerResult, selectSpinOff],
  (winner, spinOff) =>
    winner && spinOff
      ? {
          gameId: winner.gameId,
          xpFactor: spinOff.winningXpFactor ?? 1,
          maxbetFactor: spinOff.winningMaxbetFactor ?? 1,
        }
      : undefined,
);

/** One that was switched off counts again once the server has changed it. */
const notFetchedGameFeatures = createSelector(
  [selectActiveGameFeatureAvailabilitiesById, selectGameFeatureEntities, selectGameFeaturesDisabledAt],
  (availabilities, features, disabledAt) =>
    [...availabilities.values()].filter(({ targetId, targetUpdatedAt }) => {
      const isDisabled = readServerTime(targetUpdatedAt ?? "") <= (disabledAt.get(targetId) ?? 0);
      return !features.has(targetId) && !isDisabled;
    }),
);

export const GameFeatureSelectors = {
  activeFeatures,
  perGameId,
  skyscrapers,
  fakeSpinOffFeature,
  notFetchedGameFeatures,
};
