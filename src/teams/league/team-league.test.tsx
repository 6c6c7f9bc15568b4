// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { withBonuses } from "#bonuses/bonus-fixture.ts";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { I18n, t } from "#core/i18n/i18n.ts";
import { currentUserReceive } from "#profile/current-user-actions.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { show, tap } from "#ui-kit/page-fixture.tsx";
import type { ApiLeagueRanking, ApiLeagueSeason, ApiLeagueSeasonResult } from "../team-contest-records.ts";
import { teamChangeSuccess } from "../teams-actions.ts";
import { OWN, play } from "../teams-fixture.ts";
import {
  findTeamAt,
  hasLuckyResultInDivision,
  noContributionRankingsOfDivision,
  rankingSectionsOfDivision,
} from "./league-division.ts";
import { LeagueTab } from "./league-tab.tsx";
import TeamLeagueBonus from "./season-end/team-league-bonus.tsx";
import { notifyNextSeasonStarted, notifySeasonEnded } from "./team-league-actions.ts";
import { selectCurrentLeague } from "./team-league-state.ts";
import { TeamLeagueThunks } from "./team-league-thunks.ts";

// The tests below compare with English words, such as "and is promoted!", so the texts must be
// there before the first one runs.
await I18n.initialize("en");
// Spies are undone and the body is emptied, so neither an answer nor a button of an earlier test
// reaches the next one.
beforeEach(() => {
  vi.restoreAllMocks();
  document.body.replaceChildren();
});

const DIVISION = 7;
/**
 * The team's id and name follow the rank unless `more` says otherwise: `ranking(2, 20)` is "Team
 * 2" with 20 points. `more` is spread last and replaces a whole `teamProfile`, not single fields
 * of it.
 */
const ranking = (
  rank: number,
  leaguePoints: number,
  more: Partial<ApiLeagueRanking> = {},
): ApiLeagueRanking => ({
  rank,
  leaguePoints,
  currentMemberCount: 5,
  maxMemberCount: 20,
  teamProfile: { teamId: rank, name: `Team ${rank}`, levelId: 1, currentMemberCount: 5, maxMemberCount: 20 },
  ...more,
});
/**
 * Each number is the size of a band, counted on from the one before: `bands(1, 5)` covers rank 1,
 * then ranks 2 to 6.
 */
const bands = (...rankCounts: number[]) => rankCounts.map((rankCount) => ({ rankCount, credits: 100 }));

/** What the server says of the league; a test changes it. */
const serve = (
  season: Partial<ApiLeagueSeason>,
  result: Partial<ApiLeagueSeasonResult> = {},
  tierKey: string | null = "master_2",
) => {
  // Read anew at each call, so two calls may give different end times, and `receiveSeason` takes
  // another `endTime` for another season. A test that needs the same season twice has to pass its
  // `endTime`.
  const soon = new Date(Date.now() + 60_000).toISOString();
  const leagueSeason = {
    name: "3",
    startTime: "2027-01-01",
    endTime: soon,
    state: "active",
    topDivisionId: 1,
    ...season,
  } as const;
  // Spying again on a method that is already spied on only replaces its answer. That is why a test
  // may call `serve` again halfway through.
  vi.spyOn(ApiClient, "fetchCurrentLeagueSeason").mockResolvedValue({ leagueSeason });
  // Asked for only when the season's state is "finished"; until then these values have no effect.
  vi.spyOn(ApiClient, "fetchCurrentLeagueSeasonResult").mockResolvedValue({
    leagueResult: { nextSeasonStartsAt: soon, currentTierKey: tierKey, ...result },
  });
  // Without a tier there is no division either, so `askForAll` finds no `divisionId` in the
  // standing and asks for no table.
  vi.spyOn(ApiClient, "fetchCurrentLeague").mockResolvedValue({
    currentLeague: { divisionId: tierKey ? DIVISION : null, rank: 2, tierKey } as never,
  });
  vi.spyOn(ApiClient, "fetchLeagueDivision").mockResolvedValue({
    leagueDivision: { id: DIVISION, bonusConfiguration: bands(1, 1) },
    leagueRankings: [ranking(1, 30), ranking(2, 20)],
  });
  vi.spyOn(ApiClient, "fetchLeagueTiers").mockResolvedValue({
    leagueTiers: [{ tierKey: "novice_2", teamCount: 4 }],
  });
};

