/*
 * Shows the credits that a tour brings and what the player can do about them right now. A bonus in
 * the view means that the tour is over and puts up the claim button. Without one, the store's
 * `isEnding` flag chooses between a loading button and the multiplier with the way to end the tour
 * early.
 */
import { formatDate } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import type { PlainTextKey } from "#core/i18n/text-keys.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { readServerDate } from "#core/time/server-dates.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { TextClick } from "#ui-kit/controls/text-click.tsx";
import type { TourView } from "../slot-tour-selectors.ts";
import { TourLife } from "../tour-life-thunks.ts";
import classes from "./bonus-area.module.css";
import { Multiplier } from "./multiplier.tsx";

/** From there on the amount needs smaller letters. */
const LARGE_CREDITS = 1e12;

/**
 * Only an explicit `false` counts as failed, so a bonus without a `completed` flag gets the text
 * for success.
 */
const chooseDescription = ({ bonus }: TourView): PlainTextKey => {
  if (!bonus) return "overlays.slotTours.map.claimButton.message.ongoing";
  return bonus.completed === false
    ? "overlays.slotTours.map.claimButton.message.failed"
    : "overlays.slotTours.map.claimButton.message.completed";
};

/** What the tour brings: it grows with each goal, and waits at the end. */
export function BonusArea({ view }: { view: TourView }) {
  const dispatch = useAppDispatch();
  const isEnding = useAppSelector((state) => state.get("slotTours").isEnding);
  const { goals, bonus, userTour } = view;
  // The multiplier is drawn from 1 on, because it looks up its class at `step - 1` and 0 would
  // miss the list.
  const goalsCompleted = goals.filter(({ completed }) => completed).length;
  // The bonus goes before the running amount. With `||` a zero falls through too: a bonus of 0
  // credits shows `currentBonusAmount`, and 0 if there is none.
  const credits = bonus?.credits || userTour?.currentBonusAmount || 0;
  return (
    <div className={classes[credits < LARGE_CREDITS ? "button" : "button-small-credits"]}>
      <div className={classes.description}>{t(chooseDescription(view))}</div>
      <div className={classes.bonus}>
        <CreditsWithCoin credits={credits} styleCSS="big-coin" />
        {bonus && (
          <Button
            styleCSS={bonus.claimState === "CLAIMING" ? "big-loading" : "big"}
            onAction={() => dispatch(TourLife.collectBonus(bonus))}
          >
            {t("common.claim")}
          </Button>
        )}
        {!bonus && isEnding && <Button styleCSS="big-loading" />}
        {!bonus && !isEnding && goalsCompleted > 0 && <Multiplier step={goalsCompleted} />}
      </div>
      {!bonus && !isEnding && userTour && (
        <div className={classes.expiration}>
          {t("overlays.slotTours.map.expireDate", { date: formatDate(readServerDate(userTour.expiresAt)) })}
          <TextClick onAction={() => dispatch(UiActions.showPopup("end-slot-tour-confirmation"))}>
            {t("overlays.slotTours.map.endTour")}
          </TextClick>
        </div>
      )}
    </div>
  );
}
