/** Plays a film on the canvas of its page: fetches the pictures, then draws frame by frame. */
import { type PageMessage, post } from "../page-protocol.ts";
import { makeResponsive, type Stage, type StageSizing } from "./make-responsive.ts";
import { createPlayhead, type Playhead } from "./playhead.ts";
import type { Pose } from "./timeline.ts";

const FRAME_DURATION = 1000 / 30;
/** A screen that is a little early with a picture still shows the next frame. */
const TOLERANCE = 4;
/** After that many ticks at the same frame nothing moves any more. */
const STILL_AFTER = 100;

export type Draw = (context: CanvasRenderingContext2D, playhead: Playhead) => void;

export interface Layer {
  poseAt: (frame: number) => Pose | undefined;
  /** Around the place that the pose gives. */
  draw: Draw;
}

export interface Film<Picture extends string> {
  sizing: StageSizing;
  pictures: Readonly<Record<Picture, string>>;
  /** From the lowest to the uppermost. */
  layersOf: (pictures: Readonly<Record<Picture, ImageBitmap>>) => readonly Layer[];
  /** Where it stands still, the last frame too. */
  halts: readonly number[];
  /** Tells the frames that look like the one before them: these cost nothing. */
  isStillAt?: (frame: number) => boolean;
  /** What the app hears at which frame. */
  messages: Readonly<Record<number, readonly PageMessage[]>>;
}

export interface Projection {
  stage: Stage;
  playhead: Playhead;
}

/** The app leads on by itself from a film that can't be played. */
export async function playFilm<Picture extends string>(film: Film<Picture>): Promise<Projection | undefined> {
  const abort = () => post("ABORT");
  addEventListener("error", abort, { once: true });
  try {
    const layers = film.layersOf(await loadPictures(film.pictures));
    const projection = project(film, layers);
    post("ANIMATION_STARTED");
    return projection;
  } catch {
    abort();
    return undefined;
  }
}

async function loadPictures<Picture extends string>(addresses: Readonly<Record<Picture, string>>) {
  const loading = Object.entries<string>(addresses).map(async ([name, address]) => {
    const image = new Image();
    image.src = address;
    await image.decode();
    // An image may be decoded anew for the very frame that shows it first, which would come late.
    return [name, await createImageBitmap(image)] as const;
  });
  return Object.fromEntries(await Promise.all(loading)) as Record<Picture, ImageBitmap>;
}

function project(film: Film<string>, layers: readonly Layer[]): Projection {
  const canvas = document.querySelector("canvas");
  const context = canvas?.getContext("2d");
  if (!canvas || !context) throw new Error("There is no canvas to draw on");
  const playhead = createPlayhead(film.halts);

  const redraw = () => {
    context.resetTransform();
    context.clearRect(0, 0, canvas.width, canvas.height);
    for (const { poseAt, draw } of layers) {
      const pose = poseAt(playhead.frame);
      if (!pose || pose.alpha <= 0) continue;
      context.save();
      context.setTransform(stage.scale, 0, 0, stage.scale, stage.x, stage.y);
      context.translate(pose.x, pose.y);
      context.rotate((pose.rotation * Math.PI) / 180);
      context.scale(pose.scaleX, pose.scaleY);
      context.globalAlpha = pose.alpha;
      draw(context, playhead);
      context.restore();
    }
  };
  const stage: Stage = { canvas, x: 0, y: 0, scale: 1, redraw };
  makeResponsive(stage, film.sizing);
  // Words that waited for their letters.
  document.fonts.addEventListener("loadingdone", redraw);
  // A phone that needs the memory for another app wipes the canvas, perhaps while the film waits for a tap.
  canvas.addEventListener("contextrestored", redraw);

  let due = 0;
  const onPicture = (now: number) => {
    requestAnimationFrame(onPicture);
    if (now < due - TOLERANCE) return;
    due = Math.max(due, now - FRAME_DURATION) + FRAME_DURATION;
    const isNewFrame = playhead.tick();
    if (playhead.waited < STILL_AFTER && !film.isStillAt?.(playhead.frame)) redraw();
    if (isNewFrame) film.messages[playhead.frame]?.forEach(post);
  };
  requestAnimationFrame(onPicture);
  return { stage, playhead };
}
