/**
 * A link with the app's own scheme may open the app, long before there is anybody to follow it. The page's own script
 * keeps it for the app's.
 */

declare global {
  interface Window {
    /** The device calls it for each such link. */
    handleOpenUrl?: (url: string) => void;
    pendingUrl?: string;
  }
}

/** Keeps the newest link until somebody takes it. */
export const catchOpenUrl = () => {
  window.handleOpenUrl = (url) => {
    window.pendingUrl = url;
  };
};

export function takePendingUrl() {
  const url = window.pendingUrl;
  delete window.pendingUrl;
  return url;
}
