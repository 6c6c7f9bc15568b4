/*
 * Hands the stylesheet's own class map to `Specimens`, so the looks aren't listed again here, and
 * draws the rays for a given look.
 */
import { Specimens } from "#gallery/specimens.tsx";
import rays from "./animated-rays.module.css";
import { AnimatedRays } from "./animated-rays.tsx";
import classes from "./animated-rays-gallery.module.css";

export default function AnimatedRaysGallery() {
  return (
    <Specimens title="Animated rays" of={rays}>
      {(look) => (
        <div className={classes.room}>
          <AnimatedRays styleCSS={look} />
        </div>
      )}
    </Specimens>
  );
}
