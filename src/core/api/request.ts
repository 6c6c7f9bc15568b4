/** The way to the game server: a request with the player's identity, its answer, and its failure by name. */
import { wait } from "#core/time/wait.ts";
import { camelizeKeys } from "#core/utils/app-utils.ts";
import { Emitter } from "#core/utils/emitter.ts";
import { randomBetween } from "#core/utils/random-utils.ts";
import { beginCachedRequest, getFreshCachedBody, resolveParsedResponse } from "./response-cache.ts";
import { serverAddress } from "./server-address.ts";
import { setServerTime } from "./server-clock.ts";
import type { ServerInfo } from "./server-errors.ts";

const TIME_OUT_MS = 30_000;
const NOT_MODIFIED = 304;

/** A request that the server refused, or that got no answer at all: then `status` is 0. */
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

/** No answer came, or one that decides nothing. */
export const isServerOut = (error: unknown) => isApiError(error) && (!error.status || error.status >= 500);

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

/** Sends one request. The answer's keys are in camel case at every depth; an answer without body is undefined. */
export function sendRequest<Answer = void>(method: "GET", endpoint: ApiPath, query?: Query): Promise<Answer>;
export function sendRequest<Answer = void>(
  method: "POST" | "PUT" | "DELETE",
  endpoint: ApiPath,
  body?: object,
): Promise<Answer>;
export async function sendRequest(method: string, endpoint: ApiPath, parameters?: object): Promise<unknown> {
  try {
    if (method === "GET") return await get(endpoint, parameters as Query);
    return (await send(method, endpoint, { body: JSON.stringify(parameters) })).body;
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
}): Promise<Answer> => {
  const { endpoint, query, lastUpdatedAt } = request;
  const cached = getFreshCachedBody(endpoint, query, lastUpdatedAt) as Answer | undefined;
  return cached ?? sendRequest<Answer>("GET", endpoint, query);
};

async function get(endpoint: ApiPath, query?: Query): Promise<unknown> {
  const request = beginCachedRequest(endpoint, query);
  const address = `${endpoint}${toQueryText(query)}`;
  return resolveParsedResponse(request, await send("GET", address, { eTag: request.known?.eTag }));
}

const toQueryText = (query: Query = {}) => {
  const given = Object.entries(query).filter(([, value]) => value !== undefined);
  return given.length ? `?${new URLSearchParams(given.map(([name, value]) => [name, `${value}`]))}` : "";
};

interface Content {
  body?: string;
  eTag?: string;
}

async function send(method: string, address: string, content: Content) {
  // Only the fixed start of the path: what follows may hold an invitation's token.
  const name = `${method} ${address.split(/[/?]/, 2).join("/")}`;
  const { response, text } = await exchange(method, address, content).catch((error: Error) => {
    throw new ApiError(`${name}: no answer`, 0, {}, error.name === "TimeoutError");
  });
  const { status, headers } = response;
  if (content.eTag && status === NOT_MODIFIED) return { eTag: content.eTag };
  const answer = parse(text);
  if (response.ok && answer !== UNREADABLE) return { eTag: headers.get("ETag") ?? undefined, body: answer };
  const info = (answer as { error?: ServerInfo | null } | null | undefined)?.error ?? {};
  throw new ApiError(`${name}: ${status} ${info.type ?? "without a reason"}`, status, info);
}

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

async function fetchText(method: string, address: string, { body, eTag }: Content, signal: AbortSignal) {
  const askedAt = Date.now();
  const response = await fetch(`${serverAddress()}/${address}`, {
    method,
    body,
    cache: "no-store",
    signal,
    headers: {
      ...(body && { "Content-Type": "application/json" }),
      ...(eTag && { "If-None-Match": eTag }),
      ...(deviceIdentifier && { "X-Device-Identifier": deviceIdentifier }),
      ...(authenticationToken && { Authorization: `Bearer ${authenticationToken}` }),
    },
  });
  // Now, since the body may be long on its way.
  const serverTime = Number(response.headers.get("X-Server-Time"));
  if (serverTime) setServerTime(serverTime, askedAt);
  return { response, text: await response.text() };
}

/** What comes from a gateway or a hotel's log-in page instead of the game server. */
const UNREADABLE = Symbol("unreadable");

function parse(text: string): unknown {
  try {
    return text ? camelizeKeys(JSON.parse(text)) : undefined;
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
