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

/** Tells at each frame how much of the time has passed, from 0 to 1. */
export async function follow(milliseconds: number, show: (part: number) => void) {
  const waiting = animate(document.body, [], isHurried ? 0 : milliseconds);
  waits.add(waiting);
  let isOver = false;
  const draw = () => {
    if (isOver) return;
    show(waiting.effect?.getComputedTiming().progress ?? 0);
    requestAnimationFrame(draw);
  };
  draw();
  await waiting.finished;
  waits.delete(waiting);
  isOver = true;
  show(1);
}

export async function wait(milliseconds: number) {
  const waiting = animate(document.body, [], isHurried ? 0 : milliseconds);
  waits.add(waiting);
  await waiting.finished;
  waits.delete(waiting);
}

/** The player doesn't want to wait: what waits goes on at once, until `calmDown`. */
export function hurry() {
  isHurried = true;
  for (const waiting of waits) waiting.finish();
}

export function calmDown() {
  isHurried = false;
}
