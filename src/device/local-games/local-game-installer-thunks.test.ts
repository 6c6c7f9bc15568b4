/*
 * Drives the real store and installer against a faked phone whose downloads and extractions stay
 * open until a test ends them, so each stage of an install can be looked at. Every test starts
 * with a new phone and a new app, kept in phone and store. An extraction only exists once its
 * download has finished, so the helpers must run in that order. The installer's queue belongs to
 * its module and outlives a test: an install left hanging would block the installs that follow.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { errorUnexpected } from "#core/errors/error-actions.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import { wait } from "#core/time/wait.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { GamePlayActions } from "#game/session/game-play-actions.ts";
import { isGameEmbedded } from "#game/session/game-play-state.ts";
import type { GameStart } from "#game/session/game-session-records.ts";
import { GameSessionThunks } from "#game/session/game-session-thunks.ts";
import { GameListSlice } from "#lobby/state/game-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { DeviceFiles } from "../files/device-files.ts";
import { LocalGameInstaller } from "./local-game-installer-thunks.ts";
import { LocalGameSelectors } from "./local-game-selectors.ts";
import { selectLocalGame } from "./local-game-state.ts";
import { LOCAL_GAME_INCOMPLETE_GAMES } from "./local-games-storage.ts";
import { startApp } from "./phone-app-fixture.ts";
import { installPhone } from "./phone-fixture.ts";

// Hoisted above the imports because LocalGameFiles picks its implementation once, while its module
// loads.
vi.hoisted(() => vi.stubEnv("MODE", "native"));

let phone: Awaited<ReturnType<typeof installPhone>>;
let store: Awaited<ReturnType<typeof startApp>>;

beforeEach(async () => {
  // Entering a game then changes only the state, which is what the tests look at.
  vi.spyOn(GameWrapper, "start").mockReturnValue();
  // The phone must be there before the app, which reads the installed folders as it starts.
  // Version 20 of game 3 is older than the active version 30.
  phone = await installPhone("3_GVID_20");
  store = await startApp();
});

/** Lets the disk answer. */
const settle = () => wait(0);
const statusOf = (gameId: number) => LocalGameSelectors.status(store.getState())[gameId];
const startOf = (gameId: number): GameStart => ({
  gameId,
  gameStartOrigin: "lobby",
  gameMode: "default",
  position: 4,
});

/**
 * The thunk is dispatched at once, before anything is awaited, so a caller that doesn't await this
 * has still tapped.
 */
const tap = (gameId: number) => {
  store.dispatch(GameSessionThunks.kickstart(startOf(gameId)));
  return settle();
};

/**
 * The number counts downloads in the order they began. Where there is no such download nothing
 * happens, so cases with fewer downloads can share the same steps.
 */
const finishDownload = (number = 0) => {
  phone.downloads[number]?.finish();
  return settle();
};

/**
 * One number serves for both lists, which fits only while every earlier download has also reached
 * its extraction.
 */
async function finishInstall(number = 0) {
  await finishDownload(number);
  phone.extractions[number]?.finish();
  await settle();
}

it("installs the game that the player taps, and starts it", async () => {
  expect([1, 3].map(statusOf)).toEqual(["NOT_AVAILABLE", "UPDATE_REQUIRED"]);
  await tap(3);
  expect(statusOf(3)).toBe("DOWNLOADING");
  // The old folder 3_GVID_20 goes before the new package has arrived, so nothing playable is left
  // during the download.
  expect(await phone.listGames()).toEqual([]);
  await finishDownload();
  expect(statusOf(3)).toBe("EXTRACTING");
  await finishInstall();
  expect(statusOf(3)).toBe("AVAILABLE");
  expect([await phone.listGames(), await phone.listDownloads()]).toEqual([["3_GVID_30"], []]);
  expect(store.getState().get("gamePlay")).toMatchObject({
    gameId: 3,
    position: 4,
    gameVersionId: 30,
  });
});

