import type { AppThunk, RootState } from "#core/store/root-state.ts";

/** What each store has begun and not ended yet, by name. */
const underWay = new WeakMap<() => RootState, Map<string, Promise<unknown>>>();

/**
 * For work that a second tap must not begin again: whoever asks for it before it has ended waits with the first, for the
 * same answer. Works that exclude each other share a name. So none of them may wait for another, nor give an answer that
 * is true only of itself.
 */
export const oneAtATime =
  <Answer>(name: string, work: AppThunk<Promise<Answer>>): AppThunk<Promise<Answer>> =>
  (dispatch, getState) => {
    const works = underWay.get(getState) ?? new Map<string, Promise<unknown>>();
    underWay.set(getState, works);
    const answer = works.get(name) ?? dispatch(work).finally(() => works.delete(name));
    works.set(name, answer);
    return answer as Promise<Answer>;
  };

/** For what must wait until such a work has ended. */
export const isUnderWay =
  (name: string): AppThunk<boolean> =>
  (_, getState) =>
    underWay.get(getState)?.has(name) ?? false;
