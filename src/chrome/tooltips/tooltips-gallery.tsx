/*
 * Draws tooltips side by side for looking at, with made-up player data in the store. Most bubbles
 * are rendered directly from a hand-made registration, so neither the screen nor the selectors
 * have a say in them. The question marks at the top take the real path instead: they register
 * their places, a tap asks for the tooltip, and the container shows it.
 */
import { Map } from "immutable";
import { WithState } from "#app/store/store-fixture.tsx";
import { someDailyBonus, withBonuses } from "#bonuses/bonus-fixture.ts";
import type { UserSlotTourRecord } from "#competitions/competition-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { VipStatusKey } from "#profile/player-records.ts";
import type { VipLevelRecord } from "#vip/vip-records.ts";
import { TooltipContainer } from "./tooltip-container.tsx";
import { TooltipContent } from "./tooltip-content.tsx";
import { TOOLTIP_ALIGNMENTS } from "./tooltip-lists.ts";
import { TooltipPosition } from "./tooltip-position.tsx";
import type { TooltipAlignment, TooltipAnchor } from "./tooltip-records.ts";
import classes from "./tooltips-gallery.module.css";

/**
 * Shown one by one with the same text, so that the shapes can be compared. "center" is left out.
 */
const alignments: TooltipAlignment[] = [
  "right",
  "left",
  "bottom",
  "top",
  "bottom-left",
  "bottom-right",
  "top-left",
  "top-right",
  "right-pointer-bottom",
];

/**
 * Makes a level whose benefits grow with its priority. Gold, with 2, gets free games, 10 percent
 * cash back, 7 friends and a daily factor of 1; bronze, with 1, gets no free games, 5 percent, 6
 * friends and 0.5.
 */
const vipLevel = (key: VipStatusKey, priority: number): VipLevelRecord => ({
  key,
  priority,
  points: 100,
  freeGames: priority > 1,
  cashBackPercent: priority * 5,
  timedBonusIntervalMinutes: 90,
  timedBonusMaxFriends: 5 + priority,
  dailyBonusFactor: priority / 2,
});
/**
 * Used twice: as data of the benefits tooltip and among the levels in the store.
 */
const gold = vipLevel("gold", 2);

const goal = (amountRequired: number, creditReward: number) => ({
  amountRequired,
  creditReward,
  missionPoints: 10,
});
/**
 * The keys have to match those of `estimatedMissionPointsPerGoal` below, as both are mission goal
 * keys.
 */
const teamMission = {
  firstGoal: goal(25_000_000, 1_500_000),
  secondGoal: goal(70_000_000, 3_000_000),
  finalGoal: goal(180_000_000, 12_500_000),
};

/** Those with more in them than a text. */
const tooltips: TooltipAnchor[] = [
  { type: "GAME_TITLE_BAR_XP" },
  { type: "LOBBY_TIMED_BONUS_BUTTON" },
  { type: "LOBBY_TEAM_UNLOCKED" },
  { type: "TEAM_MISSIONS_FIRST_CONTRIBUTION" },
  { type: "TEAM_MISSIONS_MISSION_FAILED" },
  { type: "TEAM_LEAGUE_FIRST_CONTRIBUTION" },
  { type: "SLOT_TOUR_GOAL" },
  { type: "HIGHROLLER_LEVEL_PROGRESS", data: { highrollerLevel: 2, percentage: 62.5 } },
  { type: "FRIENDS_LIST_INACTIVE_POKED", data: { name: "Maximiliane-Theresa" } },
  { type: "VIP_LEVEL_BENEFITS", data: { vipLevel: gold, isCurrentLevel: false } },
  { type: "DAILY_BONUS_XP", data: { bonusId: 1 } },
  { type: "DAILY_BONUS_LOGIN_STREAK", data: { bonusId: 1 } },
  { type: "DAILY_BONUS_FRIENDS", data: { bonusId: 1 } },
  { type: "DAILY_BONUS_VIP", data: { bonusId: 1 } },
  { type: "DAILY_BONUS_PARTNER_APPS", data: { bonusId: 1 } },
  { type: "TEAM_MISSIONS_TEAM_NAME_VALIDATION_ERROR", data: { description: "Please enter a team name" } },
  {
    type: "TEAM_MISSIONS_MISSION_OVERVIEW_GOALS",
    data: { teamMission, estimatedMissionPointsPerGoal: { firstGoal: 12, secondGoal: 12, finalGoal: 24 } },
  },
  { type: "TEAM_MISSIONS_POINTS", data: { teamLevel: 7, maxPoints: 120 } },
  { type: "TERMS_AND_CONDITIONS_SUPPORT_ID", data: { supportId: "4711-0815" } },
  { type: "PIGGY_BANK_NEW_LEVEL" },
  { type: "TEAM_LEAGUES_POINTS" },
  { type: "SPECIAL_TOUR" },
  { type: "HIGHROLLER_LEVELS_XP_POPUP" },
];

