/** A picture of a game, from the camera to the likes of others. */
import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { accountOf, declineTour, enterGame, leaveGame, openApp, press, sees } from "./player.ts";

/**
 * The gallery is a tab of the profile, so the way there is two taps from the lobby. The texts have
 * to match exactly, since a longer text that contains one of them would otherwise be found as
 * well.
 */
async function openGallery(page: Page) {
  await page.getByText(texts["popups.profile.title"], { exact: true }).click();
  await page.getByText(texts["overlays.screenshotPinwall.tab"], { exact: true }).click();
}

/**
 * A locator looks anew each time it is used, so it also holds after a reload. A click through it
 * fails if it finds more than one tile, so the test also relies on there being a single picture.
 */
const tile = (page: Page) => page.locator("[class*=screenshot_tile]");

it("takes a picture, which is there after a restart, is pinned, liked by others, and deleted", async () => {
  const page = await openApp();
  await enterGame(page, 2);
  await page.locator("[class*=screenshot-button_button]").click();
  await sees(page, texts["game.notification.screenshotPinwall.screenshotSaved"]);
  await leaveGame(page);
  await declineTour(page);

  // The reload empties the memory of the page. What the gallery shows now must come from something
  // that outlasts it.
  await page.reload();
  await openGallery(page);
  // An image that has no data, or broken data, has a natural width of 0. The tag alone would not
  // prove that the picture itself was kept.
  const isDrawn = (image: Element) => (image as HTMLImageElement).naturalWidth > 0;
  await tile(page).locator("img[src^=blob]").waitFor();
  await expect.poll(() => tile(page).locator("img").evaluate(isDrawn)).toBe(true);
  await tile(page).click();
  await press(page, texts["overlays.screenshotPinwall.pinwall.header"]);
  await sees(page, texts["overlays.screenshotPinwall.screenshotView.imperative"]);
  const [pinned] = (await accountOf(page)).pinwall;

  const link = `/?screenshot_id=${pinned?.id}`;
  const admirer = await openApp({}, new URL(link, page.url()).href);
  await sees(admirer, pinned?.gameName ?? "");
  await admirer.locator("[class*=screenshot-view_information] button").click();
  await admirer.locator("button[class*=small-green]").waitFor();
  const { user } = await accountOf(admirer);
  // The pinned entry is read once and then watched without asking for the account again, so the
  // poll counts on it being the object that the server itself changes when a like arrives.
  await expect.poll(() => pinned?.likedBy).toContain(user.id);

  await page.reload();
  await openGallery(page);
  await page.locator("[class*=mini-pinwall]").click();
  await tile(page).getByText("2", { exact: true }).first().waitFor();
  await page.locator("[class*=mini-edit]").click();
  // Earlier a tap on the tile opened the picture. The check mark shows that editing has begun, and
  // until then a tap would open it again instead of choosing it for the bin.
  await page.locator("[class*=mini-check]").waitFor();
  await tile(page).click();
  await page.locator("[class*=mini-trash-white]").click();
  await press(page, texts["overlays.preferences.account.profile.removeWarning.confirm.browser"]);
  await sees(page, texts["overlays.screenshotPinwall.localImages.empty.body1"]);

  // The same link worked for the admirer before. That it leads to nothing now shows that the
  // picture is gone for others too, not just from the gallery of its owner.
  await admirer.goto(new URL(link, page.url()).href);
  await sees(admirer, texts["popups.screenshotPinwall.screenshotNotAvailable.header"]);
});
