import { expect, it, vi } from "vitest";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { createAppStore } from "#core/store/store.ts";
import { UserProfileThunks } from "./user-profile-thunks.ts";
import { selectUserProfileById } from "./user-profiles-state.ts";

it("asks once for a player whom two lists want to show, and once more after a lost answer", async () => {
  const fetchUserProfile = vi.spyOn(ApiClient, "fetchUserProfile").mockRejectedValueOnce(new ApiError("", 0));
  fetchUserProfile.mockResolvedValue({ userProfile: { userId: 7, name: "Kofi", levelId: 3 } });
  const store = createAppStore([]);
  const showInBoth = () =>
    Promise.all([1, 2].map(() => store.dispatch(UserProfileThunks.fetchUserProfileIfNeeded(7))));
  await showInBoth();
  expect(fetchUserProfile).toHaveBeenCalledTimes(1);
  await showInBoth();
  await showInBoth();
  expect(fetchUserProfile).toHaveBeenCalledTimes(2);
  expect(selectUserProfileById(7)(store.getState())?.name).toBe("Kofi");
});
