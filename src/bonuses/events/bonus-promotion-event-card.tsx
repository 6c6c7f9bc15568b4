/*
 * Shows a running promotion with its badge, the time left and a button that leads to the bonus it
 * improves. The promotion's bonusType chooses the button's text and target from a table; a type
 * that isn't listed leads to the timed bonus. The remaining seconds come from endingAt, which the
 * selector took from the promotion's availability.
 */
import { t } from "#core/i18n/i18n.ts";
import { getFeaturedSkyscraperText } from "#core/i18n/text-builders.ts";
import type { PlainTextKey } from "#core/i18n/text-keys.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { AppDispatch } from "#core/store/root-state.ts";
import { replaceToken } from "#core/utils/app-utils.ts";
import { lookUp } from "#core/utils/shapes.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { TeamUiThunks } from "#teams/team-ui-thunks.ts";
import { useSecondsUntil } from "#ui-kit/status/use-seconds-until.ts";
import { BonusSelectors } from "../bonus-selectors.ts";
import { BonusPromotionBadge } from "./bonus-promotion-badge.tsx";
import type { CurrentBonusPromotion } from "./bonus-promotion-selectors.ts";
import { ButtonWithHeadline } from "./button-with-headline.tsx";
import { EventCard } from "./event-card.tsx";

/**
 * What the button says and where it leads. The ways are made outside the component, where no hook
 * can run, so open is handed dispatch at the tap.
 */
interface Way {
  text: PlainTextKey;
  open: (dispatch: AppDispatch) => void;
}

/** It can be collected, or counts down. */
const toTimedBonus = (isClaimable: boolean): Way => ({
  text: isClaimable ? "overlays.events.skyscraper.timeBonus.credits.button" : "common.timedBonus",
  // The overlay is the same whether or not the bonus can be claimed; only the text differs.
  open: (dispatch) => dispatch(UiActions.showOverlay("timed-bonus")),
});

/** To where the player gets the better bonus, by its type. */
const ways: Record<string, Way> = {
  level_up: {
    text: "overlays.events.skyscraper.levelUp.credits.button",
    open: (dispatch) => dispatch(UiActions.showPopup("xp")),
  },
  team_mission: {
    text: "overlays.events.skyscraper.teamMission.credits.button",
    open: (dispatch) => dispatch(TeamUiThunks.showTeamOverlay("mission")),
  },
};

/** A bonus pays more or comes sooner for a while. */
export function BonusPromotionEventCard({ promotion }: { promotion: CurrentBonusPromotion }) {
  const { id, imageUrl, bonusType, type, percentage, endingAt } = promotion;
  const dispatch = useAppDispatch();
  // The id in the key keeps the countdowns of several promotions apart.
  const secondsRemaining = useSecondsUntil(endingAt, `BONUS_PROMOTION_${id}`);
  // Read for each type of bonus, though only the fallback uses it: a hook mustn't depend on a
  // condition.
  const isTimedBonusClaimable = useAppSelector(BonusSelectors.isTimedBonusClaimable);
  // "level_up" finds its entry and opens the popup. "timed" has none, so the claim state decides
  // on the text.
  const { text, open } = lookUp(ways, bonusType) ?? toTimedBonus(isTimedBonusClaimable);
  const cachePath = replaceToken(ImageCachePaths.BONUS_PROMOTIONS_IMAGE, "bonusPromotionId", id);
  return (
    <EventCard image={{ url: imageUrl, cachePath }}>
      <BonusPromotionBadge type={type} percentage={percentage} />
      <ButtonWithHeadline
        text={t(text)}
        headline={getFeaturedSkyscraperText(secondsRemaining)}
        onAction={() => open(dispatch)}
      />
    </EventCard>
  );
}
