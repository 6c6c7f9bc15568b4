/*
 * Checks how the application section sent by the server becomes the settings the app works with:
 * values picked by platform, switches and lists read from texts, and fallbacks for what is
 * missing.
 */
import { expect, it } from "vitest";
import {
  INITIAL_RENDERED_GAMES_COUNT_FALLBACK,
  INITIALIZE_VIDEO_ADS_ON_BOOTUP,
  TIMED_BONUS_RECONFIGURE_DELAY_SECONDS_FALLBACK,
} from "#core/constants.ts";
import type { Platform } from "#core/system/system-records.ts";
import { settingsFixture } from "./settings-fixture.ts";
import { type ApiSettings, mapApiSettings } from "./settings-records.ts";

/**
 * Lays the given fields over the fixture's application section, so a test names only what it is
 * about.
 */
const mapWith = (application: Partial<ApiSettings["application"]>, platform: Platform = "browser") =>
  mapApiSettings(
    { ...settingsFixture, application: { ...settingsFixture.application, ...application } },
    platform,
  ).application;

it.each([
  ["android", "1.0", true, true],
  ["ios", "2.0", false, false],
  ["huawei", "3.0", true, true],
  ["development", undefined, true, false],
  ["browser", undefined, false, false],
] as const)(
  "takes what is meant for %s",
  (platform, lowestVersionAllowed, shouldShowAgeGate, useHtmlFromZip) => {
    // Values for all platforms are sent together, so a mix-up would show. Huawei has no zip switch
    // of its own here and follows Android's. Development shows the age gate though nothing was
    // sent for it.
    const sent = {
      androidLowestVersionAllowed: "1.0",
      iosLowestVersionAllowed: "2.0",
      huaweiLowestVersionAllowed: "3.0",
      androidShouldShowAgeGate: "true",
      iosShouldShowAgeGate: "false",
      huaweiShouldShowAgeGate: "true",
      useHtmlFromZipOnAndroid: "true",
      useHtmlFromZipOnIos: "false",
    };
    expect(mapWith(sent, platform)).toMatchObject({
      lowestVersionAllowed,
      shouldShowAgeGate,
      useHtmlFromZip,
    });
  },
);

// Only the text "true" turns a switch on; "1" and a missing value leave it off.
it.each([
  ["true", true],
  ["false", false],
  ["1", false],
  [undefined, false],
])("reads a switch sent as %j", (dailyBonusDelayEnabled, isOn) => {
  expect(mapWith({ dailyBonusDelayEnabled }).dailyBonusDelayEnabled).toBe(isOn);
});

// 0 games to render would be no use, while a delay of 0 and `false` are valid values that a plain
// check for truthiness would lose.
it("replaces a count of 0, but keeps a delay of 0 and a switch that is off", () => {
  expect(
    mapWith({
      lobbyInitialRenderedGamesCount: 0,
      timedBonusReconfigureDelaySeconds: 0,
      initializeVideoAdsOnBootup: false,
    }),
  ).toMatchObject({
    lobbyInitialRenderedGamesCount: INITIAL_RENDERED_GAMES_COUNT_FALLBACK,
    timedBonusReconfigureDelaySeconds: 0,
    initializeVideoAdsOnBootup: false,
  });
  // Unlike 0 and `false`, null counts as not sent and gives way to the constants.
  expect(
    mapWith({ timedBonusReconfigureDelaySeconds: null, initializeVideoAdsOnBootup: null }),
  ).toMatchObject({
    timedBonusReconfigureDelaySeconds: TIMED_BONUS_RECONFIGURE_DELAY_SECONDS_FALLBACK,
    initializeVideoAdsOnBootup: INITIALIZE_VIDEO_ADS_ON_BOOTUP,
  });
});

it("reads lists from texts, and starts the app without them too", () => {
  // The blank after the first comma doesn't matter. Shop boundaries weren't sent, and come out as
  // an empty list instead of undefined.
  expect(mapWith({ bigWinMultiplier: "10, 25,50" })).toMatchObject({
    bigWinMultipliers: [10, 25, 50],
    shopBoundaries: [],
  });
});
