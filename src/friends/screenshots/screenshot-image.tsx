import { formatDate } from "#core/i18n/formats.ts";
import { readServerDate } from "#core/time/server-dates.ts";
import { useMendedSource } from "#ui-kit/pictures/use-mended-source.ts";
import type { AnyScreenshot } from "./screenshots-state.ts";

type ScreenshotImageProps = { screenshot: AnyScreenshot; src?: string; className?: string };

/** The picture in its place, which is empty until the device has opened the file, or the line lets it through. */
export function ScreenshotImage({ screenshot, src, className }: ScreenshotImageProps) {
  const { source, onError } = useMendedSource(src);
  if (!source) return <div className={className} />;
  return (
    <img
      className={className}
      src={source}
      alt={formatDate(readServerDate(screenshot.takenAt))}
      decoding="async"
      draggable={false}
      onError={onError}
    />
  );
}
