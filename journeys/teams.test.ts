/** Players who belong to a team, and those who no longer do. */
import type { Page } from "playwright-core";
import { beforeEach, it } from "vitest";
import texts from "#assets/texts/en.json";
import { accountOf, close, knowingLobby, openApp, press, readTeamTutorial, sees, server } from "./player.ts";

/**
 * The team that the guest is invited to and that the player in the lobby is sent away from. The
 * first test founds one of its own.
 */
const TEAM_ID = 1;
const TEAM_NAME = "Moon Owls";

// No high-roller tables are shown to them on their way.
beforeEach(() => server.control.changeSettings({ featureFlags: { highrollerBundles: false } }));

/** Teams are for players with an account to keep, and some experience. */
async function openAsExperienced(name: string) {
  // The app has to be open first, since only then is there an account to change. The changes are
  // made to the server's own record, behind the app's back, and the reload lets the app fetch
  // them. The name also makes the e-mail address, so two players of one test need different names.
  const page = await openApp(knowingLobby);
  await sees(page, texts["lobby.footer.yourTeam"]);
  const player = await accountOf(page);
  Object.assign(player.user, { name, levelId: 10, credits: 1e9 });
  player.profiles.push({ id: player.user.id, type: "email", email: `${name}@example.com` });
  await page.reload();
  await sees(page, texts["lobby.footer.yourTeam"]);
  return { page, player };
}

/** The own team's screen, which opens with its mission. */
const openTeamTab = (page: Page) =>
  page.locator("[class*=navigation-tabs]").getByText(texts.team, { exact: true }).click();

/** The menu of a member of the own team. */
async function chooseForMember(page: Page, name: string, action: string) {
  const row = page.locator("[class*=member-row]").filter({ hasText: name });
  const entry = row.locator("[class*=edit-button_entry]").filter({ hasText: action });
  // The menu may still be open from an earlier choice, so the dots are clicked only if the entry
  // is out of sight. The question is answered at once, without waiting for the entry to appear.
  if (!(await entry.isVisible())) await row.locator("[class*=round-dots]").click();
  await entry.getByRole("button").click();
}

// Both pages stay open to the end. What the admin does has to show on the member's page without a
// reload there.
it("lets a player found a team and another one join by a link, who helps to lead it and is sent away", async () => {
  const { page: admin } = await openAsExperienced("Ada");
  await admin.getByText(texts["lobby.footer.yourTeam"], { exact: true }).click();
  await readTeamTutorial(admin);
  await press(admin, texts["overlays.teamMissionsNoMember.tab.create.title"]);
  await admin.getByText(texts["overlays.teamMissionsNoMember.create.teamname.placeholder"]).click();
  await admin.getByRole("textbox").fill(TEAM_NAME);
  await admin.keyboard.press("Enter");
  await sees(admin, TEAM_NAME);
  await press(admin, texts["overlays.teamMissionsNoMember.create.costs.button"]);
  await sees(admin, texts["overlays.teamMissionsNoMember.created.title"].replace("{{teamname}}", TEAM_NAME));
  await admin.locator("[class*=round-email-invite]").click();
  // A part of the text is enough to find the element, and its whole text is the link, with the
  // part that belongs to this invitation.
  const link = await admin.getByText(`${server.address}/team_invitations/`).innerText();
  await close(admin);
  await press(admin, texts["overlays.teamMissionsCreated.missionStart"]);
  await openTeamTab(admin);

  const { page: member } = await openAsExperienced("Bo");
  await member.goto(link);
  await press(member, texts["general.continue"]);
  await readTeamTutorial(member);
  await press(member, texts["overlays.teamMissionsNoMember.join.button.join"]);
  await sees(member, texts["overlays.teamMissionsNoMember.joined.title"].replace("{{teamname}}", TEAM_NAME));
  await press(member, texts["button.toMission"]);
  await openTeamTab(member);

  // The member's row is found by the name that openAsExperienced has given, and "Bo" must not
  // occur in another row.
  await chooseForMember(admin, "Bo", texts["overlays.teamMissionsOverview.team.menu.promote"]);
  await press(admin, texts["common.ok"]);
  await sees(member, texts["overlays.teamMissionsOverview.team.coAdmin.title"]);
  // The second choice from the same row. The member has seen the promotion by now, so the two
  // messages can't be mistaken for each other.
  await chooseForMember(admin, "Bo", texts["overlays.teamMissionsOverview.team.menu.kick"]);
  await press(admin, texts["overlays.teamMissionsOverview.team.menu.kick.button"]);
  await sees(member, texts["popup.player.kicked"].replace("{{teamname}}", TEAM_NAME));
});

// The guest gets the level but no profile, unlike the players of openAsExperienced. That is what
// makes the invitation ask for a registration first.
it("leads a guest back to the invitation that they have registered for by e-mail", async () => {
  const page = await openApp(knowingLobby);
  await sees(page, texts["lobby.footer.yourTeam"]);
  const guest = await accountOf(page);
  guest.user.levelId = 10;
  const team = server.world.teams.withId(TEAM_ID);
  if (!team) throw new Error("There is no such team");
  // The host does nothing on their page. They are here because an invitation needs the ID of the
  // player who sends it.
  const host = await openAsExperienced("Ada");
  await page.goto(
    `${server.address}/team_invitations/${server.world.teams.invite(team, host.player.user.id)}`,
  );
  await sees(page, texts["popup.teamInvite.registrationRequired.text"]);
  await press(page, texts["popups.login.email"]);
  await page.getByRole("textbox").fill("guest@example.com");
  await page.keyboard.press("Enter");
  await sees(page, texts["popups.loginEmail.verificationSent.title"]);
  // The link comes from the last mail on the server's list, so the message that it was sent has to
  // be awaited first. Following it must lead by way of the bonus to the invitation, though the
  // address of the invitation isn't opened again.
  await page.goto(server.world.mails.sent.at(-1)?.link ?? "");
  await press(page, texts["common.claim"]);
  await press(page, texts["general.continue"]);
  await readTeamTutorial(page);
  await press(page, texts["overlays.teamMissionsNoMember.join.button.join"]);
  await sees(page, texts["overlays.teamMissionsNoMember.joined.title"].replace("{{teamname}}", team.name));
});

it("tells a player in the lobby at once who is sent away from the team", async () => {
  const page = await openApp();
  await sees(page, texts["lobby.footer.yourTeam"]);
  const player = await accountOf(page);
  // The server alone knows of the team until the page is loaded again.
  server.control.joinTeam(TEAM_ID, "member", player);
  // The app has looked at the team when it keeps its name.
  await page.reload();
  // A missing entry is null, which keeps the wait going; any text that isn't empty ends it.
  await page.waitForFunction(() => localStorage.getItem("LAST_TEAM_DETAILS"));
  // The removal happens on the server while the player just stands in the lobby. No click or
  // reload follows, so the popup has to come by itself.
  server.world.teams.remove(player.user.id);
  const name = server.world.teams.withId(TEAM_ID)?.name ?? "";
  await sees(page, texts["popup.player.kicked"].replace("{{teamname}}", name));
  await page.getByRole("button", { name: texts["common.ok"] }).click();
  await sees(page, texts["lobby.footer.yourTeam"]);
});
