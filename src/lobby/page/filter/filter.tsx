/*
 * Builds the lobby's filter bar: a search button first, then one button for each filter that the
 * selectors offer. A tap goes from FilterIcon through toggleFilter to a thunk, and the new
 * selection returns through the store as lobbyFilter.
 */
import { lateBubble } from "#chrome/highlights/late-bubble.tsx";
import { WithHighlight } from "#chrome/highlights/with-highlight.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { GameSearchThunks } from "../../state/game-search-thunks.ts";
import type { LobbyFilter } from "../../state/lobby-records.ts";
import { LobbySelectors } from "../../state/lobby-selectors.ts";
import { LobbyThunks } from "../../state/lobby-thunks.ts";
import { selectUiLobbySelectedFilter } from "../../state/ui-lobby-state.ts";
import classes from "./filter.module.css";
import { FilterIcon } from "./filter-icon.tsx";

/**
 * Made once, outside the component: a component type created while rendering would be new each
 * time and lose its state. The import inside the function is not run until that function is
 * called.
 */
const HighrollerLobbyFilterHighlight = lateBubble(
  async () =>
    (await import("#chrome/highlights/bubbles/highroller-highlights.tsx")).HighrollerLobbyFilterHighlight,
);

/** The way to a single game, and to those that the player wants to see now. */
export function Filter() {
  const dispatch = useAppDispatch();
  const lobbyFilter = useAppSelector(selectUiLobbySelectedFilter);
  const offered = useAppSelector(LobbySelectors.offeredFilters);
  const isHighroller = useAppSelector(LobbySelectors.isLobbyModeHighroller);
  const toggleFilter = (type: LobbyFilter) => {
    // A tap on the selected filter does nothing; it doesn't switch back to another one.
    if (type !== lobbyFilter) dispatch(LobbyThunks.changeFilter(type));
  };
  return (
    <div className={classes[isHighroller ? "filter-border-highroller" : "filter-border"]}>
      <FilterIcon
        type="search"
        lobbyFilter={lobbyFilter}
        onAction={() => dispatch(GameSearchThunks.startGameSearch())}
      />
      {offered.map((type) => {
        const button = (
          <FilterButton key={type} type={type} lobbyFilter={lobbyFilter} toggleFilter={toggleFilter} />
        );
        // The high-roller filter alone gets a wrapper, as the place where its highlight can
        // appear.
        if (type !== "highrollers") return button;
        // The wrapper needs the key itself, since it is now the outermost element in the list; the
        // key on the button inside doesn't count there.
        return (
          <WithHighlight
            key={type}
            type="HIGHROLLER_LOBBY_FILTER"
            highlightContentComponent={HighrollerLobbyFilterHighlight}
          >
            {button}
          </WithHighlight>
        );
      })}
    </div>
  );
}

interface FilterButtonProps {
  type: LobbyFilter;
  lobbyFilter: LobbyFilter;
  toggleFilter: (type: LobbyFilter) => void;
}

/**
 * Binds the type to the tap, so that toggleFilter learns which button was meant.
 */
const FilterButton = ({ type, lobbyFilter, toggleFilter }: FilterButtonProps) => (
  <FilterIcon type={type} lobbyFilter={lobbyFilter} onAction={() => toggleFilter(type)} />
);
