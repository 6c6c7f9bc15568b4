/** What the game's frame loads: each supplier's games have their own way to start. */
import { isText } from "#core/utils/shapes.ts";
import { buildGameHostAddress } from "#game/host/host-address.ts";
import type { Supplier } from "#lobby/state/game-records.ts";
import type { GameSessionResponse } from "./game-session-records.ts";

interface GameLaunch {
  supplier: Supplier;
  launchParameters: GameSessionResponse["gameSession"]["launchParameters"];
  /** The folder of the game's package, with a slash at its end. */
  baseDir: string;
  isSoundEnabled: boolean;
  /** The package brings its own page; otherwise the app's host page runs its script. */
  useHtmlFromZip: boolean;
  /** Total bets. */
  betSteps: readonly number[];
}

/** Nothing when the game server tells no way into the game, or names a supplier that only a newer app knows. */
export function buildEmbedUrl(launch: GameLaunch) {
  const { supplier, launchParameters, baseDir, isSoundEnabled, useHtmlFromZip, betSteps } = launch;
  const parameters = { ...launchParameters, sound: isSoundEnabled ? "on" : "off" };
  switch (supplier) {
    case "brassmoor":
      return useHtmlFromZip
        ? `${baseDir}index.html?${new URLSearchParams(Object.entries(parameters).map(([name, value]) => [name, `${value}`]))}`
        : buildGameHostAddress(baseDir, parameters);
    case "ostrevo":
      return buildGameHostAddress(baseDir, { ...parameters, bets: betSteps.join() });
    case "tessaline_play":
      return isText(launchParameters.url) ? launchParameters.url : undefined;
  }
}
