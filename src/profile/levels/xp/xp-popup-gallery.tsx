/*
 * Shows XpPopup once for each entry of levels, in a store changed so that the player stands at
 * that level. The entry's credits and milestone become, through nextOf, what the next level
 * brings.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { Specimens } from "#gallery/specimens.tsx";
import { withProgress } from "#ui-kit/player-fixture.ts";
import type { NextLevelRecord } from "../../level-records.ts";
import XpPopup from "./xp-popup.tsx";

/** The level, and the credits that the next one brings. */
const levels: Record<string, { levelId: number; credits: number; milestone?: number }> = {
  "a level": { levelId: 7, credits: 25_000 },
  "a legendary level": { levelId: 1509, credits: 75_000_000, milestone: 750_000_000 },
  "before a gem": { levelId: 5994, credits: 500_000_000, milestone: 5_000_000_000 },
  "the highest level": { levelId: 6993, credits: 0 },
};

/**
 * The cast passes these four fields off as a whole record. The highest bet is a tenth of the
 * credits: 25_000 gives 2_500.
 */
const nextOf = ({ credits, milestone }: (typeof levels)[string]) =>
  ({
    levelUpBonusCredits: credits,
    levelUpBonusTickets: 7,
    milestoneBonusCredits: milestone,
    maxBet: credits / 10,
  }) as NextLevelRecord;

export default function XpPopupGallery() {
  return (
    <Specimens title="The player's level" of={levels}>
      {(name) => {
        const level = levels[name] ?? { levelId: 1, credits: 0 };
        // The points stay below what is required: level 7 has 2940 of 7210. Credits of 0 make
        // XpPopup leave out the part on the next level.
        const withLevel: Parameters<typeof WithState>[0]["change"] = (state) =>
          withProgress(
            level.levelId,
            0,
          )(state).set("level", {
            levelXp: 420 * level.levelId,
            xp: 1030 * level.levelId,
            next: nextOf(level),
          });
        return (
          <WithState change={withLevel}>
            <XpPopup />
          </WithState>
        );
      }}
    </Specimens>
  );
}
