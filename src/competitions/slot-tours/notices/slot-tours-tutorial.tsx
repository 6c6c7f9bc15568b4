/*
 * Leads through the tutorial's pages in a slider, with dots and one button below. The current step
 * lives in the store: a slide change, by swipe or by button, dispatches the new index, and the
 * dots and the button's label follow from it. The button moves the slider and never sets the step
 * itself, so the two can't drift apart.
 */
import { useRef } from "react";
import type { Swiper } from "swiper";
import { tutorialSetStep } from "#chrome/tutorials/tutorial-actions.ts";
import { selectTutorialStep } from "#chrome/tutorials/ui-tutorial-state.ts";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import type { TextKey } from "#core/i18n/text-keys.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { LookOf } from "#styles/looks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import { PaginationDots } from "#ui-kit/scrolling/pagination-dots.tsx";
import { Slider } from "#ui-kit/scrolling/slider.tsx";
import { SlotTourUiThunks } from "../slot-tours-ui-thunks.ts";
import classes from "./tutorial.module.css";

/**
 * The order here is the order of the pages, and the length feeds the dots and the last page.
 * Headlines serve as React keys and must differ. `satisfies` checks keys and pictures while `as
 * const` keeps their exact types.
 */
const pages = [
  {
    headline: "overlays.slotTours.tutorial.page1.headline",
    picture: "play-tours",
    text: "overlays.slotTours.tutorial.page1.playTours",
  },
  {
    headline: "overlays.slotTours.tutorial.page2.headline",
    picture: "collect-tickets",
    text: "overlays.slotTours.tutorial.page2.description",
  },
  {
    headline: "overlays.slotTours.tutorial.page3.headline",
    picture: "exchange-tickets",
    text: "overlays.slotTours.tutorial.page3.description",
  },
  {
    headline: "overlays.slotTours.tutorial.page4.headline",
    picture: "bonus",
    text: "overlays.slotTours.tutorial.page4.description",
  },
] as const satisfies { headline: TextKey; picture: LookOf<typeof classes>; text: TextKey }[];

/** What a tour is, page by page. */
export default function SlotToursTutorial() {
  const dispatch = useAppDispatch();
  // Without a stored step the tutorial begins on the first page.
  const step = useAppSelector((state) => selectTutorialStep(state, "slotTours")) ?? 0;
  // Holds the slider's instance for the button. It is a ref because storing it needs no new
  // render.
  const slider = useRef<Swiper>(undefined);
  const hide = () => dispatch(SlotTourUiThunks.hideTutorialOverlay());
  // Steps count from 0, so with four pages the last one is step 3. There the button closes the
  // tutorial instead of moving on.
  const isLastPage = step === pages.length - 1;
  return (
    <Background styleCSS="slot-tour-hub">
      <CloseButton styleCSS="overlay" shouldUseSimpleButton onAction={hide} />
      <VerticallyCenteredBox>
        <div className={classes.steps}>
          <Slider
            initialSlide={step}
            speed={200}
            onSwiper={(instance) => {
              // Until this has run, a click on the button does nothing, thanks to the optional
              // call.
              slider.current = instance;
            }}
            onSlideChange={({ activeIndex }) =>
              dispatch(tutorialSetStep({ type: "slotTours", tutorialStep: activeIndex }))
            }
          >
            {pages.map(({ headline, picture, text }) => (
              <div key={headline} className={classes.page}>
                <h1>{t(headline)}</h1>
                <div className={classes[picture]} />
                <p>
                  <Markup text={text} />
                </p>
              </div>
            ))}
          </Slider>
          <div className={classes.dots}>
            <PaginationDots pagesCount={pages.length} currentPage={step} />
          </div>
          <Button
            styleCSS="medium"
            alternateKey="SPACEBAR"
            onAction={() => (isLastPage ? hide() : slider.current?.slideNext())}
          >
            {t(isLastPage ? "common.letsgo" : "general.continue")}
          </Button>
        </div>
      </VerticallyCenteredBox>
    </Background>
  );
}
