/*
 * Shows the partner apps with the benefits of linking them, and fetches the list anew on each
 * opening. Content draws from the store, while its own answer state only tells how the request
 * stands. Apps that are already known therefore appear at once and stay if the request fails; the
 * loader and the warnings are for an empty list. The title bar lies outside Content, so the player
 * can close the overlay in each of these states.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from "react";
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { shouldShowMobileOnlyHint } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Background } from "#ui-kit/frames/background.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { WarningContent } from "#ui-kit/status/warning-content.tsx";
import { TitleBar } from "#ui-kit/title-bars/title-bar.tsx";
import { VipLogo } from "#vip/badges/vip-logo.tsx";
import { selectCurrentStatus } from "#vip/vip-state.ts";
import { AppList } from "./app-list.tsx";
import classes from "./partner-apps-overlay.module.css";
import { selectPartnerAppsEntities } from "./partner-apps-state.ts";
import { fetchPartnerApps } from "./partner-apps-thunks.ts";
import { useSelectMirnPercent } from "./use-select-mirn-percent.ts";

/** The house's other apps, and what the player has of linking them. */
export default function PartnerAppsOverlay() {
  const dispatch = useAppDispatch();
  return (
    <Background styleCSS="quivara">
      <TitleBar currencyType="credits" onClose={() => dispatch(UiActions.hideOverlay("partner-apps"))}>
        {t("overlays.partnerApps.title")}
      </TitleBar>
      <Content />
    </Background>
  );
}

function Content() {
  const dispatch = useAppDispatch();
  const partnerApps = useAppSelector(selectPartnerAppsEntities);
  const isForMobilesOnly = useAppSelector(shouldShowMobileOnlyHint);
  // Starts as awaited, which makes the effect below send the first request. The retry button sets
  // it back to awaited, and the same effect sends the next one.
  const [answer, setAnswer] = useState<"awaited" | "here" | "lost">("awaited");
  // The player may have linked some since the last time.
  const load = useEffectEvent(() =>
    dispatch(fetchPartnerApps()).then(
      () => setAnswer("here"),
      () => setAnswer("lost"),
    ),
  );
  // load is an effect event and so no dependency: only a change of the answer runs this again.
  useEffect(() => {
    // The effect also runs when the answer turns to here or lost, and must not fetch again then.
    if (answer === "awaited") load();
  }, [answer]);

  // Asks the store first: with apps at hand, neither a running nor a failed request hides them.
  if (!partnerApps.length) {
    if (answer === "awaited") return <LoaderContent />;
    // Two kinds of empty: a lost answer can be retried, while an answer that arrived without apps
    // offers no retry.
    return answer === "lost" ? (
      <WarningContent
        messageKey="overlays.partnerApps.error"
        buttonTextKey="warning.retry"
        onAction={() => setAnswer("awaited")}
      />
    ) : (
      <WarningContent messageKey="overlays.partnerApps.notAvailable" />
    );
  }
  // The text at the bottom depends on shouldShowMobileOnlyHint, which is read above the early
  // returns because hooks must run in the same order on each render.
  return (
    <VerticallyCenteredBox styleCSS="with-title-bar">
      <h1 className={classes.headline}>
        {t("overlays.partnerApps.headline")}
        <TooltipPosition type="PARTNER_APPS_TITLE">
          <span className={classes.questionmark} />
        </TooltipPosition>
      </h1>
      <Benefits />
      <div className={classes["dividing-line"]} />
      <AppList partnerApps={partnerApps} />
      <p className={classes.thanks}>
        {t(isForMobilesOnly ? "overlays.partnerApps.infoTextBrowser" : "overlays.partnerApps.infoText")}
      </p>
    </VerticallyCenteredBox>
  );
}

/**
 * Sets two benefits side by side: the percentage on the daily bonus, and the VIP status.
 */
function Benefits() {
  // The same percentage goes to the figure and to its tooltip, so both name the same number.
  const percent = useSelectMirnPercent();
  const status = useAppSelector(selectCurrentStatus);
  // A plain function that is called while rendering, not a component: it gives both boxes the same
  // frame, and hooks belong outside it.
  const benefit = (figure: ReactNode, text: string, explanation: ReactNode) => (
    <div className={classes.benefit}>
      {figure}
      <p>{text}</p>
      {explanation}
    </div>
  );
  return (
    <div className={classes.benefits}>
      {benefit(
        <div className={classes["partner-apps"]}>{t("common.plusPercent", { percent })}</div>,
        t("overlays.partnerApps.dailyBonusBox.text"),
        <TooltipPosition type="PARTNER_APPS_DAILY_BONUS" data={{ percent }}>
          <span className={classes.questionmark} />
        </TooltipPosition>,
      )}
      {benefit(
        <VipLogo status={status} />,
        t("overlays.partnerApps.vipBox.text"),
        <TooltipPosition type="PARTNER_APPS_VIP">
          <span className={classes.questionmark} />
        </TooltipPosition>,
      )}
    </div>
  );
}
