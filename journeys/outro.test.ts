/** What a player is offered on leaving a game. */
import { expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { cardOf, declineTour, enterGame, leaveGame, openApp, sees, server } from "./player.ts";

/** A player who has left some games before. */
const storageState = () => ({
  cookies: [],
  origins: [
    {
      origin: server.address,
      localStorage: [
        { name: "GAME_OUTRO_MISC_UNSEEN_COUNT", value: "2" },
        { name: "GAME_OUTRO_PROMOTION_UNSEEN_COUNT", value: "2" },
      ],
    },
  ],
});

it("declines one offer on the way out, takes the next one, and has the lobby back after both", async () => {
  // The promotion has to run before the app opens, since it is the second thing offered.
  server.world.shopPromotions.startTheme("golden_autumn");
  const page = await openApp({ storageState: storageState() });
  await cardOf(page, 2).waitFor();
  await enterGame(page, 2);
  await leaveGame(page);
  await sees(page, texts["overlays.gameOutro.loginBox.bonusTeaser.title"]);
  // Closing the first offer declines it and leads back to the lobby, from where the game can be
  // entered again.
  await page.locator("[class*=round-smaller-close-simple]").click();
  await declineTour(page);

  await enterGame(page, 2);
  await leaveGame(page);
  await page.getByRole("button", { name: texts["common.letsgo"] }).click();
  // Coin packs on the page prove that accepting the second offer opened the shop.
  await page.locator("[class*=coinpack]").first().waitFor();
  await page.locator("[class*=round-smaller-close]").first().click();
  // A trial click checks that the card could be clicked, without doing it. It fails as long as
  // anything left over still covers the lobby.
  await cardOf(page, 2).click({ trial: true });
  expect(await page.locator("[class*=game-outro]").count()).toBe(0);
});
