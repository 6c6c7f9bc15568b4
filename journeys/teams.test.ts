/** Players who belong to a team, and those who no longer do. */
import { it } from "vitest";
import texts from "#assets/texts/en.json";
import { accountOf, openApp, sees, server } from "./player.ts";

const TEAM_ID = 1;

it("tells a player in the lobby at once who is sent away from the team", async () => {
  const page = await openApp();
  await sees(page, texts["lobby.footer.yourTeam"]);
  const player = await accountOf(page);
  server.control.joinTeam(TEAM_ID, "member", player);
  // The app has looked at the team when it keeps its name.
  await page.reload();
  await page.waitForFunction(() => localStorage.getItem("LAST_TEAM_DETAILS"));
  server.world.teams.remove(player.user.id);
  const name = server.world.teams.withId(TEAM_ID)?.name ?? "";
  await sees(page, texts["popup.player.kicked"].replace("{{teamname}}", name));
  await page.getByRole("button", { name: texts["common.ok"] }).click();
  await sees(page, texts["lobby.footer.yourTeam"]);
});
