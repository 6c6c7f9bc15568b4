/** Puts the game server on a port of this machine, with the files of the built app beside it. */
import { createServer, type IncomingMessage, type Server, type ServerResponse } from "node:http";
import type { AddressInfo } from "node:net";
import { createGameServer } from "./game-server.ts";
import { sendFile } from "./static-files.ts";

const LOOPBACK = "127.0.0.1";

interface Options {
  /** A free one when it is taken or not given. */
  port?: number;
  files?: string;
}

export async function startGameServer({ port = 0, files }: Options = {}) {
  const game = createGameServer();
  const answer = async (request: IncomingMessage, response: ServerResponse) => {
    if (await game.handle(request, response)) return;
    if (files) await sendFile(files, request, response);
    else response.writeHead(404).end();
  };
  const server = createServer((request, response) => {
    // What fails here is an address that can't be read.
    answer(request, response).catch(() => response.writeHead(400).end());
  });
  server.on("upgrade", (request, stream, head) => {
    if (!game.handleUpgrade(request, stream, head)) stream.destroy();
  });
  await listen(server, port).catch(() => listen(server, 0));

  return {
    ...game,
    address: `http://${LOOPBACK}:${(server.address() as AddressInfo).port}`,
    async stop() {
      game.control.closeSockets();
      server.closeAllConnections();
      await new Promise((closed) => server.close(closed));
    },
  };
}

const listen = (server: Server, port: number) =>
  new Promise<void>((resolve, reject) => {
    server.once("error", reject);
    server.listen(port, LOOPBACK, () => {
      server.off("error", reject);
      resolve();
    });
  });
