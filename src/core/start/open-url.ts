/** Links with the app's own scheme, by which other apps and e-mails open it. */
import { addInboundTask } from "#chrome/inbound/inbound-thunks.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { openUrlTrackingParametersSave } from "#core/system/open-url-actions.ts";
import { getParams } from "#core/utils/app-utils.ts";
import type { Wire } from "./wiring.ts";

declare global {
  interface Window {
    /** The device calls it, maybe before the app is ready. */
    handleOpenUrl?: (url: string) => void;
  }
}

let pendingUrl: string | undefined;

/** Keeps the newest link until there is a store to take it. */
export const catchOpenUrl = () => {
  window.handleOpenUrl = (url) => {
    pendingUrl = url;
  };
};

export const wireOpenUrl: Wire = (dispatch) => {
  window.handleOpenUrl = (url) => dispatch(handleOpenUrl(url));
  if (pendingUrl !== undefined) dispatch(handleOpenUrl(pendingUrl));
  pendingUrl = undefined;
};

const handleOpenUrl =
  (url: string): AppThunk =>
  (dispatch) => {
    const { target, value, lc, utm_source, utm_medium, utm_campaign } = getParams(url);
    if (target !== undefined && value !== undefined) dispatch(addInboundTask({ target, value }));
    if (lc !== undefined) dispatch(addInboundTask({ target: "link_bonus", value: lc }));
    if (utm_source !== undefined && utm_medium !== undefined && utm_campaign !== undefined) {
      const trackingParameters = { utm_source, utm_medium, utm_campaign };
      dispatch(openUrlTrackingParametersSave({ trackingParameters }));
    }
  };
