import { Map } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";

/** What the player has seen of the bonuses that come again and again. */
const initialState = Map<{
  /** The place of the hint that was shown last, in the round of hints of the timed bonus. */
  lastSeenTimedBonusBoxTypeIndex: number | undefined;
  lastSeenShopTimedBonusId: number | undefined;
}>({
  lastSeenTimedBonusBoxTypeIndex: undefined,
  lastSeenShopTimedBonusId: undefined,
});

export const uiBonusesReducer = immutableReducer(initialState);
