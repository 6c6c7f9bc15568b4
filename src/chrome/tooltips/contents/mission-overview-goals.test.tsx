// @vitest-environment jsdom
import { Provider } from "react-redux";
import { expect, it } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { withPromotion } from "#bonuses/events/promotion-fixture.ts";
import { I18n } from "#core/i18n/i18n.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { MissionOverviewGoals } from "./mission-overview-goals.tsx";

// Must finish before anything is rendered, since the heading below is compared with its English
// text.
await I18n.initialize("en");

const goal = (amountRequired: number, creditReward: number) => ({
  amountRequired,
  creditReward,
  missionPoints: 0,
});
/**
 * The amounts are running totals: 100, 300 and 600 must appear as steps of 100, 200 and 300.
 */
const teamMission = { firstGoal: goal(100, 10), secondGoal: goal(300, 21), finalGoal: goal(600, 40) };
/**
 * The 0 leaves out the first goal's points cell and the points heading, hence two cells in the
 * first expected row and three in the others.
 */
const points = { firstGoal: 0, secondGoal: 10, finalGoal: 20 };

// With 50 % more, 10 becomes 15 and 40 becomes 60, while 21 gives 31.5 and is expected as 31.
it.each([
  { percentage: 0, rows: ["100 10", "200 21 10", "300 40 20"] },
  { percentage: 50, rows: ["100 15", "200 31 10", "300 60 20"] },
])("tells what each goal adds to the task, and its bonus with $percentage % more", ({ percentage, rows }) => {
  const { store } = createFreeStore(withPromotion("team_mission", percentage));
  const { page } = show(
    <Provider store={store}>
      <MissionOverviewGoals
        labelAlignment="right"
        teamMission={teamMission}
        estimatedMissionPointsPerGoal={points}
      />
    </Provider>,
  );
  // The selector matches the heading row as well as the goal rows; slice(1) drops the task heading
  // or the goal's name.
  const table = [...page.querySelectorAll("[class*=row]")].map((row) =>
    [...row.children].slice(1).map((cell) => cell.textContent),
  );
  const [headings, ...goals] = table;
  expect(headings).toEqual(["Team bonus"]);
  expect(goals.map((cells) => cells.join(" "))).toEqual(rows);
});
