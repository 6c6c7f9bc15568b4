import type { RootState } from "#core/store/root-state.ts";
import { pluck } from "#core/utils/app-utils.ts";
import { selectSystem } from "./system-state.ts";

let hasWebgl: boolean | undefined;

export function supportsWebgl() {
  hasWebgl ??= !!document.createElement("canvas").getContext("webgl");
  return hasWebgl;
}

/** What every login tells of the device, so that the server offers only what runs on it. */
export const buildLoginProperties = (state: RootState) => ({
  ...pluck(selectSystem(state), ["model", "osVersion", "appVersion"]),
  supportsWebgl: supportsWebgl(),
});
