/*
 * Runs the avatar thunks against a full store in which only the API calls are replaced. The first
 * test follows the count of new drops through restored ids, fetches and marking as seen, and then
 * checks that a late answer keeps an avatar that was taken. The second checks that the player's
 * face changes only once the server has accepted it.
 */
import { expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { AvatarSelectors, AvatarsSlice } from "../avatars-state.ts";
import { selectCurrentUser } from "../current-user-state.ts";
import type { ApiUserAvatar } from "../profile-records.ts";
import { AvatarOrigin, AvatarThunks } from "./avatars-thunks.ts";

const fox = { id: 3, type: "Avatar::Image", image2xUrl: "fox", image4xUrl: "fox" };
const owned: ApiUserAvatar = { id: 1, avatar: fox };
const drop: ApiUserAvatar = { id: 2, avatarDrop: { avatars: [fox] } };
const newDrop: ApiUserAvatar = { ...drop, id: 4 };

const fetch = vi.spyOn(ApiClient, "fetchUserAvatars");

it("counts avatars as new until the player has had them in view, also after a restart", async () => {
  const store = createAppStore([]);
  const count = () => AvatarSelectors.selectNewAvatarsCount(store.getState());
  const receive = (...userAvatars: ApiUserAvatar[]) => {
    fetch.mockResolvedValueOnce({ userAvatars });
    return store.dispatch(AvatarThunks.fetchUserAvatars());
  };
  // Stands for what an earlier session had kept: drop 2 is already seen, so receiving it counts 0,
  // and only drop 4 raises the count to 1.
  store.dispatch(AvatarsSlice.actions.seenAvatarDropsRestore({ seenAvatarDropIds: [2] }));
  await receive(owned, drop);
  expect(count()).toBe(0);
  await receive(owned, drop, newDrop);
  expect(count()).toBe(1);
  store.dispatch(AvatarsSlice.actions.avatarDropsSee());
  expect(count()).toBe(0);

  // An answer that is late doesn't take back what the player has chosen.
  store.dispatch(AvatarsSlice.actions.userAvatarAdd({ userAvatar: { id: 4, avatar: fox } }));
  // Drop 4 comes without an avatar once more, yet the reducer keeps the known record, because that
  // one has an avatar.
  await receive(owned, drop, newDrop);
  expect(AvatarSelectors.selectCollection(store.getState()).map(({ id }) => id)).toContain(4);
});

it("changes the player's face only when the server has, and says when it hasn't", async () => {
  const store = createAppStore([]);
  // The first call fails and the second, set up below, succeeds, so one store shows both outcomes
  // in turn.
  const activate = vi.spyOn(ApiClient, "activateAvatar").mockRejectedValueOnce(new ApiError("lost", 0));
  const wear = () =>
    store.dispatch(AvatarThunks.activateAvatar({ ...fox, imageUrl: "fox" }, 1, AvatarOrigin.AVATAR_INFO));
  const face = () => selectCurrentUser(store.getState()).avatarUrl;
  await wear();
  expect(face()).toBeUndefined();
  expect(selectUi(store.getState()).get("popups").first()?.type).toBe("avatar-add-error");
  activate.mockResolvedValueOnce();
  await wear();
  expect(face()).toBe("fox");
});
