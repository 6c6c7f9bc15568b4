// @vitest-environment jsdom
import { act, useState } from "react";
import { afterEach, beforeEach, expect, it, test, vi } from "vitest";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import { point, show, tap } from "../page-fixture.tsx";
import { TouchClick } from "./touch-click.tsx";
import type { Touch } from "./use-touch.ts";

let log: string[] = [];
const note = (event: string) => () => void log.push(event);
const wait = (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds));
const pressKey = (type: string, target: Element = document.body, init: KeyboardEventInit = {}) => {
  const event = new KeyboardEvent(type, { key: " ", bubbles: true, cancelable: true, ...init });
  act(() => target.dispatchEvent(event));
  return event;
};

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(SoundPlayer, "playAppSound").mockImplementation((name) => log.push(name));
  document.body.innerHTML = "";
  log = [];
});
afterEach(() => vi.restoreAllMocks());

const spinButton: Touch = {
  onAction: note("tap"),
  onHoldAction: note("hold"),
  onStopHoldAction: note("end of hold"),
  disableClickDelay: true,
};
const tab: Touch = {
  onAction: note("tap"),
  sound: "button_toggle",
  touchAnimationCallback: (isPressed) => log.push(isPressed ? "down" : "up"),
};
const card: Touch = { ...tab, preventMouseMoveClicks: true };

/** What the finger does with the button, in order. A number lets milliseconds pass. */
type Step = "press" | "release" | "move away" | "move back" | "tremble" | "cancel" | "click" | number;
function follow(steps: Step[]) {
  for (const step of steps) {
    if (typeof step === "number") wait(step);
    else if (step === "press") point("pointerdown", "button");
    else if (step === "release") point("pointerup", "button");
    else if (step === "cancel") point("pointercancel", "button");
    else if (step === "click") act(() => document.querySelector("button")?.click());
    else point("pointermove", "button", { "move away": 40, "move back": 0, tremble: 5 }[step]);
  }
}

test.each<[string, Touch, Step[], string[]]>([
  [
    "acts on a tap, and stays down until then",
    tab,
    ["press", "release"],
    ["down", "button_toggle", "tap", "up"],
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
  ["acts on the browser's own click", tab, ["click"], ["button_toggle", "tap", "up"]],
])("a touch target %s", (_, touch, steps, expected) => {
  show(<TouchClick {...touch} />);
  follow([...steps, 100]);
  expect(log).toEqual(expected);
});

it("ends the hold when the button leaves the screen", () => {
  const { leave } = show(<TouchClick {...spinButton} />);
  follow(["press", 600]);
  leave();
  follow(["release"]);
  expect(log).toEqual(["hold", "end of hold"]);
});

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

function Claim() {
  const [isLoading, setIsLoading] = useState(false);
  const claim = () => {
    log.push("claim");
    setIsLoading(true);
  };
  return (
    <div style={{ pointerEvents: isLoading ? "none" : "auto" }}>
      <TouchClick onAction={claim} disableClickDelay alternateKey="SPACEBAR" shouldKeepAlternateKeyListener />
    </div>
  );
}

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
      <TouchClick {...spinButton} alternateKey="SPACEBAR" shouldKeepAlternateKeyListener />
      <input />
    </>,
  );
  // A button with the focus is clicked by the browser too, unless the key is taken from it.
  expect(pressKey("keydown", page.querySelector("button") ?? undefined).defaultPrevented).toBe(true);
  pressKey("keydown", undefined, { repeat: true });
  pressKey("keydown");
  expect(pressKey("keydown", page.querySelector("input") ?? undefined).defaultPrevented).toBe(false);
  expect(log).toEqual(["tap", "tap"]);
  leave();
  pressKey("keydown");
  expect(log).toHaveLength(2);
});

it("confirms once by the space bar", () => {
  show(<TouchClick {...spinButton} alternateKey="SPACEBAR" />);
  pressKey("keydown");
  pressKey("keydown");
  expect(log).toEqual(["tap"]);
});
