/** Links with the app's own scheme, by which other apps and e-mails open it. */
import { addInboundTask } from "#chrome/inbound/inbound-thunks.ts";
import { takePendingUrl } from "#core/start/pending-url.ts";
import type { AppThunk, Wire } from "#core/store/root-state.ts";
import { getParams } from "#core/utils/app-utils.ts";
import { openUrlTrackingParametersSave } from "./open-url-actions.ts";

export const wireOpenUrl: Wire = (dispatch) => {
  window.handleOpenUrl = (url) => dispatch(handleOpenUrl(url));
  // Taken after the handler is in place. Taking also empties the slot, so the same link isn't
  // handled again by a later wiring.
  const pendingUrl = takePendingUrl();
  if (pendingUrl !== undefined) dispatch(handleOpenUrl(pendingUrl));
};

const handleOpenUrl =
  (url: string): AppThunk =>
  (dispatch) => {
    const { target, value, lc, utm_source, utm_medium, utm_campaign } = getParams(url);
    // Only undefined counts as absent: an empty value is still queued.
    if (target !== undefined && value !== undefined) dispatch(addInboundTask({ target, value }));
    // Independent of the target, so one link can queue two tasks.
    if (lc !== undefined) dispatch(addInboundTask({ target: "link_bonus", value: lc }));
    // All three or nothing: an incomplete set leaves the parameters saved earlier as they are.
    if (utm_source !== undefined && utm_medium !== undefined && utm_campaign !== undefined) {
      const trackingParameters = { utm_source, utm_medium, utm_campaign };
      dispatch(openUrlTrackingParametersSave({ trackingParameters }));
    }
  };
