// @vitest-environment jsdom
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { signInAt } from "./sign-in-window.ts";

/**
 * Stands for the opened window. The code under test compares a message's source with it by
 * identity, so the same object must come from window.open and from tell.
 */
const service = { closed: false } as Window;
const tell = (data: unknown, { source = service, origin = "https://sign-in.example" } = {}) => {
  const event = new MessageEvent("message", { data, origin });
  // Set afterwards because the event's constructor takes only real windows or ports as a source,
  // and this is a plain object.
  Object.defineProperty(event, "source", { value: source });
  window.dispatchEvent(event);
};

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubEnv("VITE_SIGN_IN_ADDRESS", "https://sign-in.example/app");
  // The object is shared by all tests and one case closes it, so it is opened again each time.
  Object.assign(service, { closed: false });
  vi.spyOn(window, "open").mockReturnValue(service);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

const ada = { userId: "ada", token: "secret" };

it("believes the service's own window alone", async () => {
  const login = signInAt("google", "q&a");
  expect(`${vi.mocked(window.open).mock.lastCall?.[0]}`).toBe(
    "https://sign-in.example/app/google.html?client_id=q%26a",
  );
  // Each forged message has one thing right: the first the origin, the second the source. Had
  // either been believed, the promise would have settled with mallory before ada's answer came.
  tell({ userId: "mallory", token: "forged" }, { source: window });
  tell({ userId: "mallory", token: "forged" }, { origin: "https://mallory.example" });
  tell(ada);
  await expect(login).resolves.toEqual(ada);
});

it.each([
  ["closes the window", () => Object.assign(service, { closed: true }), "UserCancelledError"],
  ["says no there", () => tell({ error: "cancelled" }), "UserCancelledError"],
  ["is refused", () => tell({ error: "failed" }), "Error"],
  ["gets an answer that nobody can read", () => tell({ token: 7 }), "Error"],
])("ends when the player %s", async (_, act, name) => {
  // Catches the rejection before act can cause it; three cases reject as soon as the message
  // arrives.
  const login = expect(signInAt("google")).rejects.toMatchObject({ name });
  act();
  // Only the closed window needs this time, since it is noticed by a check that runs every 500 ms.
  await vi.advanceTimersByTimeAsync(500);
  await login;
});

it("tells when the browser lets no window open", async () => {
  vi.mocked(window.open).mockReturnValue(null);
  await expect(signInAt("google")).rejects.toThrow();
});
