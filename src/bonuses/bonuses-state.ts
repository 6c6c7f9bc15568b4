import { Map, OrderedMap, Set } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import { BONUS_ENDS, bonusClaimError, bonusClaimStart, bonusReady, bonusReceive } from "./bonus-actions.ts";
import type { BonusClaimState, BonusRecord } from "./bonus-records.ts";

const initialState = Map<{
  /** In the order in which they came. The claimed ones stay: a screen may still show them while it closes. */
  entities: Map<number, BonusRecord>;
  /** The server has refused to pay them. */
  refusedIds: Set<number>;
}>({ entities: OrderedMap<number, BonusRecord>(), refusedIds: Set() });

export const selectBonusEntities = (state: RootState) => state.get("bonuses").get("entities");

/** It doesn't wait for the player any more. */
const isOver = (state: RootState, bonusId: number) =>
  selectBonusEntities(state).get(bonusId)?.claimState === "CLAIMED" ||
  state.get("bonuses").get("refusedIds").has(bonusId);

/**
 * Whether an answer still counts that tells of a bonus as waiting. The player may be collecting it by now, or have done so.
 * Only the list of all that wait brings one back, if it was asked for after the end: give the state of that moment.
 */
export const isBonusNews = (state: RootState, bonusId: number, whenListWasAskedFor?: RootState) =>
  selectBonusEntities(state).get(bonusId)?.claimState !== "CLAIMING" &&
  (!isOver(state, bonusId) || (whenListWasAskedFor !== undefined && isOver(whenListWasAskedFor, bonusId)));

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
    const hasClaimFailed =
      state.get("entities").get(bonus.id)?.hasClaimFailed || state.get("refusedIds").has(bonus.id);
    const isBack = state.update("refusedIds", (ids) => ids.delete(bonus.id));
    return store(isBack, hasClaimFailed ? { ...bonus, hasClaimFailed } : bonus);
  });
  on(bonusClaimStart, turn("CLAIMING"));
  on(bonusReady, turn("CLAIMABLE"));
  on(bonusClaimError, (state, claim) => {
    if (!claim.isRefused) return turn("CLAIMABLE", { hasClaimFailed: true })(state, claim);
    return state
      .update("entities", (bonuses) => bonuses.delete(claim.bonusId))
      .update("refusedIds", (ids) => ids.add(claim.bonusId));
  });
  on(BONUS_ENDS, turn("CLAIMED"));
});
