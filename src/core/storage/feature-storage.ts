import type { Action } from "@reduxjs/toolkit";
import type { AppThunk, RootState } from "#core/store/root-state.ts";

/** When the start of the app reads values back. One must be back before the first action that would write over it. */
export type StorageStage = "beforeFirstScreen" | "afterSettings" | "afterLogin";

/** A feature's page, in `*-storage.ts`: what it reads back at which stage of the start, and what it writes. */
export interface FeatureStorage extends Partial<Record<StorageStage, AppThunk>> {
  /** Gets the state that the action has made. */
  persist?(state: RootState, action: Action): void;
}
