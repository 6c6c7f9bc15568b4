/** What the player is asked to agree to. */
export type ConsentType = "terms_and_conditions" | "partner_sharing" | "marketing" | "age_gate";

export interface ConsentRecord {
  type: ConsentType;
  isAccepted: boolean;
  /** The accepted version is the latest one. */
  isLatest: boolean;
}

/** Where a consent can be read. */
export interface ConsentText {
  type: ConsentType;
  url: string;
  /** Tells what a withdrawal means. */
  declineUrl: string;
}