/**
 * The tab asks for its data by itself once it is shown. `settle` gives the mocked answers 100 ms
 * of real time inside `act`, so that React has drawn them before a test reads the page.
 */
async function openTab() {
  const { store, select } = play("member");
  const { page } = show(
    <Provider store={store}>
      <LeagueTab />
    </Provider>,
  );
  const settle = () => act(() => new Promise((done) => setTimeout(done, 100)));
  await settle();
  return { store, select, page, settle };
}

// The team plays in "master_2". A `nextTierKey` of "master_1" is a promotion, "master_2" again
// means staying, "challenger_1" is a relegation. Two medals show a change of tier, one shows that
// it stays. Luck adds one star to a promotion and two to staying.
it.each([
  {
    team: "promoted",
    result: { nextTierKey: "master_1" },
    words: "“Team 5” reached place 2 and is promoted!",
    medals: 2,
  },
  {
    team: "luckily promoted",
    result: { nextTierKey: "master_1", lucky: true },
    words: "and is promoted!*",
    medals: 2,
  },
  { team: "kept", result: { nextTierKey: "master_2" }, words: "and stays in this league!", medals: 1 },
  {
    team: "luckily saved",
    result: { nextTierKey: "master_2", lucky: true },
    words: "stays in this league!**",
    medals: 1,
  },
  { team: "relegated", result: { nextTierKey: "challenger_1" }, words: "and is relegated!", medals: 2 },
])("leads a $team team from the season's end into the next season", async ({ result, words, medals }) => {
  serve({});
  const { store, page, settle } = await openTab();
  expect(page.textContent).toContain(t("overlays.teamLeagues.divisionOverview.season"));

  // Only the action is dispatched, not `endSeason`, which would also ask for the result. So the
  // test can look at the time between the end and the result.
  act(() => void store.dispatch(notifySeasonEnded()));
  expect(page.textContent).toContain(t("overlays.teamLeagues.bonus.calculate.note"));
  serve({ state: "finished" }, result);
  await act(() => store.dispatch(TeamLeagueThunks.update()));
  expect(page.textContent).toContain(words);
  expect(page.querySelectorAll("[class*=medal-master], [class*=medal-challenger]")).toHaveLength(medals);

  // The new season needs an `endTime` other than the finished one's. With the same one, "active"
  // would lie behind "finished" and `receiveSeason` would drop it. The answer is set before the
  // tap, which asks for it.
  act(() => void store.dispatch(notifyNextSeasonStarted()));
  serve({ endTime: "2099-01-01" });
  tap("button");
  await settle();
  expect(page.textContent).toContain(t("overlays.teamLeagues.divisionOverview.season"));
});

it("shows with the season's bonus the final table, and that the next season has begun only when it has", async () => {
  serve({ state: "finished" });
  const claimed: BonusRecord<"team_league"> = {
    id: 1,
    type: "team_league",
    claimState: "CLAIMED",
    credits: 500,
    divisionId: DIVISION,
    rank: 2,
    currentTierKey: "master_2",
    relegationType: "stay",
    teamName: "Team 5",
    seasonName: "3",
    seasonStartTime: "2027-01-01",
    seasonEndTime: "2027-01-08",
  };
  const { store } = createFreeStore(withBonuses(claimed));
  // Brings the finished season and its result, with the start of the next season that the
  // countdown needs.
  await store.dispatch(TeamLeagueThunks.fetchCurrentSeason());
  // The player has seen the table before the last points were won.
  await store.dispatch(TeamLeagueThunks.fetchLeagueDivision(DIVISION));
  // The store still holds the table with 30 points for the first place. 777 can show up only if
  // the overlay asks for the table again, although it knows one.
  vi.spyOn(ApiClient, "fetchLeagueDivision").mockResolvedValue({
    leagueDivision: { id: DIVISION, bonusConfiguration: bands(1, 1) },
    leagueRankings: [ranking(1, 777), ranking(2, 20)],
  });
  const { page } = show(
    <Provider store={store}>
      <TeamLeagueBonus bonusId={1} overlayType="team-league-bonus" isInEnterTransition={false} />
    </Provider>,
  );
  expect(page.textContent).toContain(t("overlays.teamLeagues.bonus.nextSeason.countdown"));
  act(() => void store.dispatch(notifyNextSeasonStarted()));
  expect(page.textContent).toContain(t("overlays.teamLeagues.bonus.nextSeason.started"));
  await act(() => new Promise((done) => setTimeout(done, 100)));
  expect(page.textContent).toContain("777");
});

