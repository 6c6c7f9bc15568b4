// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { withBonuses } from "#bonuses/bonus-fixture.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { I18n, t } from "#core/i18n/i18n.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { MemberRole } from "#profile/profile-records.ts";
import { show, tap } from "#ui-kit/page-fixture.tsx";
import type { TeamMissionRecord } from "../../team-contest-records.ts";
import { bonusOf, missionOf, rankingOf, withTeamAtWork } from "../missions-fixture.ts";
import { TeamMissionOperations } from "../team-mission-thunks.ts";
import { MissionOverview } from "./mission-overview.tsx";

// The texts below are looked up while the module loads, so the language has to be there before
// them.
await I18n.initialize("en-US");

/**
 * The order matters: found keys are listed in this order, so each row's "shows" has to keep it.
 * The numbers follow from the fixture: 40.0 is the player's share in the usual ranking, and 7 is
 * what 9 members less 2 contributors leave.
 */
const texts = {
  play: t("overlays.teamMissionsOverview.mission.button.play"),
  bonus: t("overlays.teamMissionsOverview.mission.nextMission"),
  next: t("overlays.teamMissionsOverview.mission.button.nextMission"),
  share: t("overlays.teamMissionsOverview.mission.personal.share.bonus", { percentage: "40.0" }),
  start: t("overlays.teamMissionsOverview.mission.personal.startContribution"),
  ranking: t("overlays.teamMissionsOverview.mission.ranking.title"),
  points: t("overlays.teamMissionsOverview.mission.ranking.points"),
  remind: t("mission.reminder.many", { count: 7 }),
  reminded: t("mission.reminded"),
  invite: t("overlays.teamMissionsOverview.mission.inviteHint"),
};

interface Row {
  state: TeamMissionRecord["state"];
  as: MemberRole;
  summoned?: boolean;
  isFull?: boolean;
  /**
   * The player is the only one in the ranking, with 100 percent, so the text with 40.0 can't be
   * found.
   */
  isAlone?: boolean;
  /** The others have done it without the player. */
  isIdle?: boolean;
  /**
   * Left out, no bonus is put into the state.
   */
  bonus?: "CLAIMABLE" | "CLAIMED";
  shows: (keyof typeof texts)[];
}

/**
 * The changes are applied from left to right, each to the result of the one before.
 */
async function open(...changes: ((state: RootState) => RootState)[]) {
  const { store } = createFreeStore((state) => changes.reduce((next, change) => change(next), state));
  const shown = show(
    <Provider store={store}>
      <MissionOverview />
    </Provider>,
  );
  // Lets effects and answers that are already waiting run through, so that the page is read after
  // it has settled.
  await act(async () => {});
  return { ...shown, store };
}

// Neighbouring rows differ in little, which shows what each condition does: a full team takes
// "invite" away from a member, a coadmin gets "remind" in its place, and "summoned" turns that
// into "reminded".
it.each<Row>([
  { state: "created", as: "admin", shows: ["play", "start", "invite"] },
  { state: "started", as: "member", shows: ["play", "share", "ranking", "points", "invite"] },
  { state: "started", as: "member", isFull: true, shows: ["play", "share", "ranking", "points"] },
  { state: "started", as: "coadmin", shows: ["play", "share", "ranking", "points", "remind"] },
  {
    state: "started",
    as: "admin",
    summoned: true,
    shows: ["play", "share", "ranking", "points", "reminded"],
  },
  { state: "started", as: "member", isAlone: true, shows: ["play", "invite"] },
  { state: "completed", as: "admin", shows: ["bonus", "next", "ranking", "points"] },
  { state: "completed", as: "member", isIdle: true, shows: ["next", "ranking", "points"] },
  { state: "completed", as: "member", bonus: "CLAIMABLE", shows: ["next", "ranking", "points"] },
  { state: "completed", as: "member", bonus: "CLAIMED", shows: ["next", "ranking", "points"] },
  { state: "failed", as: "admin", shows: ["next", "ranking"] },
])("offers in a mission that is $state, to a $as: $shows", async (row) => {
  const { state, as, summoned = false, isFull, isAlone, isIdle, bonus, shows } = row;
  // 9 places equal the fixture's default of 9 members, so the team is full. For an idle player
  // user 3 takes over the 40 percent, which leaves the ranking at two contributors.
  const work = {
    mission: missionOf({ state, summoned }),
    contributors: isAlone ? rankingOf([1, 100]) : rankingOf([2, 60], [isIdle ? 3 : 1, 40]),
    role: as,
    maxMemberCount: isFull ? 9 : 20,
  };
  // bonusOf is for the first goal unless told otherwise, so the final goal has to be named.
  const bonuses = bonus ? [bonusOf({ goalKey: "finalGoal", claimState: bonus })] : [];
  const { page, leave } = await open(withTeamAtWork(work), withBonuses(...bonuses));
  // Some words stand in the middle of others, too.
  const shown = Object.entries(texts).filter(([, text]) => page.innerHTML.includes(`>${text}`));
  // The lists must be equal, so a label that appears without being named in the row fails the test
  // as well.
  expect(shown.map(([key]) => key)).toEqual(shows);
  leave();
});

// Goes through three stages on one page: the loader, the warning after a lost answer, and the
// mission once a second try succeeds.
it("offers to ask again when the server hasn't said which mission it is", async () => {
  // This spy is kept because its answer is exchanged before the retry; the one for the current
  // mission goes on failing.
  const last = vi.spyOn(ApiClient, "fetchLastTeamMission").mockRejectedValue(new ApiError("lost", 0));
  vi.spyOn(ApiClient, "fetchCurrentTeamMission").mockRejectedValue(new ApiError("lost", 0));
  const { page, store, leave } = await open(withTeamAtWork({}));
  // The fixture sets isCurrentLost to false, so the loader is shown before the failure has been
  // recorded.
  expect(page.textContent).toContain(t("overlays.teamMissionsOverview.mission.loading"));
  await act(() => store.dispatch(TeamMissionOperations.fetchLastMission()));
  expect(page.textContent).toContain(t("warning.retry"));

  // The answer carries a gameId in place of the game, so the game is taken out of the fixture's
  // mission.
  const { game: _, ...mission } = missionOf();
  last.mockResolvedValue({ mission: { ...mission, gameId: 2 } });
  // The game can't be had either, and the mission has to appear without it.
  vi.spyOn(ApiClient, "fetchGame").mockRejectedValue(new ApiError("lost", 0));
  tap("button");
  // The tap gives back no promise for the requests it starts, so the page is checked repeatedly
  // until the heading is there.
  await act(() =>
    vi.waitFor(() =>
      expect(page.textContent).toContain(t("overlays.teamMissionsOverview.mission.yourMission")),
    ),
  );
  leave();
});
