// @vitest-environment jsdom
import { act } from "react";
import { afterEach, expect, it, vi } from "vitest";
import { show } from "#ui-kit/page-fixture.tsx";
import { useCachedUrl } from "./use-cached-url.ts";

/**
 * The mock's factory is moved above the imports, so the switch it reads has to be hoisted as well.
 */
const line = vi.hoisted(() => ({ isThere: false }));
vi.mock("./load-picture.ts", () => ({
  loadPicture: async () => {
    if (!line.isThere) throw new Error("offline");
  },
}));

afterEach(() => void vi.useRealTimers());

const Picture = () => <p>{useCachedUrl("/1.png", "game-icons/7")}</p>;

it("brings a picture soon after the line is back, however long that was gone", async () => {
  vi.useFakeTimers();
  const { page, leave } = show(<Picture />);
  // The pauses run 2, 4, 8 and 16 seconds, then 30 each time, so ten minutes reach the longest.
  await act(() => vi.advanceTimersByTimeAsync(10 * 60_000));
  expect(page.textContent).toBe("");
  line.isThere = true;
  // No pause exceeds 30 seconds, so this stretch holds the next attempt.
  await act(() => vi.advanceTimersByTimeAsync(30_000));
  expect(page.textContent).toBe("/1.png");
  leave();
});
