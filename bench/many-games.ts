/** Lets the game server offer each of its games several times, as a house of three hundred games would. */
import type { Page } from "playwright-core";

const COPIES = 5;
const SERVER_GAMES = 100;

interface Entry {
  game_id: number;
  priority: number;
}

/** A copy's id tells which game it is a copy of. */
export async function offerManyGames(page: Page) {
  await page.route("**/v2/game_lists/current", async (route) => {
    const response = await route.fetch();
    const answer: { game_list_entries: Entry[] } = await response.json();
    const entries = Array.from({ length: COPIES }, (_, copy) =>
      answer.game_list_entries.map((entry) => ({
        ...entry,
        game_id: entry.game_id + copy * SERVER_GAMES,
        priority: entry.priority + (COPIES - copy) * 10 * SERVER_GAMES,
      })),
    );
    await route.fulfill({ response, json: { ...answer, game_list_entries: entries.flat() } });
  });
  await page.route(/\/v2\/games\/\d{3,}/, async (route) => {
    const url = route.request().url();
    const gameId = Number(/games\/(\d+)/.exec(url)?.[1]);
    const response = await route.fetch({
      url: url.replace(`games/${gameId}`, `games/${gameId % SERVER_GAMES}`),
    });
    const answer: { game?: object } | undefined = await response.json().catch(() => undefined);
    if (!answer?.game) return route.fulfill({ response });
    await route.fulfill({ response, json: { ...answer, game: { ...answer.game, id: gameId } } });
  });
}