// In the last case game 1 remains the one to start, but game 2 is still incomplete when game 1
// ends. When game 2 ends, it isn't the one to start, so neither opens.
it.each([
  { reason: "a popup has opened", between: () => store.dispatch(UiActions.showPopup("quit-app")) },
  { reason: "something has come up by itself", between: () => store.dispatch(errorUnexpected()) },
  { reason: "the player has tapped another one, too", between: () => tap(2) },
])("doesn't start the game when $reason", async ({ between }) => {
  await tap(1);
  await between();
  await finishInstall();
  // Ends game 2 in the last case. The others have no second download, and this does nothing.
  await finishInstall(1);
  expect(statusOf(1)).toBe("AVAILABLE");
  expect(isGameEmbedded(store.getState())).toBe(false);
});

it("doesn't start a game that nobody has tapped", async () => {
  // The reducer still marks game 1 as the one to start, so only the flag holds it back. The
  // dispatch isn't awaited, since its promise lasts as long as the whole install.
  store.dispatch(LocalGameInstaller.installGame({ ...startOf(1), skipAutoStart: true }));
  await settle();
  await finishInstall();
  expect(statusOf(1)).toBe("AVAILABLE");
  expect(isGameEmbedded(store.getState())).toBe(false);
});

it("unpacks a game once, however often it is tapped", async () => {
  // Left unawaited so that the second tap comes while the first is still preparing its folders. By
  // then the game is INSTALL_QUEUED, and the second install returns early.
  tap(1);
  await tap(1);
  await finishInstall();
  expect([phone.downloads.length, phone.extractions.length]).toEqual([1, 1]);
});

// The first case drops the promise of the tap, so the call-off arrives before the install has
// joined the queue. In the second, game 2 holds the only place in the queue.
it.each([
  { moment: "before its turn has come", lead: async () => void tap(1) },
  { moment: "while it waits for another game", lead: () => tap(2).then(() => tap(1)) },
  { moment: "while it is downloaded", lead: () => tap(1) },
])("calls an install off $moment", async ({ lead }) => {
  await lead();
  LocalGameInstaller.cancelGameInstall(1);
  await settle();
  await finishInstall();
  expect([statusOf(1), await phone.listDownloads()]).toEqual(["NOT_AVAILABLE", []]);

  // The next download gets this index: 0 if the install was called off before its turn, 1 in the
  // other two cases.
  const next = phone.downloads.length;
  await tap(1);
  await finishDownload(next);
  expect(statusOf(1)).toBe("EXTRACTING");
  // Now it is too late: the folder is half full.
  LocalGameInstaller.cancelGameInstall(1);
  // A download that was called off has no extraction, so the two lists can be out of step: in the
  // last case this is download 1 but extraction 0.
  phone.extractions.at(-1)?.finish();
  await settle();
  expect(statusOf(1)).toBe("AVAILABLE");
});

it("offers a failed install again, also when its remains can't be removed", async () => {
  await tap(1);
  await finishDownload();
  // Makes reading the games folder fail, so the clean-up after the failed extraction fails as
  // well. The install must still end in ERROR.
  vi.spyOn(phone.games, "createReader").mockImplementation(() => {
    throw new Error("The disk is gone");
  });
  phone.extractions[0]?.fail();
  await settle();
  expect(statusOf(1)).toBe("ERROR");

  // This also takes back the stub of GameWrapper.start, which doesn't matter here because no
  // install succeeds from now on.
  vi.restoreAllMocks();
  await tap(1);
  expect(statusOf(1)).toBe("DOWNLOADING");
  phone.downloads[1]?.fail();
  await settle();
  expect([statusOf(1), await phone.listGames()]).toEqual(["ERROR", ["3_GVID_20"]]);
  store.dispatch(LocalGameInstaller.discardGameInstallError(1));
  expect(statusOf(1)).toBe("NOT_AVAILABLE");
});

it("removes at the next start what the end of the app has left half unpacked", async () => {
  await tap(1);
  await finishDownload();
  expect(await phone.listGames()).toContain("1_GVID_10");
  // A second start on the same phone stands for a restart: the folder and the stored EXTRACTING
  // entry are both still there.
  store = await startApp();
  expect([await phone.listGames(), await phone.listDownloads()]).toEqual([["3_GVID_20"], []]);
  expect(statusOf(1)).toBe("NOT_AVAILABLE");
  // The app that has ended would hold up the installs of the next test.
  phone.extractions[0]?.fail();
  await settle();
});

