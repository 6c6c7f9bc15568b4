/** What the screens of a bonus ask for; they know its id alone. */
import { hasAppleProfile, hasEmailProfile, hasGoogleProfile } from "#accounts/connect/profiles-state.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import type { RootState } from "#core/store/root-state.ts";
import { bonusHasAvatar } from "../bonus-records.ts";
import { BonusSelectors } from "../bonus-selectors.ts";
import { selectBonusEntities } from "../bonuses-state.ts";

/**
 * Gives undefined for an id that isn't in the store, so callers have to cope with a missing bonus.
 */
const useSelectById = (bonusId: number) => useAppSelector((state) => selectBonusEntities(state).get(bonusId));

/** Nothing for a bonus that the app doesn't know. */
function useSelectExtendedBonusRewardProps(bonusId: number) {
  const bonus = useSelectById(bonusId);
  if (!bonus) return;
  const { credits, levelXp, tickets } = bonus;
  const hasAvatar = bonusHasAvatar(bonus);
  // Zero counts as absent: credits 500 with levelXp 0, tickets 0 and no avatar gives
  // hasExtendedReward false. The literal false and true let callers tell the two shapes apart by
  // that field.
  if (!levelXp && !tickets && !hasAvatar) return { credits, hasExtendedReward: false } as const;
  return { credits, levelXp, tickets, hasAvatar, hasExtendedReward: true } as const;
}

/**
 * The order is the precedence: when several bonuses wait, find takes email before Google before
 * Apple.
 */
const connectBonuses = [
  { overlayType: "email-connect-bonus", hasProfile: hasEmailProfile, select: BonusSelectors.emailConnect },
  { overlayType: "google-connect-bonus", hasProfile: hasGoogleProfile, select: BonusSelectors.googleConnect },
  { overlayType: "apple-connect-bonus", hasProfile: hasAppleProfile, select: BonusSelectors.appleConnect },
] as const;

/**
 * Having the profile isn't enough, as its bonus must be there too; otherwise the search goes on to
 * the next provider.
 */
const findConnectBonus = (state: RootState) =>
  connectBonuses.find(({ hasProfile, select }) => hasProfile(state) && select(state));

/** The thank-you for signing in that the player hasn't collected yet. */
function useSelectConnectBonusOverlayProps() {
  // The selector returns an entry of the constant list itself, so its identity is stable and
  // unrelated store changes cause no new render.
  const found = useAppSelector(findConnectBonus);
  // Without a match both fields are undefined, and no overlay is named.
  const bonusId = useAppSelector((state) => found?.select(state)?.id);
  return { overlayType: found?.overlayType, bonusId };
}

export const BonusHooks = {
  useSelectById,
  useSelectExtendedBonusRewardProps,
  useSelectConnectBonusOverlayProps,
};
