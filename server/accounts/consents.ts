/** What the players agree to, and the pages where they can read it. */
import type { consentsApi } from "#accounts/consents/consents-api.ts";
import type { ConsentType } from "#accounts/consents/consents-records.ts";
import type { AnswerOf, Operations } from "../operation.ts";

/**
 * Serves the players' consents, which are kept in player.consents. One request builds the links
 * for these types from the caller's origin and language, one gives the stored answers back, and
 * one replaces the answer for a single type and may grant a bonus.
 */
const TYPES: readonly ConsentType[] = ["terms_and_conditions", "partner_sharing", "marketing", "age_gate"];

export const consentOperations: Operations = {
  "GET v2/consents/texts": ({ query, origin }): AnswerOf<typeof consentsApi.fetchConsentTextUrls> => ({
    consentTextUrls: TYPES.map((type) => ({
      type,
      url: `${origin}/documents/${query.language}/${type}.html`,
      declineUrl: `${origin}/documents/${query.language}/${type}-withdrawal.html`,
    })),
  }),

  "GET v2/consents": ({ player }): AnswerOf<typeof consentsApi.fetchConsents> => ({
    consents: player.consents,
  }),

  /** Whoever agrees to news and offers for the first time is thanked. */
  "PUT v2/consents/:type": ({ world, player, params, body }) => {
    const isAccepted = body.isAccepted === true;
    // Read from the old list, before it is replaced below. A refusal is an answer too: marketing
    // refused first and accepted later brings no bonus.
    const hasAnswered = player.consents.some(({ type }) => type === params.type);
    if (params.type === "marketing" && isAccepted && !hasAnswered) world.bonuses.grant(player, "consent");
    const others = player.consents.filter(({ type }) => type !== params.type);
    // The new answer takes the place of the old one for that type and moves to the end.
    player.consents = [...others, { type: params.type as ConsentType, isAccepted, isLatest: isAccepted }];
  },
};
