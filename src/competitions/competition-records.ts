/** Slot tours, slot battles and spin-offs. */
import { type ApiImage, chooseImage, chooseImageOfPair } from "#core/api/api-images.ts";
import type { DisplayFactor } from "#core/system/system-records.ts";
import { readServerTime } from "#core/time/server-dates.ts";
import { type Complete, pluck } from "#core/utils/app-utils.ts";

/**
 * The form kept by the client: each picture has one address, which `mapApiSlotTour` has chosen for
 * the display.
 */
export interface SlotTourRecord {
  id: number;
  title: string;
  description?: string | null;
  /** "standard_3", "standard_4" or "standard_5"; another one is replaced by the number of goals. */
  mapLayout?: string | null;
  logoUrl?: string | null;
  backgroundUrl?: string | null;
  tourCardUrl?: string | null;
  /**
   * Comes from the server's `sidebarColor`.
   */
  mappedTourColor?: string | null;
  /**
   * Comes from the picture that the server calls "map".
   */
  mappedMainPictureUrl?: string | null;
  /**
   * Comes from the server's "infoBackground".
   */
  quilloraInfoBackgroundUrl?: string | null;
  ticketCost: number;
  skyscraperImageUrl?: string | null;
}

/** The tour that the player is on. */
export interface UserSlotTourRecord {
  id: number;
  slotTourId: number;
  /**
   * Stays the text that the server sent, unlike the times of battles and spin-offs, which are
   * turned into milliseconds.
   */
  expiresAt: string;
  currentBonusAmount: number;
  goals: TourGoalRecord[];
}

/**
 * `mapApiSlotTourGoals` copies these fields by name, so a new one has to be added to its list as
 * well.
 */
export interface TourGoalRecord {
  gameId: number;
  /** From 1, in the order of the tour. */
  number: number;
  type: "spin_more" | "bet_more" | "win_more";
  amountCollected: number;
  amountRequired: number;
  completed: boolean;
}

export interface SlotBattleRecord {
  id: number;
  /**
   * While "published", the badge's text is empty and neither game can be started from its card;
   * only "active" and "finalised" allow that.
   */
  state: "published" | "active" | "processing" | "finalised";
  skyscraperImageUrl?: string | null;
  winningSkyscraperImageUrl?: string | null;
  leftGameId: number;
  rightGameId: number;
  /** Milliseconds. */
  endsAt: number;
  facebookPollUrl?: string | null;
}

export interface SlotBattleDetailsRecord {
  /** What each side has gathered; `computeScores` turns it into points. */
  leftScore?: SlotBattleScoreRecord | null;
  rightScore?: SlotBattleScoreRecord | null;
  settings: SlotBattleSettings;
  /** The age of the count of votes, with fractions. */
  lastUpdatedSecondsAgo?: number;
}

export interface SlotBattleScoreRecord {
  spins: number;
  facebookVotes: number;
}

/**
 * The two games are set apart by the outcome, not by their side, so a reader must first know which
 * side is ahead to pick the right settings.
 */
export interface SlotBattleSettings {
  facebookVoteFactor: number;
  spinFactor: number;
  winningGame: SlotBattleGameSettings;
  losingGame: SlotBattleGameSettings;
}

/** What a game gets after the battle; a factor of 0 stands for none. */
export interface SlotBattleGameSettings {
  /**
   * 1 opens the game to everybody; only a higher level is shown as a lock.
   */
  minUserLevelId: number;
  /**
   * The cards treat a factor as a boost only above 1, so 1 changes as little as 0.
   */
  xpFactor: number;
  maxbetFactor: number;
  listPriority: number;
}

/**
 * "preliminary_ended" isn't the end yet: `mapApiSpinOff` holds the winner's picture back until
 * "ended".
 */
export type SpinOffState = "published" | "started" | "preliminary_ended" | "ended";

export interface SpinOffRecord {
  id: number;
  state: SpinOffState;
  results: SpinOffResult[];
  /** Milliseconds, as the next two. */
  startsAt: number;
  endsAt: number;
  retiresAt: number;
  winningXpFactor?: number;
  winningMaxbetFactor?: number;
  participatingXpFactor?: number;
  participatingMaxbetFactor?: number;
  kickoutLosingGame?: boolean;
  awardsBonus?: boolean;
  /**
   * Taken from `results` in the same order, so both lists have the same length and their positions
   * match.
   */
  gameIds: number[];
  overlayLogoImageUrl?: string | null;
  overlayBackgroundImageUrl?: string | null;
  ongoingSkyscraperImageUrl?: string | null;
  /**
   * Undefined before the state is "ended", even if the server has already sent the picture.
   */
  winningSkyscraperImageUrl?: string | null;
}

export interface SpinOffResult {
  gameId: number;
  /** Spins played in the game. */
  score: number;
}

/**
 * The pattern takes out every field whose name ends in "Url", and `ApiImage` puts the server's
 * fields for the pictures in their place. A new address in the record therefore needs a picture
 * named here and a line in the mapper.
 */
export interface ApiSlotTour
  extends Omit<SlotTourRecord, `${string}Url` | "mappedTourColor">,
    ApiImage<"logo" | "background" | "tourCard" | "map" | "infoBackground" | "skyscraperImage"> {
  sidebarColor?: string | null;
}

/**
 * Fields with the same name on both sides are plucked, the others are renamed or chosen one by
 * one.
 */
