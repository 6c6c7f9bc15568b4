// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { withBonuses } from "#bonuses/bonus-fixture.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { I18n, t } from "#core/i18n/i18n.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { show, tap } from "#ui-kit/page-fixture.tsx";
import type { MissionGoalKey } from "../../team-contest-records.ts";
import { TeamUiThunks } from "../../team-ui-thunks.ts";
import { bonusOf, missionOf, withTeamAtWork } from "../missions-fixture.ts";
import TeamMissionBonus from "./team-mission-bonus.tsx";

// Must come before `next` and the table of cases, which call `t` while the file is still being
// loaded.
await I18n.initialize("en-US");

const lost = new ApiError("lost", 0);
const fetchMission = vi.spyOn(ApiClient, "fetchMissionById");
const fetchRanking = vi.spyOn(ApiClient, "fetchTeamMissionContributorsByGoalKey");
const claim = vi.spyOn(ApiClient, "claimBonus");
// The spies live as long as the file, so their calls are reset for each test; otherwise
// `toHaveBeenCalledOnce` would count earlier claims too. By default the mission and the ranking
// are lost and only the claim succeeds.
beforeEach(() => {
  fetchMission.mockReset().mockRejectedValue(lost);
  claim.mockReset().mockResolvedValue({ user: { credits: 5000, tickets: 0 } });
  fetchRanking.mockReset().mockRejectedValue(lost);
});

const work = withTeamAtWork({ mission: missionOf({ state: "completed" }) });

it("opens a bonus for each goal, the first one on top, and none twice", () => {
  const goals: MissionGoalKey[] = ["finalGoal", "firstGoal", "secondGoal"];
  // The ids follow the list, not the goals: the final goal gets 1, the first goal 2, the second 3.
  const bonuses = goals.map((goalKey, index) => bonusOf({ id: index + 1, goalKey, missionId: 3 }));
  const { store } = createFreeStore((state) => withBonuses(...bonuses)(work(state)));
  store.dispatch(UiActions.showOverlay("team-overview-tabs"));
  // The tab is changed twice, and the second time must add no overlay.
  for (const _ of "ab")
    store.dispatch(TeamUiThunks.changeNavigationTab({ target: "member", tab: "mission" }));
  const overlays = [...selectUi(store.getState()).get("overlays")];
  // Topmost first: bonus 2 for the first goal, then 3, then 1, and at the bottom the team's own
  // overlay, which has no data.
  expect(overlays.map(({ data }) => data)).toEqual([{ bonusId: 2 }, { bonusId: 3 }, { bonusId: 1 }, {}]);
  // The bonus tells which mission it is for; that is over, and may be unknown.
  expect(fetchMission).toHaveBeenCalledWith(3);
});

const next = t("overlays.teamMissionsOverview.mission.button.nextMission");

// Only the final goal of the current mission leads to the next one. An earlier goal, or a final
// goal of another mission such as 3, ends with OK.
it.each([
  { goalKey: "finalGoal", way: next },
  { goalKey: "secondGoal", way: t("common.ok") },
  { goalKey: "finalGoal", missionId: 3, way: t("common.ok") },
] as const)("collects the bonus of $goalKey once, and leads on with: $way", async ({ way, ...more }) => {
  const { store } = createFreeStore((state) => withBonuses(bonusOf(more))(work(state)));
  const { page, leave } = show(
    <Provider store={store}>
      <TeamMissionBonus bonusId={1} overlayType="team-mission-bonus" isInEnterTransition={false} />
    </Provider>,
  );
  // Buttons without text are left out.
  const labels = () => [...page.querySelectorAll("button")].flatMap(({ textContent }) => textContent || []);
  tap("[class*=button-bar] button");
  const retry = t("warning.retry");
  await act(() => vi.waitFor(() => expect(labels()).toEqual([way, retry])));
  expect(claim).toHaveBeenCalledOnce();

  // The ranking was lost on its way.
  fetchRanking.mockResolvedValue({ missionContributors: [] });
  tap("[class*=loaded-ranking] button");
  // Two rounds, since the tap has to start the question before its answer can be drawn.
  for (const _ of ["the tap", "its answer"]) await act(() => new Promise((done) => setTimeout(done, 100)));
  expect(labels()).toEqual([way]);
  leave();
});
