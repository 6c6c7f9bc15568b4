/** The service that asks players what may be measured, in the words that the law of their country wants. */
import { loadScript } from "#core/utils/load-script.ts";
import { devicePlugins } from "../bridge.ts";
import type { ConsentPlugin } from "../outside-service-plugins.ts";
import { selectByPlatform } from "../platform/platform-switch.ts";

declare global {
  interface Window {
    consentService?: ConsentPlugin;
  }
}

interface ConsentService {
  isThere(): boolean;
  /** Gives what the player has answered, and asks whoever hasn't yet. */
  whenAnswered(): Promise<unknown>;
  /** Lets the player think again. */
  change(): Promise<unknown>;
}

const ask = (operation: keyof ConsentPlugin, service: ConsentPlugin | undefined) => {
  if (!service) throw new Error("There is no service that asks for consents");
  return service[operation]();
};

const native: ConsentService = {
  isThere: () => devicePlugins().consents !== undefined,
  whenAnswered: async () => ask("whenAnswered", devicePlugins().consents),
  change: async () => ask("change", devicePlugins().consents),
};

let loading: Promise<void> | undefined;

const onPage = async (operation: keyof ConsentPlugin) => {
  loading ??= loadScript(import.meta.env.VITE_CONSENT_SCRIPT_ADDRESS ?? "");
  await loading.catch((error) => {
    loading = undefined;
    throw error;
  });
  return ask(operation, window.consentService);
};

const browser: ConsentService = {
  isThere: () => Boolean(import.meta.env.VITE_CONSENT_SCRIPT_ADDRESS),
  whenAnswered: () => onPage("whenAnswered"),
  change: () => onPage("change"),
};

/** Says yes first, and the contrary each time that it's asked again. */
let isGiven = true;
const answer = async () => {
  console.log(`[Consents] ${isGiven ? "given" : "withdrawn"}`);
  return {
    analytics_storage: isGiven,
    ad_storage: isGiven,
    ad_user_data: isGiven,
    ad_personalization: isGiven,
  };
};

const development: ConsentService = {
  isThere: () => true,
  whenAnswered: answer,
  change() {
    isGiven = !isGiven;
    return answer();
  },
};

export const ConsentService = selectByPlatform(native, browser, development);
