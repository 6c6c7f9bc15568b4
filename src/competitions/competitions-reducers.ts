/*
 * Gathers the reducers of all the competitions in one object, to be merged into the store.
 */
import { ArcadeRoomSlice } from "./arcade-room/arcade-room-state.ts";
import { slotBattleReducer } from "./slot-battle/slot-battle-state.ts";
import { slotToursReducer } from "./slot-tours/slot-tours-state.ts";
import { uiSlotToursReducer } from "./slot-tours/ui-slot-tours-state.ts";
import { spinOffReducer } from "./spin-off/spin-off-state.ts";

/**
 * The keys are the names of the slices in the state, so selectors and tests depend on them.
 */
export const competitionsReducers = {
  arcadeRoom: ArcadeRoomSlice.reducer,
  slotBattle: slotBattleReducer,
  slotTours: slotToursReducer,
  spinOff: spinOffReducer,
  uiSlotTours: uiSlotToursReducer,
};
