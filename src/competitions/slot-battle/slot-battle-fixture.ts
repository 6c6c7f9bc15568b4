import { getServerDate } from "#core/api/server-clock.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { SlotBattleDetailsRecord, SlotBattleRecord } from "../competition-records.ts";

/** Game 1 on the left against game 2 on the right. It ends in an hour and a half. */
export const battleOf = (fields: Partial<SlotBattleRecord> = {}): SlotBattleRecord => ({
  id: 1,
  state: "active",
  leftGameId: 1,
  rightGameId: 2,
  endsAt: getServerDate() + 5_400_000,
  ...fields,
});

/** A vote gives five points, and so do fifty spins. */
export const battleDetailsOf = (fields: Partial<SlotBattleDetailsRecord> = {}): SlotBattleDetailsRecord => ({
  leftScore: { spins: 1000, facebookVotes: 10 },
  rightScore: { spins: 3000, facebookVotes: 20 },
  settings: {
    facebookVoteFactor: 5,
    spinFactor: 0.1,
    winningGame: { minUserLevelId: 1, xpFactor: 0, maxbetFactor: 2, listPriority: 1 },
    losingGame: { minUserLevelId: 20, xpFactor: 0, maxbetFactor: 0, listPriority: 1 },
  },
  ...fields,
});

export const withSlotBattle =
  (battle?: Partial<SlotBattleRecord>, details?: Partial<SlotBattleDetailsRecord>) =>
  (state: RootState): RootState =>
    state.update("slotBattle", (slotBattle) =>
      slotBattle
        .set("current", battleOf(battle))
        .set("details", battleDetailsOf(details))
        .set("detailsInitializationStatus", "READY"),
    );
