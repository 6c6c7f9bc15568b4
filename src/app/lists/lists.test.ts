/*
 * Fails when a realtime, storage or wiring file under src has a path that appears nowhere in the
 * text of the modules beside this test, the game's wiring excepted.
 */
import { expect, it } from "vitest";

const files = Object.keys(import.meta.glob("/src/**/*-{realtime,storage,wiring}.ts"));
const lists = Object.values(
  import.meta.glob<string>(["./*.ts", "!./*.test.ts"], { query: "?raw", import: "default", eager: true }),
).join();

it("forget no feature that hears of events, or keeps something on the device", () => {
  const forgotten = files.map((file) => file.replace("/src/", "#")).filter((file) => !lists.includes(file));
  expect(forgotten).toEqual([
    // The page of a game wires what comes from there.
    "#game/game-wiring.ts",
  ]);
});
