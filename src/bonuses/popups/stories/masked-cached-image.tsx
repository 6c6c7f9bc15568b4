import { loadPicture } from "#device/images/load-picture.ts";
import { useCachedUrl } from "#device/images/use-cached-url.ts";
import type { CachedImageProps } from "#ui-kit/pictures/cached-image.tsx";
import { useMendedSource } from "#ui-kit/pictures/use-mended-source.ts";

type MaskedCachedImageProps = Pick<CachedImageProps, "src" | "cachePath"> & {
  /** A picture on the server: only where it is opaque this one shows. */
  maskUrl?: string | null;
  /** Called when there is something to see. */
  onLoad: () => void;
};

export function MaskedCachedImage({ src, cachePath, maskUrl, onLoad }: MaskedCachedImageProps) {
  const { source, onError } = useMendedSource(useCachedUrl(src, cachePath));
  const maskImage = maskUrl ? `url(${JSON.stringify(maskUrl)})` : undefined;
  // Without its mask a picture can't be seen.
  const follow = () =>
    maskUrl
      ? loadPicture(maskUrl)
          .catch(() => {})
          .then(onLoad)
      : onLoad();
  return (
    source && (
      <img src={source} alt="" draggable={false} style={{ maskImage }} onLoad={follow} onError={onError} />
    )
  );
}
