// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { expect, it } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { selectTooltip } from "#chrome/tooltips/tooltip-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import { wrapperAutoPlay, wrapperWin } from "#game/bridge/wrapper-actions.ts";
import { notifyLeaguePointsGained } from "#teams/league/team-league-actions.ts";
import { MISSION_ID, missionOf, rankingOf, withTeamAtWork } from "#teams/missions/missions-fixture.ts";
import { teamMissionActions } from "#teams/missions/team-mission-actions.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { withGameInPlay } from "../game-in-play-fixture.ts";
import { TeamHints } from "./team-hints.tsx";

/** The player is number 1, and plays the mission's game. */
const playFor = (...contributorIds: number[]) => {
  // The divisor is the smallest win that counts as worth a league point. The wins of 500 and 499
  // below lie on either side of it.
  const inGame = (state: RootState) => withGameInPlay()(state).set("level", { leaguePointsDivisor: 500 });
  const contributors = rankingOf(...contributorIds.map((id): [number, number] => [id, 50]));
  return (state: RootState) => {
    const playing = inGame(state);
    // The mission is made for the very game in play. For another game the hints would learn
    // nothing of contributors or failure, and stay silent.
    const game = playing.get("game").entities[playing.get("gamePlay").gameId ?? 0];
    return withTeamAtWork({ mission: missionOf({ game }), contributors })(playing);
  };
};

/**
 * Player 1 is now in the ranking. Starting from member 2 alone, that turns "no contributor" into
 * "contributor", which is news. Starting from [2, 1] it changes nothing for the player.
 */
const contribute = teamMissionActions.contributorsReceive({
  missionId: MISSION_ID,
  goalKey: "current",
  contributors: rankingOf([2, 90], [1, 10]),
});
/**
 * Before this the mission has not failed, so the hint sees the change from false to true that it
 * waits for.
 */
const fail = teamMissionActions.statusUpdated({ missionId: MISSION_ID, missionState: "failed" });

// Unless a case says otherwise, only member 2 has contributed at first. The last case has a real
// first contribution, but automatic play means that the game is not between two spins, so nothing
// is rendered.
it.each([
  {
    when: "the player's first win for the mission",
    news: [contribute],
    hints: ["TEAM_MISSIONS_FIRST_CONTRIBUTION"],
  },
  { when: "one more win", contributorIds: [2, 1], news: [contribute], hints: [] },
  { when: "the end of the mission's time", news: [fail], hints: ["TEAM_MISSIONS_MISSION_FAILED"] },
  {
    when: "a league point of the player's",
    news: [wrapperWin({ win: 500 }), notifyLeaguePointsGained()],
    hints: ["TEAM_LEAGUE_FIRST_CONTRIBUTION"],
  },
  {
    when: "one of another member's",
    news: [wrapperWin({ win: 499 }), notifyLeaguePointsGained()],
    hints: [],
  },
  {
    when: "all that, while the game plays by itself",
    news: [contribute, wrapperAutoPlay({ isAutoPlay: true })],
    hints: [],
  },
])("has something to say after $when: $hints", ({ contributorIds = [2], news, hints }) => {
  const { store } = createFreeStore(playFor(...contributorIds));
  // The hints must be on the page before the news comes. Their effects have to see the earlier
  // false, or a later true would count as old.
  const { leave } = show(
    <Provider store={store}>
      <TeamHints />
    </Provider>,
  );
  act(() => {
    for (const action of news) store.dispatch(action);
  });
  // A tooltip that is rendered registers its position in the store, so the keys tell which hints
  // are there, in the order of rendering.
  expect([...selectTooltip(store.getState()).get("registeredPositions").keys()]).toEqual(hints);
  leave();
});
