/** A table of what is done for which action: one line per action, its payload checked by the compiler. */
import type { Action } from "@reduxjs/toolkit";

interface ActionCreator {
  (...args: never[]): { payload: unknown };
  type: string;
}

export type PayloadOf<Creator extends ActionCreator> = ReturnType<Creator>["payload"];

export type On<Context, Result> = <Creator extends ActionCreator>(
  creators: Creator | readonly Creator[],
  act: (context: Context, payload: PayloadOf<Creator>) => Result,
) => void;

/**
 * Gives the function that runs an action's line, `on(actionCreator, (context, payload) => result)`.
 * For an action without a line it does nothing and gives nothing.
 */
export function actionTable<Context, Result = void>(describe: (on: On<Context, Result>) => void) {
  const lines = new Map<string, (context: Context, payload: never) => Result>();
  describe((creators, act) => {
    for (const creator of [creators].flat() as ActionCreator[]) {
      if (lines.has(creator.type)) throw new Error(`Two lines for ${creator.type}`);
      lines.set(creator.type, act as (context: Context, payload: never) => Result);
    }
  });
  return (context: Context, action: Action) =>
    lines.get(action.type)?.(context, (action as { payload?: unknown }).payload as never);
}
