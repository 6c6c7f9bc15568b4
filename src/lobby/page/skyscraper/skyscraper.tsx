import { lazy, Suspense } from "react";
import { useAppSelector } from "#core/store/hooks.ts";
import { wait } from "#core/time/wait.ts";
import { LobbySelectors } from "../../state/lobby-selectors.ts";
import type { SkyscraperSlide } from "../../state/skyscraper-selectors.ts";
import { FanPageSlide } from "./fan-page-slide.tsx";
import classes from "./skyscraper.module.css";
import { Slide } from "./slide.tsx";

interface CarouselProps {
  slides: readonly [SkyscraperSlide, ...SkyscraperSlide[]];
}

const FirstSlide = ({ slides: [first] }: CarouselProps) => <Slide slide={first} />;

/** The first slide has its time alone anyway: what turns the slides comes after the games. */
const Carousel = lazy(() =>
  wait(CAROUSEL_DELAY_MS)
    .then(() => import("./carousel.tsx"))
    .catch(() => ({ default: FirstSlide })),
);
const CAROUSEL_DELAY_MS = 1000;

/** What is special today, beside the games. */
export function Skyscraper() {
  const slides = useAppSelector(LobbySelectors.skyscrapers);
  return (
    <div className={classes.skyscraper}>
      {isNotEmpty(slides) ? <Slides slides={slides} /> : <FanPageSlide />}
    </div>
  );
}

const isNotEmpty = (slides: readonly SkyscraperSlide[]): slides is CarouselProps["slides"] =>
  slides.length > 0;

const Slides = (carousel: CarouselProps) =>
  carousel.slides.length === 1 ? (
    <FirstSlide {...carousel} />
  ) : (
    <Suspense fallback={<FirstSlide {...carousel} />}>
      <Carousel {...carousel} />
    </Suspense>
  );
