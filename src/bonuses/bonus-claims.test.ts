/*
 * Claims bonuses through the real thunks and a real game server that runs in the same process,
 * then compares the app's state, the open screens and the server's own record of the player. One
 * table gives each bonus type its screen and what should become of it, and the same series of
 * claims runs for every type; single tests for recipes, vouchers, levels and the newcomer lottery
 * follow. The server is shared by all tests, while the player and the store are new for each.
 * `bring` must come before a claim, since the app claims just what it has fetched.
 */
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { wrapperSpin } from "#game/bridge/wrapper-actions.ts";
import { enterSomeGame } from "#game/session/enter-fixture.ts";
import type { OverlayType, PopupType } from "#overlays/ui-records.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { currentUserReceive } from "#profile/current-user-actions.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { levelReceive } from "#profile/level-actions.ts";
import type { LevelRecord } from "#profile/level-records.ts";
import { mapApiCurrentUser } from "#profile/player-records.ts";
import { startGameServer } from "#server/listen.ts";
import type { Player } from "#server/people/players.ts";
import { UserVouchers } from "#shop/vouchers/user-vouchers-thunks.ts";
import { VoucherCodes } from "#shop/vouchers/voucher-codes-thunks.ts";
import { AnnouncementSelectors } from "./announcements/announcement-selectors.ts";
import { BonusClaims } from "./bonus-claims-thunks.ts";
import { BonusGroupSelectors } from "./bonus-group-selectors.ts";
import type { BonusType } from "./bonus-records.ts";
import { selectBonusEntities } from "./bonuses-state.ts";
import { ConnectBonusClaims } from "./connect-bonus-claims-thunks.ts";

// Nobody here has time to wait for the next attempt.
vi.mock("#core/time/wait.ts", () => ({ wait: async () => {} }));

/** What becomes of a bonus's own screen: "x" where it closes. Those that stay follow the bonus itself. */
type Outcomes = `${"x" | "-"}${"x" | "-"}${"x" | "-"}`;

/** For each type the screen that offers it, if it has one, and what follows: a claim, a failure, a claim elsewhere. */
const types: Record<BonusType, [OverlayType | PopupType, Outcomes] | []> = {
  welcome: ["welcome-bonus", "xxx"],
  compensation: ["compensation-bonus", "xxx"],
  in_app_survey: ["survey-bonus", "xxx"],
  synchronisation: ["synchronisation-bonus", "xxx"],
  recipe: ["recipe-bonus", "xxx"],
  level_up: ["level-up", "xxx"],
  email_profile_connect: ["email-connect-bonus", "xxx"],
  google_profile_connect: ["google-connect-bonus", "xxx"],
  apple_profile_connect: ["apple-connect-bonus", "xxx"],
  consent: ["consent-bonus", "x-x"],
  reactivation: ["reactivation-bonus", "x-x"],
  daily: ["daily-bonus", "-xx"],
  timed: ["timed-bonus", "-xx"],
  team_mission: ["team-mission-bonus", "-xx"],
  team_league: ["team-league-bonus", "---"],
  mystery: ["mystery-bonus", "---"],
  arcade_room: ["arcade-room-bonus", "x-x"],
  newcomer_lottery: [],
  shop_timed: [],
  slot_tour: [],
  vip: [],
};

/** Opened by whoever leads the player to the bonus; the others open when it comes. */
const openers: { [Type in BonusType]?: (bonusId: number) => ReturnType<typeof UiActions.showOverlay> } = {
  // These screens don't open on a fetch, so `bring` opens them itself; otherwise its wait for the
  // screen would time out.
  email_profile_connect: (bonusId) => UiActions.showOverlay("email-connect-bonus", { bonusId }),
  google_profile_connect: (bonusId) => UiActions.showOverlay("google-connect-bonus", { bonusId }),
  apple_profile_connect: (bonusId) => UiActions.showOverlay("apple-connect-bonus", { bonusId }),
  timed: () => UiActions.showOverlay("timed-bonus"),
  team_mission: (bonusId) => UiActions.showOverlay("team-mission-bonus", { bonusId }),
  team_league: (bonusId) => UiActions.showOverlay("team-league-bonus", { bonusId }),
};

let server: Awaited<ReturnType<typeof startGameServer>>;
let player: Player;
let store: ReturnType<typeof createAppStore>;

beforeAll(async () => {
  server = await startGameServer();
  server.world.bonuses.comeByThemselves = false;
  // The address is known only once the server has started, and it has to be set before the login
  // in `beforeEach`.
  vi.stubEnv("VITE_SERVER_ADDRESS", server.address);
});
afterAll(() => server.stop());

