/** Tells of the links that have opened the app, or have come while it ran. */
import { getParams } from "#core/utils/app-utils.ts";
import { Emitter } from "#core/utils/emitter.ts";
import { isRecord, textOf } from "#core/utils/shapes.ts";
import { devicePlugins } from "./bridge.ts";
import { selectByPlatform } from "./platform/platform-switch.ts";

/** What a link says: its target, the target's value, and more for some targets. */
export type DeepLinkData = Partial<Record<string, string>>;

/** The data of the newest link, once; nothing when there is none. */
type ReadLink = () => Promise<DeepLinkData | undefined>;

/** The plugin passes on what somebody has put into the link. */
const native: ReadLink = async () => {
  const link = await devicePlugins().deepLinks?.takeLink();
  if (!isRecord(link)) return undefined;
  return Object.fromEntries(Object.entries(link).map(([name, value]) => [name, textOf(value)]));
};

let isAddressRead = false;
/** Only the page's own address can bring a link. */
const browser: ReadLink = async () => {
  if (isAddressRead) return undefined;
  isAddressRead = true;
  const link = getParams(location.search);
  // A bank has led back to the app: the shop reads that once the player is known.
  if (link.reference || link.resultCode) return undefined;
  // What it says counts once, and may be a secret: neither a reload nor the history shall bring it back.
  if (location.search) history.replaceState(history.state, "", location.pathname);
  return link;
};

const readLink = selectByPlatform(native, browser, browser);
const events = new Emitter<{ DEEP_LINK: [data: DeepLinkData | undefined] }>();
let isInitialized = false;

export const DeepLinkService = {
  on: events.on,

  /** Looks for a link; with `false` only if the service was initialised before. */
  async initializeDeepLinks(isFirst = true) {
    if (!isFirst && !isInitialized) return;
    isInitialized = true;
    // A link that can't be read is no link.
    events.emit("DEEP_LINK", await readLink().catch(() => undefined));
  },
};
