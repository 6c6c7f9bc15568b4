/** The way to the game server: a request with the player's identity, its answer, and its failure by name. */
import { wait } from "#core/time/wait.ts";
import { camelizeKeys } from "#core/utils/app-utils.ts";
import { Emitter } from "#core/utils/emitter.ts";
import { randomBetween } from "#core/utils/random-utils.ts";
import { isRecord, isRecordWith, type Shape } from "#core/utils/shapes.ts";
import { takeEarlyAnswer } from "./early-answers.ts";
import { beginCachedRequest, getFreshCachedBody, resolveParsedResponse } from "./response-cache.ts";
import { serverAddress } from "./server-address.ts";
import { setServerTime } from "./server-clock.ts";
import type { ServerInfo } from "./server-errors.ts";

const TIME_OUT_MS = 30_000;
const NO_CONTENT = 204;
const NOT_MODIFIED = 304;
const REQUEST_TIME_OUT = 408;
const TOO_MANY_REQUESTS = 429;

/** A request that the server refused, or that got no answer of it at all: then `status` is 0. */
export class ApiError extends Error {
  override readonly name = "ApiError";

  constructor(
    message: string,
    readonly status: number,
    readonly serverInfo: ServerInfo = {},
    readonly hasTimedOut = false,
  ) {
    super(message);
  }
}

export const isApiError = (error: unknown): error is ApiError => error instanceof ApiError;

/**
 * The game server itself hasn't spoken, or has decided nothing: no answer came, it is out of order, or somebody else has
 * answered in its place. It may have done all the same what it was asked for.
 */
export const isServerOut = (error: unknown) =>
  isApiError(error) &&
  !(isRefusal(error.status) && error.status !== REQUEST_TIME_OUT && error.status !== TOO_MANY_REQUESTS);

/** The player has waited long for it. */
export const hasTimedOut = (error: unknown) => isApiError(error) && error.hasTimedOut;

const isRefusal = (status: number) => status >= 400 && status < 500;

export const apiEvents = new Emitter<{
  /** The session can't go on; the player must learn why, whoever sent the request. */
  ERROR: [error: ApiError];
  /** Worth a report, nothing more. */
  LOG: [error: ApiError];
  API_REQUIRED_TERMS_AND_CONDITIONS_ACCEPTANCE: [popupType: "terms-and-conditions"];
}>();

const underWay = new Set<AbortController>();

/** When the network goes: what is on its way gets no answer any more. Gives whether there was anything. */
export const abandonRequests = () => {
  for (const request of underWay) request.abort();
  return underWay.size > 0;
};

let insistentWorks = 0;

/**
 * Until this work is done, each GET whose answer gets lost is sent once more, whoever has sent it. A phone that changes
 * from one network to another loses all answers that are on their way, and tells nobody.
 */
export async function insistOnAnswers(work: Promise<unknown>) {
  insistentWorks += 1;
  await work.finally(() => {
    insistentWorks -= 1;
  });
}

let deviceIdentifier: string | undefined;
let authenticationToken: string | undefined;

export const setDeviceIdentifier = (identifier: string) => {
  deviceIdentifier = identifier;
};

export const setAuthenticationToken = (token: string | undefined) => {
  authenticationToken = token;
};

declare const encoded: unique symbol;

/** A path made by `path`, so that nothing inserted can lead elsewhere. */
export type ApiPath = string & { readonly [encoded]: true };

/** Builds a request path and encodes each inserted value as one segment: path`v2/games/${gameId}`. */
export const path = (texts: TemplateStringsArray, ...values: (string | number)[]) =>
  String.raw({ raw: texts }, ...values.map(encodeSegment)) as ApiPath;

/** A lone "." or ".." climbs in a path even when escaped, so its escape is escaped once more. */
const encodeSegment = (value: string | number) =>
  /^\.{1,2}$/.test(`${value}`) ? `${value}`.replaceAll(".", "%252E") : encodeURIComponent(value);

type Query = Readonly<Record<string, string | number | boolean | undefined>>;
type Change = "POST" | "PUT" | "DELETE";

/** What an operation can't do without in the answer: a good status alone says little of who has answered. */
type Needs<Answer> = { readonly [Name in keyof Answer]: Shape<Answer[Name]> };

/**
 * Sends one request: `parameters` are the query of a GET, else the body. The answer's keys are in camel case at every
 * depth. Whoever wants to read the answer names what it `needs` of it.
 */
export function sendRequest(method: "GET", endpoint: ApiPath, parameters?: Query): Promise<void>;
export function sendRequest(method: Change, endpoint: ApiPath, parameters?: object): Promise<void>;
export function sendRequest<Answer>(
  method: "GET",
  endpoint: ApiPath,
  parameters: Query,
  needs: Needs<Answer>,
): Promise<Answer>;
export function sendRequest<Answer>(
  method: Change,
  endpoint: ApiPath,
  parameters: object,
  needs: Needs<Answer>,
): Promise<Answer>;
export async function sendRequest(
  method: string,
  endpoint: ApiPath,
  parameters?: object,
  needs?: Needs<object>,
): Promise<unknown> {
  try {
    if (method === "GET") return await get(endpoint, parameters as Query, needs);
    return (await send(method, endpoint, { body: JSON.stringify(parameters), needs })).body;
  } catch (error) {
    if (isApiError(error)) report(error);
    throw error;
  }
}