beforeEach(async () => {
  // Comes first because the login below is already a request to the shared server.
  server.control.calm();
  // A new device means a new player, so bonuses and credits left by one test don't reach the next.
  const deviceIdentifier = crypto.randomUUID();
  const properties = { model: "Q1", osVersion: "14", appVersion: "1.0.0", supportsWebgl: true };
  const login = { deviceIdentifier, platform: "browser", properties, locale: "en" } as const;
  const answer = await ApiClient.loginWithDeviceIdentifier(login);
  ApiClient.setAuthenticationToken(answer.authenticationToken);
  store = createAppStore([]);
  // Gives the app the balances that the server has just sent, from which the later comparisons of
  // credits and tickets start.
  store.dispatch(currentUserReceive(mapApiCurrentUser(answer)));
  // This is the server's own object, not a copy from an answer: tests read the true balance from
  // it and change its bonuses behind the app's back.
  player = server.world.players.onDevice(deviceIdentifier) as Player;
});

/**
 * For a type without a screen `screen` is undefined, which matches no open one, so the result is
 * false.
 */
const isOpen = (screen: string | undefined) => {
  const ui = selectUi(store.getState());
  return [...ui.get("overlays"), ...ui.get("popups")].some(({ type }) => type === screen);
};

/** Lets the player have a bonus that can be claimed now, and waits for its screen. */
async function bring(type: BonusType) {
  // Without `claimableAt` there is no countdown to wait for, and `claim` would return false for a
  // bonus that isn't claimable yet.
  const { id } = server.world.bonuses.grant(player, type, { claimableAt: undefined });
  await store.dispatch(BonusClaims.fetch());
  const open = openers[type];
  if (open) store.dispatch(open(id));
  const [screen] = types[type];
  // The screen may open some time after the fetch has ended, hence the repeated check.
  if (screen) await vi.waitFor(() => expect(isOpen(screen)).toBe(true));
  return id;
}

/** With another device, a while ago. */
function claimElsewhere(id: number) {
  // Goes straight to the server's records, so the app still holds the bonus as claimable.
  server.world.bonuses.claim(player, id);
  // The time must lie before the app's own request. `explain` takes a payment made since then for
  // the app's own, and would show a success instead of telling the player.
  Object.assign(player.bonuses.claimed.at(-1) ?? {}, { claimedAt: "2026-05-04T10:00:00Z" });
}

const claim = (id: number) => store.dispatch(BonusClaims.claimById(id));

/** How it stands here, and whether the player's credits and tickets are what the server says. */
const outcomeOf = (id: number) => {
  // Both sides are read at the moment of the call, so a balance that the app missed or counted
  // twice shows up as false. The state is undefined when the app doesn't know the bonus.
  const { credits, tickets } = selectCurrentUser(store.getState());
  return {
    state: selectBonusEntities(store.getState()).get(id)?.claimState,
    isBalanceTrue: credits === player.user.credits && tickets === player.user.tickets,
  };
};

