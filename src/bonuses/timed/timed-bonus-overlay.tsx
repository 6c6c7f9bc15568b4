/*
 * Draws the frame of the timed bonus and picks what stands in it. Opening dispatches one fetch,
 * and both components read the bonus from the store by themselves, so an answer that changes it
 * redraws them without props in between. The content is a loader, the bonus, or a warning whose
 * button asks for the bonus to be configured again.
 */
import { useEffect } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Background } from "#ui-kit/frames/background.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { WarningContent } from "#ui-kit/status/warning-content.tsx";
import { TitleBar } from "#ui-kit/title-bars/title-bar.tsx";
import { BonusClaims } from "../bonus-claims-thunks.ts";
import { BonusSelectors } from "../bonus-selectors.ts";
import { TimedBonusContent } from "./timed-bonus-content.tsx";
import { selectIsTimedBonusLoading } from "./ui-bonuses-state.ts";

/** The bonus that comes back after a while. The fair lights up when it is there. */
export default function TimedBonusOverlay() {
  const dispatch = useAppDispatch();
  const claimState = useAppSelector((state) => BonusSelectors.timed(state)?.claimState);
  // A claim under way still counts as ready, so the background doesn't change back while the
  // answer is awaited. Without a bonus the state is undefined and the plain background shows.
  const isReady = claimState === "CLAIMABLE" || claimState === "CLAIMING";
  // Nobody tells of a friend who has stopped playing.
  useEffect(() => void dispatch(BonusClaims.fetch()), [dispatch]);
  return (
    <Background styleCSS={isReady ? "funfair-daily-bonus" : "funfair"}>
      <TitleBar currencyType="credits" onClose={() => dispatch(UiActions.hideOverlay("timed-bonus"))}>
        {t("common.timedBonus")}
      </TitleBar>
      <Content />
    </Background>
  );
}

function Content() {
  const dispatch = useAppDispatch();
  const bonus = useAppSelector(BonusSelectors.timed);
  const isLoading = useAppSelector(selectIsTimedBonusLoading);
  // This comes before the look at the bonus: while loading is set, the loader hides even a bonus
  // that is already in the store.
  if (isLoading) return <LoaderContent />;
  if (bonus) return <TimedBonusContent bonus={bonus} />;
  return (
    <WarningContent
      messageKey="overlays.timedBonus.error"
      buttonTextKey="overlays.timedBonus.errorButton"
      onAction={() => dispatch(BonusClaims.reconfigureTimedBonus({ shouldShowLoader: true }))}
    />
  );
}
