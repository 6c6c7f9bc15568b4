import { useState } from "react";
import classes from "./fading-image.module.css";

type FadingImageProps = { src: string; onError?: () => void };

/** Pictures that have been shown before. In a long list they come and go, and needn't fade in each time. */
const knownSources = new Set<string>();

/** A picture that shows softly once it is there as a whole. */
export function FadingImage({ src, onError }: FadingImageProps) {
  const [loadedSrc, setLoadedSrc] = useState(knownSources.has(src) ? src : undefined);
  const showLoaded = () => {
    knownSources.add(src);
    setLoadedSrc(src);
  };
  return (
    <div className={loadedSrc === src ? classes.show : classes.hide}>
      <img src={src} alt="" draggable={false} onLoad={showLoaded} onError={onError} />
    </div>
  );
}
