/*
 * Runs `Unzipper` against fake plugins through the ways an installation can go: either unpacker
 * succeeding, failing or missing. Each case states which errors must be logged on the way and
 * which message, if any, the final `UnzipError` carries.
 */
import { afterEach, expect, it, vi } from "vitest";
import type { DevicePlugins } from "../bridge.ts";
import { deviceEvents } from "../device-events.ts";
import { installFakeBridge } from "../fake-bridge.ts";
import { UnzipError, Unzipper } from "./unzipper.ts";

afterEach(() => vi.unstubAllGlobals());

/**
 * Result 0 means success; another number comes with the message "damaged".
 */
const zip = (result: number): DevicePlugins["zip"] => ({
  unzip: (_archive, _target, onDone) => onDone(result, result ? { message: "damaged" } : undefined),
});
const archive = (reason?: string): DevicePlugins["archive"] => ({
  extract: (_archive, _target, onSuccess, onFailure) => (reason ? onFailure(reason) : onSuccess()),
});

it.each([
  { case: "the first unpacker does it", plugins: { zip: zip(0) }, logged: [], failure: undefined },
  {
    case: "the second helps out",
    plugins: { zip: zip(1), archive: archive() },
    logged: ["damaged"],
    failure: undefined,
  },
  { case: "the first is missing", plugins: { archive: archive() }, logged: [], failure: undefined },
  {
    case: "both fail",
    plugins: { zip: zip(1), archive: archive("disk full") },
    logged: ["damaged"],
    failure: "disk full",
  },
  { case: "both are missing", plugins: {}, logged: [], failure: "No archive plugin" },
])("unpacks a game when it can: $case", async ({ plugins, logged, failure }) => {
  installFakeBridge(plugins);
  const log: string[] = [];
  // A missing first plugin logs nothing; only a failed unpacking does. Each case has its own list,
  // so listeners left from earlier cases don't disturb it.
  deviceEvents.on("ERROR", (error) => log.push((error as Error).message));
  // Turns a rejection into a value, so that `outcome` is undefined on success and the error
  // otherwise.
  const outcome = await Unzipper.unzipFile("a.zip", "a", 7, () => {}).catch((error) => error);
  expect(log).toEqual(logged);
  if (!failure) return expect(outcome).toBeUndefined();
  expect(outcome).toBeInstanceOf(UnzipError);
  expect(outcome).toMatchObject({ message: failure, gameId: 7 });
});
