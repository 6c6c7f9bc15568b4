/** What each filter of the lobby shows, as direct items of the strip. */
import { type ComponentProps, type ComponentType, useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { spareDoubleTap } from "#ui-kit/controls/use-touch.ts";
import { HighrollerBundleList } from "#vip/highroller/bundles/highroller-bundle-card.tsx";
import { selectGameListEntries } from "../../state/game-state.ts";
import { LobbyLayout } from "../../state/lobby-layout.ts";
import type { LobbyFilter, LobbyGame } from "../../state/lobby-records.ts";
import { LobbySelectors } from "../../state/lobby-selectors.ts";
import { LobbyThunks } from "../../state/lobby-thunks.ts";
import {
  selectUiLobbyAreGamesMissingInFilter,
  selectUiLobbyFinishedLoadingAssetsForFilter,
  selectUiLobbyShouldShowFullGameList,
} from "../../state/ui-lobby-state.ts";
import { Divider } from "./divider.tsx";
import { EmptyList } from "./empty-list.tsx";
import { GameListComponent } from "./game-list.tsx";
import { GetMoreSlotsButton } from "./get-more-slots-button.tsx";
import { Placeholder } from "./placeholder.tsx";

export interface MoreSlots {
  /** The second part of all games has been drawn, and stays for as long as the page does. */
  shouldShowMoreSlots: boolean;
  /**
   * Reaches the cards of the second part as their mount callback, and only until
   * shouldShowMoreSlots is true.
   */
  onGameRender: () => void;
}

/**
 * Picks the component for the filter and adds a button to try again when some of its games are
 * missing. The filter "all" is left out of that, because AllGames places its own button and would
 * otherwise get two.
 */
export default function FilteredList({ filter, ...moreSlots }: MoreSlots & { filter: LobbyFilter }) {
  const List = lists[filter];
  const areGamesMissing = useAppSelector(selectUiLobbyAreGamesMissingInFilter(filter));
  return (
    <>
      <List {...moreSlots} />
      {filter !== "all" && areGamesMissing && (
        <GetMoreSlots load={() => LobbyThunks.changeFilter(filter)} hasFailed />
      )}
    </>
  );
}

interface GetMoreSlotsProps {
  /**
   * Makes the thunk anew for each touch; the button waits for its promise.
   */
  load: () => AppThunk<Promise<void>>;
  hasFailed: boolean;
}

function GetMoreSlots({ load, hasFailed }: GetMoreSlotsProps) {
  const dispatch = useAppDispatch();
  const [isLoading, setIsLoading] = useState(false);
  // The flag is set before the dispatch and taken back after the promise has resolved, so the
  // loader stands for the whole wait.
  const loadNow = async () => {
    setIsLoading(true);
    await dispatch(load());
    setIsLoading(false);
  };
  // A new attempt hides the old failure: while it runs, the loading text replaces the error.
  return <GetMoreSlotsButton onAction={loadNow} isLoading={isLoading} hasFailed={hasFailed && !isLoading} />;
}

/**
 * Shows all games in two parts. The first is drawn at once, the second when the full list is
 * wanted or has been drawn before. Placeholder and button follow, as LobbyLayout decides.
 */
function AllGames(moreSlots: MoreSlots) {
  const gameList = useAppSelector(LobbySelectors.lobbyGamesAll);
  const listedCount = useAppSelector((state) => Object.keys(selectGameListEntries(state)).length);
  const isFullListWanted = useAppSelector(selectUiLobbyShouldShowFullGameList);
  // Missing games count as a failure only after the full list was asked for; before that they are
  // simply not loaded yet. The hook stands left of the && so that it runs on each render, as React
  // requires.
  const isPartMissing = useAppSelector(selectUiLobbyAreGamesMissingInFilter("all")) && isFullListWanted;
  const isWholeListShown = isFullListWanted && !isPartMissing;
  // Both parts get the same complete gameList and cut it themselves. Without "as const" the type
  // would widen to string and no longer fit LobbyFilter.
  const list = { ...moreSlots, gameList, type: "all" } as const;
  return (
    <>
      <GameListComponent {...list} />
      {(isFullListWanted || moreSlots.shouldShowMoreSlots) && <GameListComponent {...list} isFullGameList />}
      {isFullListWanted && LobbyLayout.checkPlaceholder(gameList, "all") && (
        <Placeholder styleCSS={isWholeListShown ? "coming-soon" : "blank"} />
      )}
      {LobbyLayout.shouldAddGetMoreSlotsButton("all", listedCount, gameList.length, isWholeListShown) && (
        <GetMoreSlots load={LobbyThunks.showFullGameList} hasFailed={isPartMissing} />
      )}
    </>
  );
}

/** The games played last stand behind the favourites. */
function FavouriteGames(moreSlots: MoreSlots) {
  // The two lists are drawn separately, so each counts its cards from 0 and a series can't run
  // from one into the other. If there are no favourites, the empty notice takes their place and is
  // told whether played games stand beside it.
  const favourites = useAppSelector(LobbySelectors.lobbyGamesFavourites);
  const lastPlayed = useAppSelector(LobbySelectors.lobbyGamesLastPlayed);
  const list = { ...moreSlots, type: "favourites" } as const;
  return (
    // With each new drawing: when a heart is touched, another game comes under the finger.
    <div ref={(games) => spareDoubleTap(games)} style={{ display: "contents" }}>
      {favourites.length > 0 && <Divider label={t("lobby.filter.favourites.favorites")} />}
      {favourites.length > 0 ? (
        <GameListComponent {...list} gameList={favourites} />
      ) : (
        <EmptyListOnceLoaded filter="favourites" isInFlow={lastPlayed.length > 0} />
      )}
      {lastPlayed.length > 0 && (
        <>
          <Divider label={t("lobby.filter.favourites.lastPlayed")} />
          <GameListComponent {...list} gameList={lastPlayed} />
        </>
      )}
    </div>
  );
}

interface GamesOfFilterProps extends MoreSlots {
  type: LobbyFilter;
  selectGames: (state: RootState) => readonly LobbyGame[];
}

/**
 * For filters that are one plain list. selectGames is taken out here, and the remaining props go
 * on to the list unchanged.
 */
function GamesOfFilter({ selectGames, ...list }: GamesOfFilterProps) {
  const gameList = useAppSelector(selectGames);
  if (gameList.length === 0) return <EmptyListOnceLoaded filter={list.type} />;
  return <GameListComponent {...list} gameList={gameList} />;
}

/**
 * The Record type demands an entry for each filter, so a new filter without one fails to compile.
 * The small components are made once at module level; made during a render, they would be new
 * types each time and React would mount their cards again.
 */
const lists: Record<LobbyFilter, ComponentType<MoreSlots>> = {
  all: AllGames,
  favourites: FavouriteGames,
  jackpot: (moreSlots) => (
    <GamesOfFilter {...moreSlots} type="jackpot" selectGames={LobbySelectors.lobbyGamesJackpot} />
  ),
  special: (moreSlots) => (
    <GamesOfFilter {...moreSlots} type="special" selectGames={LobbySelectors.lobbyGamesSpecial} />
  ),
  highrollers: HighrollerBundleList,
};

/**
 * Holds the empty notice back until the filter has finished loading, so it doesn't flash up
 * beforehand. With games missing it stays away too, since FilteredList then offers the button to
 * try again.
 */
function EmptyListOnceLoaded(list: ComponentProps<typeof EmptyList>) {
  const isLoaded = useAppSelector(selectUiLobbyFinishedLoadingAssetsForFilter)[list.filter];
  const areGamesMissing = useAppSelector(selectUiLobbyAreGamesMissingInFilter(list.filter));
  return isLoaded && !areGamesMissing && <EmptyList {...list} />;
}
