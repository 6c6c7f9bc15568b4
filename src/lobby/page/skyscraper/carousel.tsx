/*
 * Turns the lobby's slides in an endless loop and holds them still while something else needs the
 * player's attention. The Swiper instance is kept in a ref as soon as the slider hands it over,
 * and an effect stops or starts its autoplay when the store says so.
 */
import { useEffect, useRef } from "react";
import type { Swiper } from "swiper";
import { Autoplay, Pagination } from "swiper/modules";
import { useAppSelector } from "#core/store/hooks.ts";
import { LocalGameSelectors } from "#device/local-games/local-game-selectors.ts";
import { overlay, popup } from "#overlays/shown-selectors.ts";
import { Slider } from "#ui-kit/scrolling/slider.tsx";
import type { SkyscraperSlide } from "../../state/skyscraper-selectors.ts";
import { keyOfSlide, Slide } from "./slide.tsx";

/**
 * These three stay outside the component so that the slider gets the same objects on each render.
 */
const MODULES = [Autoplay, Pagination];
/**
 * A slide stands for 4 seconds. A pointer over it pauses the turning, and a swipe by hand doesn't
 * end it for good.
 */
const AUTOPLAY = { delay: 4000, pauseOnMouseEnter: true, disableOnInteraction: false };
const PAGINATION = { clickable: true, horizontalClass: "pagination-dots" };

/** Two or more slides that turn by themselves while the player looks at the lobby, and nothing else. */
export default function Carousel({ slides }: { slides: readonly SkyscraperSlide[] }) {
  const isFeaturedGameIncomplete = useAppSelector(LocalGameSelectors.isSkyScraperFeaturedGameIncomplete);
  // Either a popup or an overlay is enough to make the carousel wait.
  const isUiElementInFront = useAppSelector((state) => !!(popup(state) ?? overlay(state)));
  const shouldWait = isFeaturedGameIncomplete || isUiElementInFront;
  const slider = useRef<Swiper>(null);
  useEffect(() => {
    // The ref is null until the slider has reported its instance; the empty object then turns the
    // calls below into no-ops.
    const { autoplay } = slider.current ?? {};
    autoplay?.stop();
    if (!shouldWait) autoplay?.start();
    // Runs before the next change and on unmount, so that no timer goes on turning a carousel that
    // has gone.
    return () => void autoplay?.stop();
  }, [shouldWait]);

  return (
    <Slider
      className="skyscraper-carousel"
      modules={MODULES}
      autoplay={AUTOPLAY}
      pagination={PAGINATION}
      speed={500}
      loop
      onSwiper={(swiper) => {
        slider.current = swiper;
      }}
    >
      {slides.map((slide) => (
        <Slide key={keyOfSlide(slide)} slide={slide} />
      ))}
    </Slider>
  );
}
