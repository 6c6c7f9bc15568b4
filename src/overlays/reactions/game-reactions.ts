/** The game that the lobby points at, and the running one. */
import { UnlimitedMaxbetError } from "#game/bridge/game-wrapper-errors.ts";
import {
  wrapperDisconnected,
  wrapperError,
  wrapperErrorLoading,
  wrapperErrorResource,
  wrapperErrorUnknown,
  wrapperInactivity,
  wrapperOutOfCredits,
  wrapperWaitingForServer,
} from "#game/bridge/wrapper-actions.ts";
import { gameOutroHide, gameOutroShow } from "#game/outro/game-outro-actions.ts";
import { GamePlayActions } from "#game/session/game-play-actions.ts";
import { bigWinShow, resetShowInstantDealPopup } from "#game/session/in-game/in-game-actions.ts";
import { highlightGameHide, highlightGameShow } from "#lobby/state/game-highlight-actions.ts";
import { GAME_ERROR_POPUP_TYPES } from "../place-lists.ts";
import {
  dropPopups,
  hideNewestOverlay,
  hideOverlay,
  hidePopup,
  showOverlay,
  showPopup,
} from "../ui-stacks.ts";
import { type Reactions, setField } from "./reactions.ts";

export const reactToGames: Reactions = (on) => {
  // The new highlight closes an offer to resume the same game, while one for another game stays.
  on(highlightGameShow, (ui, game) => {
    const { gameId, enforceHighlight } = game;
    // Has to be read before setField replaces it, since the next line compares the old highlight
    // with the new one.
    const shown = ui.get("highlightGame");
    // True when the lobby takes over a game that so far had the popup. Game 4 without
    // enforceHighlight and then with it closes the popup, but game 4 followed by an enforced game
    // 5 doesn't.
    const isPopupInTheWay = shown.gameId === gameId && enforceHighlight && !shown.enforceHighlight;
    return [
      ...(isPopupInTheWay ? [hidePopup("highlight-game")] : []),
      hidePopup("resume-game-session", { gameId }),
      setField("highlightGame", game),
      ...(enforceHighlight ? [] : [showPopup("highlight-game")]),
    ];
  });
  // The field is reset to an empty object and not to undefined, because the reaction above reads
  // gameId from it without a check.
  on(highlightGameHide, () => [
    hidePopup("highlight-game"),
    hidePopup("highlight-game-highroller-levelup"),
    setField("highlightGame", {}),
  ]);

  // the running game
  on([GamePlayActions.enter, resetShowInstantDealPopup], () => [setField("shouldShowNoCreditsPopup", true)]);
  on([GamePlayActions.enterError, wrapperErrorResource, wrapperErrorLoading], () => [
    showPopup("game-load-error"),
  ]);
  // The session that was to be resumed is this one, or has given way to it.
  on(GamePlayActions.sessionParameterReceive, () => [dropPopups(["resume-game-session"])]);
  on(GamePlayActions.openGameSessionShow, (_, { gameId }) => [showPopup("resume-game-session", { gameId })]);
  // Only the popup of this game closes, unlike the drop above, which takes them all by type.
  on(GamePlayActions.openGameSessionClose, (_, { gameId, shouldDisplayInformationPopup }) => [
    hidePopup("resume-game-session", { gameId }),
    ...(shouldDisplayInformationPopup ? [showPopup("closed-game-session-information")] : []),
  ]);
  // Using the offer clears the flag, so running out again opens nothing until something sets it
  // back, such as entering a game or a big win.
  on(wrapperOutOfCredits, (ui) =>
    ui.get("shouldShowNoCreditsPopup")
      ? [
          setField("shouldShowNoCreditsPopup", false),
          showPopup("shop-hot-deal", { shopType: "INSTANT_DEAL" }),
        ]
      : [],
  );
  // One action serves both directions: isWaiting opens the popup when true and hides it when
  // false.
  on(wrapperWaitingForServer, (_, { isWaiting }) => [
    isWaiting ? showPopup("waiting-for-server") : hidePopup("waiting-for-server"),
  ]);
  on(wrapperInactivity, () => [showPopup("game-inactivity-warning")]);
  on(wrapperDisconnected, () => [hidePopup("waiting-for-server"), showPopup("error-game-connection")]);
  // The class check is what makes currentBet available. An error made with 500 shows 500 in its
  // popup, and a plain Error gets the general one.
  on(wrapperError, (_, { error }) => [
    error instanceof UnlimitedMaxbetError
      ? showPopup("unlimited-maxbet-error", { currentBet: error.currentBet })
      : showPopup("game-general-error"),
  ]);
  on(wrapperErrorUnknown, () => [showPopup("game-general-error")]);
  // In autoplay the last one may still show. It would come again after this one, or keep an equal one away.
  on(bigWinShow, (_, { step, win }) => [
    setField("shouldShowNoCreditsPopup", true),
    hideNewestOverlay("big-win"),
    showOverlay("big-win", { step, win }),
  ]);
  // One that has waited under another screen would come in the lobby, or in the next game.
  on(GamePlayActions.leaveStart, () => [
    hideNewestOverlay("big-win"),
    hideNewestOverlay("newcomer-lottery-bonus"),
    hideOverlay("slot-tours-completed"),
    hideOverlay("team-mission-completed"),
  ]);
  // The game's popups are cleared and its intro closed before the outro opens, so that they don't
  // stay on over it.
  on(gameOutroShow, (_, { gameId }) => [
    hideOverlay("game-intro", { gameId }),
    ...GAME_ERROR_POPUP_TYPES.map((type) => hidePopup(type)),
    showOverlay("game-outro", { gameId }),
  ]);
  // Matched by game, so a late hide for one game leaves the outro of another.
  on(gameOutroHide, (_, { gameId }) => [hideOverlay("game-outro", { gameId })]);
};
