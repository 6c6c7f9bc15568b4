/*
 * Fills the skyscraper with the slides that the store holds, or with the fan page slide when there
 * are none. The code of the slides is loaded lazily, so an empty skyscraper never asks for it.
 */
import { lazy, Suspense } from "react";
import { useAppSelector } from "#core/store/hooks.ts";
import { LobbySelectors } from "../../state/lobby-selectors.ts";
import { FanPageSlide } from "./fan-page-slide.tsx";
import classes from "./skyscraper.module.css";

const Slides = lazy(() => import("./slides.tsx"));

/** What is special today, beside the games. */
export function Skyscraper() {
  const [first, ...others] = useAppSelector(LobbySelectors.skyscrapers);
  return (
    <div className={classes.skyscraper}>
      {first ? (
        <Suspense>
          <Slides slides={[first, ...others]} />
        </Suspense>
      ) : (
        <FanPageSlide />
      )}
    </div>
  );
}
