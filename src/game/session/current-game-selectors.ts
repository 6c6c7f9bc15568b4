/** The game in play. */
import type { RootState } from "#core/store/root-state.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { selectGameVersions } from "#lobby/state/game-versions-state.ts";
import { selectGamePlayGameId } from "./game-play-state.ts";

const currentlyPlaying = (state: RootState) => selectGameById(selectGamePlayGameId(state))(state);

/** The build that runs. */
const currentlyPlayingGameVersion = (state: RootState) =>
  selectGameVersions(state)[selectGamePlayGameId(state)]?.find(
    ({ id }) => id === state.get("gamePlay").gameVersionId,
  );

export const CurrentGameSelectors = { currentlyPlaying, currentlyPlayingGameVersion };
