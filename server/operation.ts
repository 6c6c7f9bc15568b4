/** The form in which the features write what the server does for each request. */
import type { ServerErrorType, ServerInfo } from "#core/api/server-errors.ts";
import type { Player } from "./people/players.ts";
import type { World } from "./world.ts";

export interface Call {
  world: World;
  /** Who is asking. Reading this refuses a request without a valid login. */
  readonly player: Player;
  /** Of the asker's login, which may be none any more. */
  token?: string;
  /** The device that is asking. */
  deviceIdentifier: string;
  /** What stands in the path in the place of `:name`. */
  params: Record<string, string>;
  query: Record<string, string>;
  body: Record<string, unknown>;
  /** The address that the server is reached at, for links in answers. */
  origin: string;
}

/** By method and path, such as "GET v2/games/:gameId"; the answer's keys leave in snake case. */
export type Operations = Record<`${"GET" | "POST" | "PUT" | "DELETE"} v2/${string}`, (call: Call) => unknown>;

/** What an operation of the app's client expects, so that the compiler holds the server to it. */
export type AnswerOf<Request extends (...values: never[]) => Promise<unknown>> = Awaited<ReturnType<Request>>;

export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly info: ServerInfo,
  ) {
    super(info.type);
  }
}

export function refuse(status: number, type?: ServerErrorType, info: Omit<ServerInfo, "type"> = {}): never {
  throw new Refusal(status, { type, ...info });
}
