/*
 * Shows a mystery with the time left to find it and marks its voucher as seen as soon as the card
 * is mounted. The headline waits until wasVoucherSeen is true, so a card may first appear without
 * a time. A tap goes through EventsThunks, which looks for the game before it shows it.
 */
import { useEffect } from "react";
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import { t } from "#core/i18n/i18n.ts";
import { getFeaturedSkyscraperText } from "#core/i18n/text-builders.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UserVouchers } from "#shop/vouchers/user-vouchers-thunks.ts";
import { useCountdown } from "#ui-kit/status/use-countdown.ts";
import { MysteryCountdownKeys } from "../mysteries/mysteries-records.ts";
import type { ActiveMystery } from "../mysteries/mysteries-selectors.ts";
import { ButtonWithHeadline } from "./button-with-headline.tsx";
import { EventCard } from "./event-card.tsx";
import { EventsThunks } from "./events-thunks.ts";

/** Leads to the game in which a bonus is hidden. Its time runs once the player has seen it. */
export function MysteryEventCard({ mystery }: { mystery: ActiveMystery }) {
  const { gameId, expiresAt, voucherId, wasVoucherSeen } = mystery;
  const dispatch = useAppDispatch();
  // Runs even while the headline is hidden, because a hook can't be skipped.
  const secondsRemaining = useCountdown({
    countdownKey: MysteryCountdownKeys.getCountdownKey(mystery),
    initialValue: calculateSecondsUntil(expiresAt, true),
  });
  // Marking changes the store, so it belongs in an effect and not in the render. It runs again
  // only for another voucher.
  useEffect(() => {
    dispatch(UserVouchers.setVoucherSeen(voucherId));
  }, [dispatch, voucherId]);
  return (
    <EventCard image="mystery">
      <ButtonWithHeadline
        text={t("common.findNow")}
        headline={wasVoucherSeen && secondsRemaining > 0 && getFeaturedSkyscraperText(secondsRemaining)}
        onAction={() => dispatch(EventsThunks.showMysteryGame(gameId))}
      />
    </EventCard>
  );
}
