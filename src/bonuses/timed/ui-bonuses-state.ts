import { Map } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import { timedBonusLoading } from "../bonus-actions.ts";

/** What the screens show of the bonuses that come again and again, and what the player has seen of them. */
const initialState = Map<{
  /** The place of the hint that was shown last, in the round of hints of the timed bonus. */
  lastSeenTimedBonusBoxTypeIndex: number | undefined;
  lastSeenShopTimedBonusId: number | undefined;
  isTimedBonusLoading: boolean;
}>({
  lastSeenTimedBonusBoxTypeIndex: undefined,
  lastSeenShopTimedBonusId: undefined,
  isTimedBonusLoading: false,
});

export const selectIsTimedBonusLoading = (state: RootState) =>
  state.get("uiBonuses").get("isTimedBonusLoading");

export const uiBonusesReducer = immutableReducer(initialState, (on) => {
  on(timedBonusLoading, (ui, { isLoading }) => ui.set("isTimedBonusLoading", isLoading));
});
