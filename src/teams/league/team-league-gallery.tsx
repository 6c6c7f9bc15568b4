/*
 * Lays out the league's components with made-up data, to be looked at side by side. Plain props
 * feed the season results and the division table. The prize bar and the ladders read the store, so
 * WithState wraps them with functions that take a RootState and return a changed one. These
 * functions can be nested to combine several conditions.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { settingsFixture } from "#core/settings/settings-fixture.ts";
import { mapApiSettings } from "#core/settings/settings-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import { Scene, Specimens } from "#gallery/specimens.tsx";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import { type LeagueDivisionRecord, TEAM_LEAGUE_TIER_ORDER } from "../team-contest-records.ts";
import { DivisionRanking } from "./division/division-ranking.tsx";
import { LadderDescription } from "./ladder/ladder-description.tsx";
import { Ladder } from "./ladder/ladder-overview.tsx";
import { PrizeBar } from "./prize-bar.tsx";
import { SeasonResultHeader } from "./season-end/season-result-header.tsx";

const DAY_MS = 86_400_000;
/**
 * Worked out once when the module loads, so the tiers and the next season share the same start,
 * three days ahead.
 */
const soon = new Date(Date.now() + 3 * DAY_MS).toISOString();

/**
 * Opens the last launchedCount tiers of the order, which runs from the top down. In an order of
 * 13, a count of 5 gives rungs 8 to 12 a teamCount, and rungs 0 to 7 a startsAt. With 0, no rung
 * passes the test and the league has yet to launch. isTierLaunched tells the two kinds apart by
 * these same fields.
 */
const withTiers = (launchedCount: number) => (state: RootState) =>
  state.update("teamLeague", (league) =>
    league.set(
      "tiers",
      TEAM_LEAGUE_TIER_ORDER.map((tierKey, rung) =>
        rung >= TEAM_LEAGUE_TIER_ORDER.length - launchedCount
          ? { tierKey, teamCount: 1240 }
          : { tierKey, startsAt: soon },
      ),
    ),
  );

const settings = mapApiSettings(settingsFixture, "browser");
/**
 * The end lies a day ahead in milliseconds, which keeps isDuringLaunchPhase true; the address
 * makes PrizeButton appear.
 */
const launch = {
  teamLeagueLaunchEndAt: Date.now() + DAY_MS,
  teamLeagueLaunchPrizeUrl: "https://quillora.example/prizes",
};
/**
 * Both levels are spread, so the other settings of the fixture survive.
 */
const withLaunch = (state: RootState) =>
  state.set("settings", { ...settings, application: { ...settings.application, ...launch } });

/**
 * Replaces the whole seasonResult but keeps the rest of the current league.
 */
const withNextSeason = (state: RootState) =>
  state.update("teamLeague", (league) =>
    league.update("current", (current) => ({ ...current, seasonResult: { nextSeasonStartsAt: soon } })),
  );

/**
 * The keys serve as headings and as React keys, so they must differ. The nested calls run from the
 * inside out, but withTiers, withLaunch and withNextSeason change separate parts of the state, so
 * their order does not matter.
 */
const ladders = {
  "before the first season": (state: RootState) => withNextSeason(withLaunch(withTiers(0)(state))),
  "in the first seasons": (state: RootState) => withLaunch(withTiers(5)(state)),
  "without a team": withTiers(13),
  "with a team that plays no league": (state: RootState) => withPlayer({ teamId: 1 })(withTiers(13)(state)),
};

/**
 * Shared by the results below, which add the rank, the tiers and the outcome.
 */
const season = {
  name: "12",
  startTime: "2027-01-04",
  endTime: "2027-01-11",
  teamName: "Maximilians Mannschaft",
};
/**
 * The closing "as const" keeps values such as "promotion" as literal types instead of widening
 * them to string.
 */
const results = {
  promotion: {
    rank: 2,
    relegationType: "promotion",
    currentTierKey: "apprentice_1",
    nextTierKey: "challenger_2",
  },
  "lucky promotion": {
    rank: 4,
    relegationType: "promotion",
    currentTierKey: "master_1",
    nextTierKey: "champion_2",
    lucky: true,
  },
  stay: { rank: 7, relegationType: "stay", currentTierKey: "hero_1", nextTierKey: "hero_1" },
  "lucky stay": {
    rank: 10,
    relegationType: "stay",
    currentTierKey: "hero_1",
    nextTierKey: "hero_1",
    lucky: true,
  },
  relegation: { rank: 12, relegationType: "relegation", currentTierKey: "hero_1", nextTierKey: "hero_2" },
  "best of all": { rank: 1, relegationType: "stay", currentTierKey: "elite", nextTierKey: "elite" },
} as const;

/** Bands of one, two and three teams, and one of two that goes down. */
const division: LeagueDivisionRecord = {
  id: 1,
  bonusConfiguration: [2, 1, 3, 2].map((rankCount) => ({ rankCount, credits: 1 })),
  rankings: Array.from({ length: 9 }, (_, index) => ({
    rank: index + 1,
    leaguePoints: index < 8 ? 12_345_678 >> index : 0,
    currentMemberCount: 20,
    maxMemberCount: 20,
    teamProfile: {
      teamId: index,
      name: index % 2 ? "Rolling Rhinos" : "Maximiliane-Theresas Team",
      levelId: 1,
      currentMemberCount: 20,
      maxMemberCount: 20,
    },
  })),
};

/**
 * The division has nine teams for eight places in its bands. The ninth has 0 points, so it also
 * shows a team that belongs to no band.
 */
export default function TeamLeagueGallery() {
  return (
    <>
      <Specimens title="How a season ended" of={results}>
        {(result) => (
          <div style={{ width: 900, textAlign: "center" }}>
            <SeasonResultHeader {...season} {...results[result]} />
          </div>
        )}
      </Specimens>
      <DivisionRanking division={division} tierKey="hero_1" ownTeamId={2} season="over" />
      <WithState change={withLaunch}>
        <PrizeBar />
      </WithState>
      {Object.entries(ladders).map(([name, change]) => (
        <WithState key={name} change={change}>
          <h2>{name}</h2>
          <Scene>
            <LadderDescription />
            <Ladder />
          </Scene>
        </WithState>
      ))}
    </>
  );
}
