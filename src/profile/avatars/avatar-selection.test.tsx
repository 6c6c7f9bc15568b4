// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { show, tap } from "#ui-kit/page-fixture.tsx";
import { AvatarSelection } from "./avatar-selection.tsx";

// The fake clock lets `tapAndWait` run the timers that a tap starts without real waiting.
vi.useFakeTimers();

const avatars = [3, 4].map((id) => ({ id, type: "Avatar::Image", imageUrl: `/${id}.svg` }));

it("lets the player look at the new avatars, and keeps the one for which the player has said yes", async () => {
  const choose = vi.spyOn(ApiClient, "chooseAvatar").mockResolvedValue({ userAvatar: { id: 7 } });
  show(
    <Provider store={createAppStore([])}>
      <AvatarSelection drop={{ id: 7, avatarDrop: { id: 7, avatars } }} />
    </Provider>,
  );
  // The timers run inside `act`, so that React has applied the state changes before the next tap
  // looks for its element.
  const tapAndWait = async (selector: string) => {
    tap(selector);
    await act(() => vi.runAllTimersAsync());
  };
  // Both pictures are tapped, 3 and then 4, so the last look has to win: the one call at the end
  // carries drop 7 and avatar 4.
  for (const { imageUrl } of avatars) await tapAndWait(`img[src="${imageUrl}"]`);
  expect(choose).not.toHaveBeenCalled();
  await tapAndWait("button");
  expect(choose.mock.calls).toEqual([[7, 4]]);
});
