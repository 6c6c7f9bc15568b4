/** Friends, requests to become one, and the screenshots that players pin up for each other. */
import { type Complete, pluck } from "#core/utils/app-utils.ts";

export interface FriendRecord {
  userId: number;
  state: "active" | "inactive";
  hasEmail?: boolean;
  teamId?: number | null;
  /** Known to this device only: how far a poke has come. */
  pokeStatus?: "LOADING" | "POKED" | "ERROR";
}

export interface FriendRequestRecord {
  id: number;
  /** "pending" waits for this player's answer; "accepted" was sent by this player and is news until seen. */
  state: string;
  senderAsFriend?: FriendRecord;
  receiverId: number;
  /** Known to this device only: how far an answer has come. */
  responseStatus?: "LOADING" | "SENDER_REACHED_FRIEND_LIMIT";
}

/** A screenshot on a player's pinwall. */
export interface UploadedScreenshotRecord {
  id: number;
  takenAt: string;
  uploadedAt: string;
  votesCount: number;
  viewsCount: number;
  pictureUrl: string;
  /** For a wall of many. Not every server has one. */
  smallPictureUrl?: string | null;
  /** Leads other players to it. */
  shareUrl: string;
  /** Whose pinwall it hangs on. */
  userId: number;
  /** Whether the player who looks at it has liked it. */
  isUpvoted?: boolean;
  slotData: { gameId: number; gameName: string };
}

export interface ApiFriend extends Omit<FriendRecord, "userId" | "pokeStatus"> {
  id: number;
}

export const mapApiFriend = (friend: ApiFriend): Complete<FriendRecord> => ({
  userId: friend.id,
  ...pluck(friend, ["state", "hasEmail", "teamId"]),
  pokeStatus: undefined,
});

export interface ApiFriendRequest extends Omit<FriendRequestRecord, "senderAsFriend" | "responseStatus"> {
  senderAsFriend?: ApiFriend | null;
}

export const mapApiFriendRequest = (request: ApiFriendRequest): Complete<FriendRequestRecord> => ({
  ...pluck(request, ["id", "state", "receiverId"]),
  senderAsFriend: request.senderAsFriend ? mapApiFriend(request.senderAsFriend) : undefined,
  responseStatus: undefined,
});

export interface ApiScreenshot extends Omit<UploadedScreenshotRecord, "viewsCount" | "slotData"> {
  viewsCount?: number | null;
  gameId: number;
  gameName: string;
}

/** Whoever sees the screenshot has viewed it, so no count is below 1. */
export const mapApiScreenshot = ({
  gameId,
  gameName,
  viewsCount,
  ...screenshot
}: ApiScreenshot): UploadedScreenshotRecord => ({
  ...screenshot,
  viewsCount: viewsCount || 1,
  slotData: { gameId, gameName },
});
