/** The channel on which the game server pushes its events to the signed-in player. */
import { realtimeAddress } from "#core/api/server-address.ts";
import { Emitter } from "#core/utils/emitter.ts";
import type { Supplier } from "#lobby/state/game-records.ts";
import { type RealtimeMessage, RealtimeSocket } from "./realtime-socket.ts";
import type { SocketConnectionStatus } from "./sorvak-state.ts";

const HEARTBEAT_INTERVAL_MS = 30_000;
const RECONNECT_DELAYS_MS = [10, 50, 100, 150, 200, 250, 500, 1000, 2000];

export const reconnectAfterMs = (attempt: number) => RECONNECT_DELAYS_MS[attempt - 1] ?? 5000;

export const realtimeChannel = new Emitter<{
  STATUS: [status: SocketConnectionStatus];
  MESSAGE: [message: RealtimeMessage];
}>();

let socket: RealtimeSocket | undefined;
let token: string | undefined;
let pauseTimer: ReturnType<typeof setTimeout> | undefined;

/**
 * Why the app itself closed the channel; while there is a reason, nothing opens it again.
 * What the server enforced lasts until the app starts anew.
 */
let reason: "APP_PAUSED" | "ENFORCED" | undefined;

/** For a start of the app, also in place: what the server has enforced on an earlier session is over. */
export const forgetEnforcedClose = () => {
  reason = undefined;
};

export const setRealtimeToken = (newToken: string) => {
  if (reason !== "ENFORCED") token = newToken;
};

export const connectRealtime = () => close(undefined, open);

/** Closes the channel now, or after a delay that a resume may cut short. */
export const pauseRealtime = (delayMs?: number) => {
  clearTimeout(pauseTimer);
  if (delayMs) pauseTimer = setTimeout(pauseRealtime, delayMs);
  else close("APP_PAUSED");
};

export const resumeRealtime = () => {
  clearTimeout(pauseTimer);
  if (reason === "ENFORCED" || socket?.isConnected()) return;
  reason = undefined;
  connectRealtime();
};

export const reportWaitingForServer = (externalId: string) =>
  pushMetrics({ increment_game_wrapper_errors: ["waiting_for_server", externalId] });

export const reportGameClientAction = (report: {
  supplier: Supplier;
  externalId: string;
  action: string;
  duration: number;
}) =>
  pushMetrics({
    game_client_action: [report.supplier, report.externalId, report.action, report.duration],
  });

const pushMetrics = (payload: object) => socket?.push({ event: "metrics", payload });

function close(newReason?: typeof reason, then?: () => void) {
  clearTimeout(pauseTimer);
  if (reason !== "ENFORCED") reason = newReason ?? reason;
  const closing = socket;
  if (!closing) return then?.();
  closing.disconnect(() => {
    if (socket === closing) socket = undefined;
    then?.();
  });
}

function open() {
  if (socket || reason || !token) return;
  socket = new RealtimeSocket(realtimeAddress(), {
    params: { token, project: "quillora" },
    reconnectAfterMs,
    heartbeatIntervalMs: HEARTBEAT_INTERVAL_MS,
  });
  socket.on("OPEN", () => realtimeChannel.emit("STATUS", "OPEN"));
  socket.on("ERROR", () => realtimeChannel.emit("STATUS", "ERROR"));
  socket.on("CLOSE", () => {
    realtimeChannel.emit("STATUS", "DISCONNECTED");
    connectRealtime();
  });
  socket.on("MESSAGE", (message) => {
    if (message.event === "server_error") close("ENFORCED");
    realtimeChannel.emit("MESSAGE", message);
  });
  socket.connect();
}
