/*
 * Shows one page of the tutorial at a time, with a back button, a main button and dots below it.
 * The current page is not kept in the component but in the store, under "teamMissions": the
 * buttons dispatch a new step, and the selector brings it back for the next render. Closing is
 * left to the parent through `onClose`.
 */
import { tutorialSetStep } from "#chrome/tutorials/tutorial-actions.ts";
import { selectTutorialStep } from "#chrome/tutorials/ui-tutorial-state.ts";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { PaginationDots } from "#ui-kit/scrolling/pagination-dots.tsx";
import classes from "./team-tutorial.module.css";
import { WhatTeamsDo } from "./what-teams-do.tsx";

/** The pages after the first one: how teams rise, how they compete, and what they win. */
const pages = [
  { picture: "team-mission-points", screen: "screen2" },
  { picture: "team-league-points", screen: "screen3" },
  { picture: "team-bonus", screen: "screen4" },
] as const;

/** What teams are for, page by page. */
export function TeamTutorial({ onClose }: { onClose: () => void }) {
  const dispatch = useAppDispatch();
  const step = useAppSelector((state) => selectTutorialStep(state, "teamMissions"));
  // Returns a handler instead of dispatching at once, so `goTo(step + 1)` can stand in the markup
  // without changing the store during the render.
  const goTo = (tutorialStep: number) => () =>
    dispatch(tutorialSetStep({ type: "teamMissions", tutorialStep }));
  // Step 0 is the opening page, which is not in `pages`: `pages[-1]` is undefined, so
  // `WhatTeamsDo` is shown. Step 1 finds "screen2".
  const page = pages[step - 1];
  // With three entries the last step is 3, and the dots count four pages. From there on the main
  // button closes instead of going further.
  const isLast = step >= pages.length;
  return (
    <div className={classes.steps}>
      {page ? (
        <>
          <h1>{t(`overlays.teamMissionsNoMember.tutorial.${page.screen}.title`)}</h1>
          <div className={classes[page.picture]} />
          <p>
            <Markup text={`overlays.teamMissionsNoMember.tutorial.${page.screen}.text`} />
          </p>
        </>
      ) : (
        <WhatTeamsDo styleCSS="tutorial" />
      )}
      <div className={classes.controls}>
        <div>{step > 0 && <TouchClick styleCSS="round-smaller-back" onAction={goTo(step - 1)} />}</div>
        <Button styleCSS="medium" alternateKey="SPACEBAR" onAction={isLast ? onClose : goTo(step + 1)}>
          {t(isLast ? "common.letsgo" : "general.continue")}
        </Button>
        <div>
          <PaginationDots pagesCount={pages.length + 1} currentPage={step} />
        </div>
      </div>
    </div>
  );
}
