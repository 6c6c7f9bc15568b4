/** What is in the bonus of each type. Most are worth more in a higher level. */
import type { ApiBonus, BonusType } from "#bonuses/bonus-records.ts";
import { MIRN_FACTOR } from "../lobby/partner-apps.ts";
import { friendsInTimedBonusOf, friendsOf } from "../people/friends.ts";
import { betLimitsOf, levelUpBonusOf, THANKS } from "../people/levels.ts";
import type { Player } from "../people/players.ts";
import { vipLevelOf } from "../shop/vip.ts";

/**
 * Computes what a new bonus holds, with one function per bonus type. Each is given the player and
 * returns the contents without id and type, which the code that adds the bonus to the player
 * supplies. Many amounts are multiples of the highest bet at the player's level, others are fixed.
 * The result shows the player as of that moment, so a waiting bonus has to be recounted when the
 * level or the friends change.
 */
const MAX_LOGIN_STREAK = 7;
const MAX_FRIENDS = 10;
const SHOP_BONUS_SECONDS = 60 * 60;

/** What the daily bonus has more, in percent of its base: for each day in a row, and for each friend who plays. */
const LOGIN_PERCENT = 10;
/**
 * With a highest bet of 1000 the base is 20,000 and one percent is 200. Three active friends then
 * bring 5 * 3 * 200 = 3000.
 */
const FRIEND_PERCENT = 5;

/**
 * Negative seconds give a time in the past, as the wins and the season below need.
 */
const later = (seconds: number) => new Date(Date.now() + seconds * 1000).toISOString();

/** So many times the highest bet. */
const worth = ({ user }: Player, bets: number) => bets * betLimitsOf(user.levelId, 0).maxBet;

/**
 * Mapped over all bonus types, so a new type doesn't compile until it has contents here.
 */
type Contents = {
  readonly [Type in BonusType]: (player: Player) => Omit<ApiBonus<Type>, "id" | "type">;
};

