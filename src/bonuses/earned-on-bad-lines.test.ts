/** What the player has earned comes, and comes once, whatever becomes of the server's answers. */
import { beforeEach, expect, it, vi } from "vitest";
import { openInboundTarget } from "#chrome/inbound/inbound-target-thunks.ts";
import { AdNetwork } from "#device/video-ads/ad-network.ts";
import { VideoAdService } from "#device/video-ads/video-ads-thunks.ts";
import { openHouse } from "#game/session/house-fixture.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import type { Disturbance } from "#server/control.ts";
import type { Player } from "#server/people/players.ts";
import { openSpecialDeals } from "#shop/deals/special-deal-selectors.ts";
import { UserVouchers } from "#shop/vouchers/user-vouchers-thunks.ts";
import { selectVouchersById } from "#shop/vouchers/vouchers-state.ts";
import { BonusClaims } from "./bonus-claims-thunks.ts";
import type { BonusType } from "./bonus-records.ts";
import { BonusSelectors } from "./bonus-selectors.ts";
import { selectBonusEntities } from "./bonuses-state.ts";
import { reportEarned } from "./report-earned-thunks.ts";
import { InAppSurveys } from "./surveys/in-app-surveys-thunks.ts";

// Nobody here has time to wait for the next attempt.
vi.mock("#core/time/wait.ts", () => ({ wait: async () => {} }));

/**
 * One server, one store and one player serve all the cases, so what a case changes is still there
 * for the next one unless it is reset.
 */
const { server, store, open } = await openHouse();
const { dispatch, getState } = store;
const player = server.world.players.all()[0] as Player;
const { bonuses } = server.world;
bonuses.comeByThemselves = false;

const fetchBonuses = () => dispatch(BonusClaims.fetch());
/**
 * Both start at once, so the fetch may be answered before the report has arrived.
 */
const reportAndFetch = () => Promise.all([dispatch(reportEarned()), fetchBonuses()]);
/**
 * Claimed bonuses stay in the store, so the state has to be checked along with the type.
 */
const waiting = (type: BonusType) =>
  [...selectBonusEntities(getState()).values()].filter(
    (bonus) => bonus.type === type && bonus.claimState === "CLAIMABLE",
  ).length;

interface Reward {
  /**
   * The part of a request by which the server knows which ones to disturb.
   */
  requests: string;
  /** Gives what earns it. */
  prepare: () => Promise<() => Promise<unknown>>;
  /** What the app does once the server is back. */
  comeBack: () => Promise<unknown>;
  /**
   * Reckoned so that 1 means the reward came exactly once, and 2 would mean it came twice.
   */
  count: () => number;
}

/**
 * One claim after the other, each awaited before the next begins.
 */
const claimAll = async () => {
  for (const id of selectBonusEntities(getState()).keys()) await dispatch(BonusClaims.claimById(id));
};
/**
 * On a disturbed line this may fail. The error is swallowed so that the case can go on to the
 * second attempt.
 */
const followLink = () =>
  dispatch(openInboundTarget({ target: "link_bonus", value: "COINS", params: null })).catch(() => {});

