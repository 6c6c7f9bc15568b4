/*
 * Draws a touchable icon with the ticket balance beside it. A touch goes from TouchClick through
 * the wrapper's setter and comes back as shouldShowTouchAnimation, which makes the icon shrink,
 * while the click itself goes to the caller's onAction.
 */
import { useAppSelector } from "#core/store/hooks.ts";
import { BonusNotification } from "#ui-kit/amounts/bonus-notification.tsx";
import { Tickets } from "#ui-kit/balance/tickets.tsx";
import { ShrinkAnimation } from "#ui-kit/controls/shrink-animation.tsx";
import { type TouchAnimation, withTouchAnimation } from "#ui-kit/controls/touch-animation.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { SlotTourSelectors } from "./slot-tour-selectors.ts";
import classes from "./slot-tours-with-tickets.module.css";

/** The way to the slot tours, and the tickets for them. */
export const QuilloraSlotToursWithTickets = withTouchAnimation(SlotToursWithTickets);

/**
 * Stays a function declaration because the export above uses it before this line is reached, which
 * works by hoisting.
 */
function SlotToursWithTickets({
  onAction,
  shouldShowTouchAnimation,
  setShouldShowTouchAnimation,
}: TouchAnimation & { onAction: () => void }) {
  // A locked feature swaps the icon and hides the tickets, but a click still reaches onAction.
  const isLocked = useAppSelector(SlotTourSelectors.isFeatureLocked);
  const hasBonus = useAppSelector(SlotTourSelectors.hasBonus);
  return (
    <TouchClick
      nodeName="div"
      sound="button"
      onAction={onAction}
      touchAnimationCallback={setShouldShowTouchAnimation}
    >
      <div className={classes.container}>
        <ShrinkAnimation styleCSS={shouldShowTouchAnimation ? "shrink-transparent" : "idle"}>
          <div className={classes[isLocked ? "icon-locked" : "icon"]}>
            {hasBonus && <BonusNotification styles={classes} />}
          </div>
        </ShrinkAnimation>
        {!isLocked && <Tickets styleCSS="top-bar" />}
      </div>
    </TouchClick>
  );
}
