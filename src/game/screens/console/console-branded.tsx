/*
 * Places the controls that belong to the app over the game being played. The game's supplier and
 * UI type decide between the full set, with side buttons and a bet list, and a bare footer with
 * two tooltip anchors. Whether the bet list is open is kept in the store, so the side buttons, the
 * footer and the list itself share one state and change it through the two callbacks made here.
 */
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectHasTabletLayout } from "#core/system/system-state.ts";
import { ScreenshotButton } from "#friends/screenshots/camera/screenshot-button.tsx";
import { CurrentGameSelectors } from "#game/session/current-game-selectors.ts";
import { Layer } from "#overlays/screens/covers.tsx";
import { getBrandedSlotUiScaleRatio } from "#overlays/ui-selectors.ts";
import { SLOT_CONSOLE_HEIGHT, shouldShowEntirelyBrandedUI } from "../frame/frame-size.ts";
import { selectUiGame, UiGameSlice } from "../ui-game-state.ts";
import { BetSelect } from "./bet-select.tsx";
import classes from "./console-branded.module.css";
import { FooterBar } from "./footer-bar.tsx";
import { RightSideButtons } from "./right-side-buttons.tsx";

/**
 * The app's controls over a game. They are laid out once, for a screen of 1136 by 640, and then fitted to the real
 * one as a whole.
 */
export function ConsoleBranded() {
  const dispatch = useAppDispatch();
  // With no game version in the store, the empty object makes both values undefined instead of
  // letting the destructuring throw.
  const { supplier, uiType } = useAppSelector(CurrentGameSelectors.currentlyPlayingGameVersion) ?? {};
  const isBranded = shouldShowEntirelyBrandedUI(supplier, uiType);
  const isBetSelectOpen = useAppSelector(selectUiGame("renderBetSelect"));
  // The plain ratio limits the height of the outer box, while the scale derived from it sizes the
  // inner one. With a ratio of 0.4 on a phone the scale is 0.8, so the inner box is laid out at
  // 125% and shrunk by 0.8, which brings it back to 100% of its parent.
  const scaleRatio = useAppSelector(getBrandedSlotUiScaleRatio);
  // Sheets are half as large on phones.
  const scale = useAppSelector(selectHasTabletLayout) ? scaleRatio : 2 * scaleRatio;

  const setRenderBetSelect = (enabled: boolean) =>
    dispatch(UiGameSlice.actions.uiGameBetSelectUpdate({ enabled }));
  // Flips the value of the current render, so two calls before the next render ask for the same
  // state.
  const toggleBetSelect = () => setRenderBetSelect(!isBetSelectOpen);
  return (
    <div
      className={classes.console}
      style={{ maxHeight: `calc(100vw / 1.5 + ${SLOT_CONSOLE_HEIGHT * scaleRatio}px)` }}
    >
      <div
        className={classes.fitted}
        style={{ width: `${100 / scale}%`, height: `${100 / scale}%`, transform: `scale(${scale})` }}
      >
        {isBranded ? (
          <>
            <Layer name="game">
              <RightSideButtons toggleBetSelect={toggleBetSelect} />
            </Layer>
            <BetSelect isOpen={isBetSelectOpen} setRenderBetSelect={setRenderBetSelect} />
          </>
        ) : (
          <LessonsOfGamesOwnConsole />
        )}
        {uiType !== "classic" && <ScreenshotButton />}
        <FooterBar shouldShowEntirelyBrandedUI={isBranded} toggleBetSelect={toggleBetSelect} />
      </div>
    </div>
  );
}

/** The app can't know where the game has drawn its buttons. */
const LessonsOfGamesOwnConsole = () => (
  <>
    <TooltipPosition type="GAME_START_BUTTON" alignment="center" />
    <TooltipPosition type="GAME_MAX_BET_BUTTON" alignment="center" />
  </>
);
