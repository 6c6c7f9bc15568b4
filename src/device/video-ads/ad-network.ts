/** The network that shows short films, for which players are rewarded. Only phones have it. */
import { wait } from "#core/time/wait.ts";
import { isRecord } from "#core/utils/shapes.ts";
import { devicePlugins } from "../bridge.ts";
import { selectByPlatform } from "../platform/platform-switch.ts";

export class VideoAdError extends Error {
  override readonly name = "VideoAdError";
  /** The network's word for it, such as "NOT_READY" when it has no film. */
  readonly errorEnum: unknown;

  constructor(reason: unknown) {
    const errorEnum = isRecord(reason) ? reason.errorEnum : undefined;
    super(`The ad network has failed: ${errorEnum ?? reason}`);
    this.errorEnum = errorEnum;
  }
}

interface AdNetwork {
  isThere(): boolean;
  initialize(): Promise<void>;
  setConsent(isGiven: boolean): void;
  /** Settles when the player has watched the film to its end; rejects when it was skipped, too. */
  show(trackingId: string, placementId: string): Promise<void>;
}

const LONGEST_START_MS = 15_000;

const fail = (reason: unknown): never => {
  throw new VideoAdError(reason);
};

const plugin = () => devicePlugins().videoAds ?? fail("there is none");

const native: AdNetwork = {
  isThere: () => Boolean(import.meta.env.VITE_VIDEO_ADS_GAME_ID && devicePlugins().videoAds),
  async initialize() {
    const start = plugin().initialize(import.meta.env.VITE_VIDEO_ADS_GAME_ID ?? "", { isTest: false });
    await Promise.race([start.catch(fail), wait(LONGEST_START_MS).then(() => fail("it doesn't answer"))]);
  },
  setConsent: (isGiven) => devicePlugins().videoAds?.setConsent(isGiven),
  async show(trackingId, placementId) {
    await plugin().show(trackingId, placementId).catch(fail);
  },
};

/** Nobody gets a reward for a film that wasn't there. */
const browser: AdNetwork = {
  isThere: () => false,
  initialize: async () => fail("the browser has none"),
  setConsent() {},
  show: async () => fail("the browser has none"),
};

const development: AdNetwork = {
  isThere: () => true,
  initialize: async () => console.log("[AdService] initialize"),
  setConsent: (isGiven) => console.log(`[AdService] consent: ${isGiven}`),
  async show(trackingId, placementId) {
    console.log(`[AdService] show - serverId: ${trackingId}, videoAdPlacementId: ${placementId}`);
    await wait(1000);
  },
};

export const AdNetwork = selectByPlatform(native, browser, development);
