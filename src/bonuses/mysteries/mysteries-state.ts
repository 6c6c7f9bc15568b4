/*
 * Keeps the loaded mysteries and the player's part in each, in two maps that are filled
 * independently. A part moves on through what the server sends, through the find in the game and
 * through the end of its bonus. Reducers change the maps in place on Immer's drafts, which is why
 * they can take them out of the state by destructuring.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { isBehind } from "#core/utils/phases.ts";
import { endsBonus } from "../bonus-actions.ts";
import type { MysteryRecord, UserMysteryRecord, UserMysteryState } from "./mysteries-records.ts";

/** Both by the mystery's id. */
export interface MysteriesState {
  mysteries: Map<number, MysteryRecord>;
  userMysteries: Map<number, UserMysteryRecord>;
}

const initialState: MysteriesState = { mysteries: new Map(), userMysteries: new Map() };

export const selectMysteriesById = (state: RootState) => state.get("mysteries").mysteries;
export const selectUserMysteriesByMysteryId = (state: RootState) => state.get("mysteries").userMysteries;

/**
 * In order of progress, for the comparison in userMysteryReceive; moving an entry changes which
 * answers count as outdated.
 */
const PHASES: readonly UserMysteryState[] = ["started", "failed", "completed", "bonus_awarded"];

export const MysteriesSlice = createSlice({
  name: "mysteries",
  initialState,
  reducers: {
    mysteryReceive({ mysteries }, { payload }: PayloadAction<{ mystery: MysteryRecord }>) {
      mysteries.set(payload.mystery.id, payload.mystery);
    },
    userMysteryReceive(
      { userMysteries },
      { payload }: PayloadAction<{ mysteryId: number; userMystery: UserMysteryRecord }>,
    ) {
      const { mysteryId, userMystery } = payload;
      const known = userMysteries.get(mysteryId);
      // A late answer must not undo progress: with part 7 known as completed, a started part 7 is
      // dropped. A part with another id is a different search and replaces the known one whatever
      // its state.
      const isOutdated = known?.id === userMystery.id && isBehind(PHASES, userMystery.state, known.state);
      if (!isOutdated) userMysteries.set(mysteryId, userMystery);
    },
    mysteryComplete({ userMysteries }, { payload }: PayloadAction<{ mysteryId: number }>) {
      const userMystery = userMysteries.get(payload.mysteryId);
      // Without a known part there is nothing to mark, and none is made up.
      if (userMystery) userMystery.state = "completed";
    },
  },
  extraReducers: (builder) => {
    builder.addMatcher(endsBonus, ({ userMysteries }, { payload: { mysteryId } }) => {
      // Bonuses that don't come from a mystery carry no mysteryId and change nothing here.
      const userMystery = mysteryId === undefined ? undefined : userMysteries.get(mysteryId);
      if (userMystery) userMystery.state = "bonus_awarded";
    });
  },
});
