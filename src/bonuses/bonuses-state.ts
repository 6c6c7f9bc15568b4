import { Map, OrderedMap } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import {
  bonusAlreadyClaimed,
  bonusClaimError,
  bonusClaimStart,
  bonusClaimSuccess,
  bonusGone,
  bonusReady,
  bonusReceive,
} from "./bonus-actions.ts";
import type { BonusClaimState, BonusRecord } from "./bonus-records.ts";

const initialState = Map<{
  /** In the order in which they came. The claimed ones stay: a screen may still show them while it closes. */
  entities: Map<number, BonusRecord>;
}>({ entities: OrderedMap<number, BonusRecord>() });

export const selectBonusEntities = (state: RootState) => state.get("bonuses").get("entities");

export const bonusesReducer = immutableReducer(initialState, (on) => {
  const turn =
    (claimState: BonusClaimState, change?: Pick<BonusRecord, "hasClaimFailed">) =>
    (state: typeof initialState, claim: { bonusId: number }) => {
      const bonus = state.get("entities").get(claim.bonusId);
      return bonus ? store(state, { ...bonus, ...change, claimState }) : state;
    };
  const store = (state: typeof initialState, bonus: BonusRecord) =>
    state.update("entities", (bonuses) => bonuses.set(bonus.id, bonus));

  on(bonusReceive, (state, { bonus }) => {
    // The way out that a failed claim has opened doesn't close when the server tells of the bonus again.
    const { hasClaimFailed } = state.get("entities").get(bonus.id) ?? {};
    return store(state, hasClaimFailed ? { ...bonus, hasClaimFailed } : bonus);
  });
  on(bonusClaimStart, turn("CLAIMING"));
  on(bonusReady, turn("CLAIMABLE"));
  on(bonusClaimError, turn("CLAIMABLE", { hasClaimFailed: true }));
  on([bonusClaimSuccess, bonusAlreadyClaimed, bonusGone], turn("CLAIMED"));
});
