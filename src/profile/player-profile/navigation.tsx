/*
 * Draws the title bar with the tabs of the player's own profile. The active tab comes in as a
 * prop, and a tap only dispatches changeNavigationTab, so nothing here remembers the choice. The
 * counters for friend requests and new avatars come from the store, and the avatars tab is wrapped
 * so that a highlight can point at it. The screenshot gallery also loads its pinwall when first
 * opened.
 */
import { useRef } from "react";
import { PlayerProfileAvatarsTabHighlight } from "#chrome/highlights/bubbles/profile-highlights.tsx";
import { selectCurrent } from "#chrome/highlights/highlights-state.ts";
import { WithHighlight } from "#chrome/highlights/with-highlight.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { ScreenshotThunks } from "#friends/screenshots/screenshot-thunks.ts";
import type { NavigationTabs } from "#overlays/ui-records.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { ProfileStarIcon } from "#ui-kit/avatars/profile-star-icon.tsx";
import { UserProfileImage } from "#ui-kit/avatars/user-profile-image.tsx";
import { IconSolid } from "#ui-kit/badges/icon-solid.tsx";
import { NotificationCounter } from "#ui-kit/badges/notification-counter.tsx";
import type { NavigationTabsLook } from "#ui-kit/title-bars/navigation-tabs.tsx";
import { NavigationTitleBar } from "#ui-kit/title-bars/navigation-title-bar.tsx";
import { ToggleTabButton } from "#ui-kit/title-bars/toggle-tab-button.tsx";
import { AvatarSelectors } from "../avatars-state.ts";
import { selectCurrentUser } from "../current-user-state.ts";
import { isLegendaryLevel } from "../legendary-levels.ts";
import classes from "./navigation.module.css";

type Tab = NavigationTabs["playerProfile"];

/**
 * The names go by position, so they must follow the order of the buttons in Navigation. A tab that
 * isn't listed gives undefined, and no look is set.
 */
const looks: Partial<Record<Tab, NavigationTabsLook>> = {
  profile: "first-tab",
  friends: "second-tab",
  avatars: "third-tab",
  screenshot_gallery: "fourth-tab",
};

/** The tabs of the player's own profile. */
export function Navigation({ activeTab, onClose }: { activeTab: Tab; onClose: () => void }) {
  const dispatch = useAppDispatch();
  const { levelId } = useAppSelector(selectCurrentUser);
  const requestsCount = useAppSelector((state) => state.get("friends").get("requestsCount"));
  // Unknown capabilities count as none, and the gallery's tab is left out. As it is the last one,
  // the looks of the others still fit.
  const canTakeScreenshots = useAppSelector(selectSystem).capabilities?.takingLocalScreenshots;
  // Gives a handler and dispatches nothing yet, which is why openGallery has to call the result
  // once more.
  const choose = (tab: Tab) => () =>
    dispatch(UiActions.changeNavigationTab({ target: "playerProfile", tab }));

  // Whoever opens the profile at the gallery has asked for the pinwall, or comes back from one of its pictures.
  const isPinwallFetched = useRef(activeTab === "screenshot_gallery");
  // The ref takes activeTab only at the first render and lasts as long as the bar is mounted, so
  // the pinwall is fetched from here at most once in that time. It is set without waiting for the
  // fetch, so a failed one isn't repeated by another tap.
  const openGallery = () => {
    if (!isPinwallFetched.current) dispatch(ScreenshotThunks.fetchUploadedScreenshots());
    isPinwallFetched.current = true;
    choose("screenshot_gallery")();
  };
  return (
    <NavigationTitleBar activeTabCSS={looks[activeTab]} onClose={onClose}>
      <ToggleTabButton textKey="popups.profile.title" onAction={choose("profile")}>
        <ProfileStarIcon styleCSS="small" isLegendary={isLegendaryLevel(levelId)} />
      </ToggleTabButton>
      <ToggleTabButton textKey="overlays.friends.title" onAction={choose("friends")}>
        <span className={classes.friends} />
        <NotificationCounter count={requestsCount} styles={classes} />
      </ToggleTabButton>
      <div>
        <AvatarsTabButton onAction={choose("avatars")} />
      </div>
      {canTakeScreenshots && (
        <ToggleTabButton textKey="overlays.screenshotPinwall.tab" onAction={openGallery}>
          <span className={classes.pin}>
            <IconSolid styleCSS="pin" />
          </span>
        </ToggleTabButton>
      )}
    </NavigationTitleBar>
  );
}

function AvatarsTabButton({ onAction }: { onAction: () => void }) {
  const { avatarUrl } = useAppSelector(selectCurrentUser);
  const newAvatarsCount = useAppSelector(AvatarSelectors.selectNewAvatarsCount);
  // The same type is shown and hidden by promptName. It has to agree there, here and in
  // WithHighlight, or the tab would lose its highlighted style or its bubble.
  const isHighlighted = useAppSelector(
    (state) => selectCurrent(state)?.type === "PLAYER_PROFILE_AVATARS_TAB",
  );
  return (
    <WithHighlight
      type="PLAYER_PROFILE_AVATARS_TAB"
      highlightContentComponent={PlayerProfileAvatarsTabHighlight}
    >
      <div className={classes[isHighlighted ? "highlighted-tab" : "tab"]}>
        <ToggleTabButton textKey="overlays.avatars.title" onAction={onAction}>
          <span className={classes.avatar}>
            <UserProfileImage imageData={{ kind: "AvatarData", avatarUrl }} />
          </span>
          <NotificationCounter count={newAvatarsCount} styles={classes} />
        </ToggleTabButton>
      </div>
    </WithHighlight>
  );
}
