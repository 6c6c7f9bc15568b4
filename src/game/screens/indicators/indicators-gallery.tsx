/*
 * Lays out two indicators, for the slot tour and the team mission, in the states they can be met
 * in. Each entry of `tours` and `missions` changes the state, and its key is the specimen's name.
 * `withExperience` runs before it, so an entry can take back what that has set.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { withBonuses } from "#bonuses/bonus-fixture.ts";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import { Specimens } from "#gallery/specimens.tsx";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import { withExperience, withMission, withTour } from "./indicators-fixture.ts";
import { SlotToursIndicator } from "./slot-tours-indicator.tsx";
import { TeamMissionIndicator } from "./team-mission-indicator.tsx";

const base = { credits: 1000, claimState: "CLAIMABLE" } as const;
/**
 * Its `slotTourId` is that of the tour which `withTour` sets up.
 */
const tourBonus: BonusRecord<"slot_tour"> = {
  ...base,
  id: 1,
  type: "slot_tour",
  slotTourId: 1,
  goals: [],
  completed: true,
};

/**
 * "locked" works by lowering the level to 1 again, below the 300 that `withExperience` asks for.
 * `withTour(70, 2)` has two goals completed and the third at 70 of 100.
 */
const tours = {
  locked: withPlayer({ levelId: 1 }),
  begun: withTour(30),
  "two goals reached": withTour(70, 2),
  "six goals reached": withTour(100, 6),
  "bonus ready": (state: RootState) => withBonuses(tourBonus)(withTour(70, 2)(state)),
};

/**
 * The amounts are chosen around the goals at 100, 300 and 600: 30 lies before the first, 250
 * before the second, 400 before the last.
 */
const missions = {
  locked: withPlayer({ levelId: 1 }),
  "no line": (state: RootState) =>
    withMission(30)(state).update("sorvak", (sorvak) => ({ ...sorvak, status: "ERROR" as const })),
  "first goal": withMission(30, "created"),
  "second goal": withMission(250),
  "final goal": withMission(400),
  "goal reached": withMission(400, "started", "secondGoal"),
  failed: withMission(250, "failed"),
  completed: withMission(600, "completed"),
};

export default function IndicatorsGallery() {
  return (
    <>
      <Specimens title="Slot tour" of={tours}>
        {(state) => (
          <WithState change={(open) => tours[state](withExperience(open))}>
            <SlotToursIndicator />
          </WithState>
        )}
      </Specimens>
      <Specimens title="Team mission" of={missions}>
        {(state) => (
          <WithState change={(open) => missions[state](withExperience(open))}>
            <TeamMissionIndicator />
          </WithState>
        )}
      </Specimens>
    </>
  );
}
