/*
 * Describes a film to show and picks just these fields from the server's record.
 */
import { type Complete, pluck } from "#core/utils/app-utils.ts";

export interface VideoAdRecord {
  id: number;
  trackingId: string;
  placementId: string;
}

export const mapApiVideoAd = (videoAd: VideoAdRecord): Complete<VideoAdRecord> =>
  pluck(videoAd, ["id", "trackingId", "placementId"]);