/**
 * A tour with a single goal, of which nothing has been collected yet.
 */
const currentTour: UserSlotTourRecord = {
  id: 1,
  slotTourId: 1,
  expiresAt: "2030-01-01T00:00:00Z",
  currentBonusAmount: 0,
  goals: [
    {
      gameId: -1,
      number: 1,
      type: "win_more",
      amountCollected: 0,
      amountRequired: 250_000,
      completed: false,
    },
  ],
};

/**
 * Fills in the state that bubbles read from the store and not from their anchor. The bonuses go in
 * first, and the rest builds on the state they return. `vip` is an Immutable map and `slotTours` a
 * plain object, hence the two ways of updating; `level` is replaced as a whole.
 */
const somePlayer = (state: RootState) =>
  withBonuses(someDailyBonus)(state)
    .update("vip", (vip) =>
      vip.set(
        "levels",
        Map([vipLevel("bronze", 1), gold, vipLevel("black", 3)].map((level) => [level.key, level])),
      ),
    )
    .update("slotTours", (slotTours) => ({ ...slotTours, current: currentTour }))
    .set("level", {
      leaguePointsDivisor: 50_000,
      highrollerLevel1MaxBet: 1_000_000,
      highrollerLevel2MaxBet: 2_500_000,
      highrollerLevel3MaxBet: 10_000_000,
    });

/**
 * Serves as both `position` and `place`, which a registration must have. The bubble's real spot
 * comes from the gallery's own layout.
 */
const NOWHERE = { top: 0, left: 0, width: 0, height: 0 };

/**
 * Renders the content without registering anything, so many bubbles can be seen at once, while the
 * app shows one at a time.
 */
const Tooltip = ({
  name,
  alignment,
  anchor,
}: {
  name: string;
  /**
   * Given by the caller and not found by room on the screen, so that a bubble looks the same
   * wherever it stands in the list.
   */
  alignment: TooltipAlignment;
  anchor: TooltipAnchor;
}) => (
  <div className={classes.tooltip}>
    <div className={classes.name}>{name}</div>
    <div className={classes.point}>
      <TooltipContent tooltip={{ ...anchor, index: 0, alignment, position: NOWHERE, place: NOWHERE }} />
    </div>
  </div>
);

/**
 * The five question marks share one type and differ by index. That type has no entry in
 * `TOOLTIP_ALIGNMENTS`, so a tap lets `findAlignment` choose among all sides. In the list below, a
 * type with an entry takes its first side, such as "top" for the login streak, and one without
 * takes "right".
 */
export default function TooltipsGallery() {
  return (
    <WithState change={somePlayer}>
      {/* A tap shows the tooltip at its place, as in the app. */}
      <div className={classes.questions}>
        {[0, 1, 2, 3, 4].map((index) => (
          <TooltipPosition key={index} type="ARCADE_REWARD_POOL" index={index}>
            <div className={classes.question}>?</div>
          </TooltipPosition>
        ))}
      </div>
      <div className={classes.tooltips}>
        {alignments.map((alignment) => (
          <Tooltip
            key={alignment}
            name={alignment}
            alignment={alignment}
            anchor={{ type: "ARCADE_REWARD_POOL" }}
          />
        ))}
        {tooltips.map((anchor) => (
          <Tooltip
            key={anchor.type}
            name={anchor.type}
            alignment={TOOLTIP_ALIGNMENTS[anchor.type]?.[0] ?? "right"}
            anchor={anchor}
          />
        ))}
      </div>
      <TooltipContainer />
    </WithState>
  );
}
