import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import type { GameFeatureRecord } from "./game-feature-records.ts";

export interface GameFeaturesState {
  /** By feature id. One whose time is over stays, but no longer counts. */
  entities: Map<number, GameFeatureRecord>;
  /** When the server has switched features off, by their ids. The offers may speak of them for a while. */
  disabledAt: Map<number, number>;
}

const initialState: GameFeaturesState = { entities: new Map(), disabledAt: new Map() };

export const selectGameFeatureEntities = (state: RootState) => state.get("gameFeatures").entities;
export const selectGameFeaturesDisabledAt = (state: RootState) => state.get("gameFeatures").disabledAt;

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
    setDisabled(
      { entities, disabledAt },
      { payload }: PayloadAction<{ gameFeatureId: number; now: number }>,
    ) {
      entities.delete(payload.gameFeatureId);
      disabledAt.set(payload.gameFeatureId, payload.now);
    },
  },
});
