/*
 * Gathers what a level-up bonus and the running game say about a new level into an ordered list of
 * features, then spreads that list over the rows. The order of the pushes decides the place of
 * each box, and the bonus itself has a fixed place in the last row.
 */
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { CurrentGameSelectors } from "#game/session/current-game-selectors.ts";
import { GameSelectors } from "#lobby/state/game-selectors.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { hasEarnedNewPrestigeGem } from "../legendary-levels.ts";
import { type LevelUpFeature, LevelUpFeatureBox } from "./level-up-feature-box.tsx";
import classes from "./level-up-features.module.css";

/** All that the new level brings, in two rows of two boxes at most. */
export function LevelUpFeatures({ bonus }: { bonus: BonusRecord<"level_up"> }) {
  const { userLevelId, milestoneCredits, levelCredits, levelBaseCredits, tickets, avatarDropId } = bonus;
  const isPlaying = useAppSelector(CurrentGameSelectors.currentlyPlaying) !== undefined;
  const newMaxBet = useAppSelector((state) => CurrentGameSelectors.newMaxBetOfLevel(state, userLevelId));
  // Only the first of the games listed for the level is taken. A level that has none looks up the
  // id 0.
  const unlockedGame = useAppSelector((state) =>
    selectGameById(GameSelectors.unlockedGameIdsByLevel(state)[userLevelId]?.[0] ?? 0)(state),
  );

  const features: LevelUpFeature[] = [];
  // A milestone pushes out an unlocked game, so this adds one entry at most. With the max bet the
  // list holds two at most, which is all that the rows below take from it.
  if (milestoneCredits) {
    const type = hasEarnedNewPrestigeGem(userLevelId) ? "prestige" : "milestone";
    features.push({ type, amount: milestoneCredits });
  } else if (unlockedGame) {
    features.push({ type: "game", unlockedGame });
  }
  if (isPlaying && newMaxBet) features.push({ type: "maxBet", amount: newMaxBet });
  const [first, second] = features;
  // The first feature stands beside the avatar, the second beside the bonus. If the max bet is the
  // only feature, it comes first and the bonus has the last row to itself. Without features and
  // avatar the first row is empty and is dropped. No type occurs twice, so the types can serve as
  // keys.
  const rows: (LevelUpFeature | undefined)[][] = [
    [first, avatarDropId ? { type: "avatar" } : undefined],
    [second, { type: "bonus", amount: levelCredits, baseCredits: levelBaseCredits, tickets }],
  ];
  return (
    <div className={classes.rows}>
      {rows
        .map((row) => row.filter((feature) => feature !== undefined))
        .filter((row) => row.length > 0)
        .map((row) => (
          <div key={row.map(({ type }) => type).join()} className={classes.row}>
            {row.map((feature) => (
              <LevelUpFeatureBox key={feature.type} {...feature} />
            ))}
          </div>
        ))}
    </div>
  );
}
