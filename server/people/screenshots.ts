/** The pinwalls, on which players show what they have seen in the games. */
import { createHash } from "node:crypto";
import type { ApiScreenshot } from "#friends/friends-records.ts";
import type { screenshotsApi } from "#friends/screenshots/screenshots-api.ts";
import { findGame } from "../lobby/games.ts";
import { type AnswerOf, type Call, type Operations, refuse } from "../operation.ts";

/**
 * A picture as the server keeps it. The fields left out depend on who asks or on the server's
 * address, so `toApi` works them out for each answer; `pictureUrl` is a mere path here.
 */
export interface PinnedScreenshot
  extends Omit<ApiScreenshot, "votesCount" | "viewsCount" | "isUpvoted" | "shareUrl" | "smallPictureUrl"> {
  viewsCount: number;
  /**
   * Ids of those who like it. As a set, it counts a repeated like once.
   */
  likedBy: Set<number>;
  /**
   * Deleting only sets this mark. The entry must stay in the pinwall, because new ids are made
   * from its length and the link still has to find the game.
   */
  isDeleted: boolean;
}

/** Lucky Luca likes whatever he sees, and he sees everything. */
const ENTHUSIAST_ID = 9007;

/**
 * Full and small pictures by their path, in memory only. Equal pictures share one entry, so
 * deleting a screenshot must not take its picture away.
 */
const pictures = new Map<string, Buffer>();
/** In pixels: what a tile of the gallery needs. */
const SMALL_WIDTH = 320;

/** A name that tells of the content never means another picture. */
function keepPicture(dataUrl: unknown) {
  const [, content] =
    /^data:image\/jpeg;base64,([\w+/=]+)$/.exec(`${dataUrl}`) ?? refuse(422, "unprocessable_entity");
  const picture = Buffer.from(content ?? "", "base64");
  const path = `/pictures/pinwall/${createHash("sha1").update(picture).digest("hex")}.jpg`;
  pictures.set(path, picture);
  return path;
}

const smallPathOf = (path: string) => path.replace(/\.jpg$/, "-small.jpg");

/** A small one is made when it is first asked for. */
export async function pinnedPictureAt(path: string) {
  // For a full picture's path, the second lookup finds the same as the first. Only a small path
  // can miss the first and hit the second, and only then is there something to make.
  const known = pictures.get(path);
  const full = pictures.get(path.replace(/-small\.jpg$/, ".jpg"));
  if (known || !full) return known;
  // Loaded here and not at the top, so that the library is needed only once a small picture has to
  // be made.
  const { default: sharp } = await import("sharp");
  // A picture 640 pixels wide is halved in both directions; one of 200 stays as wide as it is.
  const small = await sharp(full).resize({ width: SMALL_WIDTH, withoutEnlargement: true }).toBuffer();
  pictures.set(path, small);
  return small;
}

/**
 * Takes `likedBy` and `isDeleted` out of the rest, so that neither leaves the server: the viewer
 * learns the number of likes and whether their own is among them.
 */
const toApi = (
  { likedBy, isDeleted: _, pictureUrl, ...screenshot }: PinnedScreenshot,
  { player, origin }: Pick<Call, "player" | "origin">,
): ApiScreenshot => ({
  ...screenshot,
  pictureUrl: `${origin}${pictureUrl}`,
  smallPictureUrl: `${origin}${smallPathOf(pictureUrl)}`,
  shareUrl: `${origin}/?screenshot_id=${screenshot.id}`,
  votesCount: likedBy.size,
  isUpvoted: likedBy.has(player.user.id),
});

const hanging = (pinwall: readonly PinnedScreenshot[]) => pinwall.filter(({ isDeleted }) => !isDeleted);

/**
 * Searches the pinwalls of all players and finds deleted pictures too, so the callers have to
 * check for the owner or the mark where it matters.
 */
function findScreenshot({ world, params }: Call) {
  const pinwalls = world.players.all().flatMap(({ pinwall }) => pinwall);
  return pinwalls.find(({ id }) => id === Number(params.screenshotId)) ?? refuse(404);
}

export const screenshotOperations: Operations = {
  "GET v2/screenshots": (call): AnswerOf<typeof screenshotsApi.fetchScreenshots> => ({
    screenshots: hanging(call.player.pinwall).map((screenshot) => toApi(screenshot, call)),
  }),

  "GET v2/screenshots/:screenshotId"(call): AnswerOf<typeof screenshotsApi.fetchScreenshot> {
    const screenshot = findScreenshot(call);
    // Counted before the answer is built, so that it includes this view.
    if (!screenshot.isDeleted) screenshot.viewsCount++;
    return {
      screenshot: screenshot.isDeleted ? null : toApi(screenshot, call),
      gameId: screenshot.gameId,
    };
  },

  /** A player takes one picture at a time: who asks again, because an answer was lost, gets the same. */
  "POST v2/screenshots"(call): AnswerOf<typeof screenshotsApi.uploadScreenshot> {
    const { world, player, body } = call;
    const { pinwall } = player;
    // Brought into the form in which it is stored, or the comparison below would miss a repeated
    // request.
    const takenAt = new Date(Number(body.takenAt)).toISOString();
    const pinned = hanging(pinwall).find((screenshot) => screenshot.takenAt === takenAt);
    if (pinned) return { screenshot: toApi(pinned, call) };
    // Comes after the search for a repeated request, which thus gets its answer even when the
    // pinwall is full. Deleted pictures leave room for new ones.
    if (hanging(pinwall).length >= world.settings.screenshotPinwall.maxScreenshotsPerUser)
      refuse(422, "limit_reached");
    const game = findGame({ body, params: {} });
    // The id counts deleted pictures as well: player 3, with two pinned before and one of them
    // deleted, gets 3002.
    const screenshot: PinnedScreenshot = {
      id: 1000 * player.user.id + pinwall.length,
      userId: player.user.id,
      gameId: game.id,
      gameName: game.title,
      pictureUrl: keepPicture(body.picture),
      takenAt,
      uploadedAt: new Date().toISOString(),
      viewsCount: 0,
      likedBy: new Set(),
      isDeleted: false,
    };
    pinwall.push(screenshot);
    // Built before the like is added: the uploader sees no votes yet, and finds the first one when
    // fetching the picture again.
    const answer = { screenshot: toApi(screenshot, call) };
    screenshot.likedBy.add(ENTHUSIAST_ID);
    return answer;
  },

  /** Its link still leads to the game. */
  "DELETE v2/screenshots/:screenshotId"(call) {
    const screenshot = findScreenshot(call);
    // Needed because the search covers everybody's pinwalls.
    if (screenshot.userId !== call.player.user.id) refuse(403, "forbidden");
    screenshot.isDeleted = true;
  },

  "POST v2/screenshots/:screenshotId/like": (call) =>
    void findScreenshot(call).likedBy.add(call.player.user.id),
  "DELETE v2/screenshots/:screenshotId/like": (call) =>
    void findScreenshot(call).likedBy.delete(call.player.user.id),
};
