import { type ReactNode, useState } from "react";
import classes from "./fading-image.module.css";
import { useMendedSource } from "./use-mended-source.ts";

type FadingImageProps = {
  src: string;
  /** Stands in for a picture that can't be loaded now. */
  placeholder?: ReactNode;
};

/** Pictures that have been shown before. In a long list they come and go, and needn't fade in each time. */
const knownSources = new Set<string>();

/** A picture that shows softly once it is there as a whole. */
export function FadingImage({ src, placeholder }: FadingImageProps) {
  const [loadedSrc, setLoadedSrc] = useState(knownSources.has(src) ? src : undefined);
  const { source, onError } = useMendedSource(src);
  const showLoaded = () => {
    knownSources.add(src);
    setLoadedSrc(src);
  };
  if (!source) return placeholder;
  return (
    <div className={loadedSrc === src ? classes.show : classes.hide}>
      <img src={source} alt="" draggable={false} onLoad={showLoaded} onError={onError} />
    </div>
  );
}
