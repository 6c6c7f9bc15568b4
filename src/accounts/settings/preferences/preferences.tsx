/*
 * Renders the settings overlay: a title bar whose close button hides the overlay, and beneath it
 * either a loader or the boxes in two columns. `isInEnterTransition` alone chooses between the
 * two, so the boxes mount, and run their selectors, only after the transition. They get no props
 * from here. Whether a box has anything to show is settled inside it, as `PrivacyBox` does by
 * rendering nothing.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Background } from "#ui-kit/frames/background.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { Scroller } from "#ui-kit/scrolling/scroller.tsx";
import { TitleBar } from "#ui-kit/title-bars/title-bar.tsx";
import { AccountBox } from "./account/account-box.tsx";
import { AppInfo } from "./app-info.tsx";
import { ExternalLinks } from "./external-links.tsx";
import { FeedbackBox } from "./feedback-box.tsx";
import { LanguageBox } from "./language-box.tsx";
import { Notifications } from "./notifications.tsx";
import { BigWinBox, SoundBox } from "./preference-boxes.tsx";
import classes from "./preferences.module.css";
import { PrivacyBox } from "./privacy-box.tsx";
import { ResponsibleGamingBox } from "./responsible-gaming-box.tsx";

/** The settings. They come once the screen stands, so that it slides in smoothly. */
export default function Preferences({ isInEnterTransition }: OverlayProps<"preferences">) {
  const dispatch = useAppDispatch();
  return (
    <Background styleCSS="grey">
      <TitleBar styleCSS="yellow" onClose={() => dispatch(UiActions.hideOverlay("preferences"))}>
        {t("overlays.preferences.title")}
      </TitleBar>
      {isInEnterTransition ? <LoaderContent /> : <PreferencesColumns />}
    </Background>
  );
}

/**
 * A component of its own, so that no box is mounted while the loader stands in its place.
 * `AppInfo` is outside the columns but inside the scroller, so it comes after both and scrolls
 * with them.
 */
const PreferencesColumns = () => (
  <Scroller>
    <div className={classes.columns}>
      <div className={classes.left}>
        <SoundBox />
        <Notifications />
        <BigWinBox />
        <FeedbackBox />
        <PrivacyBox />
        <ResponsibleGamingBox />
      </div>
      <div className={classes.right}>
        <AccountBox />
        <LanguageBox />
        <ExternalLinks />
      </div>
    </div>
    <AppInfo />
  </Scroller>
);
