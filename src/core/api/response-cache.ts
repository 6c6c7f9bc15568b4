/**
 * Keeps the answers that the server marks with an ETag: an unchanged one needn't be sent again, and one that the
 * caller knows to be unchanged needn't even be asked for. They outlive the run of the app.
 */
import { readServerTime } from "#core/time/server-dates.ts";
import { DAY_MS } from "#core/time/time-constants.ts";
import { isNumber, isRecord } from "#core/utils/shapes.ts";
import { getServerDate } from "./server-clock.ts";

const DAYS_KEPT_UNUSED = 30;
const SAVE_DELAY_MS = 1000;

interface Answer {
  eTag: string;
  body: unknown;
  parameters?: object;
  language?: string;
}

interface Entry extends Answer {
  /** Of the answer. The server confirms its ETag for ever, whatever has become of the body on the device. */
  checksum: number;
  /** When the server was last asked and confirmed it. */
  lastAccessedOrModifiedAt: number;
}

/** Where the answers lie between two runs of the app. */
export interface CacheStorage {
  load(): Promise<string>;
  save(text: string): Promise<void>;
}

let storage: CacheStorage | undefined;

/** By path. */
let endpoints: Record<string, Entry> = {};
let language: string | undefined;

/** With every login: the server answers in the language of the player's account, whichever the app speaks. */
export const setLanguageOfAnswers = (languageOfAccount?: string | null) => {
  language = languageOfAccount ?? undefined;
};

/** What the server has answered to this very question, in the language in which it answers now. */
function findEntry(endpoint: string, parameters?: object) {
  const entry = endpoints[endpoint];
  const question = JSON.stringify([parameters, language]);
  return entry && JSON.stringify([entry.parameters, entry.language]) === question ? entry : undefined;
}

/** A GET under way. */
export type CachedRequest = ReturnType<typeof beginCachedRequest>;

export const beginCachedRequest = (endpoint: string, parameters?: object) => ({
  endpoint,
  parameters,
  language,
  /** Its ETag goes with the request. */
  known: findEntry(endpoint, parameters),
  askedAt: getServerDate(),
  /** Where its answer goes. After a clearing that is nowhere: the answer may be in the language of before. */
  endpoints,
});

/** Damaged or unreadable storage is an empty cache. */
export async function initializeApiResponseCache(cacheStorage: CacheStorage) {
  storage = cacheStorage;
  try {
    const stored = Object.entries<unknown>(JSON.parse(await storage.load()).endpoints);
    const kept = stored.filter((each): each is [string, Entry] => isIntact(each[1]) && isInUse(each[1]));
    endpoints = Object.fromEntries(kept);
    if (kept.length < stored.length) save();
  } catch {}
}

const isIntact = (entry: unknown): entry is Entry =>
  isRecord(entry) && isNumber(entry.lastAccessedOrModifiedAt) && entry.checksum === checksumOf(entry);

const isInUse = (entry: Entry) => Date.now() - entry.lastAccessedOrModifiedAt < DAYS_KEPT_UNUSED * DAY_MS;

function checksumOf({ eTag, body, parameters, language }: { [Field in keyof Answer]?: unknown }) {
  const text = JSON.stringify([eTag, body, parameters, language]);
  let sum = 0;
  for (let place = 0; place < text.length; place++) sum = (Math.imul(31, sum) + text.charCodeAt(place)) | 0;
  return sum;
}

export const clearApiResponseCache = () => {
  endpoints = {};
  return write();
};

/** The stored body, if the server confirmed it after the resource last changed. Nobody knows that without a date. */
export function getFreshCachedBody(
  endpoint: string,
  parameters?: object,
  lastUpdatedAt?: string | number | null,
) {
  const entry = findEntry(endpoint, parameters);
  if (!entry || lastUpdatedAt === undefined || lastUpdatedAt === null) return undefined;
  return readServerTime(lastUpdatedAt) < entry.lastAccessedOrModifiedAt ? entry.body : undefined;
}

/** Gives the body that a GET has brought, or the known one that the server has confirmed, and keeps what is worth it. */
export function resolveParsedResponse(request: CachedRequest, response: { eTag?: string; body?: unknown }) {
  const { endpoint, parameters, language, known, askedAt, endpoints } = request;
  if (known && response.eTag === known.eTag) {
    known.lastAccessedOrModifiedAt = askedAt;
    save();
    return known.body;
  }
  if (response.eTag && response.body !== undefined) {
    const answer = { eTag: response.eTag, body: structuredClone(response.body), parameters, language };
    endpoints[endpoint] = { ...answer, checksum: checksumOf(answer), lastAccessedOrModifiedAt: askedAt };
    save();
  } else if (known && endpoints[endpoint] === known) {
    delete endpoints[endpoint];
    save();
  }
  return response.body;
}

let pendingWrite: ReturnType<typeof setTimeout> | undefined;

/** Once the answers have all come: a start brings many, and each writing takes a cheap phone a while. */
function save() {
  clearTimeout(pendingWrite);
  pendingWrite = setTimeout(write, SAVE_DELAY_MS);
}

/** One that fails is made up for by the next one. */
async function write() {
  clearTimeout(pendingWrite);
  await storage?.save(JSON.stringify({ endpoints })).catch(() => {});
}
