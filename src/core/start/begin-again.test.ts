import { afterEach, beforeEach, expect, it, vi } from "vitest";

const MINUTE = 60_000;
const reload = vi.fn();
const askForPage = vi.fn();
const storage = new Map<string, string>();

class Page {
  constructor(
    private readonly content: string,
    readonly ok = true,
  ) {}
  text = async () => this.content;
}

beforeEach(() => {
  vi.useFakeTimers();
  storage.clear();
  reload.mockReset();
  askForPage.mockReset().mockResolvedValue(new Page('<div id="root">'));
  vi.stubGlobal("location", { href: "https://quillora.example/", protocol: "https:", reload });
  vi.stubGlobal("fetch", askForPage);
  vi.stubGlobal("sessionStorage", {
    getItem: (key: string) => storage.get(key) ?? null,
    setItem: (key: string, value: string) => storage.set(key, value),
    removeItem: (key: string) => storage.delete(key),
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** Each page that is loaded has its own script, which knows nothing of the last one's. */
const openPage = () => {
  vi.resetModules();
  return import("./begin-again.ts");
};

it("begins again ever more seldom while every start fails, and soon after one that worked", async () => {
  const page = await openPage();
  page.beginAgain();
  reload.mockImplementation(async () => (await openPage()).beginAgain());
  for (let minute = 0; minute < 60; minute++) {
    await vi.advanceTimersByTimeAsync(MINUTE);
    // On a busy machine the next page's script takes its time, which doesn't count.
    await vi.dynamicImportSettled();
  }
  expect(reload.mock.calls.length).toBeGreaterThan(10);
  expect(reload.mock.calls.length).toBeLessThan(20);

  reload.mockReset();
  vi.clearAllTimers();
  page.forgetAttempts();
  (await openPage()).beginAgain();
  await vi.advanceTimersByTimeAsync(8000);
  expect(reload).toHaveBeenCalledOnce();
});

it("keeps its page, and with it its words, until there is another to be had", async () => {
  askForPage
    .mockRejectedValueOnce(new TypeError("offline"))
    .mockResolvedValueOnce(new Page("out of order", false))
    .mockResolvedValueOnce({ ok: true, text: () => Promise.reject(new TypeError("broken off")) })
    .mockResolvedValueOnce(new Page("Log in to the hotel's network"));
  (await openPage()).beginAgain();
  while (askForPage.mock.calls.length < 5) {
    expect(reload).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(1000);
  }
  expect(reload).toHaveBeenCalledOnce();
});

it("leaves the player alone when the app has found another way on", async () => {
  const page = await openPage();
  page.beginAgain(() => false);
  await vi.advanceTimersByTimeAsync(MINUTE);
  expect(reload).not.toHaveBeenCalled();
});
