import { useCallback, useEffect, useRef, useState } from "react";
import { TopBar } from "#chrome/top-bar/top-bar.tsx";
import { TEST_GAME_LIST_ID } from "#core/constants.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { Debouncer } from "#core/utils/debouncer.ts";
import { LoaderContent } from "#ui-kit/status/loader-content.tsx";
import { ScrollableWrapper } from "#ui-kit/status/scrollable-wrapper.tsx";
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
import { FilteredList } from "./list/filtered-list.tsx";
import { Nearness } from "./list/nearness.tsx";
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
  const isLoaded = useAppSelector(selectUiLobbyFinishedLoadingAssetsForFilter)[selectedFilter];
  const lastScrollLeft = useAppSelector(selectUiLobbyLastScrollLeft);

  const [shouldShowMoreSlots, setShouldShowMoreSlots] = useState(false);
  const onGameRender = useCallback(() => gameRenders.debounce(() => setShouldShowMoreSlots(true)), []);

  const strip = useRef<HTMLDivElement>(null);
  // The cards are many: they come when what is around them stands already.
  const [shownFilter, setShownFilter] = useState<LobbyFilter>();
  useEffect(() => {
    strip.current?.scrollTo(0, 0);
    setShownFilter(selectedFilter);
  }, [selectedFilter]);

  return (
    <div className={classes.strip}>
      {!isLoaded && <LoaderContent styleCSS="loader" />}
      {shownFilter && (
        <ScrollableWrapper
          ref={strip}
          styleCSS="lobby"
          initialScrollLeft={lastScrollLeft}
          saveScrollPositionOnUnmount={(scrollLeft) => dispatch(uiLobbyLastScrollLeftUpdate({ scrollLeft }))}
        >
          <div className={classes.edge} />
          <Nearness strip={strip}>
            <FilteredList filter={shownFilter} {...{ shouldShowMoreSlots, onGameRender }} />
          </Nearness>
          <div className={classes.edge} />
        </ScrollableWrapper>
      )}
    </div>
  );
}
