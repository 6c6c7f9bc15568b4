// @vitest-environment jsdom
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import { ApiClient } from "#core/api/api-client.ts";
import { I18n, t } from "#core/i18n/i18n.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { mapApiTeam } from "../team-records.ts";
import { TeamUiThunks } from "../team-ui-thunks.ts";
import { play, refusal, teamOf } from "../teams-fixture.ts";
import { JoinRow } from "./join-row.tsx";

await I18n.initialize("en-US");

it("says of a team what it has answered, and nothing that another one answers late", async () => {
  const { store } = play();
  // The promise below stores its reject function here, so the test itself decides when the request
  // fails.
  let answer = (_: unknown) => {};
  vi.spyOn(ApiClient, "joinTeam").mockReturnValue(new Promise((_, reject) => (answer = reject)));
  const joining = store.dispatch(TeamUiThunks.joinOrSwitchTeam({ type: "join", teamId: 7 }));
  store.dispatch(TeamUiThunks.hideTeamOverviewNoMember());
  // The request for team 7 is still pending when the view changes to team 8, so the refusal that
  // follows belongs to a team no longer looked at.
  store.dispatch(TeamUiThunks.showTeamOverviewNoMember(8));
  answer(refusal("invite_token_required"));
  await joining;
  const texts = [7, 8].map((id) => {
    const { page, leave } = show(
      <Provider store={store}>
        <JoinRow team={mapApiTeam(teamOf(id))} />
      </Provider>,
    );
    const text = page.textContent;
    leave();
    return text;
  });
  // Both rows are drawn from the same store, and the whole text of each is compared. Team 7 may
  // show only its warning, without a button, and team 8 only its button.
  expect(texts).toEqual([
    t("overlays.teamMissionsNoMember.join.warning.inviteNeeded"),
    t("overlays.teamMissionsNoMember.join.button.join"),
  ]);
});
