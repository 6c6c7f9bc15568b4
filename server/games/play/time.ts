/** The game's time. Whatever moves or waits is an animation of the page, so that all of it can be paused at once. */
let isPaused = false;
let isHurried = false;
const waits = new Set<Animation>();

export function animate(element: Element, keyframes: Keyframe[], options: KeyframeAnimationOptions | number) {
  const animation = element.animate(keyframes, options);
  if (isPaused) animation.pause();
  return animation;
}

/** Something covers the game. */
export function setPaused(value: boolean) {
  isPaused = value;
  for (const animation of document.getAnimations()) {
    if (value) animation.pause();
    else if (animation.playState === "paused") animation.play();
  }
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
