/**
 * The parts of the app's code that come when the player needs them. A new version on the server may have taken away those
 * that weren't fetched before, and Firefox asks for what it has missed once only on a new page: then the app begins again.
 */
import type { ShowAction } from "#overlays/ui-actions.ts";
import { loadPatiently } from "./load-patiently.ts";

type Renew = (show?: ShowAction) => Promise<void>;

/** Settles when the app goes on as it is: it has just begun, or there is no line to a new page. */
let renewApp: Renew = async () => {};

export const handOverRenewal = (renew: Renew) => {
  renewApp = renew;
};

/** The app begins again with the given action, which shows what the code is for. */
export const loadCode = <Code>(load: () => Promise<Code>, show?: ShowAction) =>
  loadPatiently(load).catch(async (error) => {
    await renewApp(show);
    throw error;
  });
