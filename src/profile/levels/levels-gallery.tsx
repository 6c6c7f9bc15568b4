/*
 * Lays out the level screens in a range of states, so that their looks can be compared without
 * playing up to them. Most scenes get a store of their own, prepared by a change to the state; the
 * three screens for features and the first legendary level share one. The level-ups are built from
 * a table of differences to a sample bonus, with a game put into the state where the table asks
 * for one.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { someLevelUp, withBonuses } from "#bonuses/bonus-fixture.ts";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import { Scene } from "#gallery/specimens.tsx";
import { withGameInPlay } from "#game/screens/game-in-play-fixture.ts";
import type { GameListEntryRecord } from "#lobby/state/game-records.ts";
import { withProgress } from "#ui-kit/player-fixture.ts";
import LegendaryLevelReached from "./legendary-level-reached.tsx";
import LevelUp from "./level-up.tsx";
import NewShopLevel from "./new-shop-level.tsx";
import PrestigeGemEarned from "./prestige-gem-earned.tsx";
import SlotToursUnlocked from "./slot-tours-unlocked.tsx";
import TeamMissionsUnlocked from "./team-missions-unlocked.tsx";

/**
 * The credits differ from the base, so the box shows 750,000,000 struck out next to 1,120,000,000,
 * along with the 700 tickets.
 */
const promotion = { levelCredits: 1_120_000_000, levelBaseCredits: 750_000_000, tickets: 700 };

/** What the level brings; in a game there is also a higher bet. */
const levelUps: Record<string, Partial<BonusRecord<"level_up">> & { isPlaying?: boolean }> = {
  "a level": {},
  "all that a level may bring": { isPlaying: true, avatarDropId: 1, ...promotion },
  "after a failure": { hasClaimFailed: true, isPlaying: true },
  "the first legendary level": { userLevelId: 1000, levelCredits: 37_500_000 },
  "a milestone": { userLevelId: 1500, milestoneCredits: 750_000_000, avatarDropId: 1, ...promotion },
  "a gem": { userLevelId: 5995, milestoneCredits: 5_000_000_000, isPlaying: true, ...promotion },
};

/**
 * Opens at the level of the sample bonus, so it appears for entries in a game that keep that
 * level. The gem at 5995 is played in a game too, but has another level and a milestone that would
 * take precedence.
 */
const unlockedGame: GameListEntryRecord = {
  gameId: 7,
  minLevelId: someLevelUp.userLevelId,
  launchDate: "",
  priority: 0,
  tags: ["supports_canvas"],
};

/**
 * The level below gets a max bet of 500,000, against which the bet of the new level can count as
 * raised. The key has to be the level just before the celebrated one.
 */
const inGame = (levelId: number) => (state: RootState) =>
  withGameInPlay({ levelId })(state)
    .update("game", (game) => ({ ...game, listEntries: { 7: unlockedGame } }))
    .update("level", (level) => ({
      ...level,
      previous: { [levelId - 1]: { maxBet: 500_000 } },
    }));

export default function LevelsGallery() {
  return (
    <>
      {Object.entries(levelUps).map(([title, { isPlaying, ...change }]) => {
        // Whatever an entry leaves out comes from the sample. The flag for playing has been split
        // off before, so it does not end up in the bonus.
        const bonus = { ...someLevelUp, ...change };
        // The game runs at the very level of the bonus. Were the player's level higher, the
        // celebration would not offer the max bet. Entries without the flag keep the state as it
        // is, as in the lobby.
        const play = isPlaying ? inGame(bonus.userLevelId) : (state: RootState) => state;
        return (
          <WithState key={title} change={(state) => withBonuses(bonus)(play(state))}>
            <Scene>
              <LevelUp bonusId={bonus.id} overlayType="level-up" isInEnterTransition={false} />
            </Scene>
          </WithState>
        );
      })}
      {[25, 1700].map((levelId) => (
        <WithState key={levelId} change={withProgress(levelId, 10)}>
          <Scene>
            <NewShopLevel />
          </Scene>
        </WithState>
      ))}
      <WithState change={withProgress(10, 10)}>
        <Scene>
          <TeamMissionsUnlocked />
        </Scene>
        <Scene>
          <SlotToursUnlocked />
        </Scene>
        <Scene>
          <LegendaryLevelReached />
        </Scene>
      </WithState>
      {[1999, 3997, 5995].map((levelId) => (
        <WithState key={levelId} change={withProgress(levelId, 10)}>
          <Scene>
            <PrestigeGemEarned />
          </Scene>
        </WithState>
      ))}
    </>
  );
}
