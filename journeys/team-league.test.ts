/** Teams that play for their place in the league. */
import { expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { accountOf, openApp, sees, server } from "./player.ts";

/**
 * Two rounds have the result "stay". They differ in luck, and only the lucky one has a headline
 * that ends in two asterisks, so findPlace has to compare both fields.
 */
const results = [
  { result: "promotion", lucky: false, words: "is promoted!" },
  { result: "stay", lucky: false, words: "stays in this league!" },
  { result: "relegation", lucky: false, words: "is relegated!" },
  { result: "stay", lucky: true, words: "stays in this league!**" },
];

/** Where the season will end so. The best teams of all have headlines of their own. */
function findPlace({ result, lucky }: (typeof results)[number]) {
  // The first group of the forecast is left out, and the others are joined into one list. A team
  // without points is passed over below, even if its result fits.
  const places = server.world.teamLeague.forecast().slice(1).flat();
  const place = places.find((each) => each.points && each.result === result && each.lucky === lucky);
  if (!place) throw new Error(`No team has that result: ${result}`);
  return place;
}

it("ends a season before the player's eyes, and begins the next one, wherever the team stands", async () => {
  server.control.changeSettings({ teamMissions: { minLevel: 1 } });
  const page = await openApp();
  await sees(page, texts["lobby.footer.yourTeam"]);
  const player = await accountOf(page);
  player.profiles.push({ id: 1, type: "email", email: "ada@mail.example", notificationChannels: [] });
  const address = `${server.address}/?target=overlay&value=team-leagues`;
  const openLeagueOf = async (teamId: number) => {
    // The app is unloaded before the team changes on the server, so that each round begins with a
    // fresh visit.
    await page.goto("about:blank");
    server.control.joinTeam(teamId, "member", player);
    // Nothing from an earlier round may wait here. Only the last round's bonus is left to claim
    // after the loop, which is why exactly one claimed bonus is expected at the end.
    player.bonuses.waiting = [];
    await page.goto(address);
  };

  for (const each of results) {
    // The place is looked up anew in each round, as the rounds before have moved the league on.
    const { team, rank } = findPlace(each);
    await openLeagueOf(team.id);
    await sees(page, texts["overlays.teamLeagues.divisionOverview.season"]);
    // Three turns make a round: the first brings the note about the calculation, the second the
    // headline with the result, and the third the next season.
    server.control.turnLeague();
    await sees(page, texts["overlays.teamLeagues.bonus.calculate.note"]);
    server.control.turnLeague();
    const headline = `“${team.name}” reached place ${rank} and ${each.words}`;
    await expect.poll(() => page.getByRole("heading", { level: 1 }).last().innerText()).toBe(headline);
    server.control.turnLeague();
    await sees(page, texts["overlays.teamLeagues.divisionOverview.season"]);
  }

  // The bonus waits for the next visit.
  await page.goto(address);
  await page.getByRole("button", { name: texts["common.claim"] }).click();
  await page.getByRole("button", { name: texts["general.continue"] }).click();
  await sees(page, texts["overlays.teamLeagues.divisionOverview.season"]);
  expect(player.bonuses).toMatchObject({ waiting: [], claimed: [{ type: "team_league" }] });

  const outsider = server.world.teams.all().find(({ tierKey }) => !tierKey);
  await openLeagueOf(outsider?.id ?? 0);
  const invitation = texts["overlays.teamLeagues.ladderOverview.headline2"];
  await sees(page, invitation);
  // As many turns as a round above has. A team without a tier still gets the invitation after
  // them.
  for (let turn = 0; turn < 3; turn += 1) server.control.turnLeague();
  await sees(page, invitation);
});
