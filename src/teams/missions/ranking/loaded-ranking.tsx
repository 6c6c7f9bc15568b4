/*
 * Wraps `MissionRanking` for the time before the contributors are known: until then `Loaded` gets
 * the `load` function and the `room` class applies. An empty list counts as known, so it ends the
 * waiting even though the ranking then renders nothing.
 */
import type { ComponentProps } from "react";
import { Loaded } from "#ui-kit/loading/loaded.tsx";
import classes from "./loaded-ranking.module.css";
import { MissionRanking } from "./mission-ranking.tsx";

type LoadedRankingProps = Omit<ComponentProps<typeof MissionRanking>, "missionContributors"> &
  Pick<ComponentProps<typeof Loaded>, "load"> & {
    /**
     * Optional here but required by `MissionRanking`, which is therefore rendered just when the
     * list is there.
     */
    missionContributors?: ComponentProps<typeof MissionRanking>["missionContributors"];
  };

/** The ranking of a mission, as soon as it is there. */
export const LoadedRanking = ({ load, missionContributors, ...rest }: LoadedRankingProps) => (
  <div className={missionContributors ? undefined : classes.room}>
    <Loaded isKnown={missionContributors !== undefined} load={load}>
      {missionContributors && <MissionRanking missionContributors={missionContributors} {...rest} />}
    </Loaded>
  </div>
);