it("starts also with half a game that can't be removed, and installs it anew", async () => {
  // The folder of game 3 is complete, but this entry alone makes the start treat it as half
  // unpacked. Since it can't be removed, it stays on the disk and still doesn't count as
  // installed.
  LocalStore.setObject(LOCAL_GAME_INCOMPLETE_GAMES, { 3: "EXTRACTING" });
  const remove = vi.spyOn(DeviceFiles, "removeEntryRecursively").mockRejectedValue(new Error("Disk error"));
  store = await startApp();
  expect([await phone.listGames(), statusOf(3)]).toEqual([["3_GVID_20"], "NOT_AVAILABLE"]);
  remove.mockRestore();
  await tap(3);
  await finishInstall();
  expect(statusOf(3)).toBe("AVAILABLE");
});

/** The disk takes its time over the next game that goes. */
function holdRemoval() {
  // Taken before the spy is set, so that the held call can still do the real removal.
  const remove = DeviceFiles.removeEntryRecursively;
  let answer = (_: "done" | "lost") => {};
  const answered = new Promise<string>((resolve) => {
    answer = resolve;
  });
  // Only the next removal is held. Later ones, such as those of a new start, go straight to the
  // disk.
  vi.spyOn(DeviceFiles, "removeEntryRecursively").mockImplementationOnce(async (entry) => {
    // The folder stays where it is, as if the app had ended before removing it.
    if ((await answered) === "lost") throw new Error("The app has ended");
    await remove(entry);
  });
  return answer;
}

it("installs a game anew that the player taps while it is being deleted", async () => {
  await tap(1);
  await finishInstall();
  // The finished install has opened the game, and a game being played is left out of a deletion.
  store.dispatch(GamePlayActions.leaveSuccess({ gameId: 1 }));
  const answer = holdRemoval();
  store.dispatch(LocalGameInstaller.deleteLocalGames([1]));
  await tap(1);
  // The new install shows at once, ahead of the deletion, but waits as long as the disk hasn't
  // answered.
  expect([statusOf(1), isGameEmbedded(store.getState())]).toEqual(["INSTALL_QUEUED", false]);
  answer("done");
  await settle();
  await finishInstall(1);
  expect([statusOf(1), await phone.listGames()]).toEqual(["AVAILABLE", ["3_GVID_20", "1_GVID_10"]]);
  expect(isGameEmbedded(store.getState())).toBe(true);
});

it("removes at the next start what the end of the app has left half deleted", async () => {
  const answer = holdRemoval();
  store.dispatch(LocalGameInstaller.deleteLocalGames([3]));
  // Lets the deletion reach the disk and use up the held answer before the next start begins.
  await settle();
  const nextStart = startApp();
  await settle();
  answer("lost");
  await nextStart;
  expect(await phone.listGames()).toEqual([]);
});

it("keeps a game that is being installed from being deleted, and measures the others", async () => {
  await tap(1);
  await finishDownload();
  await store.dispatch(LocalGameInstaller.fetchUnavailableGameIds());
  // The sizes arrive as events after the promise has settled.
  await settle();
  expect(LocalGameSelectors.availableFileSizeGameIds(store.getState())).toEqual([3, 1]);
  await store.dispatch(LocalGameInstaller.deleteLocalGames([1, 3]));
  expect([await phone.listGames(), statusOf(3)]).toEqual([["1_GVID_10"], "NOT_AVAILABLE"]);
});

it("counts as no longer offered only what has left the list", async () => {
  // Replaces the phone from beforeEach, so the app has to start again to see these folders.
  phone = await installPhone("2_7", "99_GVID_1");
  store = await startApp();
  // Game 2 stays in the list without its record, so it must not count as withdrawn. Game 99 isn't
  // listed at all.
  store.dispatch(GameListSlice.actions.gameReset({ gameId: 2, hasServerRefused: true }));
  await store.dispatch(LocalGameInstaller.fetchUnavailableGameIds());
  expect(selectLocalGame(store.getState()).get("unavailableGameIds").toArray()).toEqual([99]);
});
