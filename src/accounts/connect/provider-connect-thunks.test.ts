/*
 * Drives the Google connect flow through a real store, with fake timers and a sign-in prompt that
 * the test settles by hand. The step after the sign-in is mocked, so its call count shows which
 * attempts got through.
 */
import { expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import * as ConnectFlow from "./connect-flow-thunks.ts";
import { selectConnect } from "./profiles-state.ts";
import { startGoogleConnect } from "./provider-connect-thunks.ts";
import { GoogleSignIn } from "./sign-in/google-sign-in.ts";

vi.useFakeTimers();
const connectProfile = vi.spyOn(ConnectFlow, "connectProfile").mockReturnValue(async () => {});

it("follows the newest sign-in alone, however often the player has begun", async () => {
  const { dispatch, getState } = createAppStore([]);
  const asked: { signIn: () => void; fail: (error: Error) => void }[] = [];
  const prompt = vi
    .spyOn(GoogleSignIn, "prompt")
    .mockImplementation(() => new Promise((signIn, fail) => asked.push({ signIn, fail })));
  const start = async () => {
    dispatch(startGoogleConnect());
    await vi.runAllTimersAsync();
  };

  // Two starts in a row, before any timer has run, must lead to one prompt.
  dispatch(startGoogleConnect());
  await start();
  expect(prompt).toHaveBeenCalledOnce();

  dispatch(UiActions.hideOverlay("google-connect"));
  await start();
  const [first, second] = asked;
  first?.fail(new Error("closed"));
  await vi.runAllTimersAsync();
  // The failure belongs to the attempt that was closed, so it mustn't put the newer one into
  // ERROR.
  expect(selectConnect("googleConnect")(getState()).status).toBe("LOADING");
  second?.signIn();
  await vi.runAllTimersAsync();
  expect(connectProfile).toHaveBeenCalledOnce();
});
