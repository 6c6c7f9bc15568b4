import { useEffect } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { HIDE_FOR_SCREENSHOT } from "#friends/screenshots/camera/hide-for-screenshot.ts";
import { Layer } from "#overlays/screens/covers.tsx";
import { selectGameWrapper } from "../bridge/game-wrapper-state.ts";
import { wireGame } from "../game-wiring.ts";
import { InGameThunks } from "../session/in-game/in-game-thunks.ts";
import { fetchBigWin } from "./celebrations/fetch-big-win.ts";
import { ConsoleBranded } from "./console/console-branded.tsx";
import { GameFrame } from "./frame/game-frame.tsx";
import classes from "./in-game-page.module.css";
import { GameCorners } from "./menu/game-corners.tsx";
import { InGameNotifications } from "./notifications/in-game-notifications.tsx";

/** A game that is played: the supplier's part in its frame, and the app's news and controls over it. */
export default function InGamePage() {
  useTouches();
  useGameReports();
  const isGameInitialized = useAppSelector((state) => selectGameWrapper(state).isGameInitialized);
  useEffect(() => {
    if (isGameInitialized) fetchBigWin();
  }, [isGameInitialized]);
  return (
    <div className={classes.page}>
      <InGameNotifications />
      <Layer name="game">
        <GameFrame />
      </Layer>
      <div className={HIDE_FOR_SCREENSHOT}>
        <ConsoleBranded />
        <GameCorners />
      </div>
    </div>
  );
}

/** Those within the game are among its reports. */
function useTouches() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const listening = new AbortController();
    const notice = () => dispatch(InGameThunks.noticeTouch());
    for (const type of ["pointerdown", "keydown"])
      document.addEventListener(type, notice, { capture: true, signal: listening.signal });
    return () => listening.abort();
  }, [dispatch]);
}

let isWired = false;

/** What games report is led to the store from the first one's page on. */
function useGameReports() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (!isWired) wireGame(dispatch);
    isWired = true;
  }, [dispatch]);
}