describe.each(Object.entries(types) as [BonusType, (typeof types)[BonusType]][])(
  "a bonus of the type %s",
  (type, [screen, outcomes = ""]) => {
    // For `daily`, "-xx" becomes true, false, false: its screen stays after a claim and closes
    // after a failure or a claim elsewhere. An empty string gives three times undefined, which the
    // checks below turn into false.
    const [afterClaim, afterFailure, afterClaimElsewhere] = [...outcomes].map((outcome) => outcome === "-");

    it("is paid once, however often it is tapped", async () => {
      const id = await bring(type);
      const creditsBefore = player.user.credits;
      const { credits = 0 } = selectBonusEntities(store.getState()).get(id) ?? {};
      // The first call marks the bonus as started before it waits for anything, so the second
      // finds it no longer claimable and sends nothing. The third finds it claimed.
      await Promise.all([claim(id), claim(id)]);
      await claim(id);
      expect(outcomeOf(id)).toEqual({ state: "CLAIMED", isBalanceTrue: true });
      // Compares the server's credits, which would have risen twice if a second request had been
      // paid.
      expect(player.user.credits).toBe(creditsBefore + credits);
      expect(isOpen("bonus-already-claimed")).toBe(false);
      expect(isOpen(screen)).toBe(afterClaim ?? false);
    });

    it("can be claimed again after a lost line, whether or not the server has heard of it", async () => {
      const id = await bring(type);
      // Two cut lines make one claim fail, as tests further down show, so four cover this claim
      // and the next.
      server.control.disturb("POST v2/bonuses", { cut: true, times: 4 });
      await claim(id);
      expect(outcomeOf(id)).toEqual({ state: "CLAIMABLE", isBalanceTrue: true });
      // The newcomer lottery runs unasked during spins, so its failures stay silent.
      expect(isOpen("bonus-claim-error")).toBe(type !== "newcomer_lottery");
      expect(isOpen(screen)).toBe(afterFailure ?? false);

      await claim(id);
      // Plays the case in which a request did arrive and only its answer was lost.
      server.world.bonuses.claim(player, id);
      // The server now answers that the bonus was already claimed. Since an earlier try has
      // failed, `claim` sets `mayBePaidSince` to 0, so any time of payment counts as the player's
      // own success.
      await claim(id);
      expect(outcomeOf(id)).toEqual({ state: "CLAIMED", isBalanceTrue: true });
      expect(isOpen("bonus-already-claimed")).toBe(false);
    });

    // In the first case the app sees a lost line and asks again itself, knowing that it may have
    // been paid. In the second the repeat happens inside one call, and only the time of the
    // payment, after the app asked, shows that it was its own.
    it.each([
      ["the app", () => Promise.reject(new ApiError("", 0))],
      ["the browser", (bonusId: number) => ApiClient.claimBonus(bonusId)],
    ])(
      "is the player's without a word when only the server's answer was lost, and %s has asked again",
      async (_, goOn) => {
        const id = await bring(type);
        // Taken before the spy is set, so that the replacement can reach the real request. It
        // replaces one call only; the repeat goes through to the server.
        const claimAtServer = ApiClient.claimBonus;
        vi.spyOn(ApiClient, "claimBonus").mockImplementationOnce(async (bonusId) => {
          await claimAtServer(bonusId);
          return goOn(bonusId);
        });
        await claim(id);
        expect(outcomeOf(id)).toEqual({ state: "CLAIMED", isBalanceTrue: true });
        expect(isOpen("bonus-claim-error") || isOpen("bonus-already-claimed")).toBe(false);
      },
    );

    it("is not the player's when the server refuses it, unless that lists it again", async () => {
      const id = await bring(type);
      const { waiting } = player.bonuses;
      // A new array, so the one kept in `waiting` still holds the bonus and can be put back later.
      player.bonuses.waiting = [];
      await claim(id);
      await store.dispatch(BonusClaims.fetch());
      expect(outcomeOf(id)).toEqual({ state: undefined, isBalanceTrue: true });
      expect(isOpen("bonus-claim-error")).toBe(type !== "newcomer_lottery");
      // Closed for every type, even for those whose screen survives a lost line: a refused bonus
      // is no longer there to be shown.
      expect(isOpen(screen)).toBe(false);

      player.bonuses.waiting = waiting;
      await store.dispatch(BonusClaims.fetch());
      // The mark of the failed claim has to outlast the time in which the bonus wasn't listed,
      // because the next `claim` reads it to judge an answer that the bonus was already paid.
      expect(selectBonusEntities(store.getState()).get(id)).toMatchObject({ hasClaimFailed: true });
      await claim(id);
      expect(outcomeOf(id)).toEqual({ state: "CLAIMED", isBalanceTrue: true });
    });

    it("is gone when it was claimed elsewhere", async () => {
      const id = await bring(type);
      claimElsewhere(id);
      await claim(id);
      expect(outcomeOf(id)).toEqual({ state: "CLAIMED", isBalanceTrue: true });
      // Recipes have a message of their own, so either one counts.
      const hasTold = isOpen("bonus-already-claimed") || isOpen("recipe-bonus-already-claimed");
      expect(hasTold).toBe(type !== "newcomer_lottery");
      expect(isOpen(screen)).toBe(afterClaimElsewhere ?? false);
    });
  },
);

it("lets a newcomer win while the reels turn, and is silent when there is no answer", async () => {
  const { dispatch } = store;
  const spin = async () => {
    dispatch(wrapperSpin({ totalBet: 5 }));
    await dispatch(BonusClaims.claimNewcomerLotteryIfTriggered());
  };
  dispatch(levelReceive({ level: { id: 20 } as LevelRecord }));
  dispatch(enterSomeGame);
  // At level 20 the chance of -1 lets no spin win; at level 21, the cutoff, the next spin does.
  server.world.bonuses.grant(player, "newcomer_lottery", { levelCutoff: 21, spinProbability: -1 });
  await dispatch(BonusClaims.fetch());
  await spin();
  // Still what the player began with; the bonus adds 25,000, which makes the 75,000 at the end.
  expect(player.user.credits).toBe(50_000);

  dispatch(levelReceive({ level: { id: 21 } as LevelRecord }));
  // Uses up both tries of the first winning spin. The bonus stays claimable, so the spin after it
  // wins.
  server.control.disturb("POST v2/bonuses", { cut: true, times: 2 });
  await spin();
  expect(selectUi(store.getState()).get("popups").size).toBe(0);
  await spin();
  expect(isOpen("newcomer-lottery-bonus")).toBe(true);
  expect(selectCurrentUser(store.getState()).credits).toBe(75_000);
});

