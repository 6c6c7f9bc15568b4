/*
 * Draws the highlighted button that unlocks the next level of a bundle, with a text that depends
 * on the price. The bundle tells whether all its levels are free, the player's details tell the
 * next level and its cost. A tap hands over just the bundle id, so the level isn't chosen here.
 */
import { lateBubble } from "#chrome/highlights/late-bubble.tsx";
import { WithHighlight } from "#chrome/highlights/with-highlight.tsx";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { TicketAmount } from "#ui-kit/amounts/ticket-amount.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { HighrollerBundleRules } from "../highroller-bundle-records.ts";
import { selectHighrollerBundleById, selectIsUnlockingInProgress } from "../highroller-bundles-state.ts";
import { HighrollerBundleActions } from "../highroller-bundles-thunks.ts";
import { useGetUserHighrollerBundleDetails } from "../highroller-hooks.ts";

const UnlockBundleButtonHighlight = lateBubble(
  async () =>
    (await import("#chrome/highlights/bubbles/highroller-highlights.tsx")).UnlockBundleButtonHighlight,
);

/** Opens the next level of a bundle. Once all are open, there is no button. */
export function UnlockNextLevelButton({ highrollerBundleId }: { highrollerBundleId: number }) {
  const dispatch = useAppDispatch();
  // One flag serves all bundles, so each such button on screen takes the loading style while any
  // unlocking runs.
  const isUnlocking = useAppSelector(selectIsUnlockingInProgress);
  const details = useGetUserHighrollerBundleDetails(highrollerBundleId);
  const bundle = useAppSelector(selectHighrollerBundleById(highrollerBundleId));
  // Covers an unknown bundle, missing details and the top level, where the next one is undefined.
  // It comes after the hooks, whose number must not change between renders.
  if (!bundle || !details?.nextHighrollerLevel) return null;
  const { nextHighrollerLevel: number, nextLevelTicketsPrice } = details;

  // The order matters, because a wholly free bundle also has a price of 0. With levelTickets [0,
  // 0] the first text is used; with [0, 20] level 1 gets the text without a price, and level 2 the
  // one with 20 tickets.
  const describe = () => {
    if (HighrollerBundleRules.areAllLevelsFree(bundle)) {
      return t("overlays.highrollerRooms.onboardingScreen3.establishedPlayers.cta");
    }
    if (!nextLevelTicketsPrice) return t("overlays.highrollerRooms.levelChoice.allPlayers.cta", { number });
    return (
      <Markup
        text="overlays.highrollerRooms.levelChoice.unlock.allPlayers.cta"
        values={{ number }}
        spans={{
          ticketsNumber: () => <TicketAmount key="tickets" styleCSS="noble" value={nextLevelTicketsPrice} />,
        }}
      />
    );
  };
  return (
    <WithHighlight
      type="UNLOCK_HIGHROLLER_BUNDLE_BUTTON"
      highlightContentComponent={UnlockBundleButtonHighlight}
    >
      <Button
        styleCSS={isUnlocking ? "small-loading" : "small"}
        onAction={() => dispatch(HighrollerBundleActions.unlockNextLevel(highrollerBundleId))}
      >
        {describe()}
      </Button>
    </WithHighlight>
  );
}
