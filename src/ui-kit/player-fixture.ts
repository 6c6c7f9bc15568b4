/** Players as the state holds them, for tests and the gallery. */
import type { RootState } from "#core/store/root-state.ts";
import type { CurrentUser } from "#profile/current-user-state.ts";
import type { UserProfileRecord } from "#profile/profile-records.ts";

/**
 * Like the two helpers below, it returns a function from one state to the next, so that they can
 * be combined. Only the given fields of the user change.
 */
export const withPlayer = (player: Partial<CurrentUser>) => (state: RootState) =>
  state.update("currentUser", (current) => ({ ...current, user: { ...current.user, ...player } }));

/**
 * Sets the level both in the user and in `level`, so that the two agree. As `xp` is 100, the
 * percentage can stand as `levelXp` unchanged: `withProgress(7, 40)` gives 40 of 100.
 */
export const withProgress = (levelId: number, percent: number) => (state: RootState) =>
  withPlayer({ levelId })(state).set("level", { id: levelId, levelXp: percent, xp: 100 });

/**
 * Replaces all the profiles in the state, keyed by `userId`; where two share an id, the later one
 * stays.
 */
export const withProfiles = (profiles: readonly UserProfileRecord[]) => (state: RootState) =>
  state.set("userProfiles", Object.fromEntries(profiles.map((profile) => [profile.userId, profile])));

/**
 * `profile` is spread last, so an avatar given there would replace the one made from the animal's
 * name.
 */
const face = (userId: number, animal: string, profile: Omit<UserProfileRecord, "userId">) => ({
  userId,
  avatar: { imageUrl: `/pictures/avatars/${animal}.webp` },
  ...profile,
});

/** The sixth has no picture yet. */
export const somePlayers: UserProfileRecord[] = [
  face(1, "lion", { name: "Maximiliane-Theresa W.", levelId: 999, vipLevelKey: "platinum" }),
  face(2, "fox", { name: "Αλεξάνδρα Παπαδοπούλου", levelId: 1000, vipLevelKey: "black" }),
  face(3, "panda", { name: "Jo", levelId: 7, vipLevelKey: "none" }),
  face(4, "tiger-face", { name: "Ricardo", levelId: 42, vipLevelKey: "gold" }),
  face(5, "owl", { name: "Ioana", levelId: 1998, vipLevelKey: "diamond" }),
  { userId: 6, name: "Γιώργος", levelId: 88, vipLevelKey: "bronze" },
  face(7, "unicorn", { name: "Ayşe", levelId: 315 }),
  face(8, "koala", { name: "Lea", levelId: 12 }),
  face(9, "dragon-face", { name: "Tom", levelId: 205 }),
];
