/*
 * Shows the installed games and lets the player remove them one by one, or all leftover data at
 * once. The page first has the records and the list of unavailable games fetched, and draws the
 * rows when that has settled. From then on the rows follow the store: sizes, installs and removals
 * arrive there, and a row changes without the page taking part. A bin only dispatches the thunk
 * that asks the player and removes.
 */
import { useEffect, useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectGamePlayGameId } from "#game/session/game-play-state.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { ShowMoreButton } from "#ui-kit/lists/show-more-button.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { type RenderDelayed, withRenderDelayed } from "#ui-kit/scrolling/render-delayed.tsx";
import { Scroller } from "#ui-kit/scrolling/scroller.tsx";
import { TitleBar } from "#ui-kit/title-bars/title-bar.tsx";
import classes from "./delete-games.module.css";
import { DeleteGamesThunks } from "./delete-games-thunks.ts";
import { ListItem } from "./list-item.tsx";
import { LocalGameFiles } from "./local-game-files.ts";
import { LocalGameSelectors } from "./local-game-selectors.ts";
import { selectLocalGame } from "./local-game-state.ts";

/** The installed games with the room that they take, and a way to get it back. */
export default function DeleteGames({ initialDownloadedGameIdsOrder }: OverlayProps<"delete-games">) {
  const dispatch = useAppDispatch();
  const [isLoaded, setIsLoaded] = useState(false);
  useEffect(() => {
    dispatch(DeleteGamesThunks.fetchInstalledGames()).then(() => setIsLoaded(true));
    // Serves as the effect's cleanup, so measuring stops when the page closes. React calls it as a
    // bare function, so it can't rely on "this".
    return LocalGameFiles.abortReadFileSizes;
  }, [dispatch]);
  const close = () => dispatch(UiActions.hideOverlay("delete-games", { initialDownloadedGameIdsOrder }));
  return (
    <Background styleCSS="grey">
      <TitleBar styleCSS="yellow" onClose={close}>
        {t("overlays.preferences.title")}
      </TitleBar>
      {!isLoaded && <LoaderContent />}
      <Scroller>
        <div className={classes["content-container"]}>
          <h2 className={classes.headline}>{t("overlays.deleteSlot.installed")}</h2>
          <p className={classes.description}>{t("overlays.deleteSlot.description")}</p>
          {isLoaded && (
            <GameList order={initialDownloadedGameIdsOrder} renderDelayedType="DELETE_SLOTS_LIST" />
          )}
        </div>
      </Scroller>
    </Background>
  );
}

type GameListProps = RenderDelayed & { order: readonly number[] };

/**
 * Draws the rows bit by bit: the limit says how many the player has asked for, the index how far
 * drawing has come.
 */
const GameList = withRenderDelayed(function GameList({
  order,
  renderDelayed,
  currentRenderLimit,
  renderUntilIndex,
}: GameListProps) {
  // The game being played is left out, so it can't be removed from under the player.
  const playedId = useAppSelector(selectGamePlayGameId);
  const downloadedGameIds = useAppSelector(LocalGameSelectors.downloadedGameIds);
  // A game that isn't in the given order, such as one installed while the page is open, goes to
  // the end: with 3, 1, 2 game 5 gets place 3.
  const placeOf = (gameId: number) => (order.includes(gameId) ? order.indexOf(gameId) : order.length);
  // The filter makes a new array, so sorting in place doesn't touch the one from the selector.
  const gameIds = downloadedGameIds
    .filter((gameId) => gameId !== playedId)
    .sort((one, other) => placeOf(one) - placeOf(other));

  const count = gameIds.length;
  // Drawing is planned anew whenever the number of games changes.
  useEffect(() => renderDelayed({ elementsCount: count, maxRenderLimit: count }), [renderDelayed, count]);
  // With 25 games, a limit of 10 and index 3, four rows stand and the loader shows, as 3 < 9. At
  // index 9 it gives way to the button for more.
  const isLoading = renderUntilIndex < Math.min(currentRenderLimit, count) - 1;
  const showMore = () =>
    renderDelayed({ elementsCount: count, maxRenderLimit: count, increaseRenderLimitBy: 10 });
  return (
    <>
      <ul>
        {gameIds.slice(0, Math.min(currentRenderLimit, renderUntilIndex + 1)).map((gameId) => (
          <InstalledGame key={gameId} gameId={gameId} />
        ))}
        <UnusedData />
      </ul>
      {count > currentRenderLimit && !isLoading && <ShowMoreButton onAction={showMore} />}
      {isLoading && (
        <div className={classes["loader-positioner"]}>
          <LoaderContent styleCSS="loader" />
        </div>
      )}
    </>
  );
});

/**
 * While a game is installed or deleted a loader takes the bin's place, so no second removal can
 * begin.
 */
function InstalledGame({ gameId }: { gameId: number }) {
  const dispatch = useAppDispatch();
  const localGame = useAppSelector(selectLocalGame);
  const isDeleting = localGame.get("deletingGameIds").includes(gameId);
  const isInstalling = useAppSelector(LocalGameSelectors.isInstalling(gameId));
  const fileSizes = localGame.get("fileSizes");
  // Asks whether there is an entry, not whether it has a value: a size that came as undefined
  // counts as measured, and the row stops saying that it is calculating.
  return (
    <ListItem gameId={gameId} fileSize={fileSizes.get(gameId)} isMeasuring={!fileSizes.has(gameId)}>
      {isDeleting || isInstalling ? (
        <LoaderContent styleCSS="loader-small" />
      ) : (
        <TouchClick
          styleCSS="mini-trash"
          onAction={() => dispatch(DeleteGamesThunks.deleteGames([gameId]))}
        />
      )}
    </ListItem>
  );
}

/** What games have left that are no longer offered. */
function UnusedData() {
  const dispatch = useAppDispatch();
  const localGame = useAppSelector(selectLocalGame);
  const fileSize = useAppSelector(LocalGameSelectors.unavailableGameIdsFileSize);
  const gameIds = localGame.get("unavailableGameIds");
  // One missing size keeps the whole row calculating, since the sum would be too small. Without
  // any leftover games this is false, and the row stays with its sum but no bin.
  const isMeasuring = gameIds.some((gameId) => !localGame.get("fileSizes").has(gameId));
  const isDeleting = gameIds.some((gameId) => localGame.get("deletingGameIds").includes(gameId));
  return (
    <ListItem fileSize={fileSize} isMeasuring={isMeasuring}>
      {isDeleting && <LoaderContent styleCSS="loader-small" />}
      {!isDeleting && !gameIds.isEmpty() && (
        <TouchClick
          styleCSS="mini-trash"
          onAction={() => dispatch(DeleteGamesThunks.deleteGames(gameIds.toArray(), true))}
        />
      )}
    </ListItem>
  );
}
