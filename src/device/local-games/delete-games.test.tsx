// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import { I18n } from "#core/i18n/i18n.ts";
import { wait } from "#core/time/wait.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { OpenDialogs } from "#ui-kit/dialogs/dialogs.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { DeviceFiles } from "../files/device-files.ts";
import DeleteGames from "./delete-games.tsx";
import { localGameInstallStart } from "./local-game-actions.ts";
import { startApp } from "./phone-app-fixture.ts";
import { installPhone } from "./phone-fixture.ts";

// Hoisted above the imports, so that modules which look at the mode while they load already find
// "native".
vi.hoisted(() => vi.stubEnv("MODE", "native"));
await I18n.initialize("en");
// No records come from a server here; the thunk gives an empty list at once.
vi.spyOn(GameListThunks, "fetchGamesByIds").mockReturnValue(async () => []);

/** The list comes bit by bit: each step draws what the last one has planned. */
async function settle() {
  for (let step = 0; step < 6; step++) await act(() => wait(20));
}

/**
 * The order is fixed at 3, 1, 2, so the rows can be told from the mere order of the folders.
 */
async function openList(...folders: string[]) {
  const phone = await installPhone(...folders);
  const store = await startApp();
  const { page } = show(
    <Provider store={store}>
      <DeleteGames
        overlayType="delete-games"
        isInEnterTransition={false}
        initialDownloadedGameIdsOrder={[3, 1, 2]}
      />
    </Provider>,
  );
  await settle();
  const rows = () => [...page.querySelectorAll("li")];
  return {
    ...phone,
    store,
    // Only spans directly in the row count, which are its title and its size; texts inside the
    // card or the button stay out.
    texts: () =>
      rows().map((row) => [...row.querySelectorAll(":scope > span")].map((text) => text.textContent)),
    /** Taps on the bin of a row, and says yes. */
    async remove(place: number) {
      // A row without a button is left alone, and then there is no dialog to confirm either.
      act(() => rows()[place]?.querySelector("button")?.click());
      await settle();
      OpenDialogs.current()?.confirm("");
      await settle();
    },
  };
}

it("tells what each game takes, and gives back the room of those that the player removes", async () => {
  const getSize = vi.spyOn(DeviceFiles, "getEntrySize").mockResolvedValue(3 * 1024 * 1024);
  // Only the first measurement fails, and it is that of game 1, whose size stays empty. The two
  // leftover folders add up to 2 × 3 = 6 MB.
  getSize.mockRejectedValueOnce("locked");
  const list = await openList("1_GVID_10", "2_GVID_20", "3_GVID_30", "98_3", "99_3");
  expect(list.texts()).toEqual([
    ["Game 3", "3 MB"],
    ["Game 1", ""],
    ["Game 2", "3 MB"],
    ["Data no longer needed", "6 MB"],
  ]);
  await list.remove(0);
  // With game 3 gone the rows have moved up, so place 2 is now the leftover data.
  await list.remove(2);
  expect(list.texts()).toEqual([
    ["Game 1", ""],
    ["Game 2", "3 MB"],
    ["Data no longer needed", "0 MB"],
  ]);
  expect(await list.listGames()).toEqual(["1_GVID_10", "2_GVID_20"]);
});

it("takes no game that is being installed", async () => {
  const list = await openList("1_GVID_10");
  act(() => void list.store.dispatch(localGameInstallStart({ gameId: 1 })));
  // The game keeps its row beside the one for leftover data, but a loader stands where its bin
  // was.
  expect(list.texts()).toHaveLength(2);
  await list.remove(0);
  expect(await list.listGames()).toEqual(["1_GVID_10"]);
});
