/*
 * Tells the server a device's tracking status: the device's id goes into the path, the status into
 * the body, and the answer brings the device's record.
 */
import { path, sendRequest } from "#core/api/request.ts";
import type { TrackingAuthorizationStatus } from "#core/system/system-records.ts";
import { isRecordOf } from "#core/utils/shapes.ts";
import type { DeviceRecord } from "#profile/player-records.ts";

export const trackingApi = {
  setTrackingStatus: (userDeviceId: number, trackingStatus: TrackingAuthorizationStatus) =>
    sendRequest(
      "PUT",
      path`v2/devices/${userDeviceId}/tracking_status`,
      {
        trackingStatus,
      },
      { device: isRecordOf<DeviceRecord> },
    ),
};
