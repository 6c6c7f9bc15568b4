/*
 * Cuts the benefits of a level into slides and shows them in a slider with dots below. The slider
 * reports its active index, which is kept here only to mark the right dot.
 */
import { useState } from "react";
import { inPortions } from "#core/utils/app-utils.ts";
import { PaginationDots } from "#ui-kit/scrolling/pagination-dots.tsx";
import { Slider } from "#ui-kit/scrolling/slider.tsx";
import { VipBenefitText } from "../benefits/vip-benefit-text.tsx";
import { getVipLevelBenefits } from "../benefits/vip-benefits.ts";
import type { VipLevelRecord } from "../vip-records.ts";
import classes from "./benefit-slides.module.css";

/** The benefits of a level, two at a time. Three have room side by side. */
export function BenefitSlides({ level }: { level: VipLevelRecord }) {
  const [page, setPage] = useState(0);
  const benefits = getVipLevelBenefits(level);
  // Three benefits fit on one slide, where pairs would need a second one for the last. Four make
  // two slides of two.
  const size = benefits.length === 3 ? 3 : 2;
  const slides = inPortions(benefits, size).map((slide) => (
    <div key={slide[0]} className={classes.slide}>
      {slide.map((benefit) => (
        <VipBenefitText key={benefit} type={benefit} immutableVipLevel={level} />
      ))}
    </div>
  ));
  // A single slide needs neither navigation nor dots. An empty list of benefits ends here, too,
  // and shows nothing.
  if (slides.length < 2) return slides;
  return (
    <>
      <Slider withNavigation speed={200} onSlideChange={({ activeIndex }) => setPage(activeIndex)}>
        {slides}
      </Slider>
      <div className={classes.dots}>
        <PaginationDots pagesCount={slides.length} currentPage={page} />
      </div>
    </>
  );
}
