/** A link with the app's own scheme may open the app, long before there is anybody to follow it. */

declare global {
  interface Window {
    /** The device calls it for each such link. */
    handleOpenUrl?: (url: string) => void;
  }
}

let pendingUrl: string | undefined;

/** Keeps the newest link until somebody takes it. */
export const catchOpenUrl = () => {
  window.handleOpenUrl = (url) => {
    pendingUrl = url;
  };
};

export function takePendingUrl() {
  const url = pendingUrl;
  pendingUrl = undefined;
  return url;
}
