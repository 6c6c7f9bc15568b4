import { useCachedUrl } from "#device/images/use-cached-url.ts";
import type { CachedImageProps } from "#ui-kit/pictures/cached-image.tsx";
import { useMendedSource } from "#ui-kit/pictures/use-mended-source.ts";

type MaskedCachedImageProps = Pick<CachedImageProps, "src" | "cachePath"> & {
  /** A picture on the server: only where it is opaque this one shows. */
  maskUrl?: string | null;
  onLoad: () => void;
};

export function MaskedCachedImage({ src, cachePath, maskUrl, onLoad }: MaskedCachedImageProps) {
  const { source, onError } = useMendedSource(useCachedUrl(src, cachePath));
  const maskImage = maskUrl ? `url(${JSON.stringify(maskUrl)})` : undefined;
  return (
    source && (
      <img src={source} alt="" draggable={false} style={{ maskImage }} onLoad={onLoad} onError={onError} />
    )
  );
}
