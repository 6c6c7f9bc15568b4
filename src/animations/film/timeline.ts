/** Where a thing is at each frame of a film, told by the frames at which something becomes of it. */

export interface Pose {
  x: number;
  y: number;
  /** In degrees, clockwise. */
  rotation: number;
  scaleX: number;
  scaleY: number;
  alpha: number;
}

/** How much of the way lies behind, for the share of the time that does. */
type Easing = (time: number) => number;

const easeOut =
  (easeIn: Easing): Easing =>
  (time) =>
    1 - easeIn(1 - time);
const easeInOut =
  (easeIn: Easing): Easing =>
  (time) =>
    time < 0.5 ? easeIn(2 * time) / 2 : 1 - easeIn(2 - 2 * time) / 2;
const quadratic: Easing = (time) => time ** 2;
const cubic: Easing = (time) => time ** 3;

const easings = {
  evenly: (time: number) => time,
  quadOut: easeOut(quadratic),
  quadInOut: easeInOut(quadratic),
  quadIn: quadratic,
  cubicIn: cubic,
  cubicInOut: easeInOut(cubic),
};

/** What it doesn't name stays as it was. */
export interface Key extends Partial<Pose> {
  frame: number;
  /** How it comes there from the key before. Without one it stays there until this frame, and jumps. */
  by?: keyof typeof easings;
}

const start: Pose = { x: 0, y: 0, rotation: 0, scaleX: 1, scaleY: 1, alpha: 1 };
const properties = Object.keys(start) as (keyof Pose)[];

/** Nothing before the first key, and from the frame `until` on. */
export function animate(keys: readonly Key[], until = Number.POSITIVE_INFINITY) {
  let latest = start;
  const steps = keys.map(({ frame, by, ...changes }) => {
    latest = { ...latest, ...changes };
    return { frame, by, pose: latest };
  });
  return (frame: number): Pose | undefined => {
    const next = steps.findIndex((step) => step.frame > frame);
    const from = steps.at(next === -1 ? -1 : next - 1);
    if (next === 0 || !from || frame >= until) return undefined;
    const to = steps[next];
    if (!to?.by) return from.pose;
    const way = easings[to.by]((frame - from.frame) / (to.frame - from.frame));
    const pose = { ...from.pose };
    for (const property of properties) pose[property] += (to.pose[property] - pose[property]) * way;
    return pose;
  };
}
