/** The game's time. Whatever moves or waits is an animation of the page, so that all of it can be paused at once. */
let isPaused = false;
let isHurried = false;
const waits = new Set<Animation>();
/** Kept by hand: the page forgets one that was paused in its very last moment. */
const paused = new Set<Animation>();

export function animate(element: Element, keyframes: Keyframe[], options: KeyframeAnimationOptions | number) {
  const animation = element.animate(keyframes, options);
  if (isPaused) pause(animation);
  return animation;
}

function pause(animation: Animation) {
  animation.pause();
  paused.add(animation);
}

/** What is over by now doesn't begin again. */
function goOn(animation: Animation) {
  if (animation.playState !== "paused") return;
  const end = animation.effect?.getComputedTiming().endTime;
  if (Number(animation.currentTime) >= Number(end)) animation.finish();
  else animation.play();
}

/** Something covers the game. */
export function setPaused(value: boolean) {
  isPaused = value;
  if (value) return document.getAnimations().forEach(pause);
  for (const animation of paused) goOn(animation);
  paused.clear();
}

/** Nothing shortens it. */
export async function pass(milliseconds: number) {
  await animate(document.body, [], milliseconds).finished;
}

export const wait = (milliseconds: number) => follow(milliseconds, () => {});

/** Tells at each frame how much of the time has passed, from 0 to 1. */
export async function follow(milliseconds: number, show: (part: number) => void) {
  const waiting = animate(document.body, [], isHurried ? 0 : milliseconds);
  waits.add(waiting);
  const draw = () => {
    if (!waits.has(waiting)) return;
    show(waiting.effect?.getComputedTiming().progress ?? 0);
    requestAnimationFrame(draw);
  };
  draw();
  await waiting.finished;
  waits.delete(waiting);
  show(1);
}

/** The player doesn't want to wait: what waits goes on at once, until `calmDown`. */
export function hurry() {
  isHurried = true;
  for (const waiting of waits) waiting.finish();
}

export const isInHurry = () => isHurried;

export function calmDown() {
  isHurried = false;
}
