import { FirstScreen } from "#core/start/first-screen.ts";
import { deviceKey, LocalStore } from "#core/storage/local-store.ts";
import type { RootState } from "#core/store/root-state.ts";
import { wait } from "#core/time/wait.ts";
import { pluck } from "#core/utils/app-utils.ts";
import { isBoolean } from "#core/utils/shapes.ts";
import { selectSystem } from "./system-state.ts";

const SUPPORTS_WEBGL = deviceKey("SUPPORTS_WEBGL", isBoolean);

/** By then the first screen is drawn, and its pictures are there. */
const IDLE_DELAY_MS = 5000;

let hasWebgl: boolean | undefined;

/** To ask takes a slow processor a good while. So a start makes do with what was found after the last one. */
export function supportsWebgl() {
  if (hasWebgl !== undefined) return hasWebgl;
  hasWebgl = LocalStore.getBoolean(SUPPORTS_WEBGL, undefined);
  if (hasWebgl === undefined) return askForWebgl();
  FirstScreen.isThere()
    .then(() => wait(IDLE_DELAY_MS))
    .then(askForWebgl);
  return hasWebgl;
}

function askForWebgl() {
  hasWebgl = !!document.createElement("canvas").getContext("webgl");
  LocalStore.setBoolean(SUPPORTS_WEBGL, hasWebgl);
  return hasWebgl;
}

/** What every login tells of the device, so that the server offers only what runs on it. */
export const buildLoginProperties = (state: RootState) => ({
  ...pluck(selectSystem(state), ["model", "osVersion", "appVersion"]),
  supportsWebgl: supportsWebgl(),
});
