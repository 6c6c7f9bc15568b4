/*
 * Checks how a switched channel shows at once, reaches the server later and is taken back when the
 * save fails. Toggles go through a real store, while the calls to the server are replaced and the
 * clock is fake, so a test moves time on to let the save timer fire. Apart from the second test,
 * all share one store and begin by putting the profiles into it that they need. The spy on the
 * save call is shared as well, and later tests reset it.
 */
import { expect, it, vi } from "vitest";
import { profilesReceive } from "#accounts/connect/profiles-actions.ts";
import { selectEmailProfileNotificationChannels } from "#accounts/connect/profiles-state.ts";
import { fetchProfiles } from "#accounts/connect/profiles-thunks.ts";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { wait } from "#core/time/wait.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { OpenDialogs } from "#ui-kit/dialogs/dialogs.ts";
import { EmailSubscriptions } from "./email-subscriptions-thunks.ts";
import { wireNotifications } from "./notifications-wiring.ts";

vi.useFakeTimers();
const send = vi.spyOn(ApiClient, "setProfileNotifications").mockResolvedValue(undefined);
const { dispatch, getState } = createAppStore([]);
wireNotifications(dispatch);
const channels = () => selectEmailProfileNotificationChannels(getState());
const toggle = (channel: "marketing" | "community") =>
  dispatch(EmailSubscriptions.toggleSubscription(channel));

const email = { id: 7, type: "email", email: "ada@example.com" } as const;

it("asks for an address where there is none", async () => {
  dispatch(profilesReceive({ profiles: {} }));
  // Not awaited here, because it ends only after the dialog has been closed.
  const end = toggle("marketing");
  (await vi.waitUntil(OpenDialogs.current)).cancel();
  await end;
  expect(channels()).toEqual([]);
});

it("asks nobody before it is known who has an address, and gives what was asked for", async () => {
  // A store of its own, in which no profiles have arrived yet.
  const { dispatch, getState } = createAppStore([]);
  const subscribe = () => dispatch(EmailSubscriptions.toggleSubscription("marketing"));
  const fetch = vi.spyOn(ApiClient, "fetchProfiles").mockRejectedValueOnce(new ApiError("", 0));
  await subscribe();
  expect([OpenDialogs.current(), popupTypesAsList(getState()).toArray()]).toEqual([
    undefined,
    ["unexpected-error"],
  ]);
  // The player saw the channel as off and asked for it, so finding it already on mustn't switch it
  // off.
  fetch.mockResolvedValue({ profiles: [{ ...email, notificationChannels: ["marketing"] }] });
  await subscribe();
  expect(selectEmailProfileNotificationChannels(getState())).toEqual(["marketing"]);
});

it("tells the server once of a burst, and goes back to what was before it when that fails", async () => {
  dispatch(profilesReceive({ profiles: { email: { ...email, notificationChannels: ["marketing"] } } }));

  for (const channel of ["marketing", "community", "marketing"] as const) {
    toggle(channel);
    // Two seconds are shorter than the delay of the save, so each toggle puts it off again.
    await vi.advanceTimersByTimeAsync(2000);
  }
  await vi.advanceTimersByTimeAsync(2000);
  // The channels go from marketing to none, to community, to community and marketing. Only the
  // last state is sent.
  expect(send.mock.calls).toEqual([[7, ["community", "marketing"]]]);

  send.mockRejectedValue(new ApiError("", 0));
  toggle("marketing");
  toggle("community");
  // The change is visible without any waiting, since a toggle with a known address runs through at
  // once.
  expect(channels()).toEqual([]);
  await vi.advanceTimersByTimeAsync(4000);
  // Back to what was there before both toggles, not to the "community" that was left between them.
  expect(channels()).toEqual(["community", "marketing"]);
  expect(popupTypesAsList(getState()).toArray()).toEqual(["unexpected-error"]);

  // Off and on again gives the same channels in the same order, so no request follows and the
  // count below stays at one success and one failure.
  toggle("marketing");
  toggle("marketing");
  await vi.advanceTimersByTimeAsync(4000);
  expect(channels()).toEqual(["community", "marketing"]);
  expect(send).toHaveBeenCalledTimes(2);
});

it("keeps a change, and sends it, when an answer comes that knows nothing of it yet", async () => {
  const outdated = { profiles: [{ ...email, notificationChannels: [] }] };
  const fetch = vi.spyOn(ApiClient, "fetchProfiles").mockResolvedValue(outdated);
  dispatch(profilesReceive({ profiles: { email: { ...email, notificationChannels: [] } } }));
  // Drops the calls and the failure left by the test before. A save now takes a second, which
  // leaves time for a fetch in the middle of it.
  send.mockReset().mockImplementation(() => wait(1000));
  toggle("marketing");
  await dispatch(fetchProfiles());
  await vi.advanceTimersByTimeAsync(3500);
  // The server is being told.
  await dispatch(fetchProfiles());
  expect(send.mock.calls).toEqual([[7, ["marketing"]]]);
  // This fetch starts during the save and answers a second later, when the save is over, still
  // with the old channels.
  fetch.mockImplementation(() => wait(1000).then(() => outdated));
  const late = dispatch(fetchProfiles());
  await vi.advanceTimersByTimeAsync(2000);
  await late;
  expect(channels()).toEqual(["marketing"]);
});

it("keeps a newer choice when the save before it fails, and goes back to the server's state when both do", async () => {
  // Fails only after a second, so that the second choice falls into the first save.
  const failLate = () => wait(1000).then(() => Promise.reject(new ApiError("", 0)));
  const chooseTwice = async () => {
    dispatch(profilesReceive({ profiles: { email: { ...email, notificationChannels: [] } } }));
    toggle("marketing");
    // Long enough for the first save to begin, but not for it to fail.
    await vi.advanceTimersByTimeAsync(3500);
    toggle("community");
    await vi.advanceTimersByTimeAsync(6000);
    return channels();
  };
  send.mockReset().mockImplementationOnce(failLate).mockResolvedValue(undefined);
  // The first failure takes nothing back, because the second save is already waiting and sends
  // both channels.
  expect(await chooseTwice()).toEqual(["marketing", "community"]);
  expect(send).toHaveBeenLastCalledWith(7, ["marketing", "community"]);
  send.mockReset().mockImplementation(failLate);
  // The second choice was made on top of "marketing", which the server never took, so the way back
  // leads past it to no channels at all.
  expect(await chooseTwice()).toEqual([]);
});
