/*
 * Checks how the server's answers become the app's records, with plain objects and no store or
 * server. The cases dwell on what the server may leave out, send empty or send in a form that the
 * app doesn't know.
 */
import { expect, it } from "vitest";
import { DisplayFactor } from "#core/system/system-records.ts";
import { mapApiGame, mapApiGameListEntry, mapApiGameVersion, mapApiUserGame } from "./game-records.ts";

const pictures = {
  iconSquare2xUrl: "square@2x",
  iconSquare4xUrl: "square@4x",
  iconPortrait2xUrl: "portrait@2x",
  iconPortrait4xUrl: "portrait@4x",
};

// An unknown factor gets the same large picture as a high one. The square icon stays at 2x in
// every row.
it.each([
  [DisplayFactor.Standard, "portrait@2x"],
  [DisplayFactor.High, "portrait@4x"],
  [undefined, "portrait@4x"],
])("suits the pictures to a display of factor %s, the square icon apart", (factor, iconPortraitUrl) => {
  expect(mapApiGame({ id: 1, ...pictures }, factor, false)).toMatchObject({
    iconSquareUrl: "square@2x",
    iconPortraitUrl,
  });
});

// The empty title counts as missing, so the name takes its place. Without a list entry, level and
// priority fall back to 1.
it("fills the gaps of a game that is in no list", () => {
  expect(mapApiGame({ id: 1, title: "", name: "Foxfire" }, DisplayFactor.High, true)).toMatchObject({
    title: "Foxfire",
    slogan: "",
    tags: [],
    minLevelId: 1,
    priority: 1,
    isMission: true,
  });
});

it("keeps the series of a list entry, but of a game only one that the app has looks for", () => {
  const entry = mapApiGameListEntry({
    gameId: 1,
    launchDate: "2030-01-01",
    minLevelId: 12,
    priority: 80,
    gameTags: ["jackpot"],
    linkedSeriesName: "moonVault",
  });
  expect(entry).toMatchObject({ tags: ["jackpot"], linkedSeriesName: "moonVault" });

  const mapSeries = (linkedSeriesName: string) =>
    mapApiGame({ id: 1, linkedSeriesName }, DisplayFactor.High, false, entry);
  // "moonVault" isn't among LINKED_SERIES_NAMES, so the game loses it, and the entry's series
  // doesn't step in. Level and priority do come from the entry.
  expect(mapSeries("moonVault")).toMatchObject({ linkedSeriesName: undefined, minLevelId: 12, priority: 80 });
  expect(mapSeries("emberVault").linkedSeriesName).toBe("emberVault");
});

it("trims the address of a build and remembers its place", () => {
  const sent = {
    id: 1,
    buildUrl: " https://games.example/1.zip\n",
    supplier: "ostrevo",
    uiType: "classic",
  } as const;
  expect(mapApiGameVersion(sent, 2)).toMatchObject({ buildUrl: "https://games.example/1.zip", index: 2 });
});

it.each([
  [{ result: null }, { result: 0 }],
  [{ result: 7 }, { result: 7 }],
  [{}, {}],
])("reads the player's progress %j", (sent, kept) => {
  // The strict comparison tells a missing result from one that is undefined, so the last row
  // proves that no such key is added.
  expect(mapApiUserGame({ gameId: 1, ...sent })).toStrictEqual({ gameId: 1, ...kept });
});
