import { useEffect, useState } from "react";
import { ScreenshotPlugin, type ScreenshotSize } from "./screenshot-plugin.ts";
import { type AnyScreenshot, isPinned } from "./screenshots-state.ts";

/** Nothing until the device has opened the file. */
export function useScreenshotUrl(screenshot: AnyScreenshot, size: ScreenshotSize) {
  const { id, imageName } = isPinned(screenshot) ? { id: "", imageName: undefined } : screenshot;
  const [file, setFile] = useState<{ imageName: string; url: string }>();
  useEffect(() => {
    if (!imageName) return;
    let isShown = true;
    const opening = ScreenshotPlugin.getScreenshotUrl({ id, imageName }, size);
    opening.then((url) => isShown && setFile({ imageName, url })).catch(() => {});
    return () => {
      isShown = false;
      // A browser holds the file in memory for as long as it has an address.
      opening.then(URL.revokeObjectURL).catch(() => {});
    };
  }, [id, imageName, size]);
  if (isPinned(screenshot)) {
    const { pictureUrl, smallPictureUrl } = screenshot;
    return size === "small" ? (smallPictureUrl ?? pictureUrl) : pictureUrl;
  }
  return file?.imageName === imageName ? file?.url : undefined;
}
