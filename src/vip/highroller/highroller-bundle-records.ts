/** Games whose higher bets are unlocked together, level by level. */
export interface HighrollerBundleRecord {
  id: number;
  /** In the order in which they are shown. */
  gameIds: number[];
  /** What each level costs, from the first one. */
  levelTickets: number[];
}

export interface UserHighrollerBundleRecord {
  highrollerBundleId: number;
  /** The highest level that the player has unlocked; 0 for none. */
  highrollerLevel?: number;
}

/** In tickets. */
const getUnlockingCost = ({ levelTickets }: HighrollerBundleRecord, highrollerLevel: number) =>
  levelTickets[highrollerLevel - 1] ?? 0;

const areAllLevelsFree = ({ levelTickets }: HighrollerBundleRecord) => !levelTickets.some(Boolean);

export const HighrollerBundleRules = { getUnlockingCost, areAllLevelsFree };