/** Gives the answer of an earlier GET without asking again, if it came after the resource last changed. */
export const returnCachedResponseIfAvailable = async <Answer>(request: {
  endpoint: ApiPath;
  query?: Query;
  lastUpdatedAt?: string | number | null;
  needs: Needs<Answer>;
}): Promise<Answer> => {
  const { endpoint, query = {}, lastUpdatedAt, needs } = request;
  const cached = getFreshCachedBody(endpoint, query, lastUpdatedAt) as Answer | undefined;
  return cached ?? sendRequest<Answer>("GET", endpoint, query, needs);
};

async function get(endpoint: ApiPath, query?: Query, needs?: Needs<object>): Promise<unknown> {
  const request = beginCachedRequest(endpoint, query);
  const address = `${endpoint}${toQueryText(query)}`;
  return resolveParsedResponse(request, await send("GET", address, { eTag: request.known?.eTag, needs }));
}

const toQueryText = (query: Query = {}) => {
  const given = Object.entries(query).filter(([, value]) => value !== undefined);
  return given.length ? `?${new URLSearchParams(given.map(([name, value]) => [name, `${value}`]))}` : "";
};

interface Content {
  body?: string;
  eTag?: string;
  needs?: Needs<object>;
}

async function send(method: string, address: string, content: Content) {
  // Only the fixed start of the path: what follows may hold an invitation's token.
  const name = `${method} ${address.split(/[/?]/, 2).join("/")}`;
  const { response, text } = await exchange(method, address, content).catch((error: Error) => {
    throw new ApiError(`${name}: no answer`, 0, {}, error.name === "TimeoutError");
  });
  const { status, headers } = response;
  if (content.eTag && status === NOT_MODIFIED) return { eTag: content.eTag };
  const body = status === NO_CONTENT ? undefined : parse(text);
  if (response.ok && isUsable(body, content.needs)) return { eTag: headers.get("ETag") ?? undefined, body };
  // A refusal in another form isn't the game server's.
  const info: ServerInfo | undefined = isRecord(body) && isRecord(body.error) ? body.error : undefined;
  const isStrangers = isRefusal(status) && !info;
  throw new ApiError(
    `${name}: ${status} ${info?.type ?? "without a reason"}`,
    isStrangers ? 0 : status,
    info,
  );
}

const isUsable = (body: unknown, needs?: Needs<object>) =>
  needs ? isRecordWith(needs)(body) : body !== UNREADABLE;

/** The time limit holds for both attempts, and there is no second one when the network has gone. */
async function exchange(method: string, address: string, content: Content) {
  const request = new AbortController();
  const timeOut = AbortSignal.timeout(TIME_OUT_MS);
  // By hand: phones that are a few years old can't join two signals.
  timeOut.addEventListener("abort", () => request.abort(timeOut.reason));
  const ask = () => fetchText(method, address, content, request.signal);
  const askAgain = async (error: Error) => {
    if (method !== "GET" || !insistentWorks || request.signal.aborted) throw error;
    await wait(1000 * randomBetween(1, 2));
    return ask();
  };
  underWay.add(request);
  try {
    return await ask().catch(askAgain);
  } finally {
    underWay.delete(request);
  }
}

async function fetchText(method: string, address: string, content: Content, signal: AbortSignal) {
  const coming = method === "GET" ? takeEarlyAnswer(address, signal) : undefined;
  const early = coming && (await coming);
  const askedAt = Date.now();
  const response =
    early ?? (await fetch(`${serverAddress()}/${address}`, toRequest(method, content, signal)));
  // Now, since the body may be long on its way.
  const serverTime = Number(response.headers.get("X-Server-Time"));
  if (serverTime && !early) setServerTime(serverTime, askedAt);
  return { response, text: await response.text() };
}

/** Browsers let no more than 64 kB outlive a page, all requests together. */
const LONGEST_KEPT_BODY = 10_000;

/** A page that is being closed is hidden first: what the player has just changed there outlives it. */
const outlivesPage = (method: string, body = "") =>
  method !== "GET" && globalThis.document?.hidden && body.length < LONGEST_KEPT_BODY;

const toRequest = (method: string, { body, eTag }: Content, signal: AbortSignal): RequestInit => ({
  method,
  body,
  cache: "no-store",
  signal,
  keepalive: outlivesPage(method, body),
  headers: {
    ...(body && { "Content-Type": "application/json" }),
    ...(eTag && { "If-None-Match": eTag }),
    ...(deviceIdentifier && { "X-Device-Identifier": deviceIdentifier }),
    ...(authenticationToken && { Authorization: `Bearer ${authenticationToken}` }),
  },
});

/** What comes from a gateway or a hotel's log-in page instead of the game server, or from a line that broke in mid-answer. */
const UNREADABLE = Symbol("unreadable");

function parse(text: string): unknown {
  try {
    return camelizeKeys(JSON.parse(text));
  } catch {
    return UNREADABLE;
  }
}

function report(error: ApiError) {
  switch (error.serverInfo.type) {
    case "terms_and_conditions_required":
      return apiEvents.emit("API_REQUIRED_TERMS_AND_CONDITIONS_ACCEPTANCE", "terms-and-conditions");
    case "maintenance":
    case "unauthorized":
      return apiEvents.emit("ERROR", error);
    default:
      if (error.status >= 500) apiEvents.emit("LOG", error);
  }
}
