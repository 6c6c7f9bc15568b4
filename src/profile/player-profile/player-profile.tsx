/*
 * Draws the navigation and, with it, the content of one tab. Which tab that is comes from the UI
 * state in the store, so the choice doesn't depend on this component staying mounted. Switching
 * unmounts the former content together with its local state. Closing hides the overlay under the
 * userId it was given.
 */
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { Friends } from "#friends/friends.tsx";
import { ScreenshotGallery } from "#friends/screenshots/gallery/gallery.tsx";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Background } from "#ui-kit/frames/background.tsx";
import { AvatarsTab } from "../avatars/avatars-tab.tsx";
import { Navigation } from "./navigation.tsx";
import classes from "./player-profile.module.css";
import { ProfileBoxes } from "./profile-boxes.tsx";

/** The player's own profile, with all that belongs to the player. */
export default function PlayerProfile({ userId, isInEnterTransition }: OverlayProps<"player-profile">) {
  const dispatch = useAppDispatch();
  // The tab is matched against four names below; with any other value the navigation would stand
  // alone on the background.
  const tab = useAppSelector((state) => selectUi(state).get("navigationTab").playerProfile);
  return (
    <Background styleCSS="brown">
      <Navigation
        activeTab={tab}
        onClose={() => dispatch(UiActions.hideOverlay("player-profile", { userId }))}
      />
      {tab === "profile" && (
        <div className={classes.profile}>
          <ProfileBoxes userId={userId} viewType="overlay" />
        </div>
      )}
      {tab === "friends" && <Friends isInEnterTransition={isInEnterTransition} />}
      {tab === "avatars" && <AvatarsTab />}
      {tab === "screenshot_gallery" && <ScreenshotGallery isInEnterTransition={isInEnterTransition} />}
    </Background>
  );
}
