/** A bonus is the player's. However the app hears of it, the same follows. */
import { beforeEach, expect, it, vi } from "vitest";
import { DailyReminder } from "#device/notifications/daily-reminder.ts";
import { openHouse } from "#game/session/house-fixture.ts";
import { LevelSelectors } from "#profile/level-selectors.ts";
import type { Player } from "#server/people/players.ts";
import { UserVouchers } from "#shop/vouchers/user-vouchers-thunks.ts";
import { AnnouncementSelectors } from "./announcements/announcement-selectors.ts";
import { BonusClaims } from "./bonus-claims-thunks.ts";
import { activeMysteries } from "./mysteries/mysteries-selectors.ts";

// Nobody here has time to wait for the next attempt.
vi.mock("#core/time/wait.ts", () => ({ wait: async () => {} }));

/**
 * The server and the store are opened once and shared by every way below, so whatever one run
 * leaves behind is still there for the next.
 */
const { server, store, open } = await openHouse();
const { dispatch, getState } = store;
const player = server.world.players.all()[0] as Player;
const { bonuses } = server.world;
bonuses.comeByThemselves = false;

beforeEach(() => {
  // Only the server's side is emptied here; the store keeps what it heard in earlier runs.
  player.bonuses = { ...player.bonuses, waiting: [], claimed: [] };
  player.vouchers.length = 0;
  player.mysteries.length = 0;
});

const claim = (bonusId: number) => dispatch(BonusClaims.claimDaily(bonusId));
const fetch = () => dispatch(BonusClaims.fetch());

/**
 * Each entry ends the bonus and resolves once the app has had its chance to hear. The keys
 * complete the test's title.
 */
const ways: Record<string, (bonusId: number) => Promise<unknown>> = {
  "its claim is answered": claim,
  "the answers to its claim were lost, and the list lacks it": async (bonusId) => {
    server.control.disturb("/claim", { cut: true, afterwards: true });
    await claim(bonusId);
    // The disturbance has to stop before the list is fetched, as the list is what tells the app
    // here.
    server.control.calm();
    await fetch();
  },
  "it was claimed elsewhere before": (bonusId) => {
    // This goes straight to the server's world, past the store, so the app still takes the bonus
    // for a waiting one when it claims.
    bonuses.claim(player, bonusId);
    return claim(bonusId);
  },
  "it was claimed elsewhere, and the list lacks it": (bonusId) => {
    bonuses.claim(player, bonusId);
    return fetch();
  },
};

it.each(Object.entries(ways))("brings all that comes with a bonus when %s", async (_, hear) => {
  // a present, to which the carousel invites
  server.control.giveVoucher("BonusRecipe", 1, player);
  await dispatch(UserVouchers.fetchUserVouchers());
  const invitations = () => AnnouncementSelectors.selectSkyscraperAnnouncements(getState()).length;
  expect(invitations()).toBe(1);
  await hear(player.bonuses.waiting[0]?.id ?? 0);
  expect(invitations()).toBe(0);

  // a bonus that was hidden in a game
  server.world.mysteries.hide(player, 2);
  const mysteryId = player.mysteries[0]?.mystery.id ?? 0;
  await dispatch(UserVouchers.fetchUserVouchers());
  expect(activeMysteries(getState())).toHaveLength(1);
  const found = bonuses.add(player, "mystery", { mysteryId });
  await fetch();
  await hear(found.id);
  expect(activeMysteries(getState())).toEqual([]);

  // a level that opens the slot tours
  player.user.levelId = 8;
  const levelUp = bonuses.add(player, "level_up", { userLevelId: 8 });
  await fetch();
  await vi.waitFor(() => expect(open()).toContain("level-up"));
  // The server has the player at level 8 already, but the app tells 7 for as long as the level-up
  // bonus waits.
  expect(LevelSelectors.levelId(getState())).toBe(7);
  await hear(levelUp.id);
  expect(LevelSelectors.levelId(getState())).toBe(8);
  await vi.waitFor(() => expect(open()).toContain("slot-tours-unlocked"));

  // a day in a row
  const daily = bonuses.add(player, "daily", { loginStreak: 3 });
  await fetch();
  await hear(daily.id);
  // A streak of 3 is stored as 4 once the bonus ends, perhaps only after `hear` has resolved,
  // hence the waiting.
  await vi.waitFor(() => expect(DailyReminder.getDailyBonusStreak()).toBe(4));
  // The stored streak outlives `beforeEach`. Left at 4, it would let the next way pass without
  // storing anything.
  DailyReminder.storeDailyBonusStreak(0);
});
