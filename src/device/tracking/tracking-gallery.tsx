/*
 * Shows the popup about the advertising id once for each listed tracking status, each time within
 * a state that has been changed to hold that status.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import type { RootState } from "#core/store/root-state.ts";
import type { TrackingAuthorizationStatus } from "#core/system/system-records.ts";
import { Specimens } from "#gallery/specimens.tsx";
import AdvertisingIdActivationPopup from "./advertising-id-activation-popup.tsx";

const withStatus = (trackingAuthorizationStatus: TrackingAuthorizationStatus) => (state: RootState) =>
  state.set("appleTracking", { trackingAuthorizationStatus });

/**
 * Only the keys matter, as they reach the render function as the status; the zeros just fill the
 * object.
 */
const statuses = { NotDetermined: 0, Denied: 0, Authorized: 0 };

export default function TrackingGallery() {
  return (
    <Specimens title="Before the system asks about tracking, and after it" of={statuses}>
      {(status) => (
        <WithState change={withStatus(status)}>
          <AdvertisingIdActivationPopup />
        </WithState>
      )}
    </Specimens>
  );
}
