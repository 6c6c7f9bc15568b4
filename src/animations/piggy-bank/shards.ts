/** Six pieces fly out of the picture when the piggy bank bursts. */
import type { Layer } from "../film/play-film.ts";
import { animate, type Pose } from "../film/timeline.ts";

export const BURST = 67;

export interface Shard {
  image: HTMLImageElement;
  width: number;
  height: number;
  /** Where the piece was, and where nobody sees it any more. */
  from: Pick<Pose, "x" | "y">;
  to: Partial<Pose>;
}

export const shardLayer = ({ image, width, height, from, to }: Shard): Layer => ({
  poseAt: animate(
    [
      { frame: BURST, ...from },
      { frame: BURST + 22, ...to, alpha: 0, by: "quadOut" },
    ],
    BURST + 23,
  ),
  draw: (context) => context.drawImage(image, -width / 2, -height / 2, width, height),
});
