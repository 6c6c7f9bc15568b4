/*
 * Lays out players' pictures as overlapping bubbles from a table of fixed places. The number of
 * ids picks a row, and the position of an id in the list picks its bubble in that row, so the
 * caller's order decides who is large.
 */
import { layoutPixels } from "#styles/layout-pixels.ts";
import classes from "./image-bubble-group.module.css";
import { UserProfileImage } from "./user-profile-image.tsx";

/**
 * The first three numbers go through layoutPixels; the level becomes the z-index and differs
 * within a row, so overlaps are well defined.
 */
type Bubble = [diameter: number, left: number, top: number, level: number];

/** How up to nine pictures lie together. */
// biome-ignore format: a row for each number of pictures
const groups: Bubble[][] = [
  [],
  [[100, 15, 0, 0]],
  [[80, 6, 24, 1], [60, 62, 2, 0]],
  [[80, 50, 18, 0], [70, 0, 34, 1], [50, 24, -6, 2]],
  [[70, 0, 2, 0], [70, 54, 36, 2], [60, 56, -6, 1], [50, 14, 56, 3]],
  [[70, 0, -6, 1], [65, 38, 40, 3], [60, 52, -4, 2], [45, 0, 50, 4], [40, 92, 40, 0]],
  [[70, 0, -6, 1], [65, 38, 40, 3], [60, 52, -4, 2], [45, 0, 50, 4], [40, 90, 40, 0], [30, 102, 16, 5]],
  [[70, 0, -6, 0], [65, 38, 40, 6], [60, 52, -4, 1], [45, 0, 50, 5], [40, 90, 40, 3], [30, 102, 16, 4],
    [26, -12, 40, 2]],
  [[70, 0, -6, 0], [65, 38, 40, 4], [60, 52, -4, 1], [45, 4, 50, 5], [40, 90, 40, 3], [30, 102, 16, 6],
    [26, -12, 40, 2], [20, 30, 86, 7]],
  [[70, 0, -6, 0], [65, 38, 40, 4], [60, 52, -4, 1], [45, 4, 50, 5], [40, 90, 40, 3], [30, 102, 16, 6],
    [26, -12, 40, 2], [20, 30, 86, 7], [12, 106, 0, 8]],
];

/** The faces of several players, the first ones larger. More than nine don't fit. */
export function ImageBubbleGroup({ userIds }: { userIds: readonly number[] }) {
  // Row n holds n bubbles. Twelve ids find no row and get the last one, so the first nine are
  // drawn and three left out.
  const bubbles = groups[userIds.length] ?? groups.at(-1) ?? [];
  return (
    <div className={classes.group}>
      {bubbles.map(([diameter, left, top, level], index) => {
        const userId = userIds[index];
        if (userId === undefined) return null;
        // With two players the first gets [80, 6, 24, 1] and lies over the second, which has level
        // 0.
        const place = {
          width: layoutPixels(diameter),
          left: layoutPixels(left),
          top: layoutPixels(top),
          zIndex: level,
        };
        // The id is the key, so the list must not name a player twice.
        return (
          <div key={userId} style={place}>
            <UserProfileImage imageData={{ kind: "UserIdData", userId }} />
          </div>
        );
      })}
    </div>
  );
}
