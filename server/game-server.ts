/** The local game server: stands where the real one will, for development, tests and `npm start`. */
import type { IncomingMessage, ServerResponse } from "node:http";
import type { Duplex } from "node:stream";
import { setTimeout as wait } from "node:timers/promises";
import type { ServerInfo } from "#core/api/server-errors.ts";
import { createControl, type Disturbance } from "./control.ts";
import { sendLinkedFile } from "./linked-files.ts";
import { Refusal } from "./operation.ts";
import { operate } from "./operations.ts";
import { followInvitation } from "./people/invitations.ts";
import { createRealtime } from "./realtime.ts";
import { type Decision, readBody, sendAnswer } from "./wire.ts";
import { createWorld } from "./world.ts";

/** How often the world goes on by itself, in milliseconds. */
const WORLD_INTERVAL = 5000;

export function createGameServer() {
  const world = createWorld();
  setInterval(world.teamMissions.goOn, WORLD_INTERVAL).unref();
  setInterval(world.teamLeague.goOn, WORLD_INTERVAL).unref();
  const realtime = createRealtime(world);
  const { control, disturbanceOf } = createControl(world, realtime);

  /** Answers the app's requests, what they link to, and a developer's commands; false for any other path. */
  async function handle(request: IncomingMessage, response: ServerResponse) {
    const url = addressOf(request);
    const name = `${request.method} ${url.pathname.slice(1)}`;
    const invitation = followInvitation(url, world);
    const disturbance = disturbanceOf(name);
    const isOperation = /^\w+ (v2|control)\//.test(name);
    const decision = disturbance.afterwards && isOperation ? await decide(name, url, request) : undefined;
    if (await disturb(disturbance, request, response)) return true;
    if (isOperation) sendAnswer(request, response, decision ?? (await decide(name, url, request)));
    else if (invitation) response.writeHead(302, { Location: invitation }).end();
    else return sendLinkedFile(url.pathname, response);
    return true;
  }

  /** Gives whether that was all that the app gets to hear. */
  async function disturb(how: Disturbance, request: IncomingMessage, response: ServerResponse) {
    if (how.delayMs) await wait(how.delayMs);
    if (how.cut) request.socket.destroy();
    else if (how.refusal) sendAnswer(request, response, refusalOf(how.refusal.status, how.refusal.info));
    else if (how.answer) response.writeHead(how.answer.status ?? 200).end(how.answer.text);
    else return false;
    return true;
  }

  async function decide(name: string, url: URL, request: IncomingMessage): Promise<Decision> {
    try {
      const body = await readBody(request);
      const command = /^POST control\/(\w+)$/.exec(name)?.[1];
      const result = command
        ? obey(command, body)
        : operate({
            name,
            world,
            body,
            token: request.headers.authorization?.replace("Bearer ", ""),
            deviceIdentifier: `${request.headers["x-device-identifier"]}`,
            query: Object.fromEntries(url.searchParams),
            origin: url.origin,
          });
      return { status: result === undefined ? 204 : 200, body: result, time: Date.now() };
    } catch (error) {
      if (error instanceof Refusal) return refusalOf(error.status, error.info);
      // The app may have gone before it had said everything.
      if (!request.errored) console.error(`${name}:`, error);
      return refusalOf(500, {});
    }
  }

  /** `POST /control/push` with the body `["credits", { "credits": 5 }]` runs `control.push` with these two. */
  function obey(command: string, values: unknown[]) {
    const commands: Record<string, (...values: never[]) => void> = control;
    if (!Object.hasOwn(commands, command)) throw new Refusal(404, {});
    commands[command]?.(...(values as never[]));
  }

  /** Opens the realtime channel; false for another path. */
  function handleUpgrade(request: IncomingMessage, stream: Duplex, head: Buffer) {
    const url = addressOf(request);
    if (url.pathname !== "/realtime") return false;
    if (disturbanceOf("GET realtime").cut) stream.destroy();
    else realtime.connect(request, stream, head, url.searchParams.get("token"));
    return true;
  }

  return { world, control, handle, handleUpgrade };
}

const refusalOf = (status: number, info: ServerInfo): Decision => ({
  status,
  body: { error: info },
  time: Date.now(),
});

const addressOf = (request: IncomingMessage) => new URL(request.url ?? "", `http://${request.headers.host}`);
