import type { AppThunk, RootState } from "#core/store/root-state.ts";

/** What each store has begun and not ended yet, by the wish. */
const underWay = new WeakMap<() => RootState, Map<string, Promise<unknown>>>();

/**
 * For what is more than one request, or mustn't be followed twice: whoever wishes for it before its work has ended waits
 * with the first, for the same answer. The name tells the whole wish, so that another one is never taken for it.
 */
export const asOneWish =
  <Answer>(wish: string, work: AppThunk<Promise<Answer>>): AppThunk<Promise<Answer>> =>
  (dispatch, getState) => {
    const works = underWay.get(getState) ?? new Map<string, Promise<unknown>>();
    underWay.set(getState, works);
    const answer = works.get(wish) ?? dispatch(work).finally(() => works.delete(wish));
    works.set(wish, answer);
    return answer as Promise<Answer>;
  };

/** For what must wait until such a work has ended. */
export const isUnderWay =
  (wish: string): AppThunk<boolean> =>
  (_, getState) =>
    underWay.get(getState)?.has(wish) ?? false;
