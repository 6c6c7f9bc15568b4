import { afterEach, expect, it, vi } from "vitest";
import { RealtimeSocket } from "./realtime-socket.ts";

const BEAT_MS = 30_000;

afterEach(() => {
  vi.useRealTimers();
});

it("takes a line as lost when the service no longer answers, and not before", () => {
  vi.useFakeTimers();
  let isAnswering = true;
  const say = (event: string) => lines.at(-1)?.onmessage?.({ data: JSON.stringify({ event, payload: {} }) });
  const lines: Line[] = [];
  class Line {
    onmessage?: (message: { data: string }) => void;
    constructor() {
      lines.push(this);
    }
    send = () => isAnswering && say("heartbeat");
    close() {}
  }
  vi.stubGlobal("WebSocket", Line);
  const socket = new RealtimeSocket("ws://games.example", {
    params: {},
    reconnectAfterMs: () => 10,
    heartbeatIntervalMs: BEAT_MS,
  });
  const closed = vi.fn();
  socket.on("CLOSE", closed);
  socket.connect();
  // The welcome starts the heartbeat.
  say("welcome");

  vi.advanceTimersByTime(10 * BEAT_MS);
  expect(socket.isConnected()).toBe(true);
  isAnswering = false;
  // The first unanswered beat comes 30 s after the last answer, within the 45 s allowed. The
  // second comes at 60 s and takes the line as lost.
  vi.advanceTimersByTime(2 * BEAT_MS);
  expect(closed).toHaveBeenCalledTimes(1);
  expect(socket.isConnected()).toBe(false);
});
