/*
 * Keeps the pacing of offers from one run of the app to the next. Before the first screen, the
 * stored values go to the reducer in one gameOutroRestore; they are written again when an outro is
 * shown or the promotion count is reset. Whether a box was used and which game was unlocked are
 * not stored, and end with the run.
 */
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import { isListOf, isNumber, isOneOf } from "#core/utils/shapes.ts";
import { gameOutroPromotionUnseenCountReset, gameOutroRestore, gameOutroShow } from "./game-outro-actions.ts";
import { GAME_OUTRO_BOX_TYPES, GAME_OUTRO_MISC_BOX_TYPES } from "./game-outro-records.ts";
import { selectGameOutro } from "./game-outro-state.ts";

const GAME_OUTRO_LAST_BOX_TYPE = storedKey("GAME_OUTRO_LAST_BOX_TYPE", isOneOf(...GAME_OUTRO_BOX_TYPES));
const GAME_OUTRO_PROMOTION_UNSEEN_COUNT = storedKey("GAME_OUTRO_PROMOTION_UNSEEN_COUNT", isNumber);
const GAME_OUTRO_MISC_UNSEEN_COUNT = storedKey("GAME_OUTRO_MISC_UNSEEN_COUNT", isNumber);
const GAME_OUTRO_MISC_BOX_TYPES_SEEN = storedKey(
  "GAME_OUTRO_MISC_BOX_TYPES_SEEN",
  isListOf(isOneOf(...GAME_OUTRO_MISC_BOX_TYPES)),
);
const GAME_OUTRO_VIDEO_ADS_LAST_SEEN_DATE = storedKey("GAME_OUTRO_VIDEO_ADS_LAST_SEEN_DATE", isNumber);

export const gameOutroStorage: FeatureStorage = {
  // On a first run the counts start at 0 and no box counts as shown.
  beforeFirstScreen: (dispatch) =>
    void dispatch(
      gameOutroRestore({
        boxType: LocalStore.getString(GAME_OUTRO_LAST_BOX_TYPE, undefined),
        promotionUnseenCount: LocalStore.getNumber(GAME_OUTRO_PROMOTION_UNSEEN_COUNT, 0),
        miscUnseenCount: LocalStore.getNumber(GAME_OUTRO_MISC_UNSEEN_COUNT, 0),
        shownMiscBoxTypes: LocalStore.getList(GAME_OUTRO_MISC_BOX_TYPES_SEEN, []),
        videoAdsBoxLastSeenDate: LocalStore.getNumber(GAME_OUTRO_VIDEO_ADS_LAST_SEEN_DATE, undefined),
      }),
    ),

  persist: actionTable((on) => {
    on(gameOutroShow, (state, { boxType, now }) => {
      // This has to be the state after the reducer, which has by then raised the counts or set
      // them back.
      const outro = selectGameOutro(state);
      LocalStore.setList(GAME_OUTRO_MISC_BOX_TYPES_SEEN, outro.get("shownMiscBoxTypes").toArray());
      LocalStore.setNumber(GAME_OUTRO_MISC_UNSEEN_COUNT, outro.get("miscUnseenCount"));
      LocalStore.setNumber(GAME_OUTRO_PROMOTION_UNSEEN_COUNT, outro.get("promotionUnseenCount"));
      // An outro without an offer clears the last type, so the same box may come next even after a
      // restart.
      if (boxType) LocalStore.setString(GAME_OUTRO_LAST_BOX_TYPE, boxType);
      else LocalStore.removeKey(GAME_OUTRO_LAST_BOX_TYPE);
      // Other boxes leave the date of the last video offer as it is.
      if (boxType === "VIDEO_ADS") LocalStore.setNumber(GAME_OUTRO_VIDEO_ADS_LAST_SEEN_DATE, now);
    });
    on(gameOutroPromotionUnseenCountReset, () => LocalStore.setNumber(GAME_OUTRO_PROMOTION_UNSEEN_COUNT, 0));
  }),
};
