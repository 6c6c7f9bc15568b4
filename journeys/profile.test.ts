/** What a player shows of herself or himself. */
import { expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { accountOf, enterGame, highlighted, leaveGame, openApp, sees } from "./player.ts";

it("leads from the first game to the own profile, where the player takes a name and a face", async () => {
  const page = await openApp();
  await enterGame(page, 1);
  await leaveGame(page);
  // Entering and leaving is enough to start the tour, no spin is needed. The search stays within
  // what the tour has lifted out.
  await highlighted(page).getByText(texts["popups.profile.title"], { exact: true }).click();

  await highlighted(page).locator("[class*=mini-edit]").click();
  // A locator looks anew at each use, so this one also serves the form that is opened after the
  // reload.
  const name = page.locator("form input");
  const player = await accountOf(page);
  for (const [typed, complaint] of [
    ["<Flo>", texts["overlays.editProfile.name.validationError.invalidCharacters"]],
    // What only the server knows.
    ["Flo, Support", texts["overlays.editProfile.name.validationError.notAllowed"]],
  ] as const) {
    await name.fill(typed);
    await name.press("Enter");
    await sees(page, complaint);
    // A refused name stays in the field for the player to correct.
    expect(await name.inputValue()).toBe(typed);
  }
  // Neither try has reached the account, and it wasn't called "Flo" before, so the check after the
  // reload means something.
  expect(player.user.name).not.toContain("Flo");
  await name.fill("Flo");
  await name.press("Enter");

  await highlighted(page).getByText(texts["overlays.avatars.title"]).click();
  await page.locator("[class*=avatars-tab_avatar]:not([class*=active])").first().click();
  await page.getByRole("button", { name: texts["popups.avatars.activate.button"] }).click();
  await sees(page, texts["popups.avatars.activeAvatar"]);

  // The reload drops what the page remembers: name and face now have to come from the server.
  await page.reload();
  await page.getByText(texts["popups.profile.title"], { exact: true }).click();
  await sees(page, "Flo");
  expect(player.user.name).toBe("Flo");
  // If no avatar matched, `face` would be undefined and the wait for its picture would time out.
  const face = player.avatars.find(({ id }) => id === player.activeAvatarId)?.face;
  await page.locator(`[class*=user-details] img[src*="/${face}."]`).waitFor();

  await page.locator("[class*=mini-edit]").click();
  await name.press("Enter");
  await name.waitFor({ state: "hidden" });
  // Hit twice, the key has nothing left to press.
  await page.keyboard.press("Enter", { delay: 200 });
  // `isVisible` answers at once; the 200 ms for which the key is held give the form time to
  // reappear.
  expect(await name.isVisible()).toBe(false);
});
