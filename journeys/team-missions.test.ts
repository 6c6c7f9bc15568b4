/** Players of one team who work on its mission together. */
import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { accountOf, bringLuck, openApp, sees, server } from "./player.ts";

/** Its first mission leads to game 2. */
const TEAM_ID = 6;
/** Of each spin. */
const WIN = 100;

/** Two games have to load, one after the other. */
const TIMEOUT = 240_000;

const text = (key: keyof typeof texts, values: Record<string, number>) =>
  texts[key].replace(/\{\{(\w+)\}\}/g, (_, name) => `${values[name]}`);

const openTab = (page: Page) => page.getByText(texts.mission, { exact: true }).click();

/** A registered player of some experience, who looks at the team's mission. */
async function joinTeam() {
  const page = await openApp();
  const yourTeam = page.getByText(texts["lobby.footer.yourTeam"], { exact: true });
  await yourTeam.waitFor();
  const player = await accountOf(page);
  player.user.levelId = 20;
  player.profiles.push({ id: player.user.id, type: "email", email: "ada@example.org" });
  server.control.joinTeam(TEAM_ID, "member", player);
  await page.reload();
  await yourTeam.click();
  await openTab(page);
  return { page, player };
}

/** From the mission into its game, for one spin. */
async function win(page: Page) {
  await page.getByText(texts["overlays.teamMissionsOverview.mission.button.play"], { exact: true }).click();
  await page.frameLocator("#slot").locator(".reels").waitFor();
  await page.waitForFunction(() => document.elementFromPoint(innerWidth / 3, innerHeight / 5)?.id === "slot");
  await page.keyboard.press(" ");
  await page.getByText(texts["game.slotui.spin.button.collect"], { exact: true }).waitFor();
  await page.keyboard.press(" ");
}

/** What the player is told after the first win for a mission. It stays for a moment, whatever is touched. */
async function readHint(page: Page) {
  const hint = page.getByText(
    texts["overlays.teamMissionsOverview.mission.header.tooltip.firstContribution"],
  );
  await hint.waitFor();
  await expect
    .poll(async () => {
      await page.mouse.click(400, 1);
      return hint.isVisible();
    })
    .toBe(false);
}

const openMissionFromGame = async (page: Page) => {
  await page.locator("[class*=in-game-drawer_tab]").click();
  // What comes out with the drawer takes no second tap at first.
  await page.locator("[class*=in-game-drawer_folded-out]").waitFor();
  await page.locator("[class*=team-mission-indicator]").first().click();
};

it("shows two players how their wins bring the team to a goal, and gives each the bonus once", {
  timeout: TIMEOUT,
}, async () => {
  bringLuck();
  server.control.changeSettings({ featureFlags: { highrollerBundles: false } });
  const team = server.world.teams.withId(TEAM_ID);
  if (!team) throw new Error("There is no such team");
  // The first goal takes two wins.
  server.world.teamMissions.currentOf(team).amount = 10 * WIN;
  const [one, two] = await Promise.all([joinTeam(), joinTeam()]);
  const missing = (credits: number) =>
    text("overlays.teamMissionsOverview.mission.remainingCredits", { credits });
  await sees(one.page, missing(2 * WIN));
  await sees(two.page, missing(2 * WIN));

  await win(one.page);
  await sees(two.page, missing(WIN));
  await readHint(one.page);
  await openMissionFromGame(one.page);
  await sees(one.page, missing(WIN));

  await win(two.page);
  await sees(two.page, text("overlays.teamMissionsOverview.mission.goal.win.title", { number: 1 }));
  await readHint(two.page);
  await openMissionFromGame(two.page);
  await openTab(one.page);
  for (const { page, player } of [one, two]) {
    await sees(page, texts["overlays.teamMissions.bonus.titleBar"]);
    const before = player.user.credits;
    // The thanks for the registration waits, too.
    const missionBonuses = () => player.bonuses.waiting.filter(({ type }) => type === "team_mission");
    const [bonus] = missionBonuses();
    await page.getByRole("button", { name: texts["common.claim"] }).click();
    await page.getByRole("button", { name: texts["common.ok"] }).click();
    expect(player.user.credits).toBe(before + (bonus?.credits ?? Number.NaN));
    await openTab(page);
    await sees(page, texts["overlays.teamMissionsOverview.mission.goal2"]);
    expect(missionBonuses()).toEqual([]);
  }
});
