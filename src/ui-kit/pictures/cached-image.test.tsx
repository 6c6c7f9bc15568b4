// @vitest-environment jsdom
import { act } from "react";
import { expect, it, vi } from "vitest";
import { show } from "../page-fixture.tsx";
import { CachedImage } from "./cached-image.tsx";

/**
 * Hoisted, because `vi.mock` is moved above the imports and its factory needs this to exist by
 * then. Setting `url` doesn't redraw anything, so the test has to render again after it.
 */
const cache = vi.hoisted(() => ({ url: undefined as string | undefined }));
vi.mock("#device/images/use-cached-url.ts", () => ({ useCachedUrl: () => cache.url }));

/**
 * Succeeds by default: only the one rejection queued in the test fails, and a later try gets
 * through.
 */
const load = vi.hoisted(() => vi.fn(async () => {}));
vi.mock("#device/images/load-picture.ts", () => ({ loadPicture: load }));

const picture = () => (
  <CachedImage src="https://pictures.example/1.png" cachePath="games/1" placeholder="Golden Reef" />
);

it("shows the title until there is a copy of the picture, and while the copy can't be loaded", async () => {
  vi.useFakeTimers();
  const { page, render } = show(picture());
  expect(page.textContent).toBe("Golden Reef");

  cache.url = "file:///cache/games/1.png";
  render(picture());
  const image = page.querySelector("img");
  expect(image?.src).toBe(cache.url);
  expect(page.textContent).toBe("");

  // The first try to mend the picture fails, so the title is back; running the timers lets a later
  // try bring the picture back.
  load.mockRejectedValueOnce(new Error("offline"));
  await act(async () => image?.dispatchEvent(new Event("error")));
  expect(page.textContent).toBe("Golden Reef");
  await act(() => vi.runAllTimersAsync());
  expect(page.querySelector("img")?.src).toBe(cache.url);
});
