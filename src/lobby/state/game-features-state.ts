import { createSlice } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";

/** For a while, one game brings more experience or takes higher bets. */
export interface GameFeatureRecord {
  id: number;
  gameId: number;
  state: string;
  /** Above 1 it is a boost. */
  xpFactor: number;
  maxbetFactor: number;
  priority: number;
  imageUrl?: string | null;
  /** The game moves up in the lobby. */
  bringToFront: boolean;
  useBigTile: boolean;
  /** The feature has a slide in the lobby's carousel. */
  withSkyscraper: boolean;
}

export interface GameFeaturesState {
  /** By feature id. */
  entities: Map<number, GameFeatureRecord>;
}

const initialState: GameFeaturesState = { entities: new Map() };

export const selectGameFeatureEntities = (state: RootState) => state.get("gameFeatures").entities;

export const GameFeaturesSlice = createSlice({ name: "gameFeatures", initialState, reducers: {} });
