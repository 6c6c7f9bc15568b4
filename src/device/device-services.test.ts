/** The small services on each platform. A module chooses its platform when it is loaded, so each case loads anew. */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { installFakeBridge } from "./fake-bridge.ts";

beforeEach(() => vi.resetModules());
afterEach(() => {
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
});

/**
 * Has to run before the `import()` in a case: the mode is read while the module loads, so a later
 * change would come too late for it.
 */
const runAs = (mode: "native" | "production") => vi.stubEnv("MODE", mode);

it("writes e-mails whose text can't add a field or cut itself off", async () => {
  runAs("production");
  const location = { href: "" };
  vi.stubGlobal("window", { location });
  const { ShareService } = await import("./share-service.ts");
  // The line break in the subject has to come out as %0D%0A, so that "Bcc: all" stays part of the
  // subject. The "&" becomes %26, or it would start a new field, and a bare "#" would end the
  // address there.
  await ShareService.shareWithEmail("Fish & chips #1\r\n100%", "Help & more\r\nBcc: all", "help@example.com");
  expect(location.href).toBe(
    "mailto:help@example.com?subject=Help %26 more%0D%0ABcc: all&body=Fish%20%26%20chips%20%231%0D%0A100%25",
  );
});

it("opens only web addresses from the browser, without a way back into the app", async () => {
  runAs("production");
  const open = vi.fn();
  vi.stubGlobal("window", { open });
  const { UrlOpener } = await import("./url-opener.ts");
  UrlOpener.openExternalURL("javascript:alert(1)");
  UrlOpener.openExternalURL("https://example.com/");
  // A single recorded call shows that the script address never reached `window.open`.
  expect(open.mock.calls).toEqual([["https://example.com/", "_blank", "noopener"]]);

  // The opener starts as "app", so finding null later proves that the code cleared it.
  const opened = { document: {}, opener: "app", location: { replace: vi.fn() }, close: vi.fn() };
  open.mockReturnValue(opened);
  UrlOpener.openAhead()("javascript:alert(1)");
  // Counted before the second `openAhead`, which gets this same fake window: the refused address
  // must close the window that was opened ahead for it.
  expect(opened.close).toHaveBeenCalledOnce();
  UrlOpener.openAhead()("https://example.com/");
  expect(opened.opener).toBeNull();
  expect(opened.location.replace.mock.calls).toEqual([["https://example.com/"]]);
  await expect(UrlOpener.isNativeAppAvailable("some.app")).rejects.toThrow();
});

it("announces the end of the start screen before the page around the app hears of it", async () => {
  runAs("production");
  const heard: string[] = [];
  // Listener and page write to the same list, which makes their order visible.
  vi.stubGlobal("window", { parent: { postMessage: (text: string) => heard.push(`posted ${text}`) } });
  const { SplashScreen } = await import("./splash-screen.ts");
  SplashScreen.on("SPLASH_SCREEN_HIDE", () => heard.push("event"));
  SplashScreen.hideSplash();
  expect(heard).toEqual(["event", "posted SPLASH_SCREEN_HIDE"]);
});

it("shows and hides a phone's spinner once, however often it is asked", async () => {
  runAs("native");
  const spinner = { show: vi.fn(), hide: vi.fn() };
  installFakeBridge({ spinner });
  const { Spinner } = await import("./spinner.ts");
  // Nothing is shown yet, so this call must not reach the plugin. The two `show` calls after it
  // count as one, and only the last `hide` gets through.
  Spinner.hide();
  Spinner.show();
  Spinner.show();
  expect(spinner.hide).not.toHaveBeenCalled();
  Spinner.hide();
  expect([spinner.show.mock.calls.length, spinner.hide.mock.calls.length]).toEqual([1, 1]);
});
