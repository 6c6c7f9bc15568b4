/** The pinwalls, on which players show what they have seen in the games. */
import type { screenshotsApi } from "#friends/screenshots/screenshots-api.ts";
import { findGame } from "./games.ts";
import { type AnswerOf, type Operations, refuse } from "./operation.ts";

/**
 * Takes an upload, ties it to a known game and appends it to the player's own pinwall, as long as
 * the limit in the settings leaves room.
 */
export const screenshotOperations: Operations = {
  "POST v2/screenshots": ({ world, player, body }): AnswerOf<typeof screenshotsApi.uploadScreenshot> => {
    const { pinwall } = player;
    if (pinwall.length >= world.settings.screenshotPinwall.maxScreenshotsPerUser)
      refuse(422, "limit_reached");
    const game = findGame({ body, params: {} });
    // The id joins the player's id and the count so far: the fourth screenshot of player 7 gets
    // 7003.
    const screenshot = {
      id: 1000 * player.user.id + pinwall.length,
      gameId: game.id,
      gameName: game.title,
      takenAt: new Date(Number(body.takenAt)).toISOString(),
      uploadedAt: new Date().toISOString(),
      votesCount: 0,
    };
    pinwall.push(screenshot);
    return { screenshot };
  },
};