it("shows the ladder to a team that plays no league", async () => {
  serve({}, {}, null);
  const { page } = await openTab();
  expect(page.textContent).toContain(t("overlays.teamLeagues.ladderOverview.headline2"));
});

it("lets the player see the league begin", async () => {
  // One moment serves both the season's result and the tier's start, so the two can't contradict
  // each other on the page.
  const result = { nextSeasonStartsAt: new Date(Date.now() + 60_000).toISOString() };
  serve({ state: "finished" }, result, null);
  vi.spyOn(ApiClient, "fetchLeagueTiers").mockResolvedValue({
    leagueTiers: [{ tierKey: "novice_2", startsAt: result.nextSeasonStartsAt }],
  });
  const { store, page, settle } = await openTab();
  // Only the first digits are compared, as the seconds run on while the test does.
  expect(page.textContent).toContain("The Team League starts in 00:0");

  serve({}, {}, null);
  // No tap follows, unlike after a season's result: the tab has to move on by itself.
  act(() => void store.dispatch(notifyNextSeasonStarted()));
  await settle();
  expect(page.textContent).toContain(t("overlays.teamLeagues.ladderOverview.headline2"));
});

/** In any order, by rank. */
const tableOf = (...places: [teamId: number, rank: number][]) =>
  places.map(([teamId, rank]) => {
    // Points fall as the rank grows, and teams that share a rank share their points: `[7, 3]` and
    // `[OWN, 3]` both get 27. The id and name that `ranking` took from the rank are replaced.
    const row = ranking(rank, 30 - rank);
    return { ...row, teamProfile: { ...row.teamProfile, teamId, name: `Team ${teamId}` } };
  });

it("marks the team's own row alone, wherever it has come, and whoever shares its rank", async () => {
  serve({});
  // The table comes unsorted, and teams 7 and OWN share rank 3. The standing from `serve` says
  // rank 2, where team 6 is, so a row marked by its rank instead of its team would be the wrong
  // one.
  vi.spyOn(ApiClient, "fetchLeagueDivision").mockResolvedValue({
    leagueDivision: { id: DIVISION, bonusConfiguration: bands(1, 5) },
    leagueRankings: tableOf([7, 3], [OWN, 3], [8, 1], [6, 2]),
  });
  const { page } = await openTab();
  const rows = [...page.querySelectorAll("[class*=ranking-row_team-row]")];
  // The pattern takes a single digit, so the ids in this table must have only one. Teams of equal
  // rank stay in the order in which they came.
  expect(rows.map((row) => /Team \d/.exec(row.textContent)?.[0])).toEqual([
    "Team 8",
    "Team 6",
    "Team 7",
    `Team ${OWN}`,
  ]);
  const isOwn = (row: Element) => row.className.includes("self-indicator");
  expect(rows.map(isOwn)).toEqual([false, false, false, true]);
});

it.each([
  ["Team 7", 7],
  ["Team 6", 6],
  // Renamed since.
  ["The Owls", 6],
])("knows by its place and its name, %s, which team has brought a bonus", (teamName, teamId) => {
  // Teams 6 and 7 share rank 2, so the name has to decide. "The Owls" fits neither, and the first
  // of the two, team 6, is expected.
  const rankings = tableOf([8, 1], [6, 2], [7, 2]) as never;
  expect(findTeamAt(2, teamName, { id: DIVISION, bonusConfiguration: [], rankings })).toBe(teamId);
});

it("offers to ask again when the league's answer was lost", async () => {
  serve({});
  // Replaces just the season's answer; the standing and the table still arrive. `orNothing` turns
  // the rejection into undefined, and the tab is left without a season.
  const season = vi.spyOn(ApiClient, "fetchCurrentLeagueSeason").mockRejectedValue(new ApiError("lost", 0));
  const { page, settle } = await openTab();
  // The tab must not repeat a lost question on its own; the next one comes with the tap.
  expect(season).toHaveBeenCalledTimes(1);
  serve({});
  tap("button");
  await settle();
  expect(page.textContent).toContain(t("overlays.teamLeagues.divisionOverview.season"));
});

