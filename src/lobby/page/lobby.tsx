/*
 * Puts the lobby's screen together and runs the strip of games in its middle. The strip reads the
 * chosen filter from the store but draws the games of a local copy, which an effect sets once the
 * scroll position is back at the start. The scroll position goes to the store when the strip
 * unmounts and comes back as its first position on the next visit. Rendered games report back
 * through a debouncer, which in the end lets the strip show more slots.
 */
import { Suspense, useCallback, useEffect, useRef, useState } from "react";
import { TopBar } from "#chrome/top-bar/top-bar.tsx";
import { TEST_GAME_LIST_ID } from "#core/constants.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { Debouncer } from "#core/utils/debouncer.ts";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { Nearness } from "#ui-kit/scrolling/nearness.tsx";
import { ScrollableWrapper } from "#ui-kit/scrolling/scrollable-wrapper.tsx";
import { selectGameListId } from "../state/game-state.ts";
import type { LobbyFilter } from "../state/lobby-records.ts";
import { uiLobbyLastScrollLeftUpdate } from "../state/ui-lobby-actions.ts";
import {
  selectUiLobbyFinishedLoadingAssetsForFilter,
  selectUiLobbyLastScrollLeft,
  selectUiLobbySelectedFilter,
} from "../state/ui-lobby-state.ts";
import { Filter } from "./filter/filter.tsx";
import { Footer } from "./footer/footer.tsx";
import { LobbyGames } from "./list/lobby-games.ts";
import classes from "./lobby.module.css";
import { LobbyBackground } from "./lobby-background.tsx";
import { Skyscraper } from "./skyscraper/skyscraper.tsx";

/** The hall of games. */
export default function Lobby() {
  const isTestList = useAppSelector(selectGameListId) === TEST_GAME_LIST_ID;
  return (
    <div className={classes.lobby}>
      <LobbyBackground />
      <Filter />
      <Skyscraper />
      {isTestList && <div className={classes["test-list"]}>Test Game List</div>}
      <GameStrip />
      <Footer />
      <TopBar />
    </div>
  );
}

/** One for the whole program: a page that has gone can't be shown more. */
const gameRenders = new Debouncer(1000);

function GameStrip() {
  const dispatch = useAppDispatch();
  const selectedFilter = useAppSelector(selectUiLobbySelectedFilter);
  // Loading is looked up for the chosen filter, not the shown one, so the loader reacts in the
  // very render in which the player switches.
  const isLoaded = useAppSelector(selectUiLobbyFinishedLoadingAssetsForFilter)[selectedFilter];
  const lastScrollLeft = useAppSelector(selectUiLobbyLastScrollLeft);

  // Nothing here turns this back to false: once on, it stays on through changes of filter until
  // the strip unmounts.
  const [shouldShowMoreSlots, setShouldShowMoreSlots] = useState(false);
  // The empty list keeps the callback the same between renders. That works because the debouncer
  // lives in the module and React keeps the setter stable.
  const onGameRender = useCallback(() => gameRenders.debounce(() => setShouldShowMoreSlots(true)), []);

  const strip = useRef<HTMLDivElement>(null);
  const [shownFilter, setShownFilter] = useState<LobbyFilter>();
  // On the first run no filter is shown yet, so the ref is still null, the scrolling is skipped
  // and the position from the last visit survives. On a later change of filter the strip is
  // mounted, and it jumps to the start before the new games are drawn.
  useEffect(() => {
    strip.current?.scrollTo(0, 0);
    setShownFilter(selectedFilter);
  }, [selectedFilter]);

  // One loader for two places. While assets are missing it stands above the strip and the Suspense
  // fallback is false; once they are there, only the fallback can show it. So two loaders don't
  // appear together.
  const loader = <LoaderContent styleCSS="loader" />;
  return (
    <div className={classes.strip}>
      {!isLoaded && loader}
      <Suspense fallback={isLoaded && loader}>
        {shownFilter && (
          <ScrollableWrapper
            ref={strip}
            styleCSS="lobby"
            initialScrollLeft={lastScrollLeft}
            saveScrollPositionOnUnmount={(scrollLeft) =>
              dispatch(uiLobbyLastScrollLeftUpdate({ scrollLeft }))
            }
          >
            <div className={classes.edge} />
            <Nearness strip={strip}>
              <LobbyGames
                filter={shownFilter}
                shouldShowMoreSlots={shouldShowMoreSlots}
                onGameRender={onGameRender}
              />
            </Nearness>
            <div className={classes.edge} />
          </ScrollableWrapper>
        )}
      </Suspense>
    </div>
  );
}
