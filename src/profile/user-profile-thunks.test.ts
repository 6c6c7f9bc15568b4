/*
 * Runs the profile thunks against a real store and a mocked API call, in three rounds: a lost
 * answer, a good one, and one for a player still unknown.
 */
import { expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { UserProfileThunks } from "./user-profile-thunks.ts";
import { selectUserProfileById } from "./user-profiles-state.ts";

it("asks once for all players whom two lists want to show, and once more after a lost answer", async () => {
  const people = [7, 8].map((userId) => ({ userId, name: `Kofi ${userId}`, levelId: 3 }));
  const fetchUserProfiles = vi
    .spyOn(ApiClient, "fetchUserProfiles")
    .mockResolvedValue({ userProfiles: people });
  // Applies to the first call only; later calls get `people`.
  fetchUserProfiles.mockRejectedValueOnce(new ApiError("", 0));
  const store = createAppStore([]);
  // Player 7 is asked for twice, as by two lists.
  const showInBoth = () =>
    Promise.all(
      [7, 8, 7, 9].map((userId) => store.dispatch(UserProfileThunks.fetchUserProfileIfNeeded(userId))),
    );
  await showInBoth();
  // One call with each id once. The failure doesn't reject the round, since
  // `fetchUserProfileIfNeeded` swallows it.
  expect(fetchUserProfiles.mock.calls).toEqual([[[7, 8, 9]]]);
  await showInBoth();
  expect([7, 8, 9].map((userId) => selectUserProfileById(userId)(store.getState())?.name)).toEqual([
    "Kofi 7",
    "Kofi 8",
    undefined,
  ]);
  // The server doesn't know the third.
  await showInBoth();
  expect(fetchUserProfiles).toHaveBeenLastCalledWith([9]);
});
