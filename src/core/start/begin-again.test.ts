import { afterEach, beforeEach, expect, it, vi } from "vitest";

const MINUTE = 60_000;
const reload = vi.fn();
const askForPage = vi.fn();
/**
 * Outlives the modules that a test opens, so the count of attempts passes from one page to the
 * next.
 */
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
  // Otherwise the import would give the same module again, still waiting, and its beginAgain would
  // return at once.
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
  // The waits double from 5 seconds: the first six take at least 315 seconds together, the later
  // ones at least 300 each. An hour thus has room for 16 at most, and for about 12 when each is
  // stretched by 1.5.
  expect(reload.mock.calls.length).toBeGreaterThan(10);
  expect(reload.mock.calls.length).toBeLessThan(20);

  reload.mockReset();
  // Drops the wait that the last page has begun, which would otherwise add a reload of its own.
  vi.clearAllTimers();
  page.forgetAttempts();
  (await openPage()).beginAgain();
  // With the count gone, the wait is 5 to 7.5 seconds again.
  await vi.advanceTimersByTimeAsync(8000);
  expect(reload).toHaveBeenCalledOnce();
});

it("keeps its page, and with it its words, until there is another to be had", async () => {
  // Four ways to have no page: no network, an error status, an answer that breaks off, and a
  // strange page without the app's root element. The fifth request gets the good page from
  // beforeEach.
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

it("asks for one page, however often the player taps while it is on its way", async () => {
  const page = await openPage();
  const taps = Array.from({ length: 5 }, () => page.beginAgainNow());
  expect(await Promise.all(taps)).not.toContain(false);
  expect(askForPage).toHaveBeenCalledOnce();
  // Once the shared attempt has settled it is forgotten, so a later tap asks anew.
  await page.beginAgainNow();
  expect(askForPage).toHaveBeenCalledTimes(2);
});

// Silence may last 10 seconds and the whole answer 30. So 25 seconds of reading pass, 12 of
// silence don't, and ten minutes of reading are cut off at 30 seconds, just when the test stops
// its clock.
it.each([
  { answer: "begins at once and is long on its way", silentMs: 0, readMs: 25_000, isThere: true },
  { answer: "doesn't begin", silentMs: 12_000, readMs: 0, isThere: false },
  { answer: "comes to a stop", silentMs: 0, readMs: 10 * MINUTE, isThere: false },
])("finds out whether there is a page whose answer $answer", async ({ silentMs, readMs, isThere }) => {
  const after = <Value>(ms: number, value: Value) =>
    new Promise<Value>((resolve) => setTimeout(() => resolve(value), ms));
  askForPage.mockImplementation(() =>
    after(silentMs, { ok: true, text: () => after(readMs, '<div id="root">') }),
  );
  const answer = (await openPage()).beginAgainNow();
  await vi.advanceTimersByTimeAsync(MINUTE / 2);
  expect(await answer).toBe(isThere);
});

it("leaves the player alone when the app has found another way on", async () => {
  const page = await openPage();
  // The question is put after the wait, before any page is asked for.
  page.beginAgain(() => false);
  await vi.advanceTimersByTimeAsync(MINUTE);
  expect(reload).not.toHaveBeenCalled();
});
