/*
 * Shows a single slide as it is and several in a carousel, whose code is fetched late. The first
 * slide stands in while that is awaited, and for good if it fails, because the failure is turned
 * into a component and lazy keeps what it got.
 */
import { lazy, Suspense } from "react";
import { wait } from "#core/time/wait.ts";
import { loadPatiently } from "#device/load-patiently.ts";
import type { SkyscraperSlide } from "../../state/skyscraper-selectors.ts";
import { Slide } from "./slide.tsx";

interface SlidesProps {
  slides: readonly [SkyscraperSlide, ...SkyscraperSlide[]];
}

const FirstSlide = ({ slides: [first] }: SlidesProps) => <Slide slide={first} />;

/** The first slide has its time alone anyway: what turns the slides comes after the games. */
const Carousel = lazy(() =>
  wait(CAROUSEL_DELAY_MS)
    .then(() => loadPatiently(() => import("./carousel.tsx")))
    .catch(() => ({ default: FirstSlide })),
);
/**
 * Declared below its use, but read only when Carousel first renders.
 */
const CAROUSEL_DELAY_MS = 1000;

const Slides = (carousel: SlidesProps) =>
  carousel.slides.length === 1 ? (
    <FirstSlide {...carousel} />
  ) : (
    <Suspense fallback={<FirstSlide {...carousel} />}>
      <Carousel {...carousel} />
    </Suspense>
  );

export default Slides;
