/**
 * Keeps the answers that the server marks with an ETag: an unchanged one needn't be sent again, and one that the
 * caller knows to be unchanged needn't even be asked for. They outlive the run of the app, each in a place of its own:
 * what has changed is written without all the others.
 */
import { deviceKey, LocalStore } from "#core/storage/local-store.ts";
import { readServerTime } from "#core/time/server-dates.ts";
import { DAY_MS } from "#core/time/time-constants.ts";
import { isNumber, isRecordWith, isTableOf, isText, lookUp } from "#core/utils/shapes.ts";
import { getServerDate, toServerTime } from "./server-clock.ts";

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

const ENTRIES = "CACHE_API/";
/** JSON of an answer. */
const keyOf = (endpoint: string) => deviceKey(`${ENTRIES}${endpoint}`, isText);

/** What is known of an answer without reading it. */
interface Note {
  /** When the server was last asked and confirmed it. */
  time: number;
  /** Of the text. */
  length: number;
  /**
   * Of the text. The server confirms its ETag for ever, whatever has become of the text on the device: another one may
   * lie there, if the storage was full or another window has written.
   */
  checksum: number;
}

const NOTES = deviceKey(
  "CACHE_API",
  isTableOf(isRecordWith<Note>({ time: isNumber, length: isNumber, checksum: isNumber })),
);

interface Cache {
  /** By path. */
  notes: Record<string, Note>;
  /** Texts that are still to be written, by path. */
  news: Map<string, string>;
}

let openedCache: Cache | undefined;

function openCache() {
  openedCache ??= { notes: { ...LocalStore.getObject(NOTES, {}) }, news: new Map() };
  return openedCache;
}

let language: string | undefined;

/** With every login: the server answers in the language of the player's account, whichever the app speaks. */
export const setLanguageOfAnswers = (languageOfAccount?: string | null) => {
  language = languageOfAccount ?? undefined;
};

const isInUse = ({ time }: Note) => getServerDate() - time < DAYS_KEPT_UNUSED * DAY_MS;

function checksumOf(text: string) {
  let sum = 0;
  for (let place = 0; place < text.length; place++) sum = (Math.imul(31, sum) + text.charCodeAt(place)) | 0;
  return sum;
}

/** What the server has answered to this very question, in the language in which it answers now. */
function findAnswer(endpoint: string, parameters?: object) {
  const { notes, news } = openCache();
  const note = lookUp(notes, endpoint);
  if (!note || !isInUse(note)) return undefined;
  const text = news.get(endpoint) ?? LocalStore.getString(keyOf(endpoint), undefined);
  if (text === undefined || checksumOf(text) !== note.checksum) return undefined;
  const answer: Answer = JSON.parse(text);
  const question = JSON.stringify([parameters, language]);
  return JSON.stringify([answer.parameters, answer.language]) === question ? { ...answer, note } : undefined;
}

/** A GET under way. */
export type CachedRequest = ReturnType<typeof beginCachedRequest>;

export const beginCachedRequest = (endpoint: string, parameters?: object) => ({
  endpoint,
  parameters,
  language,
  /** Its ETag goes with the request. */
  known: findAnswer(endpoint, parameters),
  /** By the device's clock: how wrong that is, the answer may be the first to tell. */
  askedAt: Date.now(),
  /** Where its answer goes. After a clearing that is nowhere: the answer may be in the language of before. */
  cache: openCache(),
});

/** The stored body, if the server confirmed it after the resource last changed. Nobody knows that without a date. */
export function getFreshCachedBody(
  endpoint: string,
  parameters?: object,
  lastUpdatedAt?: string | number | null,
) {
  if (lastUpdatedAt === undefined || lastUpdatedAt === null) return undefined;
  const known = findAnswer(endpoint, parameters);
  return known && readServerTime(lastUpdatedAt) < known.note.time ? known.body : undefined;
}

/** Gives the body that a GET has brought, or the known one that the server has confirmed, and keeps what is worth it. */
export function resolveParsedResponse(request: CachedRequest, response: { eTag?: string; body?: unknown }) {
  const { endpoint, parameters, language, known, cache } = request;
  const { eTag, body } = response;
  const time = toServerTime(request.askedAt);
  if (known && eTag === known.eTag) {
    cache.notes[endpoint] = { ...known.note, time };
    save();
    return known.body;
  }
  if (eTag && body !== undefined) {
    const text = JSON.stringify({ eTag, body, parameters, language });
    cache.news.set(endpoint, text);
    cache.notes[endpoint] = { time, length: text.length, checksum: checksumOf(text) };
    save();
  } else if (known) {
    delete cache.notes[endpoint];
    save();
  }
  return body;
}

let isWritePlanned = false;

/** A moment later: answers come in crowds. */
function save() {
  if (isWritePlanned) return;
  isWritePlanned = true;
  setTimeout(writeNext, SAVE_DELAY_MS);
}

/** One after the other, so that touches and pictures come between. */
function writeNext() {
  const { notes, news } = openCache();
  for (const [endpoint, text] of news) {
    news.delete(endpoint);
    LocalStore.setString(keyOf(endpoint), text);
    setTimeout(writeNext);
    return;
  }
  isWritePlanned = false;
  makeRoom(notes);
  LocalStore.setObject(NOTES, notes);
}

/** What nobody has used for long goes, and then what was used longest ago. */
function makeRoom(notes: Cache["notes"]) {
  let size = 0;
  for (const [endpoint, note] of Object.entries(notes).sort(([, one], [, other]) => other.time - one.time)) {
    size += note.length;
    if (size > MAX_SIZE || !isInUse(note)) delete notes[endpoint];
  }
  for (const name of LocalStore.namesFrom(ENTRIES)) {
    const endpoint = name.slice(ENTRIES.length);
    if (!lookUp(notes, endpoint)) LocalStore.removeKey(keyOf(endpoint));
  }
}

export function clearApiResponseCache() {
  openedCache = { notes: {}, news: new Map() };
  makeRoom(openedCache.notes);
  LocalStore.removeKey(NOTES);
}
