/**
 * A player whose server does what it is asked for, while its answer gets lost, comes late, or is somebody else's; for
 * tests. These wait for nothing: they mock `wait`.
 */
import { afterAll, afterEach, vi } from "vitest";
import { ApiClient } from "#core/api/api-client.ts";
import { fetchSettings } from "#core/settings/settings-thunks.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { userDeviceSecretReceive } from "#core/system/system-actions.ts";
import { UrlOpener } from "#device/url-opener.ts";
import { FriendsSelectors } from "#friends/friends-selectors.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { currentUserReceive } from "#profile/current-user-actions.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { mapApiCurrentUser } from "#profile/player-records.ts";
import type { Disturbance } from "#server/control.ts";
import { startGameServer } from "#server/listen.ts";
import type { Player } from "#server/people/players.ts";
import { OpenDialogs } from "#ui-kit/dialogs/dialogs.ts";
import { type ServerThing, serverThings } from "../lists/server-things.ts";
import { createAppStore } from "../store/store.ts";

const QUIET_MS = 30;
const LATE_MS = 200;

/** A part of the server's world: how the player looks at it, and what the app shows of it. */
export interface Subject {
  look?: (player: Player) => AppThunk<Promise<unknown>>;
  shows: (state: RootState, player: Player) => unknown;
}

export interface Change {
  request: string;
  /** What it changes. */
  of: Subject;
  given?: (player: Player) => unknown;
  act: (player: Player) => AppThunk<Promise<unknown>>;
}

async function openServer() {
  const server = await startGameServer();
  server.world.bonuses.comeByThemselves = false;
  vi.stubEnv("VITE_SERVER_ADDRESS", server.address);
  vi.stubGlobal("window", new EventTarget());
  let underWay = 0;
  const ask = globalThis.fetch;
  const browser = { timesOut: false, sendsAgain: false };
  vi.stubGlobal("fetch", async (...request: Parameters<typeof fetch>) => {
    underWay += 1;
    try {
      return await ask(...request).catch((error) => {
        if (browser.timesOut) throw new DOMException("", "TimeoutError");
        if (!browser.sendsAgain) throw error;
        return ask(...request);
      });
    } finally {
      underWay -= 1;
    }
  });
  /** Until nobody asks the server for anything more. */
  async function settle() {
    for (let quiet = 0; quiet < 2; quiet = underWay ? 0 : quiet + 1) {
      await new Promise((resolve) => setTimeout(resolve, QUIET_MS / 2));
    }
  }

  let count = 0;
  return {
    ...server,
    /** Browsers do so by themselves, whatever is asked for, when a line breaks that has been used before. */
    browser,
    settle,
    async logIn(prepare: (player: Player) => unknown = () => {}) {
      const deviceIdentifier = `phone ${++count}`;
      ApiClient.setDeviceIdentifier(deviceIdentifier);
      const { player } = server.world.players.logIn(deviceIdentifier, "en");
      player.user.levelId = 60;
      player.user.credits = 5_000_000;
      player.user.tickets = 100;
      const email = `${deviceIdentifier}@quillora.example`;
      player.profiles.push({ id: count, type: "email", email, notificationChannels: [] });
      prepare(player);
      const { dispatch, getState } = createAppStore([]);
      await dispatch(fetchSettings());
      dispatch(userDeviceSecretReceive({ userDeviceSecret: player.userDevice.secret }));
      const properties = { model: "Q1", osVersion: "14", appVersion: "1.0.0", supportsWebgl: true };
      const askForThings = async () => {
        const things: readonly ServerThing[] = Object.values(serverThings);
        const ask = things.flatMap(({ needed, awaited, later }) => [needed, awaited, later]);
        await Promise.all(ask.map((fetch) => fetch && dispatch(fetch())));
      };
      /** As a new login does. */
      const askAgain = async () => {
        const login = await ApiClient.loginWithDeviceIdentifier({
          deviceIdentifier,
          platform: "browser",
          properties,
          locale: "en",
        });
        ApiClient.setAuthenticationToken(login.authenticationToken);
        dispatch(currentUserReceive(mapApiCurrentUser(login)));
        await askForThings();
        await settle();
      };
      await askAgain();
      return { player, dispatch, getState, askForThings, askAgain };
    },
  };
}

/** The player says yes to everything, and wants to spend 50 at most. */
OpenDialogs.subscribe(() => OpenDialogs.current()?.confirm("50"));
vi.spyOn(UrlOpener, "openExternalURL").mockReturnValue();
vi.spyOn(UrlOpener, "openAhead").mockReturnValue(() => {});

export const server = await openServer();
afterEach(server.control.calm);
afterAll(server.stop);

/** Logs a player in, and watches how the app shows what is changed. */
export async function enter({ of: subject, given }: Pick<Change, "of" | "given">) {
  const { player, dispatch, getState, askForThings, askAgain } = await server.logIn(given);
  const shown = () => {
    const { credits, tickets } = selectCurrentUser(getState());
    return { credits, tickets, subject: subject.shows(getState(), player) };
  };
  const look = async () => {
    if (subject.look) await dispatch(subject.look(player));
    await server.settle();
    return shown();
  };
  return {
    player,
    dispatch,
    shown,
    look,
    /** Settles when the server has made up its answers, which are still on their way. */
    async askBeforehand() {
      const how: Disturbance = { delayMs: LATE_MS, afterwards: true };
      server.control.disturb("GET v2/", how);
      askForThings();
      if (subject.look) dispatch(subject.look(player));
      await new Promise((resolve) => setTimeout(resolve, LATE_MS / 2));
      // Those to later questions aren't late.
      delete how.delayMs;
    },
    /** As after another start. */
    async lookAnew() {
      await askAgain();
      return look();
    },
    errors: () => [
      ...[...popupTypesAsList(getState())].filter((type) => /error|already/.test(type)),
      ...(FriendsSelectors.alreadyFriendsFriendRequestFriend(getState()) ? ["already friends"] : []),
    ],
  };
}
