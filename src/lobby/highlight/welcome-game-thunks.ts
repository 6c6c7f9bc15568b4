/** Shows newcomers where to begin. */
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { t } from "#core/i18n/i18n.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { LocalGameInstaller } from "#device/local-games/local-game-installer-thunks.ts";
import { LocalGameSelectors } from "#device/local-games/local-game-selectors.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { GameSelectors } from "../state/game-selectors.ts";
import { presentGame } from "./present-game-thunks.ts";

/** The game that a link has asked for, else the first one of the lobby. It is installed before it is tapped. */
export const highlightWelcomeGame = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // One snapshot serves all the choices below, so game and message come from the same moment,
  // before presentGame stores a wish of its own.
  const state = getState();
  if (!BonusSelectors.welcome(state)) return;
  const playable = GameSelectors.playable(state);
  // Filters the supported games rather than mapping the playable ids, which keeps the order that
  // games[0] relies on.
  const games = GameSelectors.allSupported(state).filter(({ id }) => playable.includes(id));
  const wish = selectUi(state).get("highlightGame");
  const wishedGame = games.find(({ id }) => id === wish.gameId);
  // With games 3 and 5 to choose from, a wish for 5 gives 5, and a wish for 9 gives 3.
  const game = wishedGame ?? games[0];
  if (!game) return;

  const start = { gameId: game.id, gameStartOrigin: "lobby", gameMode: "default" } as const;
  // Not awaited, so the highlight needn't wait for the download.
  if (LocalGameSelectors.status(state)[game.id] !== "AVAILABLE") {
    dispatch(LocalGameInstaller.installGame({ ...start, skipAutoStart: true }));
  }
  // The wish's message goes only with the wished game; a substitute gets the standard text with
  // its own title.
  const message = (wishedGame && wish.message) || t("lobby.slot.highlight", { slotName: game.title });
  await dispatch(presentGame({ ...start, message, enforceHighlight: true }));
};
