/*
 * Asks the player to confirm, then removes the chosen friends and has the timed bonus worked out
 * anew. The answer tells only what the player decided: it comes as soon as the removal has begun,
 * without waiting for its end.
 */
import { BonusClaims } from "#bonuses/bonus-claims-thunks.ts";
import { SPACE } from "#core/constants.ts";
import { t } from "#core/i18n/i18n.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { showConfirmDialog } from "#ui-kit/dialogs/dialogs.ts";
import { FriendsThunks } from "../friends-thunks.ts";

/** Gives whether the player has parted of them; it may have been a slip. */
export const removeFriends =
  (userIds: readonly number[]): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    // Part of the translation keys of both title and text, so both forms must exist for each.
    const number = userIds.length > 1 ? "plural" : "singular";
    const message = [
      t(`overlays.friends.edit.confirmation.body.${number}`),
      t("overlays.friends.edit.confirmation.body.invitation"),
    ];
    try {
      await showConfirmDialog(
        t(`overlays.friends.edit.confirmation.title.${number}`),
        message.join(SPACE),
        t("overlays.teamMissionsOverview.team.menu.kick.button"),
      );
    } catch {
      // The dialog rejects when the player cancels, which is an answer here and no error.
      return false;
    }
    dispatch(removeAll(userIds));
    return true;
  };

/** Each of them has added to the timed bonus. */
const removeAll =
  (userIds: readonly number[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // All are removed side by side, but the bonus waits for every one of them, and is reconfigured
    // once for the whole batch.
    await Promise.all(userIds.map((userId) => dispatch(FriendsThunks.remove(userId))));
    await dispatch(BonusClaims.reconfigureTimedBonus());
  };
