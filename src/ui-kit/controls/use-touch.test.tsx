// @vitest-environment jsdom
import { act, useState } from "react";
import { afterEach, beforeEach, expect, it, test, vi } from "vitest";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import { point, show, tap } from "../page-fixture.tsx";
import { TouchClick } from "./touch-click.tsx";
import { spareDoubleTap, spareHastyTap, type Touch } from "./use-touch.ts";

/**
 * Everything a test observes goes into this one list, so `expected` also checks the order. The
 * callbacks look the variable up when they run, which is why the touches defined once below still
 * write to the fresh list of each test.
 */
let log: string[] = [];
const note = (event: string) => () => void log.push(event);
/**
 * Moves the fake clock within `act`, so that state set by a timer is rendered before the next
 * step.
 */
const wait = (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds));
/**
 * The event has to bubble, as the hook listens on the document, and be cancelable, or
 * `defaultPrevented` would stay false whatever the hook does.
 */
const pressKey = (type: string, target: Element = document.body, init: KeyboardEventInit = {}) => {
  const event = new KeyboardEvent(type, { key: " ", bubbles: true, cancelable: true, ...init });
  act(() => target.dispatchEvent(event));
  return event;
};

beforeEach(() => {
  vi.useFakeTimers();
  // Sounds are logged by name instead of played, in line with the taps.
  vi.spyOn(SoundPlayer, "playAppSound").mockImplementation((name) => log.push(name));
  document.body.innerHTML = "";
  log = [];
});
afterEach(() => vi.restoreAllMocks());

/**
 * Without the click delay its tap is logged during the release itself. The hold begins after 500
 * ms, so a press of 600 holds and one of 300 taps.
 */
const spinButton: Touch = {
  onAction: note("tap"),
  onHoldAction: note("hold"),
  onStopHoldAction: note("end of hold"),
  disableClickDelay: true,
};
/**
 * Keeps the click delay of 50 ms: "down" and the sound come at once, "tap" and "up" only when the
 * timer fires.
 */
const tab: Touch = {
  onAction: note("tap"),
  sound: "button_toggle",
  touchAnimationCallback: (isPressed) => log.push(isPressed ? "down" : "up"),
};
const card: Touch = { ...tab, preventMouseMoveClicks: true };

/**
 * What follows the type goes on to `point`. A distance of 40 is beyond the 10 pixels that count as
 * movement, 5 is within them, and the 2 tells the second finger from the first.
 */
const gestures = {
  press: ["pointerdown"],
  release: ["pointerup"],
  "release beside it": ["pointerup", 40],
  cancel: ["pointercancel"],
  "move away": ["pointermove", 40],
  "move back": ["pointermove"],
  tremble: ["pointermove", 5],
  "second finger presses": ["pointerdown", 0, 2],
  "second finger releases": ["pointerup", 0, 2],
} as const;

/** What the fingers do with the button, in order. A number lets milliseconds pass. */
type Step = keyof typeof gestures | "click" | number;
function follow(steps: Step[]) {
  for (const step of steps) {
    if (typeof step === "number") wait(step);
    else if (step === "click") act(() => document.querySelector("button")?.click());
    else {
      const [type, ...where] = gestures[step];
      point(type, "button", ...where);
    }
  }
}

// Each row has a name, the touch, the steps and the expected log. In the row with two taps for
// one, the second release comes while the first tap still waits out its 50 ms, so it adds a "down"
// but neither sound nor action. The 100 ms then let the first one act, and the third tap counts in
// full.
test.each<[string, Touch, Step[], string[]]>([
  [
    "acts on a tap, and stays down until then",
    tab,
    ["press", "release"],
    ["down", "button_toggle", "tap", "up"],
  ],
  [
    "takes two taps for one that come before it has acted",
    tab,
    ["press", "release", "press", "release", 100, "press", "release"],
    ["down", "button_toggle", "down", "tap", "up", "down", "button_toggle", "tap", "up"],
  ],
  ["does nothing without an action", {}, ["press", "release"], []],
  ["holds instead of tapping", spinButton, ["press", 600, "release"], ["hold", "end of hold"]],
  ["taps when held shortly", spinButton, ["press", 300, "release"], ["tap"]],
  ["taps however long, if it knows no hold", { onAction: note("tap") }, ["press", 5000, "release"], ["tap"]],
  [
    "ends the hold when the touch is cancelled",
    spinButton,
    ["press", 600, "cancel"],
    ["hold", "end of hold"],
  ],
  ["does nothing when the touch is cancelled", tab, ["press", "cancel", "release"], ["down", "up"]],
  ["does nothing when dragged", card, ["press", "move away", "move back", "release"], ["down", "up"]],
  ["forgives trembling", card, ["press", "tremble", "release"], ["down", "button_toggle", "tap", "up"]],
  ["does nothing when the finger slides off", tab, ["press", "release beside it"], ["down", "up"]],
  ["acts on a click without a pointer", tab, ["click"], ["button_toggle", "tap", "up"]],
  [
    "takes two fingers for one",
    spinButton,
    ["press", "second finger presses", 600, "second finger releases", "release"],
    ["hold", "end of hold"],
  ],
  [
    "is free for another finger when the first one has left",
    spinButton,
    ["press", "move away", "second finger presses", "second finger releases", "release"],
    ["tap"],
  ],
])("a touch target %s", (_, touch, steps, expected) => {
  show(<TouchClick {...touch} />);
  // The closing 100 ms outlast the click delay, so a late action is in the log, wanted or not.
  follow([...steps, 100]);
  expect(log).toEqual(expected);
});

