/**
 * Keeps the answers that the server marks with an ETag: an unchanged one needn't be sent again, and one that the
 * caller knows to be unchanged needn't even be asked for. They outlive the run of the app, each in a place of its own:
 * what has changed is written without all the others.
 */
import { deviceKey, LocalStore } from "#core/storage/local-store.ts";
import { readServerTime } from "#core/time/server-dates.ts";
import { DAY_MS } from "#core/time/time-constants.ts";
import { isNumber, isRecordWith, isText } from "#core/utils/shapes.ts";
import { getServerDate } from "./server-clock.ts";

const DAYS_KEPT_UNUSED = 30;
const SAVE_DELAY_MS = 1000;
/** In characters. Browsers give all that the app keeps about five million. */
const MAX_SIZE = 1_000_000;

interface Answer {
  eTag: string;
  body: unknown;
  parameters?: object;
  language?: string;
}

interface Entry {
  /** The answer, as JSON. */
  text: string;
  /** Of the text. The server confirms its ETag for ever, whatever has become of the text on the device. */
  checksum: number;
  /** When the server was last asked and confirmed it. */
  lastAccessedOrModifiedAt: number;
}

const isEntry = isRecordWith<Entry>({
  text: isText,
  checksum: isNumber,
  lastAccessedOrModifiedAt: isNumber,
});

const keyOf = (endpoint: string) => deviceKey(`CACHE_API/${endpoint}`, isEntry);

/** Earlier versions have kept all answers under the name itself. */
const allKeys = () =>
  LocalStore.namesFrom("CACHE_API").map((name) => deviceKey(name as "CACHE_API", isEntry));

/** What is still to be written, by path; nothing for an answer that goes. */
let changes = new Map<string, Entry | undefined>();
let language: string | undefined;

/** With every login: the server answers in the language of the player's account, whichever the app speaks. */
export const setLanguageOfAnswers = (languageOfAccount?: string | null) => {
  language = languageOfAccount ?? undefined;
};

const isInUse = ({ lastAccessedOrModifiedAt }: Entry) =>
  Date.now() - lastAccessedOrModifiedAt < DAYS_KEPT_UNUSED * DAY_MS;

function checksumOf(text: string) {
  let sum = 0;
  for (let place = 0; place < text.length; place++) sum = (Math.imul(31, sum) + text.charCodeAt(place)) | 0;
  return sum;
}

/** What the server has answered to this very question, in the language in which it answers now. */
function findAnswer(endpoint: string, parameters?: object) {
  const entry = changes.has(endpoint)
    ? changes.get(endpoint)
    : LocalStore.getObject(keyOf(endpoint), undefined);
  if (!entry || !isInUse(entry) || checksumOf(entry.text) !== entry.checksum) return undefined;
  const answer: Answer = JSON.parse(entry.text);
  const question = JSON.stringify([parameters, language]);
  return JSON.stringify([answer.parameters, answer.language]) === question ? { ...answer, entry } : undefined;
}

/** A GET under way. */
export type CachedRequest = ReturnType<typeof beginCachedRequest>;

export const beginCachedRequest = (endpoint: string, parameters?: object) => ({
  endpoint,
  parameters,
  language,
  /** Its ETag goes with the request. */
  known: findAnswer(endpoint, parameters),
  askedAt: getServerDate(),
  /** Where its answer goes. After a clearing that is nowhere: the answer may be in the language of before. */
  changes,
});

/** The stored body, if the server confirmed it after the resource last changed. Nobody knows that without a date. */
export function getFreshCachedBody(
  endpoint: string,
  parameters?: object,
  lastUpdatedAt?: string | number | null,
) {
  if (lastUpdatedAt === undefined || lastUpdatedAt === null) return undefined;
  const known = findAnswer(endpoint, parameters);
  return known && readServerTime(lastUpdatedAt) < known.entry.lastAccessedOrModifiedAt
    ? known.body
    : undefined;
}

/** Gives the body that a GET has brought, or the known one that the server has confirmed, and keeps what is worth it. */
export function resolveParsedResponse(request: CachedRequest, response: { eTag?: string; body?: unknown }) {
  const { endpoint, parameters, language, known, askedAt, changes } = request;
  const keep = (entry?: Entry) => {
    changes.set(endpoint, entry);
    clearTimeout(pendingWrite);
    pendingWrite = setTimeout(writeNext, SAVE_DELAY_MS);
  };
  if (known && response.eTag === known.eTag) {
    keep({ ...known.entry, lastAccessedOrModifiedAt: askedAt });
    return known.body;
  }
  if (response.eTag && response.body !== undefined) {
    const text = JSON.stringify({ eTag: response.eTag, body: response.body, parameters, language });
    keep({ text, checksum: checksumOf(text), lastAccessedOrModifiedAt: askedAt });
  } else if (known) keep();
  return response.body;
}

let pendingWrite: ReturnType<typeof setTimeout> | undefined;
/** Of all texts. Unknown until a run counts them for the first time. */
let size = Number.POSITIVE_INFINITY;

/** Once the answers have all come, and one after the other: touches and pictures come between. */
function writeNext() {
  for (const [endpoint, entry] of changes) {
    changes.delete(endpoint);
    if (entry) LocalStore.setObject(keyOf(endpoint), entry);
    else LocalStore.removeKey(keyOf(endpoint));
    size += entry?.text.length ?? 0;
    pendingWrite = setTimeout(writeNext);
    return;
  }
  if (size > MAX_SIZE) makeRoom();
}

/** What nobody has used for long goes, and then what was used longest ago. Some room is left for the next answers. */
function makeRoom() {
  const entries = allKeys().map((key) => ({ key, entry: LocalStore.getObject(key, undefined) }));
  const lastUseOf = ({ entry }: (typeof entries)[number]) => entry?.lastAccessedOrModifiedAt ?? 0;
  size = 0;
  for (const { key, entry } of entries.sort((one, other) => lastUseOf(other) - lastUseOf(one))) {
    if (entry && isInUse(entry) && size + entry.text.length < 0.8 * MAX_SIZE) size += entry.text.length;
    else LocalStore.removeKey(key);
  }
}

export async function clearApiResponseCache() {
  changes = new Map();
  for (const key of allKeys()) LocalStore.removeKey(key);
}
