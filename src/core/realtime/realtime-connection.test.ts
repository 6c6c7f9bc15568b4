/*
 * Runs the realtime connection against a real game server started for each test, and checks what
 * its channel announces. Statuses and the names of pushed events land in one list, so their order
 * is checked too. Each test begins with an open line and an empty list. Lost lines, retries,
 * pauses and a second session are played through from there.
 */
import { setTimeout as wait } from "node:timers/promises";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { WebSocket } from "ws";
import { startGameServer } from "#server/listen.ts";

/** Like a browser's, which throws nothing when a connection fails. */
class BrowserSocket extends WebSocket {
  /**
   * An emitter of Node throws when an "error" event has no listener. The empty one prevents that,
   * and the close event still tells the connection of the failure.
   */
  constructor(address: string) {
    super(address);
    this.on("error", () => {});
  }
}

let server: Awaited<ReturnType<typeof startGameServer>>;
let connection: typeof import("./realtime-connection.ts");
let heard: string[];

const logIn = () => server.world.players.logIn("phone", "en").realtimeToken;

/** Waits until the channel has said all these in this order since the last time, and no more. */
const hears = async (...expected: string[]) => {
  await vi.waitFor(() => expect(heard).toEqual(expected));
  // Emptied so that the next call sees only what comes later.
  heard.length = 0;
};

beforeEach(async () => {
  server = await startGameServer();
  vi.stubEnv("VITE_SERVER_ADDRESS", server.address);
  vi.stubGlobal("WebSocket", BrowserSocket);
  // The connection keeps its socket, token and reason for closing in module variables. Without a
  // reset and a new import they would pass from one test to the next. The address and the socket
  // class are replaced before that import.
  vi.resetModules();
  connection = await import("./realtime-connection.ts");
  heard = [];
  connection.realtimeChannel.on("STATUS", (status) => heard.push(status));
  connection.realtimeChannel.on("MESSAGE", ({ event }) => heard.push(event));
  connection.setRealtimeToken(logIn());
  connection.connectRealtime();
  await hears("OPEN");
});

afterEach(async () => {
  // Closes the client first, so that it doesn't try to reconnect while the server stops.
  connection.pauseRealtime();
  await server.stop();
});

it("brings events, and comes back at once when an open line is lost", async () => {
  server.control.push("credits", { credits: 1500 });
  await hears("credits");
  server.control.closeSockets();
  await hears("DISCONNECTED", "OPEN");
});

it("waits longer and longer while the server is down", async () => {
  // Attempts count from 1. The ninth takes the last delay of the table, 2000 ms; every later one
  // waits 5000 ms.
  expect([1, 9, 10, 99].map(connection.reconnectAfterMs)).toEqual([10, 2000, 5000, 5000]);

  server.control.disturb("realtime", { cut: true });
  server.control.closeSockets();
  await wait(300);
  // At once, then after 10, 50, 100 and 150 ms; without a pause it would be dozens.
  expect(heard.filter((status) => status === "ERROR").length).toBeLessThan(10);
  server.control.calm();
  await vi.waitFor(() => expect(heard.at(-1)).toBe("OPEN"));
});

it("closes some time after a pause, unless the app resumes before", async () => {
  // Only the pause's own timer functions are faked. Real ones return before each wait for the
  // server.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  connection.pauseRealtime(6000);
  vi.advanceTimersByTime(3000);
  connection.resumeRealtime();
  vi.advanceTimersByTime(6000);
  vi.useRealTimers();
  // Only "bonus" is heard, without an "OPEN" before it: the line was never closed.
  server.control.push("bonus");
  await hears("bonus");

  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  connection.pauseRealtime(6000);
  vi.advanceTimersByTime(6000);
  vi.useRealTimers();
  // Pushed while the line is closed, so it isn't heard; the resume brings only "OPEN".
  server.control.push("bonus");
  connection.resumeRealtime();
  await hears("OPEN");
});

it("gives way to a second session until the app starts anew", async () => {
  const secondSession = new WebSocket(`${server.address.replace("http", "ws")}/realtime?token=${logIn()}`);
  // No "DISCONNECTED" follows, because the client closes the line itself on this event.
  await hears("server_error");
  secondSession.close();

  connection.pauseRealtime();
  connection.setRealtimeToken(logIn());
  connection.resumeRealtime();
  connection.connectRealtime();
  // Time in which a wrongly opened line would be heard.
  await wait(50);
  expect(heard).toEqual([]);

  // Has to come before the token is set, which is ignored while the enforced close lasts.
  connection.forgetEnforcedClose();
  connection.setRealtimeToken(logIn());
  connection.connectRealtime();
  await hears("OPEN");
});