it("ends the hold when the button leaves the screen", () => {
  const { leave } = show(<TouchClick {...spinButton} />);
  follow(["press", 600]);
  // Unmounting breaks the press off, which ends the hold. That also removes the window listeners,
  // so the release afterwards can't end it a second time.
  leave();
  follow(["release"]);
  expect(log).toEqual(["hold", "end of hold"]);
});

// The inner click bubbles up to the card as well. The card ignores it because the closest control
// around the event's target is the button, not the card.
it("leaves a touch to the control inside", () => {
  show(
    <TouchClick nodeName="div" onAction={note("card")}>
      <TouchClick onAction={note("button on the card")} />
    </TouchClick>,
  );
  tap("button");
  wait(100);
  expect(log).toEqual(["button on the card"]);
});

/**
 * Its first action turns off pointer events on the wrapper. The button inherits that, and
 * `takesTouches` reads the computed style.
 */
function Claim() {
  const [isLoading, setIsLoading] = useState(false);
  const claim = () => {
    log.push("claim");
    setIsLoading(true);
  };
  return (
    <div style={{ pointerEvents: isLoading ? "none" : "auto" }}>
      <TouchClick onAction={claim} disableClickDelay alternateKey="SPACEBAR" />
    </div>
  );
}

// A click made by the press itself or by a key has a `detail` of 0. The 1 marks this one as the
// browser's, which must not act again.
it("takes no tap for the browser's click that follows it", () => {
  show(<TouchClick {...spinButton} />);
  follow(["press", "release"]);
  act(() => {
    document.querySelector("button")?.dispatchEvent(new MouseEvent("click", { bubbles: true, detail: 1 }));
  });
  expect(log).toEqual(["tap"]);
});

it("acts on nothing while it is covered, whatever had begun before", () => {
  const { page } = show(<TouchClick {...spinButton} alternateKey="SPACEBAR" />);
  follow(["press"]);
  // From here `takesTouches` is false. The hold timer fires but starts no hold, the release makes
  // no click, and the bare click is ignored.
  page.toggleAttribute("inert", true);
  follow([600, "release", "click"]);
  expect(pressKey("keydown").defaultPrevented).toBe(false);
  expect(log).toEqual([]);
});

// The sound has played and the 50 ms are running when the cover comes. The action is checked again
// at their end and dropped, but "up" must still come, or the control would look pressed for good.
it("does nothing when it gets covered in the last moment", () => {
  const { page } = show(<TouchClick {...tab} />);
  follow(["press", "release"]);
  page.toggleAttribute("inert", true);
  wait(100);
  expect(log).toEqual(["down", "button_toggle", "up"]);
});

it("takes neither taps nor keys once its look takes none", () => {
  show(<Claim />);
  pressKey("keydown");
  pressKey("keydown");
  tap("button");
  follow(["click"]);
  expect(log).toEqual(["claim"]);
});

it("acts once for each press of the space bar, while it shows", () => {
  const { page, leave } = show(
    <>
      <TouchClick {...spinButton} alternateKey="SPACEBAR" />
      <input />
    </>,
  );
  const onClick = vi.fn();
  page.addEventListener("click", onClick);
  // A button with the focus is clicked by the browser too, unless the key is taken from it.
  expect(pressKey("keydown", page.querySelector("button") ?? undefined).defaultPrevented).toBe(true);
  // A repeat from a key held down is taken from the browser but makes no click. So of the three
  // presses outside the input, two count.
  pressKey("keydown", undefined, { repeat: true });
  pressKey("keydown");
  expect(pressKey("keydown", page.querySelector("input") ?? undefined).defaultPrevented).toBe(false);
  expect(log).toEqual(["tap", "tap"]);
  // Who looks for the button that was pressed last finds it.
  expect(onClick).toHaveBeenCalledTimes(2);
  leave();
  pressKey("keydown");
  expect(log).toHaveLength(2);
});

it("keeps what comes in the place of a button from the second of two quick taps, and a late screen longer", () => {
  show(<TouchClick />);
  const animate = vi.fn();
  // jsdom has no `animate`, and without one the two functions would do nothing.
  const newScreen = Object.assign(document.createElement("div"), { animate });
  point("pointerdown", "button");
  // The press is 0, 200 and 400 ms old in the three rounds. Of the 250 ms for a double tap that
  // leaves 250, 50 and 0. Only at 0 does the late screen fall back to its own 300.
  for (const _ of ["at once", "after 0.2 s", "after 0.4 s"]) {
    spareDoubleTap(newScreen);
    spareHastyTap(newScreen);
    wait(200);
  }
  const durations = animate.mock.calls.map(([, duration]) => Math.round(duration));
  expect(durations).toEqual([250, 250, 50, 50, 0, 300]);
});
