/**
 * How the app and the page of an animation speak to each other: the app through the page's address, the page through
 * short texts that it posts.
 */
import type { AppSoundName } from "#assets/sounds/recipes.ts";
import { isOneOf } from "#core/utils/shapes.ts";

/** Each has its page in the folder of that name, beside the app's own. */
export type AnimationName = "mission-finished" | "piggy-bank";

/** The page can be played, is over, or can't go on. */
type AnimationMessage = "ANIMATION_STARTED" | "ANIMATION_FINISHED" | "ABORT";

/** Of the app's sounds, those that the pages ask for. */
const sounds = [
  "button",
  "dart",
  "mission_finished",
  "piggy_bank_crack",
  "piggy_bank_explosion",
  "piggy_bank_light_beams",
  "popup",
] as const satisfies readonly AppSoundName[];
type AnimationSound = (typeof sounds)[number];
const isSound = isOneOf<AnimationSound>(...sounds);

interface AnimationQuery {
  lang: string;
  width: number;
  height: number;
  hasTabletLayout: boolean;
  vipPoints?: string;
  credits?: string;
}

export function getPageAddress(animation: AnimationName, query: AnimationQuery) {
  const pairs = Object.entries(query).map(([key, value]) => `${key}=${encodeURIComponent(value)}`);
  return `${import.meta.env.BASE_URL}animations/${animation}/index.html?${pairs.join("&")}`;
}

/** What a page finds in its address. A plus sign is one there, and no space. */
export function getUrlVars(address = location.href): Partial<Record<keyof AnimationQuery, string>> {
  const pairs = [...address.matchAll(/[?&]+([^=&]+)=([^&]*)/g)];
  return Object.fromEntries(pairs.map(([, key, value = ""]) => [key, decode(value)]));
}

function decode(value: string) {
  try {
    return decodeURIComponent(value);
  } catch {
    // Cut off in the middle of a letter; the rest can be read.
    return value;
  }
}

export type PageMessage = AnimationMessage | `SOUND:${AnimationSound}`;

export const post = (message: PageMessage) => parent.postMessage(message, "*");

/** The sound that a page asks for. */
export function processSoundEvent({ data }: MessageEvent<unknown>): AnimationSound | undefined {
  const [, name] = /^SOUND:(\w+)$/.exec(String(data)) ?? [];
  return isSound(name) ? name : undefined;
}
