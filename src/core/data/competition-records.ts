/** Slot tours, slot battles and spin-offs. */

export interface SlotTourRecord {
  id: number;
  title: string;
  description?: string | null;
  /** "standard_3", "standard_4" or "standard_5"; another one is replaced by the number of goals. */
  mapLayout?: string | null;
  logoUrl?: string | null;
  backgroundUrl?: string | null;
  tourCardUrl?: string | null;
  mappedTourColor?: string | null;
  mappedMainPictureUrl?: string | null;
  quilloraInfoBackgroundUrl?: string | null;
  ticketCost: number;
  skyscraperImageUrl?: string | null;
}

/** The tour that the player is on. */
export interface UserSlotTourRecord {
  id: number;
  slotTourId: number;
  expiresAt: string;
  currentBonusAmount: number;
  goals: TourGoalRecord[];
}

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
  state: "published" | "active" | "processing" | "finalised";
  skyscraperImageUrl?: string | null;
  winningSkyscraperImageUrl?: string | null;
  leftGameId: number;
  rightGameId: number;
  secondsUntilEnd: number;
  facebookPollUrl?: string | null;
}

export interface SlotBattleDetailsRecord {
  /** The points of each side, as the server sent them. */
  leftScore?: unknown;
  rightScore?: unknown;
  settings: SlotBattleSettings;
  /** The age of the count of votes, with fractions. */
  lastUpdatedSecondsAgo?: number;
}

export interface SlotBattleSettings {
  facebookVoteFactor: number;
  spinFactor: number;
  winningGame: SlotBattleGameSettings;
  losingGame: SlotBattleGameSettings;
}

/** What a game gets after the battle; a factor of 0 stands for none. */
export interface SlotBattleGameSettings {
  minUserLevelId: number;
  xpFactor: number;
  maxbetFactor: number;
  listPriority: number;
}

export type SpinOffState = "published" | "started" | "preliminary_ended" | "ended";

export interface SpinOffRecord {
  id: number;
  state: SpinOffState;
  results: SpinOffResult[];
  /** Milliseconds. */
  startsAt: number;
  /** Milliseconds. */
  retiresAt: number;
  winningXpFactor?: number;
  winningMaxbetFactor?: number;
  participatingXpFactor?: number;
  participatingMaxbetFactor?: number;
  kickoutLosingGame?: boolean;
  awardsBonus?: boolean;
  secondsUntilEnded: number;
  secondsUntilLive: number;
  secondsUntilRetire: number;
  gameIds: number[];
  overlayLogoImageUrl?: string;
  overlayBackgroundImageUrl?: string;
  ongoingSkyscraperImageUrl?: string | null;
  winningSkyscraperImageUrl?: string;
}

export interface SpinOffResult {
  gameId: number;
  /** Spins played in the game. */
  score: number;
}
