import { Map } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";

export type ConsentType = "terms_and_conditions" | "partner_sharing" | "marketing" | "age_gate";

export interface ConsentRecord {
  type: ConsentType;
  isAccepted: boolean;
  /** The accepted version is the latest one. */
  isLatest: boolean;
}

/** What the player has agreed to, and the texts to agree to. */
const initialState = Map<{
  entities: Map<ConsentType, ConsentRecord>;
  textUrls: Map<ConsentType, { accept: string; decline: string }>;
  /** The terms were accepted on the login page, when no account could keep that yet. */
  hasAcceptedTermsBeforeLogin: boolean;
  isAcceptingByType: Record<ConsentType, boolean>;
  isRevokingByType: { marketing: boolean };
}>({
  entities: Map(),
  textUrls: Map(),
  hasAcceptedTermsBeforeLogin: false,
  isAcceptingByType: {
    terms_and_conditions: false,
    partner_sharing: false,
    marketing: false,
    age_gate: false,
  },
  isRevokingByType: { marketing: false },
});

export const consentsReducer = immutableReducer(initialState);
