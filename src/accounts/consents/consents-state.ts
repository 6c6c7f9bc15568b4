/*
 * Keeps the player's answers, the addresses of the texts and the busy flags of requests under way.
 * The thunks dispatch the actions, the reducer at the end turns them into state, and the selectors
 * are what components read. An answer is written only on success or when a list is received, so a
 * start or an error moves nothing but a flag.
 */
import { Map } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import {
  consentsAcceptError,
  consentsAcceptStart,
  consentsAcceptSuccess,
  consentsReceive,
  consentsRevokeError,
  consentsRevokeStart,
  consentsRevokeSuccess,
  consentsTextUrlsReceive,
} from "./consents-actions.ts";
import type { ConsentRecord, ConsentType } from "./consents-records.ts";

/** What the player has agreed to, and the texts to agree to. */
const initialState = Map<{
  /**
   * A type without an entry hasn't been answered; a refusal is an entry with isAccepted false.
   * hasAnswered relies on this difference.
   */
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

const selectConsents = (state: RootState) => state.get("consents");

export const selectHasAcceptedTermsBeforeLogin = (state: RootState) =>
  selectConsents(state).get("hasAcceptedTermsBeforeLogin");
/**
 * Gives undefined for a type whose addresses haven't been received, so callers need the optional
 * access.
 */
export const selectConsentTextUrls = (type: ConsentType) => (state: RootState) =>
  selectConsents(state).get("textUrls").get(type);
export const selectIsAccepting = (type: ConsentType) => (state: RootState) =>
  selectConsents(state).get("isAcceptingByType")[type];
export const selectIsRevokingMarketing = (state: RootState) =>
  selectConsents(state).get("isRevokingByType").marketing;
/** The player has been asked before, whatever the answer was. */
export const hasAnswered = (type: ConsentType) => (state: RootState) =>
  selectConsents(state).get("entities").has(type);

/** The player has agreed to the version that is valid now. */
export const hasAcceptedLatest = (type: ConsentType) => (state: RootState) => {
  // A missing entry, a refusal and an agreement to an older version all give false.
  const consent = selectConsents(state).get("entities").get(type);
  return !!consent?.isAccepted && consent.isLatest;
};
export const hasAcceptedLatestMarketing = hasAcceptedLatest("marketing");

/**
 * Replaces the whole entry. Accepting gives isAccepted and isLatest true, withdrawing gives both
 * false, and the entry remains, so that hasAnswered still holds after a withdrawal.
 */
const answer = (state: typeof initialState, type: ConsentType, isAccepted: boolean) =>
  state.update("entities", (entities) => entities.set(type, { type, isAccepted, isLatest: isAccepted }));

export const consentsReducer = immutableReducer(initialState, (on) => {
  // Merging keeps the types that the list doesn't mention, and the last record wins if a type
  // comes twice.
  on(consentsReceive, (state, { consents }) =>
    state.update("entities", (entities) =>
      entities.merge(consents.map((consent) => [consent.type, consent])),
    ),
  );
  on(consentsTextUrlsReceive, (state, { consentTextUrls }) =>
    state.update("textUrls", (textUrls) =>
      textUrls.merge(
        consentTextUrls.map(({ type, url, declineUrl }) => [type, { accept: url, decline: declineUrl }]),
      ),
    ),
  );

  on(consentsAcceptStart, (state, { type }) => state.setIn(["isAcceptingByType", type], true));
  // Terms accepted before the login set only the flag and leave the entities alone, so
  // hasAcceptedLatest stays as it was. For another type hasAcceptedBeforeLogin makes no
  // difference. The busy flag goes off in both cases.
  on(consentsAcceptSuccess, (state, { type, hasAcceptedBeforeLogin }) =>
    (type === "terms_and_conditions" && hasAcceptedBeforeLogin
      ? state.set("hasAcceptedTermsBeforeLogin", true)
      : answer(state, type, true)
    ).setIn(["isAcceptingByType", type], false),
  );
  // The earlier answer, if there is one, stays valid after a failure.
  on(consentsAcceptError, (state, { type }) => state.setIn(["isAcceptingByType", type], false));

  on(consentsRevokeStart, (state, { type }) => state.setIn(["isRevokingByType", type], true));
  on(consentsRevokeSuccess, (state, { type }) =>
    answer(state, type, false).setIn(["isRevokingByType", type], false),
  );
  on(consentsRevokeError, (state, { type }) => state.setIn(["isRevokingByType", type], false));
});
