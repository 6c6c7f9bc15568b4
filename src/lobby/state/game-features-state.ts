import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import type { GameFeatureRecord } from "./game-feature-records.ts";

export interface GameFeaturesState {
  /** By feature id. One whose time is over stays, but no longer counts. */
  entities: Map<number, GameFeatureRecord>;
}

const initialState: GameFeaturesState = { entities: new Map() };

export const selectGameFeatureEntities = (state: RootState) => state.get("gameFeatures").entities;

export const GameFeaturesSlice = createSlice({
  name: "gameFeatures",
  initialState,
  reducers: {
    receive({ entities }, { payload }: PayloadAction<{ gameFeature: GameFeatureRecord }>) {
      entities.set(payload.gameFeature.id, payload.gameFeature);
    },
    /** It couldn't be fetched. */
    reset({ entities }, { payload }: PayloadAction<{ id: number }>) {
      entities.delete(payload.id);
    },
    /** The server has switched it off. */
    setDisabled({ entities }, { payload }: PayloadAction<{ gameFeatureId: number }>) {
      entities.delete(payload.gameFeatureId);
    },
  },
});
