/*
 * Draws a card for each high-roller bundle in the store, in the store's order, and nothing when
 * there are none.
 */
import { useAppSelector } from "#core/store/hooks.ts";
import { selectHighrollerBundles } from "#vip/highroller/highroller-bundles-state.ts";
import { HighrollerBundleCard } from "./highroller-bundle-card.tsx";

export const HighrollerBundleList = () =>
  [...useAppSelector(selectHighrollerBundles).values()].map((bundle) => (
    <HighrollerBundleCard key={bundle.id} highrollerBundle={bundle} />
  ));
