/**
 * Keeps the answers that the server marks with an ETag: an unchanged one needn't be sent again, and one that the
 * caller knows to be unchanged needn't even be asked for. They outlive the run of the app.
 */
import { cacheStorage } from "./cache-storage.ts";
import { getServerDate } from "./server-clock.ts";

const DAY_MS = 86_400_000;
const DAYS_KEPT_UNUSED = 30;

interface Entry {
  eTag: string;
  body: unknown;
  /** When the server was last asked and confirmed it. */
  lastAccessedOrModifiedAt: number;
  parameters?: object;
}

let endpoints: Record<string, Entry> = {};

/** A GET under way. */
export type CachedRequest = ReturnType<typeof beginCachedRequest>;

export const beginCachedRequest = (endpoint: string, params?: object) => ({
  endpoint,
  params,
  eTag: getCachedETag(endpoint),
  askedAt: getServerDate(),
  /** Where its answer goes. After a clearing that is nowhere: the answer may be in the language of before. */
  endpoints,
});

/** Damaged or unreadable storage is an empty cache. */
export async function initializeApiResponseCache() {
  try {
    const stored = Object.entries<Entry>(JSON.parse(await cacheStorage.load()).endpoints);
    const isInUse = (entry: Entry) => Date.now() - entry.lastAccessedOrModifiedAt < DAYS_KEPT_UNUSED * DAY_MS;
    const kept = stored.filter(([, entry]) => isInUse(entry));
    endpoints = Object.fromEntries(kept);
    if (kept.length < stored.length) save();
  } catch {}
}

export const clearApiResponseCache = () => {
  endpoints = {};
  return save();
};

export const getCachedETag = (endpoint: string) => endpoints[endpoint]?.eTag;

/** The stored body, if the server confirmed it after the resource last changed. */
export function getFreshCachedBody(endpoint: string, parameters?: object, lastUpdatedAt?: string | number) {
  const entry = endpoints[endpoint];
  if (!entry || lastUpdatedAt === undefined) return undefined;
  const isFresh = new Date(lastUpdatedAt).getTime() < entry.lastAccessedOrModifiedAt;
  return isFresh && JSON.stringify(entry.parameters) === JSON.stringify(parameters) ? entry.body : undefined;
}

/**
 * Gives the body that a GET has brought, and keeps what is worth it. Nothing when the server sent none because the
 * body was known, but a request of the same path has put another in its place meanwhile.
 */
export function resolveParsedResponse(request: CachedRequest, response: { eTag?: string; body?: unknown }) {
  const { endpoint, eTag, params, askedAt, endpoints } = request;
  const entry = endpoints[endpoint];
  if (eTag && response.eTag === eTag) {
    if (entry?.eTag !== eTag) return response.body;
    entry.lastAccessedOrModifiedAt = askedAt;
    save();
    return entry.body;
  }
  if (response.eTag && response.body !== undefined) {
    endpoints[endpoint] = {
      eTag: response.eTag,
      body: structuredClone(response.body),
      lastAccessedOrModifiedAt: getServerDate(),
      parameters: params,
    };
    save();
  } else if (eTag) {
    delete endpoints[endpoint];
    save();
  }
  return response.body;
}

let pendingSave: Promise<void> | undefined;

/** A burst of answers is written once. A write that fails is made up for by the next one. */
function save() {
  pendingSave ??= new Promise<void>((start) => setTimeout(start)).then(() => {
    pendingSave = undefined;
    return cacheStorage.save(JSON.stringify({ endpoints })).catch(() => {});
  });
  return pendingSave;
}
