/*
 * Shows the slider plain, with arrows and locked, with dots below it. A swipe sets `page` through
 * `onSlideChange`, and the dots follow; a tap raises `taps`, which is written on the slides.
 */
import { useState } from "react";
import { Specimens } from "#gallery/specimens.tsx";
import { TouchClick } from "../controls/touch-click.tsx";
import { PaginationDots } from "./pagination-dots.tsx";
import { Slider } from "./slider.tsx";
import classes from "./sliders-gallery.module.css";

/**
 * The number of pages given to the dots is written out, so it has to change along with the list of
 * names.
 */
function Slides({ isDisabled, withNavigation }: { isDisabled?: boolean; withNavigation?: boolean }) {
  const [page, setPage] = useState(0);
  // Shared by the three slides, so a tap on one changes the number on all.
  const [taps, setTaps] = useState(0);
  return (
    <div className={classes.room}>
      <Slider
        isDisabled={isDisabled}
        withNavigation={withNavigation}
        onSlideChange={(slider) => setPage(slider.activeIndex)}
      >
        {["A", "B", "C"].map((name) => (
          <TouchClick key={name} nodeName="div" preventMouseMoveClicks onAction={() => setTaps(taps + 1)}>
            <div className={classes.slide}>
              {name} {taps}
            </div>
          </TouchClick>
        ))}
      </Slider>
      <PaginationDots pagesCount={3} currentPage={page} />
    </div>
  );
}

/**
 * Each element keeps its own page and taps once it is mounted. The first two leave `isDisabled`
 * undefined, so their sliders are neither locked nor unlocked.
 */
const sliders = {
  plain: <Slides />,
  "with arrows": <Slides withNavigation />,
  disabled: <Slides isDisabled />,
};

export default function SlidersGallery() {
  return (
    <Specimens title="Sliders; each slide counts its taps" of={sliders}>
      {(name) => sliders[name]}
    </Specimens>
  );
}