it("keeps no standing of a team that the player has left meanwhile, and no answer that a later one has overtaken", async () => {
  serve({});
  const { store, select } = play("member");
  // `askForAll` notes the team's id when it asks. The team changes before the answer is there, so
  // `receiveStanding` finds another id and drops the standing.
  const asked = store.dispatch(TeamLeagueThunks.update());
  const team = { ...select((state) => state.get("teams").entities.get(OWN)), id: 6 } as never;
  store.dispatch(teamChangeSuccess({ team }));
  await asked;
  expect(select(selectCurrentLeague).isKnown).toBe(false);

  // A promise runs its function at once, so `answer` is already the real one when `late` exists.
  let answer = () => {};
  const late = new Promise<never>((resolve) => {
    answer = () => resolve({ leagueSeason: { state: "processing", endTime: "2027-01-01" } } as never);
  });
  // Only the first update gets the late answer. Its `endTime` differs from the stored one, so
  // `receiveSeason` would take it for a new season; what keeps it out is `takeAnswer`, as a later
  // question has been answered before.
  vi.spyOn(ApiClient, "fetchCurrentLeagueSeason").mockReturnValueOnce(late);
  const first = store.dispatch(TeamLeagueThunks.update());
  serve({ state: "finished" });
  await store.dispatch(TeamLeagueThunks.update());
  answer();
  await first;
  expect(select(selectCurrentLeague).season.state).toBe("finished");

  // Asked before the season had ended.
  serve({ state: "active", endTime: select(selectCurrentLeague).season.endTime });
  // This way goes without `takeAnswer`. Here the `endTime` is the stored one, and "active" is
  // dropped because it lies behind "finished".
  await store.dispatch(TeamLeagueThunks.fetchCurrentSeason());
  expect(select(selectCurrentLeague).season.state).toBe("finished");

  // The team stays the same from question to answer this time, so its standing is kept. It must go
  // again once the user comes without a `teamId`.
  await store.dispatch(TeamLeagueThunks.fetchCurrent());
  expect(select(selectCurrentLeague).tierKey).toBe("master_2");
  const { teamId: _, ...user } = select(selectCurrentUser);
  store.dispatch(currentUserReceive({ user, userDevice: { notificationChannels: [] } } as never));
  expect(select(selectCurrentLeague).tierKey).toBeUndefined();
});

// `points` are listed by rank, and `sections` hold the ranks expected in each band. With bands of
// 1 and 2 and points 9, 0, 0, rank 1 fills the first band; ranks 2 and 3 would fit the second, but
// without points they go to `idle` and leave it empty.
it.each([
  { what: "all bands", rankCounts: [1, 2, 1], points: [9, 8, 7, 6], sections: [[1], [2, 3], [4]], idle: [] },
  {
    what: "no band for those without points",
    rankCounts: [1, 2],
    points: [9, 0, 0],
    sections: [[1], []],
    idle: [2, 3],
  },
  {
    what: "all at their places beside an empty one",
    rankCounts: [1, 0, 1],
    points: [9, 8],
    sections: [[1], [], [2]],
    idle: [],
  },
  { what: "ranks beyond the last band nowhere", rankCounts: [1], points: [9, 8], sections: [[1]], idle: [] },
])("cuts a table into bands: $what", ({ rankCounts, points, sections, idle }) => {
  // Only a team with 7 points is lucky. That is rank 3 of the first case, so the last check
  // expects true there and false in the others.
  const rankings = points.map((each, index) =>
    ranking(index + 1, each, { result: "stay", lucky: each === 7 }),
  );
  const division = { id: 1, bonusConfiguration: bands(...rankCounts), rankings } as never;
  expect(rankingSectionsOfDivision(division).map((section) => section.map(({ rank }) => rank))).toEqual(
    sections,
  );
  expect(noContributionRankingsOfDivision(division).map(({ rank }) => rank)).toEqual(idle);
  expect(hasLuckyResultInDivision(division, "stay")).toBe(points.includes(7));
});
