import type { ReactNode } from "react";
import { useCachedUrl } from "#device/images/use-cached-url.ts";
import { FadingImage } from "./fading-image.tsx";

export type CachedImageProps = {
  /** The picture on the server. */
  src: string | undefined;
  /** Where its copy is kept: one of the `ImageCachePaths`, filled in. */
  cachePath: string | undefined;
  placeholder?: ReactNode;
};

/** A picture of the server, from its copy on the device; the placeholder stands in until there is one. */
export function CachedImage({ src, cachePath, placeholder }: CachedImageProps) {
  const cachedUrl = useCachedUrl(src, cachePath);
  return cachedUrl ? <FadingImage src={cachedUrl} placeholder={placeholder} /> : placeholder;
}
