/** The tour to the tables of the high rollers: from the lobby's filter to the level of a first game. */
import type { HighlightType } from "#chrome/highlights/highlights-records.ts";
import { HighlightsSlice } from "#chrome/highlights/highlights-state.ts";
import { selectHighrollerWelcomeBundleIds } from "#core/settings/settings-state.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { isBoolean } from "#core/utils/shapes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { HighrollerBundleRules } from "./highroller-bundle-records.ts";
import { selectHighrollerBundleDetails } from "./highroller-bundles-selectors.ts";
import { selectHighrollerBundles } from "./highroller-bundles-state.ts";

const HAS_SEEN_HIGHROLLER_BUNDLES = storedKey("HAS_SEEN_HIGHROLLER_BUNDLES", isBoolean);

/** They lead through a bundle, whose first level is a gift. */
const STOPS_AT_BUNDLE: readonly HighlightType[] = [
  "HIGHROLLER_WELCOME_BUNDLE",
  "UNLOCK_HIGHROLLER_BUNDLE_BUTTON",
  "HIGHROLLER_BUNDLE_SLOT",
  "HIGHROLLER_BUNDLE_SLOT_LEVEL",
];

/** For a player who has never seen that there are bundles. */
export const introduceBundlesIfNeeded = (): AppThunk => (dispatch, getState) => {
  if (LocalStore.getBoolean(HAS_SEEN_HIGHROLLER_BUNDLES, false)) return;
  const gift = selectWelcomeGift(getState());
  // Who has played the high games before bundles came has got all levels of them.
  const data = { isEstablishedUser: !!gift && HighrollerBundleRules.areAllLevelsFree(gift) };
  for (const type of ["HIGHROLLER_LOBBY_FILTER", ...(gift ? STOPS_AT_BUNDLE : [])] as const) {
    const isShownAboveOverlay = !["HIGHROLLER_LOBBY_FILTER", "HIGHROLLER_WELCOME_BUNDLE"].includes(type);
    const settings = { isCloseableByOuterClick: true, isShownAboveOverlay };
    dispatch(HighlightsSlice.actions.show({ type, settings, data }));
  }
  dispatch(UiActions.showOverlay("highroller-bundles-available"));
};

export const markBundlesAsIntroduced = () => LocalStore.setBoolean(HAS_SEEN_HIGHROLLER_BUNDLES, true);

/** The first welcome bundle that the player can begin with for nothing. */
export const selectWelcomeGift = (state: RootState) => {
  const welcomeBundleIds = selectHighrollerWelcomeBundleIds(state) ?? [];
  return [...selectHighrollerBundles(state).values()].find(({ id }) => {
    const details = selectHighrollerBundleDetails(state, id);
    return welcomeBundleIds.includes(id) && !details?.highrollerLevel && !details?.nextLevelTicketsPrice;
  });
};
