/** Six pieces fly out of the picture when the piggy bank bursts. */
import type { Layer } from "../film/play-film.ts";
import { animate, type Pose } from "../film/timeline.ts";

/**
 * The piggy bank, blast, bowl and pieces all take their change from here, but their neighbouring
 * keys are fixed: this has to stay above 63 and below 69, or keys would fall out of order.
 */
export const BURST = 67;

type ShardName =
  ("shardFootBack" | "shardFootFront" | "shardTail") | ("shardTop" | "shardFace" | "shardMiddle");

interface Shard {
  name: ShardName;
  size: [width: number, height: number];
  /** Where the piece was, and where nobody sees it any more. */
  from: [x: number, y: number];
  to: [x: number, y: number];
  /**
   * Spread into the last key after x and y but before alpha, so it can add a turn or a scale,
   * while the piece fades out in any case.
   */
  change: Partial<Pose>;
}

/**
 * This piece doesn't turn but grows, from 203 pixels wide to about 517, as if it flew towards the
 * player.
 */
const nearer = { scaleX: 2.5453, scaleY: 2.5453 };

/** From the lowest to the uppermost. */
const shards: Shard[] = [
  {
    name: "shardFootBack",
    size: [184, 166],
    change: { rotation: -194.1136 },
    from: [472, 377],
    to: [-234.15, 1096.25],
  },
  {
    name: "shardFootFront",
    size: [172, 130],
    change: { rotation: 139.9911 },
    from: [653, 428],
    to: [1388.25, 1104.25],
  },
  {
    name: "shardTail",
    size: [175, 205],
    change: { rotation: -110.0777 },
    from: [457.5, 223.5],
    to: [-397.65, -419.85],
  },
  {
    name: "shardTop",
    size: [282, 178],
    change: { rotation: -107.449 },
    from: [636, 192],
    to: [669.15, -680.2],
  },
  {
    name: "shardFace",
    size: [149, 184],
    change: { rotation: -35.212 },
    from: [739.45, 302],
    to: [1644.7, 199.95],
  },
  {
    name: "shardMiddle",
    size: [203, 168],
    change: nearer,
    from: [596.6, 309],
    to: [-443.6, 285.15],
  },
];

/**
 * With `quadOut` the pieces start fast: at frame 78, half the time, three quarters of the way lie
 * behind them and alpha is down to 0.25. At frame 89 alpha is 0, and `redraw` skips them.
 */
export const shardLayers = (images: Readonly<Record<ShardName, ImageBitmap>>) =>
  shards.map(
    ({ name, size: [width, height], from, to, change }): Layer => ({
      poseAt: animate(
        [
          { frame: BURST, x: from[0], y: from[1] },
          { frame: BURST + 22, x: to[0], y: to[1], ...change, alpha: 0, by: "quadOut" },
        ],
        BURST + 23,
      ),
      // Drawn around the pose's place, so that each piece turns and grows about its own middle.
      draw: (context) => context.drawImage(images[name], -width / 2, -height / 2, width, height),
    }),
  );
