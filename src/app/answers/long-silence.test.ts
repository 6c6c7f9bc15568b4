/** Who waits for a server that takes each request and answers none hears of it after one long silence, not after several. */
import { expect, it, vi } from "vitest";
import type { AppThunk } from "#core/store/root-state.ts";
import { CoinpacksShop } from "#shop/variants/coinpacks-shop-thunks.ts";
import { HotDealShop } from "#shop/variants/hot-deal-shop-thunks.ts";
import { TeamMissionOperations } from "#teams/missions/team-mission-thunks.ts";
import { HighrollerBundleActions } from "#vip/highroller/highroller-bundles-thunks.ts";
import { VipThunks } from "#vip/vip-thunks.ts";
import { foundTeam } from "./changes-among-players-fixture.ts";
import { enter, server } from "./player-fixture.ts";

vi.mock("#core/time/wait.ts", () => ({
  wait: () => new Promise((resolve) => setTimeout(resolve, 1)),
}));

/**
 * Each entry gives a thunk only when called, so nothing is made before the player has entered.
 */
const waits: Record<string, () => AppThunk<Promise<unknown>>> = {
  "opens the shop": CoinpacksShop.initializeCoinpacksShop,
  "looks at a deal": () => HotDealShop.initialize("HOT_DEAL"),
  "looks at the VIP status": VipThunks.fetchLevelsAndStatus,
  "looks at the team's mission": TeamMissionOperations.fetchLastMission,
  "unlocks a table": () => HighrollerBundleActions.unlockHighrollerBundle(3, 1),
};

it.each(Object.entries(waits))("keeps a player who %s waiting once", async (_, act) => {
  const { dispatch } = await enter({ of: { shows: () => undefined }, given: foundTeam });
  // Entering needs real answers, so `fetch` is replaced only afterwards. The one from before is
  // kept to be put back at the end.
  const answered = vi.mocked(fetch);
  const giveUp: (() => void)[] = [];
  vi.stubGlobal(
    "fetch",
    () =>
      new Promise((_, reject) => {
        // No request is answered. Each leaves a function here that ends it as a timeout would.
        giveUp.push(() => reject(new DOMException("", "TimeoutError")));
      }),
  );
  let isWaiting = true;
  const work = dispatch(act()).finally(() => {
    isWaiting = false;
  });
  let silences = 0;
  // Each round is one silence: all requests now waiting fail together. Those sent side by side
  // count once, while one sent only after a failure, such as a further attempt, begins another
  // round.
  for (; isWaiting; silences++) {
    await vi.waitFor(() => expect(giveUp.length > 0 || !isWaiting).toBe(true));
    await server.settle();
    // `splice` empties the list first, so that requests which follow from these failures are left
    // for the next round.
    for (const end of giveUp.splice(0)) end();
    await server.settle();
  }
  await work;
  vi.stubGlobal("fetch", answered);
  expect(silences).toBe(1);
});
