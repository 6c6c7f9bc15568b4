/*
 * Checks how answers of the server become the app's own records: logins, levels, chosen avatars
 * and player profiles. The mappers get plain literals and the time as an argument, so no store,
 * mock or clock is needed.
 */
import { expect, it } from "vitest";
import { DisplayFactor } from "#core/system/system-records.ts";
import { mapApiLevel } from "./level-records.ts";
import { mapApiProfiles } from "./player-records.ts";
import { mapApiPlayerProfile, mapApiUserAvatar } from "./profile-records.ts";

it("keeps of each login what belongs to its kind", () => {
  const profiles = mapApiProfiles([
    { id: 1, type: "email", email: "a@b.example" },
    { id: 2, type: "apple", appleUserId: "apple-2" },
    { id: 3, type: "google", googleUserId: "google-3" },
    { id: 4, type: "facebook", facebookId: "facebook-4" },
  ]);
  // The numbers are the fields that each kind keeps, not those sent. The email login comes with
  // three and ends with four, because a field that is absent stays as a key without a value.
  expect(profiles.map((profile) => Object.keys(profile).length)).toEqual([4, 3, 3, 7]);
});

/**
 * Spread into the level as sent and into the expected next level, which shows that the highest
 * level hands on its own bets.
 */
const bets = {
  maxBet: 500,
  highrollerLevel1DefaultBet: 11,
  highrollerLevel1MaxBet: 12,
  highrollerLevel1MinBet: 13,
  highrollerLevel2DefaultBet: 21,
  highrollerLevel2MaxBet: 22,
  highrollerLevel2MinBet: 23,
  highrollerLevel3DefaultBet: 31,
  highrollerLevel3MaxBet: 32,
  highrollerLevel3MinBet: 33,
};

it.each([undefined, null])("lets the highest level lead to itself, without a bonus (next: %s)", (next) => {
  const level = mapApiLevel({
    level: { index: 999, minBet: 10, defaultBet: 50, next, ...bets },
    experience: { levelXp: 5, levelXpThreshold: 100 },
  });
  // The threshold of 100 arrives under the name xp, while levelXp keeps its name and its 5.
  expect(level).toMatchObject({ id: 999, levelXp: 5, xp: 100 });
  // The level's minBet of 10 and defaultBet of 50 must not turn up in next.
  expect(level.next).toEqual({ levelUpBonusCredits: 0, levelUpBonusTickets: 0, ...bets });
});

const LOADED_AT = Date.parse("2030-01-01");
const avatar = { id: 9, type: "animal", image2xUrl: "fox@2x", image4xUrl: "fox@4x" };

// A null date falls back on the time of loading, but without an avatar even a valid date is
// dropped.
it.each([
  ["the date of the choice", { avatar, selectedAt: "2029-06-01" }, Date.parse("2029-06-01")],
  ["the time of loading for want of a date", { avatar, selectedAt: null }, LOADED_AT],
  ["nothing without an avatar", { selectedAt: "2029-06-01" }, undefined],
])("takes as the time of an avatar's choice %s", (_, sent, selectedAt) => {
  expect(mapApiUserAvatar({ id: 1, ...sent }, DisplayFactor.Standard, LOADED_AT).selectedAt).toBe(selectedAt);
});

it("names avatars to choose from by the user avatar that brought them", () => {
  const { avatarDrop } = mapApiUserAvatar(
    { id: 1, avatarDrop: { avatars: [avatar] } },
    DisplayFactor.High,
    LOADED_AT,
  );
  // The drop takes the id 1 of the user avatar around it, while the avatar inside keeps its own 9.
  // The high display factor picks the larger picture.
  expect(avatarDrop).toMatchObject({ id: 1, avatars: [{ id: 9, imageUrl: "fox@4x" }] });
});

it("shows a player without a team, an avatar and a VIP status that the app knows", () => {
  // The cast gets a status past the type checker that isn't in the list, as a newer server could
  // send it.
  const profile = mapApiPlayerProfile({
    userProfile: { userId: 1, levelId: 7, avatar: null, vipLevelKey: "sapphire" as "ruby" },
    teamProfile: null,
    biggestWins: [
      { credits: 10, gameProfile: { gameId: 5 } },
      { credits: 90, gameProfile: { gameId: 4 } },
    ],
  });
  // The order of the wins stays as sent, 10 before 90, and the game's id moves up out of
  // gameProfile. For toEqual a key with the value undefined counts as absent.
  expect(profile).toEqual({
    userProfile: { userId: 1, levelId: 7 },
    biggestWins: [
      { credits: 10, gameId: 5 },
      { credits: 90, gameId: 4 },
    ],
  });
});
