// @vitest-environment jsdom
import { expect, it } from "vitest";
import { WithState } from "#app/store/store-fixture.tsx";
import { someLevelUp, withBonuses } from "#bonuses/bonus-fixture.ts";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import { I18n } from "#core/i18n/i18n.ts";
import type { RootState } from "#core/store/root-state.ts";
import { withGameInPlay } from "#game/screens/game-in-play-fixture.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import LevelUp from "./level-up.tsx";

await I18n.initialize("en");

/** The player bets the highest bet, which was the given one before the level-up. */
const inGame = (previousMaxBet: number, isPlayingMaxBet: boolean) => (state: RootState) =>
  withGameInPlay({ isPlayingMaxBet })(state).update("level", (level) => ({
    ...level,
    previous: { maxBet: previousMaxBet },
  }));
const withUnlockedGame = (state: RootState) =>
  withGameInPlay()(state).update("game", (game) => ({
    ...game,
    listEntries: {
      7: { gameId: 7, minLevelId: 1010, launchDate: "", priority: 0, tags: ["supports_canvas"] },
    },
  }));

const levelBonus = ["Level Bonus", "75,000", "6"];
const placeMaxBet = "Place MaxBet 200,000";

it.each<[string, Partial<BonusRecord<"level_up">>, (state: RootState) => RootState, string[]]>([
  [
    "in the lobby",
    {},
    (state) => state,
    ["57", "Congratulations!", "You’ve reached a new level!", ...levelBonus, "Collect"],
  ],
  [
    "that raises the bet of a player who has bet the most",
    {},
    inGame(500_000, true),
    ["New MaxBet", "1,000,000", ...levelBonus, "Collect", placeMaxBet],
  ],
  [
    "that leaves the bet of a player who has bet the most",
    {},
    inGame(1_000_000, true),
    [...levelBonus, "Collect"],
  ],
  [
    "that leaves the bet of a player who has bet less",
    {},
    inGame(1_000_000, false),
    [...levelBonus, "Collect", placeMaxBet],
  ],
  [
    "with a slot",
    { userLevelId: 1010 },
    withUnlockedGame,
    ["Slot unlocked", "Midnight Bazaar", ...levelBonus, "Collect", placeMaxBet],
  ],
  [
    "with a milestone, which outshines a slot",
    { userLevelId: 1010, milestoneCredits: 900 },
    withUnlockedGame,
    ["Milestone Bonus", "900", ...levelBonus, "Collect", placeMaxBet],
  ],
  [
    "with a gem",
    { userLevelId: 1999 },
    (state) => state,
    ["1", "Congratulations!", "You earned a Prestige Gem!", ...levelBonus, "Collect"],
  ],
])("celebrates a level %s", (_, bonus, change, texts) => {
  const { page } = show(
    <WithState change={(state) => withBonuses({ ...someLevelUp, ...bonus })(change(state))}>
      <LevelUp bonusId={someLevelUp.id} overlayType="level-up" isInEnterTransition={false} />
    </WithState>,
  );
  expect(page.textContent).toMatch(new RegExp(`${texts.join("").replaceAll(/[.!]/g, "\\$&")}$`));
});
