import { afterEach, beforeEach, expect, it, vi } from "vitest";

const MINUTE = 60_000;
const reload = vi.fn();
const askForPage = vi.fn();
const storage = new Map<string, string>();

beforeEach(() => {
  vi.useFakeTimers();
  storage.clear();
  reload.mockReset();
  askForPage.mockReset().mockResolvedValue({ ok: true });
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
  askForPage.mockRejectedValueOnce(new TypeError("offline")).mockResolvedValueOnce({ ok: false });
  (await openPage()).beginAgain();
  while (askForPage.mock.calls.length < 3) {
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

it.each([
  ["the page that runs", '<script src="/app-1.js"></script><div id="root">', false],
  ["that of the next version", '<script src="/app-2.js"></script><div id="root">', true],
  ["a hotel's log-in page", '<script src="/hotel.js"></script>', false],
])(
  "knows by what the server gives for a page whether there is another version: %s",
  async (_, text, expected) => {
    vi.stubGlobal("document", { querySelectorAll: () => [{ getAttribute: () => "/app-1.js" }] });
    askForPage.mockResolvedValue({ text: async () => text });
    expect(await (await openPage()).isOutdated()).toBe(expected);
  },
);
