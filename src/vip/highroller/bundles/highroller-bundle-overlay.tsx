/*
 * Shows one bundle full screen: the player's level as a badge, the games, a switch for playing at
 * the highest level and the button for the next level. The details of the bundle decide what is
 * drawn; until there are any, only the frame with balance, info and close button appears. The
 * games are wrapped in a loader that fetches those the store lacks, while the switch writes its
 * choice straight to the bundles' state.
 */
import type { ReactNode } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { selectGamesEntities } from "#lobby/state/game-state.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Tickets } from "#ui-kit/balance/tickets.tsx";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { Loaded } from "#ui-kit/loading/loaded.tsx";
import { CheckboxWithLabel } from "#ui-kit/toggles/checkbox-with-label.tsx";
import {
  HighrollerBundlesSlice,
  selectIsUnlockingInProgress,
  selectShouldPlayHighestLevel,
} from "../highroller-bundles-state.ts";
import { useGetUserHighrollerBundleDetails } from "../highroller-hooks.ts";
import { HighrollerBadge } from "../marks/highroller-badge.tsx";
import { BundleGamesList } from "./bundle-games-list.tsx";
import classes from "./highroller-bundle.module.css";
import { UnlockNextLevelButton } from "./unlock-next-level-button.tsx";

/** The games of a bundle, and the way to its next level. */
export default function HighrollerBundleOverlay({ highrollerBundleId }: OverlayProps<"highroller-bundle">) {
  const dispatch = useAppDispatch();
  // May be undefined, so the badge falls back to level 0 and the rest waits. The switch needs a
  // level above 0 as well: with nothing unlocked there is no highest level to play at.
  const details = useGetUserHighrollerBundleDetails(highrollerBundleId);
  const isUnlockingInProgress = useAppSelector(selectIsUnlockingInProgress);
  return (
    <Background styleCSS="highroller-bundle">
      <div className={classes.light} />
      <div className={classes.header}>
        <HighrollerBadge type="overlay-header" highrollerLevel={details?.highrollerLevel ?? 0} />
      </div>
      <Tickets styleCSS="highroller-bundles" />
      <div className={classes.info}>
        <TouchClick
          styleCSS="round-smaller-info"
          onAction={() => dispatch(UiActions.showPopup("highroller-bundle-info"))}
        />
      </div>
      <CloseButton
        styleCSS="overlay"
        shouldUseSimpleButton
        onAction={() => dispatch(UiActions.hideOverlay("highroller-bundle", { highrollerBundleId }))}
      />
      {details && (
        <>
          <div className={classes.content}>
            <LoadedGames gameIds={details.gameIds}>
              <BundleGamesList {...details} isUnlockingInProgress={isUnlockingInProgress} />
            </LoadedGames>
          </div>
          {details.highrollerLevel > 0 && <HighestLevelSwitch />}
          <div className={classes.unlock}>
            <UnlockNextLevelButton highrollerBundleId={highrollerBundleId} />
          </div>
        </>
      )}
    </Background>
  );
}

function HighestLevelSwitch() {
  const dispatch = useAppDispatch();
  // The store holds the state of the checkbox. A change dispatches the opposite of the value last
  // rendered and doesn't read the event.
  const isOn = useAppSelector(selectShouldPlayHighestLevel);
  const { setShouldPlayHighestLevel } = HighrollerBundlesSlice.actions;
  return (
    <div className={classes["set-level"]}>
      <CheckboxWithLabel
        id="playHighestLevel"
        styleCSS="checkbox-small"
        checked={isOn}
        onChange={() => dispatch(setShouldPlayHighestLevel({ shouldPlayHighestLevel: !isOn }))}
      >
        {t("overlays.highrollerRooms.levelChoice.allPlayers.setLevel")}
      </CheckboxWithLabel>
    </div>
  );
}

/** The lobby has loaded those games that it shows. The others join them as they come. */
function LoadedGames({ gameIds, children }: { gameIds: readonly number[]; children: ReactNode }) {
  const dispatch = useAppDispatch();
  const known = useAppSelector(selectGamesEntities);
  // Only these are requested, so games that the store has already aren't fetched again. The list
  // shrinks by itself as games arrive, since it is worked out anew on each render.
  const missingIds = gameIds.filter((gameId) => !known[gameId]);
  // One known game is enough to show the list. With 5 games of which 3 are missing, 3 < 5 holds
  // and the children are drawn while the 3 are asked for; with all 5 missing, 5 < 5 fails and the
  // list has to wait.
  return (
    <Loaded
      isKnown={missingIds.length < gameIds.length}
      load={() => dispatch(GameListThunks.fetchGamesByIds({ gameIds: missingIds }))}
      asksAnew
    >
      {children}
    </Loaded>
  );
}
