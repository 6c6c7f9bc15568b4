// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { expect, it } from "vitest";
import type { MemberRole } from "#core/data/profile-records.ts";
import type { TeamMissionRecord } from "#core/data/team-records.ts";
import { I18n, t } from "#core/i18n/i18n.ts";
import { createFreeStore } from "#core/store/store-fixture.tsx";
import { show } from "#ui-kit/page-fixture.tsx";
import { missionOf, rankingOf, withTeamAtWork } from "../missions-fixture.ts";
import { MissionOverview } from "./mission-overview.tsx";

await I18n.initialize("en-US");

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
  isAlone?: boolean;
  /** The others have done it without the player. */
  isIdle?: boolean;
  shows: (keyof typeof texts)[];
}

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
  { state: "failed", as: "admin", shows: ["next", "ranking"] },
])("offers in a mission that is $state, to a $as: $shows", async (row) => {
  const { state, as, summoned = false, isFull, isAlone, isIdle, shows } = row;
  const work = {
    mission: missionOf({ state, summoned }),
    contributors: isAlone ? rankingOf([1, 100]) : rankingOf([2, 60], [isIdle ? 3 : 1, 40]),
    role: as,
    maxMemberCount: isFull ? 9 : 20,
  };
  const { store } = createFreeStore(withTeamAtWork(work));
  const { page, leave } = show(
    <Provider store={store}>
      <MissionOverview />
    </Provider>,
  );
  await act(async () => {});
  // Some words stand in the middle of others, too.
  const shown = Object.entries(texts).filter(([, text]) => page.innerHTML.includes(`>${text}`));
  expect(shown.map(([key]) => key)).toEqual(shows);
  leave();
});
