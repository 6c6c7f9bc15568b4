/** The local game server: stands where the real one will, for development, tests and `npm start`. */
import type { IncomingMessage, ServerResponse } from "node:http";
import type { Duplex } from "node:stream";
import { setTimeout as wait } from "node:timers/promises";
import { createControl } from "./control.ts";
import { sendLinkedFile } from "./linked-files.ts";
import { Refusal } from "./operation.ts";
import { operate } from "./operations.ts";
import { followInvitation } from "./people/invitations.ts";
import { createRealtime } from "./realtime.ts";
import { readBody, sendAnswer } from "./wire.ts";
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
    const { delayMs, cut, refusal } = disturbanceOf(name);
    if (delayMs) await wait(delayMs);
    if (cut) request.socket.destroy();
    else if (refusal) sendAnswer(request, response, refusal.status, { error: refusal.info });
    else if (/^\w+ (v2|control)\//.test(name)) await answer(name, url, request, response);
    else if (invitation) response.writeHead(302, { Location: invitation }).end();
    else return sendLinkedFile(url.pathname, response);
    return true;
  }

  async function answer(name: string, url: URL, request: IncomingMessage, response: ServerResponse) {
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
      sendAnswer(request, response, result === undefined ? 204 : 200, result);
    } catch (error) {
      // The app has gone before it had said everything.
      if (request.errored) return;
      if (!(error instanceof Refusal)) console.error(`${name}:`, error);
      const { status, info } = error instanceof Refusal ? error : new Refusal(500, {});
      sendAnswer(request, response, status, { error: info });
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

const addressOf = (request: IncomingMessage) => new URL(request.url ?? "", `http://${request.headers.host}`);
