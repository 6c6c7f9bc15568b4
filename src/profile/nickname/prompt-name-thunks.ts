/*
 * Asks for a name in a dialog and saves it, as often as needed. promptName hands each answer to
 * saveName, which turns every failure into a text; with that text as the message and the answer as
 * the default, promptName calls itself again. It ends when a name is saved or the dialog is
 * dismissed, then restores the avatars tab's highlight if it hid one.
 */
import { LoginFlow } from "#accounts/connect/login-flow.ts";
import { HighlightsSlice, selectCurrent } from "#chrome/highlights/highlights-state.ts";
import { isApiError, isServerOut } from "#core/api/request.ts";
import { t } from "#core/i18n/i18n.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { getUserNameLimits, hasValidUserNameLength, matchesUserNameRegex } from "#core/utils/validators.ts";
import { overlayTypesAsList } from "#overlays/ui-selectors.ts";
import { showPromptDialog } from "#ui-kit/dialogs/dialogs.ts";

/** Asks until the player has a name that the server takes, or gives up. What was typed last stays in the field. */
export const promptName =
  (message?: string, defaultName?: string, showAvatarsHighlightAfter = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // The next round no longer finds the highlight hidden here, so the wish to restore it travels
    // on as the third argument.
    const isAvatarsTabHighlighted = selectCurrent(getState())?.type === "PLAYER_PROFILE_AVATARS_TAB";
    if (isAvatarsTabHighlighted) dispatch(HighlightsSlice.actions.hideCurrent());
    const shouldHighlightAfter = showAvatarsHighlightAfter || isAvatarsTabHighlighted;

    // A dismissed dialog rejects and becomes undefined. An empty answer is still an answer and
    // gets checked.
    const name = await showPromptDialog(
      t("overlays.editProfile.nickname.prompt.title"),
      message ?? t("overlays.editProfile.nickname.prompt.description"),
      defaultName,
    ).catch(() => undefined);
    if (name !== undefined) {
      const complaint = await dispatch(saveName(name));
      // Returning the inner promise keeps the caller waiting until the last round, which alone
      // sees to the highlight.
      if (complaint) return dispatch(promptName(complaint, name, shouldHighlightAfter));
    }
    // Whoever has left the profile while the name was saved has left the tour, too.
    const isInProfile = overlayTypesAsList(getState()).includes("player-profile");
    if (shouldHighlightAfter && isInProfile) dispatch(highlightAvatarsTab);
  };

function findFault(name: string, state: RootState) {
  if (!matchesUserNameRegex(name, state)) {
    return t("overlays.editProfile.name.validationError.invalidCharacters");
  }
  if (hasValidUserNameLength(name, state)) return;
  return t("overlays.editProfile.name.validationError", getUserNameLimits(state));
}

/** Gives why the name can't be taken; nothing when it is the player's. */
const saveName =
  (name: string): AppThunk<Promise<string | undefined>> =>
  async (dispatch, getState) => {
    // The check belongs inside the try: a broken pattern from the settings throws, and is then
    // reported as an unexpected error.
    try {
      const fault = findFault(name, getState());
      if (fault) return fault;
      await dispatch(LoginFlow.updateName(name));
    } catch (error) {
      // Status 503 ends here, so only lower ones, such as 0 or 422, reach isServerOut.
      if (!isApiError(error) || error.status >= 500) return t("popups.unexpectedError.description");
      return isServerOut(error)
        ? t("popups.gameConnectionError.description")
        : t("overlays.editProfile.name.validationError.notAllowed");
    }
  };

const highlightAvatarsTab = HighlightsSlice.actions.show({
  type: "PLAYER_PROFILE_AVATARS_TAB",
  settings: { isCloseableByOuterClick: true, isShownAboveOverlay: true },
});
