import { useState } from "react";
import { formatDate } from "#core/i18n/formats.ts";
import { readServerDate } from "#core/time/server-dates.ts";
import type { AnyScreenshot } from "./screenshots-state.ts";

type ScreenshotImageProps = { screenshot: AnyScreenshot; src?: string; className?: string };

/** The picture in its place, which is empty until the device has opened the file, and for one that is lost. */
export function ScreenshotImage({ screenshot, src, className }: ScreenshotImageProps) {
  const [brokenSrc, setBrokenSrc] = useState<string>();
  if (!src || src === brokenSrc) return <div className={className} />;
  return (
    <img
      className={className}
      src={src}
      alt={formatDate(readServerDate(screenshot.takenAt))}
      decoding="async"
      draggable={false}
      onError={() => setBrokenSrc(src)}
    />
  );
}
