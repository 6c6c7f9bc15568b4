/** What an event of a game costs the app while it knows three hundred games and shows them. */
import type { UnknownAction } from "@reduxjs/toolkit";
import type { Page } from "playwright-core";
import { wrapperSpin, wrapperWinUpdate } from "#game/bridge/wrapper-actions.ts";
import { currentUserCreditUpdate } from "#profile/current-user-actions.ts";

const ROUNDS = 200;

/** The built app keeps its store to itself, but React's tree leads to it. */
interface ReactRoot {
  stateNode: { current: { child: { memoizedProps: { store: { dispatch(action: UnknownAction): void } } } } };
}

/** In milliseconds of the processor's time, until every screen has heard of it and is drawn anew. */
export async function measureGameEvent(page: Page) {
  const events = Array.from({ length: ROUNDS }, (_, round) => [
    wrapperSpin({ totalBet: 100 + round }),
    currentUserCreditUpdate({ credits: 50_000 - round }),
    wrapperWinUpdate({ win: round }),
  ]).flat();
  const session = await page.context().newCDPSession(page);
  await session.send("Performance.enable", { timeDomain: "threadTicks" });
  const scriptTime = async () => {
    const { metrics } = await session.send("Performance.getMetrics");
    return 1000 * (metrics.find(({ name }) => name === "ScriptDuration")?.value ?? Number.NaN);
  };
  const before = await scriptTime();
  await page.evaluate(async (events) => {
    const container = document.querySelector<Element & Record<string, ReactRoot>>("#root");
    const key = Object.keys(container ?? {}).find((name) => name.startsWith("__reactContainer"));
    const store = container?.[key ?? ""]?.stateNode.current.child.memoizedProps.store;
    if (!store) throw new Error("The way to the store is gone");
    for (const event of events) {
      store.dispatch(event);
      // The screens hear of it in a turn of their own.
      await new Promise((resolve) => setTimeout(resolve));
    }
  }, events);
  return ((await scriptTime()) - before) / events.length;
}