export const mapApiSlotTour = (tour: ApiSlotTour, factor?: DisplayFactor): Complete<SlotTourRecord> => ({
  ...pluck(tour, ["id", "title", "description", "mapLayout", "ticketCost"]),
  mappedTourColor: tour.sidebarColor,
  logoUrl: chooseImage(tour, "logo", factor),
  backgroundUrl: chooseImage(tour, "background", factor),
  tourCardUrl: chooseImage(tour, "tourCard", factor),
  mappedMainPictureUrl: chooseImage(tour, "map", factor),
  quilloraInfoBackgroundUrl: chooseImage(tour, "infoBackground", factor),
  skyscraperImageUrl: chooseImage(tour, "skyscraperImage", factor),
});

/**
 * Both sides have the same type, yet the fields are still copied by name, so that anything else in
 * the answer stays out of the record.
 */
export const mapApiUserSlotTour = (tour: UserSlotTourRecord): Complete<UserSlotTourRecord> => ({
  ...pluck(tour, ["id", "slotTourId", "expiresAt", "currentBonusAmount"]),
  goals: mapApiSlotTourGoals(tour.goals),
});

/**
 * Stands on its own so that goals can also be mapped without their tour. The order is kept and the
 * given list isn't changed.
 */
export const mapApiSlotTourGoals = (goals: readonly TourGoalRecord[]): Complete<TourGoalRecord>[] =>
  goals.map((goal) =>
    pluck(goal, ["gameId", "number", "type", "amountCollected", "amountRequired", "completed"]),
  );

/**
 * The pattern ends in "ImageUrl" rather than "Url", which keeps `facebookPollUrl` as a plain
 * field. The end comes as text in `endTime` and becomes the `endsAt` in milliseconds.
 */
export interface ApiSlotBattle
  extends Omit<SlotBattleRecord, `${string}ImageUrl` | "endsAt">,
    ApiImage<"skyscraperImage" | "winningSkyscraperImage"> {
  endTime: string;
}

export const mapApiSlotBattle = (
  battle: ApiSlotBattle,
  factor?: DisplayFactor,
): Complete<SlotBattleRecord> => ({
  ...pluck(battle, ["id", "state", "leftGameId", "rightGameId", "facebookPollUrl"]),
  endsAt: readServerTime(battle.endTime),
  skyscraperImageUrl: chooseImage(battle, "skyscraperImage", factor),
  winningSkyscraperImageUrl: chooseImage(battle, "winningSkyscraperImage", factor),
});

/**
 * The server tells when the votes were counted, not how old the count is; the mapper works out the
 * age from the `now` it is given.
 */
export interface ApiSlotBattleDetails extends Omit<SlotBattleDetailsRecord, "lastUpdatedSecondsAgo"> {
  /**
   * Null, an empty text and a missing field all lead to an undefined age.
   */
  facebookLastUpdatedAt?: string | null;
}

/** `now` is the server's, in milliseconds. */
export const mapApiSlotBattleDetails = (
  details: ApiSlotBattleDetails,
  now: number,
): Complete<SlotBattleDetailsRecord> => ({
  ...pluck(details, ["leftScore", "rightScore", "settings"]),
  lastUpdatedSecondsAgo: details.facebookLastUpdatedAt
    ? (now - readServerTime(details.facebookLastUpdatedAt)) / 1000
    : undefined,
});

/**
 * Serves twice below: to take the addresses out of the record's type and to name the pictures that
 * replace them.
 */
type SpinOffPicture =
  "overlayLogoImage" | "overlayBackgroundImage" | "ongoingSkyscraperImage" | "winningSkyscraperImage";

/**
 * `results` and `gameIds` are left out because both are made from `games`, and the three times
 * because they arrive as text.
 */
export interface ApiSpinOff
  extends Omit<
      SpinOffRecord,
      `${SpinOffPicture}Url` | "results" | "gameIds" | "startsAt" | "endsAt" | "retiresAt"
    >,
    ApiImage<SpinOffPicture> {
  games: SpinOffResult[];
  startsAt: string;
  endsAt: string;
  retiresAt: string;
}

/**
 * Three of the pictures are chosen as a pair: a logo with a 2x but no 4x address comes out as
 * undefined, even on a standard display. The ongoing skyscraper goes through `chooseImage`
 * instead.
 */
export const mapApiSpinOff = (spinOff: ApiSpinOff, factor?: DisplayFactor): Complete<SpinOffRecord> => ({
  ...pluck(spinOff, [
    "id",
    "state",
    "winningXpFactor",
    "winningMaxbetFactor",
    "participatingXpFactor",
    "participatingMaxbetFactor",
    "kickoutLosingGame",
    "awardsBonus",
  ]),
  results: spinOff.games,
  gameIds: spinOff.games.map(({ gameId }) => gameId),
  startsAt: readServerTime(spinOff.startsAt),
  endsAt: readServerTime(spinOff.endsAt),
  retiresAt: readServerTime(spinOff.retiresAt),
  overlayLogoImageUrl: chooseImageOfPair(spinOff, "overlayLogoImage", factor),
  overlayBackgroundImageUrl: chooseImageOfPair(spinOff, "overlayBackgroundImage", factor),
  ongoingSkyscraperImageUrl: chooseImage(spinOff, "ongoingSkyscraperImage", factor),
  winningSkyscraperImageUrl:
    spinOff.state === "ended" ? chooseImageOfPair(spinOff, "winningSkyscraperImage", factor) : undefined,
});
