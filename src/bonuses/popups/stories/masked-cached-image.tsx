import { useCachedUrl } from "#device/images/use-cached-url.ts";
import type { CachedImageProps } from "#ui-kit/pictures/cached-image.tsx";

type MaskedCachedImageProps = Pick<CachedImageProps, "src" | "cachePath"> & {
  /** A picture on the server: only where it is opaque this one shows. */
  maskUrl?: string | null;
  onLoad: () => void;
};

export function MaskedCachedImage({ src, cachePath, maskUrl, onLoad }: MaskedCachedImageProps) {
  const cachedUrl = useCachedUrl(src, cachePath);
  const maskImage = maskUrl ? `url(${JSON.stringify(maskUrl)})` : undefined;
  return cachedUrl && <img src={cachedUrl} alt="" draggable={false} style={{ maskImage }} onLoad={onLoad} />;
}