const rewards: Record<string, Reward> = {
  "a claimed bonus": {
    requests: "/claim",
    // The player starts with no credits and the bonus is worth 1, so the credits themselves count
    // how often it was paid.
    async prepare() {
      player.user.credits = 0;
      bonuses.add(player, "compensation", { credits: 1 });
      await fetchBonuses();
      return claimAll;
    },
    // The player finds it again, if it wasn't paid.
    comeBack: () => fetchBonuses().then(claimAll),
    count: () => selectCurrentUser(getState()).credits,
  },
  "the present of a voucher": {
    requests: "/bonus_recipes",
    async prepare() {
      server.control.giveVoucher("BonusRecipe", 2, player);
      return () => dispatch(UserVouchers.fetchUserVouchers());
    },
    comeBack: () => dispatch(UserVouchers.fetchUserVouchers()),
    count: () => waiting("recipe"),
  },
  "the bonus for a survey": {
    requests: "/finish",
    async prepare() {
      server.control.giveVoucher("InAppSurvey", 1, player);
      // The voucher and its survey are fetched while the line is still good; only the request that
      // finishes the survey is to be disturbed.
      await dispatch(UserVouchers.fetchUserVouchers());
      const [voucher] = selectVouchersById(getState()).values();
      const survey = getState().get("inAppSurveys").entities.get(1);
      // Ends the case with a clear message, lest a failed preparation look like a lost reward.
      if (!survey || !voucher) throw new Error("Nobody asks the player");
      await dispatch(InAppSurveys.acceptInvitation({ survey, voucher }));
      return () => dispatch(InAppSurveys.finish(1, voucher.id));
    },
    comeBack: reportAndFetch,
    count: () => waiting("in_app_survey"),
  },
  "what a film adds to the timed bonus": {
    requests: "/watched",
    async prepare() {
      vi.spyOn(AdNetwork, "initialize").mockResolvedValue();
      vi.spyOn(AdNetwork, "show").mockResolvedValue();
      // The film adds 11 to the 100 credits.
      bonuses.add(player, "timed", { claimableAt: undefined, credits: 100, videoAdCredits: 11 });
      await fetchBonuses();
      dispatch(UiActions.showOverlay("timed-bonus"));
      return () => dispatch(VideoAdService.playVideoAd("timed_bonus"));
    },
    comeBack: reportAndFetch,
    // One film gives (111 - 100) / 11 = 1, and a film counted twice would give 2. Without any
    // timed bonus the result is negative, so it can't pass for a reward.
    count: () => ((BonusSelectors.timed(getState())?.credits ?? 0) - 100) / 11,
  },
  "the gift of a link": {
    requests: "POST v2/user_vouchers",
    // Nothing has to be prepared. Following the link is what earns the gift, and following it
    // again is what the player does later.
    prepare: async () => followLink,
    comeBack: followLink,
    count: () => openSpecialDeals(getState()).length,
  },
};

/**
 * With `afterwards` the server has done its work before the answer is spoilt, so a repeated
 * request must not pay a second time. Without it the request had no effect, and only a repetition
 * can bring the reward.
 */
const ways: Record<string, Disturbance> = {
  "the server never heard of it": { cut: true },
  "its answer got lost": { cut: true, afterwards: true },
  "its answer was cut off": { answer: { text: "" }, afterwards: true },
  "its answer came without what was asked for": { answer: { text: "{}" }, afterwards: true },
  "a hotel's page came instead": { answer: { text: "<html>Welcome</html>" } },
  "a gateway had no answer": { answer: { status: 502, text: "" }, afterwards: true },
};

// Only the server's side of the player is emptied. The app's store stays as the last case left it.
beforeEach(() => {
  player.bonuses = { ...player.bonuses, waiting: [], claimed: [] };
  player.vouchers.length = 0;
  player.redeemedCodes.clear();
});

// Each reward meets each disturbance: five times six gives 30 cases.
it.each(
  Object.entries(rewards).flatMap(([name, reward]) =>
    Object.entries(ways).map(([way, how]) => ({ name, reward, way, how })),
  ),
)("brings $name once the line is good again, though $way", async ({ reward, how }) => {
  // The preparation has to be over before the line is disturbed, as it makes requests of its own.
  const earn = await reward.prepare();
  server.control.disturb(reward.requests, how);
  await earn();
  server.control.calm();
  await reward.comeBack();
  // The reward may arrive only after `comeBack` has settled, so the count is tried repeatedly.
  await vi.waitFor(() => expect(reward.count()).toBe(1));
  // Coming back once more must not bring the reward a second time.
  await reward.comeBack();
  expect(reward.count()).toBe(1);
  // Someone who follows the same link again must not be told that there is no such campaign.
  expect(open()).not.toContain("campaign-not-found");
});
