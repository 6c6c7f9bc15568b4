/*
 * Keeps the ids of seen rooms on the device. Marking rooms as seen writes the whole list from the
 * state, and a restore action reads it back once the rooms are loaded.
 */
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import { isListOf, isNumber } from "#core/utils/shapes.ts";
import { ArcadeRoomSlice, selectSeenArcadeRoomIds } from "./arcade-room-state.ts";

const { restoreSeenIds, setSeenIds } = ArcadeRoomSlice.actions;

const ARCADE_ROOM_SEEN_IDS = storedKey("ARCADE_ROOM_SEEN_IDS", isListOf(isNumber));

/** When the rooms are there: the ids mean nothing without them. */
export const restoreSeenArcadeRooms = () =>
  restoreSeenIds({ arcadeRoomIds: LocalStore.getList(ARCADE_ROOM_SEEN_IDS, []) });

export const arcadeRoomStorage: FeatureStorage = {
  persist: actionTable((on) => {
    // Restoring writes nothing, so ids of gone rooms stay stored until the next setSeenIds.
    on(setSeenIds, (state) => LocalStore.setList(ARCADE_ROOM_SEEN_IDS, selectSeenArcadeRoomIds(state)));
  }),
};
