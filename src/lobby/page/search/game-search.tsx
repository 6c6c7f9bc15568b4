/*
 * Shows the hits of a search, with ways to change the term, load more, or try again. The search
 * itself lives in the store; thunks fill it and selectors turn it into games. Two limits act on
 * the list: how many rows may show at all, and how far the delayed rendering has come within them.
 * The loader, the error, the empty text and the button for more are all worked out from these and
 * the state of the search.
 */
import { useEffect, useState } from "react";
import { GAME_SEARCH_DISPLAY_PAGE_SIZE } from "#core/constants.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { IconSolid } from "#ui-kit/badges/icon-solid.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { ShowMoreButton } from "#ui-kit/lists/show-more-button.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { type RenderDelayed, withRenderDelayed } from "#ui-kit/scrolling/render-delayed.tsx";
import { Scroller } from "#ui-kit/scrolling/scroller.tsx";
import { TitleBar } from "#ui-kit/title-bars/title-bar.tsx";
import { GameHighlight } from "../../highlight/game-highlight-thunks.ts";
import { GameSearchThunks } from "../../state/game-search-thunks.ts";
import { LobbySelectors } from "../../state/lobby-selectors.ts";
import { selectUiLobbyGameSearch } from "../../state/ui-lobby-state.ts";
import { FoundGame } from "./found-game.tsx";
import classes from "./game-search.module.css";

/** The games that match what the player has asked for. */
export default ({ isInEnterTransition }: OverlayProps<"game-search">) => (
  <GameSearch isInEnterTransition={isInEnterTransition} renderDelayedType="GAME_SEARCH_LIST" />
);

/**
 * Kept apart from the hook so that the count can also be read straight from the store after a
 * request.
 */
const selectMatchesCount = (state: RootState) => LobbySelectors.lobbyGamesSearched(state).length;

type GameSearchProps = RenderDelayed & { isInEnterTransition: boolean };

/**
 * The wrapper supplies renderDelayed, the limit and the index reached so far; this component only
 * tells it how many rows there are.
 */
const GameSearch = withRenderDelayed(function GameSearch({
  isInEnterTransition,
  renderDelayed,
  currentRenderLimit,
  renderUntilIndex,
}: GameSearchProps) {
  const dispatch = useAppDispatch();
  const search = useAppSelector(selectUiLobbyGameSearch);
  const { searchTerm = "", results, totalCount = 0, isLoadingAssets, page } = search;
  const games = useAppSelector(LobbySelectors.lobbyGamesSearched);
  const isFirstPageThere = useIsFirstPageThere(searchTerm, isLoadingAssets);

  const gamesCount = games.length;
  // A new number of hits has to be announced, or the delayed rendering would go on working with
  // the old one.
  useEffect(() => {
    renderDelayed({ elementsCount: gamesCount, maxRenderLimit: gamesCount });
  }, [renderDelayed, gamesCount]);

  // With 25 hits and a limit of 10 this is 10; with 3 hits it is 3.
  const allowedCount = Math.min(currentRenderLimit, gamesCount);
  // The last value is an index, not a count: ten allowed rows are complete at index 9, hence the
  // minus one. Until then the loader stays, and neither the button for more nor an error can show.
  const isLoading = isInEnterTransition || isLoadingAssets || renderUntilIndex < allowedCount - 1;
  // Page 0 with nothing under way means that no first page has come. The retry button can then use
  // showMore as it is, since 0 + 1 asks for page 1.
  const hasFailed = page === 0 && !isLoading;
  // More can come from two sides: hits that are here but over the limit, or hits that the server
  // still counts in its total.
  const hasMore = gamesCount > currentRenderLimit || results.length < totalCount;
  const showMore = async () => {
    await dispatch(GameSearchThunks.searchGames(searchTerm, page + 1));
    // The count from the render is out of date after the await, for this closure still holds the
    // one from before the request. Reading the store anew takes in the hits that have just come.
    const count = dispatch((_, getState) => selectMatchesCount(getState()));
    // The limit has to rise as well; without it, new hits would be in the state but stay out of
    // sight.
    renderDelayed({
      elementsCount: count,
      maxRenderLimit: count,
      increaseRenderLimitBy: GAME_SEARCH_DISPLAY_PAGE_SIZE,
    });
  };

  const close = () => dispatch(UiActions.hideOverlay("game-search"));
  // The lobby is told which game to highlight, and the overlay then closes so that the player can
  // see it.
  const choose = (gameId: number) => {
    dispatch(GameHighlight.show({ gameId, gameStartOrigin: "search" }));
    close();
  };
  return (
    <Background styleCSS="grey">
      <TitleBar onClose={close}>{t("overlays.search.title")}</TitleBar>
      <Scroller>
        <div className={classes.column}>
          <h2 className={classes.headline}>
            {t("overlays.search.your.search")}
            <TouchClick onAction={() => dispatch(GameSearchThunks.startGameSearch(searchTerm))}>
              <span className={classes.term}>{searchTerm}</span>
              <IconSolid styleCSS="edit-yellow" />
            </TouchClick>
          </h2>
          {hasFailed && (
            <div className={classes.nothing}>
              <p>{t("games.download.error")}</p>
              <Button onAction={showMore}>{t("warning.retry")}</Button>
            </div>
          )}
          {isFirstPageThere && gamesCount === 0 && !hasFailed && (
            <p className={classes.nothing}>
              {searchTerm
                ? t("overlays.search.searchTerm.noResult", { searchTerm })
                : t("overlays.search.searchTerm.empty")}
            </p>
          )}
          {isFirstPageThere &&
            games
              .slice(0, Math.min(allowedCount, renderUntilIndex + 1))
              .map((game) => (
                <FoundGame
                  key={game.id}
                  game={game}
                  searchTerm={searchTerm}
                  highlightGame={() => choose(game.id)}
                />
              ))}
          {hasMore && !isLoading && !hasFailed && <ShowMoreButton onAction={showMore} />}
          {isLoading && (
            <div className={classes.loader}>
              <LoaderContent styleCSS="loader" />
            </div>
          )}
        </div>
      </Scroller>
    </Background>
  );
});

/** Another term hides what the last one has found until its own first page is there. */
function useIsFirstPageThere(searchTerm: string, isLoadingAssets: boolean) {
  // Undefined until the first effect, so the first render never counts as loaded. If "zebra"
  // follows "game", the two differ in that same render and the old rows vanish at once, without
  // waiting for an effect. Further pages of the same term leave the value alone, so rows already
  // shown stay during loading.
  const [loadedTerm, setLoadedTerm] = useState<string>();
  useEffect(() => {
    // A new term has to arrive together with the loading flag. If it came first, with the flag
    // still down, it would be taken as loaded.
    if (!isLoadingAssets) setLoadedTerm(searchTerm);
  }, [searchTerm, isLoadingAssets]);
  return loadedTerm === searchTerm;
}
