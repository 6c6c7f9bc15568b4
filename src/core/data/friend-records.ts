/** Friends, requests to become one, and the screenshots that players pin up for each other. */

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
  slotData: { gameId: number; gameName: string };
}