export const contents: Contents = {
  welcome: () => ({ credits: 100_000 }),
  daily(player) {
    const { user, bonuses, linkedAppIds } = player;
    const { loginStreak } = bonuses;
    // A VIP level without a factor for the daily bonus adds nothing.
    const { key: vipLevel, dailyBonusFactor = 0 } = vipLevelOf(player);
    const activeFriendsCount = friendsOf(player).active.length;
    const levelCredits = worth(player, 20);
    const percent = levelCredits / 100;
    // The cap applies to the credits only: a streak of 9 pays for 7 days, 10 * 7 * 200 = 14,000 on
    // a base of 20,000, but is still reported as 9.
    const loginCredits = LOGIN_PERCENT * Math.min(loginStreak, MAX_LOGIN_STREAK) * percent;
    const friendCredits = FRIEND_PERCENT * Math.min(activeFriendsCount, MAX_FRIENDS) * percent;
    const vipCredits = Math.round(dailyBonusFactor * levelCredits);
    const mirnCredits = MIRN_FACTOR * linkedAppIds.length * levelCredits;
    // The parts are listed beside their sum; whoever adds a part must put it into both.
    return {
      credits: levelCredits + loginCredits + friendCredits + vipCredits + mirnCredits,
      userLevelId: user.levelId,
      levelCredits,
      loginStreak,
      maxLoginStreak: MAX_LOGIN_STREAK,
      loginPercent: LOGIN_PERCENT,
      loginCredits,
      activeFriendsCount,
      maxFriendsCount: MAX_FRIENDS,
      friendPercent: FRIEND_PERCENT,
      friendCredits,
      vipLevel,
      vipCredits,
      mirnAffiliatedAppsCount: linkedAppIds.length,
      mirnCredits,
    };
  },
  // With a highest bet of 1000 and two active friends this is 10,000 + 2 * 1000 = 12,000. The
  // video credits are only announced here and not part of the sum; they are added once the film
  // has been watched. A recount keeps the old claimableAt and intervalSeconds, so that the wait
  // doesn't start again.
  timed(player) {
    const { activeFriends, inactiveFriends } = friendsInTimedBonusOf(player);
    const levelCredits = worth(player, 10);
    const friendCredits = worth(player, 1);
    const credits = levelCredits + activeFriends.length * friendCredits;
    const intervalSeconds = 60 * vipLevelOf(player).timedBonusIntervalMinutes;
    return {
      credits,
      baseCredits: credits,
      intervalSeconds,
      claimableAt: later(intervalSeconds),
      userLevelId: player.user.levelId,
      levelCredits,
      activeFriends,
      inactiveFriends,
      friendCredits,
      videoAdCredits: worth(player, 2),
      videoAdWatched: false,
    };
  },
  shop_timed: (player) => ({ credits: worth(player, 4), claimableAt: later(SHOP_BONUS_SECONDS) }),
  // For the monthly bonus the caller replaces this amount with its own.
  vip: (player) => ({ credits: worth(player, 100) }),

  // A level without a milestone counts 0 for it. The two amounts are paid as one sum but also
  // listed separately.
  level_up({ user }) {
    const { levelId } = user;
    const { levelUpBonusCredits, levelUpBonusTickets, milestoneBonusCredits = 0 } = levelUpBonusOf(levelId);
    return {
      credits: levelUpBonusCredits + milestoneBonusCredits,
      userLevelId: levelId,
      levelCredits: levelUpBonusCredits,
      milestoneCredits: milestoneBonusCredits,
      tickets: levelUpBonusTickets,
    };
  },
  newcomer_lottery: (player) => ({
    credits: worth(player, 50),
    spinProbability: 0.02,
    maxbetCutoff: 5,
    levelCutoff: 12,
  }),
  mystery: (player) => ({ credits: worth(player, 40), mysteryId: 1 }),

  consent: () => ({ credits: THANKS.consentBonusCredits }),
  email_profile_connect: () => ({ credits: THANKS.emailConnectBonusCredits }),
  google_profile_connect: () => ({ credits: THANKS.googleConnectBonusCredits }),
  apple_profile_connect: () => ({ credits: THANKS.appleConnectBonusCredits }),
  in_app_survey: () => ({ credits: 20_000, levelXp: 20, tickets: 1, footerType: "LOGIN_REMINDER" }),
  // The recipe id is a default, which the requests for recipes override with the one that was
  // asked for.
  recipe: () => ({ credits: 30_000, levelXp: 50, tickets: 2, bonusRecipeId: 1 }),
  compensation: () => ({ credits: 50_000, footerType: "RATE_REMINDER" }),
  // The credits are the sum of the wins, 10,000 + 2500; change them together.
  synchronisation: () => ({
    credits: 12_500,
    wins: [
      { gameId: 1, credits: 10_000, wonAt: later(-7200) },
      { gameId: 2, credits: 2500, wonAt: later(-3600) },
    ],
  }),
  reactivation: (player) => ({ credits: 40_000, pokersAsFriends: friendsOf(player).active }),

  team_mission: () => ({
    credits: 15_000,
    missionId: 1,
    goalKey: "firstGoal",
    missionPoints: 120,
    teamId: 1,
    awardedSecondsAgo: 3600,
    position: 3,
    contributedPercentage: 12,
  }),
  team_league: () => ({
    credits: 80_000,
    divisionId: 1,
    rank: 2,
    teamName: "The Lucky Seven",
    currentTierKey: "novice_2",
    nextTierKey: "novice_1",
    relegationType: "promotion",
    seasonName: "1",
    seasonStartTime: later(-7 * 86_400),
    seasonEndTime: later(-60),
  }),
  slot_tour: () => ({ credits: 25_000, slotTourId: 1, goals: [], completed: true }),
  arcade_room: () => ({
    credits: 35_000,
    arcadeRoomId: 1,
    arcadeRoomUserSubmissionId: 1,
    gameId: 1,
    arcadePoints: 4200,
    rank: 3,
    submissionCount: 250,
  }),
};
