import { Map } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { BonusRecord } from "./bonus-records.ts";

const initialState = Map<{ entities: Map<number, BonusRecord> }>({ entities: Map<number, BonusRecord>() });

export const selectBonusEntities = (state: RootState) => state.get("bonuses").get("entities");

export const bonusesReducer = immutableReducer(initialState);
