import { Map } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import { bonusClaimSuccess, timedBonusLoading } from "../bonus-actions.ts";
import {
  markShopTimedAsSeen,
  markTimedBoxTypeAsSeen,
  shopTimedBonusRestoreLastIdSeen,
  timedBonusRestoreLastBoxTypeIndexSeen,
} from "./timed-bonus-actions.ts";

/** What the screens show of the bonuses that come again and again, and what the player has seen of them. */
const initialState = Map<{
  /** The place of the hint that was shown last, in the round of hints of the timed bonus. */
  lastSeenTimedBonusBoxTypeIndex: number | undefined;
  lastSeenShopTimedBonusId: number | undefined;
  isTimedBonusLoading: boolean;
  /** The last one that was claimed on this device: its coins fly into the balance. */
  collectedBonusId: number | undefined;
}>({
  lastSeenTimedBonusBoxTypeIndex: undefined,
  lastSeenShopTimedBonusId: undefined,
  isTimedBonusLoading: false,
  collectedBonusId: undefined,
});

export const selectIsTimedBonusLoading = (state: RootState) =>
  state.get("uiBonuses").get("isTimedBonusLoading");
export const selectCollectedBonusId = (state: RootState) => state.get("uiBonuses").get("collectedBonusId");

export const uiBonusesReducer = immutableReducer(initialState, (on) => {
  on([markTimedBoxTypeAsSeen, timedBonusRestoreLastBoxTypeIndexSeen], (ui, { boxTypeIndex }) =>
    ui.set("lastSeenTimedBonusBoxTypeIndex", boxTypeIndex),
  );
  on([markShopTimedAsSeen, shopTimedBonusRestoreLastIdSeen], (ui, { bonusId }) =>
    ui.set("lastSeenShopTimedBonusId", bonusId),
  );
  on(timedBonusLoading, (ui, { isLoading }) => ui.set("isTimedBonusLoading", isLoading));
  on(bonusClaimSuccess, (ui, { bonusId }) => ui.set("collectedBonusId", bonusId));
});
