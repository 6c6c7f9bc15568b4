import { useState } from "react";
import classes from "./fading-image.module.css";

type FadingImageProps = { src: string; onError?: () => void };

/** A picture that shows softly once it is there as a whole. */
export function FadingImage({ src, onError }: FadingImageProps) {
  const [loadedSrc, setLoadedSrc] = useState<string>();
  return (
    <div className={loadedSrc === src ? classes.show : classes.hide}>
      <img src={src} alt="" draggable={false} onLoad={() => setLoadedSrc(src)} onError={onError} />
    </div>
  );
}
