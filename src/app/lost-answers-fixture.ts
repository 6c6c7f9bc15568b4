/** A player whose server does what it is asked for, while its answer gets lost, or is somebody else's; for tests. */
import { vi } from "vitest";
import { ApiClient } from "#core/api/api-client.ts";
import { mapApiCurrentUser } from "#core/data/player-records.ts";
import { fetchSettings } from "#core/settings/settings-thunks.ts";
import { currentUserReceive } from "#profile/current-user-actions.ts";
import { startGameServer } from "#server/listen.ts";
import type { Player } from "#server/people/players.ts";
import { type ServerThing, serverThings } from "./lists/server-things.ts";
import { createAppStore } from "./store/store.ts";

const QUIET_MS = 30;

export async function openServer() {
  const server = await startGameServer();
  server.world.bonuses.comeByThemselves = false;
  vi.stubEnv("VITE_SERVER_ADDRESS", server.address);
  vi.stubGlobal("window", new EventTarget());
  let underWay = 0;
  // Kept before the stub takes its place, or the stub would call itself.
  const ask = globalThis.fetch;
  vi.stubGlobal("fetch", async (...request: Parameters<typeof fetch>) => {
    underWay += 1;
    try {
      // Without this await, finally would run as soon as the request is sent, and underWay would
      // be back at its old count before the answer.
      return await ask(...request);
    } finally {
      underWay -= 1;
    }
  });
  /** Until nobody asks the server for anything more. */
  async function settle() {
    // Two rounds of 15 ms in a row must end with no request under way. One that is found at the
    // end of the second sets quiet from 1 back to 0, and two more rounds are needed.
    for (let quiet = 0; quiet < 2; quiet = underWay ? 0 : quiet + 1) {
      await new Promise((resolve) => setTimeout(resolve, QUIET_MS / 2));
    }
  }

  let count = 0;
  return {
    ...server,
    settle,
    async logIn(prepare: (player: Player) => unknown = () => {}) {
      const deviceIdentifier = `phone ${++count}`;
      ApiClient.setDeviceIdentifier(deviceIdentifier);
      // The player is made on the server before the app logs in with the same identifier, so the
      // app's first answers already hold the riches below and whatever prepare adds.
      const { player } = server.world.players.logIn(deviceIdentifier, "en");
      player.user.levelId = 60;
      player.user.credits = 5_000_000;
      player.user.tickets = 100;
      const email = `${deviceIdentifier}@quillora.example`;
      player.profiles.push({ id: count, type: "email", email, notificationChannels: [] });
      prepare(player);
      const { dispatch, getState } = createAppStore([]);
      await dispatch(fetchSettings());
      const properties = { model: "Q1", osVersion: "14", appVersion: "1.0.0", supportsWebgl: true };
      const login = await ApiClient.loginWithDeviceIdentifier({
        deviceIdentifier,
        platform: "browser",
        properties,
        locale: "en",
      });
      // ApiClient is shared by all stores, so only the player who logged in last can be used.
      ApiClient.setAuthenticationToken(login.authenticationToken);
      dispatch(currentUserReceive(mapApiCurrentUser(login)));
      const askAgain = async () => {
        const things: readonly ServerThing[] = Object.values(serverThings);
        // Left out is missed, since this stands for a new login and not for a lost line. Things
        // without one of these three give undefined, which is skipped below.
        const ask = things.flatMap(({ needed, awaited, later }) => [needed, awaited, later]);
        await Promise.all(ask.map((fetch) => fetch && dispatch(fetch())));
        await settle();
      };
      await askAgain();
      return { player, dispatch, getState, askAgain };
    },
  };
}
