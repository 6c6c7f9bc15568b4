/** The realtime service: one websocket for each player, on which the server tells what has happened. */
import type { IncomingMessage } from "node:http";
import type { Duplex } from "node:stream";
import { type WebSocket, WebSocketServer } from "ws";
import type { Player, Session } from "./people/players.ts";
import { toWire } from "./wire.ts";
import type { World } from "./world.ts";

/**
 * Keeps the open sockets in one map, each with the session that its token named when it connected.
 * The handshake comes in through connect, which either hands the socket to welcome or turns it
 * away with a reason. After that, events leave through push, whether another module calls it or
 * the world emits news, and reach one player's sockets or everybody's. A socket's entry goes when
 * it closes.
 */
export function createRealtime(world: World) {
  const service = new WebSocketServer({ noServer: true });
  const connections = new Map<WebSocket, Session>();

  const send = (socket: WebSocket, event: string, payload: object = {}) =>
    socket.send(toWire({ event, payload }));

  const dismiss = (socket: WebSocket, message: "unauthorized" | "multiple_sessions") => {
    send(socket, "server_error", { message });
    socket.close();
  };

  function welcome(socket: WebSocket, session: Session) {
    // A new session displaces the player's other ones. Sockets with the same realtime token are
    // spared, so a session can reconnect while its old line still hangs.
    for (const [other, { player, realtimeToken }] of connections) {
      if (player === session.player && realtimeToken !== session.realtimeToken)
        dismiss(other, "multiple_sessions");
    }
    connections.set(socket, session);
    socket.on("close", () => connections.delete(socket));
    socket.on("message", (data) => {
      if (JSON.parse(data.toString()).event === "heartbeat") send(socket, "heartbeat");
    });
    send(socket, "welcome");
  }

  /** Tells one player, or everybody. */
  function push(event: string, payload?: object, player?: Player) {
    for (const [socket, session] of connections) {
      if (!player || session.player === player) send(socket, event, payload);
    }
  }
  world.news.on("NEWS", (player, event, payload) => push(event, payload, player));

  return {
    push,

    connect(request: IncomingMessage, stream: Duplex, head: Buffer, token: string | null) {
      // The upgrade is finished before the token is looked up, because only an open socket can
      // carry the "unauthorized" event.
      service.handleUpgrade(request, stream, head, (socket) => {
        // Without a listener, an "error" event would be thrown and could end the process.
        socket.on("error", () => socket.terminate());
        const session = world.players.findSession("realtimeToken", token);
        if (session) welcome(socket, session);
        else dismiss(socket, "unauthorized");
      });
    },

    /** As if the line had gone: the app isn't told why. */
    closeSockets() {
      for (const socket of connections.keys()) socket.terminate();
    },
  };
}
