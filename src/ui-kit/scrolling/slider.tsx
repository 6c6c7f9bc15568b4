import "swiper/css";
import { Children, useEffect, useRef } from "react";
import type { Swiper as SwiperInstance } from "swiper";
import { Navigation } from "swiper/modules";
import { Swiper, type SwiperProps, SwiperSlide } from "swiper/react";
import classes from "./slider.module.css";

/** The arrows find their places first, and move only from then on. */
const NAVIGATION_EFFECTS_DELAY = 500;

type SliderProps = SwiperProps & {
  /** Locks the slides. Left out, it leaves the slider as it is. */
  isDisabled?: boolean;
  /** Adds arrows. */
  withNavigation?: boolean;
};

/** Swipes through its children. All options of the package are there too; `onSwiper` gives the slider itself. */
export function Slider({
  isDisabled,
  withNavigation = false,
  className = "",
  onSwiper,
  children,
  ...options
}: SliderProps) {
  const slider = useRef<SwiperInstance>(null);

  useEffect(() => {
    if (isDisabled) slider.current?.disable();
    else if (isDisabled === false) slider.current?.enable();
  }, [isDisabled]);

  const hasArrows = useRef(withNavigation);
  useEffect(() => {
    if (!hasArrows.current) return;
    const timer = setTimeout(() => {
      const { nextEl, prevEl } = slider.current?.navigation ?? {};
      for (const arrow of [nextEl, prevEl].flat()) arrow?.classList.add("with-effects");
    }, NAVIGATION_EFFECTS_DELAY);
    return () => clearTimeout(timer);
  }, []);

  return (
    <Swiper
      className={`${classes.slider} ${className}`}
      modules={withNavigation ? [Navigation] : []}
      {...options}
      {...(withNavigation && { navigation: true })}
      onSwiper={(instance) => {
        slider.current = instance;
        onSwiper?.(instance);
      }}
    >
      {Children.map(children, (child) => (
        <SwiperSlide>{child}</SwiperSlide>
      ))}
    </Swiper>
  );
}
