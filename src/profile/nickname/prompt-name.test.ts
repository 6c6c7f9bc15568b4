/*
 * Runs promptName on a real store, with ApiClient.updateName mocked and the dialogs answered
 * through OpenDialogs as a player would. open builds a store with given rules for names, and type
 * answers the current question and waits for the next. The tests follow the repeated questions, a
 * broken pattern, and the fate of the avatars tab's highlight.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { HighlightsSlice, selectCurrent } from "#chrome/highlights/highlights-state.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { I18n, t } from "#core/i18n/i18n.ts";
import { settingsReceive } from "#core/settings/settings-actions.ts";
import { settingsFixture } from "#core/settings/settings-fixture.ts";
import { mapApiSettings } from "#core/settings/settings-records.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { OpenDialogs } from "#ui-kit/dialogs/dialogs.ts";
import { selectCurrentUser } from "../current-user-state.ts";
import { promptName } from "./prompt-name-thunks.ts";

// Has to be finished before the constants below call t, which happens while the module loads.
await I18n.initialize("en-US");
const updateName = vi.spyOn(ApiClient, "updateName");
// Vitest calls a function returned from beforeEach as a cleanup, and the mock is a function; void
// keeps it from being returned. By default the server takes each name.
beforeEach(() => void updateName.mockReset().mockResolvedValue());

/**
 * The pattern also matches an empty text, so "" fails for its length alone.
 */
function open(userNameValidation = { minLength: 3, maxLength: 16, regex: "^[a-z]*$" }) {
  const store = createAppStore([]);
  const settings = mapApiSettings({ ...settingsFixture, userNameValidation }, "browser");
  store.dispatch(settingsReceive({ settings }));
  return { ...store, name: () => selectCurrentUser(store.getState()).name };
}

/** Types the name, and gives what the next question says and begins with. */
async function type(name: string) {
  // The first wait ends as soon as the answered dialog is gone, when there may be none at all; the
  // second waits for its successor. Use this only where another question must follow, or it times
  // out.
  const asked = OpenDialogs.current();
  asked?.confirm(name);
  await vi.waitFor(() => expect(OpenDialogs.current()?.id).not.toBe(asked?.id));
  await vi.waitFor(() => expect(OpenDialogs.current()).toBeDefined());
  const { message, defaultText } = OpenDialogs.current() ?? {};
  return { message, defaultText };
}

const TOO_SHORT = t("overlays.editProfile.name.validationError", { minChars: 3, maxChars: 16 });
const BAD_CHARACTERS = t("overlays.editProfile.name.validationError.invalidCharacters");

it("asks again until the name is one that the server takes, and keeps what was typed", async () => {
  const { dispatch, name } = open();
  const prompt = dispatch(promptName(undefined, "guest"));
  // A second call while the first question is open. The final confirm must settle both promises
  // and leave no dialog behind.
  const secondTap = dispatch(promptName(undefined, "guest"));
  expect(OpenDialogs.current()?.defaultText).toBe("guest");
  expect(await type("ab")).toEqual({ message: TOO_SHORT, defaultText: "ab" });
  expect(await type("")).toEqual({ message: TOO_SHORT, defaultText: "" });
  // Both faults: the characters are told first.
  expect(await type("A")).toEqual({ message: BAD_CHARACTERS, defaultText: "A" });
  // Faults found by the app's own check never reach the server.
  expect(updateName).not.toHaveBeenCalled();

  for (const [status, message] of [
    [422, t("overlays.editProfile.name.validationError.notAllowed")],
    [0, t("popups.gameConnectionError.description")],
    [503, t("popups.unexpectedError.description")],
  ] as const) {
    // The refusal holds for one call only. Each round leaves a question open, which the next round
    // answers.
    updateName.mockRejectedValueOnce(new ApiError("refused", status));
    expect(await type("flo")).toEqual({ message, defaultText: "flo" });
    expect(name()).toBeUndefined();
  }
  // Confirmed directly, since after an accepted name there is no further question for type to wait
  // for.
  OpenDialogs.current()?.confirm("flo");
  await Promise.all([prompt, secondTap]);
  expect(name()).toBe("flo");
  expect(OpenDialogs.current()).toBeUndefined();
});

// "[" is not a valid regular expression, so the check itself throws. The player can still cancel,
// and the promise resolves.
it("tells of a pattern that is none, and lets the player out", async () => {
  const { dispatch } = open({ minLength: 3, maxLength: 16, regex: "[" });
  const prompt = dispatch(promptName());
  expect((await type("flo")).message).toBe(t("popups.unexpectedError.description"));
  OpenDialogs.current()?.cancel();
  await prompt;
});

const PROFILE = ["player-profile", { userId: 1 }] as const;

it.each(["cancel", "confirm"] as const)("goes on with the tour after a %s", async (end) => {
  const { dispatch, getState } = open();
  const current = () => selectCurrent(getState())?.type;
  dispatch(UiActions.showOverlay(...PROFILE));
  dispatch(HighlightsSlice.actions.show({ type: "PLAYER_PROFILE_AVATARS_TAB" }));
  const prompt = dispatch(promptName());
  expect(current()).toBeUndefined();
  // "x" is too short and forces a second round, which shows that the highlight stays hidden
  // between questions and is still remembered at the end.
  await type("x");
  expect(current()).toBeUndefined();
  OpenDialogs.current()?.[end]("flo");
  await prompt;
  expect(current()).toBe("PLAYER_PROFILE_AVATARS_TAB");

  // Without a highlight at the start, none may appear afterwards.
  dispatch(HighlightsSlice.actions.hideCurrent());
  const another = dispatch(promptName());
  OpenDialogs.current()?.cancel();
  await another;
  expect(current()).toBeUndefined();
});

it("ends the tour for a player who leaves the profile while the name is saved", async () => {
  const { dispatch, getState } = open();
  dispatch(UiActions.showOverlay(...PROFILE));
  dispatch(HighlightsSlice.actions.show({ type: "PLAYER_PROFILE_AVATARS_TAB" }));
  // The mocked save closes the profile before it resolves, so promptName no longer finds it among
  // the overlays.
  updateName.mockImplementationOnce(async () => void dispatch(UiActions.hideOverlay(...PROFILE)));
  const prompt = dispatch(promptName());
  OpenDialogs.current()?.confirm("flo");
  await prompt;
  expect(selectCurrent(getState())).toBeUndefined();
});
