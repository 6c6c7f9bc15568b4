/*
 * Plays level-ups through the app's store against a test server: levels are reached, their bonuses
 * fetched and claimed, and the open overlays compared, the topmost first. House, player and store
 * are shared by the tests, so each one has to leave no overlay behind that the next would trip
 * over.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { BonusClaims } from "#bonuses/bonus-claims-thunks.ts";
import { selectBonusEntities } from "#bonuses/bonuses-state.ts";
import { ConnectBonusClaims } from "#bonuses/connect-bonus-claims-thunks.ts";
import { HINT_LEVEL } from "#core/constants.ts";
import { wait } from "#core/time/wait.ts";
import { openHouse } from "#game/session/house-fixture.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { Player } from "#server/people/players.ts";
import { selectCurrentUserLevel } from "../current-user-state.ts";
import { LevelSelectors } from "../level-selectors.ts";

const { server, store, open } = await openHouse();
const player = server.world.players.all()[0] as Player;
// Bonuses come only when `reach` adds them, so the lists of overlays can be compared exactly.
server.world.bonuses.comeByThemselves = false;

// Only the waiting bonuses are emptied; the claimed ones remain.
beforeEach(() => {
  player.bonuses.waiting = [];
});

/** The server tells of levels that the player has reached, and the app opens their celebration. */
async function reach(...levels: number[]) {
  // The last argument becomes the player's level, so the levels are given in ascending order.
  player.user.levelId = levels.at(-1) ?? 1;
  for (const userLevelId of levels) server.world.bonuses.add(player, "level_up", { userLevelId });
  await store.dispatch(BonusClaims.fetch());
  // The overlay opens only after the level has been learned, which may take another request, hence
  // the polling.
  await vi.waitFor(() => expect(open()).toContain("level-up"));
}

/** Also a second time. */
async function collect(level: number) {
  for (const bonus of selectBonusEntities(store.getState()).values()) {
    if (bonus.type === "level_up" && bonus.userLevelId === level) {
      await store.dispatch(ConnectBonusClaims.claimLevelUpAndSetMaxBet(bonus.id, false));
      await wait(0);
    }
  }
}

it("celebrates one level after the other, and tells what each has opened", async () => {
  await reach(8, 10, 12);
  expect(open()).toEqual(["level-up"]);
  const shownLevel = () => LevelSelectors.levelId(store.getState());
  // The player is at 12 already, but the lowest waiting celebration is for 8, so 7 stays in sight.
  expect([selectCurrentUserLevel(store.getState()), shownLevel()]).toEqual([12, 7]);

  // Collecting twice at once must count once: three claims for three levels are expected at the
  // end.
  await Promise.all([collect(8), collect(8)]);
  expect(open()).toEqual(["level-up", "slot-tours-unlocked"]);
  expect(shownLevel()).toBe(9);
  store.dispatch(UiActions.hideOverlay("slot-tours-unlocked"));
  await collect(10);
  expect(open()).toEqual(["level-up", "team-missions-unlocked"]);
  store.dispatch(UiActions.hideOverlay("team-missions-unlocked"));
  await collect(12);
  expect(open()).toEqual(["new-shop-level"]);
  // With no celebration left, the fake level is gone and the real one shows.
  expect(shownLevel()).toBe(12);
  expect(player.bonuses.claimed).toHaveLength(3);
});

it("reminds guests of some experience to register", async () => {
  await reach(HINT_LEVEL - 1, HINT_LEVEL);
  await collect(HINT_LEVEL - 1);
  // This is the celebration of `HINT_LEVEL` itself; the level below it brings no reminder.
  expect(open()).toEqual(["level-up"]);
  await collect(HINT_LEVEL);
  expect(open()).toEqual(["register-required-info"]);
});

// 2998 restarts the number too, but with floor(2997 / 999) - 1 = 2 gems, and the gem's fanfare
// goes before the legendary one.
it.each([
  [1000, "legendary-level-reached"],
  [2998, "prestige-gem-earned"],
])("opens the celebration of level %d with a fanfare, once", async (level, fanfare) => {
  await reach(level);
  expect(open()).toEqual([fanfare, "level-up"]);
  store.dispatch(UiActions.hideOverlay(fanfare as "prestige-gem-earned"));

  server.control.disturb("/claim", { cut: true });
  await collect(level);
  expect(open()).toEqual(["bonus-claim-error"]);
  await store.dispatch(BonusClaims.fetch());
  // The bonus is now marked as failed to claim, so its celebration returns without the fanfare.
  await vi.waitFor(() => expect(open()).toEqual(["level-up", "bonus-claim-error"]));
});
