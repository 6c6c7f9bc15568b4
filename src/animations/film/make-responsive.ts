/** Gives the canvas the size that the app has asked for, and the stage its place in the middle of it. */
import { getUrlVars } from "../page-protocol.ts";

export interface Stage {
  canvas: HTMLCanvasElement;
  x: number;
  y: number;
  scale: number;
  /** Draws the current frame once more. */
  redraw: () => void;
}

export interface StageSizing {
  originalWidth: number;
  originalHeight: number;
  /** As large as everything else in the app's layout, however large the canvas; otherwise the stage fills it. */
  useTabletLayoutScaling?: boolean;
  maxScaling?: number;
}

export function makeResponsive(stage: Stage, sizing: StageSizing) {
  layOut(stage, sizing);
  // Also when the window moves to a screen with finer pixels.
  addEventListener("resize", () => layOut(stage, sizing));
}

function layOut(
  stage: Stage,
  { originalWidth, originalHeight, useTabletLayoutScaling = true, maxScaling = 1 }: StageSizing,
) {
  const { canvas } = stage;
  const query = getUrlVars();
  const [width, height] = [Number(query.width), Number(query.height)];
  const pixelRatio = devicePixelRatio || 1;
  canvas.width = width * pixelRatio;
  canvas.height = height * pixelRatio;
  canvas.style.width = `${width}px`;
  canvas.style.height = `${height}px`;
  const layoutScaling = query.hasTabletLayout === "true" ? 1 : 0.5;
  const fit = Math.min(width / originalWidth, height / originalHeight);
  stage.scale = Math.min(useTabletLayoutScaling ? layoutScaling : fit, maxScaling) * pixelRatio;
  stage.x = (canvas.width - originalWidth * stage.scale) / 2;
  stage.y = (canvas.height - originalHeight * stage.scale) / 2;
  stage.redraw();
}
