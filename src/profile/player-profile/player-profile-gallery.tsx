/*
 * Shows UserDetails, TeamDetails and BiggestWins together for three invented players, each once as
 * an overlay and once as a popup. All of them share one changed store, in which the viewer has a
 * friend.
 */
import { OrderedMap } from "immutable";
import { WithState } from "#app/store/store-fixture.tsx";
import type { RootState } from "#core/store/root-state.ts";
import { Specimens } from "#gallery/specimens.tsx";
import { somePlayers, withPlayer } from "#ui-kit/player-fixture.ts";
import type { PlayerProfileRecord, TeamProfileRecord } from "../profile-records.ts";
import { BiggestWins } from "./biggest-wins.tsx";
import { TeamDetails } from "./team-details.tsx";
import { type ProfileViewType, UserDetails } from "./user-details.tsx";

const homes = [
  { countryCode: "US", locationName: "Vereinigte Staaten von Amerika" },
  { countryCode: "GR", locationName: "Θεσσαλονίκη" },
];
/**
 * The later spreads replace the defaults, and odd indexes get the second home. The wins are halved
 * from one to the next, such as 4, 2 and 1 billion, so the greatest comes first, as BiggestWins
 * expects. Credits of 0 give no wins.
 */
const profileOf = (index: number, credits: number): PlayerProfileRecord => ({
  userProfile: {
    userId: index + 1,
    levelId: 1,
    birthdayDate: "2026-05-04",
    ...somePlayers[index],
    ...homes[index % 2],
  },
  biggestWins: credits
    ? [credits, credits / 2, credits / 4].map((win, gameId) => ({ credits: win, gameId }))
    : [],
});
const team: TeamProfileRecord = {
  teamId: 1,
  name: "The Marvellous Marmalades",
  levelId: 12,
  memberRole: "coadmin",
  currentMemberCount: 20,
  maxMemberCount: 20,
  missionCompletedCount: 214,
  tierKey: "hero_1",
  rank: 12,
};

/**
 * The amounts lie on both sides of a limit in BiggestWins: ten digits take "win-long", nine still
 * take "win".
 */
const profiles: Record<string, PlayerProfileRecord> = {
  legendary: { ...profileOf(1, 4_000_000_000), teamProfile: team },
  "with common wins": profileOf(0, 999_999_999),
  "without anything": profileOf(5, 0),
};
/**
 * Only the keys count. The Record type makes the compiler ask for an entry when ProfileViewType
 * grows.
 */
const views: Record<ProfileViewType, 0> = { overlay: 0, popup: 0 };

/** The one with the longest name and country is a friend. */
const withFriend = (state: RootState) =>
  withPlayer({ id: 6 })(state).setIn(["friends", "entities"], OrderedMap([[1, { userId: 1 }]]));

const PlayerProfileGallery = () => (
  <WithState change={withFriend}>
    {Object.entries(profiles).map(([name, profile]) => (
      <Specimens key={name} title={`A profile ${name}`} of={views}>
        {(viewType) => (
          <div style={{ width: "25rem" }}>
            <UserDetails profile={profile} viewType={viewType} />
            <TeamDetails profile={profile} />
            <BiggestWins wins={profile.biggestWins} viewType={viewType} />
          </div>
        )}
      </Specimens>
    ))}
  </WithState>
);

export default PlayerProfileGallery;