it("places the new highest bet once the level's bonus is paid", async () => {
  const setBet = vi.spyOn(GameWrapper, "setBet");
  store.dispatch(enterSomeGame);
  const id = await bring("level_up");
  server.control.disturb("POST v2/bonuses", { cut: true, times: 2 });
  await store.dispatch(ConnectBonusClaims.claimLevelUpAndSetMaxBet(id, true));
  // The first claim got no answer, so the level's bonus isn't known to be paid and the bet must
  // stay as it is.
  expect(setBet).not.toHaveBeenCalled();
  await store.dispatch(ConnectBonusClaims.claimLevelUpAndSetMaxBet(id, true));
  expect(setBet).toHaveBeenCalledTimes(1);
});

it("gives the bonus of a recipe once, and tells of it the next time", async () => {
  await store.dispatch(BonusClaims.startBonusRecipe(1, 5));
  await vi.waitFor(() => expect(isOpen("recipe-bonus")).toBe(true));
  const id = BonusGroupSelectors.selectBonusByBonusRecipeId(1)(store.getState())?.id ?? 0;
  await claim(id);
  // Another voucher for the same recipe: the server refuses it as already claimed, and since the
  // player is taken to have asked for it, the app says so.
  await store.dispatch(BonusClaims.startBonusRecipe(1, 6));
  expect(isOpen("recipe-bonus-already-claimed")).toBe(true);
  expect(selectBonusEntities(store.getState()).get(id)?.claimState).toBe("CLAIMED");
});

it("offers the thanks for a second contest, too, which come by the same recipe", async () => {
  await claim(await bring("recipe"));
  // Has to be closed here, or the wait in the last line would be content with the old screen.
  expect(isOpen("recipe-bonus")).toBe(false);
  // This is the check itself: `bring` fails unless the screen opens again.
  await bring("recipe");
});

it.each([true, false])(
  "leads from a story to its new avatar: %s, as long as the player is there",
  async (isThere) => {
    const { id: bonusId } = server.world.bonuses.grant(player, "recipe", { bonusRecipeId: 2 });
    await store.dispatch(BonusClaims.fetch());
    await vi.waitFor(() => expect(isOpen("bonus-recipe-story")).toBe(true));
    // Not awaited yet, so that the story can be closed while the claim is on its way.
    const claiming = store.dispatch(ConnectBonusClaims.claimAndShowAvatars(bonusId, true));
    if (!isThere) store.dispatch(UiActions.hidePopup("bonus-recipe-story", { bonusId }));
    await claiming;
    // The story is closed either way; the profile opens only for a player who hasn't left it.
    expect([isOpen("bonus-recipe-story"), isOpen("player-profile")]).toEqual([false, isThere]);
  },
);

it("begins what a voucher brings, until the player has had it", async () => {
  const fetchVouchers = () => store.dispatch(UserVouchers.fetchUserVouchers());
  server.control.giveVoucher("BonusRecipe", 2, player);
  await fetchVouchers();
  await vi.waitFor(() => expect(isOpen("bonus-recipe-story")).toBe(true));
  const id = BonusGroupSelectors.selectBonusByBonusRecipeId(2)(store.getState())?.id ?? 0;
  await claim(id);
  store.dispatch(UiActions.hidePopup("bonus-recipe-story", { bonusId: id }));

  // It comes once more, after the next start, and then by a code that the player has typed in.
  server.control.giveVoucher("BonusRecipe", 2, player);
  // An empty store is like a new start of the app: it has forgotten the claimed bonus, while the
  // server remembers it.
  store = createAppStore([]);
  await fetchVouchers();
  // Fetched vouchers weren't asked for by the player, so the refusal ends the bonus without a
  // message.
  expect(isOpen("recipe-bonus-already-claimed")).toBe(false);
  expect(AnnouncementSelectors.selectSkyscraperAnnouncements(store.getState())).toEqual([]);
  expect(player.bonuses.waiting).toEqual([]);
  // The typed code is a wish of the player, so the same refusal is now told.
  await store.dispatch(VoucherCodes.createUserVoucherFromCode("STORY"));
  expect(isOpen("recipe-bonus-already-claimed")).toBe(true);
});
