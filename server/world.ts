/** Everything that the server knows: the same at every start, and kept in memory only. */
import { Emitter } from "#core/utils/emitter.ts";
import { VoucherTarget } from "#shop/shop-records.ts";
import { createMails } from "./accounts/mails.ts";
import { recipeOfLevel } from "./bonuses/bonus-recipes.ts";
import { createBonuses } from "./bonuses/bonuses.ts";
import { SURVEY_ID } from "./bonuses/surveys.ts";
import { createArcadeRooms } from "./competitions/arcade-rooms.ts";
import { createSlotBattles } from "./competitions/slot-battles.ts";
import { createSlotTours } from "./competitions/slot-tours.ts";
import { createSpinOffs } from "./competitions/spin-offs.ts";
import { FIRST_LEVELS } from "./first-levels.ts";
import { createGameFeatures } from "./lobby/game-features.ts";
import { createGameSessions, type GameSession } from "./lobby/game-sessions.ts";
import { countSpin } from "./lobby/highroller.ts";
import { createMysteries } from "./lobby/mysteries.ts";
import { createPromotions } from "./lobby/promotions.ts";
import { askToBeFriends, SOCIABLE_ID } from "./people/friends.ts";
import { createPlayers, type Player } from "./people/players.ts";
import { createSettings } from "./settings.ts";
import { createGameSales } from "./shop/game-prices.ts";
import { savePartOfBet } from "./shop/piggy-bank.ts";
import { createPurchases } from "./shop/purchases.ts";
import { createShopPromotions } from "./shop/shop-promotions.ts";
import { rewardPlaying } from "./shop/vip.ts";
import { createDealsForAll } from "./shop/voucher-offers.ts";
import { giveVoucher } from "./shop/vouchers.ts";
import { createTeamLeague } from "./teams/team-league.ts";
import { createTeamMissions } from "./teams/team-missions.ts";
import { createTeams } from "./teams/teams.ts";

export type World = ReturnType<typeof createWorld>;

/**
 * Builds the parts in the order in which they need each other: a part gets those above it
 * directly, and those below it only through functions that run later. What happens to a player
 * goes through `tell`, and the two listeners here turn some of these events into rewards. Each
 * call makes a world of its own that shares no players with another.
 */
export function createWorld() {
  /** What players hear at once, through the realtime channel. */
  const news = new Emitter<{ NEWS: [player: Player, event: string, payload: object] }>();
  const tell = (player: Player, event: string, payload: object) => news.emit("NEWS", player, event, payload);
  const settings = createSettings();
  // `bonuses` comes into being one line further down and needs `promotions` itself, so it is
  // handed over as a function. Called while the promotions are being created, it would throw. It
  // also reads the flag anew each time, so a test can switch it after the start.
  const promotions = createPromotions(() => bonuses.comeByThemselves);
  const bonuses = createBonuses(tell, promotions);
  const mysteries = createMysteries(tell, bonuses);
  const gameFeatures = createGameFeatures();
  const spinOffs = createSpinOffs(bonuses, gameFeatures);
  // `players` is created further below, so nobody may call this before `createWorld` has got that
  // far.
  const tellAll = (event: string) => {
    for (const player of players.all()) tell(player, event, {});
  };
  const slotBattles = createSlotBattles(tellAll, () => bonuses.comeByThemselves, gameFeatures);
  const slotTours = createSlotTours(tell, bonuses, settings);
  // The app asks for the bonuses of a new level as soon as it hears of the level.
  news.on("NEWS", (player, event) => {
    if (event !== "level_up" || !bonuses.comeByThemselves) return;
    const { levelId } = player.user;
    bonuses.rewardLevelUp(player);
    // The level must be equal, not just reached, or every later level-up would give the voucher
    // again.
    if (levelId === settings.slotTour.minimumUserLevel) giveVoucher(player, VoucherTarget.SLOT_TOUR, 4);
    if (levelId === FIRST_LEVELS.friendRequest) askToBeFriends(SOCIABLE_ID, player, { news });
    if (levelId === FIRST_LEVELS.survey) giveVoucher(player, VoucherTarget.IN_APP_SURVEY, SURVEY_ID);
    const recipe = recipeOfLevel(levelId);
    // Most of what a level gives has been handled above. Whatever is added below this line comes
    // only at levels with a recipe.
    if (!recipe) return;
    giveVoucher(player, VoucherTarget.BONUS_RECIPE, recipe.id);
    bonuses.grant(player, "recipe", { bonusRecipeId: recipe.id });
  });
  // Stands apart from the listener above, which stops early when bonuses don't come by themselves:
  // playing has to count for the VIP status even then. The "vip_updated" told here comes back to
  // this listener, and so does the one that a purchase tells, so the timed bonus is recounted in
  // both cases.
  news.on("NEWS", (player, event) => {
    if (event === "level_up" && rewardPlaying(player)) tell(player, "vip_updated", {});
    if (event === "vip_updated") bonuses.recountTimedBonus(player);
  });
  const players = createPlayers();
  const arcadeRooms = createArcadeRooms(tell, players, bonuses);
  const teams = createTeams(players, tell);
  const teamMissions = createTeamMissions({ players, teams, bonuses, promotions, tell });
  const teamLeague = createTeamLeague({ players, teams, bonuses, tell });
  // The game sessions get these two functions and need not know who else takes an interest in a
  // bet or a win.
  const follow = {
    bet(session: GameSession, totalBet: number) {
      const { player, bets } = session;
      // The piggy bank gets the bet as a share of the highest one: 50 where 200 is the most gives
      // 0.25.
      const saved = savePartOfBet({ settings }, player, totalBet / bets.maxBet);
      const counted = countSpin(session, settings);
      // Either may have nothing to tell. Inside this loop `news` is one such message, not the
      // emitter.
      for (const news of [saved, counted]) if (news) tell(player, news.event, news.payload);
    },
    win(session: GameSession, credits: number) {
      mysteries.search(session);
      arcadeRooms.count(session, credits);
      slotTours.count(session, { win_more: credits });
      teamMissions.addWin(session.player.user.id, session.game.id, credits);
      teamLeague.addWin(session.player, credits);
    },
  };
  /** As the app reckons: the greater one counts. */
  const boostOf = (gameId: number) => {
    // Each factor is compared by itself, and they are never multiplied: a feature with 2 and 1
    // beside a contest with 1 and 3 gives an `xpFactor` of 2 and a `maxbetFactor` of 3.
    const [feature, contest] = [gameFeatures.boostOf(gameId), spinOffs.boostOf(gameId)];
    return {
      xpFactor: Math.max(feature.xpFactor, contest.xpFactor),
      maxbetFactor: Math.max(feature.maxbetFactor, contest.maxbetFactor),
    };
  };
  return {
    settings,
    players,
    teams,
    teamMissions,
    teamLeague,
    mails: createMails(),
    news,
    promotions,
    bonuses,
    mysteries,
    gameFeatures,
    slotBattles,
    spinOffs,
    arcadeRooms,
    slotTours,
    shopPromotions: createShopPromotions(() => bonuses.comeByThemselves),
    gameSales: createGameSales(() => bonuses.comeByThemselves),
    dealsForAll: createDealsForAll(() => bonuses.comeByThemselves),
    purchases: createPurchases((player) => tell(player, "vip_updated", {})),
    gameSessions: createGameSessions(tell, follow, boostOf),
  };
}
