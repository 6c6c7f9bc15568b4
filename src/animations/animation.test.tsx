// @vitest-environment jsdom
import { act } from "react";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { WithState } from "#app/store/store-fixture.tsx";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { Animation } from "./animation.tsx";
import type { AnimationName } from "./page-protocol.ts";

// The clock has to be replaced before anything is drawn, because the animation sets its timers
// when it mounts.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * Draws one animation and writes sounds and callbacks into a single list, so that the tests can
 * check their order too. Each call has its own list and its own frame.
 */
function play(animation: AnimationName) {
  const heard: string[] = [];
  vi.spyOn(SoundPlayer, "playAppSound").mockImplementation((name) => void heard.push(name));
  const draw = (width?: number) => (
    <WithState change={(state) => state}>
      <Animation
        animation={animation}
        width={width}
        onStarted={() => heard.push("started")}
        onFinished={() => heard.push("finished")}
        onAborted={() => heard.push("aborted")}
      />
    </WithState>
  );
  const { page, render, leave } = show(draw());
  // Messages come from the frame's own window unless told otherwise. The default steps in for
  // undefined but not for null, so a test can pass null to post without a source.
  const post = (data: unknown, source: Window | null = page.querySelector("iframe")?.contentWindow ?? null) =>
    act(() => void window.dispatchEvent(new MessageEvent("message", { data, source })));
  const wait = (seconds: number) => act(() => void vi.advanceTimersByTime(1000 * seconds));
  return { heard, post, wait, leave, widen: () => render(draw(2000)) };
}

it("does what its page asks for, and listens to no other", () => {
  const { heard, post } = play("piggy-bank");
  // Every plain object inherits a property named "constructor", so a careless lookup of sounds
  // would find one. The lower-case message and the object must not pass for the real commands.
  for (const data of ["SOUND:dart", "SOUND:constructor", "animation_finished", { type: "ABORT" }, "ABORT"])
    post(data);
  expect(heard).toEqual(["dart", "aborted"]);
  post("ANIMATION_FINISHED", window);
  post("ANIMATION_FINISHED", null);
  expect(heard).toHaveLength(2);
});

it("leads on from a page that never answers, and leaves a player who looks at one their time", () => {
  const mute = play("piggy-bank");
  // 9900 and then 100 milliseconds make exactly the ten seconds a page has to start.
  mute.wait(9.9);
  expect(mute.heard).toEqual([]);
  mute.wait(0.1);
  expect(mute.heard).toEqual(["aborted"]);

  const started = play("piggy-bank");
  started.post("ANIMATION_STARTED");
  // The start has cleared the timer, so even ten minutes bring nothing more.
  started.wait(600);
  expect(started.heard).toEqual(["started"]);
  // It begins anew for the new size, and may not come again.
  started.widen();
  // The new width changes the address, which no longer equals the one that started, so the ten
  // seconds run again.
  started.wait(10);
  expect(started.heard).toEqual(["started", "aborted"]);

  // This one needs nobody to end it.
  const mission = play("mission-finished");
  // Its timer runs from mounting, and the start doesn't stop it. It ends with "finished" and not
  // "aborted".
  mission.post("ANIMATION_STARTED");
  mission.wait(10);
  expect(mission.heard).toEqual(["started", "finished"]);

  // Unmounting must clear the timer, or "finished" would reach somebody who has gone.
  const left = play("mission-finished");
  left.leave();
  left.wait(10);
  expect(left.heard).toEqual([]);
});
