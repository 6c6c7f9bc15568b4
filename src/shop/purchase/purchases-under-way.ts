/**
 * The purchases that this run of the app takes care of, or has delivered. The store and the game server go on listing
 * them for a while, and the store's own payment screen makes the app ask: they must not be offered once more.
 */
const references = new Set<string>();

export const PurchasesUnderWay = {
  add: (reference: string) => void references.add(reference),
  /** It has failed: whoever finds it again may offer it. */
  drop: (reference: string) => void references.delete(reference),
  has: (reference = "") => references.has(reference),
};
