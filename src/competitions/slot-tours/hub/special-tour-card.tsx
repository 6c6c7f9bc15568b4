/*
 * Draws one special tour as a card with its picture, its price if it has one, and a line that
 * urges the player on. The card counts the seconds to the voucher's end and renders nothing once
 * they are used up, even if the tour is still in the list. The same seconds go down to Haste,
 * which picks between places left, a countdown and a date.
 */
import { formatDate } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { readServerDate } from "#core/time/server-dates.ts";
import { SECONDS_PER_DAY } from "#core/time/time-constants.ts";
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { Placeholder } from "#lobby/cards/decorations/placeholder.tsx";
import { useSeenVoucher } from "#shop/vouchers/use-seen-voucher.ts";
import { VoucherSelectors } from "#shop/vouchers/voucher-selectors.ts";
import { TicketAmount } from "#ui-kit/amounts/ticket-amount.tsx";
import { ShrinkAnimation } from "#ui-kit/controls/shrink-animation.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { GoldenFrame } from "#ui-kit/frames/golden-frame.tsx";
import { CachedBackground } from "#ui-kit/pictures/cached-background.tsx";
import { CountdownView } from "#ui-kit/status/countdown-view.tsx";
import { useSecondsUntil } from "#ui-kit/status/use-seconds-until.ts";
import type { SpecialTour } from "../slot-tour-selectors.ts";
import classes from "./special-tour-card.module.css";

/** More places than that are no reason to hurry. */
const MAX_SPOTS_SHOWN = 1000;

/** A tour that the player has a voucher for. It goes when the voucher ends. */
export function SpecialTourCard({
  specialTour,
  onAction,
}: {
  specialTour: SpecialTour;
  onAction: () => void;
}) {
  const { id, title, tourCardUrl, ticketCost, expiresAt, voucherId } = specialTour;
  // Runs as soon as the card is rendered, without a tap. Like the countdown hook it must stay
  // above the early return, since React needs the same hooks in the same order on each render.
  useSeenVoucher(voucherId);
  // The name is built from the end time and not from the tour, so cards that end at the same
  // moment use the same name.
  const secondsRemaining = useSecondsUntil(expiresAt, `SPECIAL_TOUR_${expiresAt}`);
  if (secondsRemaining <= 0) return null;
  return (
    <div className={classes.container}>
      <ShrinkAnimation styleCSS="shrink-brightness-active">
        <GoldenFrame>
          <div className={classes.sizeable}>
            <CachedBackground
              styleCSS="round-corners"
              src={tourCardUrl ?? undefined}
              cachePath={replaceToken(ImageCachePaths.SLOT_TOUR_ICON, "tourId", id)}
              placeholder={<Placeholder title={title} />}
            />
            <TouchClick nodeName="span" preventMouseMoveClicks onAction={onAction} />
          </div>
        </GoldenFrame>
        {ticketCost > 0 && (
          <div className={classes.price}>
            <TicketAmount value={ticketCost} />
          </div>
        )}
      </ShrinkAnimation>
      <Haste tourId={id} expiresAt={expiresAt} secondsRemaining={secondsRemaining} />
    </div>
  );
}

/**
 * The tour's id serves to find the voucher. The seconds are handed in by the card, so Haste needs
 * no countdown of its own.
 */
interface HasteProps {
  tourId: number;
  expiresAt: number;
  secondsRemaining: number;
}

/** The few places that are left, or the time. */
function Haste({ tourId, expiresAt, secondsRemaining }: HasteProps) {
  // The voucher is looked up again by tour, as the card's props carry its id but not its usage
  // numbers. If there is none, both numbers are undefined and the time is shown.
  const voucher = useAppSelector((state) => VoucherSelectors.selectSlotTourVouchers(state).get(tourId));
  const { maxUsageCount, usageCount } = voucher ?? {};
  // A maximum that is missing or 0 counts as no limit on places and gives 0 here, which leads on
  // to the time. A missing usage count is taken as none used.
  const spotsLeft = maxUsageCount ? maxUsageCount - (usageCount ?? 0) : 0;
  // Both ends matter: 480 or exactly 1000 places are shown, 5000 are not. With 0 or fewer left the
  // line falls back to the time as well.
  if (spotsLeft > 0 && spotsLeft <= MAX_SPOTS_SHOWN) {
    return (
      <div className={classes.availability}>
        {t("overlays.slotTours.hub.specialTour.limit", { number: spotsLeft })}
      </div>
    );
  }
  // Exactly one day left already shows the countdown; anything longer shows the date on which the
  // voucher ends.
  return secondsRemaining <= SECONDS_PER_DAY ? (
    <div className={classes.countdown}>
      <CountdownView secondsRemaining={secondsRemaining} />
    </div>
  ) : (
    <div className={classes.expiration}>
      <span className={classes["timer-icon"]} />
      {formatDate(readServerDate(expiresAt))}
    </div>
  );
}
